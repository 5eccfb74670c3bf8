namespace Encore.Game;

/// <summary>The list of owned foods, to be dragged onto an idol.</summary>
public class PopUpQuickDisplayItems : ModalWithClosePopup
{
    public Action? onClose;

    public void Init(RiroInteractionController idol) { }

    public void Init(RiroIdleRequest idol, Action? FinishRequest) { }

    public void ClosePopUp() { }
}
