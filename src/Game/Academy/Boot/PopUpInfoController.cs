using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The bubble with a short note and an icon. A note that comes while one is shown is dropped.</summary>
public class PopUpInfoController : Component
{
    public enum TypeInfo
    {
        Concert = 0,
        Consumable = 1,
        Decoration = 2,
        Furniture = 3,
        Shop = 4,
        Story = 5,
        Fame = 6,
        Coin = 7,
        Shard = 8,
        Ruzu = 9,
        DailyQuestsComplete = 10,
    }

    public Button? closeButton;

    public Button? CloseButton => closeButton;

    public virtual void ShowPopup(string key, Picture? sprite) { }

    public virtual void ShowPopUpSpriteIndex(string key, int typeInfo, float seconds) { }

    public virtual void ClearText() { }

    public virtual void SetText(string key) { }

    public virtual void HidePopup() { }

    public void SetFront() { }
}
