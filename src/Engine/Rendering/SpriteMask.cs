namespace Encore.Engine;

/// <summary>
/// Decides where sprites with a <see cref="SpriteRenderer.Mask"/> show: those in the same sorting group or canvas and
/// below, or all of the world if the mask stands in neither.
/// </summary>
public sealed class SpriteMask : Component
{
    public Picture? Picture { get; set; }

    /// <summary>Takes the place of the picture's outline.</summary>
    public SpriteShape? Shape { get; set; }

    /// <summary>Only what is more opaque than this counts as mask: from 0 (all that shows) to 1 (nothing).</summary>
    public float AlphaCutoff { get; set; }

    /// <summary>Lets the cut-off cover the picture from this side instead of by its alpha: a ring that runs empty.</summary>
    public FillMode Sweep { get; set; }
}
