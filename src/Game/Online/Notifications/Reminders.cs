using Encore.Engine;

namespace Encore.Game;

public sealed record NotificationChannel(string Id, string Name, string Description, int Importance)
{
    public const int High = 4;
}

public sealed record Reminder(string Title, string Text, DateTime FireTime, string ChannelId, TimeSpan? RepeatInterval);

/// <summary>Shows planned reminders for as long as the game runs, also while it is minimised. Nothing is installed in the system.</summary>
public sealed class Reminders : LastingSingleton<Reminders>
{
    private readonly List<Reminder> planned = [];
    private Reminder? missed;

    public IReadOnlyList<Reminder> Planned => planned;

    public Dictionary<string, NotificationChannel> Channels { get; } = [];

    public void Add(Reminder reminder) => planned.Add(reminder);

    public void Clear() => planned.Clear();

    protected override void OnEnable() => App.Idling += ShowDue;

    protected override void OnDisable() => App.Idling -= ShowDue;

    protected override void OnUpdate() => ShowDue();

    /// <summary>After the machine has slept many are due; only the latest is shown.</summary>
    private void ShowDue()
    {
        if (planned.Count == 0) return;
        var now = Device.LocalNow;
        Reminder? latest = null;
        for (var i = planned.Count - 1; i >= 0; i--)
        {
            var due = planned[i];
            if (due.FireTime > now) continue;
            if (latest is null || due.FireTime >= latest.FireTime) latest = due;
            if (due.RepeatInterval is { } interval) planned[i] = due with { FireTime = due.FireTime + interval * (Math.Floor((now - due.FireTime) / interval) + 1) };
            else planned.RemoveAt(i);
        }
        if (latest is not null) Show(latest);
    }

    private void Show(Reminder reminder)
    {
        Log.Info("Reminder: " + reminder.Title);
        if (Device.Platform.ShowNotification(reminder.Title, reminder.Text)) return;
        Device.Platform.FlashWindow();
        missed = reminder;
        if (!App.IsPaused) OnPause(false);
    }

    /// <summary>Where the system shows no notifications, the last one waits in the game.</summary>
    protected override void OnPause(bool paused)
    {
        if (paused || missed is null) return;
        Toast.Show("bell", Localization.GetFormat("General_Colon", TextTags.Escape(missed.Title), missed.Text), Toast.Long);
        missed = null;
    }
}
