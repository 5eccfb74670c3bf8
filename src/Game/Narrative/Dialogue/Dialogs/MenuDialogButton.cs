using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An option's button. It can tell how the player chose.</summary>
public class MenuDialogButton : Button
{
    public delegate void ButtonPress(string eventName, Flowchart? flowchart, Block? parentBlock, Dictionary<string, string> parameters);

    public string menuType = "Normal";
    public MenuDialogConfiguration? config;

    /// <summary>When the option was offered, on the game's clock.</summary>
    public DateTime configTime;

    public static event ButtonPress? onButtonPress;

    public Label? Title { get; init; }

    /// <summary>The picture beside the text.</summary>
    public Image? Icon { get; init; }

    public Label? Price { get; init; }

    /// <summary>What the price is paid in: coins, unless somebody shows another picture.</summary>
    public Image? Currency { get; init; }

    /// <summary>Shows the icon and the price of an option, where it has them.</summary>
    public void ShowDetails(MenuOption option)
    {
        if (Icon is not null)
        {
            if (option.Icon.Length > 0) Icon.Picture = Kit.IconPicture(option.Icon);
            Icon.Object.Active = Icon.Picture is not null;
        }
        if (Price is null) return;
        Price.Text = option.Price;
        foreach (var part in Price.Object.Parent!.Children)
            if (part.Name is "Coin" or "Price") part.Active = option.Price.Length > 0;
    }

    public virtual void ConfigMenuButton(MenuDialogConfiguration configuration)
    {
        config = configuration;
        configTime = NTimeManager.CurrentTime;
        Clicked = MenuDialogButtonOnClick;
    }

    public virtual void MenuDialogButtonOnClick()
    {
        onButtonPress?.Invoke("Menu_" + config?.CommandParentBlock?.Name, config?.CommandParentBlock?.Flowchart, config?.CommandParentBlock, new()
        {
            ["Type"] = menuType,
            ["Cost"] = config?.Cost is { Length: > 0 } cost ? cost : "0",
            ["TimeTaken"] = (NTimeManager.CurrentTime - configTime).Seconds.ToString(CultureInfo.InvariantCulture),
            ["QuestionText"] = config?.QuestionText ?? "",
            ["ResponseText"] = Title?.Text ?? "",
            ["TargetBlock"] = config?.DialogActionTargetBlock?.Name ?? "",
        });
        config?.Call?.Invoke();
    }
}

/// <summary>What an option costs, where it comes from and where it leads.</summary>
public class MenuDialogConfiguration(string cost, Action? call, Block? commandParentBlock, Block? dialogActionTargetBlock, string questionText)
{
    public string Cost => cost;
    public Action? Call => call;
    public Block? CommandParentBlock => commandParentBlock;
    public Block? DialogActionTargetBlock => dialogActionTargetBlock;
    public string QuestionText => questionText;

    public override string ToString() =>
        $"Cost: {Cost}, CallerBlock : {CommandParentBlock?.Name}, TargetBlock : {DialogActionTargetBlock?.Name}, QuestionText : {QuestionText}";
}
