/*
 * Builds the panel for a signed-in player and the settings row that opens the account screen.
 * Cloud lays out the controls and hands them to a CloudDataView, which later fills in the texts
 * and attaches the clicks. Door pairs its button with an AccountDoor component, which redraws the
 * row's icon and words on each change of the cloud state, the privacy answers or the language.
 */
using Encore.Engine;

namespace Encore.Game;

// The panel of a player who is signed in.
internal static partial class AccountScreen
{
    /// <summary>
    /// The view comes back through an out parameter because it is not put on this panel: Declare
    /// adds it to the card, so that it runs even while this panel is off.
    /// </summary>
    private static SceneObject Cloud(AuthViewController panels, out CloudDataView view)
    {
        var who = Kit.Plate(
            Kit.Icon("account", 84).At(Place.Left(24, 84, 84, 4)).Part(out Image portrait),
            Kit.Text("", TextStyles.Heading with { Size = 30 }).At(Place.TopStrip(16, 44, 128, 24)).Part(out Label user),
            Kit.Text("", TextStyles.Quiet).At(Place.TopStrip(60, 40, 128, 24)).Part(out Label place)).At(Place.TopStrip(0, 128));
        // Starts empty; CloudDataView.ShowCurrentItems fills it anew at each update.
        var rows = Kit.Plate().With(new Column { Padding = new(14, 14, 14, 26) }).At(Place.TopStrip(0, 0));
        var buttons = Half(
            Wide(Kit.Mint("@Cloud_SaveNow", icon: "cloud-up")).Part(out Button upload),
            Wide(Kit.Cream("@Account_UseFolder", icon: "folder")).Part(out Button folder),
            Wide(Kit.Cream("@Account_AddEmail", icon: "mail")).Part(out Button email),
            Wide(Kit.Cream("@Account_SignOut", icon: "sign-out")).Part(out Button logout));
        var status = new SceneObject("Status")
        {
            Layout = Place.TopStrip(0, 0),
            Components = { new Panel { CornerRadius = 28 }.As(out var light), new Row { Gap = 18, Padding = new(22, 12, 24, 14), Smallest = new(0, 100) } },
            Children =
            {
                Kit.Icon("cloud", 72).With(new Spinner()).Part(out Image sign),
                Kit.Paragraph("").At(new RectLayout { AnchorMin = new(0, 0.5f), AnchorMax = new(1, 0.5f) }).Part(out Label words),
            },
        };
        var deletes = Kit.Row(60,
            Kit.Link("@Cloud_DeleteCopy").Part(out Button deleteCopy),
            Kit.Link("@Account_Delete").Part(out Button deleteUser)).At(Place.TopStrip(0, 60));
        view = new CloudDataView
        {
            authViewController = panels,
            portrait = portrait,
            userID = user,
            place = place,
            content = rows,
            status = new StatusLine { Light = light, Sign = sign, Words = words },
            uploadSave = upload,
            folderButton = folder,
            emailButton = email,
            logoutButton = logout,
            deleteAccount = deleteCopy,
            deleteUserButton = deleteUser,
        };
        return Half(status, Halves("Halves", Half(who, rows), buttons, 24), deletes).Named("Cloud");
    }

    /// <summary>The row of the settings that leads here, with a word on the cloud copy.</summary>
    public static SceneObject Door()
    {
        var door = Kit.MenuButton("account", "@Settings_Account", Open, " ", textSize: 30).Named("Account").At(Place.TopStrip(0, 112));
        // Relies on the button having a descendant named "Value"; without one, building the row
        // fails here.
        var value = door.FindDeep("Value")!;
        var sign = Kit.Icon("cloud", 64).With(new Spinner());
        value.Parent!.Children.Add(sign);
        // The sign was appended last, so it takes over the label's index to stand before the
        // words. With the label at 1 and the sign at 2, they change places.
        sign.SiblingIndex = value.SiblingIndex;
        // AccountDoor sits on this outer row and not on the door itself. Show switches the door
        // off for a minor, and a component on it would then be disabled, drop its events and never
        // bring the door back.
        return new SceneObject("AccountRow")
        {
            Layout = Place.TopStrip(0, 0),
            Components = { new Column(), new AccountDoor { Door = door, Sign = sign.Get<Image>()!, Words = value.Get<Label>()! } },
            Children = { door },
        };
    }

    private static void Open()
    {
        // While the manager is still starting, the popup opens although firebaseAuth is null. Only
        // a finished start without it leads to the notice.
        if (FirebaseManager.firebaseAuth is null && !FirebaseManager.Instance.IsStarting) Question.Tell("@Settings_Account", "@Account_NextStart");
        else Zevra.PopUp?.PushPopup<ModalWithClosePopup>(Name);
    }

    private sealed class AccountDoor : LocalizedComponent
    {
        public required SceneObject Door { get; init; }
        public required Image Sign { get; init; }
        public required Label Words { get; init; }

        public override void OnLocalize() => Show();

        protected override void OnEnable()
        {
            base.OnEnable();
            CCPA.Changed += Show;
            CloudManager.OnStateChanged += Show;
            // Changes raised while the row was disabled were not heard, so it catches up here.
            Show();
        }

        protected override void OnDisable()
        {
            base.OnDisable();
            CCPA.Changed -= Show;
            CloudManager.OnStateChanged -= Show;
        }

        private void Show()
        {
            Door.Active = !CCPA.isMinor();
            // A hidden row needs no words: the change that makes it visible again comes through
            // Show too.
            if (!Door.Active) return;
            Sign.Picture = Kit.IconPicture(CloudWords.Icon(CloudManager.Instance.State));
            Words.Text = CloudWords.Brief(CloudManager.Instance);
        }
    }
}
