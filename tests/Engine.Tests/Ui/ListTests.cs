/*
 * Checks scrolling by drag, throw, wheel and page, lists that make cells only for what shows, and
 * items lifted out of a list. The tests work the views through the host's pointer and then read
 * Offset, which grows as the content moves up or to the left. Run lets throws and glides come to
 * rest before an offset is compared. Positions and expected offsets follow from the sizes of the
 * content and of the view.
 */
using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class ListTests
{
    /// <summary>
    /// Rows are 90 high with gaps of 10 in a view of 400, so the range is rows * 100 - 10 - 400:
    /// 1590 for 20 rows, 190 for 6.
    /// </summary>
    private static SceneObject List(out ScrollView view, int rows, Action? clicked = null)
    {
        var content = new SceneObject("Content") { Components = { new Column { Gap = 10 } } };
        for (var i = 0; i < rows; i++)
            content.Children.Add(new SceneObject($"Row{i}") { Layout = Place.Center(200, 90), Components = { new Button { Clicked = clicked } } });
        return new SceneObject("List")
        {
            Layout = Place.BottomLeft(0, 0, 300, 400),
            Components = { new ScrollView().As(out view) },
            Children = { content },
        };
    }

    [Fact]
    public void A_list_is_dragged_thrown_and_comes_to_rest_inside_its_ends()
    {
        var clicks = 0;
        var list = List(out var view, 20, () => clicks++);
        using var screen = new Screen(list);
        Assert.Equal(new Vector2(0, 1590), view.Range);

        screen.Host.Drag(new Vector2(150, 100), new Vector2(150, 300), 0.1f);
        var dragged = view.Offset.Y;
        // The pointer moves 200 units. The bounds leave room for what is lost before a drag counts
        // as one and for what the throw adds at once.
        Assert.InRange(dragged, 150, 230);
        screen.Host.Run(3);
        // The list must glide at least 50 further after the release.
        Assert.InRange(view.Offset.Y, dragged + 50, 1590);

        screen.Host.Drag(new Vector2(150, 10), new Vector2(150, 1000), 0.1f);
        // Two long throws carry the list to its end, where it has to rest exactly at the range.
        // The rows are buttons, yet none of these drags may count as a click.
        screen.Host.Drag(new Vector2(150, 10), new Vector2(150, 1000), 0.1f);
        screen.Host.Run(3);
        Assert.Equal(1590, view.Offset.Y, 1);
        Assert.Equal(0, clicks);
    }

    [Fact]
    public void The_wheel_turns_the_list_and_passes_on_at_its_end()
    {
        var inner = List(out var innerView, 6);
        var outer = new SceneObject("Outer")
        {
            Layout = Place.BottomLeft(0, 0, 300, 400),
            Components = { new ScrollView().As(out var outerView) },
            Children = { new SceneObject { Components = { new Column() }, Children = { inner, new SceneObject { Layout = Place.Center(10, 900) } } } },
        };
        using var screen = new Screen(outer);
        screen.Host.MovePointer(new Vector2(150, 200));
        for (var i = 0; i < 3; i++)
        {
            screen.Host.Wheel(-1);
            screen.Host.Run(1);
        }
        // A notch moves 160 units. The first takes the inner list to 160, the second to its end at
        // 190, and the third goes to the outer list. What is left of the second notch is not
        // passed on, or the outer offset would exceed 160.
        Assert.Equal(190, innerView.Offset.Y);
        Assert.Equal(160, outerView.Offset.Y);
    }

    [Fact]
    public void The_wheel_moves_a_list_sideways_that_has_no_other_way()
    {
        using var screen = new Screen(new SceneObject("Shelf")
        {
            Layout = Place.BottomLeft(0, 0, 300, 200),
            Components = { new ScrollView { Horizontal = true }.As(out var view) },
            Children = { new SceneObject { Components = { new Row() }, Children = { new SceneObject { Layout = Place.Center(900, 100) } } } },
        });
        screen.Host.MovePointer(new Vector2(150, 100));
        screen.Host.Wheel(-1);
        screen.Host.Run(1);
        // The content is 100 high in a view of 200, so there is no way to go upright, and the
        // notch is spent sideways.
        Assert.Equal(new Vector2(160, 0), view.Offset);
    }

    [Fact]
    public void A_sideways_list_leaves_upright_drags_to_the_list_around_it()
    {
        var shelf = new SceneObject("Shelf")
        {
            Layout = Place.Center(300, 200),
            Components = { new ScrollView { Horizontal = true, Vertical = false }.As(out var shelfView) },
            Children = { new SceneObject { Components = { new Row() }, Children = { new SceneObject { Layout = Place.Center(900, 100) } } } },
        };
        var outer = new SceneObject("Outer")
        {
            Layout = Place.BottomLeft(0, 0, 300, 400),
            Components = { new ScrollView().As(out var outerView) },
            Children = { new SceneObject { Components = { new Column() }, Children = { shelf, new SceneObject { Layout = Place.Center(10, 900) } } } },
        };
        using var screen = new Screen(outer);
        // The shelf lies at the top of the outer list, from y = 200 to 400, so both drags start on
        // it and the direction decides who moves.
        screen.Host.Drag(new Vector2(150, 250), new Vector2(150, 350));
        Assert.Equal(0, shelfView.Offset.X);
        Assert.InRange(outerView.Offset.Y, 80, 120);
        // The first drag moved the shelf up by about 100. Without the reset the next one, starting
        // at y = 250, would begin below it.
        outerView.Offset = Vector2.Zero;
        screen.Host.Drag(new Vector2(250, 250), new Vector2(150, 260));
        Assert.InRange(shelfView.Offset.X, 80, 120);
        Assert.Equal(0, outerView.Offset.Y);
    }

    [Fact]
    public void Pages_are_turned_one_by_one()
    {
        // The anchors make the content four views wide, which gives four pages of 300.
        var pages = new SceneObject { Layout = new RectLayout { AnchorMin = default, AnchorMax = new(4, 1), Pivot = new(0, 0.5f) } };
        var book = new SceneObject("Book")
        {
            Layout = Place.BottomLeft(0, 0, 300, 400),
            Components = { new ScrollView { Horizontal = true, Vertical = false, Pages = true }.As(out var view) },
            Children = { pages },
        };
        using var screen = new Screen(book);
        // Drags, waits for the page to settle and returns the offset. Each call starts from the
        // page the last one left, so the order of the calls below matters.
        float After(float way)
        {
            screen.Host.Drag(new Vector2(150, 200), new Vector2(150 + way, 200));
            screen.Host.Run(1);
            return view.Offset.X;
        }
        // A third of a page is enough to turn it, and a longer drag still turns only one. The last
        // drag of 15 is too short, and the view returns to 300.
        Assert.Equal([300, 600, 300, 300], [After(-100), After(-140), After(100), After(-15)]);
        screen.Host.Wheel(3);
        book.Layout!.Size = new(500, 400);
        screen.Host.Run(1);
        // This is still the second page, now 500 wide. Neither the wheel nor the new size may turn
        // it or leave the view between two pages.
        Assert.Equal(500, view.Offset.X);
    }

    [Fact]
    public void A_long_list_builds_only_what_shows()
    {
        var made = 0;
        var items = Enumerable.Range(0, 10_000).ToList();
        var longList = new VirtualList<int>
        {
            Make = () => new SceneObject { Name = $"{++made}" },
            Bind = (cell, item) => cell.Tag = $"{item}",
            CellSize = new Vector2(90),
            Gap = new Vector2(10),
            Across = 3,
            Items = items,
        };
        var list = new SceneObject("List")
        {
            Layout = Place.BottomLeft(0, 0, 300, 400),
            Components = { new ScrollView().As(out var view) },
            Children = { new SceneObject { Components = { longList } } },
        };
        using var screen = new Screen(list);
        // 10,000 items, three across, fill 3334 rows, the last one only in part. The range covers
        // them all, though few have cells.
        Assert.Equal(3334 * 100 - 10 - 400, view.Range.Y);

        longList.Reveal(5000);
        screen.Host.Step();
        // Four rows of three are in view, so 12 cells are the least. The upper bound holds for
        // both places together and fails if cells are made for the rows passed on the way.
        Assert.InRange(made, 12, 24);
        var shown = longList.Cells.Single(c => c.Index == 5000).Cell;
        Assert.Equal("5000", shown.Tag);
        // Item 5000 is third in its row. The cells and gaps take 290 of 300 units, so it starts at
        // 5 + 2 * 100 = 205. Its bottom is at 0 because Reveal scrolls only until the item is
        // fully in view.
        Assert.Equal(new Rect(205, 0, 90, 90), Screen.PlaceOf(shown));

        longList.Items = [7];
        screen.Host.Step();
        Assert.Equal("7", Assert.Single(longList.Cells).Cell.Tag);
        // One item no longer fills the view, so the old offset must not survive the change of
        // items.
        Assert.Equal(0, view.Offset.Y);
    }

    [Fact]
    public void An_item_scrolls_inside_its_list_and_is_lifted_out_of_it()
    {
        var log = new List<string>();
        var list = List(out var view, 20);
        list.Find("Content/Row18")!.Components.Add(new LiftFromList
        {
            Lifted = _ => log.Add("lifted"),
            Dropped = e => log.Add($"dropped at {e.Position.X}"),
        });
        using var screen = new Screen(list);
        // Row18 then lies at the lower edge, from y = 0 to 90, with the pointer's 45 in its
        // middle.
        view.Reveal(list.Find("Content/Row18")!, atOnce: true);
        screen.Host.Step();
        var before = view.Offset.Y;
        screen.Host.Drag(new Vector2(150, 45), new Vector2(150, 20));
        Assert.True(view.Offset.Y < before);
        Assert.Empty(log);

        screen.Host.Run(2);
        // The upright drag scrolled the list, so the row has to be brought back under the pointer
        // before it is pulled out sideways.
        view.Reveal(list.Find("Content/Row18")!, atOnce: true);
        screen.Host.Step();
        screen.Host.Drag(new Vector2(150, 45), new Vector2(800, 45));
        Assert.Equal(["lifted", "dropped at 800"], log);
    }
}
