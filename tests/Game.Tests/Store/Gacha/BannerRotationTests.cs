using Encore.Engine;
using static Encore.Game.GachalDatabaseManager;
using static Encore.Game.GachalDatabaseManager.GachaSaveData;

namespace Encore.Game.Tests;

/// <summary>Banners come to the store, give way to others and keep their counters.</summary>
public sealed class BannerRotationTests : GachaRun
{
    private static InventoryItemData Pack => Entry("Pia");

    [Fact]
    public void The_store_shows_one_banner_of_each_kind()
    {
        Banners.UpdateGachas();
        Assert.Equal("chairs video shards free", Shown);
        Assert.Equal(Shown, string.Join(" ", Banners.CurrentGachas.Select(static banner => banner.id)));

        Banners.extraFurnitureGachas = [.. Banners.extraFurnitureGachas, Banner("beds", GachaType.Shards, furnitures: 2)];
        Entries.Add(new GachaSaveData("beds", 0));
        Entries.Add(new GachaSaveData("gone", 0));
        Banners.UpdateGachas();
        Assert.Equal("chairs video shards free gone", Shown);
        Assert.Equal(4, Banners.CurrentGachas.Count);
    }

    [Fact]
    public void A_pack_opens_its_banner_but_closes_one_of_furniture()
    {
        Banners.rewards[2].gachaInventory = Banners.extraFurnitureGachas[0].gachaInventory = Pack;
        Banners.UpdateGachas();
        Assert.Equal("chairs video free", Shown);

        Entries.Clear();
        Pack.SetAmount(1);
        Banners.UpdateGachas();
        Assert.Equal("video shards free", Shown);
    }

    [Fact]
    public void A_banner_gives_way_to_another_one_of_its_kind_and_starts_anew_without_one()
    {
        Banners.UpdateGachas();
        Entries[2].TotalUses = 7;
        Assert.Equal("shards", Banners.RotateGachaType(Banners.rewards[2])!.id);
        Assert.Equal(("chairs video free shards", 0), (Shown, Entries[3].TotalUses));

        Banners.rewards = [.. Banners.rewards, Banner("stars", GachaType.Shards)];
        Assert.Equal("stars", Banners.RotateGachaType(Banners.rewards[2])!.id);
        Assert.Equal("chairs video free stars", Shown);
        Assert.Null(Banners.RotateGachaType(Banners.rewards[3]));

        // A banner whose pack was taken away has no successor, and stays.
        Banners.rewards[0].gachaInventory = Pack;
        Assert.Null(Banners.RotateGachaType(Banners.rewards[0]));
        Assert.Equal("chairs video free stars", Shown);
    }

    [Fact]
    public void A_granted_pack_replaces_the_banner_of_its_kind()
    {
        Banners.UpdateGachas();
        var granted = Banner("premiere", GachaType.Ad);
        Banners.FindGachaPack(granted);
        Assert.Equal("chairs video shards free", Shown);

        Banners.rewards = [.. Banners.rewards, granted];
        Banners.FindGachaPack(granted);
        Assert.Equal("chairs shards free premiere", Shown);
        Assert.Equal(NTimeManager.CurrentTime.AddHours(1), Entries[3].DateReload, TimeSpan.FromSeconds(1));
        Assert.Contains(granted, Banners.CurrentGachas);

        Entries[3].GachaUses = 2;
        Banners.FindGachaPack(granted);
        Assert.Equal(2, Entries[3].GachaUses);

        // One for coins takes nobody's place.
        Banners.FindGachaPack(Banners.rewards[3]);
        Assert.Equal("chairs shards free premiere coins", Shown);
    }

    [Fact]
    public void Developers_roll_all_banners_but_the_free_one()
    {
        Banners.UpdateGachas();
        Banners.RotateGacha();
        Assert.Equal("video shards chairs", Shown);
    }

    [Fact]
    public void A_saved_list_keeps_the_last_entry_of_each_banner()
    {
        Banners.gachaSaveDataBase = """{"gachas":[{"ID":"a","TotalUses":1},{"ID":""},{"ID":"b","_DateReload":"soon"},{"ID":"a","TotalUses":2}]}""";
        var again = new GachalDatabaseManager();
        AddToScene(again);
        Assert.Equal([("b", 0), ("a", 2)], again.GachaSave.gachas.Select(static entry => (entry.ID, entry.TotalUses)));
        Assert.Equal(DateTime.MinValue, again.GachaSave.gachas[0].DateReload);
        Assert.StartsWith("""{"gachas":[{"ID":"b","GachaUses":0,"TotalUses":0,"CountUses":0,"FreeUse":0,"premiumType":0,"GuaranteeRiro":0,"_DateReload":"soon"}""", again.gachaSaveDataBase);
    }

    [Fact]
    public void An_idol_that_the_player_lacks_and_the_set_of_another_season_come_with_the_first_idol()
    {
        Banners.idols = [Contract("Pia"), Contract("Mimi"), Contract("Lulu")];
        var seasons = Game.seasonsManager!;
        seasons.decoPackCalendar = [.. Enumerable.Range(0, 12).Select(static month => new SeasonsManager.MonthlyIAP { decoPacks = [new() { id = $"month{month}" }] })];
        Host.Step();
        Assert.Empty(Banners.GachaPremiumSave.gachas);

        Own("Pia");
        Own("Mimi");
        Host.Run(0.1f);
        var entries = Banners.GachaPremiumSave.gachas;
        Assert.Equal([PremiumType.Season, PremiumType.Ruzu], entries.Select(static entry => entry.premiumType));
        Assert.NotEqual($"month{seasons.currentMonth}", entries[0].ID);
        Assert.Equal("Lulu", entries[1].ID);
        Assert.Equal(Device.LocalNow.AddHours(2), entries[1].DateReload, TimeSpan.FromSeconds(1));
        Assert.Contains("Lulu", Banners.gachaPremiumSaveDataBase);

        // The only one left comes again; once the player has everybody, nobody does.
        Assert.Equal("Lulu", Banners.RotatePremium(entries[1])!.id);
        Assert.NotEqual(entries[0].ID, Banners.RotatePremium(entries[0])!.id);
        Own("Lulu");
        Assert.Null(Banners.RotatePremium(entries[0]));
    }

    [Fact]
    public void A_month_with_banners_starts_the_season()
    {
        var seasons = Game.seasonsManager!;
        seasons.decoPackCalendar = [new() { decoPacks = [new()] }, new()];
        seasons.SetCurrentMonth(1);
        Assert.False(seasons.IsSeason);
        seasons.SetCurrentMonth(12);
        Assert.Equal(1, seasons.currentMonth);
        seasons.SetCurrentMonth(0);
        seasons.SetCurrentMonth(1);
        Assert.True(seasons.IsSeason);
    }
}
