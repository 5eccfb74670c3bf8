using System.Numerics;

namespace Encore.Engine;

/// <summary>A picture of the game: an SVG file, or pixels, that the engine keeps rasterised in a shared atlas.</summary>
public sealed class Picture
{
    /// <summary>The asset path without its ending, such as "art/ui/kit/card".</summary>
    public string Path { get; internal init; } = "";

    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    /// <summary>Natural size, in the drawing's own units.</summary>
    public Vector2 Size { get; internal init; }

    /// <summary>The point that stands on an object's position: a fraction of the size, y upwards.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>How many of the drawing's units make one world unit.</summary>
    public float PixelsPerUnit { get; set; } = 100;

    /// <summary>Margins that keep their size when the picture is stretched; all 0: it stretches as a whole.</summary>
    public Margins Slices { get; set; }

    /// <summary>Padding for what lies inside a frame or button.</summary>
    public Margins Content { get; set; }

    /// <summary>Where its pixels come from; null draws nothing.</summary>
    internal PictureSource? Source { get; set; }

    /// <summary>The versions that lie in atlases, each for another size on screen.</summary>
    internal List<Raster> Rasters { get; } = [];

    /// <summary>The version drawn last.</summary>
    internal Raster? Current { get; set; }

    public override string ToString() => Path;
}

public readonly record struct Margins(float Left, float Top, float Right, float Bottom)
{
    public Margins(float all) : this(all, all, all, all) { }
}
