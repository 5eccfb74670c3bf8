using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps what belongs to a character above its head, also when it lies or when the seat under it is mirrored.</summary>
public sealed class OverHead : Component
{
    /// <summary>From the middle of the head to above all hair and hats, and down to the chest and the soles.</summary>
    public const float AboveHats = 0.62f, Chest = -0.43f, Soles = -1.33f;

    private CharacterFigure? figure;

    /// <summary>For a menu: what it covers around its place, in units of the interface. It stays in the window when the character stands at the edge.</summary>
    public Rect? Menu { get; init; }

    /// <summary>Units above the middle of the head.</summary>
    public float Height { get; init; } = AboveHats;

    protected override void OnEnable() => Follow();

    protected override void OnLateUpdate() => Follow();

    private void Follow()
    {
        figure ??= FindFigure();
        if (figure is null) return;
        var head = figure.Object.ToWorld(figure.Head);
        var place = new Vector2(head.X, head.Y + Height);
        if (Menu is { } menu) place = ZTGameManager.CameraController.PlaceInView(place, menu);
        Object.WorldPosition = new Vector3(place, Object.WorldPosition.Z);
    }

    private CharacterFigure? FindFigure()
    {
        for (var at = Object.Parent; at is not null; at = at.Parent)
            if (at.GetInChildren<CharacterFigure>(includeInactive: true) is { } found) return found;
        return null;
    }
}
