using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets its object swell now and then, to be noticed. What nobody sees rests.</summary>
public class ScallingAnim : Component, IVisibilityWatcher
{
    /// <summary>Begins at <see cref="intScale"/>, not at the size that it has.</summary>
    public bool setIntScale;
    public Vector2 intScale = Vector2.One;
    public Vector2 endScale = new(1.1f);

    /// <summary>Seconds for one way, and of rest before it.</summary>
    public float minDuration = 0.2f, maxDuration = 0.3f, minDelay = 2, maxDelay = 5;
    public bool loop = true;

    private Vector2 initialScale;
    private float duration, delay;

    protected override void OnCreate()
    {
        if (setIntScale) Object.Scale = intScale;
        initialScale = Object.Scale;
    }

    protected override void OnEnable() => Restart();

    public void OnVisibleChanged(bool visible)
    {
        if (visible) return;
        Object.Scale = initialScale;
        Restart();
    }

    private void Restart()
    {
        StopAllRoutines();
        StartRoutine(Pulse());
    }

    private IEnumerator<Wait> Pulse()
    {
        for (var grows = true; Enabled; grows = !grows)
        {
            if (grows)
            {
                delay = Chance.Range(minDelay, maxDelay);
                duration = Chance.Range(minDuration, maxDuration);
                yield return Wait.Seconds(delay);
            }
            var (from, to) = grows ? (initialScale, endScale) : (endScale, initialScale);
            for (var passed = 0f; passed < duration; passed += Time.Delta)
            {
                Object.Scale = Vector2.Lerp(from, to, passed / duration);
                yield return Wait.NextFrame;
            }
            Object.Scale = to;
            if (!loop) yield break;
        }
    }
}
