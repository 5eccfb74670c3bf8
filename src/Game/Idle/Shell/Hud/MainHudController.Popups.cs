namespace Encore.Game.DadaZererazo;

public partial class MainHudController
{
    /// <summary>Opens a popup; null when there is none of that name.</summary>
    public ModalWithClosePopup? CallModalPopupWithName(string name) => CallModalPopupWithName<ModalWithClosePopup>(name);

    public T? CallModalPopupWithName<T>(string name) where T : ModalWithClosePopup
    {
        var popup = Zevra.PopUp?.GetPopup<T>(name);
        PopUpInteraction(popup);
        return popup;
    }

    /// <summary>Shows a popup that the caller fetched itself. Both its buttons take it away again.</summary>
    public void PopUpInteraction(ModalWithClosePopup? popup)
    {
        if (popup is null || Zevra.PopUp is not { } stack) return;
        DisableInteraction();
        // It would lie over the popup.
        InfoNoteController.HidePopup();
        popup.SetOnAccept(stack.PopNavigationItem);
        popup.SetonClose(stack.PopNavigationItem);
        stack.PushNavigationItem(popup);
    }

    public void OpenRiroStore() => IdleStorePopup.Show(IdleStorePopup.AuditionsPage);

    /// <param name="tab">Not asked: the list opens on the lasting upgrades while one of them is news.</param>
    public void OpenChecklist(int tab = 0)
    {
        CallModalPopupWithName<CheckListUpgradesPopup>("ConcertUpgradesPopup")?.SetList(ZTGameManager.UpgradesManager.OpenPermanent ? 1 : 0);
        ZTButtonUpgrade?.EnableAlert(false);
    }

    public void OpenSettings() => CallModalPopupWithName("SettingsPopup");

    public void OpenMap() => CallModalPopupWithName(MapPopup.PopupName);
}
