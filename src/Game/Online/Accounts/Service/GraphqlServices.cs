/*
 * Sends the account service's operations and sorts each reply into an answer or a CloudFailure.
 * The public methods name an operation, build its variables and read the typed result; all of them
 * go through Send, which adds the token and the query text. AuthToken is shared state: it is read
 * when a request leaves and compared again when the reply comes.
 */
using System.Globalization;
using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The client of the account service. Each operation ends in exactly one of its callbacks, unless its user has signed out meanwhile.</summary>
public sealed class GraphqlServices : LastingSingleton<GraphqlServices>
{
    public const string Server = "accounts";
    public const string DeviceIdKey = "CloudDeviceId";

    /// <summary>The signed-in user's; in memory only.</summary>
    public static string AuthToken = "";

    public void CurrentUserQuery(Action<User> onUserFound, Action onNoUser, Action<CloudFailure>? onFailed) =>
        Send<CurrentUserResponse>("CurrentUser", null, reply =>
        {
            if (reply.me is { } user) onUserFound(user);
            else onNoUser();
        }, onFailed);

    /// <summary>
    /// Looks for the record first and sends the update only if there is one, so an upload costs two
    /// requests.
    /// </summary>
    public void ChangeUser(string? userName, string? userEmail, string avatarData, string rawDta, Action? onUserFound, Action onNoUser, Action<CloudFailure>? onFailed) =>
        CurrentUserQuery(_ =>
        {
            var payload = new { name = NameOr(userName), email = userEmail, deviceId = GetCloudDeviceId(), avatar = avatarData, raw = rawDta };
            // The record may have gone since the lookup, and so a null here also counts as no
            // user.
            Send<CurrentUserResponse>("UpdateUser", new { payload }, reply => (reply.me is null ? onNoUser : onUserFound)?.Invoke(), onFailed);
        }, onNoUser, onFailed);

    /// <summary>
    /// Sends no save and no avatar, so a fresh record has no cloud copy.
    /// </summary>
    public void CreateUserMutation(string? userName, string? userEmail, Action? onCreateSuccess, Action<CloudFailure>? onCreateFailure) =>
        Send<CreateUserResponse>("CreateUser", new { payload = new { name = NameOr(userName), email = userEmail, deviceId = GetCloudDeviceId() } }, reply =>
        {
            if (reply.createUser) onCreateSuccess?.Invoke();
            else onCreateFailure?.Invoke(new CloudFailure(CloudTrouble.Refused));
        }, onCreateFailure);

    public void ScheduleUserDelete(Action<bool> onDone, Action<CloudFailure>? onFailed) =>
        Send<ScheduleUserDeleteResponse>("ScheduleUserDelete", new { days = 0 }, reply => onDone(reply.scheduleUserDelete), failure =>
        {
            Log.Error("there were an issue with deleting user");
            onFailed?.Invoke(failure);
        });

    public static string GetCloudDeviceId()
    {
        // Made at the first call and kept in the preferences. The 16 bytes give 24 characters of
        // Base64, of which the two closing = and any + are cut, leaving at most 22.
        if (Preferences.GetText(DeviceIdKey).Length == 0)
            Preferences.SetText(DeviceIdKey, string.Concat(Convert.ToBase64String(Guid.NewGuid().ToByteArray()).Split('=', '+')));
        return Preferences.GetText(DeviceIdKey);
    }

    /// <summary>
    /// A null or empty name becomes "guest" and the whole seconds since the Unix epoch: one day
    /// after it, "guest86400".
    /// </summary>
    private static string NameOr(string? name) =>
        string.IsNullOrEmpty(name) ? string.Create(CultureInfo.InvariantCulture, $"guest{(long)(Device.UtcNow - DateTime.UnixEpoch).TotalSeconds}") : name;

    private static void Send<T>(string operationName, object? variables, Action<T> answered, Action<CloudFailure>? failed) where T : class
    {
        // The token is copied here so that the reply can be held against the one it was asked
        // with.
        var (token, address) = (AuthToken, LocalServer.AddressOf(Server, ServiceSettings.Current.accountServer));
        if (token.Length == 0)
        {
            // With the token the sign-in is raised again, and the download begins anew.
            FirebaseManager.Instance.GetToken();
            failed?.Invoke(new CloudFailure(CloudTrouble.NoAccount));
            return;
        }
        var body = GeneralJson.Write(new { operationName, query = Assets.Load<string>("Accounts/User"), variables });
        HttpRequestCore.Instance.PostJson(address, body, token, request =>
        {
            // The token has changed since, so the reply belongs to an earlier sign-in and none of
            // the callbacks run.
            if (token != AuthToken) return;
            var reply = Read<T>(request);
            // A good status is not enough: data must be there, and errors missing or empty.
            if (request.Succeeded && reply is { data: { } data, errors: null or [] })
            {
                answered(data);
                return;
            }
            // The order matters. No connection comes first, then the service's own message, and
            // only then the bare status. A 401 with "Not signed in." gives Refused with that text;
            // a 200 whose text cannot be parsed gives NotUnderstood.
            var failure = request.Result == RequestResult.ConnectionError ? new CloudFailure(CloudTrouble.Unreachable)
                : reply?.errors is [var first, ..] ? new CloudFailure(CloudTrouble.Refused, first?.message ?? "")
                : new CloudFailure(request.Result == RequestResult.ProtocolError ? CloudTrouble.Refused : CloudTrouble.NotUnderstood);
            Log.Warning($"{operationName}: {failure.Trouble} {request.Error}");
            failed?.Invoke(failure);
        });
    }

    private static GraphReply<T>? Read<T>(FinishedRequest request) where T : class
    {
        try
        {
            return GeneralJson.Read<GraphReply<T>>(request.Text);
        }
        catch (JsonException)
        {
            // Null lets Send sort unreadable text among the failures instead of throwing inside
            // the callback.
            return null;
        }
    }
}
