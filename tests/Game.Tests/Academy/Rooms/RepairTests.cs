using Encore.Engine;
using Encore.Game.Tests.World;

namespace Encore.Game.Tests;

/// <summary>The campus: its first room is open, the second costs nothing, the third costs one level of fame and 300 coins.</summary>
public sealed class RepairTests : WorldRun
{
    private readonly CurrencyController purse;

    public RepairTests()
    {
        purse = Game.currencyController!;
        Game.vizevazManager!.academiesDatas = [.. Assets.All<VizevazData>("Vizevaz").OrderBy(static a => a.VizevazID)];
        Rooms.Initialize();
    }

    private RoomsManager Rooms => Game.roomsManager!;

    private static List<int> OpenRooms => [.. DecorationManager.Instance!.RoomsInHouse.Select(static room => room.Activity!.Id)];

    private UnlockRoomController Enter(int room = 3003)
    {
        Assets.Load<Template>("Academies/campus/Locks").Instantiate();
        Host.Step();
        return Scenes.FindAll<UnlockRoomController>().Find(found => found.roomIdReference == room)!;
    }

    private void Leave()
    {
        Scenes.Find("Locks(Clone)")!.Remove();
        Scenes.Find(ActivitiesLoader.RootName)!.Remove();
        Host.Step();
    }

    private static string Shown(UnlockRoomController room) => string.Join(' ',
        new[] { ("locked", room.locked), ("repair", room.repair), ("timer", room.timer), ("done", room.done) }.Where(static o => o.Item2.Active).Select(static o => o.Item1));

    [Fact]
    public void A_room_wants_fame_and_coins_and_time_before_it_opens()
    {
        var room = Enter();
        Assert.Equal([3001], OpenRooms);
        Assert.Equal(("locked", "1"), (Shown(room), room.fameRequiredText.Text));

        purse.Fame = 1;
        Assert.Equal(("repair", "300"), (Shown(room), room.costText.Text));
        Assert.False(room.Purchase());
        Assert.Equal(("repair", 100), (Shown(room), purse.Coins));
        Host.Run(1);
        Scenes.Find<StorePopup>()!.ClosePopUp();

        purse.Coins = 1000;
        Assert.True(room.Purchase());
        Assert.False(room.Purchase());
        Assert.Equal(("timer", 700), (Shown(room), purse.Coins));
        Host.Run(5);
        Assert.Equal((true, "00:06"), (room.fillTimer.FillAmount is > 0.4f and < 0.6f, room.timerText.Text));

        // The machine's clock counts, the game's does not.
        NTimeManager.OverwriteCurrentTime(TimeSpan.FromDays(1));
        Host.Run(1);
        Assert.Equal("timer", Shown(room));
        Host.LocalNow = Host.LocalNow.AddMinutes(1);
        Host.Run(1);
        Assert.Equal("done", Shown(room));

        var idols = Game.vizevazManager!.CurrentLimitIdols;
        CameraController.Locked = true;
        CameraController.Position = room.Object.WorldPosition with { Z = -10 };
        Host.Step();
        Host.Click(room.done.GetInChildren<Button>()!.Object);
        Assert.False(room.IsAlive());
        Assert.Equal([3001, 3003], OpenRooms);
        Assert.Equal(idols + 1, Game.vizevazManager.CurrentLimitIdols);

        // The next level of fame looks at all locks again.
        purse.Fame = 2;
        Host.Step();
        Assert.Equal([3001, 3003], OpenRooms);
    }

    [Fact]
    public void Repairs_go_on_while_the_game_is_closed()
    {
        var room = Enter(3002);
        Assert.Equal("@Button_Free", room.costText.Text);
        room.Purchase();
        Leave();
        Host.LocalNow = Host.LocalNow.AddMinutes(2);
        Rooms.Initialize();

        room = Enter(3002);
        Assert.Equal("done", Shown(room));
        room.OnClickDone();
        Leave();
        Assert.Null(Enter(3002));
        Assert.Equal(2, OpenRooms.Count);
    }

    [Fact]
    public void A_repair_whose_start_cannot_be_right_still_ends()
    {
        var room = Enter(3002);
        room.Purchase();
        room.RoomData!.startDateUnlock = "9999-12-31 23:59:59.0000000";
        Leave();

        room = Enter(3002);
        Host.Run(12);
        Assert.Equal("done", Shown(room));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_room_given_away_opens_when_its_lock_is_looked_at()
    {
        var room = Enter();
        Rooms.UnlockManualRoom(room.room!);
        Assert.True(Rooms.RoomIsUnlocked(room.room!.id));
        Assert.Equal(1, room.room.GetAmount());
        Rooms.CheckFameRequired();
        Assert.Equal([3001, 3003], OpenRooms);

        // What rooms bring is topped up at each start.
        var gift = room.room.unloackeablesInv[0];
        Assert.False(gift.IsUnlocked());
        Rooms.Initialize();
        Rooms.Initialize();
        Assert.Equal(1, gift.GetAmount());
    }

    [Fact]
    public void Repairs_take_longer_with_every_room()
    {
        var tiers = Game.balanceManager!.RoomsTier.Data;
        purse.Fame = 9;
        purse.Coins = 9999;
        var (second, third) = (Enter(3003), Scenes.FindAll<UnlockRoomController>()[^1]);
        second.Purchase();
        Assert.Equal(tiers[1].Time + 1, Length(second));
        TutorialManager.Reset(TutorialKeys.Decorate);
        third.Purchase();
        Assert.Equal(tiers[0].Time + 1, Length(third));

        static double Length(UnlockRoomController room) => (room.RoomData!.DateToUnlock - room.RoomData.StartDateUnlock).TotalSeconds;
    }

    [Fact]
    public void Signs_wait_for_the_last_lesson_and_hide_while_the_player_decorates()
    {
        TutorialManager.Reset(TutorialKeys.End);
        var room = Enter();
        Assert.Equal("", Shown(room));
        room.ChangeStatusFromTutorial();
        Assert.Equal("locked", Shown(room));
        Game.decorationManager!.EnterDecorationMode();
        Assert.False(room.locked.ActiveInHierarchy);
        Game.decorationManager.ExitDecorationMode();
        Assert.True(room.locked.ActiveInHierarchy);
    }
}
