using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

public sealed class PhotoModeTests : WorldRun
{
    private readonly PictureCameraController photos = new();
    private readonly List<SystemPicture> taken = [];

    public PhotoModeTests()
    {
        photos.hud = Game.mainHudController;
        photos.OnTakePicture += taken.Add;
        Scenes.Current.Add(PhotoModeScreen.Declare(photos, 155));
        // Pink on the left of the frame's middle, blue on the right, a bubble over both.
        Paint(Palette.Pink, -5, 10);
        Paint(Palette.Sky, 5, 10);
        Paint(Palette.Mint, 0, 3).Add(new Canvas { Space = CanvasSpace.World });
        photos.ShowCamera();
        Host.Step();
    }

    private static SystemPicturesDataList Album => PictureCameraController.GetSystemPicturesDataList();

    private static SceneObject Paint(Color color, float x, float size)
    {
        var picture = Pictures.FromPixels(new Pixels(1, 1) { [0, 0] = color }, "plain");
        picture.PixelsPerUnit = 1;
        return Scenes.Current.Add(new SceneObject("Paint") { Position = new(x, 0, 0), Scale = new(size), Components = { new SpriteRenderer { Picture = picture } } });
    }

    private SceneObject Frame => photos.pictureArea!;

    private void Shoot()
    {
        Host.Click(Scenes.Find("Photos")!.FindDeep("Release")!.GetInChildren<Button>()!.Object);
        Assert.True(Host.RunUntil(() => !photos.stage!.Active, 4));
    }

    [Fact]
    public void A_picture_shows_what_lies_in_the_frame_and_nothing_else()
    {
        Host.Drag(Frame, Frame);
        Shoot();
        var data = Assert.Single(taken).GetPictureData();
        Assert.Equal(("SYSTEM_PICTURE_06/02/2025 10:00:00", "06/02/2025 10:00:00", 1024, 1024), (data.playerPrefKey, data.date, data.width, data.height));
        Assert.Equal(data.playerPrefKey, Assert.Single(Album.systemPicturesData).playerPrefKey);

        var png = Storage.User.Read("SystemPictures/SYSTEM_PICTURE_06_02_2025_10_00_00.png")!;
        Assert.Equal(2, png[25]);
        var image = Pixels.Decode(png)!;
        Assert.Equal((1024, 1024), (image.Width, image.Height));
        Assert.Equal((Palette.Pink, Palette.Pink, Palette.Sky, Palette.Sky), (image[0, 0], image[508, 512], image[516, 512], image[1023, 1023]));
        Assert.False(PictureCameraController.cameraStatus);
        Assert.True(PopupNavigationController.AllowBackButton);
    }

    [Fact]
    public void Two_pictures_of_one_second_both_stay()
    {
        Shoot();
        Host.LocalNow = new(2025, 6, 2, 10, 0, 0);
        photos.ShowCamera();
        Shoot();
        Assert.Equal(2, Storage.User.List("SystemPictures").Count);
        Assert.Equal(2, Album.systemPicturesData.DistinctBy(data => data.playerPrefKey).Count());
    }

    [Fact]
    public void The_album_counts_no_pictures_that_lie_on_another_computer()
    {
        PictureCameraController.UpdateSystemPicturesDataList(new() { systemPicturesData = [new() { playerPrefKey = "elsewhere", width = 1, height = 1 }] });
        photos.ShowCamera();
        Assert.False(photos.albumCount!.Object.Parent!.Active);
        Shoot();
        photos.ShowCamera();
        Assert.Equal("1", photos.albumCount.Text);
    }

    [Fact]
    public void A_full_disk_costs_the_picture_but_not_the_way_back()
    {
        Storage.User.Write("SystemPictures", "in the way of the folder"u8);
        Shoot();
        Assert.Empty(taken);
        Assert.Empty(Album.systemPicturesData);
        Assert.False(PictureCameraController.cameraStatus);
        Assert.True(PopupNavigationController.AllowBackButton);
    }

    [Fact]
    public void The_back_key_leaves_photo_mode_and_belongs_to_the_popups_again()
    {
        var hidden = 0;
        photos.OnHideCamera += () => hidden++;
        Assert.False(PopupNavigationController.AllowBackButton);
        Host.Press(Key.Escape);
        Host.Press(Key.Escape);
        Host.Run(0.2f);
        Assert.Equal((1, false, true), (hidden, photos.stage!.Active, PopupNavigationController.AllowBackButton));
        Assert.Equal(0, Zevra.PopUp!.NavigationStackCount);
        Assert.True(Camera.Main!.ShowsCanvases && CameraController.IsInteractable);
    }

    [Fact]
    public void Whatever_puts_photo_mode_away_frees_the_back_key()
    {
        photos.TakePicture();
        Host.Step();
        photos.Object.Active = false;
        Host.Step();
        Assert.False(PictureCameraController.cameraStatus);
        Assert.True(PopupNavigationController.AllowBackButton);
    }

    [Fact]
    public void The_frame_stops_at_the_edge_and_comes_back_with_the_pointer()
    {
        Press(new(960, 540));
        Move(new(960, 600));
        Move(new(960, 2000));
        Assert.Equal(1080 - 350, Host.MiddleOf(Frame).Y, 0.5f);
        Move(new(960, 1900));
        Assert.Equal(1080 - 450, Host.MiddleOf(Frame).Y, 0.5f);
        Release();
    }

    [Fact]
    public void The_print_flies_into_the_album_only_after_the_player_could_see_it()
    {
        photos.TakePicture();
        Assert.True(Host.RunUntil(() => photos.print!.Active));
        Host.Focused = false;
        Host.Run(5);
        Assert.True(photos.print!.Active);
        Host.Focused = true;
        Assert.True(Host.RunUntil(() => !photos.stage!.Active, 4));
    }

    [Theory]
    [InlineData(0), InlineData(500)]
    public void All_of_the_print_can_be_seen_wherever_the_frame_was(float growth)
    {
        Frame.Get<MovePictureCamera>()!.Resize(growth);
        Press(new(960, 540));
        Move(new(3000, -2000));
        Release();
        photos.TakePicture();
        Assert.True(Host.RunUntil(() => photos.print!.Active));
        Host.Run(0.5f);
        var paper = photos.print!;
        var (low, high) = (paper.ToScreen(paper.LocalRect.Min), paper.ToScreen(paper.LocalRect.Max));
        Assert.True(low.X > -1 && low.Y > -1 && high.X < 1921 && high.Y < 1081, $"{low} {high}");
    }

    [Theory]
    [InlineData(1920, 1080, 1060)]
    [InlineData(1080, 1920, 1060)]
    [InlineData(3840, 2160, 1070)]
    public void The_frame_keeps_to_its_sizes_in_any_window(int width, int height, float largest)
    {
        Host.ScreenSize = new(width, height);
        Host.Step();
        Host.HoldKey(Key.W);
        Host.Run(1);
        Host.ReleaseKey(Key.W);
        Assert.Equal(new Vector2(largest), Frame.Size, Near);
        Assert.Equal(new Vector2(width, height) / 2, Host.MiddleOf(Frame), Near);
        Host.HoldKey(Key.S);
        Host.Run(2);
        Assert.Equal(new Vector2(256), Frame.Size, Near);
    }

    [Fact]
    public void Two_fingers_size_the_frame_and_the_one_that_stays_drags_on()
    {
        Host.PressTouch(1, new(860, 540));
        Host.PressTouch(2, new(1060, 540));
        Host.Step();
        Host.MoveTouch(2, new(1160, 540));
        Host.Step();
        Assert.Equal(800, Frame.Size.X, 0.5f);
        Assert.Equal(5, Camera.Main!.OrthographicSize);
        Host.ReleaseTouch(2, new(1160, 540));
        Host.Step();
        var before = Host.MiddleOf(Frame);
        Host.MoveTouch(1, new(860, 500));
        Host.Step();
        Host.MoveTouch(1, new(860, 480));
        Host.Step();
        Assert.Equal(before - new Vector2(0, 20), Host.MiddleOf(Frame), Near);
    }

    [Fact]
    public void Beside_the_frame_the_academy_moves_along()
    {
        Host.Drag(new Vector2(300, 500), new Vector2(300 + UnitPixels, 500));
        Host.Run(0.5f);
        Assert.InRange(CameraController.Position.X, -1.01f, -0.8f);
    }

    private static bool Near(Vector2 a, Vector2 b) => Vector2.Distance(a, b) < 0.6f;
}
