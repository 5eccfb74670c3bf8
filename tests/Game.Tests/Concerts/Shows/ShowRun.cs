using System.Numerics;
using Encore.Engine;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

/// <summary>A player past the lessons, in the academy, with the way to the tap concerts and hands to play them.</summary>
public abstract class ShowRun : GameRun
{
    protected ShowRun() => ScreenTable.EnterAcademy(Host);

    protected static ConcertManager Concerts => ZTGameManager.ConcertManager;
    protected static CurrencyController Purse => ZTGameManager.CurrencyController;
    protected static ConcertData Garden => Shows.Venue("Garden");
    protected static ConcertData Club => Shows.Venue("Club");
    protected static ConcertGame Game => Scenes.Find<ConcertGame>()!;
    protected static ConcertTappersManager Tappers => Game.TappersManager;
    protected static IReadOnlyList<AbilityDisplay> Buttons => Game.AbilitiesManager.Buttons;
    protected static string Clock => Game.Timer.text!.Text;

    /// <summary>A line-up with an idol of each of these personalities; null leaves a place free.</summary>
    protected void Enter(ConcertData venue, params Personality?[] lineUp)
    {
        var all = Assets.All<RiroInventoryItemData>("Inventory/Idols").ToList();
        var chosen = lineUp.Select(kind => all.Find(idol => idol.Personality == kind) is { } found && all.Remove(found) ? found : null).ToArray();
        foreach (var idol in chosen.OfType<RiroInventoryItemData>())
            if (ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(idol.id) is null) ZTGameManager.UserIdolsManager.UnlockRiroByInventory(idol);
        Host.Enter(venue, chosen);
    }

    protected void EnterClub() => Enter(Club, Personality.Sport, Personality.Sweet);

    /// <summary>Leaves in the middle, and is sure about it.</summary>
    protected void LeaveShow()
    {
        Host.Press(Key.Escape);
        Host.Run(0.5f);
        Host.Click(Scenes.Find<Question>()!._acceptButton!.Object);
        Host.Run(0.5f);
    }

    /// <summary>Puts a bonus tapper on a free place.</summary>
    protected static ConcertTapper Put(ConcertTapperRewards kind)
    {
        var tapper = Tappers.GetTapperInstance(kind, isBonus: true);
        tapper.Spawn(Tappers.GetSpawnPosition(), 0);
        return tapper;
    }

    protected void Pop(Tappable tapper)
    {
        Host.Run(0.2f);
        for (var i = 0; i < 5 && tapper.isTappable; i++) Host.Click(tapper.Object.ToScreen());
    }

    protected void Ready(AbilityDisplay button)
    {
        Game.AbilitiesManager.ChangeFillObjective(button);
        button.AddFillPercentage(10);
        Assert.True(Host.RunUntil(() => button.IsFill, 1));
    }

    protected void Fire(AbilityDisplay button)
    {
        Ready(button);
        Host.Click(button.Object);
        Assert.True(button.IsFiring);
    }
}

/// <summary>What tests of several kinds do at a tap concert.</summary>
internal static class Shows
{
    public static ConcertData Venue(string id) => ZTGameManager.ConcertManager.ConcertDatas.Single(venue => venue.ID == id);

    public static List<ConcertTapper> Balloons => [.. Scenes.FindAll<ConcertTapper>().Where(static tapper => tapper.isTappable)];

    /// <summary>A pixel where nothing ever stands.</summary>
    public static Vector2 Nowhere => Device.ScreenSize * new Vector2(0.3f, 0.97f);

    public static void Enter(this HeadlessHost host, ConcertData venue, params RiroInventoryItemData?[] lineUp)
    {
        ZTGameManager.ConcertManager.RiroOrders = lineUp;
        ZTGameManager.ConcertManager.LoadShow(venue);
        host.WaitForStage();
    }

    public static void WaitForStage(this HeadlessHost host) =>
        Assert.True(host.RunUntil(static () => Scenes.Find<ConcertGame>() is not null && !ZTGameManager.MainHud.Transition.IsTransitioning, 5));

    public static void WaitForHome(this HeadlessHost host)
    {
        Assert.True(host.RunUntil(static () => Scenes.Current.Name == AcademyScene.Name && !ZTGameManager.MainHud.Transition.IsTransitioning, 12));
        host.Run(0.5f);
    }

    /// <summary>Plays as an attentive player does, with five clicks a second, until the time or the game is over.</summary>
    public static void Play(this HeadlessHost host, float seconds)
    {
        var game = Scenes.Find<ConcertGame>()!;
        for (var end = Time.Now + seconds; Time.Now < end && !game.IsOver; host.Run(0.17f))
        {
            if (Balloons.Find(static tapper => tapper.timeAlive > 0.3f) is { } balloon) host.Click(balloon.Object.ToScreen());
            else if (game.Fans.FirstOrDefault(static fan => fan.CanTap) is { } fan) host.Click(fan.Object.ToScreen(FanBubble.Middle));
            else if (game.AbilitiesManager.Buttons.FirstOrDefault(static button => button is { IsFill: true, UsedAbility: false }) is { } ready) host.Click(ready.Object);
            else host.Click(Nowhere);
        }
    }
}
