using System.Text.Json.Serialization;

namespace Encore.Game;

/// <summary>An account's record, with its cloud copy in <see cref="raw"/>.</summary>
public sealed class User
{
    public string? uid, name, email, deviceId, raw, avatar, export;

    /// <summary>For the log, and so without the save.</summary>
    public override string ToString() => $"uid: {uid}, name: {name}, email: {email}, deviceId: {deviceId}, avatar: {avatar}, export: {export}";
}

public sealed class CurrentUserResponse
{
    /// <summary>Null if the service has no record for the token. A reply that leaves it out has said nothing, and is not understood.</summary>
    [JsonRequired]
    public User? me;
}

public sealed class CreateUserResponse
{
    public bool createUser;
}

public sealed class ScheduleUserDeleteResponse
{
    public bool scheduleUserDelete;
}

/// <summary>What every answer of the account service comes in.</summary>
public sealed class GraphReply<T> where T : class
{
    public T? data;
    public List<GraphError?>? errors;
}

public sealed class GraphError
{
    public string? message;
}
