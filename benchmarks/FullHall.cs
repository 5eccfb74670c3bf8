using System.Numerics;
using Encore.Engine;
using Encore.Game;
using Encore.Game.DadaZererazo;

namespace Encore.Benchmarks;

/// <summary>The concert hall at its emptiest and at its fullest.</summary>
internal static class FullHall
{
    /// <summary>Seconds; longer than any measurement.</summary>
    private const int Forever = 100_000;
    private const int Drops = 40;

    public static IEnumerable<Budget> Budgets
    {
        get
        {
            var full = new Lazy<FrameCost>(static () => FrameCost.Of(Household.Game, Script.Of(Fill())));
            return
            [
                new("The hall without idols allocates next to nothing", "bytes a frame", 64, static () => FrameCost.Of(Household.Game, Script.Of(Empty())).Bytes),
                new("The fullest hall allocates little", "bytes a frame", 1024, () => full.Value.MeanBytes),
                new("The fullest hall, update and recording", "ms", 2, () => full.Value.Milliseconds),
                new("The fullest hall without a window", "times real time", 20, static () => HeadlessSpeed.Measure(Household.Game, Script.Of(Fill())), AtLeast: true),
            ];
        }
    }

    /// <summary>Sets out from the academy, with idols of a level that fits every venue.</summary>
    public static void Travel(string id, int idols, int level = 12)
    {
        var venue = TheAcademy.Concerts.ConcertDatas.Single(venue => venue.ID == id);
        var lineUp = TheAcademy.Idols.MyIdols.TakeLast(idols).ToList();
        lineUp.ForEach(idol => idol.level = level);
        venue.SetUnlocked();
        TheAcademy.Concerts.RiroOrders = [.. lineUp.Select(static idol => idol.Entry)];
        TheAcademy.Concerts.SetSelectedIndex(venue);
        TheAcademy.Concerts.Travel();
    }

    private static IEnumerable<Wait> Empty()
    {
        foreach (var wait in Household.MoveIn()) yield return wait;
        Travel("Hall", idols: 0);
        yield return Wait.Seconds(6);
    }

    /// <summary>The Dome with all that can be bought, five idols, every fan and both with offers, in bonus time.</summary>
    public static IEnumerable<Wait> Fill()
    {
        Chance.Source = new Random(1).NextDouble;
        foreach (var wait in Household.MoveIn()) yield return wait;
        Travel("Dome", idols: 5);
        yield return Wait.Seconds(6);
        var stage = ZTGameManager.ConcertManager;
        var list = stage.StageController.CheckListController!;
        while (list.Cheapest is not null) list.EnableNextUpgrade();
        foreach (var box in Scenes.FindAll<UpgradeBoxController>()) box.GetTap();
        foreach (var offer in BoostData.Current.offerFans) (offer.minuteToAppear, offer.minuteDesapear) = (0, Forever);
        stage.SetCrowConcert(Forever);
        ZTGameManager.BonusTimeLoveUI.durationEffect = Forever;
        ZTGameManager.BonusTimeLoveUI.AddLove(stage.LoveRequired, default, "OverUI");
        ZTGameManager.Instance!.Object.Add(new Player());
        yield return Wait.Seconds(60);
    }

    /// <summary>Sweeps to and fro with the button held, and sees to it that there are always enough drops and requests.</summary>
    private sealed class Player : Component
    {
        private readonly List<RewardTapper> drops = [];
        private int frame;

        protected internal override void OnStart() => InputFeed.PressPointer();

        protected internal override void OnUpdate()
        {
            var time = frame++ / 60f;
            InputFeed.MovePointer(Camera.Main!.WorldToScreen(new Vector3(5 * MathF.Sin(time * 2), -2 + 1.5f * MathF.Sin(time * 0.7f), 0)));
            // Measurements move the frames, but not the clock by which a minute of requests follows the other.
            if (frame % 3600 == 0) ZTGameManager.ConcertManager.GenerateRequestPerMinute();
            drops.RemoveAll(static drop => !drop.Object.Active);
            if (drops.Count >= Drops || TapperManager.Instace!.GetRandomBonusTapper() is not { } next) return;
            next.Spawn(ZTGameManager.BonusTimeLoveUI.GetSpawnPosition(), 0);
            drops.Add(next);
        }
    }
}
