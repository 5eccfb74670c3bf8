using System.Globalization;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class BargainTests : StoreRun
{
    private static NStoreController Shelf => Scenes.Find<NStoreController>()!;
    private static NStoreObject Table => Assets.Load<NStoreObject>("Stores/Bargains");
    private static List<NItemStoreController> Cards => Shelf.itemsHolder!.GetAllInChildren<NItemStoreController>();

    private void OpenBargains()
    {
        Open();
        Store.SwitchToBargains();
        Host.Run(0.6f);
    }

    [Fact]
    public void A_bargain_is_paid_stays_sold_and_gives_way_after_its_time()
    {
        OpenBargains();
        var (card, shown) = (Cards[0], Cards.ConvertAll(static card => card.product));
        Assert.Equal(4, shown.Distinct().Count());
        // The first is one of the three cheapest.
        var cost = card.product!.costAmmount * 3 / 4;
        Assert.InRange(cost, 11, 18);
        card.Setup(card.Model!, Shelf);
        Click(card.buyButton);
        Assert.Equal((1000 - cost, 1, Prices.Text(cost)), (Purse.Coins, card.product.GetInventoryItem()!.GetAmount(), card.price.Text));

        Close();
        Host.LocalNow = Host.LocalNow.AddSeconds(1790);
        CultureInfo.CurrentCulture = new("de-DE");
        OpenBargains();
        CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
        Assert.Equal(shown, Cards.Select(static card => card.product));
        Assert.Equal([true, false, false, false], Cards.Select(static card => card.soldTag.Active));
        Host.Run(10);
        Assert.DoesNotContain(Cards, static card => card.isSold);
        Assert.StartsWith("29:", Shelf.Countdown.Text);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Too_little_money_marks_nothing_and_leads_to_the_packs()
    {
        Purse.Coins = 1;
        OpenBargains();
        Click(Cards[0].buyButton);
        Host.Run(0.6f);
        Assert.Equal((false, 1, "@Store_EarnMore"), (Cards[0].isSold, Purse.Coins, Note.Text));
        Assert.Same(Store.tabs[0], Store.currentStoreTab);
    }

    [Fact]
    public void Only_what_is_of_use_and_on_sale_is_offered()
    {
        // Food that is owned, food of which there is enough, food that is withdrawn, an owned lamp and an aquarium.
        Table.itemIds = [400001, 400002, 400003, 10202003, 11111009];
        InventoryDatabase.GetItemByID(400001)!.SetAmount(1);
        InventoryDatabase.GetItemByID(400002)!.SetAmount(int.MaxValue);
        Table.GetProduct(400003)!.available = false;
        OpenBargains();
        Assert.Equal([400001, 11111009], Cards.Select(static card => card.product!.inventoryId).Order());
        Assert.False(Shelf.IsStoreSoldOut());
        foreach (var card in Cards) Click(card.buyButton);
        Assert.True(Shelf.IsStoreSoldOut());
    }

    [Fact]
    public void Nothing_is_paid_for_what_the_player_does_not_own()
    {
        var roll = new NStoreItemBase(Table, Table.GetProduct(400001)!);
        ((ProductObject)roll.Item).sellAmmount = 5;
        roll.InventoryItem!.SetAmount(1);
        Assert.Equal((true, false, 1005), (roll.OnSell(), roll.OnSell(), Purse.Coins));
    }

    [Fact]
    public void A_page_that_a_lesson_hides_is_priced_during_a_sale_too()
    {
        Host.LocalNow = new DateTime(2025, 6, 7, 18, 30, 0);
        Open();
        Store.contentPanel.Active = false;
        Food.Refresh();
        Store.contentPanel.Active = true;
        Assert.All(CardsOf(Food), static card => Assert.Equal("-50%", card.saleBadge!.GetInChildren<Label>()!.Text));
    }

    [Fact]
    public void Food_cards_follow_the_weekend_price_while_the_store_is_open()
    {
        Host.LocalNow = new DateTime(2025, 6, 7, 17, 59, 58);
        Open(Game.mainHudController!.OpenStoreFood);
        var card = CardsOf(Food)[0];
        var whole = card.product!.costAmmount;
        Assert.Equal((Prices.Text(whole), false), (card.price.Text, card.saleBadge!.Active));
        Host.Run(2);
        Assert.Equal((Prices.Text(whole / 2), true), (card.price.Text, card.saleBadge.Active));

        // Nobody pays more than the card says, not even in the moment in which the sale ends.
        Host.LocalNow = Host.LocalNow.AddHours(2);
        card.Purchase();
        Assert.Equal((1000, Prices.Text(whole)), (Purse.Coins, card.price.Text));

        card.product.available = false;
        Host.Run(0.6f);
        card.Purchase();
        Assert.Equal((1000, false), (Purse.Coins, card.buyButton.Interactable));
    }
}
