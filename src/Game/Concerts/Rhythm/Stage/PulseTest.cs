/*
 * Pulse enlarges the object at once, and shifts it if an offset is set; OnUpdate then draws it
 * back to the scale and position noted in OnCreate. Starting from those noted values keeps quick
 * repeated pulses from adding up.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Swells at once and goes back to its size.</summary>
public class PulseTest : Component
{
    private const float Trace = 0.001f;

    public float pulseSize = 1.15f;
    public Vector2 pulseOffset;

    /// <summary>Seconds.</summary>
    public float returnDuration = 0.5f;

    private bool isResting = true;
    private Vector2 originalLocalScale;
    private Vector3 originalLocalPosition;

    protected override void OnCreate()
    {
        originalLocalScale = Object.Scale;
        originalLocalPosition = Object.Position;
    }

    public void Pulse()
    {
        isResting = false;
        Object.Scale = originalLocalScale * pulseSize;
        if (pulseOffset != default) Object.Position = originalLocalPosition + new Vector3(pulseOffset, 0);
    }

    protected override void OnUpdate()
    {
        if (isResting) return;
        // The last trace that nobody sees would take for ever.
        isResting = Vector2.Distance(Object.Scale, originalLocalScale) < Trace
            && (pulseOffset == default || Vector3.Distance(Object.Position, originalLocalPosition) < Trace);
        // Each frame closes a share of the gap that is left, so the return slows down. At 60
        // frames a second that is 1/30, and after returnDuration about a third of the swell
        // remains. The last step takes a share of 1 and lands exactly.
        var share = isResting ? 1 : Math.Clamp(Time.Delta / returnDuration, 0, 1);
        Object.Scale = Vector2.Lerp(Object.Scale, originalLocalScale, share);
        if (pulseOffset != default) Object.Position = Vector3.Lerp(Object.Position, originalLocalPosition, share);
    }
}
