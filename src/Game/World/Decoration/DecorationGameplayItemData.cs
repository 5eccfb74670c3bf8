using Encore.Engine;

namespace Encore.Game.Kestrow.DecorationFramework;

/// <summary>An item of the catalogue that brings an object of its own, not one made from a drawing of furniture.</summary>
public class DecorationGameplayItemData : DecorationItemData
{
    public string itemControllerPrefabPathInResources = "";
    public Picture? icon;

    private DecorationGameplayItemController? runtimeCachedItemController;

    public override Picture Icon => icon ?? Kit.IconPicture("decorate");

    /// <summary>The controller on the item's template; null if there is no such template.</summary>
    public DecorationGameplayItemController? ItemController =>
        runtimeCachedItemController ??= Assets.Find<Template>(itemControllerPrefabPathInResources)?.Get<DecorationGameplayItemController>();
}

public class DecorationGameplayItemController : Component
{
    public DecorationGameplayItemData? itemData;

    public DecorationGameplayItemData? ItemData => itemData;
}
