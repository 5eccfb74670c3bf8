using Encore.Engine;
using static Encore.Game.DadaZererazo.GameBalance;

namespace Encore.Game.DadaZererazo;

/// <summary>The hall's share of the <see cref="BalanceSheets"/>, drawn up from its check lists and its shop.</summary>
internal static class HallSheets
{
    private const string Folder = "Balance/Idle/";

    /// <param name="Key">Hundreds tell the venue by its first stand, the rest the entry's place in its list.</param>
    /// <param name="Stand">The row of <see cref="InitialData"/>, or <see cref="EveryStore"/>.</param>
    private sealed record Line(int Key, string Name, int Price, MultiplierType Type, float Multiplier, int Stand);

    public static void Declare()
    {
        BalanceSheets.Sheet<Upgrade, int, UpgradeDefinition>(static () =>
            from line in Lines()
            where line.Type is MultiplierType.Timer or MultiplierType.Earnings
            select (line.Key, new UpgradeDefinition
            {
                AmountNeeded = Numbers.Plain(line.Price),
                MultiplierType = (int)line.Type,
                // The lists multiply a stand's speed, this table its time.
                Multiplier = line.Type == MultiplierType.Timer ? 1 / line.Multiplier : line.Multiplier,
                ToWhom = line.Stand,
            }), Folder);
        BalanceSheets.Sheet<Unlock, int, UnlockDefinition>(static () =>
            from line in Lines()
            where line.Stand != EveryStore
            select (line.Key, new UnlockDefinition
            {
                Name = line.Name,
                Business = line.Stand,
                AmountNeeded = line.Price,
                MultiplierType = (int)line.Type,
                Multiplier = line.Multiplier,
                ToWhom = line.Stand,
            }), Folder);
        BalanceSheets.Sheet<ExtraUpgrades, int, ExtraUpgradesDefinition>(static () =>
            from line in Lines()
            where line.Stand == EveryStore
            select (line.Key, new ExtraUpgradesDefinition
            {
                Name = line.Name,
                AmountNeeded = Numbers.Plain(line.Price),
                MultiplierType = (int)line.Type,
                Multiplier = line.Multiplier,
                ToWhom = line.Stand,
            }), Folder);
        BalanceSheets.Sheet<IdleIdolsStore, int, IdleIdolsStoreDefinition>(static () =>
            from product in BalanceSheets.SoldIn("IdleIdols")
            let card = product.GetInventoryItem()!
            select (card.id, new IdleIdolsStoreDefinition
            {
                Name = product.nameKey,
                Price = product.costAmmount,
                Currency = product.Currencies[0].GetName(),
                TopAmount = card.topAmount,
            }), Folder);
    }

    private static IEnumerable<Line> Lines()
    {
        var plans = Assets.Load<CheckListPlans>("Idle/CheckLists");
        foreach (var plan in plans.venues.Values)
            foreach (var (place, entry) in plans.EntriesOf(plan).Append(new() { upgrade = plans.showpiece }).Index())
                yield return new(plan.firstStand * 100 + place, entry.upgrade!.Name, (int)Math.Round(CheckListController.PriceAt(plan.initialCost, plan.coefficient, place)),
                    entry.Type, entry.multiplier, entry.stand > 0 ? plan.firstStand + entry.stand - 1 : EveryStore);
    }
}
