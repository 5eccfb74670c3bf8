/*
 * Runs the developers' panel: the dropdown picks a section, the one before is switched off and the
 * new one on, and the sections' results go to one line. OnCreate gathers the sections, and OnStart
 * needs that array for the dropdown's options and for opening the first section. OnShow and
 * OnClose announce that the panel appears or goes.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows one section of the panel at a time, and what it last reported.</summary>
public sealed class CheatsController : Component
{
    public required DropDown sectionsDropdown;
    public required Label resultText;
    public Toggle? ShowOnMenu;

    private CheatsUISection[] sections = [];

    public delegate void OnShowCheatsPopupEvent();

    public delegate void OnCloseCheatsPopupEvent();

    public static event OnShowCheatsPopupEvent? OnShow;
    public static event OnCloseCheatsPopupEvent? OnClose;

    public CheatsUISection? lastOpenedSection { get; private set; }

    protected override void OnCreate()
    {
        sectionsDropdown.Changed = Select;
        ShowOnMenu?.Changed = CheatsManager.KeepButton;
        // Sections start switched off, so a search of active ones would miss them. Their order is
        // also the dropdown's, and Select relies on it.
        sections = [.. Object.GetAllInChildren<CheatsUISection>(includeInactive: true)];
        foreach (var section in sections) section.onResultChanged += ShowResult;
    }

    protected override void OnStart()
    {
        sectionsDropdown.Options = Array.ConvertAll(sections, static section => section.name);
        if (lastOpenedSection is null) Select(0);
    }

    protected override void OnEnable()
    {
        ShowOnMenu?.SetSilently(Preferences.Has(CheatsManager.MenuKey));
        Log.Info("Open");
        OnShow?.Invoke();
    }

    protected override void OnDisable()
    {
        Log.Info("Close");
        OnClose?.Invoke();
    }

    private void Select(int index)
    {
        // Cleared first, so that the new section does not inherit the old one's result.
        ShowResult("");
        lastOpenedSection?.Disable();
        lastOpenedSection = sections[index];
        lastOpenedSection.Enable();
    }

    private void ShowResult(string text) => resultText.Text = "Cheat Result: " + OutsideText.Plain(text, 120);
}
