namespace Encore.Engine;

/// <summary>Something drawn under a point of the window.</summary>
/// <param name="Renderer">What was hit.</param>
/// <param name="Canvas">The nearest canvas around it, or null in the world.</param>
/// <param name="Layer">Name of the sorting layer it was drawn on.</param>
/// <param name="Index">Its place in the frame: higher is nearer to the viewer.</param>
public readonly record struct DrawHit(Renderer Renderer, Canvas? Canvas, string Layer, int Index)
{
    public SceneObject Object => Renderer.Object;
}
