/*
 * Options, shown selection and the player's pick all count places in SupportedLanguages, so the
 * three must keep one order.
 */
using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>Fills the drop-down list beside it with the languages, and picks the chosen one.</summary>
public class LanguageDropdown : LocalizedComponent
{
    public DropDown? dropdown;

    public void CreateDropdown() => dropdown?.Options = Localization.Instance.EnglishLanguageNames;

    /// <summary>
    /// The index is -1 while the selected language is not offered.
    /// </summary>
    public override void OnLocalize() => dropdown?.SetSilently(Localization.Instance.SelectedLanguageIndex);

    protected override void OnCreate()
    {
        dropdown ??= Get<DropDown>();
        dropdown?.Changed += Choose;
        CreateDropdown();
    }

    private static void Choose(int place)
    {
        var languages = Localization.Instance;
        // Selecting by number, not by code, does not raise OnLanguageChanged.
        languages.SelectLanguage(languages.SupportedLanguages[place]);
    }
}
