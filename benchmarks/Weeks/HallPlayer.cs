using Encore.Engine;
using Encore.Game;
using Encore.Game.DadaZererazo;
using ConcertData = Encore.Game.ZiraReduvazo.ConcertData;

namespace Encore.Benchmarks;

/// <summary>
/// Somebody who plays at one venue of the hall, concert after concert: takes the drops that a hand can reach, opens the boxes and
/// buys the next upgrade as soon as the coins are there.
/// </summary>
internal sealed class HallPlayer : IDisposable
{
    private const float Frame = 0.05f, Glance = 0.25f;

    /// <summary>Whoever has not bought everything by then never will.</summary>
    private const int LastConcert = 12;

    /// <summary>Who plays when a venue opens.</summary>
    private static readonly Dictionary<string, (int Idols, int Level)> LineUps = new() { ["Hall"] = (2, 2), ["Park"] = (3, 4), ["Deck"] = (4, 7), ["Dome"] = (5, 10) };

    /// <summary>All venues without a video.</summary>
    private static readonly Lazy<Dictionary<string, (int Concerts, double Fans)>> Plain = new(static () =>
        LineUps.Keys.ToDictionary(static id => id, static id => Fill(id)));

    private readonly HeadlessHost host = new(Household.Game);
    private readonly ConcertData venue;

    /// <summary>Fans that were served in each minute of the last concert, and the coins that they threw.</summary>
    private readonly List<(int Fans, double Coins)> minutes = [];

    private HallPlayer(string id)
    {
        Chance.Source = new Random(1).NextDouble;
        Script.Of(Household.MoveIn())(host);
        venue = TheAcademy.Concerts.ConcertDatas.Single(venue => venue.ID == id);
    }

    public static IEnumerable<Budget> Budgets =>
    [
        new("Economy: the longest check list of the hall", "concerts", 5, static () => Plain.Value.Values.Max(static run => run.Concerts)),
        new("Economy: fans of a concert whose second half is boosted, against one without", "times as many", 1.05,
            static () => Plain.Value.Min(static run => Fill(run.Key, isBoosted: true).Fans / run.Value.Fans), AtLeast: true),
    ];

    private int Bought => venue.ConcertUpgrades.Count(static isBought => isBought);

    public void Dispose() => host.Dispose();

    /// <summary>Plays until the check list is full.</summary>
    /// <param name="id">The venue.</param>
    /// <param name="isBoosted">A video doubles the stands' speed as soon as the fans tire.</param>
    /// <param name="tell">Hears of each concert.</param>
    /// <returns>How many concerts it took, and the fans that were served at the first.</returns>
    public static (int Concerts, double Fans) Fill(string id, bool isBoosted = false, Action<string>? tell = null)
    {
        using var player = new HallPlayer(id);
        var (concerts, fans) = (0, 0);
        do
        {
            player.Play(isBoosted);
            if (concerts++ == 0) fans = player.minutes.Sum(static minute => minute.Fans);
            tell?.Invoke($"{player.Bought} upgrades; fans and coins by the minute: {string.Join(", ", player.minutes.Select(static minute => $"{minute.Fans} {minute.Coins:0}"))}");
        }
        while (player.Bought < player.venue.ConcertUpgrades.Count && concerts < LastConcert);
        return (concerts, fans);
    }

    private void Play(bool isBoosted)
    {
        var (idols, level) = LineUps[venue.ID];
        FullHall.Travel(venue.ID, idols, level);
        host.RunUntil(static () => ZTGameManager.Instance is not null && ZTGameManager.IsAllDataLoaded, 20);
        var (fans, coins) = (0, 0.0);
        foreach (var stand in ZTGameManager.StoresManager.Stores.OfType<StoreController>()) stand.onCompleteFanRequest += _ => fans++;
        minutes.Clear();
        for (var start = host.LocalNow; !ZTGameManager.ConcertManager.IsOver; host.Run(Glance, Frame))
        {
            if ((host.LocalNow - start).TotalMinutes >= minutes.Count + 1)
            {
                minutes.Add((fans, coins));
                (fans, coins) = (0, 0);
                if (isBoosted && minutes.Count == StageSettings.Current.sessionDuration) ZTGameManager.StoresManager.Double(GameBalance.MultiplierType.Timer);
            }
            coins += Act();
        }
        minutes.Add((fans, coins));
        GoHome();
    }

    /// <summary>One thing at a time; answers the coins that it brought.</summary>
    private static double Act()
    {
        var purse = ZTGameManager.CurrencyController;
        var before = purse.Coins;
        if (Scenes.FindAll<RewardTapper>().Find(static drop => drop.isTappable && drop.timeAlive > 0.5f) is { } drop) drop.Tap();
        else if (ZTGameManager.BonusTimeLoveUI.isDoingEffect) ZTGameManager.BonusTimeLoveUI.HeatMetterFill(default);
        else if (Scenes.Find<UpgradeBoxController>() is { IsOpened: false } box) box.GetTap();
        var gained = purse.Coins - before;
        ZTGameManager.StoresManager.UpgradeButton();
        return gained;
    }

    /// <summary>And comes back when the stage is free again.</summary>
    private void GoHome()
    {
        Zevra.PopUp!.CloseAll();
        ZTGameManager.TransitionController.BackToVizevaz();
        host.RunUntil(static () => ZTGameManager.Instance is null && !TheAcademy.Hud.Transition.IsTransitioning, 20);
        for (host.Run(2); Zevra.PopUp!.IsAnyPopupOpen(); host.Run(1)) Zevra.PopUp.CloseAll();
        host.LocalNow = host.LocalNow.AddHours(1);
    }
}
