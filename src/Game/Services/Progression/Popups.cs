namespace Encore.Game;

// Screens that the academy opens and that are not built yet.

public class ProgressPassPopup : ModalWithClosePopup
{
    public void SwitchToEnd() { }
}

public class RiroPopup : ModalWithClosePopup
{
    public void SetData(RiroData idol, RiroInventoryItemData? entry) { }
}

public class EditVizevazPopup : ModalWithClosePopup
{
    public void SetVizevaz(VizevazData academy) { }
}
