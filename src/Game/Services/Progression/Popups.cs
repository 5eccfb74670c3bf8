namespace Encore.Game;

// Screens that the academy opens and that are not built yet.

public class ProgressPassPopup : ModalWithClosePopup
{
    public void SwitchToEnd() { }
}
