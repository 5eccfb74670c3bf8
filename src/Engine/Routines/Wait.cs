namespace Encore.Engine;

/// <summary>What a routine waits for: <c>yield return Wait.Seconds(2);</c> or <c>yield return StartRoutine(Next());</c></summary>
public readonly struct Wait
{
    internal enum Kind : byte
    {
        NextFrame,
        EndOfFrame,
        FixedStep,
        Seconds,
        RealSeconds,
        Until,
        While,
        Routine,
        Operation,
    }

    internal readonly Kind For;
    internal readonly float Amount;
    internal readonly object? Subject;

    private Wait(Kind kind, float amount = 0, object? subject = null)
    {
        For = kind;
        Amount = amount;
        Subject = subject;
    }

    public static Wait NextFrame => default;

    /// <summary>After the frame has been drawn.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    public static Wait FixedStep => new(Kind.FixedStep);

    /// <summary>Seconds of scaled frame time.</summary>
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);

    /// <summary>Seconds of real time, whatever the time scale.</summary>
    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, seconds);

    public static Wait Until(Func<bool> condition) => new(Kind.Until, subject: condition);

    public static Wait While(Func<bool> condition) => new(Kind.While, subject: condition);

    /// <summary>Until another routine has ended or was stopped.</summary>
    public static implicit operator Wait(Routine routine) => new(Kind.Routine, subject: routine);

    /// <summary>Until something asynchronous is done, such as the loading of a scene.</summary>
    public static Wait Of(IOperation operation) => new(Kind.Operation, subject: operation);
}

/// <summary>Asynchronous work that a routine can wait for.</summary>
public interface IOperation
{
    bool IsDone { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }
}
