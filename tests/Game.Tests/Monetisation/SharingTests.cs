using Encore.Game.Tests.Screens;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class SharingTests : GameRun
{
    public SharingTests()
    {
        Host.ScreenSize = new(480, 270);
        ScreenTable.EnterAcademy(Host);
    }

    private void Press(string name)
    {
        Host.Click((Scenes.Find<ShareCard>()?.Object ?? ZTGameManager.MainHud.Object).FindDeep(name)!);
        Host.Run(0.4f);
    }

    [Fact]
    public void A_photo_is_saved_beside_earlier_ones_and_photo_mode_comes_back_also_without_a_flash()
    {
        ZTGameManager.MainHud.OpenCamera();
        Host.Run(0.3f);
        foreach (var button in (string[])["Share_Frame", "Share_Window"])
        {
            Press(button);
            Press("Copy");
            Press("Save");
            Assert.Contains(Scenes.Find<ShareCard>()!.Object.GetAllInChildren<Label>(), static label => label.Shown.StartsWith("Saved as ", StringComparison.Ordinal));
            Assert.Null(Toast.Showing);
            Host.Press(Key.Escape);
            Host.Run(0.3f);
            Assert.True(PictureCameraController.cameraStatus && ZTGameManager.MainHud.photos!.mainContainer!.Active);
            FlashEffect.instance?.Object.Remove();
        }

        Assert.Equal([480, 175], Storage.User.List(ShareCard.Folder).Select(static file => Pixels.Decode(Storage.User.Read($"{ShareCard.Folder}/{file}"))!.Width));
        Assert.EndsWith(" " + ZevraFramework.KeysFile.DefaultShareText, Host.Clipboard, StringComparison.Ordinal);
    }

    [Fact]
    public void A_note_stays_out_of_a_shared_picture()
    {
        Toast.Show("folder", "Saved", Toast.Long);
        Host.Run(0.5f);
        var note = Toast.Instance.Object.FindDeep("Note")!;
        Zevra.Share!.TakeFullScreenshoot();
        Assert.False(note.ActiveInHierarchy);
        Host.Run(1);
        Assert.True(note.ActiveInHierarchy);
    }

    [Fact]
    public void An_idol_poses_for_the_second_camera_and_a_failed_write_is_told()
    {
        Zevra.Share!.ShareIdol(ZTGameManager.UserIdolsManager.MyIdols[0]);
        Host.Run(0.5f);
        Assert.False(Zevra.Share.secondCamera.IsActiveAndEnabled);

        Storage.User.WriteText(ShareCard.Folder, "a file in the folder's way");
        Press("Save");
        Assert.Equal("@Share_NotSaved", Toast.Showing);
        Host.AssertNoErrors();
    }
}
