using Encore.Engine;

namespace Encore.Game.Tests.World;

public sealed class AlbumTests : WorldRun
{
    private static AlbumPopup Open()
    {
        var popup = Zevra.PopUp!.GetPopup<AlbumPopup>(AlbumPopup.PopupName)!;
        popup.SetonClose(Zevra.PopUp.PopNavigationItem);
        Zevra.PopUp.PushNavigationItem(popup);
        return popup;
    }

    [Fact]
    public void Pictures_lie_in_the_album_the_newest_first_without_those_that_are_gone()
    {
        var list = new SystemPicturesDataList();
        for (var day = 1; day <= 3; day++) list.systemPicturesData.Add(new SystemPicture(new Pixels(1, 1) { [0, 0] = Palette.Pink }, new DateTime(2025, 6, day)).GetPictureData());
        PictureCameraController.UpdateSystemPicturesDataList(list);
        Storage.User.Delete("SystemPictures/" + Storage.User.List("SystemPictures")[1]);
        var album = Open();
        Host.Run(0.5f);
        Assert.Equal(["06/03/25", "06/01/25"], album.list!.Items.Select(picture => picture.Date));
        Assert.False(album.invitation!.Active);
        var middle = Host.MiddleOf(album.list.Cells[1].Cell);
        Assert.Equal(Palette.Pink, Host.Capture()[(int)middle.X, (int)(1080 - middle.Y)]);

        Host.Click(album.list.Cells[0].Cell);
        Host.Run(0.5f);
        Assert.Equal("06/03/25", Scenes.Find<RiroCardPreviewPopup>()!.caption!.Text);
        Assert.Equal(2, Zevra.PopUp!.NavigationStackCount);
    }

    [Fact]
    public void An_empty_album_invites_to_photo_mode()
    {
        var photos = new PictureCameraController();
        Scenes.Current.Add(PhotoModeScreen.Declare(photos, 155));
        var album = Open();
        Host.Run(0.5f);
        Host.Click(album.invitation!.GetInChildren<Button>()!.Object);
        Host.Run(0.5f);
        Assert.True(PictureCameraController.cameraStatus);
        Assert.Equal(0, Zevra.PopUp!.NavigationStackCount);
    }

    [Fact]
    public void Cards_count_when_their_idol_is_owned_and_the_card_exists()
    {
        Own("Pia").photocardsUnlocked = [0, 2, 7];
        Own("Lulu").photocardsUnlocked = [1];
        var album = Open();
        Host.Run(0.5f);
        Host.Click(album.Object.FindDeep("Tabs")!.Children[1]);
        Host.Run(0.5f);
        var tab = Scenes.Find<InventoryCardsTab>()!;
        Assert.Equal($"Photo cards found 3/{3 * Game.riroDatabaseManager!.IdolsInventory.Items.Count}", tab.countText!.Text);
        Assert.Equal([true, false, true], tab.riroCards.Take(3).Select(card => card.unlockedCard!.Active));

        Host.Click(tab.riroCards[1].Object);
        Assert.Null(Scenes.Find<RiroCardPreviewPopup>());
        Assert.Equal("This card may come with a copy of Pia.", Toast.Showing);
        // Shown a second time, a card still opens one preview.
        tab.riroCards[2].SetData(Entry("Pia"), Roster.GetUserRiroDataByInventoryID(Entry("Pia").id), 2);
        Host.Click(tab.riroCards[2].Object);
        Host.Run(0.5f);
        var preview = Scenes.Find<RiroCardPreviewPopup>()!;
        Assert.Same(Entry("Pia").photoCards[2], preview.image!.Picture);
        Host.Click(preview.Object.FindDeep("Close")!);
        Host.Run(0.5f);
        Assert.Equal(1, Zevra.PopUp!.NavigationStackCount);
    }
}
