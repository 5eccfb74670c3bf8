using Encore.Engine;

namespace Encore.Game;

/// <summary>The store. Its shelves are not built yet: it closes without a purchase.</summary>
public class StorePopup : ModalWithClosePopup
{
    public Action? onClose;
    public SceneObject? fadeBackground;

    public void SwitchToTab(int index) { }

    public void SwitchToIAPs() { }

    public void SwitchToClothes() { }

    public void SwitchToFood() { }

    public void SwitchToFurniture() { }

    public void ClosePopUp() => OnCloseButton();

    public override void OnCloseButton()
    {
        base.OnCloseButton();
        var closed = onClose;
        onClose = null;
        closed?.Invoke();
    }
}
