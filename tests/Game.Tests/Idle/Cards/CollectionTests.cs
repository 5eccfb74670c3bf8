using Encore.Engine;
using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests;

public sealed class CollectionTests : HallRun
{
    public CollectionTests() => Enter();

    private static IdolsManager Cards => DadaZererazo.ZTGameManager.IdolsManager;

    private static IdolsDatabaseManager Catalogue => DadaZererazo.ZTGameManager.IdolsDatabase;

    private static ProductObject Pia => Catalogue.IdolsStore.GetAllProducts()[0];

    [Fact]
    public void There_is_a_card_of_each_idol_and_none_brings_an_idol_into_the_academy()
    {
        var idols = TheAcademy.Catalogue.IdolsInventory.items;
        var owned = idols.ConvertAll(static idol => idol.GetAmount());
        Purse.Cash = BalanceSheets.SoldIn("IdleIdols").Sum(static card => card.costAmmount);

        for (var i = 0; i <= idols.Count; i++) Cards.UnlockRiro();

        Assert.Equal(idols.Select(static idol => idol.icon), Cards.MyIdols.Select(static card => card.Entry!.icon));
        Assert.Equal(0, Purse.Cash);
        Assert.Equal(owned, idols.Select(static idol => idol.GetAmount()));
        Assert.Null(Catalogue.GetRiroInventoryItemDataByID(idols[0].id));
        Assert.Null(TheAcademy.Catalogue.GetRiroInventoryItemDataByID(Pia.inventoryId));
    }

    [Theory]
    [InlineData(1, 1, false, 1, 1)]
    [InlineData(1, 3, true, 2, 1)]
    [InlineData(3, 9, false, 3, 9)]
    public void A_card_evolves_with_enough_copies_as_far_as_its_rarity_goes(int level, int copies, bool evolves, int levelAfter, int copiesAfter)
    {
        var card = new RiroIdleData(Pia.GetInventoryItem()!) { level = level, duplicates = copies };

        Assert.Equal((evolves, levelAfter, copiesAfter), (card.LevelUp(), card.level, card.duplicates));
    }

    [Theory]
    [InlineData(false, 500, 9, false, 500, 9)]
    [InlineData(false, 500, 12, true, 500, 2)]
    [InlineData(true, 12, 12, true, 2, 12)]
    [InlineData(true, 5, 12, true, 5, 2)]
    public void A_purchase_takes_its_own_money_and_gems_where_coins_are_short(bool inCoins, double coins, int gems, bool bought, double coinsAfter, int gemsAfter)
    {
        (Pia.defaultCurrency, Purse.Coins, Purse.Cash) = (inCoins, coins, gems);

        Assert.Equal((bought, coinsAfter, gemsAfter), (Cards.UnlockRiro(Pia, force: false, LevelUp: true), Purse.Coins, Purse.Cash));
        Assert.Equal(bought ? """{"idols":[{"id":900001,"level":1,"duplicates":1,"trainingLevel":0,"usedConcert":false,"isInConcert":false}]}""" : """{"idols":[]}""", Cards.UserData);
    }

    [Fact]
    public void The_next_visit_finds_the_cards_and_lowers_a_level_that_is_too_high()
    {
        Cards.UnlockRiro(Pia, force: true, LevelUp: false);
        Cards.MyIdols[0].level = 9;
        Cards.MyIdols.Add(new RiroIdleData { id = 12345 });
        Cards.SaveProgress();

        HallTrip.GoHome(Host);
        Enter();

        Assert.Equal([3, 1], Cards.LoadProgress().idols.Select(static card => card.level));
        Assert.Equal(2, Cards.HighestRiroLevel);
        Host.AssertNoErrors();
    }
}
