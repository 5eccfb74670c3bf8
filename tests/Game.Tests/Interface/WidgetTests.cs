/*
 * Checks the behaviour of single interface pieces and camera helpers in a running scene. Pieces
 * are put under a canvas by Show, which runs the host briefly so that they have been laid out
 * before a test touches them. The tests then drag, click, resize the window or let time pass, and
 * compare positions and sizes with worked-out numbers.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class WidgetTests : GameRun
{
    /// <summary>
    /// The centre of a window of 1920 by 1080.
    /// </summary>
    private static readonly Vector2 Middle = new(960, 540);

    private SceneObject Show(SceneObject piece)
    {
        Scenes.Current.Add(new SceneObject("Screen") { Components = { new Canvas(), new PointerEvents() }, Children = { piece } });
        Host.Run(0.1f);
        return piece;
    }

    /// <summary>
    /// A page is 1000 wide. A swipe of 180 turns to the next page, one of 90 falls back. Page 0 is
    /// already at MaxX, so a swipe to the right gets on to 1000 only when the pages are looped;
    /// otherwise they return to 0.
    /// </summary>
    [Theory]
    [InlineData(180, true, 1000)]
    [InlineData(90, true, 0)]
    [InlineData(-180, true, -1000)]
    [InlineData(180, false, 0)]
    public void Swiped_pages_snap_to_the_nearest_one_within_their_limits(float way, bool isLooped, float rest)
    {
        var pages = new SceneObject("Pages");
        Show(new SceneObject("View").At(Place.Fill()).With(pages)
            .With(new Panel { CatchesPointer = true }, new UIDragger { DragTarget = pages, Looped = isLooped, MinX = -1000, MaxX = 0 }));
        Host.Drag(Middle, Middle + new Vector2(way, 0), 1);
        Host.Run(0.3f);
        Assert.Equal(rest, pages.Position.X);
    }

    [Fact]
    public void Pages_that_are_put_away_while_they_turn_come_back_at_rest()
    {
        var dragger = new UIDragger { DragTarget = new SceneObject("Pages") };
        var view = Show(new SceneObject("View").With(dragger.DragTarget).With(dragger));
        dragger.FakeSwipe(-200);
        Host.Step();
        // One frame after the swipe the pages are still on their way. Switching the view off must
        // bring them to their goal, -1000, as nothing runs between this and the check.
        view.Active = false;
        view.Active = true;
        Assert.Equal(-1000, dragger.DragTarget.Position.X);
    }

    [Fact]
    public void A_name_runs_only_while_it_is_too_long_and_comes_round_again()
    {
        var place = Show(Kit.Marquee("Park", TextStyles.Heading, widest: 200).Part(out ScrollingText marquee));
        Assert.False(marquee.IsScrolling);
        // "Park" fits, so the place takes the width of the text and not the 200 allowed.
        Assert.InRange(place.Size.X, 40, 120);

        marquee.textScoll.Text = "The Grand Harbour Amphitheatre";
        Host.Run(1);
        // The long name is held at 200, and a clone with the same text follows it, so that the
        // round closes without a gap.
        Assert.Equal((200, marquee.textScoll.Text), (place.Size.X, marquee.cloneText.Text));
        // After one second the text has moved left by its speed per second, give or take 3. Later
        // it must stand at exactly 0 again, where a new round begins.
        Assert.Equal(-marquee.speedScroll, marquee.textScoll.Object.Position.X, 3f);
        Assert.True(Host.RunUntil(() => marquee.textScoll.Object.Position.X == 0, 15));
    }

    [Fact]
    public void A_shrinking_button_clicks_once_and_not_while_it_is_off()
    {
        var clicks = 0;
        var button = new TweenButton { OnClick = () => clicks++ };
        Show(new SceneObject("Button").At(Place.Center(200, 100)).With(button));
        Host.MovePointer(Middle);
        Host.PressPointer();
        Host.Run(0.3f);
        // The button is 200 wide, so its right edge lies 100 from the middle; at 90 it has shrunk
        // to nine tenths.
        Assert.Equal(90, button.Object.ToScreen(new Vector2(100, 0)).X - Middle.X, 0.01f);
        Host.ReleasePointer();
        Host.Step();
        // The first click was counted at the release. The next one comes while the button is off
        // and must add nothing.
        button.SetEnable(false);
        Host.Click(Middle);
        Assert.Equal(1, clicks);
    }

    /// <summary>
    /// At 4:3 the short values hold, at 2.1:1 the long ones. 16:9 lies 0.42 of the way from long to
    /// short: size 5 + 0.42 * 2 = 5.84, height 0.42 * 2 = 0.84.
    /// </summary>
    [Theory]
    [InlineData(2048, 1536, 7, 2)]
    [InlineData(2100, 1000, 5, 0)]
    [InlineData(1920, 1080, 5.84f, 0.84f)]
    public void A_camera_takes_size_and_height_from_the_windows_shape(int width, int height, float size, float y)
    {
        AddToScene(new Camera().As(out var camera), new CameraBounds { shortOrthoSize = 7, longOrthoSize = 5, shortPositionY = 2 });
        Host.ScreenSize = new(width, height);
        Host.Step();
        Assert.Equal(size, camera.OrthographicSize, 0.01f);
        Assert.Equal(y, camera.Object.Position.Y, 0.01f);
    }

    [Fact]
    public void Helpers_on_the_main_cameras_own_object_find_it_when_they_are_created()
    {
        Host.ScreenSize = new(1700, 1000);
        var mover = new Kestrow.Pellowmere.PellowCameraController();
        Scenes.Current.Add(new SceneObject("Camera") { Tag = Camera.MainTag, Components = { new Camera(), new CameraAspectRatioAdjust(), mover } });
        // No frame is run before this, so the value can only come from what the helpers did while
        // the object was being added.
        Assert.Equal(5.228f, mover.maxFocusedSize, 0.002f);
        Host.AssertNoErrors();
    }

    /// <summary>
    /// A square window counts as portrait. The view is 1000 by 600 and the gap 20: landscape halves
    /// the width, 1000 / 2 - 20 = 480 and 600 - 20 = 580; portrait halves the height, 1000 - 20 =
    /// 980 and 600 / 2 - 20 = 280.
    /// </summary>
    [Theory]
    [InlineData(1201, 1200, 2, 480, 580)]
    [InlineData(1200, 1200, 3, 980, 280)]
    public void Only_a_window_wider_than_high_is_landscape(int width, int height, float scale, float cellWidth, float cellHeight)
    {
        var cells = Kit.Grid(default, 20).With(new Calcule(), new ScaleRectTransformDependingScreenOrientation { scaleLandscape = 2, scalePortrait = 3 });
        // The entry starts 10 high and must end at 600, the height of the view.
        var entry = new SceneObject("Entry").At(Place.Center(10, 10)).With(new AutoHeight()).With(cells);
        Show(new SceneObject("View").At(Place.Center(1000, 600)).With(new SceneObject("List").With(entry)));
        Host.ScreenSize = new(width, height);
        Host.Step();
        Assert.Equal((scale, new Vector2(cellWidth, cellHeight), 600f), (cells.Scale.X, cells.Get<Grid>()!.CellSize, entry.Size.Y));
    }
}
