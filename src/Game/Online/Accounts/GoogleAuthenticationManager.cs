using Encore.Engine;

namespace Encore.Game;

/// <summary>Accounts of the platform's game service, which keeps their cloud copies as its saved game.</summary>
public sealed class GoogleAuthenticationManager : ICloudSave
{
    public delegate void GoogleAuthenticationManagerDelegate();

    /// <summary>Raised when the backend has taken a sign-in of the platform.</summary>
    public static event GoogleAuthenticationManagerDelegate? GoogleAuthenticationEvent;

    private static IPlatformGameService Platform => PlayGamesManager.Service;
    private static Credential IdToken => new(ProviderIds.Google, Platform.GetIdToken() ?? "");

    /// <summary>The backend's refusals are told through the events of its client, the platform's through <paramref name="onCancelOrError"/>.</summary>
    public void SignInWithGoogle(string msg, Action? onCancelOrError)
    {
        PlayGamesManager.OnPlayGamesSignInEvent -= ConnectGooglePlayGamesWithFirebase;
        PlayGamesManager.OnPlayGamesSignInEvent += ConnectGooglePlayGamesWithFirebase;
        PlayGamesManager.AuthenticatePlayGames(silent: false, onCancelOrError);
    }

    public void ConnectGooglePlayGamesWithFirebase(object? sender, EventArgs args) => FirebaseManager.Ask(static (auth, done) => auth.SignIn(IdToken, done), task =>
    {
        if (!task.Succeeded)
        {
            FirebaseManager.Instance.FirebaseErrorHandler.HandleServerCommunicationErrors(task, nameof(SignInWithGoogle), "");
            // Else the next try would not ask for the folder.
            PlayGamesManager.SignOut();
            return;
        }
        Preferences.SetText(CloudManager.ProviderKey, ProviderIds.Google);
        GoogleAuthenticationEvent?.Invoke();
    });

    public static void CheckLinkWithPlayGames()
    {
        if (FirebaseManager.firebaseUser?.Provider(ProviderIds.PlayGames) is { } linked) Log.Info("CloudSave. Already linked: " + linked.DisplayName);
        else if (FirebaseManager.firebaseAuth is { } auth) PlayGamesManager.LinkFirebase(auth);
    }

    /// <summary>Asks for the platform's player first, without making that player the backend's user.</summary>
    public void LinkGoogleAccount(string errorText, Action? OnLinkCompleted) => Platform.Authenticate(silent: false, failure =>
    {
        if (failure is not null) FirebaseManager.Instance.RaiseAuthOnSignInCancel(this, EventArgs.Empty);
        else AuthProvidersManager.Link(IdToken, nameof(LinkGoogleAccount), errorText, isLinked =>
        {
            if (isLinked) OnLinkCompleted?.Invoke();
            else PlayGamesManager.SignOut();
        });
    });

    public void ReAuthenticateAsync(string msg, Action? onCancelOrError, Action? proved = null) => AsPlayer(
        () => AuthProvidersManager.Reauthenticate(IdToken, "ReauthenticateWithGoogle", msg, isProved => (isProved ? proved : onCancelOrError)?.Invoke()),
        _ => onCancelOrError?.Invoke());

    public void UploadData(string rawData, Action? OnUploadSuccess, Action<CloudFailure>? OnUploadFailed) =>
        AsPlayer(() => PlayGamesManager.SaveDataToPlayGamesCloud(rawData, OnUploadSuccess, OnUploadFailed), OnUploadFailed);

    public void DownloadData(Action? OnDownloadSuccess, Action<CloudFailure>? OnDownloadFailed) => AsPlayer(() =>
    {
        var player = Platform.LocalUser!;
        var account = CloudManager.Instance.Account;
        PlayGamesManager.ReadPlayGamesSave(rawData =>
        {
            if (account != CloudManager.Instance.Account) return;
            CloudManager.Instance.currentUser = new User { raw = rawData, uid = player.Id, email = player.Email, name = player.Name };
            if (rawData.Length > 0)
            {
                OnDownloadSuccess?.Invoke();
                return;
            }
            Log.Info("DownloadPlayGamesData, RAW IS EMPTY ");
            OnDownloadFailed?.Invoke(new CloudFailure(CloudTrouble.NoCopy));
        }, failure =>
        {
            Log.Warning("Error Trying to Read Play Games Saved Data");
            OnDownloadFailed?.Invoke(failure);
        });
    }, OnDownloadFailed);

    public void DeleteData(Action? OnDeleteSuccess, Action<CloudFailure>? OnDeleteFailed) =>
        AsPlayer(() => PlayGamesManager.DeleteGameData(OnDeleteSuccess, OnDeleteFailed), OnDeleteFailed);

    /// <summary>
    /// Goes on once the platform's player is the account's own. A folder that was away at the start may be back, and the one that this
    /// device remembers may be another player's.
    /// </summary>
    private static void AsPlayer(Action then, Action<CloudFailure>? failed)
    {
        if (PlayGamesManager.IsAuthenticated()) Check(null);
        else Platform.Authenticate(silent: true, Check);

        void Check(CloudFailure? failure)
        {
            if (failure is not null) failed?.Invoke(failure);
            else if (Platform.LocalUser is { } player && FirebaseManager.firebaseUser?.Provider(ProviderIds.Google)?.UserId == player.Id)
            {
                PlayGamesManager.RememberSignIn();
                then();
            }
            else
            {
                PlayGamesManager.SignOut();
                failed?.Invoke(new CloudFailure(CloudTrouble.NoFolder));
            }
        }
    }
}
