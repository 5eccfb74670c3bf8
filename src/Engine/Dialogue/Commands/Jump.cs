namespace Encore.Engine;

/// <summary>Goes on in another block, in place of this one.</summary>
public sealed class Jump : Command
{
    public Block? target;

    public override string GetSummary() => target is null ? "Error: No target block selected" : target.Name;

    public override IEnumerable<Block> GetConnectedBlocks() => target is null ? [] : [target];

    protected internal override void OnEnter()
    {
        if (target is null) Continue();
        else ParentBlock.HandOver(target);
    }
}

/// <summary>Ends the block here.</summary>
public sealed class Stop : Command
{
    protected internal override void OnEnter() => Continue(ParentBlock.Commands.Count);
}
