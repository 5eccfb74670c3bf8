using System.Collections;

namespace Encore.Engine;

/// <summary>
/// Moves objects at and below an animator along curves:
/// <code>new AnimationClip
/// {
///     { "Shade", Channel.Alpha, AnimationCurve.Between(0, 1, 0.16f) },
///     { "Card", Channel.Scale, AnimationCurve.Between(0.82f, 1, 0.28f, Easing.OutBack) },
///     { "Face", AnimationClip.Pictures((0, "art/open"), (0.2f, "art/shut")) },
///     (0.1f, "landed"),
/// }</code>
/// Paths are child names below the animator's object; "" is the object itself.
/// </summary>
public sealed class AnimationClip : Motion, IEnumerable
{
    private readonly List<(string Path, Channel Channel, AnimationCurve Curve)> curves = [];
    private readonly List<(string Path, Action<SceneObject, float> Show)> steps = [];
    private readonly bool hasOwnLength;

    /// <summary>As long as its longest curve.</summary>
    public AnimationClip() { }

    public AnimationClip(float length)
    {
        Length = length;
        hasOwnLength = true;
    }

    public void Add(string path, Channel channel, AnimationCurve curve)
    {
        foreach (var part in channel.Parts ?? [channel]) curves.Add((path, part, curve));
        if (!hasOwnLength) Length = Math.Max(Length, curve.End);
    }

    /// <summary>Calls <paramref name="show"/> with the object and the time in the clip, whenever it moves.</summary>
    public void Add(string path, Action<SceneObject, float> show) => steps.Add((path, show));

    public void Add(MotionEvent e) => Events.Add(e);

    /// <summary>Shows one picture after the other, each from its time on.</summary>
    public static Action<SceneObject, float> Pictures(params (float From, string Path)[] frames) => (target, time) =>
    {
        var i = frames.Length - 1;
        while (i > 0 && frames[i].From > time) i--;
        target.Get<SpriteRenderer>()?.Picture = Engine.Pictures.Load(frames[i].Path);
    };

    /// <summary>Switches the object on from one moment to another.</summary>
    public static Action<SceneObject, float> Active(float from, float to = float.MaxValue) =>
        (target, time) => target.Active = time >= from && time < to;

    /// <summary>Shows at once where this clip ends, without its events: for players who do not want to wait.</summary>
    public AnimationClip LastMoment()
    {
        var last = new AnimationClip();
        foreach (var (path, channel, curve) in curves) last.Add(path, channel, AnimationCurve.Constant(curve.At(Length)));
        foreach (var (path, show) in steps) last.Add(path, (target, _) => show(target, Length));
        return last;
    }

    IEnumerator IEnumerable.GetEnumerator() => curves.GetEnumerator();

    protected internal override MotionPlayer Bind(Animator animator) => new Player(this, animator);

    private sealed class Player : MotionPlayer
    {
        private readonly List<(ChannelState State, AnimationCurve Curve)> curves = [];
        private readonly List<(SceneObject Target, Action<SceneObject, float> Show)> steps = [];

        public Player(AnimationClip clip, Animator animator)
        {
            foreach (var (path, channel, curve) in clip.curves)
                if (animator.FindTarget(path) is { } target) curves.Add((animator.ChannelOf(target, channel), curve));
            foreach (var (path, show) in clip.steps)
                if (animator.FindTarget(path) is { } target) steps.Add((target, show));
        }

        protected internal override void Begin()
        {
            foreach (var (state, _) in curves) state.Begin();
        }

        protected internal override void Show(float time, float weight)
        {
            foreach (var (state, curve) in curves) state.Show(curve.At(time), weight);
            if (weight < 0.5f) return;
            foreach (var (target, show) in steps) show(target, time);
        }
    }
}
