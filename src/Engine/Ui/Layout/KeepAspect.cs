namespace Encore.Engine;

/// <summary>Keeps the object's height at its width divided by <see cref="Ratio"/>, whatever the width comes to be.</summary>
public sealed class KeepAspect : Component
{
    /// <summary>Width by height.</summary>
    public float Ratio { get; set; } = 1;

    protected internal override void OnResize()
    {
        if (Object.Layout is not { } layout || Ratio <= 0) return;
        var missing = Object.Size.X / Ratio - Object.Size.Y;
        if (MathF.Abs(missing) > 0.01f) layout.Size = layout.Size with { Y = layout.Size.Y + missing };
    }
}
