/*
 * Follows one stage from its first idol to the end of its concert and back to the academy: who
 * starts it, who stands where, which places for fans open, what is announced and which exits count
 * as leaving early. Put seats an idol directly, without the selector popup, and Sent counts the
 * analytics events. An idol's whereabouts are kept both in the venue's save and in the idol's own
 * data, so tests that move idols look at both.
 */
using Encore.Engine;

namespace Encore.Game.Tests.Idle;

using Encore.Game.DadaZererazo;

/// <summary>A stage from its first idol to its end, and the ways home.</summary>
public sealed class StageLoopTests : HallRun
{
    public StageLoopTests() => CCPA.SetAge(30);

    private static RiroConcertSlot[] Places => Stage.StageController.RiroSlots;

    /// <summary>
    /// One id for each place, in the order of the places; 0 marks an empty one.
    /// </summary>
    private static List<int> Line => Venue.ConcertSave.IdolsInConcert;

    private static int Bought => Venue.ConcertUpgrades.Count(static flag => flag);

    private static RiroData Idol(int index) => TheAcademy.Idols.MyIdols[index];

    /// <summary>
    /// Both numbers are indexes: Put(0, 1) seats the first idol of the roster on the second place.
    /// </summary>
    private static void Put(int idol, int place) => Places[place].SelectRiro(Idol(idol).Entry!, Idol(idol));

    /// <summary>Events wait in their queue until the backend has started.</summary>
    private int Sent(string name) =>
        FirebaseManager.FIFOEvents.Count(waiting => waiting.Name == name) + Host.Entries.Count(entry => entry.Text.StartsWith($"Analytic: {name} ", StringComparison.Ordinal));

    [Fact]
    public void The_first_idol_on_an_empty_stage_starts_the_concert_and_later_ones_only_join()
    {
        Enter(idols: 0);
        Host.Run(1.2f);
        Assert.Equal((false, false, "Loop_Hall_Waiting"), (Stage.ConcertEnabled, Hud.Clock.Object.ActiveInHierarchy, Stage.CurrentSoundName));
        Assert.Equal(Places[0].Object.WorldPosition, TheAcademy.Lessons.hand!.Place);

        // The line-up popup had proposed somebody for this stage who earns the bonus.
        Venue.ConcertSave.hasBonus = true;
        Put(0, 1);
        Assert.False(Venue.ConcertSave.hasBonus);
        var end = Venue.ConcertSave.ConcertDate;
        // Compared without a tolerance, which works because no frame has run since the idol was
        // placed.
        Assert.Equal(NTimeManager.CurrentTime.AddMinutes(5), end);
        Assert.False(Venue.ConcertAvaliable());
        Host.Run(2);
        Put(1, 0);
        Host.Run(2);

        // The line follows the places and not the order of arrival: the idol placed second stands
        // first.
        Assert.Equal([Idol(1).id, Idol(0).id, 0], Line);
        // The second idol neither moves the end, nor buys another upgrade, nor sends a second
        // start event.
        Assert.Equal((end, 1, 1), (Venue.ConcertSave.ConcertDate, Bought, Sent("Concert_Start")));
        Assert.Equal(Idol(0).GetCoins() + Idol(1).GetCoins(), Stage.CoinsRewardBrut);
        Assert.Contains(Stage.CurrentSoundName, Venue.Concert_Music);
        Assert.False(TheAcademy.Lessons.hand.Object.ActiveInHierarchy);
        Host.AssertNoErrors();
    }

    /// <summary>The map leads on to an empty stage, while some still perform and others have a wish.</summary>
    [Theory]
    [InlineData("Hall", "@Info_ConcertLocked")]
    [InlineData("Dome", "@Hall_Beginners")]
    public void No_hand_points_at_an_empty_stage_for_which_there_is_nobody(string venue, string note)
    {
        // Everybody is busy for an hour, so the stage has no candidate and the hand would point at
        // a choice that cannot be made.
        HallTrip.LineUp(2).ForEach(static idol => idol.SetDateBussy(NTimeManager.CurrentTime.AddHours(1)));
        Enter(venue, idols: 0);
        Host.Run(3);
        Assert.Equal((note, false), (Hud.InfoNoteController.tmpro!.Text, TheAcademy.Lessons.hand!.Object.ActiveInHierarchy));
    }

    [Fact]
    public void An_idol_that_is_moved_leaves_its_place_and_sends_home_whom_it_replaces()
    {
        Enter();
        // Enter has seated idols 0 and 1 on places 0 and 1. Moving idol 0 onto place 1 must empty
        // its old place and free idol 1, in the save as well as in the idols' data.
        Put(0, 1);

        Assert.Equal([0, Idol(0).id, 0], Line);
        Assert.Equal([false, true, false], Places.Select(static place => place.IsInUse));
        Assert.Equal((true, "Hall"), (Idol(0).isInConcert, Idol(0).concertStageId));
        Assert.Equal((false, true), (Idol(1).isInConcert, Idol(1).isAtHome));
    }

    [Fact]
    public void Only_the_idol_that_was_placed_last_shows_what_it_brings_and_over_its_own_place()
    {
        Enter(idols: 0);
        Put(0, 0);
        Host.Run(0.5f);
        Put(1, 2);

        var shown = new List<string>();
        // Each pass looks at a popup 0.8 seconds into its turn and then waits out the rest, 1.27
        // seconds in all. Single fails if the first idol's popups are still running beside it.
        for (var gain = 0; gain < 3; gain++)
        {
            Host.Run(0.8f);
            var popUp = Assert.Single(Scenes.FindAll<GiveCurrencyBFD>());
            Assert.Equal(Places[2].Object.WorldPosition.X, popUp.Object.WorldPosition.X, 0.01);
            shown.Add(popUp.TextCurrency.Text);
            Host.Run(0.47f);
        }
        // The first popup is left out: it tells of the places for fans that the idol opens, and
        // coins and love follow.
        Assert.Equal([$"+{Idol(1).GetCoins()}", $"+{Idol(1).GetLove()}"], shown[1..]);
        // It brings no gems yet, and no "+0" says so.
        Host.Run(0.8f);
        Assert.Equal(0, Idol(1).GetShards());
        Assert.Empty(Scenes.FindAll<GiveCurrencyBFD>());
        Assert.Equal(2, Sent("Riro_Selected"));
    }

    [Fact]
    public void An_idol_that_opens_no_more_places_shows_its_coins_first()
    {
        Enter(idols: 0);
        // At level 20 the first idol's fame opens so much that nothing is left for the second,
        // which the check for 0 below confirms.
        Idol(0).level = 20;
        Put(0, 0);
        Host.Run(5);
        Assert.Equal(0, Stage.FansPerRiro(Idol(1).GetFame()));

        Put(1, 1);
        Host.Run(0.8f);
        Assert.Equal($"+{Idol(1).GetCoins()}", Assert.Single(Scenes.FindAll<GiveCurrencyBFD>()).TextCurrency.Text);
    }

    [Fact]
    public void A_concert_that_ends_on_the_way_home_starts_no_music()
    {
        Enter();
        ZTGameManager.TransitionController.CloseBtn();
        // The whole concert passes while the transition is running, so its end is noticed on a
        // stage that is already being left.
        Skip(5);
        Host.Run(0.7f);

        Assert.Equal((true, ""), (Stage.IsOver, Stage.CurrentSoundName));
    }

    [Fact]
    public void A_line_up_from_the_academy_starts_once_and_is_found_again_on_the_next_visit()
    {
        Enter();
        var end = Venue.ConcertSave.ConcertDate;
        Assert.Equal((1, 0), (Bought, Sent("Concert_Start")));
        // The orders are used up on arrival. If they stayed, the next visit would seat the same
        // idols again instead of taking them from the save.
        Assert.Empty(TheAcademy.Concerts.RiroOrders);

        HallTrip.GoHome(Host);
        Assert.Equal(1, Sent("Concert_Exit"));
        Assert.False(ZTGameManager.IsAllDataLoaded);
        TheAcademy.Concerts.Travel();
        HallTrip.Arrive(Host);

        Assert.Equal((end, 1, true), (Venue.ConcertSave.ConcertDate, Bought, Stage.ConcertEnabled));
        Assert.Equal([Idol(0).id, Idol(1).id, 0], Places.Select(static place => place.RiroID));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_stage_that_is_left_empty_is_no_concert_for_the_academy()
    {
        Enter(idols: 0);
        HallTrip.GoHome(Host);

        // Without an idol there was no concert, so leaving early reports no exit and leaves
        // nothing to claim.
        Assert.Equal((false, false, 0), (Venue.AutoConcertInProgress(), Venue.ConcertSave.availableClaim, Sent("Concert_Exit")));
        Assert.True(TheAcademy.Hud.Object.Active);
    }

    [Fact]
    public void A_line_up_that_is_longer_than_the_stage_is_sent_home()
    {
        var save = TheAcademy.Concerts.ConcertSaveData.GetConcert("Hall");
        // Four saved places do not fit the three of this stage. The whole line is dropped, and the
        // idol in it must be released or it would count as performing for ever.
        save.IdolsInConcert.AddRange([Idol(0).id, 0, 0, 0]);
        Idol(0).MoveInConcert("Hall", true);
        Enter(idols: 0);

        Assert.Empty(Line);
        Assert.False(Idol(0).isInConcert);
    }

    [Theory]
    [InlineData("Hall", 1, 1, 2)]
    [InlineData("Hall", 3, 9, 8)]
    [InlineData("Dome", 1, 1, 1)]
    [InlineData("Park", 1, 5, 4)]
    public void Fame_opens_places_and_an_idol_is_announced_with_those_that_it_opens(string venue, int idols, int level, int open)
    {
        Enter(venue, idols: 0);
        var lineUp = HallTrip.LineUp(idols);
        lineUp.ForEach(idol => idol.level = level);
        var announced = 0;
        foreach (var (idol, place) in lineUp.Zip(Places))
        {
            // Asked before the idol is seated, because the answer depends on the fame already on
            // stage. The sum of these announcements has to equal the places that are really open;
            // in the second case both stop at 8, all that the Hall has.
            announced += Stage.FansPerRiro(idol.GetFame());
            place.SelectRiro(idol.Entry!, idol);
        }

        Assert.Equal((open, open), (announced, Stage.StageController.Fans.Count(static place => place.IsActive)));
    }

    [Fact]
    public void When_the_time_is_up_nothing_starts_again_and_the_popup_leads_home_to_the_fee()
    {
        Enter(idols: 3, level: 3);
        var coins = ZiraReduvazo.ZTGameManager.CurrencyController.Coins;
        Stage.SetCrowConcert(20);
        Host.Run(10);
        // A popup is open when the time runs out, and the closing popup must not cover it: the
        // settings are still on top after the skip.
        Hud.OpenSettings();
        Skip(5);
        Assert.Equal(("00:00", true), (Hud.Clock.Text, Stage.IsOver));
        Assert.IsType<SettingsPopup>(Zevra.PopUp!.Top);

        Host.Press(Key.Escape);
        // Resuming and a change of multipliers are moments at which fans or music could be started
        // again; the 100 seconds after them must stay quiet.
        Host.Paused = true;
        Host.Paused = false;
        Stage.AddMultiplier(null);
        Host.Run(100, frame: 0.1f);
        Assert.DoesNotContain(Stage.StageController.Fans, static place => place.HasRequest || place.HasFan);
        Assert.Equal("Loop_Hall_Waiting", Stage.CurrentSoundName);
        Assert.DoesNotContain(Hud.Offers.GetAllInChildren<Button>(), static offer => offer.IsActiveAndEnabled);

        // Whoever closes the popup and stays is shown the way home.
        Host.Press(Key.Escape);
        Host.Run(1);
        // A scale above 1 is the button's pulse, the hint that shows the way home.
        Assert.True(Host.RunUntil(static () => Hud.BackBtn.Scale.X > 1, 10));
        Host.Click(Hud.BackBtn);
        Assert.True(Host.RunUntil(() => ZiraReduvazo.ZTGameManager.CurrencyController.Coins > coins + 100, 10));
        // Going home after the end is no early exit, so no such event is sent.
        Assert.Equal(0, Sent("Concert_Exit"));
        Host.AssertNoErrors();
    }

    [Fact]
    public void The_end_waits_for_bonus_time()
    {
        Enter();
        // All the love that is required at once starts bonus time, which then holds back the end
        // although the five minutes are over.
        ZTGameManager.BonusTimeLoveUI.AddLove(Stage.LoveRequired, default, "OverUI");
        Skip(5);
        Host.Run(10);
        Assert.False(Stage.IsOver);

        Assert.True(Host.RunUntil(static () => Scenes.Find<ComplateStage_Popup>() is not null, 10));
        // Without their colliders the places can no longer be tapped to seat somebody.
        Assert.DoesNotContain(Places, static place => place.Get<Collider>()!.Enabled);
    }

    [Fact]
    public void The_back_key_closes_a_popup_first_and_leads_home_next()
    {
        Enter();
        Host.Click(Hud.Settings.Object);
        Host.Run(1);
        Assert.False(Hud.canvasGroup.Interactable);

        Host.Press(Key.Escape);
        Host.Run(1);
        // While a popup is open the HUD does not react; the first Escape gives it back and must
        // not begin the way home as well.
        Assert.Equal((true, false), (Hud.canvasGroup.Interactable, ZTGameManager.TransitionController.IsLeaving));
        Host.Press(Key.Escape);
        Assert.Equal((true, false), (ZTGameManager.TransitionController.IsLeaving, Zevra.PopUp!.IsAnyPopupOpen()));
    }

    /// <summary>
    /// The number is read after the prefix and keeps its first two parts, so 1.25.3 gives 1.25; a
    /// text without the prefix gives 0.
    /// </summary>
    [Theory]
    [InlineData("V: 1.25.3", 1.25f)]
    [InlineData("1.25", 0)]
    public void The_version_is_read_off_its_text(string text, float version) => Assert.Equal(version, ResetGame.GetVersion(text));
}
