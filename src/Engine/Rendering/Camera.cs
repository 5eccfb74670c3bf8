using System.Numerics;

namespace Encore.Engine;

/// <summary>A view of the world. The first active one whose object is tagged "MainCamera" is <see cref="Main"/>.</summary>
public sealed class Camera : Component
{
    public static Camera? Main => throw new NotImplementedException();

    /// <summary>Half the visible height, in world units.</summary>
    public float OrthographicSize { get; set; } = 5;

    /// <summary>Which layers (see <see cref="Layers.Mask"/>) the camera shows.</summary>
    public int CullingMask { get; set; } = ~0;

    public Color Background { get; set; } = Color.Black;

    public float Aspect => throw new NotImplementedException();

    /// <summary>Pixels count from the lower left corner.</summary>
    public Vector3 ScreenToWorld(Vector2 pixel) => throw new NotImplementedException();

    public Vector2 WorldToScreen(Vector3 world) => throw new NotImplementedException();

    /// <summary>From 0 to 1 over the visible area, from its lower left corner.</summary>
    public Vector2 WorldToViewport(Vector3 world) => throw new NotImplementedException();

    public Vector3 ViewportToWorld(Vector2 viewport) => throw new NotImplementedException();
}
