using System.Numerics;

namespace Encore.Engine;

/// <summary>Fills the object's rectangle with a picture; one with <see cref="Picture.Slices"/> keeps its corners.</summary>
public class Image : Renderer, IMeasured
{
    private Picture? picture;

    /// <summary>Null shows nothing.</summary>
    public Picture? Picture
    {
        get => picture;
        set
        {
            if (picture == value) return;
            picture = value;
            if (HasObject) Object.WishChanged();
        }
    }

    /// <summary>Fits the whole picture into the rectangle instead of stretching it.</summary>
    public bool KeepsAspect { get; set; }

    /// <summary>Fills the rectangle without stretching the picture, which may stand over its edges.</summary>
    public bool Covers { get; set; }

    /// <summary>How large the corners of a sliced picture are drawn.</summary>
    public float SliceScale { get; set; } = 1;

    public FillMode Fill { get; set; } = FillMode.Whole;

    /// <summary>How much shows, from 0 to 1, where <see cref="Fill"/> is not whole.</summary>
    public float FillAmount { get; set; } = 1;

    public override Rect Bounds => Object.LocalRect;

    public Vector2 Measure(float width) => picture?.Size ?? Vector2.Zero;

    protected internal override void Draw(Painter painter)
    {
        if (picture is null) return;
        var area = KeepsAspect || Covers ? Fit(picture.Size, Object.LocalRect) : Object.LocalRect;
        if (picture.Slices != default && Fill != FillMode.Clockwise) painter.DrawSliced(picture, area, Tint, Fill, FillAmount, SliceScale);
        else painter.DrawFilled(picture, area, Tint, Fill, FillAmount);
    }

    private Rect Fit(Vector2 size, Rect area)
    {
        if (size.X <= 0 || size.Y <= 0) return area;
        var (across, up) = (area.Width / size.X, area.Height / size.Y);
        var fitted = size * (Covers ? Math.Max(across, up) : Math.Min(across, up));
        return new Rect(area.Center - fitted / 2, fitted);
    }
}
