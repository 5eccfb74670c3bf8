using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Lets a character hang from the player's hand by the head: the feet swing after it, the shadow stays on the floor. Let
/// go, the figure falls to where the character stands by then.
/// </summary>
public sealed class HangingFigure : Component
{
    /// <summary>Above where the character itself is carried.</summary>
    private const float Height = 0.25f;

    private const float Head = 1.6f;
    private const float LargestSwing = 8;
    private const float SwingPerUnit = 30;
    private const float Follow = 12;
    private const float FallSeconds = 0.14f;

    private CharacterFigure? figure;
    private float swing, height, fallen;
    private Vector3? letGoAt;

    private CharacterFigure? Figure => figure ??= Object.GetInChildren<CharacterFigure>(includeInactive: true);

    protected override void OnCreate() => Enabled = false;

    /// <summary>Once a frame while it hangs.</summary>
    public void Hang(Vector3 floor)
    {
        Enabled = false;
        var share = Math.Clamp(Time.Delta * Follow, 0, 1);
        var behind = floor.X - Object.WorldPosition.X;
        swing += (Math.Clamp(-behind * SwingPerUnit, -LargestSwing, LargestSwing) - swing) * share;
        height += (Height - height) * share;
        var (sin, cos) = MathF.SinCos(swing * MathF.PI / 180);
        Show(swing, new Vector2(Head * sin, height + Head * (1 - cos)), Object.WorldPosition.Y + height - floor.Y);
    }

    public void LetGo()
    {
        letGoAt = Figure?.Object.WorldPosition;
        (swing, height, fallen) = (0, 0, 0);
        Enabled = true;
    }

    protected override void OnLateUpdate()
    {
        fallen = Math.Min(1, fallen + Time.Delta / FallSeconds);
        var way = ((letGoAt ?? default) - Object.WorldPosition) * (1 - fallen * fallen);
        Show(0, way.AsVector2(), way.Y);
        if (fallen >= 1) Enabled = false;
    }

    protected override void OnDisable() => Show(0, default, 0);

    private void Show(float angle, Vector2 offset, float floorBelow)
    {
        if (Figure is null) return;
        Figure.Object.Angle = angle;
        Figure.Object.Position = new Vector3(offset, Figure.Object.Position.Z);
        Figure.FloorBelow = Math.Max(0, floorBelow);
    }
}
