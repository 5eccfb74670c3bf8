using Encore.Engine;

namespace Encore.Game;

/// <summary>The idols whom an academy can have.</summary>
public class RiroDatabaseManager() : IdolCatalogue("Idols")
{
    /// <summary>A reward of the progress pass: somebody new as long as there is anybody, then whoever can use a copy; celebrities from the second level on.</summary>
    public ProductObject? GetRandomRiroUnlocked()
    {
        var owned = ZTGameManager.UserIdolsManager.MyIdols;
        var level = ZTGameManager.ProgressPassManager.PassLevel + 1;
        var ownsAll = owned.Count >= productIdols.Count;
        var candidates = productIdols.Where(p => MayCome(p, level) && (ownsAll ? p.GetInventoryItem() is { IsComplete: false } : !owned.Exists(i => i.id == p.inventoryId))).ToList();
        Log.Info($"COUNT IDOLS {owned.Count} PRODUCTS{productIdols.Count}");
        if (!ownsAll) candidates.ForEach(static p => Log.Info($"NO FOUND RIRO {p.inventoryId}"));
        // Nobody may be left at a low level: then anybody will do.
        return Draw(candidates) ?? Draw(productIdols);
    }

    private static bool MayCome(ProductObject product, int level) => RarityOf(product) switch
    {
        Rarity.Rare => level >= 1,
        Rarity.Celeb => level >= 2,
        _ => true,
    };
}
