/*
 * Leads the player to the policy by one of two ways, chosen by whether Address is empty. With an
 * address the way goes out through GoToWebsite; without one, Card builds a list of what is kept,
 * shown as a popup by Open or as a screen of its own by Link.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The privacy policy: a web page, or while there is none, a card that says what is kept where.</summary>
internal static class PrivacyPolicy
{
    public const string PopupName = "Policy_Popup";

    /// <summary>
    /// Empty if there is no setup data or it names no policy; the callers test the length.
    /// </summary>
    public static string Address => BasicSetupData.Current?.privacyPolicy ?? "";

    public static void Open()
    {
        if (Address.Length > 0) GoToWebsite.Leave(Address);
        else Zevra.PopUp?.PushPopup<ModalWithClosePopup>(PopupName);
    }

    public static SceneObject Declare()
    {
        // The card hands out its close button, because each frame closes in its own way: the popup
        // through its component, the lone screen by removing itself.
        var card = Card(out var close);
        return PopupFrame.Declare(PopupName, new ModalWithClosePopup { _closeButton = close }, card);
    }

    /// <summary>The link on the start picture, which has no popups.</summary>
    public static SceneObject Link() => Address.Length > 0 ? Kit.WebLink("Region_PolicyLink", Address) : Kit.Link("@Privacy_Kept", ShowAlone);

    private static void ShowAlone()
    {
        // Declared before it is assigned, since Leave captures it and is itself passed to the call
        // that makes the screen.
        SceneObject? screen = null;
        screen = Scenes.Current.Add(FrontScreen.Declare(PopupName, order: 0, Leave, Card(out var close)));
        close.Clicked = Leave;

        void Leave() => screen?.Remove();
    }

    /// <summary>
    /// The account row depends on the settings: with an empty accountServer it shows the text for
    /// accounts without a server.
    /// </summary>
    private static SceneObject Card(out Button close) => Kit.ColumnCard("@Privacy_Kept", 1240, 12,
        Kit.Close().Part(out close),
        Row("inventory", "@Region_Save", "@Kept_Save"),
        Row("quests", "@Privacy_Counts", "@Kept_Counts"),
        Row("account", "@Settings_Account", ServiceSettings.Current.accountServer.Length == 0 ? "@Kept_Account" : "@Kept_AccountServer"),
        Row("folder", "@Kept_FolderTitle", "@Kept_Folder"),
        Kit.Paragraph(Localization.GetFormat("Kept_Where", OutsideText.Plain(Storage.User.Root, 160)), TextStyles.Quiet.Centered()));

    private static SceneObject Row(string icon, string title, string text) => Kit.Plate(
        Kit.Icon(icon, 72),
        Kit.Column(0, Kit.Paragraph(title, TextStyles.Strong), Kit.Paragraph(text, TextStyles.Small)).At(Place.Fill()))
        .With(new Row { Gap = 22, Padding = new(24, 14, 24, 24) }).At(Place.TopStrip(0, 0));
}
