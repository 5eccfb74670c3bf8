using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets the selected piece breathe: its buttons float above it, often over other pieces, and must not be taken for theirs.</summary>
internal sealed class SelectedBreath : Component
{
    private const float Seconds = 1.1f, Growth = 0.08f;

    private PlaceableDecorationItemController? piece;
    private float elapsed;

    protected override void OnEnable() => elapsed = 0;

    protected override void OnUpdate()
    {
        elapsed += Time.Delta;
        Scale(1 + Growth * (1 - MathF.Cos(elapsed / Seconds * MathF.Tau)) / 2);
    }

    protected override void OnDisable() => Scale(1);

    /// <summary>The pictures alone, about the piece's foot: buttons and what takes presses keep their size.</summary>
    private void Scale(float scale)
    {
        piece ??= Object.GetInParents<PlaceableDecorationItemController>();
        Object.Scale = new Vector2(scale);
        piece?.frontContainer?.Scale = Object.Scale;
        piece?.backContainer?.Scale = Object.Scale;
    }
}
