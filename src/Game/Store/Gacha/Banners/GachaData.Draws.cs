using Encore.Engine;

namespace Encore.Game;

// Which idols may come.
public partial class GachaData
{
    /// <summary>
    /// Who may come now, by chances. Whoever has everything makes room for the others, and where all have, for whoever is promised: nobody pays
    /// for the way there.
    /// </summary>
    internal List<GachaRiro> Candidates
    {
        get
        {
            var all = idolsGachaUnlockeables.FindAll(static entry => entry.probability > 0);
            if (all.FindAll(static entry => !entry.riro!.IsComplete) is { Count: > 0 } useful) return useful;
            return all.Count > 0 && PromisedBy(ZTGameManager.GachalDatabaseManager.CountersOf(this)) is { Count: > 0 } promised
                ? promised.ConvertAll(static idol => new GachaRiro { riro = idol, probability = 1 }) : all;
        }
    }

    /// <summary>Somebody who may come has something left to gain. Things are not asked.</summary>
    internal bool IsOfUse => idolsGachaUnlockeables.Count == 0 || Candidates.Exists(static entry => !entry.riro!.IsComplete);

    /// <summary>
    /// Of whom the guarantee brings one: whoever was announced, here or by an earlier banner, as long as she has something left to gain, and then
    /// the others. Empty if nobody has.
    /// </summary>
    /// <param name="counters">The banner's own.</param>
    internal List<RiroInventoryItemData> PromisedBy(GachalDatabaseManager.GachaSaveData? counters)
    {
        if (usesGarantee <= 0 || idolsGarantee.Count == 0) return [];
        var promised = idolsGarantee;
        if (!fromList)
        {
            if (fromType && idolsUnlockeables.FindAll(idol => idol.rarity == rarityType) is { Count: > 0 } ofType) promised = ofType;
            else if (counters?.Announced is { } announced) promised = [announced];
        }
        return promised.FindAll(static idol => !idol.IsComplete);
    }

    /// <summary>Draws one of the candidates by their chances; the answer is empty if there is none.</summary>
    public List<RiroInventoryItemData> GetRiroFromGacha()
    {
        var candidates = Candidates;
        var left = Chance.Range(0, candidates.Sum(static entry => entry.probability));
        GachaRiro? drawn = null;
        foreach (var entry in candidates)
        {
            // Rounding may leave a little over: the last one takes it.
            drawn = entry;
            if (left <= entry.probability) break;
            left -= entry.probability;
        }
        return drawn?.riro is { } idol ? [idol] : [];
    }

    /// <summary>Draws with weights that a curve gives to places in the list, or to rarities.</summary>
    public RiroInventoryItemData? GetRndRiroByCurve() => idolsUnlockeables.ElementAtOrDefault(WeightedDraw.Index(SetWeights()));

    private int[] SetWeights()
    {
        Log.Info("Set weightssss");
        if (probabilityCurve.Count == 0) return [];
        var curve = new AnimationCurve([.. probabilityCurve.Select(static point => new CurveKey(point.X, point.Y))]);
        return [.. idolsUnlockeables.Select((idol, index) =>
        {
            var share = Math.Clamp(curve.At(curveType == CurveType.ListElements ? index : (int)idol.rarity), 0, 1);
            var weight = (int)(MinProbabilty + share * (MaxProability - MinProbabilty));
            Log.Info(string.Create(SaveCulture.Instance, $"{idol.name} WEIGHT IS {weight}"));
            return weight;
        })];
    }
}
