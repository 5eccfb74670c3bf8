/*
 * Opens the framework's popups to try the stack behind Zevra.PopUp. Push and Confirm set the
 * callbacks of a popup and put it on the stack; where GetPopup finds none, the method ends without
 * a word. Accepting leads along a chain: OnConfirmationAccept opens a modal, its button calls
 * OnModalConfirm, and either answer there closes everything.
 */
using static Encore.Game.TestScenes.TestPage;

namespace Encore.Game.TestScenes;

// The stack of popups.
public sealed partial class ManagersTest
{
    private const string Filler = "Lorem ipsum dolor sit amet, consectetur adipiscing elit, sed do eiusmod tempor incididunt ut labore et dolore magna aliqua. ";

    /// <summary>
    /// Needs Zevra.PopUp to be set before a button is pressed; the ! does not check it at run time.
    /// </summary>
    private static PopupNavigationController Popups => Zevra.PopUp!;

    public void OpenSimpleAlert()
    {
        if (Popups.GetPopup<ModalPopup>(TestPopups.Language) is not { } alert) return;
        alert.SetOpenCloseCallbacks(static () => Say("On Alert Opened"), static () => Say("On Alert Closed"));
        Push(alert, OnAlertButtonPressed);
    }

    public void OpenAlertByName(string name)
    {
        if (Popups.GetPopup<ModalPopup>(name) is { } alert) Push(alert, OnAlertButtonPressed);
    }

    public void OpenGeneralPopup(string popupname) => Popups.PushPopup<ModalWithClosePopup>(popupname);

    public void OnAlertButtonPressed() => Popups.PopNavigationItem();

    public void OpenConfirmAlert() => Confirm("Anuncio", "¿Quieres ver un anuncio?", ("Yes", OnConfirmationAccept), ("No", OnConfirmationCancel));

    /// <summary>
    /// Shows the store's country as the message. The answers are those of OpenConfirmAlert, so Yes
    /// leads on to the modal here too.
    /// </summary>
    public void GetCountry() => Confirm("Pais", StoreContryDetection.GetISOStoreCountry(), ("Yes", OnConfirmationAccept), ("No", OnConfirmationCancel));

    public void OnConfirmationCancel()
    {
        Say("Confirmation Cancel");
        Popups.PopNavigationItem();
    }

    public void OnConfirmationAccept()
    {
        // Nothing is popped on this path, unlike on cancel: the modal is pushed while the
        // confirmation is still on the stack.
        if (Popups.GetPopup<ModalPopup>() is not { } modal) return;
        (modal.title!.Text, modal.message!.Text) = ("Modal Dialog", Filler);
        modal.SetOpenCloseCallbacks(static () => Say("Modal on Open"), static () => Say("Modal on Close"));
        Push(modal, OnModalConfirm);
    }

    /// <summary>
    /// Both answers use CloseAll, since a single pop would leave the earlier popups open.
    /// </summary>
    public void OnModalConfirm() => Confirm("From Resources", "Item dinamicaly instantiated from resources", ("OK", Popups.CloseAll), ("Buuu", Popups.CloseAll));

    private static void Push(ModalPopup popup, NavigationItem.OpenCloseEvent accepted)
    {
        // Set before the push, so that the button has its action by the time the popup shows.
        popup.SetOnAccept(accepted);
        Popups.PushNavigationItem(popup);
    }

    private static void Confirm(string title, string message, (string Text, NavigationItem.OpenCloseEvent Pressed) accept, (string Text, NavigationItem.OpenCloseEvent Pressed) cancel)
    {
        if (Popups.GetPopup<ConfirmationPopup>() is not { } popup) return;
        (popup.title!.Text, popup.message!.Text, popup.acceptTitle!.Text, popup.cancelTitle!.Text) = (title, message, accept.Text, cancel.Text);
        // Clears what an earlier use may have left, in case GetPopup hands out the same popup
        // again.
        popup.SetOpenCloseCallbacks(null, null);
        popup.SetOnAccept(accept.Pressed);
        popup.SetOnCancel(cancel.Pressed);
        Popups.PushNavigationItem(popup);
    }
}
