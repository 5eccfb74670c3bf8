/*
 * Registers the popups that ManagersTest opens, each under "Popups/" and its name. Declare only
 * hands over factories and has to run before the first popup is asked for. Modal builds those with
 * one button, Confirmation the one with two.
 */
using Encore.Engine;
using Encore.Game.Lingwell;

namespace Encore.Game.TestScenes;

/// <summary>The plain popups of the framework, as <see cref="ManagersTest"/> asks for them by name or by class.</summary>
internal static class TestPopups
{
    public const string Language = "LanguageModalPopup";

    public static void Declare()
    {
        Assets.Declare("Popups/" + Language, static () =>
            Modal(Language, new ModalPopup(), "Language", Kit.DropDown([""], 0).At(Place.Center(560, 112)).With(new LanguageDropdown())));
        // Named after the class, since ManagersTest asks for this one by class alone.
        Assets.Declare("Popups/" + nameof(ModalPopup), static () => Modal(nameof(ModalPopup), new ModalPopup(), "Alert", Message("A popup with one button.")));
        Assets.Declare("Popups/" + nameof(ModalWithClosePopup), static () => Modal(nameof(ModalWithClosePopup),
            new ModalWithClosePopup { _closeButton = Kit.Close().Get<Button>() }, "Popup", Message("A popup with a button and a cross.")));
        Assets.Declare("Popups/" + nameof(ConfirmationPopup), Confirmation);
    }

    private static SceneObject Message(string text) => Kit.Paragraph(text, TextStyles.Body.Centered()).Named("Message");

    private static SceneObject Modal(string name, ModalPopup popup, string title, SceneObject content)
    {
        // The card must hold its title at "Ribbon/Title": the lookup below uses ! and fails if
        // nothing is there.
        var card = Kit.ColumnCard(title, 1000, 36, content, Kit.Mint("OK").At(Place.Center(410, 112)).Part(out Button accept));
        // The cross is made along with the popup, before there is a card, so it is put on the card
        // here.
        if (popup is ModalWithClosePopup { _closeButton: { } close }) card.With(close.Object);
        (popup._title, popup._message, popup._acceptButton) = (card.Find("Ribbon/Title")!.Get<Label>(), content.Get<Label>(), accept);
        return PopupFrame.Declare(name, popup, card);
    }

    private static SceneObject Confirmation()
    {
        // ManagersTest.Confirm replaces the title, the empty message and both button texts before
        // it pushes the popup.
        var card = Question.Card("Confirmation", "", Kit.Cream("No").Part(out Button cancel), Kit.Mint("Yes").Part(out Button accept));
        return Question.Declare(nameof(ConfirmationPopup), new ConfirmationPopup(), card, accept, cancel);
    }
}
