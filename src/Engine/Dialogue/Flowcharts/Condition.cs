namespace Encore.Engine;

/// <summary>Runs the commands under it while its condition holds, else those under the <see cref="Else"/> that follows.</summary>
public abstract class Condition : Command
{
    /// <summary>Without these the condition counts as false.</summary>
    public virtual bool HasNeededProperties => true;

    protected abstract bool EvaluateCondition();

    protected internal override void OnEnter()
    {
        if (HasNeededProperties && EvaluateCondition()) Continue();
        else Continue(EndOfBranch(this, static c => c is Else or EndIf));
    }

    /// <summary>Just behind the command that closes the branch beginning here, or behind the block's last one.</summary>
    internal static int EndOfBranch(Command from, Func<Command, bool> closes)
    {
        var commands = from.ParentBlock.Commands;
        for (var i = from.CommandIndex + 1; i < commands.Count; i++)
            if (commands[i].IndentLevel == from.IndentLevel && closes(commands[i])) return i + 1;
        return commands.Count;
    }
}

/// <summary>Reached from above when the condition held: skips what stands under it.</summary>
public sealed class Else : Command
{
    protected internal override void OnEnter() => Continue(Condition.EndOfBranch(this, static c => c is EndIf));
}

public sealed class EndIf : Command;
