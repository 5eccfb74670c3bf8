namespace Encore.Game;

/// <summary>The services that the backend's client uses. Every answer and event comes on the main thread, never inside the call.</summary>
public interface IOnlineBackend
{
    IAuthService Auth { get; }
    IAnalyticsService Analytics { get; }
    IDatabaseService Database { get; }
    IMessagingService Messaging { get; }

    /// <summary>Nothing else may be used before it has answered that all is available.</summary>
    void CheckDependencies(Action<DependencyStatus> done);

    void SetRemoteDefaults(IReadOnlyDictionary<string, object> defaults, Action<BackendTask> done);
}

public enum DependencyStatus
{
    UnavailableOther,
    UnavailablePermission,
    Available,
}

/// <summary>How a request to the backend has ended.</summary>
public sealed record BackendTask
{
    public static BackendTask Done => new();

    public bool IsCanceled { get; init; }

    /// <summary>Why it failed, for the log; null if it did not.</summary>
    public string? Error { get; init; }

    /// <summary>What the authentication service had against it.</summary>
    public IReadOnlyList<AuthError> Codes { get; init; } = [];

    /// <summary>The token that was asked for.</summary>
    public string Token { get; init; } = "";

    public bool IsFaulted => Error is not null;
    public bool Succeeded => !IsCanceled && !IsFaulted;

    public static BackendTask Refused(params AuthError[] codes) => new() { Error = string.Join(", ", codes), Codes = codes };

    /// <summary>Without the token.</summary>
    public override string ToString() => IsCanceled ? "canceled" : Error ?? "done";
}

public interface IAnalyticsService
{
    bool CollectionEnabled { get; set; }
    string UserId { get; set; }

    /// <summary>An event after so long a silence begins a new session.</summary>
    TimeSpan SessionTimeout { get; set; }

    void SetUserProperty(string name, string value);

    void LogEvent(string name, params IEnumerable<KeyValuePair<string, object>> parameters);
}

/// <param name="Json">The whole record; null if there is none.</param>
/// <param name="Error">Why it could not be read.</param>
public sealed record ValueChange(string? Json, string? Error = null);

public interface IDatabaseService
{
    /// <summary>The listener hears the record once, and again after every change.</summary>
    void Listen(string path, Action<ValueChange> listener);

    void StopListening(string path);
}

/// <summary>Sent to all who hear a topic, or to the one device that has a token.</summary>
public sealed class PushMessage
{
    public string? topic, to, from, link;
    public Note? notification;
    public Dictionary<string, string?>? data;

    public sealed class Note
    {
        public string? title, body, channelId;
    }
}

public interface IMessagingService
{
    event Action<PushMessage>? MessageReceived;
    event Action<string>? TokenReceived;

    /// <summary>Whether a token comes by itself at the start.</summary>
    bool RegistersAtStart { get; set; }

    void GetToken(Action<BackendTask> done);

    void Subscribe(string topic, Action<BackendTask> done);

    void Unsubscribe(string topic, Action<BackendTask> done);

    void RequestPermission(Action<BackendTask> done);
}
