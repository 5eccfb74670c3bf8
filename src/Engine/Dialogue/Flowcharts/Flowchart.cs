namespace Encore.Engine;

/// <summary>
/// A conversation, or any chain of events that a writer puts together: named blocks of commands and the variables that
/// they share. Most come from a script, see <see cref="DialogueScript"/>.
/// </summary>
public partial class Flowchart : Component
{
    private readonly List<Block> blocks = [];

    public IReadOnlyList<Block> Blocks => blocks;

    public Block AddBlock(string name, params ReadOnlySpan<Command> commands)
    {
        var block = new Block(this, name);
        foreach (var command in commands) block.Add(command);
        blocks.Add(block);
        return block;
    }

    public Block? FindBlock(string name) => blocks.Find(b => b.Name == name);

    public bool HasBlock(string name) => FindBlock(name) is not null;

    /// <summary>Runs a block from its beginning; false if there is none of that name or it runs already.</summary>
    public bool ExecuteBlock(string name)
    {
        if (FindBlock(name) is { } block) return block.Execute();
        Log.Error($"Flowchart \"{Name}\" has no block \"{name}\".");
        return false;
    }

    public bool ExecuteBlock(Block block, Action? onComplete = null) => block.Execute(onComplete);

    public void StopBlock(string name) => FindBlock(name)?.Stop();

    public virtual void StopAllBlocks()
    {
        foreach (var block in blocks) block.Stop();
    }

    public bool HasExecutingBlocks()
    {
        foreach (var block in blocks)
            if (block.IsExecuting) return true;
        return false;
    }

    /// <summary>A flowchart that goes takes its running blocks along.</summary>
    protected internal override void OnDisable() => StopAllBlocks();
}
