using static Encore.Game.DadaZererazo.CurrencyController;

namespace Encore.Game.DadaZererazo;

/// <summary>What the hall still has to sell to this player. Whoever offers its money, or help in earning some, asks here first.</summary>
internal static class HallWares
{
    /// <summary>Coins buy check lists, gems any card; both buy lasting upgrades and auditions.</summary>
    public static bool AreLeftFor(CurrencyType money) =>
        (money == CurrencyType.Coins ? Tour.HasCheckListsLeft : ZTGameManager.IdolsManager.CardsLeft > 0)
        || ZTGameManager.UpgradesManager.HasMore(money)
        || HasAuditionsLeft(money == CurrencyType.Coins ? GachaCurrency.Coins : GachaCurrency.Shard);

    private static bool HasAuditionsLeft(GachaCurrency price)
    {
        foreach (var audition in ZTGameManager.GachalDatabase.Gachas)
            if (audition.typeCost == price && ZTGameManager.IdolsManager.DrawsLeft(audition) > 0) return true;
        return false;
    }
}
