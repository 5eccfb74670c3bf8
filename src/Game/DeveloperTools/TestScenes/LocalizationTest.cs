/*
 * Lets a tester switch the language and the style of one text. The language methods pass their
 * code to Select, which asks Localization whether the game offers it, changes to it and reports
 * through TestPage.
 */
using Encore.Engine;
using Encore.Game.Lingwell;

namespace Encore.Game.TestScenes;

/// <summary>Shows one text in every language and style.</summary>
public sealed class LocalizationTest : Component
{
    public required LocalizeZevraRichTextUI Text;

    public void ChangeMaterialIndex(int index)
    {
        Text.MaterialId = index;
        // No language changes here, so the text is told directly to localize itself again with the
        // new style.
        Text.OnLocalize();
    }

    public void ChangeToRussian() => Select("ru");

    public void ChangeToJapanese() => Select("ja");

    public void ChangeToSpanish() => Select("es");

    public void ChangeToEnglish() => Select("en");

    public void ChangeToChineseSim() => Select("zh-Hans");

    public void ChangeToChineseTrad() => Select("zh-Hant");

    public void ChangeToGerman() => Select("de");

    public void ChangeToFrench() => Select("fr");

    public void ChangeToMalay() => Select("ms");

    public void ChangeToPortuguese() => Select("pt");

    public void ChangeToKorean() => Select("ko");

    public void GetCurrentLanguage() => TestPage.Say("The language is " + Localization.Instance.EnglishLanguageName + ".");

    private void Select(string code)
    {
        // A language that is not offered ends here, and the current one stays.
        if (!Localization.Instance.Offers(code))
        {
            TestPage.Say($"The game has no texts in \"{code}\".");
            return;
        }
        Localization.Instance.SelectLanguage(code);
        // Reads the name back from Localization, so the line tells what is now in force.
        GetCurrentLanguage();
    }
}
