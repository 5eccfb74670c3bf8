using Encore.Engine;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

public sealed class NewRoomTests : GameRun
{
    [Fact]
    public void Who_opens_a_room_learns_why_litter_lies_in_it()
    {
        ScreenTable.EnterAcademy(Host);
        var room = Scenes.Find<UnlockRoomController>()!;
        room.UnlockRoom();
        room.RepairRoom();
        room.OnClickDone();
        Host.Run(1);
        Assert.NotEmpty(Scenes.FindAll<RoomTrash>());
        Host.Click(Scenes.Find<UnlockRoomBfdPopup>()!.CloseButton!.Object);
        Host.Run(1);
        Assert.Equal("@Trash_Builders", ZTGameManager.MainHud.PopUpInfo.tmpro!.Text);
        Assert.Empty(Host.Errors);
    }
}
