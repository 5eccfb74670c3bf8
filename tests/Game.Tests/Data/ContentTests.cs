using System.Text.Json;
using Encore.Engine;
using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests;

/// <summary>Idols, venues and furniture stand in many tables. These tests name the one that somebody forgot.</summary>
public sealed class ContentTests : GameRun
{
    private readonly List<string> missing = [];

    private void Check(bool stands, string what, string table)
    {
        if (!stands) missing.Add($"{what} is missing in {table}");
    }

    private void CheckTexts(params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys) Check(Localization.KeyExist(key), key, "assets/texts");
    }

    [Fact]
    public void Every_idol_stands_in_all_tables_that_it_needs()
    {
        var drawn = CharacterTable.Current.Idols.Select(static idol => idol.FirstName).ToList();
        var banners = Assets.All<GachaData>("Gachas").SelectMany(static banner => banner.idolsUnlockeables).ToHashSet();
        var auditions = Assets.All<IdleGachaData>("Idle").SelectMany(static audition => audition.idolsUnlockeables).Select(static card => card.id).ToHashSet();
        var (contracts, cards) = (BalanceSheets.SoldIn("Idols"), BalanceSheets.SoldIn("IdleIdols"));
        var idols = Assets.Load<InventoryData>("Inventory/Idols").Items.Cast<RiroInventoryItemData>().ToList();
        foreach (var name in drawn) Check(idols.Exists(idol => idol.dataName == name), name, "data/Inventory/Idols.json");
        foreach (var idol in idols)
        {
            var name = idol.dataName;
            Check(drawn.Contains(name), name, "art/characters/characters.json");
            Check(contracts.Exists(product => product.inventoryId == idol.id), $"{name} ({idol.id})", "data/Stores/Idols.json");
            Check(banners.Contains(idol), name, "data/Gachas");
            var card = Assets.Find<RiroInventoryItemData>("Inventory/IdleIdols/" + name);
            Check(cards.Exists(product => product.inventoryId == card?.id), $"{name}'s card ({card?.id})", "data/Stores/IdleIdols.json");
            Check(card is not null && auditions.Contains(card.id), $"{name}'s card", "data/Idle/Auditions");
            CheckTexts(idol.Name, idol.Name + "_Real_Name", idol.Name + "_Birthday", idol.Bio);
        }
        Assert.True(missing.Count == 0, string.Join(Environment.NewLine, missing));
        Host.AssertNoErrors();
    }

    [Fact]
    public void Every_piece_of_furniture_can_be_had()
    {
        var sold = BalanceSheets.SoldIn("Furniture");
        var shelves = TradingManager.Stores.Where(static store => store.storeName.StartsWith("Set_", StringComparison.Ordinal)).SelectMany(static store => store.GetAllProducts()).ToList();
        var prizes = Assets.All<RoomInventoryData>("Inventory/Rooms").SelectMany(static room => room.unloackeablesInv).ToList();
        foreach (var piece in DecorationItemsDatabase.GetAllItems())
        {
            var item = piece.InventoryItemData!;
            // The founders' set is a present.
            if (item.hasDefaultValue || prizes.Contains(item) || piece.ParentSet!.Name == "43_Founders") continue;
            Check(sold.Exists(product => product.inventoryId == item.id), $"{piece.Name} ({item.id})", "data/Stores/Furniture.json");
            Check(shelves.Exists(product => product.inventoryId == item.id), $"{piece.Name} ({item.id})", "all of data/Stores/Set_….json");
        }
        // First, as a store leaves out what has no price.
        Host.AssertNoErrors();
        Assert.True(missing.Count == 0, string.Join(Environment.NewLine, missing));
    }

    [Fact]
    public void Every_venue_of_the_tour_stands_in_all_tables_that_it_needs()
    {
        var plans = Assets.Load<CheckListPlans>("Idle/CheckLists").venues;
        var stands = Assets.Load<InitialData>("Balance/Idle/InitialData").Data;
        var venues = Assets.All<ConcertData>("Concerts").ToList();
        // Their saved records are found by it.
        Assert.Distinct(venues.Select(static venue => venue.ID));
        foreach (var venue in venues.Where(static venue => venue.tourSite.Length > 0))
        {
            var name = venue.tourSite;
            Check(VenueTemplate.Looks.Contains(name), name, nameof(VenueTemplate));
            var hasArt = HallArt.Current.Venues.TryGetValue(name, out var art);
            Check(hasArt, name, "art/hall/hall.json, venues");
            Check(HallArt.NotesOf(HallArt.Map).Sites!.ContainsKey(name), name, "art/hall/hall.json, map_tour's sites");
            foreach (var picture in (string[])[$"map_{name}", $"map_{name}_locked"]) Check(HallArt.Current.Notes.ContainsKey(picture), picture, "art/hall/hall.json, pictures");
            Check(plans.TryGetValue(name, out var plan), name, "data/Idle/CheckLists.json, venues");
            for (var stand = 0; stand < art?.Stands.Length; stand++)
                Check(plan is null || stands.ContainsKey(plan.firstStand + stand), $"{name}'s stand {plan?.firstStand + stand}", "data/Balance/Idle/InitialData.json");
            foreach (var music in venue.Concert_Music) Check(AudioDatabase.AudioExistsByName(music), music, "data/AudioManager/AudioDatabase.json");
            CheckTexts(venue.ConcertTitleKey);
        }
        Assert.True(missing.Count == 0, string.Join(Environment.NewLine, missing));
        Host.AssertNoErrors();
    }
}
