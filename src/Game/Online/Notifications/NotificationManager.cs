using Encore.Engine;

namespace Encore.Game;

/// <summary>Local notifications. The desktop shows none yet; it keeps whether the player wants them.</summary>
public class NotificationManager : Component
{
    private const string AllowedKey = "NotifcationsRegistered";

    public static bool AreAllowed
    {
        get => AdvancedPreferences.GetBool(AllowedKey, defaultValue: true);
        set => AdvancedPreferences.SetBool(AllowedKey, value);
    }

    /// <summary>Players can switch the notes of a channel off, where the system knows channels.</summary>
    public virtual void AddChannel(string id, string description)
    {
    }

    public virtual void CreateNotification(DateTime fireDate, string message, string title, string id, string soundName)
    {
    }

    public virtual void CancelNotifications()
    {
    }
}
