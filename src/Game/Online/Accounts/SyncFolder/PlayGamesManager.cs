/*
 * Holds the one platform game service of the program, signs the player in and out of it, and
 * reads, writes and deletes the saved game there. A sign-in that was asked for ends in
 * OnPlayGamesSignIn, which raises the event that GoogleAuthenticationManager uses to sign in to
 * the backend, and then sees to the link. The key in the preferences carries a sign-in over to the
 * next start, where PlayGamesSetup repeats it silently.
 */
using System.Globalization;
using System.Text;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Signs the player in to the platform's game service, and keeps the one saved game there that is the cloud copy.</summary>
public sealed class PlayGamesManager : Component
{
    public const string SavedGameName = "quenmoor-save";
    public const string SignedInKey = "IsAlreadyLoggedWithGoogle";

    private static IPlatformGameService? service;

    /// <summary>Raised after each sign-in that was asked for; not after the one at the start.</summary>
    public static event EventHandler? OnPlayGamesSignInEvent;

    /// <summary>
    /// Asks without making the service, which reading Service would do.
    /// </summary>
    public static bool IsInitialized => service is not null;

    public static IPlatformGameService Service
    {
        get
        {
            InitPlayGames();
            return service!;
        }
    }

    protected override void OnCreate()
    {
        if (Preferences.GetInt(CCPA.AgeKey) < CCPA.AdultAge) return;
        if (FirebaseManager.IsEnabled()) InitPlayGames();
        else Log.Error("CloudSave. PlayGamesPlatform disabled");
    }

    /// <summary>
    /// May be called any number of times; only the first call makes the service, and so its
    /// signed-in player is kept.
    /// </summary>
    public static void InitPlayGames() => service ??= new SyncFolderService();

    public static bool IsAuthenticated() => Service.LocalUser is not null;

    /// <summary>Silently: a prompt has no place on the start picture.</summary>
    public static void AuthenticatePlayGamesOnStart()
    {
        if (!IsAuthenticated()) Service.Authenticate(silent: true, static failure => Log.Info("CloudSave. Sign-in at the start: " + (failure?.Trouble.ToString() ?? "done")));
    }

    public static void AuthenticatePlayGames(bool silent, Action? onFailed = null)
    {
        // A player who is already there counts as a fresh success: the event is raised again,
        // within this call, so that the backend's sign-in still follows.
        if (IsAuthenticated()) OnPlayGamesSignIn(true);
        else Service.Authenticate(silent, failure =>
        {
            OnPlayGamesSignIn(failure is null);
            if (failure is not null) onFailed?.Invoke();
        });
    }

    public static void OnPlayGamesSignIn(bool success)
    {
        if (!success)
        {
            Log.Info("CloudSave. PlayGames sign in failed");
            return;
        }
        if (Service.LocalUser is { } player)
        {
            Log.Info($"CloudSave. Play Games Service sign In. Hello, {player.Name} {player.Id}");
            // Noted before the event, because a listener whose own sign-in fails calls SignOut,
            // which must be able to delete the key again.
            Preferences.SetInt(SignedInKey, 1);
        }
        OnPlayGamesSignInEvent?.Invoke(null, EventArgs.Empty);
        // Comes after the event, so the listeners have started their work before the link is
        // checked.
        if (FirebaseManager.firebaseAuth is not null) GoogleAuthenticationManager.CheckLinkWithPlayGames();
        else Log.Info("CloudSave. The link waits for the backend");
    }

    /// <summary>The player is the account's own, so every start repeats this sign-in from now on.</summary>
    public static void RememberSignIn()
    {
        // Both steps are needed: the key makes the next start try at all, and Remember tells the
        // service which player a silent sign-in is to open. With the key alone, SyncFolderService
        // would answer NoFolder if it had no profile noted.
        Preferences.SetInt(SignedInKey, 1);
        Service.Remember();
    }

    public static void SignOut()
    {
        // Goes to the field and not to Service, so that signing out does not make a service just
        // to leave it. Without the key the next start makes no silent attempt.
        service?.SignOut();
        Preferences.Delete(SignedInKey);
    }

    /// <summary>
    /// The player is checked first because there is no code without one. A code is good once, so
    /// each call asks for a new one.
    /// </summary>
    public static void LinkFirebase(IAuthService auth)
    {
        if (!IsAuthenticated()) Log.Info("CloudSave. Play Games isn't authenticated yet, can't link it with Firebase");
        else if (Service.GetServerAuthCode() is not { } code) Log.Error("CloudSave. Play Games server auth code is null. Can't link with Firebase");
        else auth.SignIn(new Credential(ProviderIds.PlayGames, code), static task =>
            Log.Info(task.Succeeded ? "CloudSave. Firebase user sign in: " + AuthProvidersManager.Who : "CloudSave. Firebase sign in: " + task));
    }

    public static void ReadPlayGamesSave(Action<string> onSuccess, Action<CloudFailure>? onError) => Service.Read(SavedGameName, (bytes, failure) =>
    {
        // A game that was never saved arrives as no bytes and so as an empty text, which is a
        // success here. The caller has to tell it from a copy, as GoogleAuthenticationManager does
        // with NoCopy.
        if (failure is null) onSuccess(Encoding.UTF8.GetString(bytes));
        else Fail("CloudSave. ReadBinaryData error, status: " + failure.Trouble, failure, onError);
    });

    public static void SaveDataToPlayGamesCloud(string rawGameProgressJson, Action? onSuccess, Action<CloudFailure>? onError)
    {
        // The invariant culture keeps the separators and AM or PM the same whatever the device's
        // language.
        var description = "Saved game at " + Device.LocalNow.ToString("MM/dd/yyyy h:mm tt", CultureInfo.InvariantCulture);
        Service.Commit(SavedGameName, Encoding.UTF8.GetBytes(rawGameProgressJson), description, failure =>
        {
            if (failure is not null)
            {
                Fail("CloudSave. Failed to write play games data", failure, onError);
                return;
            }
            Log.Info("CloudSave. Play games data has been written to " + SavedGameName);
            onSuccess?.Invoke();
        });
    }

    public static void DeleteGameData(Action? onSuccess = null, Action<CloudFailure>? onError = null) => Service.Delete(SavedGameName, failure =>
    {
        if (failure is null) onSuccess?.Invoke();
        else Fail("There's an error while trying to delete this saved game", failure, onError);
    });

    /// <summary>
    /// Logs the detail before handing the failure on, so it is on record even when the caller gave
    /// no callback.
    /// </summary>
    private static void Fail(string line, CloudFailure failure, Action<CloudFailure>? onError)
    {
        Log.Warning($"{line} {failure.Detail}");
        onError?.Invoke(failure);
    }
}

/// <summary>Repeats an earlier sign-in when the game starts.</summary>
public sealed class PlayGamesSetup : Component
{
    protected override void OnCreate()
    {
        PlayGamesManager.InitPlayGames();
        // Repeats a sign-in only if one was noted and the age is known and not a minor's. The
        // service itself has been made by then in either case.
        if (Preferences.Has(PlayGamesManager.SignedInKey) && CCPA.IsAgeKnown && !CCPA.isMinor()) PlayGamesManager.AuthenticatePlayGamesOnStart();
    }
}
