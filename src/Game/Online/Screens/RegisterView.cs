/*
 * Runs the form that creates an e-mail account with a display name. The button checks the input
 * through Begin and passes it to Accounts; a failure or cancellation comes back as an event of
 * Client and finishes the attempt through End. These events are heard only between OnEnable and
 * OnDisable.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Makes an e-mail account.</summary>
public sealed class RegisterView : AccountForm
{
    public required AuthViewController authViewController;
    public required TextField displayNameField;
    public required Button createAccountButton, backToLoginButton;

    protected override Button MainButton => createAccountButton;

    public void OnCreateAccountButton()
    {
        var name = displayNameField.Text.Trim();
        // The name is checked first, and address and password only if there is one. It is trimmed
        // before that, so a name of three spaces has length 0 and is refused.
        if (Begin(name.Length == 0 ? "on_create_account_empty_name" : ObjectionTo(emailField.Text, passwordField.Text)))
            Accounts.CreateUserWithEmailAndPasswordAsync(emailField.Text, passwordField.Text, name, "");
    }

    public void OnCreateFailure(object? sender, EventArgs e) => End(Reason("on_create_failure"));

    public void OnCreateCancel(object? sender, EventArgs e) => End("@on_create_cancel");

    protected override void OnCreate()
    {
        base.OnCreate();
        createAccountButton.Clicked = OnCreateAccountButton;
        backToLoginButton.Clicked = authViewController.SwitchToSignInScreen;
        displayNameField.Submitted = _ => KeyboardFocus.Set(emailField.Object);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Client.AuthOnCreateFailure += OnCreateFailure;
        Client.AuthOnCreateCancel += OnCreateCancel;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Client.AuthOnCreateFailure -= OnCreateFailure;
        Client.AuthOnCreateCancel -= OnCreateCancel;
    }
}
