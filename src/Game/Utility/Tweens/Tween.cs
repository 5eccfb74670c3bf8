using Encore.Engine;

namespace Encore.Game;

/// <summary>A number on its way from one value to another, which reports every step.</summary>
public class Tween(
    Tween.Config config, Func<float, float> easeFunction, Action<Tween>? updateCallback = null, Action<Tween>? finishCallback = null)
{
    public enum State
    {
        Running,
        Paused,
        Stopped,
    }

    public enum StopAction
    {
        CompleteInterpolationAndCallFinish,
        CallFinish,
        DoNothing,
    }

    public class Config
    {
        /// <summary>A tween of an object: each object has at most one of a name.</summary>
        public Config(SceneObject owner, string id, float startValue, float endValue, float duration, bool useUnscaledTime = false)
            : this(string.Create(null, $"{owner.Id}{id}"), startValue, endValue, duration, useUnscaledTime)
        {
            Owner = owner;
            Id = id;
        }

        public Config(string uniqueId, float startValue, float endValue, float duration, bool useUnscaledTime = false)
        {
            Id = UniqueId = uniqueId;
            StartValue = startValue;
            EndValue = endValue;
            Duration = duration;
            UseUnscaledTime = useUnscaledTime;
        }

        public SceneObject? Owner { get; }
        public string Id { get; }
        public string UniqueId { get; }
        public float StartValue { get; }
        public float EndValue { get; }
        public float Length => Math.Abs(EndValue - StartValue);
        public float Duration { get; }
        public bool UseUnscaledTime { get; }
    }

    public Config CurrentConfig { get; } = config;
    public State CurrentState { get; private set; }
    public Func<float, float> EaseFunction { get; } = easeFunction;
    public Action<Tween>? UpdateCallback { get; } = updateCallback;
    public Action<Tween>? FinishCallback { get; } = finishCallback;

    public float Time { get; private set; }
    public float Progress { get; private set; }
    public float DeltaProgress { get; private set; }

    /// <summary>Begins at 0 whatever the start value is, so the first <see cref="DeltaValue"/> is no movement.</summary>
    public float Value { get; private set; }

    public float DeltaValue { get; private set; }

    public void Update(float elapsedTime)
    {
        if (CurrentState != State.Running) return;
        Time = Math.Clamp(Time + elapsedTime, 0, Math.Max(CurrentConfig.Duration, 0));
        if (Time >= CurrentConfig.Duration) Stop(StopAction.CompleteInterpolationAndCallFinish);
        else UpdateInterpolation();
    }

    public void UpdateInterpolation()
    {
        var progress = CurrentConfig.Duration > 0 ? Time / CurrentConfig.Duration : 1;
        DeltaProgress = progress - Progress;
        Progress = progress;
        var value = CurrentConfig.StartValue + (CurrentConfig.EndValue - CurrentConfig.StartValue) * EaseFunction(progress);
        DeltaValue = value - Value;
        Value = value;
        UpdateCallback?.Invoke(this);
    }

    public void Stop(StopAction stopAction)
    {
        if (CurrentState == State.Stopped) return;
        CurrentState = State.Stopped;
        if (stopAction == StopAction.DoNothing) return;
        if (stopAction == StopAction.CompleteInterpolationAndCallFinish)
        {
            Time = Math.Max(CurrentConfig.Duration, 0);
            UpdateInterpolation();
        }
        FinishCallback?.Invoke(this);
    }

    public void Pause()
    {
        if (CurrentState == State.Running) CurrentState = State.Paused;
    }

    public void Resume()
    {
        if (CurrentState == State.Paused) CurrentState = State.Running;
    }
}
