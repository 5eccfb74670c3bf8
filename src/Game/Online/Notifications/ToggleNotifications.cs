/*
 * Ties a toggle to the stored choice about reminders: the choice is read whenever the component is
 * enabled, and written through a NotificationManager on each change.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The switch that allows or forbids reminders.</summary>
public sealed class ToggleNotifications : Component
{
    public required Toggle _toggleBox;

    /// <summary>Show the state, if there are both.</summary>
    public SceneObject? statusOn, statusOff;

    public void OnToggleChange(bool value)
    {
        Log.Info("Toggle value : " + value);
        // A fresh manager will do where the game has none yet, since the choice lands in the
        // preferences. The permission request below needs the game's own, as it runs as a routine.
        var notifications = Zevra.Notifications ?? new NotificationManager();
        if (value) notifications.RegisterNotificationTypes();
        else notifications.UnRegisterFromNotifications();
        if (value) Zevra.Notifications?.RequestPermission();
        ShowStatus();
    }

    protected override void OnCreate() => _toggleBox.Changed += OnToggleChange;

    protected override void OnEnable()
    {
        // Set silently, so that showing the stored choice does not count as a change and ask for
        // permission.
        _toggleBox.SetSilently(NotificationManager.AreAllowed);
        ShowStatus();
    }

    private void ShowStatus()
    {
        if (statusOn is null || statusOff is null) return;
        (statusOn.Active, statusOff.Active) = (_toggleBox.On, !_toggleBox.On);
    }
}
