using Encore.Engine;

namespace Encore.Game;

/// <summary>The card of something on a restocking shelf.</summary>
public abstract class NItemStoreControllerBase : StoreCard
{
    protected NStoreControllerBase? controller;

    public NStoreItemBase? Model { get; private set; }

    public virtual void Setup(NStoreItemBase model, NStoreControllerBase controller) => (Model, this.controller) = (model, controller);
}

/// <summary>A bargain.</summary>
public class NItemStoreController : NItemStoreControllerBase
{
    private const float PictureSize = 170;

    /// <summary>Holds the picture.</summary>
    public SceneObject itemImage { get; } = new("Thing") { Layout = Place.Center(PictureSize, PictureSize) };

    protected override StorePopup Popup => ((NStoreController)controller!).Popup;

    public override void Setup(NStoreItemBase model, NStoreControllerBase controller)
    {
        base.Setup(model, controller);
        Show(null, (ProductObject)model.Item, controller.store, model.IsSold || model.InventoryItem is null);
        itemImage.Children.RemoveAll();
        if (model.InventoryItem is { } item) itemImage.Children.Add(ItemPicture.Declare(item, PictureSize));
    }

    public override void Purchase() => OnBuy();

    public virtual void OnBuy()
    {
        if (isSold || !TryBuy(() => Model!.OnBuy(controller!, 1))) return;
        controller!.OnBuyItem(Model!);
        SetSold(true);
        Celebrate();
    }
}
