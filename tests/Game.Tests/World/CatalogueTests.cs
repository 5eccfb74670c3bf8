using Encore.Engine;

namespace Encore.Game.Tests.World;

public class CatalogueTests : DecoratingRun
{
    [Fact]
    public void Every_piece_is_drawn_named_and_can_be_owned()
    {
        var items = DecorationItemsDatabase.GetAllItems();
        Assert.Equal(items.Count, items.Select(static i => i.id).Distinct().Count());
        foreach (var item in items)
        {
            var owned = Assert.IsType<DecorationInventoryData>(item.InventoryItemData);
            Assert.Same(item, DecorationItemsDatabase.GetItemByInventoryID(owned.id));
            Assert.Same(owned, Assets.Find<InventoryItemData>($"Inventory/{owned.parentInventory!.dataName}/{item.Name}"));
            Assert.Contains(owned.Name, Localization.GetKeys());
            if (item is PlaceableDecorationItemData piece) Assert.NotNull(piece.ItemController!.Instantiate().Get<PlaceableDecorationItemController>());
        }
        Assert.Empty(FurnitureArt.Current.Pieces.Keys.Except(items.OfType<PlaceableDecorationItemData>().Select(static i => i.art)));
        Assert.DoesNotContain(Host.Errors, static error => error.Contains("picture"));
    }

    [Theory]
    [InlineData(10808016, "Bed")]
    [InlineData(10707011, "Bathtub")]
    [InlineData(10303003, "Table")]
    [InlineData(10606001, "Desk")]
    [InlineData(10202004, "CarpetStar")]
    public void Gifts_of_the_lessons_are_pieces(int inventoryId, string name) =>
        Assert.Equal(name, Assert.IsType<PlaceableDecorationItemData>(DecorationItemsDatabase.GetItemByInventoryID(inventoryId)).Name);

    [Fact]
    public void Floor_and_wallpaper_of_new_rooms_never_run_out()
    {
        Assert.True(DecorationItemsDatabase.GetItemByID(2010)!.InventoryItemData!.GetAmount() > 100);
        Assert.True(DecorationItemsDatabase.GetItemByID(2011)!.InventoryItemData!.GetAmount() > 100);
        Assert.False(Item("SofaSky").InventoryItemData!.IsUnlocked());
        Assert.Equal(DateTime.MinValue, Item("SofaSky").FirstUnlockDate);
        Item("SofaSky").InventoryItemData!.SetAmount(1);
        Assert.Equal(0, (NTimeManager.CurrentTime - Item("SofaSky").FirstUnlockDate).TotalSeconds, 1.0);
    }

    /// <summary>The player owns one of each piece that rooms bring along, so none may stand twice, in any academy.</summary>
    [Fact]
    public void All_rooms_come_furnished_without_a_piece_too_many()
    {
        var plans = AcademyPlan.All.SelectMany(static academy => academy.rooms).ToList();
        foreach (var plan in plans)
        {
            var room = Room(plan.id, saved: null);
            Assert.Equal(plan.pieces.Count, room.LayoutConfig.placeablesInRoom.Count);
        }
        var pieces = plans.SelectMany(static plan => plan.pieces).Select(static piece => piece.item!.Name).ToList();
        Assert.Equal(pieces.Distinct(), pieces);
    }
}
