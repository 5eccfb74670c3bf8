namespace Encore.Engine;

/// <summary>Buttons of which one is chosen: tabs, categories, languages.</summary>
public sealed class Choice : Component
{
    private readonly List<Button> buttons = [];
    private int chosen = -1;

    /// <summary>Look of the chosen button.</summary>
    public required ButtonLook On { get; init; }

    /// <summary>Look of the others.</summary>
    public required ButtonLook Off { get; init; }

    /// <summary>Called with the index of the new choice when the player or the game changed it.</summary>
    public Action<int>? Changed { get; set; }

    public IReadOnlyList<Button> Buttons => buttons;

    /// <summary>Index of the chosen button, or -1.</summary>
    public int Chosen
    {
        get => chosen;
        set
        {
            if (chosen == value) return;
            SetSilently(value);
            if (HasObject) Changed?.Invoke(value);
        }
    }

    /// <summary>Shows a choice without telling anyone.</summary>
    public void SetSilently(int index)
    {
        chosen = index;
        for (var i = 0; i < buttons.Count; i++) buttons[i].Look = i == index ? On : Off;
    }

    public void Add(Button button)
    {
        var index = buttons.Count;
        buttons.Add(button);
        button.Look = index == chosen ? On : Off;
        button.Clicked += () => Chosen = index;
    }
}
