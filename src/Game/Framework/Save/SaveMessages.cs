using Encore.Engine;

namespace Encore.Game;

/// <summary>Tells the player what is wrong with the save, in a message of the system's own: the game may not show anything yet.</summary>
internal static class SaveMessages
{
    public static void Tell(SaveNotice notice)
    {
        // Without the save nobody knows which language the player chose.
        if (WithoutSave(notice) is { } text) Device.Platform.ShowMessage(Either("Save", "Partida guardada"), text);
        else Show(Localization.GetFormat("Save_" + notice.Trouble, notice.Detail));
    }

    public static void Tell(string key) => Show(Localization.Get(key));

    private static void Show(string text) => Device.Platform.ShowMessage(Localization.Get("Save_Trouble"), text);

    private static string? WithoutSave(SaveNotice notice) => notice.Trouble switch
    {
        SaveTrouble.AlreadyRunning => Either(notice.Text, "El juego ya está abierto. Una segunda copia no puede guardar."),
        SaveTrouble.NewerVersion => Either(notice.Text, "Tu partida es de una versión más reciente del juego. Actualízalo para continuar; la partida queda como está."),
        _ => null,
    };

    private static string Either(string english, string spanish) =>
        new LocalizationString { mydata = [new(DeviceLanguage.English, english), new(DeviceLanguage.Spanish, spanish)] }.Text;
}
