using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>What pops up over a place, counts, rises and fades. Each setter of a reveal starts it anew.</summary>
public abstract class WorldReveal : Component
{
    /// <summary>Interface pieces stand in the world at a hundredth of their size.</summary>
    public const float Unit = 0.01f;

    /// <summary>Hardly larger than a number: people look like ghosts behind it.</summary>
    protected const float GlowSize = 200;

    /// <summary>In front of the bubbles and signs of those who stand there.</summary>
    internal const int Order = TimerScreen.MenuOrder;

    private const float PopTime = 0.24f;
    private const float RiseTime = 0.35f;
    private const float CountDelay = 0.2f;

    /// <summary>Holds everything that shows.</summary>
    public readonly SceneObject Face = new("Face") { Layout = Place.Center(0, 0), Components = { new CanvasGroup() } };

    /// <summary>Seconds until it leaves. A sum needs one of them after its last number to be read.</summary>
    public float Stay;

    /// <summary>Seconds of counting.</summary>
    public float duration = 0.35f;

    /// <summary>Pops up, counts from nothing to a number and leaves.</summary>
    /// <param name="target">The number at the end.</param>
    /// <param name="speed">2 is twice as fast.</param>
    /// <param name="show">Shows the number on the way, and which share of the way is done.</param>
    protected void Play(int target, float speed, Action<int, float> show)
    {
        StopAllRoutines();
        Face.StopTweens();
        Face.Scale = default;
        Face.Position = default;
        Face.Get<CanvasGroup>()!.Alpha = 1;
        Face.ScaleTo(Unit, PopTime / speed, Easing.OutBack);
        show(0, 0);
        StartRoutine(Count(target, speed, show));
        StartRoutine(Leave(speed));
    }

    private IEnumerator<Wait> Count(int target, float speed, Action<int, float> show)
    {
        yield return Wait.Seconds(CountDelay / speed);
        var length = duration / speed;
        for (var t = 0f; t <= length; t += Time.Delta)
        {
            show((int)(target * (t / length)), t / length);
            yield return Wait.NextFrame;
        }
        show(target, 1);
        OnCounted();
    }

    /// <summary>What shows of a gain on the way to it: a small one would read "+0" until the last moment.</summary>
    protected static double CountGain(double gain, float share) => share < 1 ? Math.Max(Math.Truncate(gain * share), Math.Min(gain, 1)) : gain;

    /// <summary>The last number shows.</summary>
    protected virtual void OnCounted()
    {
    }

    private IEnumerator<Wait> Leave(float speed)
    {
        yield return Wait.Seconds(Stay / speed);
        Rise(speed);
    }

    /// <summary>Leaves now.</summary>
    internal void Rise(float speed)
    {
        StopAllRoutines();
        Face.MoveTo(new Vector3(0, 0.6f, 0), RiseTime / speed, Easing.InCubic);
        Face.FadeTo(0, RiseTime / speed, Easing.InCubic);
    }

    /// <summary>An object in the world around the pieces of a face.</summary>
    protected static SceneObject Around(string name, WorldReveal reveal, params ReadOnlySpan<SceneObject> pieces) => new(name)
    {
        Components = { new Canvas { Space = CanvasSpace.World, SortingOrder = Order }, reveal },
        Children = { reveal.Face.With(pieces) },
    };
}
