using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The name of a venue on the map and the line below it. Where the window's edge would cut them they move aside, and fade once their venue has gone.</summary>
public sealed class MapWords : Component
{
    private const float Rim = 16, Fading = 80;

    private readonly CanvasGroup group = new();

    /// <summary>Of their venue, on the map's picture.</summary>
    public required Vector2 Site { get; init; }

    /// <summary>Call it when the map has moved or was scaled.</summary>
    internal void StayInView()
    {
        var map = Object.GetInParents<MapPopup>()!;
        var (scale, width) = (map.land.Scale.X, map.ScrollRect.Object.Size.X);
        var (site, half) = (Site.X * scale - map.ScrollRect.Offset.X, Object.Size.X / 2 * scale + Rim);
        var place = Object.Layout!;
        place.Position = place.Position with { X = (Math.Max(half, Math.Min(site, width - half)) - site) / scale };
        group.Alpha = Math.Clamp(1 + Math.Min(site, width - site) / Fading, 0, 1);
    }

    protected override void OnCreate() => Object.Add(group);

    /// <summary>Another line is longer or shorter.</summary>
    protected override void OnResize() => StayInView();
}
