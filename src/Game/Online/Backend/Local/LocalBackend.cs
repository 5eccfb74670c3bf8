using Encore.Engine;

namespace Encore.Game;

/// <summary>The backend as files in the player's folder.</summary>
public sealed class LocalBackend : LastingSingleton<LocalBackend>, IOnlineBackend
{
    /// <summary>Seconds between two looks at the device's record and the inbox.</summary>
    public const float Watch = 1;

    private readonly LocalAuth auth = new(Storage.User);
    private readonly LocalDatabase database = new(Storage.User);
    private readonly LocalMessaging messaging = new(Storage.User);
    private double nextLook;

    public IAuthService Auth => auth;
    public IAnalyticsService Analytics { get; } = new LocalAnalytics();
    public IDatabaseService Database => database;
    public IMessagingService Messaging => messaging;

    /// <summary>There is nowhere to fetch other values from, so the defaults hold.</summary>
    public IReadOnlyDictionary<string, object> RemoteValues { get; private set; } = new Dictionary<string, object>();

    public void CheckDependencies(Action<DependencyStatus> done) =>
        auth.Open(task => done(task.Succeeded ? DependencyStatus.Available : DependencyStatus.UnavailablePermission));

    public void SetRemoteDefaults(IReadOnlyDictionary<string, object> defaults, Action<BackendTask> done)
    {
        RemoteValues = defaults;
        Later(done, BackendTask.Done);
    }

    internal static void Later<T>(Action<T> done, T answer) => Work.Run(null, () => answer, work => done(work.Result));

    protected override void OnUpdate()
    {
        if (Time.RealNow < nextLook) return;
        nextLook = Time.RealNow + Watch;
        database.Look();
        messaging.Look();
    }
}
