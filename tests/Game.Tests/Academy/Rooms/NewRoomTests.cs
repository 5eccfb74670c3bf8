using System.Numerics;
using Encore.Engine;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

public sealed class NewRoomTests : GameRun
{
    [Fact]
    public void Who_opens_a_room_sees_it_and_learns_why_litter_lies_there()
    {
        ScreenTable.EnterAcademy(Host);
        var room = Scenes.Find<UnlockRoomController>()!;
        room.UnlockRoom();
        room.RepairRoom();
        room.OnClickDone();
        Host.Run(1);
        Assert.NotEmpty(Scenes.FindAll<RoomTrash>());
        // Somebody moves in elsewhere.
        var camera = ZTGameManager.CameraController;
        camera.Center(camera.Position + new Vector3(8, 0, 0));
        Host.Run(1);
        Host.Click(Scenes.Find<UnlockRoomBfdPopup>()!.CloseButton!.Object);
        Host.Run(1);
        Assert.Equal("@Trash_Builders", ZTGameManager.MainHud.PopUpInfo.tmpro!.Text);
        Assert.Contains(Scenes.FindAll<RoomTrash>(), piece => camera.FreeView.Contains(piece.Object.WorldPosition.AsVector2()));
        Host.AssertNoErrors();
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whoever_has_no_home_is_shown_the_finished_room_also_after_a_rise_in_fame(bool rises)
    {
        ScreenTable.EnterAcademy(Host);
        var (roster, hand) = (ZTGameManager.UserIdolsManager, ZTGameManager.ZTTutorialController.hand!);
        var room = Scenes.Find<UnlockRoomController>()!;
        room.UnlockRoom();
        room.RepairRoom();
        // The player has seen it once.
        Host.Run(20);
        Assert.Null(hand.Target);
        ZTGameManager.VizevazManager.CurrentVizevazData.initialRiroLimit = 0;
        var homeless = roster.UnlockRiroByInventory(Assets.Load<RiroInventoryItemData>("Inventory/Idols/Wren"))!;
        roster.SwitchRiroInHome(homeless.id, inHome: true, force: false, menu: false);
        Host.Run(1);
        if (rises) ZTGameManager.CurrencyController.AddTo(CurrencyController.CurrencyType.Exp, 400, 0, 0, "WorldUI");
        Assert.True(Host.RunUntil(
            () =>
            {
                if (RevealShow.Showing > 0) Host.Press(Key.Escape);
                return hand.Target is not null;
            },
            30));
        Assert.Equal(room.done.GetInChildren<Button>()!.Object, hand.Target);
    }

    /// <summary>What the player is led to: the note, and the button that the hand points at, in sight.</summary>
    private static (string, SceneObject?) Shown()
    {
        var sign = ZTGameManager.ZTTutorialController.hand!.Target;
        Assert.True(sign is null || ZTGameManager.CameraController.FreeView.Contains(sign.WorldPosition.AsVector2()));
        return (ZTGameManager.MainHud.PopUpInfo.isEnabled ? ZTGameManager.MainHud.PopUpInfo.tmpro!.Text : "", sign);
    }

    [Fact]
    public void Who_does_nothing_else_is_led_to_a_finished_room_once_and_then_to_the_next()
    {
        ScreenTable.EnterAcademy(Host);
        var room = Scenes.Find<UnlockRoomController>()!;
        ZTGameManager.CameraController.Center(room.Object.WorldPosition + new Vector3(-20, 0, 0));
        ZTGameManager.MainHud.OpenStorePopup();
        room.UnlockRoom();
        room.RepairRoom();
        Host.Run(5);
        Assert.Equal(("", null), Shown());
        Zevra.PopUp!.CloseAll();
        // Somebody who taps on is left alone.
        for (var i = 0; i < 3; i++)
        {
            Host.Run(2);
            Host.Click(Host.ScreenSize / 2);
        }
        Assert.Equal(("", null), Shown());
        Host.Run(4.5f);
        Assert.Equal(("@Room_Finished", room.done.GetInChildren<Button>()!.Object), Shown());

        // What opens by itself or by a key is not pointed at.
        Host.Press(Key.Escape);
        Host.Run(0.5f);
        Assert.True(Zevra.PopUp.IsAnyPopupOpen());
        Assert.Null(Shown().Item2);
        Zevra.PopUp.CloseAll();

        Host.Run(6);
        room.RepairRoom();
        Host.Run(5);
        Assert.Equal(("", null), Shown());

        var next = Scenes.FindAll<UnlockRoomController>()[1];
        next.UnlockRoom();
        next.RepairRoom();
        room.OnClickDone();
        Host.Run(1);
        Host.Click(Scenes.Find<UnlockRoomBfdPopup>()!.CloseButton!.Object);
        Host.Run(4.5f);
        Assert.Equal(("@Trash_Builders", null), Shown());
        Host.Run(5);
        Assert.Equal(("@Room_Finished", next.done.GetInChildren<Button>()!.Object), Shown());
        Host.AssertNoErrors();
    }

    [Fact]
    public void News_of_tasks_and_of_a_finished_room_wait_for_each_other()
    {
        ScreenTable.EnterAcademy(Host);
        ZTGameManager.MainHud.OpenStorePopup();
        ZTGameManager.ProgressPassManager.AssignFirstDailyQuests();
        foreach (var kind in ZTGameManager.ProgressPassManager.initialQuests) ZTGameManager.QuestManager.UpdateQuestProgress(kind, 3);
        var room = Scenes.Find<UnlockRoomController>()!;
        room.UnlockRoom();
        room.RepairRoom();
        Host.Run(1);
        Zevra.PopUp!.CloseAll();

        var told = new List<string>();
        for (var i = 0; i < 24; i++)
        {
            Host.Run(0.5f);
            var notes = Scenes.FindAll<PopUpInfoController>().FindAll(static note => note.Object.Find("Card")!.Active);
            if (notes.Count == 0) continue;
            var text = Assert.Single(notes).tmpro!.Text;
            if (told.LastOrDefault() != text) told.Add(text);
        }
        Assert.Equal(["@Info_DailyQuestsCompleted", "@Room_Finished"], told);
    }

    [Fact]
    public void When_the_academy_is_full_the_player_is_led_to_a_room_that_can_be_paid_and_each_time_to_a_finished_one()
    {
        ScreenTable.EnterAcademy(Host);
        var (roster, purse, rooms) = (ZTGameManager.UserIdolsManager, ZTGameManager.CurrencyController, ZTGameManager.RoomsManager);
        // The first one would cost nothing.
        rooms.UnlockManualRoom(Scenes.Find<UnlockRoomController>()!.room);
        purse.Fame = purse.Coins = 0;
        Scenes.FindAll<UnlockRoomController>().ForEach(static room => room.CheckStatusOfRoom());
        var room = Scenes.Find<UnlockRoomController>()!;
        ZTGameManager.VizevazManager.CurrentVizevazData.initialRiroLimit = 0;
        var homeless = roster.UnlockRiroByInventory(Assets.Load<RiroInventoryItemData>("Inventory/Idols/Wren"))!;
        Tell();
        Assert.Equal(("@Idols_NoRoomYet", null), Shown());
        purse.Fame = 1;
        room.CheckStatusOfRoom();
        Tell();
        Assert.Equal(("@Idols_NoRoom", null), Shown());
        purse.Coins = 300;
        Tell();
        Assert.Equal(("@Idols_NoRoom", room.repairButton.Object), Shown());

        // A finished one only has to be opened.
        room.UnlockRoom();
        room.RepairRoom();
        for (var i = 0; i < 2; i++)
        {
            Tell();
            Assert.Equal(("@Room_Finished", room.done.GetInChildren<Button>()!.Object), Shown());
        }

        // None is left to be opened here.
        foreach (var closed in Scenes.FindAll<UnlockRoomController>()) closed.Object.Remove();
        Tell();
        Assert.Equal(("@Idols_NoRoomHere", null), Shown());

        void Tell()
        {
            Host.Run(6);
            roster.SwitchRiroInHome(homeless.id, inHome: true, force: false, menu: false);
            Host.Run(4);
        }
    }

    [Fact]
    public void That_the_academy_is_full_is_told_once_until_there_is_another_place_and_never_over_a_popup()
    {
        ScreenTable.EnterAcademy(Host);
        var (roster, hud, academy) = (ZTGameManager.UserIdolsManager, ZTGameManager.MainHud, ZTGameManager.VizevazManager.CurrentVizevazData);
        // The first one would cost nothing.
        ZTGameManager.RoomsManager.UnlockManualRoom(Scenes.Find<UnlockRoomController>()!.room);
        ZTGameManager.CurrencyController.Coins = academy.initialRiroLimit = 0;
        var homeless = roster.UnlockRiroByInventory(Assets.Load<RiroInventoryItemData>("Inventory/Idols/Wren"))!;
        hud.OpenStorePopup();
        Assert.False(IsToldOnReturn());
        Zevra.PopUp!.CloseAll();
        Assert.True(Host.RunUntil(() => hud.PopUpInfo.isEnabled, 5));
        Host.Run(6);
        Assert.False(IsToldOnReturn());

        // There is a place more, and somebody more.
        academy.initialRiroLimit = 1;
        Assert.False(IsToldOnReturn());
        homeless = roster.UnlockRiroByInventory(Assets.Load<RiroInventoryItemData>("Inventory/Idols/Dante"))!;
        Assert.True(IsToldOnReturn());

        // As from a concert.
        bool IsToldOnReturn()
        {
            roster.SwitchRiroInHome(homeless.id, inHome: true, force: false, menu: false);
            return Host.RunUntil(() => hud.PopUpInfo.isEnabled, 4);
        }
    }

    [Fact]
    public void The_map_leads_to_a_room_of_another_academy_that_is_finished_or_while_this_one_is_full_can_be_paid()
    {
        ScreenTable.EnterAcademy(Host);
        var rooms = ZTGameManager.RoomsManager;
        var (hand, map, note) = (ZTGameManager.ZTTutorialController.hand!, ZTGameManager.MainHud.TopLayoutController.Location, ZTGameManager.MainHud.PopUpInfo);
        foreach (var closed in Scenes.FindAll<UnlockRoomController>()) closed.Object.Remove();
        var far = new RoomsManager.RoomData { roomInventoryId = ZTGameManager.VizevazManager.AcademiesDatas[1].myRooms[1].id };
        // Nobody could travel to a room that only a newer version knows.
        rooms.UserRooms.rooms.AddRange([new() { roomInventoryId = -1, isUnlocked = true }, far]);
        ZTGameManager.CurrencyController.Fame = 20;
        ZTGameManager.CurrencyController.Coins = 0;
        Lead("@Idols_NoRoomHere", null);
        Host.Run(5);
        ZTGameManager.CurrencyController.Coins = 9000;
        Lead("@Idols_NoRoomHere", map.Object);

        Host.Run(10);
        far.SetUnlocked();
        far.SetDateToUnlock(Host.LocalNow, Host.LocalNow.AddMinutes(15));
        Host.Run(5);
        Assert.Null(hand.Target);
        Host.LocalNow = Host.LocalNow.AddMinutes(15);
        Host.Run(5);
        Assert.Equal(("@Room_Finished", map.Object, true), (note.tmpro!.Text, hand.Target, map.alert!.Active));

        void Lead(string text, SceneObject? target)
        {
            rooms.ShowRoom(isFull: true);
            Host.Run(4);
            Assert.Equal((text, target), (note.isEnabled ? note.tmpro!.Text : "", hand.Target));
        }
    }
}
