namespace Encore.Engine;

/// <summary>
/// What lies below the object shows only inside its rectangle: a scroll view, a portrait frame.
/// Renderers, groups and canvases that sort on a layer of their own leave it, as things do that are lifted out of a list.
/// </summary>
public sealed class ClipArea : Component
{
    public float CornerRadius { get; set; }

    /// <summary>Moves the edges inwards.</summary>
    public Margins Inset { get; set; }

    public Rect Area => Object.LocalRect.Without(Inset);
}
