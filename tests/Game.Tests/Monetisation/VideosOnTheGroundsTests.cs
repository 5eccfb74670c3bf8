using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The videos that are offered on the academies' grounds, also to somebody who has been away, with the real commercials.</summary>
public sealed class VideosOnTheGroundsTests : ShowRun
{
    private const string Repair = "AD_QuickRoomRepair";

    [Fact]
    public void A_repair_ends_for_a_whole_video_only()
    {
        var room = BeginRepair();
        Host.Click(room.Ad);
        Host.LeaveCommercial();
        Host.Run(1);
        Assert.True(room.timer.Active);

        Host.Click(room.Ad);
        Host.WatchCommercial();
        Host.Run(1);
        Assert.Equal((false, true, 1), (room.timer.Active, room.done.Active, VideosOfToday.Count(Repair)));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_repair_that_ends_sooner_than_a_video_is_offered_none()
    {
        var room = BeginRepair();
        Assert.True(room.Ad.Active);
        room.SetTimer(Host.LocalNow, 8);
        Host.Run(1);
        Assert.Equal((false, true), (room.Ad.Active, room.timer.Active));
    }

    [Fact]
    public void A_repair_goes_on_when_todays_videos_are_used_up()
    {
        var room = BeginRepair();
        while (Zevra.Ads!.IsAdCappedAvailable(Repair)) VideosOfToday.Add(Repair);
        Host.Click(room.Ad);
        Host.Run(1);
        Assert.Equal((false, true, true), (CommercialScreen.IsOnAir, room.timer.Active, ZTGameManager.MainHud.IsFree));
    }

    [Fact]
    public void The_harbours_mailbox_opens_for_a_video_and_pays_what_it_promised()
    {
        var academies = ZTGameManager.VizevazManager;
        academies.UnlockVizevaz(academies.AcademiesDatas[1]);
        academies.ChangeVizevaz(academies.AcademiesDatas[1], showUnlockBFD: false, null);
        Assert.True(Host.RunUntil(() => academies.corutingLoading is null && ZTGameManager.MainHud.IsFree));
        var box = Scenes.Find<MailboxController>()!;
        LookAt(box.Object);
        var (coins, shards) = (Purse.Coins, Purse.Cash);
        Assert.Contains("+60", box.displayTimer.Text);

        Host.Click(box.Object.ToScreen(new(0, 0.75f)));
        Host.LeaveCommercial();
        Assert.Equal((coins, true), (Purse.Coins, box.isReady));

        Host.Click(box.adIcon!);
        Host.WatchCommercial();
        Host.Run(6);
        Assert.Equal((coins + 60, shards + 1, false), (Purse.Coins, Purse.Cash, box.isReady));

        // Closed, it offers none.
        Assert.False(box.adIcon!.ActiveInHierarchy);
        Host.Click(box.Object.ToScreen(new(0, 0.75f)));
        Assert.False(CommercialScreen.IsOnAir);
        Host.AssertNoErrors();
    }

    [Fact]
    public void The_extra_of_a_concert_comes_home_and_videos_still_pay_there()
    {
        EnterClub();
        var balloon = Put(ConcertTapperRewards.Coins);
        balloon.SetBaseReward(40);
        Pop(balloon);
        Game.FinishGame();
        Host.Run(2.6f);
        var (coins, fee) = (Purse.Coins, ConcertEarnings.Of(Club, ConcertManager.OnStage(Club)).Coins);
        Host.Click(Game.EndPopup.AdButton.Object);
        Host.WatchCommercial();
        Host.WaitForHome();
        Host.Run(1);
        Assert.Equal(coins + fee + 50, Purse.Coins);

        // Nobody could use the stage that the next video opens, as long as they all have wishes.
        ZTGameManager.RequestManager.currentRequest.Clear();
        Host.Run(1);
        Host.Click(Scenes.Find<ConcertAdButon>()!.AdBtn!);
        Host.WatchCommercial();
        Assert.True(Club.ConcertAvaliable());
        Host.AssertNoErrors();
    }

    [Fact]
    public void Videos_still_pay_after_a_visit_to_the_hall()
    {
        HallTrip.Enter(Host, idols: 1);
        HallTrip.GoHome(Host);
        Host.Run(1);
        var room = BeginRepair();
        Host.Click(room.Ad);
        Host.WatchCommercial();
        Assert.True(Host.RunUntil(() => room.done.Active, 1));
        Host.AssertNoErrors();
    }

    private UnlockRoomController BeginRepair()
    {
        var room = Scenes.FindAll<UnlockRoomController>().First(static room => room.repair.Active);
        room.Purchase();
        room.SetTimer(Host.LocalNow, 300);
        LookAt(room.timer);
        return room;
    }

    private void LookAt(SceneObject place)
    {
        ZTGameManager.CameraController.Center(place.WorldPosition);
        Host.Run(2);
    }
}
