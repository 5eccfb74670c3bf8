using Encore.Engine;
using static Encore.Game.GachalDatabaseManager.GachaSaveData;

namespace Encore.Game;

// Two offers that change every other hour: the set of another season, and an idol that the player lacks.
public partial class GachalDatabaseManager
{
    private IEnumerator<Wait> GeneratePremiumBanners()
    {
        yield return Wait.Until(static () => ZTGameManager.Instance is { userIdolsManager: { } idols } && idols.MyIdols.Count > 0);
        if (!gachaPremiumSaveData.gachas.Exists(static entry => entry.premiumType == PremiumType.Season)) GeneratePremiumSeason(null);
        if (!gachaPremiumSaveData.gachas.Exists(static entry => entry.premiumType == PremiumType.Ruzu)) GeneratePremiumRiro(null);
        SavePremiumGacha();
    }

    /// <summary>Puts another offer of the same kind in the place of one. The caller saves.</summary>
    public GachaData? RotatePremium(GachaSaveData entry) => entry.premiumType switch
    {
        PremiumType.Ruzu => GeneratePremiumRiro(entry),
        PremiumType.Season => GeneratePremiumSeason(entry),
        _ => null,
    };

    public GachaData? GeneratePremiumSeason(GachaSaveData? current)
    {
        var seasons = ZTGameManager.SeasonsManager;
        var candidates = seasons.DecoPackCalendar.Where((_, month) => month != seasons.currentMonth).SelectMany(static month => month.DecoPacks);
        return Replace(current, [.. candidates], PremiumType.Season);
    }

    public GachaData? GeneratePremiumRiro(GachaSaveData? current)
    {
        var owned = ZTGameManager.UserIdolsManager.MyIdols;
        return Replace(current, [.. idols.Where(banner => !owned.Exists(idol => idol.id == banner.idolsUnlockeables[0].id))], PremiumType.Ruzu);
    }

    /// <summary>An offer that is the only one left comes back with new time.</summary>
    private GachaData? Replace(GachaSaveData? current, List<GachaData> candidates, PremiumType kind)
    {
        if (current is not null)
        {
            gachaPremiumSaveData.gachas.Remove(current);
            if (candidates.Exists(banner => banner.id != current.ID)) candidates.RemoveAll(banner => banner.id == current.ID);
        }
        if (candidates.Count == 0) return null;
        var next = Chance.Pick(candidates);
        gachaPremiumSaveData.gachas.Add(new GachaSaveData(next.id, kind));
        return next;
    }
}
