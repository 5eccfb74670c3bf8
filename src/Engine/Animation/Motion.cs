namespace Encore.Engine;

/// <summary>Something that an animator's state plays; most are an <see cref="AnimationClip"/>.</summary>
public abstract class Motion
{
    public string Name { get; init; } = "";

    /// <summary>In seconds.</summary>
    public float Length { get; protected set; }

    public bool Loop { get; init; }

    /// <summary>What <see cref="Animator.EventRaised"/> tells while the motion passes these moments.</summary>
    public List<MotionEvent> Events { get; } = [];

    /// <summary>Finds what the motion moves at and below the animator's object.</summary>
    protected internal abstract MotionPlayer Bind(Animator animator);
}

public readonly record struct MotionEvent(float At, string Name)
{
    public static implicit operator MotionEvent((float At, string Name) e) => new(e.At, e.Name);
}

/// <summary>A motion at work on one animator's objects.</summary>
public abstract class MotionPlayer
{
    /// <summary>The motion takes over; what is seen now is what it blends from.</summary>
    protected internal virtual void Begin() { }

    /// <summary>Shows a moment of the motion; at weight 0 what was there before it, at weight 1 only the motion.</summary>
    protected internal abstract void Show(float time, float weight);

    /// <summary>Another state takes over.</summary>
    protected internal virtual void End() { }
}
