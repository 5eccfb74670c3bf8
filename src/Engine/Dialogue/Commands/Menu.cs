namespace Encore.Engine;

/// <summary>An option for the player. Options that follow each other show together.</summary>
public abstract class Menu : Command
{
    public string text = "";
    public string description = "";

    /// <summary>The name of a picture beside the text, or "".</summary>
    public string icon = "";
    public Block? targetBlock;

    /// <summary>Gone once its block has run.</summary>
    public bool hideIfVisited;
    public FlowchartValue<bool> interactable = true;
    public FlowchartValue<bool> hideThisOption = false;

    /// <summary>A dialog for this option.</summary>
    [NonSerialized]
    public MenuDialog? setMenuDialog;

    public override bool OffersOptions => true;

    /// <summary>What stands over the options, for kinds of menus that show it.</summary>
    public virtual void SetTitle(string title) { }

    public override IEnumerable<Block> GetConnectedBlocks() => targetBlock is null ? [] : [targetBlock];

    protected static bool IsVisited(Block? target) => target is { ExecutionCount: > 0 };
}
