using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// Brings a value of an object to a target in some seconds: <c>card.ScaleTo(1.2f, 0.2f, Easing.OutBack).Then(Next)</c>.
/// Starting a change ends the one of the same kind that still runs on the object. Easing is <see cref="Easing.OutCubic"/>
/// unless told otherwise.
/// </summary>
public static class ValueTweens
{
    /// <summary>Relative to the parent.</summary>
    public static ValueTween MoveTo(this SceneObject o, Vector3 target, float seconds, Func<float, float>? easing = null)
    {
        Replace(o, TweenKind.Position);
        return Begin(o, TweenKind.Position, seconds, easing, o.Position, target - o.Position, static (o, place) => o.Position = place);
    }

    public static ValueTween MoveInWorldTo(this SceneObject o, Vector3 target, float seconds, Func<float, float>? easing = null)
    {
        Replace(o, TweenKind.Position);
        return Begin(o, TweenKind.Position, seconds, easing, o.WorldPosition, target - o.WorldPosition, static (o, place) => o.WorldPosition = place);
    }

    public static ValueTween ScaleTo(this SceneObject o, float target, float seconds, Func<float, float>? easing = null) =>
        ScaleTo(o, new Vector2(target), seconds, easing);

    public static ValueTween ScaleTo(this SceneObject o, Vector2 target, float seconds, Func<float, float>? easing = null)
    {
        Replace(o, TweenKind.Scale);
        return Begin(o, TweenKind.Scale, seconds, easing, new(o.Scale, 0), new(target - o.Scale, 0), static (o, scale) => o.Scale = scale.AsVector2());
    }

    /// <summary>Pushes the scale by some amount; it swings out and ends where it was.</summary>
    public static ValueTween PunchScale(this SceneObject o, Vector2 amount, float seconds)
    {
        Replace(o, TweenKind.Scale);
        return Begin(o, TweenKind.Scale, seconds, Easing.Punch, new(o.Scale, 0), new(amount, 0), static (o, scale) => o.Scale = scale.AsVector2(), returns: true);
    }

    public static ValueTween PunchScale(this SceneObject o, float amount, float seconds) =>
        PunchScale(o, new Vector2(amount), seconds);

    /// <summary>Pushes the object aside; it swings out and ends where it was.</summary>
    public static ValueTween PunchPosition(this SceneObject o, Vector2 amount, float seconds)
    {
        Replace(o, TweenKind.Position);
        return Begin(o, TweenKind.Position, seconds, Easing.Punch, o.Position, new(amount, 0), static (o, place) => o.Position = place, returns: true);
    }

    public static ValueTween TurnTo(this SceneObject o, float angle, float seconds, Func<float, float>? easing = null)
    {
        Replace(o, TweenKind.Angle);
        return Begin(o, TweenKind.Angle, seconds, easing, new(o.Angle), new(angle - o.Angle), static (o, angle) => o.Angle = angle.X);
    }

    /// <summary>Fades all below the object if it has a <see cref="CanvasGroup"/>, else its own picture or text.</summary>
    public static ValueTween FadeTo(this SceneObject o, float alpha, float seconds, Func<float, float>? easing = null)
    {
        Replace(o, TweenKind.Alpha);
        var start = Channel.Alpha.Read(o);
        return Begin(o, TweenKind.Alpha, seconds, easing, new(start), new(alpha - start), static (o, alpha) => Channel.Alpha.Write(o, alpha.X));
    }

    /// <summary>Stops what <see cref="ValueTweens"/> change on the object.</summary>
    public static void StopTweens(this SceneObject o) => Runner.Stop(o, null);

    public static void StopTween(this SceneObject o, TweenKind kind) => Runner.Stop(o, kind);

    private static TweenSystem Runner => World.Current.Systems.Get<TweenSystem>();

    // Before the start value is read: a push that is cut short goes back to its rest.
    private static void Replace(SceneObject o, TweenKind kind) => Runner.Stop(o, kind);

    private static ValueTween Begin(
        SceneObject o, TweenKind kind, float seconds, Func<float, float>? easing, Vector3 start, Vector3 change, Action<SceneObject, Vector3> set, bool returns = false)
    {
        var tween = new ValueTween(o, kind, seconds, easing ?? Easing.OutCubic, start, change, set, returns);
        Runner.Add(tween);
        return tween;
    }
}

/// <summary>Steps all running tweens once a frame.</summary>
internal sealed class TweenSystem : IWorldSystem
{
    private readonly List<ValueTween> running = [];

    public void Add(ValueTween tween) => running.Add(tween);

    public void Stop(SceneObject target, TweenKind? kind)
    {
        foreach (var tween in running)
            if (tween.Target == target && (kind is null || tween.Kind == kind)) tween.Stop();
    }

    public void Register(Component component) { }

    public void Unregister(Component component) { }

    public void AfterUpdate()
    {
        if (running.Count == 0) return;
        // Callbacks may start more; those have their first step in the next frame.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            try
            {
                running[i].Step();
            }
            catch (Exception error)
            {
                running[i].Stop();
                Log.Exception(error, running[i].Target.Name);
            }
        }
        running.RemoveAll(static tween => !tween.IsRunning);
    }
}
