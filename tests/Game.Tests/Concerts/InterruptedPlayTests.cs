using Encore.Engine;
using Encore.Game.Tests.Screens;
using Hall = Encore.Game.DadaZererazo.ZTGameManager;

namespace Encore.Game.Tests;

/// <summary>
/// The game is quit or killed in the middle of something that pays. It comes back with every idol, and with no more than the whole
/// of it pays. Who quits later never has less.
/// </summary>
public sealed class InterruptedPlayTests
{
    private const float Frame = 0.05f;

    private static ConcertManager Concerts => ZTGameManager.ConcertManager;

    private static List<RiroData> Idols => ZTGameManager.UserIdolsManager.MyIdols;

    private static ConcertEarnings Purse => new(Saved(SaveVariables.Coins), Saved(SaveVariables.Shards), Saved(SaveVariables.Experience));

    /// <summary>The frames in which this changes are those at which something can go wrong.</summary>
    private static object Standing => (Purse, Scenes.Current.Name, CommercialScreen.IsOnAir,
        LocalData.TextOf(SaveVariables.Concerts), LocalData.TextOf(SaveVariables.ConcertWinnings), LocalData.TextOf(SaveVariables.VideosOfToday));

    /// <param name="play">What is played.</param>
    /// <param name="isKilled">Else the game is quit.</param>
    /// <param name="moments">How many of the frames that change something are tried, evenly up to the last one.</param>
    [Theory]
    [InlineData("Commercial", false, 3), InlineData("Commercial", true, 1)]
    [InlineData("Town", false, 2)]
    [InlineData("Hall", false, 10), InlineData("Hall", true, 1)]
    [InlineData("Garden", false, 2), InlineData("Garden", true, 1)]
    [InlineData("Club", false, 3), InlineData("Club", true, 2)]
    [InlineData("Song", false, 3), InlineData("Song", true, 1)]
    public void The_game_comes_back_whole_and_pays_nothing_twice(string play, bool isKilled, int moments)
    {
        var (least, changes) = (default(ConcertEarnings), new List<int>());
        var whole = Outcome(play, int.MaxValue, isKilled: false, changes);
        var stride = (changes.Count + moments - 1) / moments;
        foreach (var frame in changes.Where((_, index) => (changes.Count - 1 - index) % stride == 0))
        {
            var got = Outcome(play, frame, isKilled, []);
            Assert.True(IsAtMost(least, got) && IsAtMost(got, whole), $"Ended in frame {frame}: {got}, not between {least} and {whole}");
            if (!isKilled) least = got;
        }
        if (!isKilled) Assert.Equal(whole, least);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Time_spent_in_the_hall_is_not_paid_again_as_an_absence(bool isKilled)
    {
        using var computer = new Computer();
        var host = Start(computer);
        var hall = Shows.Venue("Hall");
        HallTrip.Enter(host);
        HallTrip.GoHome(host);
        Concerts.SetSelectedIndex(hall);
        Concerts.Travel();
        HallTrip.Arrive(host);
        host.Run(100, frame: 0.25f);
        var left = host.LocalNow;
        computer.Stop(isKilled);

        Start(computer);
        Assert.InRange((left - Shows.Venue("Hall").ConcertSave.LastConcertDate).TotalSeconds, -1, isKilled ? 50 : 1);
    }

    [Theory]
    [InlineData("Hall"), InlineData("Garden")]
    public void Who_leaves_on_the_way_to_a_stage_finds_it_open(string venue)
    {
        using var computer = new Computer();
        var host = Start(computer);
        Concerts.RiroOrders = [.. Idols.Select(static idol => idol.Entry)];
        Concerts.LoadShow(Shows.Venue(venue));
        host.Run(1, Frame);
        computer.Stop();

        host = Start(computer);
        Assert.True(Shows.Venue(venue).ConcertAvaliable());
        Concerts.RiroOrders = [.. Idols.Select(static idol => idol.Entry)];
        Concerts.LoadShow(Shows.Venue(venue));
        Assert.True(host.RunUntil(() => Shows.Venue(venue).ConcertSave.availableClaim));
        Assert.False(Shows.Venue(venue).ConcertAvaliable());
    }

    [Fact]
    public void A_video_that_was_watched_pays_even_if_the_player_quits_at_once()
    {
        using var computer = new Computer();
        var host = Start(computer);
        Zevra.PopUp!.CloseAll();
        var before = Purse.Coins;
        ZTGameManager.MainHud.OpenStoreIAP();
        host.Run(1, Frame);
        Scenes.Find<AdCoinsStore>()!.adButton.Click();
        host.Run(Commercial.Seconds + 0.5f, frame: 0.25f);
        host.Click(CommercialScreen.Current!.Object.Find("EndCard/Card/Words/Collect")!);
        Assert.Equal(before, Purse.Coins);
        computer.Stop();

        Start(computer);
        Assert.True(Purse.Coins > before);
    }

    [Fact]
    public void A_bargain_is_sold_only_if_it_was_paid()
    {
        using var computer = new Computer();
        var card = OpenBargains(Start(computer));
        var before = Purse.Coins;
        card.buyButton.Click();
        Assert.True(card.isSold && Purse.Coins < before);
        // So does a change of language, among others.
        Preferences.Flush();
        computer.Stop(isKilled: true);

        card = OpenBargains(Start(computer));
        Assert.Equal((true, true), (card.isSold, Purse.Coins < before));

        static NItemStoreController OpenBargains(HeadlessHost host)
        {
            Zevra.PopUp!.CloseAll();
            ZTGameManager.MainHud.CallModalPopupWithName<StorePopup>("Store_popup")!.SwitchToBargains();
            host.Run(1, Frame);
            return Scenes.Find<NItemStoreController>()!;
        }
    }

    [Fact]
    public void The_last_words_of_the_road_to_fame_wait_for_who_quits_during_its_last_reveal()
    {
        using var computer = new Computer();
        Start(computer);
        var pass = ZTGameManager.ProgressPassManager;
        pass.PassLevel = pass.MaxLevel - 1;
        pass.FinishProgressStage();
        computer.Host.Run(1, Frame);
        computer.Stop();

        Assert.True(Start(computer).RunUntil(static () => Zevra.PopUp!.Top is ProgressPassPopup, 20));
        Assert.True(Scenes.Find<ProgressQuests>()!.endOfRoad.ActiveInHierarchy);
        computer.Stop();

        Assert.False(Start(computer).RunUntil(static () => Zevra.PopUp!.Top is ProgressPassPopup, 20));
    }

    [Fact]
    public void A_concert_in_the_hall_gives_its_free_entry_however_soon_the_player_quits()
    {
        using var computer = new Computer();
        var host = Start(computer);
        Concerts.RiroOrders = [.. Idols.Select(static idol => idol.Entry)];
        Concerts.LoadShow(Shows.Venue("Hall"));
        Assert.True(host.RunUntil(static () => Shows.Venue("Hall").ConcertSave.availableClaim, 10));
        computer.Stop();

        Start(computer);
        Assert.Equal([0], Shows.Venue("Hall").ConcertUpgrades.Index().Where(static entry => entry.Item).Select(static entry => entry.Index));
    }

    private static int Saved(string variable) => SaveManager.GetPersistentVariable(variable, 0);

    private static bool IsAtMost(ConcertEarnings a, ConcertEarnings b) => a.Coins <= b.Coins && a.Shards <= b.Shards && a.Fame <= b.Fame;

    /// <summary>Famous enough that no new level comes between, and with no gift waiting.</summary>
    private static HeadlessHost Start(Computer computer) => computer.Start(inAcademy: true, prepare: static () =>
    {
        SaveManager.SetPersistentVariable(SaveVariables.Fame, 12);
        SaveManager.SetPersistentVariable(SaveVariables.DaysRewarded, 1);
    });

    /// <summary>What the player has in the next run, with all rewards taken.</summary>
    private static ConcertEarnings Outcome(string play, int lastFrame, bool isKilled, List<int> changes)
    {
        using var computer = new Computer();
        var host = Start(computer);
        Zevra.PopUp!.CloseAll();
        host.Run(3.5f, Frame);
        ZTGameManager.RequestManager.currentRequest.Clear();
        var (frame, standing) = (0, Standing);
        host.Stepped += () =>
        {
            frame++;
            if (!standing.Equals(standing = Standing)) changes.Add(frame);
            if (frame == lastFrame) throw new OperationCanceledException();
        };
        try
        {
            Play(host, play);
        }
        catch (OperationCanceledException)
        {
            // The frame has come.
        }
        host.AssertNoErrors();
        computer.Stop(isKilled);

        host = Start(computer);
        host.LocalNow += TimeSpan.FromHours(2);
        if (Concerts.ConcertDatas.FindAll(static venue => venue.ConcertSave.IsReady) is { Count: > 0 } ready) Concerts.ConcertFinish(ready);
        host.Run(0.5f, Frame);
        Assert.True(Idols is [{ isInConcert: false, isAtHome: true }, { isInConcert: false, isAtHome: true }], $"Ended in frame {frame}: an idol is missing");
        Assert.DoesNotContain(Concerts.ConcertDatas, static venue => venue.AutoConcertInProgress());
        host.AssertNoErrors();
        return Purse;
    }

    private static void Play(HeadlessHost host, string play)
    {
        switch (play)
        {
            case "Commercial":
                ZTGameManager.MainHud.OpenStoreIAP();
                host.Run(1, Frame);
                Scenes.Find<AdCoinsStore>()!.adButton.Click();
                host.WatchCommercial();
                break;
            case "Town":
                Concerts.LoadEvent(Shows.Venue("Green"), [.. Idols], null);
                host.Run(1, Frame);
                host.LocalNow += TimeSpan.FromHours(1);
                Concerts.ConcertFinish(Shows.Venue("Green"));
                break;
            case "Song":
                ScreenTable.All.Single(static screen => screen.Name == "Rhythm game").Open(host);
                var song = TapBeat.MinigameManager.Instance!;
                song.BeatController.ResetTrack();
                for (var i = 0; i < song.TrackData!.notesCount; i++) song.InvokePerfectHit();
                song.OpenResultsPopup();
                host.Run(1, Frame);
                Scenes.Find<MinigameResultsPopup>()!.LaunchDoubleReward();
                host.WatchCommercial();
                break;
            case "Hall":
                Concerts.RiroOrders = [.. Idols.Select(static idol => idol.Entry)];
                Concerts.LoadShow(Shows.Venue(play));
                HallTrip.Arrive(host);
                host.LocalNow += TimeSpan.FromHours(1);
                host.Run(1, Frame);
                Assert.True(Hall.ConcertManager.IsOver);
                HallTrip.GoHome(host);
                break;
            default:
                host.Enter(Shows.Venue(play), [.. Idols.Select(static idol => idol.Entry)]);
                host.Play(8);
                var show = Scenes.Find<ConcertGame>()!;
                show.FinishGame();
                host.Run(2, Frame);
                show.EndPopup.AdClick();
                host.WatchCommercial();
                host.WaitForHome();
                break;
        }
        host.Run(1, Frame);
    }
}
