using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class IdolRecordTests : AcademyRun
{
    private static readonly Vector3 Place = new(1, 2, 0);

    private CurrencyController Purse => Game.currencyController!;

    private RiroData AtWork(string name, int seconds)
    {
        var idol = Own(name);
        idol.SetDateBussy(NTimeManager.CurrentTime.AddSeconds(seconds), NTimeManager.CurrentTime);
        return idol;
    }

    [Fact]
    public void A_new_idol_is_saved_with_its_favourites_still_to_be_found_out()
    {
        Own("Pia");
        Roster.SaveProgress();
        Assert.StartsWith("""
            {"idols":[{"id":300001,"level":1,"trainingLevel":0,"loveLevel":0,"loveCount":0,"dance":0,"sing":0,"charm":0,"position":{"x":0,"y":0,"z":0},"isNew":true,"isAtHome":false,"isAtStation":false,"isInConcert":false,"isOutside":false,"duplicates":0,"evolutionLevel":1,"favoriteConsumables":[{"id":400002,"isDiscovered":false},{"id":400004,"isDiscovered":false}],
            """.Trim(), Roster.UserData);
        Assert.EndsWith("""
            "friends":[],"photocardsUnlocked":[],"hasPlayed":false,"coins":3,"coinsleft":0,"shards":0.1,"shardsleft":0,"fame":3,"fameleft":0,"currentTime":0,"dateBussyStr":"","lastDateStation":"","dateStartStation":"","currentActivity":"","concertStageId":"","vizevazID":"","personalizatioData":"","countNewOutfit":0}]}
            """.Trim(), Roster.UserData);
    }

    [Fact]
    public void Love_rises_with_the_last_missing_point_and_ends_at_the_cap()
    {
        var idol = Own("Pia");
        Assert.False(idol.GiveLove(2));
        Assert.Equal((0, 2), (idol.loveLevel, idol.loveCount));
        Assert.True(idol.GiveLove(5));
        Assert.Equal((1, 0), (idol.loveLevel, idol.loveCount));
        idol.GiveLoveUp(9);
        Assert.Equal((5, 0, 0), (idol.loveLevel, idol.loveCount, idol.GetLoveRequired()));
        Assert.False(idol.GiveLove(1));
        Assert.Equal(0, idol.loveCount);
    }

    [Fact]
    public void Several_levels_come_at_once_and_what_is_left_stays()
    {
        var idol = Own("Pia");
        idol.trainingLevel = 6;
        idol.duplicates = 1;
        Assert.True(idol.TryLevelUp());
        Assert.Equal((3, 1, 0), (idol.level, idol.trainingLevel, idol.duplicates));
        Assert.False(idol.TryLevelUp());

        idol.level = idol.GetMaxLevel();
        idol.trainingLevel = idol.duplicates = 100;
        Assert.False(idol.TryLevelUp());
        Assert.Equal((0, idol.GetCoins()), (idol.GetNextTime(), idol.GetNextCoins()));
    }

    [Theory]
    [InlineData("Pia", 1, 10, 0)]
    [InlineData("Pia", 4, 24, 1)]
    [InlineData("Lulu", 3, 25, 0)]
    [InlineData("Lulu", 5, 38, 2)]
    public void Income_grows_with_level_and_rarity(string name, int level, int coins, int shards)
    {
        var idol = Own(name);
        idol.level = level;
        Assert.Equal((coins, shards), (idol.GetCoins(), idol.GetShards()));
    }

    [Fact]
    public void Wages_are_paid_in_whole_coins_and_the_rest_waits()
    {
        var idol = AtWork("Pia", 3600);
        var before = Purse.Coins;
        idol.GiveCoinsStation(359, Place, showReveal: false);
        Assert.Equal((1, 0f), (Purse.Coins - before, idol.coinsleft));
        idol.GiveCoinsStation(200, Place, showReveal: false);
        Assert.Equal((1, 0.556f), (Purse.Coins - before, idol.coinsleft));
        idol.GiveCoinsStation(100_000, Place, showReveal: false);
        Assert.Equal(11, Purse.Coins - before);
        Assert.Equal(268.334, idol.coinsleft, 0.001);
    }

    [Fact]
    public void A_stay_without_length_earns_nothing()
    {
        var idol = AtWork("Pia", 0);
        var before = Purse.Coins;
        idol.GiveCoinsStation(10, Place, showReveal: false);
        Assert.Equal((0, 0f), (Purse.Coins - before, idol.coinsleft));
    }

    [Fact]
    public void Dates_that_were_never_set_are_long_past_and_the_first_stay_follows_the_level()
    {
        var idol = Own("Pia");
        Assert.Equal(DateTime.MinValue, idol.DateBussy);
        Assert.Equal(45, idol.CurrentTime);
        Assert.Equal(45, idol.currentTime);
    }

    [Fact]
    public void Whoever_joins_a_concert_leaves_the_academy()
    {
        var idol = Own("Pia");
        idol.MoveAtVizevaz(true, "home");
        idol.MoveInConcert("Arena", true);
        Assert.Equal((false, "", "Arena"), (idol.isAtHome, idol.vizevazID, idol.concertStageId));
        idol.SetVizevaz("home");
        idol.MoveInConcert(false);
        Assert.Equal(("", ""), (idol.vizevazID, idol.concertStageId));
    }

    /// <summary>Earlier versions saved some in several places at once, or as living where they did not.</summary>
    [Theory]
    [InlineData("isAtHome isOutside", "", "isOutside")]
    [InlineData("", "home", "")]
    [InlineData("isAtHome", "summit", "")]
    [InlineData("isInConcert isOutside isAtStation", "", "isInConcert")]
    [InlineData("isInConcert isAtHome", "home", "isInConcert")]
    [InlineData("isInConcert isAtHome", "home", "isAtHome", false)]
    [InlineData("isAtHome isAtStation", "home", "isAtHome isAtStation")]
    [InlineData("isAtHome isAtStation", "", "isAtHome isAtStation")]
    public void A_saved_idol_is_in_one_place(string places, string academy, string place, bool isExpectedOnStage = true)
    {
        var stage = Game.concertManager!.concertDatas[0];
        stage.ID = "Arena";
        if (isExpectedOnStage) stage.ConcertSave.IdolsInConcert.Add(Entry("Pia").id);
        var idol = Own("Pia");
        (idol.vizevazID, idol.concertStageId) = (academy, stage.ID);
        var flags = Array.ConvertAll((string[])["isAtHome", "isOutside", "isInConcert", "isAtStation"], static name => typeof(RiroData).GetField(name)!);
        foreach (var flag in flags) flag.SetValue(idol, places.Split(' ').Contains(flag.Name));
        Roster.SaveProgress();
        Roster.LoadProgress();
        idol = Roster.MyIdols[0];
        Assert.Equal(place, string.Join(' ', flags.Where(flag => flag.GetValue(idol) is true).Select(static flag => flag.Name)));
        Assert.Equal(idol.isAtHome ? "home" : "", idol.vizevazID);
    }

    [Fact]
    public void The_balance_tables_have_a_row_for_everyone()
    {
        var balance = Game.balanceManager!;
        var levels = balance.RiroStats.Data.Count;
        Assert.Equal(Enumerable.Range(1, levels), balance.RiroStats.Data.Keys.Order());
        Assert.True(balance.RiroLevelCap.Data.Count >= 2);
        Assert.True(balance.RiroLevelCap[balance.RiroLevelCap.Data.Count].LevelCap >= levels);
        foreach (var rarity in Enum.GetNames<Rarity>()) Assert.Contains(rarity, balance.RarityLevelBonus.Data.Keys);
        foreach (var personality in Enum.GetNames<Personality>()) Assert.Contains(personality, balance.PersonalityLoveCap.Data.Keys);
        Assert.Equal(Enumerable.Range(0, balance.PersonalityLoveCap.Data.Values.Max(static c => c.MaxLoveLevel)), balance.LoveLevelCap.Data.Keys.Order());
        Assert.Equal(Enumerable.Range(0, balance.ExpFame.Data.Count), balance.ExpFame.Data.Keys.Order());
        Assert.Equal(Enumerable.Range(0, balance.FameStats.Data.Count), balance.FameStats.Data.Keys.Order());
        Assert.NotEmpty(balance.RoomsTier.Data);
    }

    [Fact]
    public void Every_idol_is_for_sale_and_has_a_name_a_story_and_a_taste()
    {
        var catalogue = Game.riroDatabaseManager!;
        foreach (var entry in catalogue.IdolsInventory.Items.Cast<RiroInventoryItemData>())
        {
            Assert.Equal(0, catalogue.UnlockIdolbyData(entry)!.costAmmount);
            Assert.Equal((2, 2, 3), (entry.FavoriteConsumables.Count, entry.FavoriteFurnitures.Count, entry.photoCards.Count));
            Assert.NotNull(entry.BodyImage);
            foreach (var key in new[] { entry.Name, entry.Name + "_Real_Name", entry.Bio }) Assert.DoesNotContain("[", Localization.Get(key));
        }
        foreach (var food in Game.consumablesDatabaseManager!.ConsumablesInventory.Items)
            Assert.InRange(Game.consumablesDatabaseManager.GetItemById(food.id)!.costAmmount, 1, 150);
    }

    [Fact]
    public void The_designers_sheets_follow_stores_and_catalogues()
    {
        var balance = Game.balanceManager!;
        var food = Game.consumablesDatabaseManager!.ConsumablesStore.GetAllProducts()[0];
        food.costAmmount = 777;
        var row = balance.Consumables[food.inventoryId];
        Assert.Equal((777, "Coins"), (row.Price, row.Currency));
        Assert.Contains(balance.Furniture.Data.Values, static piece => piece.Currency == "Shards");
        Assert.Contains(balance.Rooms.Data.Values, static room => room is { Fame: > 0, Price: > 0 });
        Assert.Equal(Entry("Pia").Rarity.ToString(), balance.Idols[Entry("Pia").id].Rarity);
        Assert.NotEmpty(balance.AvatarDressings.Data);
        Assert.Equal(balance.RiroLevelCap.Data.Count, balance.RarityLevelCap["Star"].MaxEvoLevel);
        Assert.Equal(balance.LoveLevelCap[1].LoveRequired, Assets.Load<RiroLoveLevel>("Balance/RiroLoveLevel")[1].LoveRequired);
        Assert.Equal(QuestDatabase.AllQuests.Count, Assets.Load<QuestsData>("Balance/QuestsData").Data.Count);
    }
}
