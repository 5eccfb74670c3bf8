using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The game clock. Every deadline is compared with <see cref="CurrentTime"/> or <see cref="Today"/>, never with the
/// device's clock, so that developer tools can move the whole game in time.
/// </summary>
public class NTimeManager : Component, ITimeHandler
{
    public const string assetPath = "TimeConfig/TimeConfig";
    public const string SnapShotDateTimeKey = "SnapShotDateTime";
    public const string SnapShotRealTimeKey = "SnapShotRealTime";

    private static readonly List<Action> actionQueuesUpdateFunc = [];
    private static volatile bool noActionQueueToExecuteUpdateFunc = true;
    private static TimeSpan overwrittenTime;
    private static TimeConfiguration? config;

    private readonly List<Action> actionCopiedQueueUpdateFunc = [];
    private readonly Dictionary<Action, TimeScheduler> tasks = [];
    private bool asksNetwork;

    /// <summary>The game's local time. With a snapshot and an offset both set it stands still.</summary>
    public static DateTime CurrentTime
    {
        get
        {
            var snapShot = SnapShotTime;
            if (snapShot == DateTime.MinValue) return RirazoDevi.Now + overwrittenTime;
            return overwrittenTime == TimeSpan.Zero ? snapShot + (RirazoDevi.Now - SnapShotRealTime) : snapShot + overwrittenTime;
        }
    }

    /// <summary>The game's date. Only whole days of the offset count, so it can lag the date of <see cref="CurrentTime"/>.</summary>
    public static DateTime Today
    {
        get
        {
            var snapShot = SnapShotTime;
            if (snapShot == DateTime.MinValue) return RirazoDevi.Now.Date.AddDays(overwrittenTime.Days);
            return overwrittenTime == TimeSpan.Zero
                ? snapShot.Date + (RirazoDevi.Now.Date - SnapShotRealTime.Date)
                : snapShot.Date.AddDays(overwrittenTime.Days);
        }
    }

    public static DateTime SnapShotTime => ReadDate(SnapShotDateTimeKey, DateTime.MinValue);

    public static DateTime SnapShotRealTime => ReadDate(SnapShotRealTimeKey, RirazoDevi.Now);

    public static TimeSpan OverwrittenTime => overwrittenTime;

    public static TimeConfiguration Config => config ??= Assets.Load<TimeConfiguration>(assetPath);

    public int DayLenght => Config.dayDuration;

    /// <summary>Shifts the clock; zero ends the shift.</summary>
    public static void OverwriteCurrentTime(TimeSpan span) => overwrittenTime = span;

    /// <summary>Moves the clock to a date, at the device's present time of day.</summary>
    public static void OverwriteCurrentTime(DateTime newTime) => overwrittenTime = newTime - RirazoDevi.Now.Date;

    private static DateTime ReadDate(string key, DateTime fallback) =>
        Preferences.Has(key) && ValueText.TryRead(Preferences.GetText(key), typeof(DateTime), out var date) ? (DateTime)date! : fallback;

    /// <summary>Runs an action on the main thread in the next frame; callable from any thread.</summary>
    public void ExecuteInUpdate(Action? action)
    {
        if (action is null) return;
        lock (actionQueuesUpdateFunc)
        {
            actionQueuesUpdateFunc.Add(action);
            noActionQueueToExecuteUpdateFunc = false;
        }
    }

    public virtual void OnTimeUp(Action action) => ExecuteInUpdate(action);

    /// <summary>Runs an action at a game date; one that has passed runs at once.</summary>
    public void ScheduleNewTask(Action action, DateTime dateOfExecution)
    {
        var seconds = (int)Math.Min((dateOfExecution - CurrentTime).TotalSeconds, int.MaxValue);
        if (seconds <= 0)
        {
            action();
            return;
        }
        var scheduler = new TimeScheduler();
        scheduler.Execute(action, this, seconds);
        tasks.TryAdd(action, scheduler);
    }

    public void RemoveActiveTask(Action action)
    {
        if (tasks.TryGetValue(action, out var scheduler)) scheduler.Revoke();
    }

    protected override void OnStart() => asksNetwork = RirazoDevi.HasServer;

    protected override void OnUpdate()
    {
        if (asksNetwork) RirazoDevi.UpdateCache();
        ClockWatch.Look();
        if (noActionQueueToExecuteUpdateFunc) return;
        actionCopiedQueueUpdateFunc.Clear();
        lock (actionQueuesUpdateFunc)
        {
            actionCopiedQueueUpdateFunc.AddRange(actionQueuesUpdateFunc);
            actionQueuesUpdateFunc.Clear();
            noActionQueueToExecuteUpdateFunc = true;
        }
        foreach (var action in actionCopiedQueueUpdateFunc) action();
    }
}
