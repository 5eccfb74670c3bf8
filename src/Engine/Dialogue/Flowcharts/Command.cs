namespace Encore.Engine;

/// <summary>
/// One step of a <see cref="Block"/>. It acts in <see cref="OnEnter"/> and calls <see cref="Continue()"/>, at once or later,
/// to let the block go on.
/// </summary>
/// <remarks>Scripts name commands by their class and set their public fields.</remarks>
public abstract class Command
{
    private Block? block;

    public Block ParentBlock => block ?? throw new InvalidOperationException($"{GetType().Name} belongs to no block yet.");

    public Flowchart Flowchart => ParentBlock.Flowchart;

    /// <summary>The command's place in its block.</summary>
    public int CommandIndex { get; private set; }

    /// <summary>How many conditions the command stands under.</summary>
    public int IndentLevel { get; private set; }

    public bool IsExecuting { get; private set; }

    /// <summary>The line of the script that the command comes from, or 0.</summary>
    public int Line { get; internal set; }

    /// <summary>What the command does, in a few words. One that is not complete begins with "Error: ".</summary>
    public virtual string GetSummary() => "";

    /// <summary>The command's colour in lists.</summary>
    public virtual Color GetButtonColor() => Color.White;

    /// <summary>The player chooses from a menu: the line before it stays on show.</summary>
    public virtual bool OffersOptions => false;

    /// <summary>The blocks that the command may lead to.</summary>
    public virtual IEnumerable<Block> GetConnectedBlocks() => [];

    protected internal virtual void OnEnter() => Continue();

    /// <summary>Lets the block go on with its next command. Later calls of a command that has already done so mean nothing.</summary>
    protected void Continue() => Continue(CommandIndex + 1);

    protected void Continue(int index)
    {
        if (!IsExecuting) return;
        Leave();
        ParentBlock.GoOnAt(index);
    }

    /// <summary>Lets the block go on, and acts when the following commands have started, or some seconds later.</summary>
    protected void ContinueThen(float seconds, Action act)
    {
        ParentBlock.AfterSteps(() =>
        {
            if (Flowchart.IsActiveAndEnabled) StartRoutine(ActAfter(seconds, act));
        });
        Continue();
    }

    private static IEnumerator<Wait> ActAfter(float seconds, Action act)
    {
        if (seconds != 0) yield return Wait.Seconds(seconds);
        act();
    }

    /// <summary>Runs beside the block, as long as the flowchart's object lives.</summary>
    protected Routine StartRoutine(IEnumerator<Wait> steps) => Flowchart.StartRoutine(steps);

    internal void Join(Block owner, int index)
    {
        if (block is not null) throw new InvalidOperationException($"{GetType().Name} already belongs to block \"{block.Name}\".");
        block = owner;
        CommandIndex = index;
        var before = index == 0 ? null : owner.Commands[index - 1];
        IndentLevel = (before is null ? 0 : before.IndentLevel + (before is Condition or Else ? 1 : 0)) - (this is Else or EndIf ? 1 : 0);
    }

    internal void Enter()
    {
        IsExecuting = true;
        try
        {
            OnEnter();
        }
        catch (Exception error)
        {
            // One broken command must not hold up a conversation for ever.
            Log.Exception(error, $"{Flowchart.Name}/{ParentBlock.Name}");
            Continue();
        }
    }

    internal void Leave() => IsExecuting = false;
}
