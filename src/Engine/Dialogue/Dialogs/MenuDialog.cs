namespace Encore.Engine;

/// <summary>An option of a <see cref="MenuDialog"/>.</summary>
/// <param name="Text">What the button says.</param>
/// <param name="Price">What the option costs, or "".</param>
/// <param name="Icon">The name of a picture beside the text, or "".</param>
/// <param name="TargetBlock">The block that the option leads to, or null.</param>
/// <param name="ParentBlock">The block of the command that offers the option, or null.</param>
public sealed record MenuOption(string Text, string Price, string Icon, bool Interactable, Block? TargetBlock, Block? ParentBlock);

/// <summary>Lets the player choose how a conversation goes on.</summary>
public class MenuDialog : Component
{
    private const string PriceStart = "<price>", PriceEnd = "</price>";

    private static readonly PerRun<MenuDialog?> Active = new(static () => null);

    private readonly List<Button> buttons = [];

    /// <summary>The dialog that commands use when they name none.</summary>
    public static MenuDialog? ActiveMenuDialog
    {
        get => Active.Value.OrNone();
        set => Active.Value = value;
    }

    /// <summary>Where the option buttons go.</summary>
    public required SceneObject ButtonGroup { get; init; }

    /// <summary>The kinds of option buttons.</summary>
    public IReadOnlyList<Template> OptionTemplates { get; init; } = [];

    public Label? TitleText { get; init; }

    public IReadOnlyList<Button> Buttons => buttons;

    public string Title
    {
        get => TitleText?.Text ?? "";
        set
        {
            if (TitleText is null) return;
            TitleText.Text = value;
            TitleText.Object.Active = value.Length > 0;
        }
    }

    /// <summary>Adds an option that leads to a block. "Tea&lt;price&gt;5&lt;/price&gt;" is labelled "Tea" and costs "5".</summary>
    public bool AddOption(string text, bool interactable, bool hidden, Block? targetBlock, int template = 0, Block? parentBlock = null, string icon = "") =>
        AddOption(text, interactable, hidden, () => Choose(targetBlock), targetBlock, template, parentBlock, icon);

    public bool AddOption(
        string text, bool interactable, bool hidden, Action chosen, Block? targetBlock = null, int template = 0, Block? parentBlock = null,
        string icon = "")
    {
        if (hidden || OptionTemplates.Count == 0) return false;
        var (label, price) = Split(text);
        var made = OptionTemplates[Math.Clamp(template, 0, OptionTemplates.Count - 1)].Instantiate(ButtonGroup);
        var button = made.GetInChildren<Button>(includeInactive: true)!;
        buttons.Add(button);
        Configure(button, new MenuOption(label, price, icon, interactable, targetBlock, parentBlock), chosen);
        return true;
    }

    /// <summary>Takes all options away.</summary>
    public virtual void Clear()
    {
        StopAllRoutines();
        foreach (var button in buttons) button.Object.Remove();
        buttons.Clear();
        Title = "";
    }

    /// <summary>The line that the options answer may go.</summary>
    public virtual void HideSayDialog() => SayDialog.ActiveSayDialog?.Stop();

    /// <summary>Runs a block of any flowchart in the next frame, when the dialog has closed.</summary>
    public static IEnumerator<Wait> CallBlock(Block block)
    {
        yield return Wait.NextFrame;
        block.Execute();
    }

    protected virtual void Configure(Button button, MenuOption option, Action chosen)
    {
        button.Label?.Text = option.Text;
        button.Interactable = option.Interactable;
        button.Clicked = chosen;
    }

    /// <summary>What an option does when it is chosen.</summary>
    public void Choose(Block? targetBlock)
    {
        KeyboardFocus.Clear();
        Clear();
        HideSayDialog();
        Object.Active = false;
        targetBlock?.Flowchart.StartRoutine(CallBlock(targetBlock));
    }

    private static (string Text, string Price) Split(string text)
    {
        var start = text.IndexOf(PriceStart, StringComparison.Ordinal);
        if (start < 0) return (text, "");
        var price = text[(start + PriceStart.Length)..];
        var end = price.IndexOf(PriceEnd, StringComparison.Ordinal);
        return (text[..start], end < 0 ? price : price[..end]);
    }
}
