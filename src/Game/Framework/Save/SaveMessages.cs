using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Tells the player what is wrong with the save, in a message of the system's own: the game may not show anything yet.</summary>
internal static class SaveMessages
{
    public static void Tell(SaveNotice notice)
    {
        var key = KeyOf(notice);
        Show(Localization.KeyExist(key) ? Localization.GetFormat(key, notice.Detail) : notice.Text);
    }

    public static void Tell(string key) => Show(Localization.Get(key));

    private static void Show(string text) => Device.Platform.ShowMessage(Localization.Get("Save_Trouble"), text);

    /// <summary>What keeps the game from starting comes before the save, and with it the player's choice of language, can be read.</summary>
    public static string Refuse(SaveNotice notice, string locale) =>
        Localization.GetFor(locale, KeyOf(notice)) is { } text ? string.Format(CultureInfo.InvariantCulture, text, notice.Detail) : notice.Text;

    private static string KeyOf(SaveNotice notice) => "Save_" + notice.Trouble;
}
