using Encore.Engine;

namespace Encore.Game;

/// <summary>Tells the player what is wrong with the save, in a message of the system's own: the game may not show anything yet.</summary>
internal static class SaveMessages
{
    public static void Tell(SaveNotice notice)
    {
        var key = "Save_" + notice.Trouble;
        Show(Localization.KeyExist(key) ? Localization.GetFormat(key, notice.Detail) : WithoutTables(notice, Device.Locale));
    }

    public static void Tell(string key) => Show(Localization.Get(key));

    private static void Show(string text) => Device.Platform.ShowMessage(Localization.Get("Save_Trouble"), text);

    /// <summary>What keeps the game from starting comes before any table of texts, and before the player's choice of language.</summary>
    public static string WithoutTables(SaveNotice notice, string locale)
    {
        // Without accents: the plainest message box cuts a text off at the first one.
        var spanish = notice.Trouble switch
        {
            SaveTrouble.AlreadyRunning => "El juego ya se encuentra abierto. Una segunda copia no puede guardar.",
            SaveTrouble.NewerVersion => "Tu partida viene de un juego posterior a este. Actualiza el juego para continuar; la partida no cambia.",
            _ => "",
        };
        return new LocalizationString { mydata = [new(DeviceLanguage.English, notice.Text), new(DeviceLanguage.Spanish, spanish)] }.TextIn(LanguageDetect.LanguageOf(locale));
    }
}
