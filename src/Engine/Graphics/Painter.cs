using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>How an image is filled when only a part of it shows.</summary>
public enum FillMode
{
    Whole,
    FromLeft,
    FromRight,
    FromBottom,
    FromTop,
    /// <summary>Like a clock's hand, starting at the top.</summary>
    Clockwise,
}

/// <summary>
/// Draws one frame. Areas and points are in the units of the object being drawn, y upwards; <see cref="Transform"/> says
/// where those lie on the surface.
/// </summary>
public sealed class Painter
{
    /// <summary>For drawing that the methods here do not offer. Call <see cref="Flush"/> first.</summary>
    public SKCanvas Canvas => throw new NotImplementedException();

    /// <summary>From the object's units to surface pixels (which run downwards).</summary>
    public Matrix3x2 Transform { get; set; }

    /// <summary>Multiplies the alpha of everything drawn.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Draws a picture stretched over an area.</summary>
    public void Draw(Picture picture, Rect area, Color tint) => throw new NotImplementedException();

    /// <summary>Draws a picture whose <see cref="Picture.Slices"/> keep their size, times <paramref name="sliceScale"/>.</summary>
    public void DrawSliced(Picture picture, Rect area, Color tint, float sliceScale = 1) => throw new NotImplementedException();

    /// <summary>Draws the part of a picture that <paramref name="amount"/> (0 to 1) uncovers.</summary>
    public void DrawFilled(Picture picture, Rect area, Color tint, FillMode mode, float amount) => throw new NotImplementedException();

    /// <summary>Draws laid-out text, its upper left corner at <paramref name="topLeft"/>.</summary>
    public void Draw(TextBlock text, Vector2 topLeft, Color tint) => throw new NotImplementedException();

    public void FillRect(Rect area, Color color, float cornerRadius = 0) => throw new NotImplementedException();

    /// <summary>Everything until <see cref="PopClip"/> shows only inside the area.</summary>
    public void PushClip(Rect area, float cornerRadius = 0) => throw new NotImplementedException();

    public void PopClip() => throw new NotImplementedException();

    /// <summary>Hands gathered pictures to the canvas.</summary>
    public void Flush() => throw new NotImplementedException();
}
