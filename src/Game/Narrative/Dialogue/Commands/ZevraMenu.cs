using Encore.Engine;

namespace Encore.Game;

/// <summary>Offers an option.</summary>
public class ZevraMenu : Menu
{
    public string menuTitle = "";

    /// <summary>The menu dialog's name; "" for the one in use, or else the usual one.</summary>
    public string selectedDialog = "";

    /// <summary>Which of the dialog's kinds of options.</summary>
    public int menuButton;

    protected virtual string Title => menuTitle;

    protected virtual int Kind => menuButton;

    public override void SetTitle(string title) => menuTitle = title;

    public override string GetSummary() =>
        targetBlock is null ? "Error: No target block selected"
        : text.Length == 0 ? "Error: No button text selected"
        : $"\"{SubstituteText.SubstituteVariables(text, Flowchart)}\" : {targetBlock.Name}";

    protected override void OnEnter()
    {
        var isHidden = (hideIfVisited && IsVisited(targetBlock)) || hideThisOption.Value;
        if (MenuDialogs.Open(setMenuDialog, selectedDialog, Title, Flowchart) is { } dialog)
            dialog.AddOption(SubstituteText.SubstituteVariables(text, Flowchart), interactable.Value, isHidden, targetBlock, Kind, icon: icon);
        Continue();
    }
}

/// <summary>Offers an option with a button of a certain kind.</summary>
public class RiroZevraMenu : ZevraMenu
{
    public enum ButtonType
    {
        Normal = 0,
        Ad = 1,
        Premium = 2,
        WithIcon = 3,
        Special = 4,
    }

    public string menuName = "";
    public ButtonType buttonType;

    public override void SetTitle(string title) => menuName = title;

    protected override string Title => menuName;

    protected override int Kind => (int)buttonType;
}

/// <summary>Finds the menu dialog that a command adds its options to.</summary>
internal static class MenuDialogs
{
    private const string Usual = "_DefaultMenu_";

    public static MenuDialog? Open(MenuDialog? chosen, string name, string title, Flowchart flowchart)
    {
        if (chosen is not null) MenuDialog.ActiveMenuDialog = chosen;
        else if (name.Length > 0) MenuDialog.ActiveMenuDialog = NarrativeAssets.GetMenuDialog(name);
        var dialog = MenuDialog.ActiveMenuDialog ??= NarrativeAssets.GetMenuDialog(Usual);
        if (dialog is null) return null;
        dialog.Object.Active = true;
        if (title.Length > 0) dialog.Title = SubstituteText.SubstituteVariables(title, flowchart);
        return dialog;
    }
}
