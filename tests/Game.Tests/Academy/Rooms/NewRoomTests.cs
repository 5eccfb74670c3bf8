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
}
