/*
 * Declares the account popup, a column card with three panels that are all built switched off.
 * Declare makes the AuthViewController first, since the builders pass it on to views and links,
 * and each finished panel is stored in it. Register and Login collect their controls through out
 * variables and hand them to RegisterView and LoginView, which sit on the panels themselves. After
 * that AuthViewController decides which panel is active. The small layout helpers at the end keep
 * fields, buttons and error lines alike across the forms.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The account screen: one card that shows the form to register, the form to sign in, or the cloud copy.</summary>
internal static partial class AccountScreen
{
    /// <summary>
    /// The popup is declared under this name, Open pushes it by the same name, and CloudNews
    /// compares the top screen with it.
    /// </summary>
    public const string Name = "Account_Popup";

    /// <summary>
    /// In the card's own units; buttons get this height through Wide.
    /// </summary>
    private const float ButtonHeight = 104;

    public static SceneObject Declare()
    {
        // Its three panel fields are filled while the card's content is built, before the
        // component joins the card, so its OnEnable finds them set.
        var panels = new AuthViewController();
        var card = Kit.ColumnCard("@Settings_Account", 1320, 0,
            Kit.Close().Part(out Button close),
            panels.registerView = Register(panels).Off(),
            panels.signInView = Login(panels).Off(),
            panels.cloudDataView = Cloud(panels, out var cloud).Off());
        card.Get<Column>()!.Padding = new(56, 92, 56, 64);
        // On the card: it must hear of a sign-in while a form is on show.
        return PopupFrame.Declare(Name, new ModalWithClosePopup { _closeButton = close }, card.With(cloud, panels));
    }

    /// <summary>
    /// Registering asks for a name of up to 40 characters. The address limit of 254 is the same as
    /// in Login, so an address that fits here can also be typed there.
    /// </summary>
    private static SceneObject Register(AuthViewController panels)
    {
        var form = Half(
            Heading("@Account_New"),
            Field("Account_Name", 40).Part(out TextField name),
            Field("Account_Email", 254).Part(out TextField email),
            Password("Account_NewPassword").Part(out TextField password),
            Error(out var error),
            Wide(Kit.Mint("@Account_Create")).Part(out Button create),
            Kit.Link("@Account_ToLogin").Part(out Button back));
        // The folder button is handed over as loginWithGoogleButton: AccountForm ties it to
        // SignInWithGoogle, whatever its caption says.
        return Halves("Register", form, Others(out var others, out var folder, out var guest)).With(new RegisterView
        {
            authViewController = panels,
            errorMessage = error,
            displayNameField = name,
            emailField = email,
            passwordField = password,
            createAccountButton = create,
            backToLoginButton = back,
            rrssButtons = others,
            loginWithGoogleButton = folder,
            loginAsGuestButton = guest,
        });
    }

    private static SceneObject Login(AuthViewController panels)
    {
        // The "Letter" paragraph starts switched off and empty, and goes to the view as passMsg;
        // nothing in this builder shows it.
        var form = Half(
            Heading("@Account_Welcome"),
            Field("Account_Email", 254).Part(out TextField email),
            Password("Account_Password").Part(out TextField password),
            Kit.Paragraph("", TextStyles.Small with { Color = Palette.DeepMint }).Named("Letter").Off().As(out var letter),
            Error(out var error),
            Wide(Kit.Mint("@Account_SignIn")).Part(out Button login),
            Kit.Link("@Account_Forgot").Part(out Button recover),
            Kit.Link("@Account_ToRegister", panels.SwitchToSignUpScreen));
        // This view is given no AuthViewController, because the link to the registration form
        // already carries the switch as its click.
        return Halves("Login", form, Others(out var others, out var folder, out var guest)).With(new LoginView
        {
            errorMessage = error,
            emailField = email,
            passwordField = password,
            loginButton = login,
            recoverPassButton = recover,
            passMsg = letter,
            rrssButtons = others,
            loginWithGoogleButton = folder,
            loginAsGuestButton = guest,
        });
    }

    /// <summary>The ways in that need no address.</summary>
    private static SceneObject Others(out SceneObject buttons, out Button folder, out Button guest) => Half(
        Kit.Plate(
            Kit.Icon("cloud", 112),
            Kit.Paragraph("@Account_Why", TextStyles.Strong.Centered()),
            Kit.Paragraph(ServiceSettings.Current.accountServer.Length == 0 ? "@Account_WhereLocal" : "@Account_WhereServer", TextStyles.Quiet.Centered()))
            .With(new Column { Gap = 10, Padding = new(30, 22, 30, 36) }).At(Place.TopStrip(0, 0)),
        buttons = Half(
            Wide(Kit.Cream("@Account_UseFolder", icon: "folder")).Part(out folder),
            Wide(Kit.Cream("@Account_Guest", icon: "guest")).Part(out guest)));

    /// <summary>Side by side in a wide window, one below the other in a tall one.</summary>
    internal static SceneObject Halves(string name, SceneObject first, SceneObject second, float gap = 36) =>
        new SceneObject(name) { Layout = Place.TopStrip(0, 0), Components = { new RowOrColumn { Gap = gap } } }.With(first, second);

    /// <summary>
    /// Items in a half stand 12 apart, while Halves keeps the two halves 36 apart unless told
    /// otherwise, as Cloud does with 24.
    /// </summary>
    private static SceneObject Half(params ReadOnlySpan<SceneObject> content) => Kit.Column(12, content).At(Place.TopStrip(0, 0));

    private static SceneObject Heading(string text) => Kit.Text(text, TextStyles.Heading.Centered()).At(Place.TopStrip(0, 52));

    internal static SceneObject Wide(SceneObject button) => button.At(Place.TopStrip(0, ButtonHeight));

    /// <summary>
    /// The key serves twice: its text is looked up once, while the field is built, and the key
    /// itself becomes the object's name.
    /// </summary>
    internal static SceneObject Field(string hint, int limit) => Kit.Field("", Localization.Get(hint), limit).Named(hint).At(Place.TopStrip(0, 88));

    internal static SceneObject Password(string hint) => Kit.Password(Localization.Get(hint)).Named(hint).At(Place.TopStrip(0, 88));

    /// <summary>Enter in a form's last field presses its button. The field keeps the keyboard, for another try.</summary>
    internal static void SendWithEnter(TextField field, Button button) => field.Submitted = _ =>
    {
        // Focus is set before the click, so if the click moves the focus elsewhere, that later
        // choice stands.
        KeyboardFocus.Set(field.Object);
        button.Click();
    };

    /// <summary>Keeps room for two lines, so that the button below does not move from under the pointer.</summary>
    internal static SceneObject Error(out Label label) => new SceneObject("Error")
    {
        Layout = Place.TopStrip(0, 0),
        Components = { new Column { Pack = Pack.Center, Smallest = new(0, 68) } },
    }.With(Kit.Paragraph("", (TextStyles.Small with { Color = Palette.DeepPink }).Centered()).Part(out label));
}
