using Encore.Engine;

namespace Encore.Game.Tests.Progression;

public sealed class InventoryTests : ScreenRun
{
    private PopupInventory Open() => Open<PopupInventory>(Hall.OpenInventoryPopup);

    private static InventoryIdolsTab Idols => Scenes.Find<InventoryIdolsTab>()!;

    private static IEnumerable<string> Shown => Idols.idolsContainer.Children.Where(static o => o.Active)
        .Select(static o => o.Get<InventoryRiroItemUI>()!).Select(static card => card.UserRiroData is null ? "?" : card.InventoryRiroData.Name["Idol_".Length..]);

    [Fact]
    public void Idols_sort_and_filter_as_the_player_likes()
    {
        Own("Mimi", "");
        Own("Honey", "home");
        Own("Wren", "home");
        Open();
        var all = Game.riroDatabaseManager!.IdolsInventory.Items.Count;
        Assert.Equal($"Idols 3/{all}", Idols.idolsCount.Text);
        Assert.Equal(["Honey", "Wren", "Mimi", .. Enumerable.Repeat("?", all - 3)], Shown);
        Idols.dropDownFilter.Chosen = 1;
        Assert.Equal(["Honey", "Wren", "Mimi"], Shown);
        Idols.dropDownFilter.Chosen = 2;
        Assert.Equal(["Mimi", "Honey", "Wren"], Shown);
        Idols.dropDownFilter.Chosen = 3;
        Assert.Equal("Mimi", Shown.Last());

        Idols.orderingIdols = false;
        Idols.SetDropDown();
        foreach (var (choice, expected) in new[] { (1, "Honey Wren"), (6, "Wren"), (9, "Mimi"), (11, "") })
        {
            Idols.dropDownFilter.Chosen = choice;
            Assert.Equal(expected, string.Join(' ', Shown));
        }
    }

    [Fact]
    public void Cards_tell_what_idols_do_and_lead_to_their_details()
    {
        var (pia, honey) = (Own("Pia", "home"), Own("Honey", "home"));
        Game.requestManager!.AddRequestToRiro(pia.id, RequestTypes.Food);
        Game.requestManager.AddRequestToRiro(honey.id, RequestTypes.Food);
        honey.MoveInConcert("stage", true);
        Open();
        var cards = Idols.riroItems;
        Assert.Equal((true, false, true), (cards[0].RequestBubble!.Active, cards[1].RequestBubble!.Active, cards[1].inConcert!.Active));
        Assert.True(cards[0].newTag!.Active);
        Click(cards[0]);
        var details = Scenes.Find<RiroPopup>()!;
        Assert.Equal("@Idol_Pia", details.name.Text);
        Click(details._closeButton!);
        Assert.Equal((false, false), (pia.isNew, cards[0].newTag!.Active));
        Assert.DoesNotContain("\"isNew\":true,\"isAtHome\":true", Roster.UserData);
    }

    [Fact]
    public void Idols_are_sent_away_and_called_back()
    {
        var pia = Own("Pia", "home");
        Roster.InstantiateUserIdols();
        Open();
        var card = Idols.GetRiroButton(pia.id)!;
        Click(card.homeButton!);
        Assert.Equal((false, true, false), (pia.isAtHome, card.noInhomeTag!.Active, Roster.UserIdolsGameObjects.ContainsKey(pia.id)));
        Click(card.homeButton!);
        Assert.Equal((true, false, true), (pia.isAtHome, card.noInhomeTag.Active, Roster.UserIdolsGameObjects.ContainsKey(pia.id)));
    }

    [Fact]
    public void An_idol_of_another_academy_gets_no_wish_by_being_looked_at_and_can_be_sent_away()
    {
        var mimi = Own("Mimi", "harbour");
        Game.requestManager!.leftRequests = 3;
        Open();
        Click(Idols.GetRiroButton(mimi.id)!.homeButton!);
        Assert.False(mimi.isAtHome);
        Assert.Empty(Game.requestManager.currentRequest);
    }

    [Fact]
    public void Food_and_furniture_show_what_there_is()
    {
        foreach (var food in Game.consumablesDatabaseManager!.ConsumablesInventory.Items) food.SetAmount(0);
        Assets.Load<ConsumableInventoryData>("Inventory/Foods/Salad").SetAmount(3);
        Assets.Load<ConsumableInventoryData>("Inventory/Foods/Noodles").SetAmount(2);
        Open<PopupInventory>(Hall.OpenItems);
        var foods = Scenes.Find<InventoryConsumablesTab>()!;
        Assert.Equal((5, 2), (foods.totalAmount, foods.consumableItems.Count));

        Click(Scenes.Find<PopupInventory>()!.headerTabs.Buttons[2]);
        var furniture = Scenes.Find<InventoryFurnitureTab>()!;
        Assert.All(furniture.Items, static item => Assert.True(item.GetAmount() > 0));
        furniture.dropDownFilter.Chosen = 3;
        var shown = furniture.furnitureContainer.GetAllInChildren<InventoryItemUI>();
        Assert.NotEmpty(shown);
        Assert.All(shown, static card => Assert.Equal(PlaceableType.Carpet, ((PlaceableDecorationItemData)card.DecorationItem!).PlaceableType));
    }
}
