namespace Encore.Game;

/// <summary>The backend's accounts. Requests are answered in the order of asking.</summary>
public interface IAuthService
{
    BackendUser? CurrentUser { get; }

    /// <summary>Raised after the answer of a request that changed <see cref="CurrentUser"/>.</summary>
    event Action? StateChanged;

    void GetToken(Action<BackendTask> done);

    void SignInAnonymously(Action<BackendTask> done);

    void CreateUser(string email, string password, Action<BackendTask> done);

    void SignIn(Credential credential, Action<BackendTask> done);

    void Link(Credential credential, Action<BackendTask> done);

    void Unlink(string providerId, Action<BackendTask> done);

    void Reauthenticate(Credential credential, Action<BackendTask> done);

    void SetDisplayName(string name, Action<BackendTask> done);

    void SignOut();

    void DeleteUser(Action<BackendTask> done);

    void SendPasswordReset(string email, Action<BackendTask> done);

    /// <summary>Spends the code of a reset mail on a new password, and signs in.</summary>
    void ConfirmPasswordReset(string email, string code, string password, Action<BackendTask> done);
}

public static class ProviderIds
{
    /// <summary>The entry that the backend lists for itself.</summary>
    public const string Backend = "firebase";
    public const string Password = "password";

    /// <summary>The player of the platform's game service, proved by an ID token or by a server auth code.</summary>
    public const string Google = "platform", PlayGames = "platform-games";
    public const string Apple = "phone";
}

/// <summary>Proves who somebody is. No record, whose text form would put the secret into a log.</summary>
public sealed class Credential(string providerId, string secret, string email = "")
{
    public string ProviderId => providerId;
    public string Secret => secret;
    public string Email => email;

    public static Credential OfPassword(string email, string password) => new(ProviderIds.Password, password, email);
}

/// <param name="ProviderId">One of <see cref="ProviderIds"/>.</param>
/// <param name="UserId">Who the user is to that provider.</param>
/// <param name="DisplayName">What the user is called there.</param>
public sealed record ProviderInfo(string ProviderId, string UserId, string DisplayName);

public sealed record BackendUser(string UserId, string DisplayName, string Email, IReadOnlyList<ProviderInfo> ProviderData)
{
    public bool IsAnonymous => ProviderData.All(static provider => provider.ProviderId == ProviderIds.Backend);

    public ProviderInfo? Provider(string id) => ProviderData.FirstOrDefault(provider => provider.ProviderId == id);
}

public enum AuthError
{
    Failure = 1,
    InvalidCredential = 4,
    AccountExistsWithDifferentCredentials = 6,
    EmailAlreadyInUse = 8,
    RequiresRecentLogin = 9,
    InvalidEmail = 11,
    WrongPassword = 12,
    TooManyRequests = 13,
    UserNotFound = 14,
    ProviderAlreadyLinked = 15,
    NoSuchProvider = 16,
    WeakPassword = 23,
    MissingEmail = 37,
    MissingPassword = 38,
    Cancelled = 58,

    /// <summary>The password was the code of a reset mail.</summary>
    NewPasswordNeeded = 100,
    ExpiredCode = 101,

    /// <summary>The account has a password, and the platform's player is not enough.</summary>
    PasswordNeeded = 102,
}
