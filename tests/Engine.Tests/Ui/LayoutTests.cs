/*
 * Checks where rows, columns, grids and window-dependent places put their children, and when they
 * do it. Boxes of known size go into a Screen, and the resulting rectangles are compared with sums
 * worked out by hand, measured from the lower left corner of a canvas that starts at 1920 by 1080.
 * Changes made after that take effect with the next host step, or at once through Rebuild.
 */
using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class LayoutTests
{
    private static SceneObject Box(float width, float height) => new() { Layout = Place.Center(width, height) };

    [Fact]
    public void A_row_gives_what_is_left_to_those_who_ask_for_it()
    {
        var row = new SceneObject
        {
            Layout = Place.BottomLeft(0, 0, 500, 100),
            Components = { new Row { Gap = 10, Padding = new Margins(20) } },
            Children =
            {
                Box(100, 40),
                new SceneObject { Layout = Place.Fill() }.As(out var greedy),
                new SceneObject { Layout = Place.Top(0, 80, 30) }.As(out var hanging),
                new SceneObject { Layout = new RectLayout { Floats = true, Size = new Vector2(9) } }.As(out var badge),
            },
        };
        using var screen = new Screen(row);
        // Inside the padding 460 units are left. Less the boxes of 100 and 80 and two gaps of 10,
        // that leaves 260, starting at 20 + 100 + 10 = 130.
        Assert.Equal(new Rect(130, 20, 260, 60), Screen.PlaceOf(greedy));
        // Hangs from the padded top edge: 80 - 30 = 50.
        Assert.Equal(new Rect(400, 50, 80, 30), Screen.PlaceOf(hanging));
        // A floating child takes no share and no gap; it sits in the middle of the whole row, at
        // (500 - 9) / 2 and (100 - 9) / 2.
        Assert.Equal(new Rect(245.5f, 45.5f, 9, 9), Screen.PlaceOf(badge));
    }

    [Fact]
    public void Nested_columns_follow_their_content_in_the_same_frame()
    {
        var outer = new SceneObject
        {
            Layout = Place.TopLeft(0, 0, 300, 0),
            Components = { new Column { Gap = 10, FitsHeight = true } },
            Children =
            {
                new SceneObject { Components = { new Column { Gap = 5 } }, Children = { Box(50, 20), Box(80, 20).As(out var second) } },
                Box(100, 40).As(out var last),
            },
        };
        using var screen = new Screen(outer);
        // The inner column is 20 + 5 + 20 = 45 high, and the outer one 45 + 10 + 40 = 95. Only the
        // step in the Screen's constructor has run, so both levels must settle within it.
        Assert.Equal(95, outer.Size.Y);
        Assert.Equal(new Rect(110, 1035, 80, 20), Screen.PlaceOf(second));

        second.Active = false;
        screen.Host.Step();
        // A hidden child takes its gap with it: 20 + 10 + 40.
        Assert.Equal(70, outer.Size.Y);
        Assert.Equal(1080 - 70, Screen.PlaceOf(last).Bottom);

        last.Layout!.Size = new Vector2(100, 60);
        // Rebuild lays out immediately, so 20 + 10 + 60 = 90 can be read without a step.
        outer.Get<Column>()!.Rebuild();
        Assert.Equal(90, outer.Size.Y);

        last.Remove();
        screen.Host.Step();
        Assert.Equal(20, outer.Size.Y);
    }

    [Fact]
    public void A_grid_takes_as_many_columns_as_fit_and_follows_the_window()
    {
        var grid = new SceneObject
        {
            Layout = Place.TopStrip(0, 0),
            Components = { new Grid { CellSize = new Vector2(400, 100), Gap = new Vector2(20), FitsHeight = true } },
        };
        for (var i = 0; i < 5; i++) grid.Children.Add(new SceneObject());
        using var screen = new Screen(grid);
        // Four columns need 4 * 400 + 3 * 20 = 1660 of the 1920 units, five would need 2080. Five
        // cells therefore make two rows: 100 + 20 + 100. The block is centred, which puts the
        // third cell at 130 + 2 * 420 = 970.
        Assert.Equal(220, grid.Size.Y);
        Assert.Equal(new Rect(1920 / 2f + 10, 980, 400, 100), Screen.PlaceOf(grid.Children[2]));

        screen.Host.ScreenSize = new Vector2(540, 960);
        screen.Host.Step();
        // Three rows mean two columns, which need 820 units. The canvas is thus wider in its own
        // units than the 540 of the window.
        Assert.Equal(340, grid.Size.Y);
    }

    [Fact]
    public void Wide_and_tall_windows_have_their_own_places()
    {
        var card = new SceneObject
        {
            Components = { new ByWindow { Wide = Place.Center(1320, 760), Tall = Place.Center(1000, 1400) } },
            Children = { new SceneObject { Layout = Place.Fill(), Components = { new RowOrColumn() }, Children = { Box(100, 100), Box(100, 100).As(out var second) } } },
        };
        var onlyWide = new SceneObject { Components = { new ByWindow { Wide = Place.Center(10, 10) } } };
        using var screen = new Screen(card, onlyWide);
        Assert.Equal(new Vector2(1320, 760), card.Size);
        // The card begins at (1920 - 1320) / 2 = 300 and the first box takes 100. In the tall
        // window the boxes stand in a column instead, centred at (1080 - 100) / 2 = 490.
        Assert.Equal(400, Screen.PlaceOf(second).Left);

        screen.Host.ScreenSize = new Vector2(1080, 1920);
        screen.Host.Step();
        Assert.Equal(new Vector2(1000, 1400), card.Size);
        Assert.Equal(490, Screen.PlaceOf(second).Left);
        Assert.False(onlyWide.Active);

        screen.Host.ScreenSize = new Vector2(1920, 1080);
        screen.Host.Step();
        // The object was inactive when the window changed back, so ByWindow has to hear of the
        // change even then.
        Assert.True(onlyWide.Active);
    }

    [Fact]
    public void What_was_hidden_while_the_window_changed_hears_of_it_when_it_shows()
    {
        var card = new SceneObject { Layout = Place.Center(100, 100), Components = { new Follower().As(out var follower) } };
        using var screen = new Screen(card);
        card.Active = false;
        screen.Host.ScreenSize = new Vector2(1080, 1920);
        screen.Host.Step();
        card.Active = true;
        // The size does not change again here, so the call must be made up for what the card
        // missed while hidden.
        screen.Host.Step();
        Assert.Equal(new Vector2(1080, 1920), follower.Window);
    }

    [Fact]
    public void What_is_removed_hears_of_no_size_any_more()
    {
        var card = new SceneObject { Layout = Place.Center(100, 100), Components = { new Follower().As(out var follower) } };
        using var screen = new Screen(card);
        screen.Host.ScreenSize = new Vector2(1080, 1920);
        card.Layout!.Size = new Vector2(200, 100);
        // Both the window and the card's own size have changed by now, but neither has been
        // reported. Removal must drop what is pending, so the follower keeps the size from the
        // first step.
        card.Remove();
        screen.Host.Step();
        Assert.Equal(new Vector2(1920, 1080), follower.Window);
    }

    private sealed class Follower : Component
    {
        public Vector2 Window { get; private set; }

        /// <summary>
        /// Keeps the size as of the last call, so a missing or unwanted call shows as a wrong
        /// value.
        /// </summary>
        protected internal override void OnResize() => Window = Canvas.WindowSize;
    }

    [Fact]
    public void What_is_lifted_out_of_a_grid_stays_where_and_as_large_as_it_was()
    {
        var grid = new SceneObject { Layout = Place.Fill(), Components = { new Grid() }, Children = { new SceneObject(), new SceneObject("Cell") } };
        using var screen = new Screen(grid);
        var cell = grid.Children[1];
        var before = Screen.PlaceOf(cell);
        cell.SetParent(screen.Canvas, keepWorldPlace: true);
        // Gives the layout a chance to move or resize the cell, which no longer has the grid to
        // give it a size.
        screen.Host.Step();
        Assert.Equal(before, Screen.PlaceOf(cell));
    }
}
