using Encore.Engine;

namespace Encore.Game;

/// <summary>Turns what the authentication service has answered into the client's events, and into words for the player.</summary>
public sealed class FirebaseErrorHandler
{
    public delegate void FirebaseErrorEvent();

    public delegate void FirebaseDeleteErrorEvent(string error);

    /// <summary>Of the last failure; empty if there are no words for it.</summary>
    public static string errorMessage = "";

    /// <summary>Raised when a request has ended well.</summary>
    public static event FirebaseErrorEvent? OnSecondLogin;

    /// <summary>Raised with the name of every code that was mapped.</summary>
    public static event FirebaseDeleteErrorEvent? OnDeleteError;

    public void HandleServerCommunicationErrors(BackendTask task, string operation, string message)
    {
        if (task.IsCanceled)
        {
            Log.Warning(operation + " was canceled.");
            FirebaseManager.Instance.RaiseAuthOnSignInCancel(this, EventArgs.Empty);
        }
        else if (task.IsFaulted)
        {
            MapErrors(task, message, static code => Log.Error($"AuthError.{code}: "));
            Log.Warning(operation + " encountered an error: " + task.Error);
            FirebaseManager.Instance.RaiseAuthOnSignInFailure(this, EventArgs.Empty);
        }
        else
        {
            Log.Info(" --- task.IsCompleted ---");
            OnSecondLogin?.Invoke();
            Log.Info(operation + " will continue in AuthStateChanged()");
        }
    }

    public void FirebaseErrorMSG(AuthError code, ref string message)
    {
        Log.Error(code.ToString());
        if (KeyOf(code) is { } key) message = Localization.Get(key);
        else FirebaseManager.SendEvents("CloudException", [new("Exception", code.ToString())]);
        errorMessage = message;
        OnDeleteError?.Invoke(code.ToString());
        FirebaseManager.Instance.RaiseOnOnFailedMSG(this, EventArgs.Empty);
    }

    /// <summary>Maps each code of a failure. One without codes must not leave the words of an earlier one standing.</summary>
    internal string MapErrors(BackendTask task, string message, Action<AuthError>? each = null)
    {
        errorMessage = "";
        foreach (var code in task.Codes)
        {
            FirebaseErrorMSG(code, ref message);
            each?.Invoke(code);
        }
        return message;
    }

    private static string? KeyOf(AuthError code) => code switch
    {
        AuthError.Failure => "on_login_failed",
        AuthError.AccountExistsWithDifferentCredentials => "on_other_credentials",
        AuthError.EmailAlreadyInUse => "on_email_in_use",
        AuthError.RequiresRecentLogin => "on_recent_login_needed",
        AuthError.InvalidEmail => "on_create_account_invalid_mail",
        AuthError.WrongPassword => "on_wrong_password",
        AuthError.UserNotFound => "on_account_dont_exist",
        AuthError.ProviderAlreadyLinked => "on_already_linked",
        AuthError.WeakPassword => "on_weak_password",
        AuthError.MissingEmail => "on_create_account_mail_empty",
        AuthError.MissingPassword => "on_create_account_empty_pass",
        AuthError.Cancelled => "on_login_canceled",
        AuthError.ExpiredCode => "on_code_expired",
        AuthError.PasswordNeeded => "on_password_needed",
        _ => null,
    };
}

/// <summary>A request about an account.</summary>
public sealed class AccountEventArgs(int value, string msg, string msgLabel, Credential? credential) : EventArgs
{
    public int value { get; set; } = value;

    /// <summary>What the request is about, such as an address.</summary>
    public string msg { get; set; } = msg;

    /// <summary>Gets the words for a failure.</summary>
    public string msgLabel { get; set; } = msgLabel;
    public Credential? credential { get; set; } = credential;
}
