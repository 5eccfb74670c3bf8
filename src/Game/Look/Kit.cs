using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The pieces that every screen is made of. Each answers an object of the piece's natural size, to be placed with
/// <see cref="Building.At(SceneObject, RectLayout)"/> or by a row, column or grid around it.
/// </summary>
public static partial class Kit
{
    public static Picture Piece(string name) => Pictures.Load($"art/ui/kit/{name}");

    public static Picture IconPicture(string name) => Pictures.Load($"art/ui/icons/{name}");

    public static SceneObject Icon(string name, float size = 60) => Image(IconPicture(name), size, size);

    /// <summary>A picture, whole, in a place of that size.</summary>
    public static SceneObject Image(Picture? picture, float width, float height) => new("Image")
    {
        Layout = Place.Center(width, height),
        Components = { new Image { Picture = picture, KeepsAspect = true } },
    };

    /// <summary>A frame of the kit, to be filled with other pieces.</summary>
    public static SceneObject Frame(string piece, params ReadOnlySpan<SceneObject> content)
    {
        var picture = Piece(piece);
        return new SceneObject(piece)
        {
            Layout = Place.Center(picture.Size.X, picture.Size.Y),
            Components = { new Image { Picture = picture } },
        }.With(content);
    }

    /// <summary>One line of text that shrinks if it must. Without a place it is as large as its text.</summary>
    public static SceneObject Text(string text, TextStyle? style = null) => new("Text")
    {
        Components = { new Label { Text = text, Style = style ?? TextStyles.Body } },
    };

    /// <summary>A name that stays readable: it runs through its place if it is too long.</summary>
    /// <param name="widest">Above 0 the place is as wide as the name, up to this.</param>
    public static SceneObject Marquee(string text, TextStyle style, float widest = 0) => new("Marquee")
    {
        Layout = Place.Center(0, style.Size * 1.6f),
        Children = { Text(text, style).At(Place.Fill()).Part(out Label first).With(Text("", style).Off().Part(out Label second)) },
        Components = { new ClipArea(), new ScrollingText { textScoll = first, cloneText = second, Widest = widest } },
    };

    /// <summary>Text that breaks into lines. In a column it is as high as they are.</summary>
    public static SceneObject Paragraph(string text, TextStyle? style = null)
    {
        var paragraph = Text(text, style).Part(out Label label).At(Place.TopStrip(0, 0));
        label.Wraps = true;
        label.VerticalAlign = VerticalAlign.Top;
        return paragraph;
    }

    /// <summary>Side by side, in the middle of the row's place.</summary>
    public static SceneObject Row(float gap, params ReadOnlySpan<SceneObject> children) =>
        new SceneObject("Row") { Components = { new Row { Gap = gap, Pack = Pack.Center } } }.With(children);

    public static SceneObject Column(float gap, params ReadOnlySpan<SceneObject> children) =>
        new SceneObject("Column") { Components = { new Column { Gap = gap } } }.With(children);

    public static SceneObject Grid(Vector2 cell, float gap, params ReadOnlySpan<SceneObject> children) =>
        new SceneObject("Grid") { Components = { new Grid { CellSize = cell, Gap = new Vector2(gap) } } }.With(children);

    /// <summary>The place for content inside a frame or button, with other air at its sides if wanted.</summary>
    private static RectLayout Inside(Picture? picture, float? sides = null) =>
        picture is { Content: var c } ? Place.Fill(sides ?? c.Left, c.Top, sides ?? c.Right, c.Bottom) : Place.Fill();
}
