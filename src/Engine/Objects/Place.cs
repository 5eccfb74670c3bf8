using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// The usual places of interface rectangles, read as a designer reads them: distances from the named edges, inwards.
/// </summary>
public static class Place
{
    /// <summary>The whole parent, less margins.</summary>
    public static RectLayout Fill(float left = 0, float top = 0, float right = 0, float bottom = 0) => new()
    {
        AnchorMin = Vector2.Zero,
        AnchorMax = Vector2.One,
        Size = new Vector2(-left - right, -top - bottom),
        Position = new Vector2((left - right) / 2, (bottom - top) / 2),
    };

    /// <summary>Around the parent's middle; x to the right, y upwards.</summary>
    public static RectLayout Center(float width, float height, float x = 0, float y = 0) =>
        At(0.5f, 0.5f, width, height, x, y);

    public static RectLayout TopLeft(float x, float y, float width, float height) => At(0, 1, width, height, x, -y);
    public static RectLayout Top(float y, float width, float height, float x = 0) => At(0.5f, 1, width, height, x, -y);
    public static RectLayout TopRight(float x, float y, float width, float height) => At(1, 1, width, height, -x, -y);
    public static RectLayout Left(float x, float width, float height, float y = 0) => At(0, 0.5f, width, height, x, y);
    public static RectLayout Right(float x, float width, float height, float y = 0) => At(1, 0.5f, width, height, -x, y);
    public static RectLayout BottomLeft(float x, float y, float width, float height) => At(0, 0, width, height, x, y);
    public static RectLayout Bottom(float y, float width, float height, float x = 0) => At(0.5f, 0, width, height, x, y);
    public static RectLayout BottomRight(float x, float y, float width, float height) => At(1, 0, width, height, -x, y);

    /// <summary>As wide as the parent, hanging below its top edge.</summary>
    public static RectLayout TopStrip(float y, float height, float left = 0, float right = 0) =>
        Strip(1, height, left, right, -y);

    /// <summary>As wide as the parent, standing on its lower edge.</summary>
    public static RectLayout BottomStrip(float y, float height, float left = 0, float right = 0) =>
        Strip(0, height, left, right, y);

    /// <summary>As high as the parent, at its left edge.</summary>
    public static RectLayout LeftStrip(float x, float width, float top = 0, float bottom = 0) => new()
    {
        AnchorMin = Vector2.Zero,
        AnchorMax = new Vector2(0, 1),
        Pivot = new Vector2(0, 0.5f),
        Size = new Vector2(width, -top - bottom),
        Position = new Vector2(x, (bottom - top) / 2),
    };

    /// <summary>As high as the parent, at its right edge.</summary>
    public static RectLayout RightStrip(float x, float width, float top = 0, float bottom = 0) => new()
    {
        AnchorMin = new Vector2(1, 0),
        AnchorMax = Vector2.One,
        Pivot = new Vector2(1, 0.5f),
        Size = new Vector2(width, -top - bottom),
        Position = new Vector2(-x, (bottom - top) / 2),
    };

    /// <summary>One point of the parent is anchor and pivot.</summary>
    private static RectLayout At(float anchorX, float anchorY, float width, float height, float x, float y) => new()
    {
        Anchor = new Vector2(anchorX, anchorY),
        Pivot = new Vector2(anchorX, anchorY),
        Size = new Vector2(width, height),
        Position = new Vector2(x, y),
    };

    private static RectLayout Strip(float edge, float height, float left, float right, float y) => new()
    {
        AnchorMin = new Vector2(0, edge),
        AnchorMax = new Vector2(1, edge),
        Pivot = new Vector2(0.5f, edge),
        Size = new Vector2(-left - right, height),
        Position = new Vector2((left - right) / 2, y),
    };
}
