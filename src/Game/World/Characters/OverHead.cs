using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps what belongs to a character above its head, also when it lies or when the seat under it is mirrored.</summary>
public sealed class OverHead : Component
{
    /// <summary>From the middle of the head to above all hair and hats.</summary>
    public const float AboveHats = 0.62f;

    private CharacterFigure? figure;

    /// <summary>Units above the middle of the head.</summary>
    public float Height { get; init; } = AboveHats;

    protected override void OnEnable() => Follow();

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        figure ??= FindFigure();
        if (figure is null) return;
        var head = figure.Object.ToWorld(figure.Head);
        Object.WorldPosition = new Vector3(head.X, head.Y + Height, Object.WorldPosition.Z);
    }

    private CharacterFigure? FindFigure()
    {
        for (var at = Object.Parent; at is not null; at = at.Parent)
            if (at.GetInChildren<CharacterFigure>(includeInactive: true) is { } found) return found;
        return null;
    }
}
