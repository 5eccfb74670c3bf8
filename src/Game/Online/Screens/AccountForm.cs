using Encore.Engine;

namespace Encore.Game;

/// <summary>What the forms to register and to sign in share. While a request is under way no button starts another.</summary>
public abstract class AccountForm : Component
{
    public required Label errorMessage;
    public required TextField emailField, passwordField;

    /// <summary>Holds the buttons that are hidden without a network.</summary>
    public required SceneObject rrssButtons;
    public required Button loginWithGoogleButton, loginAsGuestButton;

    private bool wasOffline;

    protected static FirebaseManager Client => FirebaseManager.Instance;
    protected static EmailAuthenticationManager Accounts => ZevraAuthenticationManager.Instance.EmailAuthenticationManager;

    protected abstract Button MainButton { get; }

    /// <summary>The key of the first thing that is wrong with an address and, if there is one, a password.</summary>
    public static string? ObjectionTo(string email, string? password = null) =>
        email.Length == 0 ? "on_create_account_mail_empty"
        : !CloudUtils.IsValidEmail(email) ? "on_create_account_invalid_mail"
        : password is "" ? "on_create_account_empty_pass" : null;

    /// <summary>The backend's own reason where it has given one.</summary>
    public static string Reason(string otherwise) => FirebaseErrorHandler.errorMessage is { Length: > 0 } reason ? reason : Localization.Get(otherwise);

    public void OnGuestLoginButton()
    {
        if (Begin(null)) Client.SignInAnonymously();
    }

    public void OnLoginWithGoogleButton()
    {
        if (Begin(null)) ZevraAuthenticationManager.Instance.GoogleAuthenticationManager.SignInWithGoogle("", () => OnSignInCancel(this, EventArgs.Empty));
    }

    public void OnSignInCancel(object? sender, EventArgs e) => End("@on_login_canceled");

    public void OnSignInFailure(object? sender, EventArgs e) => End(Reason("on_login_failed"));

    protected override void OnCreate()
    {
        loginWithGoogleButton.Clicked = OnLoginWithGoogleButton;
        loginAsGuestButton.Clicked = OnGuestLoginButton;
        emailField.Submitted = _ => KeyboardFocus.Set(passwordField.Object);
        AccountScreen.SendWithEnter(passwordField, MainButton);
    }

    protected override void OnEnable()
    {
        (emailField.Text, passwordField.Text) = ("", "");
        End("");
        Client.AuthOnSignInCancel += OnSignInCancel;
        Client.AuthOnSignInFailure += OnSignInFailure;
        OnFocus(App.HasFocus);
    }

    protected override void OnDisable()
    {
        passwordField.Text = "";
        Client.AuthOnSignInCancel -= OnSignInCancel;
        Client.AuthOnSignInFailure -= OnSignInFailure;
    }

    /// <summary>The player may have been away to look after the network.</summary>
    protected override void OnFocus(bool focused)
    {
        if (!focused || !IsActiveAndEnabled) return;
        var isOffline = !CloudUtils.InternetAvailable();
        rrssButtons.Active = !isOffline;
        if (isOffline || wasOffline) errorMessage.Text = isOffline ? "@internet_connection_error" : "";
        wasOffline = isOffline;
    }

    /// <summary>Shows an objection, or with none, locks the buttons for a request.</summary>
    protected bool Begin(string? objection)
    {
        errorMessage.Text = objection is null ? "" : "@" + objection;
        if (objection is null) SetUsable(false);
        return objection is null;
    }

    protected void End(string message)
    {
        errorMessage.Text = message;
        SetUsable(true);
    }

    private void SetUsable(bool usable) => MainButton.Interactable = loginWithGoogleButton.Interactable = loginAsGuestButton.Interactable = usable;
}
