using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Has idols write to a player who is away. Whatever was planned is forgotten when he comes back.</summary>
public class ZTNotificationManager : Component
{
    private const string Id = NotificationManager.DailyId;
    private const int SoonMinutes = 30;

    /// <summary>Hours after which somebody misses the player.</summary>
    private static readonly int[] Reminders = [12, 23, 47, 71];

    private static readonly (string Id, string Description)[] Channels =
    [
        (Id, "send notify for every 12 hrs"),
        ("box_notify", "when the box is ready"),
        ("t_notify", "send notify when t came back"),
        ("mini_game_notify", "send notify to play cat mini game"),
    ];

    public string[] randomLingwellKeys = ["Notification_time_A", "Notification_time_B", "Notification_time_C", "Notification_time_D"];

    private static List<RiroData> Idols => ZTGameManager.UserIdolsManager.MyIdols;

    protected override void OnCreate()
    {
        if (Zevra.Notifications is not { } notes) return;
        foreach (var (id, description) in Channels) NotificationManager.RegisterNotifications(id, id, description);
        notes.CancelNotifications();
    }

    protected override void OnPause(bool paused)
    {
        Log.Info($"Game Paused {paused}");
        if (paused) SetNotifications();
        else Zevra.Notifications?.CancelNotifications();
    }

    protected override void OnQuit() => SetNotifications();

    public void SetNotifications()
    {
        Zevra.Notifications?.CancelNotifications();
        SetupBaseGameplayNotification();
        SetupLongTermRemainderNotifications();
    }

    public string GetLingwellTextByType(NotificationType type) => Localization.Get(type switch
    {
        NotificationType.Mailbox => "Notification_mailbox",
        NotificationType.Concert => "Notification_concert",
        NotificationType.Request => "Notification_request",
        NotificationType.Working => "Notification_finishedWork",
        NotificationType.Training => "Notification_trainingFinished",
        _ => Chance.Pick(randomLingwellKeys),
    });

    /// <summary>Plans a note, unless its time has passed.</summary>
    public void SetCustomNotification(DateTime dateTime, string message, string title, string idNotification, string soundName)
    {
        Log.Info($"<color=magenta>Notification:  {idNotification}, {message} :  {dateTime}</color>");
        if (dateTime > Device.LocalNow) Zevra.Notifications?.CreateNotification(dateTime, message, title, idNotification, soundName);
    }

    /// <summary>Reports once how far the first lessons went.</summary>
    public void CheckFTUE()
    {
        if (Preferences.GetInt("FTUE") is not (< 0 and var part)) return;
        Preferences.SetInt("FTUE", -part);
        ZTAnalytics.Send("FTUE", new() { ["tutorialPart"] = -part });
    }

    private void SetupBaseGameplayNotification()
    {
        var now = NTimeManager.CurrentTime;
        if (FirstTraining() is { } training && training.End > now) Announce(NotificationType.Training, training.End, training.Idol);
        if (LastConcert() is { } concert) Announce(NotificationType.Concert, concert.End, concert.Idol);
        Note(now.AddMinutes(SoonMinutes), NotificationType.Default, EncoreGame.Definition.Title);
    }

    private void SetupLongTermRemainderNotifications()
    {
        if (Idols.Count == 0) return;
        foreach (var hours in Reminders) Note(NTimeManager.CurrentTime.AddHours(hours), NotificationType.Default, NameOf(Chance.Pick(Idols).id));
    }

    private static (DateTime End, int Idol)? FirstTraining()
    {
        (DateTime End, int Idol)? first = null;
        foreach (var station in Scenes.FindAll<InteractionFurniture>())
        {
            if (station.Type != StationType.Training) continue;
            foreach (var stay in station.CurrentIdolsActivity)
            {
                if (stay is not { Timer: { isOnTimer: true } timer, RiroData: { } idol }) continue;
                Log.Info($"Added idol {idol.id}");
                if (first is null || timer.CurrentDuration < first.Value.End) first = (timer.CurrentDuration, idol.id);
            }
        }
        return first;
    }

    private static (DateTime End, int Idol)? LastConcert()
    {
        var last = ZTGameManager.ConcertManager.concertDatas.Select(static venue => venue.ConcertSave).MaxBy(static save => save.ConcertDate);
        if (last is null || last.ConcertDate <= Device.LocalNow) return null;
        Log.Info($"Max ConcertData {last.ConcertDate}");
        return last.IdolsInConcert is [not 0 and var idol, ..] && ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(idol) is not null ? (last.ConcertDate, idol) : null;
    }

    private void Announce(NotificationType type, DateTime date, int idol)
    {
        var name = NameOf(idol);
        Note(date, type, name);
        Log.Info($"<color=magenta>Notification: {type} :  {date} _ idol {name}</color>");
    }

    private void Note(DateTime date, NotificationType type, string title) =>
        Zevra.Notifications?.CreateNotification(date, GetLingwellTextByType(type), title, Id, "");

    private static string NameOf(int idol) => Localization.Get(ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(idol)!.name);
}

/// <summary>What a note is about.</summary>
public enum NotificationType
{
    Default = 0,
    Mailbox = 1,
    Concert = 2,
    Request = 3,
    Working = 4,
    Training = 5,
}
