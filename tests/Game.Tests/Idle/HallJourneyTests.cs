/*
 * Plays whole visits to the hall with a simulated mouse and frames run by hand, then checks what
 * remains: coins, upgrades, components and errors. StartFromTheDock goes through the academy's
 * popups to the stage, and Play stands in for the player there until a popup interrupts it. Coins
 * are kept in two places, the academy's purse (AcademyCoins) and the hall's (Purse), and the
 * journey test follows them separately. Visit makes one round trip and hands back weak references,
 * so that the test of ten trips can ask what is still alive.
 */
using Encore.Engine;

namespace Encore.Game.Tests.Idle;

using Encore.Game.DadaZererazo;

/// <summary>The hall as a whole, played with the mouse.</summary>
public sealed class HallJourneyTests : HallRun
{
    private const float Frame = 0.1f;

    /// <summary>
    /// The name is qualified because the hall has a ZTGameManager too, and the using above would
    /// pick that one.
    /// </summary>
    private static int AcademyCoins => ZiraReduvazo.ZTGameManager.CurrencyController.Coins;

    private static int Bought => Venue.ConcertUpgrades.Count(static flag => flag);

    /// <summary>
    /// The seconds after the click let the popup or transition it causes appear before the caller
    /// looks for it.
    /// </summary>
    private void Press(SceneObject button, float seconds = 1)
    {
        Host.Click(button);
        Host.Run(seconds, Frame);
    }

    /// <summary>Sweeps drops up, opens boxes and buys what can be bought, until a popup opens or the time is over.</summary>
    private int Play(float seconds)
    {
        var bonusTimes = 0;
        ZTGameManager.BonusTimeLoveUI.onStarBonus += () => bonusTimes++;
        // The condition is checked before each action, so a popup stops the loop before another
        // click can land on it. Each pass does at most one thing and then lets 0.3 seconds go by,
        // which is three frames.
        for (var end = Time.Now + seconds; Time.Now < end && !Zevra.PopUp!.IsAnyPopupOpen(); Host.Run(0.3f, Frame))
        {
            // The order of the branches is a ranking: a drop older than a second comes before
            // bonus taps, boxes and purchases. Drops are only pointed at, the rest is clicked.
            if (Scenes.FindAll<RewardTapper>().Find(static drop => drop.isTappable && drop.timeAlive > 1) is { } drop) Host.MovePointer(drop.Object);
            else if (ZTGameManager.BonusTimeLoveUI.isDoingEffect) Host.Click(PixelOf(0, 4));
            else if (Scenes.Find<UpgradeBoxController>() is { } box) Press(box.boxes[0]);
            else if (ZTGameManager.StoresManager.CanUpgrade) Host.Click(ZTGameManager.StoresManager.mainButton!.Button.Object);
        }
        return bonusTimes;
    }

    /// <summary>
    /// The door is the text expected on the list's stage: the default before a concert, the running
    /// concert's title when it is joined again.
    /// </summary>
    private void StartFromTheDock(string door = "@Concerts_Stage")
    {
        Press(TheAcademy.Hud.BottomLayoutController.Concert.Object);
        ZiraReduvazo.ZTGameManager.RequestManager.currentRequest.Clear();
        var list = Scenes.Find<Concert_Popup2>()!;
        Assert.Equal(door, list.stageName.Text);
        Press(list.stageButton.Object, 2);
        var popup = Scenes.Find<Concert_Popup>()!;
        Press((popup.CanPlace ? popup.AcceptButton! : popup.AutoConcertBtn).Object);
        HallTrip.Arrive(Host);
    }

    [Fact]
    public void A_concert_is_played_left_joined_again_and_paid_and_only_its_fee_comes_home()
    {
        HallTrip.LineUp(3).ForEach(static idol =>
        {
            idol.level = 2;
            idol.MoveAtVizevaz(true, ZiraReduvazo.ZTGameManager.VizevazManager.CurrentVizevazData.id);
        });
        var coins = AcademyCoins;
        StartFromTheDock();
        // The end is kept to prove later that joining again continues this concert and does not
        // start a new one.
        var end = Venue.ConcertSave.ConcertDate;
        Assert.Equal(("Hall", 3), (Venue.ID, Stage.StageController.RiroSlots.Count(static place => place.IsInUse)));
        Play(30);
        Assert.InRange(Bought, 2, 6);
        Assert.InRange(Play(90), 1, 2);
        Assert.True(Scenes.FindAll<StoreController>().Count > 1);

        // Bonus time must be over before upgrades and purse are noted, or they could still change
        // before the hall is left.
        Host.RunUntil(static () => !ZTGameManager.BonusTimeLoveUI.isDoingEffect, 20);
        Host.Run(0.5f);
        var (bought, purse) = (Bought, Purse.Coins);
        Press(Hud.BackBtn, 6);
        Assert.Null(ZTGameManager.Instance);
        Skip(1);
        StartFromTheDock("@" + Concert_Popup.Playing!.ConcertTitleKey);
        Assert.Equal((end, bought, coins), (Venue.ConcertSave.ConcertDate, Bought, AcademyCoins));
        Host.Run(1.5f);
        Press(Scenes.Find<ReturnRewardPopup>()!._acceptButton!.Object, 0.3f);
        Host.WatchCommercial();
        Host.Run(1);
        Assert.True(Purse.Coins > purse + 100);

        // Play returns as soon as the closing popup opens, so 150 is a limit and not a duration.
        Play(150);
        Host.Run(2);
        Press(Scenes.Find<ComplateStage_Popup>()!.AcceptButton.Object, 6);
        Assert.InRange(AcademyCoins - coins, 120, 200);
        Assert.DoesNotContain(TheAcademy.Idols.MyIdols, static idol => idol.isInConcert);
        Host.AssertNoErrors();
    }

    [Fact]
    public void An_empty_stage_is_started_by_tapping_a_place_and_a_card()
    {
        Enter("Park", idols: 0);
        HallTrip.LineUp(1)[0].level = 3;
        Host.Click(PixelOf(0, 0.9f));
        Host.Run(1);
        // Single also demands that exactly one card is unlocked.
        Press(Scenes.Find<RiroSelectorPopup>()!.riroItems.Single(static card => !card.isLocked).Object);
        Press(Scenes.Find<RiroSelectorPopup>()!._closeButton!.Object);
        Assert.True(Stage.ConcertEnabled && Hud.BackBtn.ActiveInHierarchy);

        Play(40);
        Assert.True(Purse.Coins > 0);
        Host.AssertNoErrors();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_hall_can_be_left_while_a_gain_counts_and_bonus_time_runs(bool quits)
    {
        Enter();
        ZTGameManager.BonusTimeLoveUI.AddLove(Stage.LoveRequired, default, "OverUI");
        Host.Run(2.5f);
        ZTGameManager.TransitionController.BackToVizevaz();
        Host.Run(1.5f);
        GiveCurrencyBFD.PayCoins(10, default, default, 1);
        if (quits) Host.Quit();
        else HallTrip.GoHome(Host);

        Host.AssertNoErrors();
    }

    [Fact]
    public void Ten_trips_leave_no_objects_and_no_listeners_behind()
    {
        var halls = new List<WeakReference>();
        var objects = new List<int>();
        for (var trip = 0; trip < 10; trip++)
        {
            halls.AddRange(Visit());
            objects.Add(Scenes.FindAll<Component>(includeInactive: true).Count);
        }

        // Wishes and visitors of the academy come and go.
        Assert.InRange(objects[^1], 0, objects[1] * 1.1);
        GC.Collect();
        // Parts of the last two trips may still be referenced: of 3000 parts from ten equal trips,
        // the last 600 are skipped. The type names make a failure readable.
        Assert.Empty(halls.SkipLast(halls.Count / 5).Select(static part => part.Target?.GetType().Name).OfType<string>().Distinct());
        Host.AssertNoErrors();
    }

    /// <summary>Answers all that the hall was made of.</summary>
    private List<WeakReference> Visit()
    {
        // What exists before the trip is subtracted below, so that the academy's own components
        // are not counted as the hall's.
        var before = Scenes.FindAll<Component>(includeInactive: true);
        Enter();
        foreach (var open in (Action[])[() => Hud.OpenChecklist(), Hud.OpenRiroStore])
        {
            Zevra.PopUp!.CloseAll();
            open();
            Host.Run(0.6f, Frame);
        }
        List<WeakReference> parts = [.. Scenes.FindAll<Component>(includeInactive: true).Except(before).Select(static part => new WeakReference(part))];
        HallTrip.GoHome(Host);
        return parts;
    }

    [Fact]
    public void Badges_at_the_top_of_the_window_do_not_leave_it_when_they_hop()
    {
        AssertInside(TheAcademy.Hud.topLayoutController!.location!);
        Enter();
        AssertInside(Hud.Map.Get<ZTButton>()!);

        void AssertInside(ZTButton button)
        {
            button.EnableAlert(true);
            for (var end = Time.Now + 4; Time.Now < end; Host.Run(0.05f)) Assert.True(HandMaskUI.AreaOf(button.alert!).Top <= Canvas.WindowSize.Y);
        }
    }
}
