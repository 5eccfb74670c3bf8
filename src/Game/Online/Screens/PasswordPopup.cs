using Encore.Engine;

namespace Encore.Game;

/// <summary>Asks for a password, and for an address unless that is known. It stays, with the reason, until the backend has taken them.</summary>
public sealed class PasswordPopup : FormPopup
{
    public const string PopupName = "Password_Popup";

    public delegate void Request(string email, string password, Action done);

    public required TextField emailField, passwordField;

    private Request? request;

    /// <param name="purpose">Its texts have the keys "Password_PURPOSE_Title" and "…_Text".</param>
    /// <param name="email">Null has it asked for.</param>
    /// <param name="request">Sends what was typed. A failure comes as an event of the backend's client.</param>
    /// <param name="closed">Runs when the popup has gone, however that came.</param>
    public static void Ask(string purpose, string? email, Request request, Action? closed = null) => Zevra.PopUp?.PresentPopup<PasswordPopup>(PopupName, popup =>
    {
        popup.request = request;
        popup.Closed = closed;
        popup.title!.Text = $"@Password_{purpose}_Title";
        popup.message!.Text = Localization.GetFormat($"Password_{purpose}_Text", OutsideText.Plain(email));
        popup.emailField.Text = email ?? "";
        popup.emailField.Object.Active = email is null;
        popup.FirstField = email is null ? popup.emailField : popup.passwordField;
    });

    internal static SceneObject Declare()
    {
        var card = Kit.ColumnCard(" ", 900, 14,
            Kit.Close().Part(out Button close),
            Kit.Paragraph("", TextStyles.Body.Centered()).Part(out Label text),
            AccountScreen.Field("Account_Email", 254).Part(out TextField email),
            AccountScreen.Password("Account_Password").Part(out TextField password),
            AccountScreen.Error(out var error),
            Kit.Mint("@Button_OK").At(Place.Center(360, 112)).Part(out Button send));
        email.Submitted = _ => KeyboardFocus.Set(password.Object);
        AccountScreen.SendWithEnter(password, send);
        return PopupFrame.Declare(PopupName, new PasswordPopup
        {
            _title = card.Find("Ribbon/Title")!.Get<Label>(),
            _message = text,
            _closeButton = close,
            emailField = email,
            passwordField = password,
            errorMessage = error,
            sendButton = send,
        }, card);
    }

    protected override void Send()
    {
        if (AccountForm.ObjectionTo(emailField.Text, passwordField.Text) is { } objection) Fail("@" + objection);
        else request?.Invoke(emailField.Text, passwordField.Text, Succeed);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        FirebaseManager.Instance.AuthOnSignInFailure += OnFailure;
        FirebaseManager.Instance.AuthOnSignInCancel += OnFailure;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        FirebaseManager.Instance.AuthOnSignInFailure -= OnFailure;
        FirebaseManager.Instance.AuthOnSignInCancel -= OnFailure;
    }

    /// <summary>Only the answer to what was sent from here: the refusal that has opened the popup is no fault of the player's.</summary>
    private void OnFailure(object? sender, EventArgs e)
    {
        if (!sendButton.Interactable) Fail(AccountForm.Reason("on_login_failed"));
    }
}
