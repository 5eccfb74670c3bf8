using Encore.Engine;

namespace Encore.Game;

/// <summary>Runs all tweens, each under its unique id: a new one silently takes the place of the old.</summary>
public class TweenManager : Component, IOutlivesSave
{
    private static Table? current;

    private static Table Current => current ??= new Table();

    public static Tween Create(
        Tween.Config config, Func<float, float> easeFunction, Action<Tween>? updateCallback = null, Action<Tween>? finishCallback = null)
    {
        var table = Current;
        if (!table.Root.IsAlive())
        {
            table.Root = new SceneObject("TweenManager") { Components = { new TweenManager() } };
            table.Root.SurviveSceneLoads();
        }
        var tween = new Tween(config, easeFunction, updateCallback, finishCallback);
        if (table.Tweens.Remove(config.UniqueId, out var old)) old.Stop(Tween.StopAction.DoNothing);
        table.Tweens.Add(config.UniqueId, tween);
        return tween;
    }

    public static Tween Create(
        Tween.Config config, Easings.All ease, Action<Tween>? updateCallback = null, Action<Tween>? finishCallback = null) =>
        Create(config, Easings.Functions[ease], updateCallback, finishCallback);

    public static Tween Create(
        Tween.Config config, AnimationCurve curve, Action<Tween>? updateCallback = null, Action<Tween>? finishCallback = null) =>
        Create(config, curve.At, updateCallback, finishCallback);

    /// <summary>Calls back after some seconds.</summary>
    public static Tween Delay(SceneObject reference, string id, float time, bool useUnscaledTime, Action<Tween> finishCallback) =>
        Create(new Tween.Config(reference, id, 0, 1, time, useUnscaledTime), Easings.All.Linear, null, finishCallback);

    /// <summary>Stops the tweens of that name, whatever their object.</summary>
    public static void StopTween(string id, Tween.StopAction stopAction) => ForEach(t => t.CurrentConfig.Id == id, t => t.Stop(stopAction));

    public static void StopTween(SceneObject reference, Tween.StopAction stopAction) =>
        ForEach(t => t.CurrentConfig.Owner == reference, t => t.Stop(stopAction));

    public static void PauseTween(string id) => ForEach(t => t.CurrentConfig.Id == id, t => t.Pause());

    public static void PauseTween(SceneObject reference) => ForEach(t => t.CurrentConfig.Owner == reference, t => t.Pause());

    public static void ResumeTween(string id) => ForEach(t => t.CurrentConfig.Id == id, t => t.Resume());

    public static void ResumeTween(SceneObject reference) => ForEach(t => t.CurrentConfig.Owner == reference, t => t.Resume());

    protected override void OnUpdate() => Current.Step();

    // Callbacks may create and stop tweens.
    private static void ForEach(Func<Tween, bool> fits, Action<Tween> act)
    {
        foreach (var tween in Current.Tweens.Values.ToArray())
            if (fits(tween)) act(tween);
    }

    private sealed class Table
    {
        private readonly List<string> keys = [];
        private long lastFrame = -1;

        public SceneObject? Root;
        public readonly Dictionary<string, Tween> Tweens = [];

        public void Step()
        {
            // There may be a second manager in the scene.
            if (lastFrame == Time.Frame) return;
            lastFrame = Time.Frame;

            keys.Clear();
            foreach (var (key, tween) in Tweens)
                if (tween.CurrentState == Tween.State.Stopped) Tweens.Remove(key);
                else keys.Add(key);
            foreach (var key in keys)
                if (Tweens.TryGetValue(key, out var tween))
                    tween.Update(tween.CurrentConfig.UseUnscaledTime ? Time.RealDelta : Time.Delta);
        }
    }
}
