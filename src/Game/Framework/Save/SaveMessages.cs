using Encore.Engine;

namespace Encore.Game;

/// <summary>Tells the player what is wrong with the save, in a message of the system's own: the game may not show anything yet.</summary>
internal static class SaveMessages
{
    public static void Tell(SaveNotice notice)
    {
        var key = "Save_" + notice.Trouble;
        Show(Localization.KeyExist(key) ? Localization.GetFormat(key, notice.Detail) : notice.Text);
    }

    public static void Tell(string key) => Show(Localization.Get(key));

    private static void Show(string text) => Device.Platform.ShowMessage(Localization.Get("Save_Trouble"), text);
}
