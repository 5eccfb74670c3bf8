using Encore.Engine;

namespace Encore.Game;

public static partial class Kit
{
    /// <summary>A list that scrolls up and down, its bar on the right. Fills its place.</summary>
    /// <param name="content">A column or grid, or an object with a <see cref="VirtualList{T}"/>.</param>
    public static SceneObject Scroll(SceneObject content) => new("Scroll")
    {
        Layout = Place.Fill(20, 26, 20, 20),
        Children =
        {
            new SceneObject("View") { Layout = Place.Fill(), Components = { new ScrollView { Overhang = new(32, 20, 12, 10) }.As(out var view) }, Children = { content } },
            new SceneObject("Bar")
            {
                Layout = Place.RightStrip(0, 28),
                Components = { new ScrollBar { View = view, Room = 40, Track = Piece("scroll-track"), Thumb = Piece("scroll-thumb") } },
            },
        },
    };

    /// <summary>A shelf that scrolls sideways. Fills its place.</summary>
    public static SceneObject Shelf(SceneObject content) => new("Shelf")
    {
        Layout = Place.Fill(),
        Components = { new ScrollView { Horizontal = true, Vertical = false } },
        Children = { content },
    };

    /// <summary>One thing in a grid, with how many there are of it on its corner.</summary>
    public static SceneObject Cell(SceneObject thing, string count = "", Action? clicked = null, bool selected = false)
    {
        var look = selected ? Looks.CellSelected : Looks.Cell;
        var face = new SceneObject("Face") { Layout = Inside(look.Normal), Children = { thing } };
        var cell = Pressable(look, face, clicked);
        if (count.Length > 0) cell.Children.Add(Count(count).At(Place.BottomRight(-8, -8, 56, 44)));
        return cell;
    }

    public static SceneObject EmptyCell() => Frame("cell-empty");
}
