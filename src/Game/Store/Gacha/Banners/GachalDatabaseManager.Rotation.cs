using Encore.Engine;

namespace Encore.Game;

// How banners come to the store and give way to others. There is one of each kind: furniture, and one for each way to pay.
public partial class GachalDatabaseManager
{
    /// <summary>Finds out which banners may come. A pack opens its banner, but closes one of furniture.</summary>
    public void CheckGachasUnlock()
    {
        adGachas.Clear();
        freeGachas.Clear();
        premiumGachas.Clear();
        gachasFurnitues.Clear();
        foreach (var banner in rewards)
            if (!banner.IsFurniture && (banner.gachaInventory is not { } pack || pack.GetAmount() > 0)) PoolOf(banner)?.Add(banner.id);
        foreach (var banner in extraFurnitureGachas)
            if (banner.IsFurniture && (banner.gachaInventory is not { } pack || pack.GetAmount() <= 0)) gachasFurnitues.Add(banner.id);
    }

    /// <summary>Sees to it that a banner of each kind is on show.</summary>
    public void UpdateGachas()
    {
        CheckGachasUnlock();
        currenGachas.Clear();
        foreach (var entry in gachaSaveData.gachas) entry.CorrectDate(TimeSpan.FromMinutes(getGachaById(entry.ID)?.durationInMinutes ?? 0));
        foreach (var entry in gachaPremiumSaveData.gachas.ToArray())
            if (entry.CorrectDate(TimeSpan.FromHours(ReloadTimeForIdols))) SavePremiumGacha();
        var shown = new HashSet<List<string>>();
        foreach (var entry in gachaSaveData.gachas.ToArray())
        {
            if (getGachaById(entry.ID) is not { } banner || PoolOf(banner) is not { } pool) continue;
            if (!shown.Add(pool) && banner.IsFurniture) gachaSaveData.gachas.RemoveAll(e => e.ID == entry.ID);
        }
        foreach (var pool in (ReadOnlySpan<List<string>>)[gachasFurnitues, adGachas, premiumGachas, freeGachas])
            if (pool.Count > 0 && !shown.Contains(pool)) Add(Chance.Pick(pool));
        // A pack whose arrival was cut short brings its banner late.
        foreach (var banner in rewards)
            if (PoolOf(banner) is null && banner.gachaInventory?.GetAmount() > 0 && !gachaSaveData.gachas.Exists(entry => entry.ID == banner.id)) Add(banner.id);
        SaveGacha();
    }

    /// <summary>Puts another banner of the same kind in the place of one, or the same one anew if there is no other.</summary>
    /// <returns>The banner, or null if none of its kind may come.</returns>
    public GachaData? RotateGachaType(GachaData gacha)
    {
        CheckGachasUnlock();
        if (PoolOf(gacha) is not { Count: > 0 } pool) return null;
        if (pool.Count > 1) pool.Remove(gacha.id);
        var next = Replace(gacha.id, Chance.Pick(pool));
        currenGachas.Clear();
        SaveGacha();
        return getGachaById(next.ID);
    }

    /// <summary>For developers: rolls the banners that are paid with videos, shards or for furniture.</summary>
    public void RotateGacha()
    {
        CheckGachasUnlock();
        foreach (var entry in gachaSaveData.gachas)
        {
            if (adGachas.Count + gachasFurnitues.Count + premiumGachas.Count <= maxGachasInStore) break;
            adGachas.Remove(entry.ID);
            premiumGachas.Remove(entry.ID);
            if (gachasFurnitues.Count > 1) gachasFurnitues.Remove(entry.ID);
        }
        gachaSaveData.gachas.Clear();
        currenGachas.Clear();
        foreach (var pool in (ReadOnlySpan<List<string>>)[adGachas, premiumGachas, gachasFurnitues])
            if (pool.Count > 0) Add(Chance.Pick(pool));
        SaveGacha();
    }

    /// <summary>Shows the banner of a pack that the player has been given, in place of another one of its kind.</summary>
    public void FindGachaPack(GachaData? gacha)
    {
        if (gacha is null)
        {
            Log.Warning("GACHA IS NULL");
            return;
        }
        if (Array.Find(rewards, banner => banner.id == gacha.id) is not { } granted)
        {
            Log.Info("FIND NEW GACHA FAIL");
            return;
        }
        currenGachas.Clear();
        var entries = gachaSaveData.gachas;
        if (entries.Exists(entry => entry.ID == granted.id)) return;
        if (PoolOf(granted) is { } kind && entries.Find(entry => getGachaById(entry.ID) is { } banner && PoolOf(banner) == kind) is { } old)
            Replace(old.ID, granted.id);
        else Add(granted.id);
        SaveGacha();
    }

    /// <summary>For developers: as if the pack of <see cref="testFind"/> had come.</summary>
    public void CheckFind() => FindGachaPack(testFind);

    /// <summary>Candidates of the banner's kind. Those for coins and premium ones come only by their packs.</summary>
    private List<string>? PoolOf(GachaData banner) => banner switch
    {
        { IsFurniture: true } => gachasFurnitues,
        { type: GachaType.Shards } => premiumGachas,
        { type: GachaType.Free } => freeGachas,
        { type: GachaType.Ad } => adGachas,
        _ => null,
    };

    /// <summary>Puts a banner in the place of another. Whoever was promised there still comes, and no later than before.</summary>
    private GachaSaveData Replace(string old, string id)
    {
        var before = gachaSaveData.gachas.Find(entry => entry.ID == old);
        gachaSaveData.gachas.RemoveAll(entry => entry.ID == old);
        var next = Add(id);
        if (before is not { TotalUses: > 0 and var pulls } || getGachaById(old) is not { usesGarantee: > 0 and var goal }) return next;
        // A count of 0 would say that nobody has drawn yet, and the banner after this one would forget the promise.
        next.TotalUses = Math.Max(1, getGachaById(id)!.usesGarantee - (goal - pulls));
        next.GuaranteeRiro = before.GuaranteeRiro;
        return next;
    }

    /// <summary>The banner stays for its time, which begins now.</summary>
    private GachaSaveData Add(string id)
    {
        var entry = new GachaSaveData(id, 0) { DateReload = NTimeManager.CurrentTime.AddMinutes(getGachaById(id)!.durationInMinutes) };
        gachaSaveData.gachas.Add(entry);
        return entry;
    }
}
