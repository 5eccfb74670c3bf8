using Encore.Engine;

namespace Encore.Game;

/// <summary>Local notifications. The desktop shows none yet; it keeps whether the player wants them.</summary>
public class NotificationManager : Component
{
    private const string AllowedKey = "NotifcationsRegistered";

    public static bool AreAllowed
    {
        get => Preferences.GetInt(AllowedKey, 1) == 1;
        set => Preferences.SetInt(AllowedKey, value ? 1 : 0);
    }
}
