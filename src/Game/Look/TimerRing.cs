using Encore.Engine;

namespace Encore.Game;

/// <summary>Fills the ring on its object and warns by its colour when little is left.</summary>
public sealed class TimerRing : Component
{
    private float share = 1;
    private string shown = "";

    /// <summary>How much is left, from 0 to 1.</summary>
    public float Share
    {
        get => share;
        set
        {
            if (share == value) return;
            share = value;
            if (HasObject) Show();
        }
    }

    protected override void OnCreate() => Show();

    private void Show()
    {
        if (Get<Image>() is not { } ring) return;
        ring.FillAmount = share;
        var fill = share < 0.1f ? "ring-fill-pink" : share < 0.25f ? "ring-fill-sun" : "ring-fill";
        if (fill == shown) return;
        shown = fill;
        ring.Picture = Kit.Piece(fill);
    }
}

/// <summary>Turns its object slowly and for ever.</summary>
public sealed class Turning : Component
{
    public float SecondsPerTurn { get; init; } = 12;

    protected override void OnUpdate() => Object.Angle = (Object.Angle - Time.Delta * 360 / SecondsPerTurn) % 360;
}
