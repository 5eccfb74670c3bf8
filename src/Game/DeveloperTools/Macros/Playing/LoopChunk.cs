namespace Encore.Game;

/// <summary>The lines between one "While" or "End" of a macro and the next. Blocks do not nest.</summary>
public sealed class LoopChunk
{
    /// <summary>The line of its "While" or "End"; in the final block, which has neither, its first line.</summary>
    public int index;

    /// <summary>The repeats that are left, and how many there were. The first time through is no repeat.</summary>
    public int loops, maxLoops;

    /// <summary>Null in the block of the last "While" or "End": the lines after that make the final block.</summary>
    public List<string>? actions;
    public bool isLoop;

    /// <summary>After this block the play returns to the first one, while that has repeats left.</summary>
    public bool getBack;

    /// <summary>The line of the macro that the first of <see cref="actions"/> is.</summary>
    internal int firstLine;

    internal int Count => actions?.Count ?? 0;

    public override string ToString() => $"index: {index}, actions: {string.Join(", ", actions ?? [])}";
}
