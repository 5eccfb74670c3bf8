using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>What the previews of sets are filled with.</summary>
internal static class PreviewCells
{
    private const float Crowd = 20;

    /// <summary>So many pieces of furniture, and of food, as there is room for.</summary>
    public static void ShowThings(GachaData banner, int most, Template cell, SceneObject parent)
    {
        foreach (var thing in banner.furnitureUnlockeables.Concat<InventoryItemData>(banner.consumablesUnlockeables).Take(most)) cell.Instantiate<ItemCard>(parent).Show(thing);
    }

    public static void ShowCurrencies(GachaData banner, Template row, SceneObject parent)
    {
        foreach (var reward in banner.CurrencyRewards) row.Instantiate<CurrencyItemController>(parent).SetCurrencyReward(reward.CurrencyType, reward.value);
    }

    /// <summary>The more pieces, the closer they stand.</summary>
    public static Vector2 GapFor(GachaData banner, float loose, float tight) =>
        new(float.Lerp(loose, tight, Math.Min(banner.furnitureUnlockeables.Count / Crowd, 1)), 40);
}
