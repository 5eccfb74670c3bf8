/*
 * Follows the current user of the authentication service and carries requests about accounts to
 * it. InitializeAuth subscribes AuthStateChanged, which compares the service's user with
 * firebaseUser; a different one leads to GetToken, and the token's arrival to AuthOnSignIn.
 * Requests go through Ask, which passes them on, holds them until the backend has started or fails
 * them. A sign-in or sign-out takes effect in AuthStateChanged, not in the answer to the request.
 */
using Encore.Engine;

namespace Encore.Game;

// Who is signed in, and what can be done to that account.
public partial class FirebaseManager
{
    public delegate void LoginSuccessEvent();

    /// <summary>Null until the backend has started.</summary>
    public static IAuthService? firebaseAuth { get; private set; }
    public static BackendUser? firebaseUser { get; private set; }

    /// <summary>A sign-in has ended while the cloud manager was switched off.</summary>
    public static bool waitingCloud;

    /// <summary>Raised when the token of a user who has signed in is there.</summary>
    public static event Action? AuthOnSignIn;
    public static event Action? AuthOnSignOut;

    public event LoginSuccessEvent? OnLoginSuccess, OnLoginError;
    public event EventHandler? AuthOnSignInCancel, AuthOnSignInFailure, AuthOnCreateCancel, AuthOnCreateFailure;
    public event EventHandler? OnDeleteCancel, OnDeleteFailure, OnMailSent, OnMailSentError;

    /// <summary>Raised when <see cref="FirebaseErrorHandler.errorMessage"/> has been set.</summary>
    public event EventHandler? OnFailedMSG;

    public bool IsLoggedIn() => firebaseUser is not null;

    public virtual void InitializeAuth()
    {
        firebaseAuth = Backend.Auth;
        firebaseAuth.StateChanged += AuthStateChanged;
        // Called once by hand: a user who was signed in before the subscription would otherwise go
        // unnoticed until the next change.
        AuthStateChanged();
    }

    public void AuthStateChanged()
    {
        var (before, user) = (firebaseUser, firebaseAuth?.CurrentUser);
        // The same user may have a new name, or another way to sign in.
        firebaseUser = user;
        // Two nulls are equal too, so a start without a user ends here. A change of name alone
        // updates firebaseUser above but asks for no new token and raises no event.
        if (user?.UserId == before?.UserId) return;
        // The former user's token and cloud account go before anyone is told of the change. This
        // also covers a switch from one user straight to another, where AuthOnSignOut is not
        // raised.
        GraphqlServices.AuthToken = "";
        CloudManager.Instance.ForgetAccount();
        if (user is null)
        {
            // The user before cannot be null here: null against null has already returned above.
            Log.Info("Signed out " + before!.UserId);
            AuthOnSignOut?.Invoke();
            return;
        }
        Log.Info($"Firebase: user signed in successfully: {user.DisplayName} ({user.UserId})");
        RaiseEventOnLoginSuccess();
        GetToken();
    }

    /// <summary>
    /// Does nothing without a user. The asker is kept, so that the answer can be compared with
    /// whoever is signed in when it comes.
    /// </summary>
    public void GetToken()
    {
        if (firebaseUser is not { } asker) return;
        firebaseAuth?.GetToken(task =>
        {
            // The user may have signed out or changed while the request ran. Such an answer is
            // dropped without any event, because the comparison stands before Succeeded; otherwise
            // one user's token would serve for another.
            if (firebaseAuth?.CurrentUser?.UserId != asker.UserId || !Succeeded(task, "TokenAsync", Log.Warning)) return;
            GraphqlServices.AuthToken = task.Token;
            // The token is stored either way. With the cloud manager switched off, only
            // AuthOnSignIn is held back: waitingCloud stays true until CallSignInCloud is called.
            if (CloudManager.Instance.IsActiveAndEnabled) CallSignInCloud();
            else waitingCloud = true;
        });
    }

    public void CallSignInCloud()
    {
        Log.Info("Signed in for the cloud copy");
        waitingCloud = false;
        AuthOnSignIn?.Invoke();
    }

    public void SignInAnonymously() => Ask((auth, done) => auth.SignInAnonymously(done), task =>
    {
        if (Succeeded(task, "SignInAnonymouslyAsync", Log.Error)) Log.Info("SignInAnonymously will continue in AuthStateChanged()");
    });

    public void SignOut()
    {
        // firebaseUser is not cleared here; AuthStateChanged does that when the service reports
        // the change. Before the backend has started, only the Play Games sign-out happens.
        firebaseAuth?.SignOut();
        PlayGamesManager.SignOut();
    }

    public void DeleteAccount()
    {
        Log.Info("DeleteAccount");
        Ask((auth, done) => auth.DeleteUser(done), task =>
        {
            if (task.Succeeded)
            {
                CloudManager.Instance.AfterUserRemoved();
                PlayGamesManager.SignOut();
                Log.Info("User deleted successfully.");
                return;
            }
            Log.Info(task.IsCanceled ? "User deleted canceled." : "User deleted encountered an error: " + task.Error);
            // Sets errorMessage before the events are raised, so that their listeners find the
            // words for this failure, or none if it has no codes. A failed deletion raises the
            // general sign-in event and then its own.
            FirebaseErrorHandler.MapErrors(task, "");
            (task.IsCanceled ? AuthOnSignInCancel : AuthOnSignInFailure)?.Invoke(this, EventArgs.Empty);
            (task.IsCanceled ? OnDeleteCancel : OnDeleteFailure)?.Invoke(this, EventArgs.Empty);
        });
    }

    /// <summary>Has a mail sent with which the password can be reset.</summary>
    public void ChangePass(string email, string message)
    {
        // Listeners get this same object. On failure msgLabel takes the words of the last code
        // that has any; if none has, it keeps the message passed in.
        var request = new AccountEventArgs(0, email, message, null);
        Ask((auth, done) => auth.SendPasswordReset(request.msg, done), task =>
        {
            if (task.Succeeded) Log.Info("Password reset email sent successfully.");
            else request.msgLabel = FirebaseErrorHandler.MapErrors(task, request.msgLabel);
            (task.Succeeded ? OnMailSent : OnMailSentError)?.Invoke(this, request);
        });
    }

    /// <summary>
    /// Asks the authentication service, as soon as the backend has started. A request fails, too, where that was impossible or the player
    /// has opted out since.
    /// </summary>
    internal static void Ask(Action<IAuthService, Action<BackendTask>> request, Action<BackendTask> done)
    {
        // Three cases: with the service there and the player allowed, the request goes out at
        // once; while the backend is starting, it waits in a routine; otherwise done gets a failed
        // task, so a caller handles refusal and failure in the same place.
        if (firebaseAuth is { } auth && CloudUtils.IsUserAdult()) request(auth, done);
        else if (firebaseAuth is null && Instance.IsStarting) Instance.StartRoutine(Instance.AskOnceStarted(request, done));
        else LocalBackend.Later(done, new BackendTask { Error = "The backend has not started." });
    }

    private IEnumerator<Wait> AskOnceStarted(Action<IAuthService, Action<BackendTask>> request, Action<BackendTask> done)
    {
        yield return Wait.While(() => IsStarting);
        // Asks anew instead of using the service directly, since the start may have failed or the
        // player opted out during the wait. Both then end in the failed task.
        Ask(request, done);
    }

    public void RaiseEventOnLoginSuccess() => OnLoginSuccess?.Invoke();

    public void RaiseEventOnLoginError() => OnLoginError?.Invoke();

    public void RaiseEventAuthOnCreateCancel(object sender, EventArgs e) => AuthOnCreateCancel?.Invoke(sender, e);

    public void RaiseEventAuthOnCreateFailure(object sender, EventArgs e) => AuthOnCreateFailure?.Invoke(sender, e);

    public void RaiseAuthOnSignInCancel(object sender, EventArgs e) => AuthOnSignInCancel?.Invoke(sender, e);

    public void RaiseAuthOnSignInFailure(object sender, EventArgs e) => AuthOnSignInFailure?.Invoke(sender, e);

    public void RaiseOnOnFailedMSG(object sender, EventArgs e) => OnFailedMSG?.Invoke(sender, e);

    /// <summary>
    /// Returns true only for success. On false the failure is already logged and the cancel or
    /// failure event raised, so callers need only stop.
    /// </summary>
    private bool Succeeded(BackendTask task, string operation, Action<string> log)
    {
        if (task.Succeeded) return true;
        log(operation + (task.IsCanceled ? " was canceled." : " encountered an error: " + task.Error));
        // No codes are mapped on this path, so the words of an earlier failure must be cleared
        // before listeners read them.
        FirebaseErrorHandler.errorMessage = "";
        (task.IsCanceled ? AuthOnSignInCancel : AuthOnSignInFailure)?.Invoke(this, EventArgs.Empty);
        return false;
    }
}
