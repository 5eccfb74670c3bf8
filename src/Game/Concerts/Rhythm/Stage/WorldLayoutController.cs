using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Fits the stage to any window: the notes keep their height, the show stands on the lower edge and reaches up to them.</summary>
public class WorldLayoutController : Component
{
    /// <summary>How much of the world must be seen across, and how much of it left of the hit zone.</summary>
    private const float Narrowest = 14, BeforeZone = 2.1f;

    /// <summary>Height of the lane's upper edge over the lower edge of the smallest view, for which the show was built.</summary>
    private const float BuiltFor = 4.6f, LaneTop = Track.Lane + 1;

    public Vector3 cameraPosition = new(5, 0, -1);
    public required Camera camera;
    public required SceneObject crowdTransform, characterTransform;

    /// <summary>Where the progress bar is, for what flies there.</summary>
    public required SceneObject progressBarTransform;

    /// <summary>World units under the upper edge.</summary>
    public float progressBarMargin = 0.9f;
    public float cameraSizeMax = 8, cameraSizeMin = 6, cameraDistanceMinAspect = 1.3f, cameraDistanceMaxAspect = 1.7f;

    protected override void OnCreate() => Fit();

    protected override void OnResize() => Fit();

    private void Fit()
    {
        var range = cameraDistanceMaxAspect - cameraDistanceMinAspect;
        var share = range == 0 ? 0 : Math.Clamp((camera.Aspect - cameraDistanceMinAspect) / range, 0, 1);
        // A tall window shows more above and below, so that notes still come from far enough.
        var size = Math.Max(cameraSizeMax + (cameraSizeMin - cameraSizeMax) * share, Narrowest / 2 / camera.Aspect);
        camera.OrthographicSize = size;
        var place = cameraPosition with { X = Math.Min(cameraPosition.X, size * camera.Aspect - BeforeZone) };
        camera.Object.Position = place;

        var bottom = place.Y - size;
        var scale = (LaneTop - bottom) / BuiltFor;
        foreach (var o in (ReadOnlySpan<SceneObject>)[crowdTransform, characterTransform])
        {
            o.WorldPosition = new(o.WorldPosition.X, bottom, 0);
            o.Scale = new(scale);
        }
        progressBarTransform.WorldPosition = new(place.X, place.Y + size - progressBarMargin, 0);
    }
}
