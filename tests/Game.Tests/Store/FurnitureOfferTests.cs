using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class FurnitureOfferTests : AcademyRun
{
    private FurnitureDatabaseManager Catalogue => Game.furnitureDatabaseManager!;

    private static NStoreObject Store(string name) => Assets.Load<NStoreObject>("Stores/" + name);

    private static List<ProductObject> Sold(string name) => Store(name).GetAllProducts();

    private static List<string> Names(IEnumerable<ProductObject> products) => [.. products.Select(static p => p.name)];

    private static void Open(int room) => Assets.Load<RoomInventoryData>($"Inventory/Rooms/Room{room}").SetAmount(1);

    [Fact]
    public void A_large_offer_begins_with_something_to_train_on_bathe_in_sleep_in_and_sit_on()
    {
        Open(3002);
        Open(3004);
        var offer = Names(Catalogue.GetPoolFurniture(6, null));
        Assert.Equal(6, offer.Distinct().Count());
        Assert.Contains(offer[0], Names(Sold("Set_Gym")));
        Assert.Contains(offer[1], new[] { "Bathtub", "Toilet" });
        Assert.StartsWith("Bed", offer[2]);
        Assert.Contains(offer[3], new[] { "Vanity" }.Concat(Names(Sold("Set_Living"))));
        Assert.DoesNotContain(offer[4..], static name => name is "Desk" or "PhotoCorner" or "Mat" or "Treadmill" or "Bicycle" or "WeightBench");
        Assert.Equal(4, Catalogue.GetPoolFurniture(4, null).Count);
    }

    [Fact]
    public void Without_a_bath_another_piece_takes_its_place() => Assert.Equal(6, Catalogue.GetPoolFurniture(6, null).Count);

    [Fact]
    public void News_come_first_and_only_once()
    {
        Open(3002);
        Catalogue.AddNewsetsItems(Sold("Set_Bathroom"));
        Assert.Equal(Names(Sold("Set_Bathroom"))[..4], Names(Catalogue.GetPoolFurniture(4, null)));
        Assert.Empty(PlainRecord.Read<FurnitureDatabaseManager.NewestFurnitures>(Catalogue.NewstItemSave).Products);

        // What the player cannot have yet is no news either.
        Catalogue.AddNewsetsItems(Sold("Set_Kitchen"));
        Assert.DoesNotContain("Kitchen", Names(Catalogue.GetPoolFurniture(4, null)));
        Assert.Empty(Catalogue.furnituresNew.Products);
    }

    [Fact]
    public void What_lies_on_the_shelf_comes_again_only_if_there_is_nothing_else()
    {
        var cosy = Store("Set_Cosy");
        Catalogue.defaultFurnitureSet = [cosy];
        Assert.Equal(3, cosy.GetAllProducts().Count);
        var shown = cosy.GetAllProducts()[0].inventoryId;
        Assert.DoesNotContain(Catalogue.GetPoolFurniture(2, [shown]), p => p.inventoryId == shown);
        Assert.Contains(Catalogue.GetPoolFurniture(3, [shown]), p => p.inventoryId == shown);
        Assert.Equal(3, Catalogue.GetPoolFurniture(4, [shown]).Count);
    }

    [Fact]
    public void Rooms_and_packs_and_gifts_open_stores()
    {
        var before = Catalogue.GetPoolFurniture().Count;
        Open(3002);
        Open(3003);
        Assets.Load<InventoryItemData>("Inventory/DecoPacks/NightShow").SetAmount(1);
        var pool = Names(Catalogue.GetPoolFurniture());
        Assert.Equal(before + Sold("Set_Bathroom").Count + Sold("Set_RecordStudio").Count + Sold("Pack_NightShow").Count, pool.Count);
        // Both the studio and the pack bring it.
        Assert.Equal(2, pool.Count(static name => name == "Speaker"));

        Catalogue.AddExtraSet(Store("Set_Kitchen").idStore);
        Catalogue.AddExtraSet(Store("Set_Kitchen").idStore);
        Assert.Single(PlainRecord.Read<FurnitureDatabaseManager.ExtraSetsUnlocked>(Catalogue.ExtraSetsSave).items);
        Assert.Contains("Kitchen", Names(Catalogue.GetPoolFurniture(200, null)));
    }

    [Fact]
    public void What_two_sets_bring_lies_on_the_shelf_once()
    {
        Open(3003);
        Assets.Load<InventoryItemData>("Inventory/DecoPacks/NightShow").SetAmount(1);
        Assert.Single(Catalogue.GetPoolFurniture(200, null), static piece => piece.name == "Speaker");
        Catalogue.AddNewsetsItems([.. Sold("Set_RecordStudio"), .. Sold("Pack_NightShow")]);
        Assert.Distinct(Catalogue.GetNews(200, []));
    }

    [Fact]
    public void The_last_room_is_favoured()
    {
        Game.roomsManager!.UnlockManualRoom(Assets.Load<RoomInventoryData>("Inventory/Rooms/Room3002"));
        Catalogue.GetPoolFurniture();
        Assert.Equal([5, 1], Catalogue.SetWeights([Sold("Set_Bathroom")[0], Sold("Set_Cosy")[0]]));
    }

    [Fact]
    public void Every_piece_has_one_price_and_every_set_can_be_had()
    {
        var sold = Sold("Furniture");
        Assert.Equal(sold.Count, sold.Select(static p => p.inventoryId).Distinct().Count());
        Assert.All(sold, static p => Assert.True(p.costAmmount > 0 && p.GetInventoryItem() is DecorationInventoryData));
        var rooms = Catalogue.RoomsData.items.Cast<RoomInventoryData>().SelectMany(static room => room.furnitureSetToUnlock);
        Assert.Equal(sold.ToHashSet(), Catalogue.defaultFurnitureSet.Concat(rooms).SelectMany(static set => set.GetAllProducts()).ToHashSet());
    }
}
