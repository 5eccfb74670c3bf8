using Encore.Engine;

namespace Encore.Game;

/// <summary>One tab of the store.</summary>
public class StoreTab : Component
{
    public delegate void OnBuyEvent();

    public OnBuyEvent? onBuy;
    public Action<int>? onBuyId;
    public SceneObject? contentItems;
    public StorePopup? storePopup;
}

public class StoreConsumables : StoreTab
{
    public void SetFirstItem(ProductObject product) { }
}

public class StoreFurniture : StoreTab;

public class StoreConsumablesItem : Component
{
    public void SetFree() { }
}
