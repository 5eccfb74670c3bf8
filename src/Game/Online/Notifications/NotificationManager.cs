/*
 * Decides whether a reminder may be planned and hands those that pass to Reminders, which shows
 * them when due. Creating one by delay or by date ends in Plan, where age, lock, switch and time
 * are checked. The player's switch is a preference, so any instance may set it.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Plans reminders, if the player wants them. <see cref="Reminders"/> keeps and shows them.</summary>
public class NotificationManager : Component
{
    public const string DailyId = "daily_notify";

    private const string AllowedKey = "NotifcationsRegistered";
    private const int AgeNotAsked = 100;

    /// <summary>
    /// True until the player switches reminders off, as a missing value reads as 1. Plan asks this
    /// when a reminder is made, not when it falls due.
    /// </summary>
    public static bool AreAllowed => Preferences.GetInt(AllowedKey, 1) != 0;

    public virtual void Init()
    {
    }

    public virtual void RegisterNotificationTypes() => Preferences.SetInt(AllowedKey, 1);

    public virtual void UnRegisterFromNotifications() => Preferences.SetInt(AllowedKey, 0);

    public static void RegisterNotifications(string id, string name, string description)
    {
        Reminders.Instance.Channels[id] = new NotificationChannel(id, name, description, NotificationChannel.High);
        Log.Info("Channel " + id + " created");
    }

    public void CreateNotification(int seconds, string? message, string title, string id, string soundName)
    {
        // The clock is read once, for the start and for the limit: with 0 seconds the date equals
        // now and still passes in Plan.
        var now = Device.LocalNow;
        Plan(now.AddSeconds(seconds), message, title, id, now);
    }

    public virtual void CreateNotification(DateTime fireDate, string? message, string title, string id, string soundName) =>
        ECreateNotification(fireDate, message, title, id, soundName);

    public static void ECreateNotification(DateTime fireDate, string? message, string title, string id, string soundName) =>
        Plan(fireDate, message, title, id, Device.LocalNow);

    public virtual void CancelNotifications() => ECancelNotifications();

    public static void ECancelNotifications()
    {
        Reminders.Instance.Clear();
        Log.Info("Cancel Notifications");
    }

    public void RequestPermission() => StartRoutine(RequestPermissionToSendNotifications());

    private static IEnumerator<Wait> RequestPermissionToSendNotifications()
    {
        yield return Wait.Seconds(2);
        Log.Info(Device.Platform.RequestNotificationPermission() ? "Permission granted" : "Permission denied");
    }

    private static void Plan(DateTime fireDate, string? message, string title, string id, DateTime now)
    {
        // The fallback of 100 drops every reminder until an age is stored. A date equal to now is
        // still planned, an earlier one is not.
        if (Preferences.GetInt(CCPA.AgeKey, AgeNotAsked) >= AgeNotAsked || Preferences.GetInt("NOTIFLOCK") == 1 || !AreAllowed || fireDate < now) return;
        var text = string.IsNullOrEmpty(message) ? "ti tiri tiri ti ri... umh!" : message;
        // With DailyId the reminder moves on by whole days once it is due; without an interval it
        // leaves the list.
        Reminders.Instance.Add(new Reminder(title, text, fireDate, id, id == DailyId ? TimeSpan.FromDays(1) : null));
        Log.Info("Notification Registered");
    }
}
