using System.Numerics;
using SkiaSharp;

namespace Encore.Engine;

/// <summary>One rasterised version of a picture: a place in an atlas page.</summary>
internal sealed class Raster
{
    public required Picture Picture { get; init; }
    public required AtlasPage Page { get; init; }

    /// <summary>The density of the window for which it was made.</summary>
    public required float Density { get; init; }

    /// <summary>Pixels per unit of the drawing that were asked for, and those of each axis, at which it fills whole pixels.</summary>
    public required float Scale { get; init; }
    public required Vector2 ExactScale { get; init; }

    /// <summary>The part of the drawing that is not empty, in its own units, y downwards.</summary>
    public required SKRect Ink { get; init; }

    /// <summary>The upper left corner of <see cref="Ink"/> in the page.</summary>
    public required SKPointI Place { get; init; }

    /// <summary>Where a point of the drawing lies in the page.</summary>
    public SKPoint Texel(float x, float y) =>
        new(Place.X + (x - Ink.Left) * ExactScale.X, Place.Y + (y - Ink.Top) * ExactScale.Y);
}
