/*
 * Runs the sign-in form for e-mail accounts, with the way back in for a forgotten password. An
 * attempt starts with Begin, which gets an objection or null and tells whether to go on, and
 * finishes with End. Answers come as events, heard only while the view is enabled. After a letter
 * the password field serves for its code: signing in with that can raise NewPasswordNeeded, which
 * opens the PasswordPopup.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Signs in with address and password, and helps those who have forgotten theirs.</summary>
public sealed class LoginView : AccountForm
{
    public required Button loginButton, recoverPassButton;

    /// <summary>Says where the letter lies, once it is written.</summary>
    public required SceneObject passMsg;

    protected override Button MainButton => loginButton;

    public void OnEmailAndPasswordLoginButton()
    {
        if (Begin(ObjectionTo(emailField.Text, passwordField.Text))) Accounts.SignInWithEmailAndPasswordAsync(emailField.Text, passwordField.Text, "");
    }

    public void OnSentPasswordMail()
    {
        // The button is locked only once the address has passed; OnNoLetter unlocks it, while
        // OnRecoveryPass hides it.
        if (!Begin(ObjectionTo(emailField.Text))) return;
        recoverPassButton.Interactable = false;
        Client.ChangePass(emailField.Text, "");
    }

    /// <summary>
    /// Brings the recovery button back after a letter has hidden it, so that another can be asked
    /// for. An empty field changes nothing.
    /// </summary>
    public void OnEndEmailInsert(string text)
    {
        if (text.Length > 0) OfferLetter();
    }

    public void OnRecoveryPass(object? sender, EventArgs e)
    {
        End("");
        passMsg.Get<Label>()!.Text = Localization.GetFormat("on_recovery_pass", OutsideText.Plain(Storage.User.PathOf(LocalAuth.Outbox), 120));
        passMsg.Active = true;
        recoverPassButton.Object.Active = false;
        // Emptied and focused for the code from the letter, which is typed in place of the
        // password.
        passwordField.Text = "";
        KeyboardFocus.Set(passwordField.Object);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        loginButton.Clicked = OnEmailAndPasswordLoginButton;
        recoverPassButton.Clicked = OnSentPasswordMail;
        emailField.Left += () => OnEndEmailInsert(emailField.Text);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        passMsg.Active = false;
        OfferLetter();
        Client.OnMailSent += OnRecoveryPass;
        Client.OnMailSentError += OnNoLetter;
        Accounts.NewPasswordNeeded += AskForNewPassword;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Client.OnMailSent -= OnRecoveryPass;
        Client.OnMailSentError -= OnNoLetter;
        Accounts.NewPasswordNeeded -= AskForNewPassword;
    }

    private void OfferLetter() => recoverPassButton.Object.Active = recoverPassButton.Interactable = true;

    private void OnNoLetter(object? sender, EventArgs e)
    {
        End(Reason("Account_NoLetter"));
        OfferLetter();
    }

    private void AskForNewPassword()
    {
        // Copied now, because the request below runs only when the popup is sent, and the password
        // field holds the code that it needs.
        var (email, code) = (emailField.Text, passwordField.Text);
        End("");
        // The address is known, so the popup asks for a password only and the one it passes back
        // is ignored. End runs again when the popup goes, whether or not a password was taken.
        PasswordPopup.Ask("NewPassword", email, (_, password, done) => Accounts.ChooseNewPassword(email, code, password, done), () => End(""));
    }
}
