using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>One small picture that flies on a bow from a place to its target.</summary>
public class CurvedAnimation : Component
{
    private const float LongestFlight = 3;
    private const float WidestBow = 1000;
    private const float CaughtScale = 1.25f, CatchSeconds = 0.16f;

    /// <summary>How far along its curve the flight gets in a fixed step.</summary>
    public float speed = 0.04f;

    private Image? _renderer;
    private Canvas? canvas;
    private Routine? AnimatedNum;

    public delegate void CurrencyDelegate(CurvedAnimation sprite);

    public event CurrencyDelegate? AnimationEnd, AnimationReset;

    /// <summary>The icon that catches it, and jumps.</summary>
    public SceneObject? counter;

    /// <summary>Runs once, when the flight arrives.</summary>
    public Action? endCall;

    public Image? mRenderer => _renderer ??= Get<Image>();

    protected override void OnCreate() => canvas = Get<Canvas>();

    public void Play(Vector3 StartPosition, Vector3 TargetPosition, Picture? iSprite) =>
        PlayOnLayer(StartPosition, TargetPosition, iSprite, customLayer: false, "");

    /// <summary>The picture is set by the caller beforehand; a custom layer stays for later flights.</summary>
    public void PlayOnLayer(Vector3 StartPosition, Vector3 TargetPosition, Picture? iSprite, bool customLayer, string customLayerName)
    {
        AnimatedNum?.Stop();
        Object.Active = true;
        if (customLayer && canvas is not null) canvas.SortingLayer = customLayerName;
        AnimatedNum = StartRoutine(Fly(StartPosition, TargetPosition));
    }

    /// <summary>Ends the flight without its callbacks; the sprite then belongs to nobody.</summary>
    public void Interrupt()
    {
        if (!Object.Active) return;
        StopAllRoutines();
        Object.Active = false;
        AnimationEnd = null;
        AnimationReset?.Invoke(this);
    }

    private IEnumerator<Wait> Fly(Vector3 from, Vector3 to)
    {
        var latest = Time.Now + LongestFlight;
        Object.WorldPosition = to;
        var end = Object.Position;
        Object.WorldPosition = from;
        var start = Object.Position;
        var bow = start with { X = start.X - Chance.Range(-WidestBow, WidestBow) };

        for (var t = 0f; t <= 1; t += speed)
        {
            var rest = 1 - t;
            var at = rest * rest * start + 2 * rest * t * bow + t * t * end;
            Object.Position = at with { Z = Object.WorldPosition.Z };
            if (Time.Now > latest) break;
            yield return Wait.FixedStep;
        }

        Jump();
        var call = endCall;
        endCall = null;
        call?.Invoke();
        yield return Wait.FixedStep;
        AnimatedNum = null;
        AnimationEnd?.Invoke(this);
        AnimationReset?.Invoke(this);
    }

    private void Jump()
    {
        // Where many arrive at once, the icon jumps for all of them.
        if (!counter.IsAlive() || counter.Scale.X > (1 + CaughtScale) / 2) return;
        counter.Scale = new Vector2(CaughtScale);
        counter.ScaleTo(1, CatchSeconds);
    }
}
