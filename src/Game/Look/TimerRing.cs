using Encore.Engine;

namespace Encore.Game;

/// <summary>Fills the ring on its object and warns by its colour when little is left.</summary>
public sealed class TimerRing : Component
{
    private float share = 1;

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
        ring.Picture = Kit.Piece(share < 0.1f ? "ring-fill-pink" : share < 0.25f ? "ring-fill-sun" : "ring-fill");
    }
}

/// <summary>Turns its object slowly and for ever.</summary>
public sealed class Turning : Component
{
    public float SecondsPerTurn { get; init; } = 12;

    protected override void OnUpdate() => Object.Angle = (Object.Angle - Time.Delta * 360 / SecondsPerTurn) % 360;
}
