using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StoreShoppingTests : StoreRun
{
    [Fact]
    public void What_is_bought_is_paid_and_owned_and_sold_out_until_new_deals_come()
    {
        Open(Game.mainHudController!.OpenStoreFood);
        var offered = ProductsOf(Food);
        Assert.Equal(6, offered.Distinct().Count());
        var card = CardsOf(Food)[2];
        Click(card.buyButton);
        Assert.Equal((1000 - card.product!.costAmmount, 1, true), (Purse.Coins, card.product.GetInventoryItem()!.GetAmount(), card.soldTag.Active));

        Close();
        Host.LocalNow = Host.LocalNow.AddMinutes(90);
        Open();
        Assert.Equal(offered, ProductsOf(Food));
        Assert.Equal([2], Enumerable.Range(0, 6).Where(i => CardsOf(Food)[i].isSold));
        Assert.StartsWith("2:29:", Food.timerRefreshText.Text);

        // While the store is open, too.
        Host.LocalNow = Host.LocalNow.AddHours(3);
        Host.Run(1);
        Assert.DoesNotContain(CardsOf(Food), static c => c.isSold);
        // The foods that did not lie here come first.
        var waiting = Game.consumablesDatabaseManager!.ConsumablesStore.GetAllProducts().Count - offered.Count();
        Assert.Equal(Math.Min(waiting, 6), ProductsOf(Food).Except(offered).Count());
        Host.AssertNoErrors();
    }

    [Theory]
    [InlineData("food"), InlineData("clothes"), InlineData("furniture")]
    public void Whoever_has_bought_everything_on_a_page_finds_more(string page)
    {
        var hud = Game.mainHudController!;
        Action open = page switch { "food" => hud.OpenStoreFood, "clothes" => hud.OpenStoreClothes, _ => hud.OpenStoreFurniture };
        Purse.Coins = Purse.Cash = 10_000;
        Open(open);
        Host.LocalNow = Host.LocalNow.AddHours(1);
        foreach (var card in CardsOf(Tab()))
        {
            card.Object.GetInParents<ScrollView>()!.Reveal(card.Object, atOnce: true);
            Click(card.buyButton);
        }
        Host.Run(0.6f);
        Assert.All(CardsOf(Tab()), static card => Assert.True(card.isSold));
        Host.Run(1.5f);
        Assert.DoesNotContain(CardsOf(Tab()), static card => card.isSold);
        Assert.StartsWith("2:59:", Tab().timerRefreshText.Text);

        // A shelf that was left empty is full when somebody comes back.
        foreach (var deal in Tab().itemsData.items) deal.isSold = true;
        Tab().StoreItemsData = PlainRecord.Write(Tab().itemsData);
        Close();
        open();
        Host.Step();
        Assert.DoesNotContain(CardsOf(Tab()), static card => card.isSold);

        StoreTab Tab() => page switch { "food" => Food, "clothes" => Clothes, _ => Furniture };
    }

    [Fact]
    public void A_click_in_the_moment_in_which_new_deals_come_buys_nothing()
    {
        Open(Game.mainHudController!.OpenStoreFood);
        var before = ProductsOf(Food);
        Host.LocalNow = Food.ReloadTime;
        Assert.True(Host.RunUntil(() => !ProductsOf(Food).SequenceEqual(before), 2));
        Host.Click(CardsOf(Food)[0].buyButton.Object);
        Assert.Equal(1000, Purse.Coins);
        Host.Run(0.5f);
        Host.Click(CardsOf(Food)[0].buyButton.Object);
        Assert.True(Purse.Coins < 1000);
    }

    [Fact]
    public void Clothes_and_furniture_hang_up_a_sign_where_they_can_be_found()
    {
        Open(Game.mainHudController!.OpenStoreClothes);
        var dress = CardsOf(Clothes).Find(static c => c.product!.defaultCurrency)!;
        Click(dress.buyButton);
        Open(Store.SwitchToFurniture);
        var piece = CardsOf(Furniture)[0];
        Click(piece.buyButton);
        Assert.Equal((1, 1), (dress.product!.GetInventoryItem()!.GetAmount(), piece.product!.GetInventoryItem()!.GetAmount()));
        Assert.True(Game.mainHudController.BottomLayoutController.Dress.alert!.Active && Game.mainHudController.BottomLayoutController.Furniture.alert!.Active);
        Assert.Equal(1000 - dress.product.costAmmount - piece.product.costAmmount, Purse.Coins);
    }

    [Fact]
    public void Shards_pay_for_what_costs_shards()
    {
        var jewel = TradingManager.tradingObject!.Products.Find(static p => !p.defaultCurrency)!;
        Purse.Cash = jewel.costAmmount;
        Assert.True(Game.dressingDatabaseManager!.AllDressingStore.buyProduct(jewel, 1) || Game.furnitureDatabaseManager!.FurnitureStore.buyProduct(jewel, 1));
        Assert.Equal((0, 1000), (Purse.Cash, Purse.Coins));
    }

    [Fact]
    public void A_double_click_on_a_pack_pays_once_and_the_next_click_pays_again()
    {
        Purse.Cash = 100;
        Open(() => Game.mainHudController!.OpenStorePopup());
        Store.SwitchToIAPs();
        Host.Run(1);
        var pack = Scenes.Find<StoreIAP>()!.rewardsToConfig.Find(static pack => pack.button.Object.ActiveInHierarchy)!;
        var price = pack.button.price;

        Click(pack.button.button);
        Click(pack.button.button);
        Assert.Equal((100 - price, 1000 + pack.rewardAmountCoins), (Purse.Cash, Purse.Coins));

        Host.Run(0.4f);
        Click(pack.button.button);
        Assert.Equal((100 - 2 * price, 1000 + 2 * pack.rewardAmountCoins), (Purse.Cash, Purse.Coins));
    }

    [Fact]
    public void Whoever_is_short_of_money_learns_where_it_comes_from()
    {
        Purse.Coins = 0;
        Open(Game.mainHudController!.OpenStoreFood);
        var card = CardsOf(Food)[0];
        Click(card.buyButton);
        Assert.Equal((false, 0, "@Store_EarnMore"), (card.isSold, card.product!.GetInventoryItem()!.GetAmount(), Note.Text));
    }

    [Fact]
    public void Nobody_pays_for_more_than_he_can_own()
    {
        Open(Game.mainHudController!.OpenStoreFurniture);
        var card = CardsOf(Furniture)[1];
        card.product!.GetInventoryItem()!.SetAmount(int.MaxValue);
        Click(card.buyButton);
        Assert.Equal((1000, false, "@Store_AllYours"), (Purse.Coins, card.isSold, Note.Text));
    }

    [Fact]
    public void Whoever_waits_for_a_purchase_hears_of_one_only()
    {
        var heard = new List<string>();
        Open(Game.mainHudController!.OpenStoreFood);
        Food.onBuy = () => heard.Add("bought");
        Food.onBuyId = id => heard.Add($"{id == ProductsOf(Food)[0]}");
        Click(CardsOf(Food)[0].buyButton);
        Click(CardsOf(Food)[1].buyButton);
        Assert.Equal(["bought", "True"], heard);
    }

    [Fact]
    public void The_food_that_a_lesson_needs_lies_first_and_is_a_present()
    {
        Open(Game.mainHudController!.OpenStoreFood);
        var wanted = Game.consumablesDatabaseManager!.ConsumablesStore.GetAllProducts().Find(static p => !ProductsOf(Food).Contains(p.inventoryId))!;
        var card = (StoreConsumablesItem)CardsOf(Food)[0];
        card.SetFree();
        Food.SetFirstItem(wanted);
        Assert.Equal((wanted, "@Button_Free"), (card.product, card.price.Text));
        Click(card.buyButton);
        Assert.Equal((1000, 1, true), (Purse.Coins, wanted.GetInventoryItem()!.GetAmount(), card.isSold));
        Close();
        Open();
        Assert.DoesNotContain(wanted.inventoryId, ProductsOf(Food));
    }

    [Fact]
    public void The_food_that_an_idol_needs_lies_on_one_card_only()
    {
        Open(Game.mainHudController!.OpenStoreFood);
        var deals = CardsOf(Food).Select(static card => card.product!).ToList();
        Food.SetFirstItem(deals[2]);
        Assert.Equal([deals[2], deals[1], deals[0], .. deals[3..]], CardsOf(Food).Select(static card => card.product!));
    }

    [Fact]
    public void A_deal_that_is_sold_no_more_makes_room_for_new_ones()
    {
        SaveManager.SetPersistentVariable(SaveVariables.FurnitureReload, Host.LocalNow.AddHours(1));
        SaveManager.SetPersistentVariable(SaveVariables.FurnitureDeals, """{"items":[{"productId":5,"isSold":true}]}""");
        Open();
        Assert.Equal(7, ProductsOf(Furniture).Distinct().Count());
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Somewhere_to_work_and_somewhere_to_train_are_always_sold(bool areAllRoomsOpen)
    {
        if (areAllRoomsOpen) Game.furnitureDatabaseManager!.RoomsData.items.ForEach(static room => room.SetAmount(1));
        Open(Game.mainHudController!.OpenStoreFurniture);
        for (var i = 0; i < 10; i++, Furniture.Refresh())
        {
            Assert.Equal(7, ProductsOf(Furniture).Distinct().Count());
            var stations = ProductsOf(Furniture)[..3].Select(static id => ((PlaceableDecorationItemData)DecorationItemsDatabase.GetItemByInventoryID(id)!).InteracctionType);
            Assert.Equal([StationType.Work, StationType.Training], stations.Distinct().Take(2));
        }
    }

    /// <summary>The studio has just been opened, and the first of its news, the piano, costs shards.</summary>
    [Fact]
    public void Somewhere_to_work_is_always_sold_for_coins_too()
    {
        Assets.Load<RoomInventoryData>("Inventory/Rooms/Room3003").SetAmount(1);
        Game.furnitureDatabaseManager!.AddNewsetsItems(Assets.Load<NStoreObject>("Stores/Set_RecordStudio").GetAllProducts());
        Open(Game.mainHudController!.OpenStoreFurniture);
        Assert.Equal(["Deco_DrumKit", "Deco_Piano"], CardsOf(Furniture).Take(2).Select(static card => card.product!.nameKey));
    }

    [Fact]
    public void The_only_piece_that_the_player_lacks_is_on_the_shelf()
    {
        var pool = Game.furnitureDatabaseManager!.GetPoolFurniture();
        foreach (var piece in pool) piece.GetInventoryItem()!.SetAmount(piece == pool[^1] ? 0 : 1);
        Open(Game.mainHudController!.OpenStoreFurniture);
        Assert.Contains(pool[^1], CardsOf(Furniture).Select(static card => card.product));
    }

    [Fact]
    public void Stations_that_were_bought_are_there_again_at_the_next_visit_also_after_a_new_room()
    {
        Purse.Coins = 10_000;
        Open(Game.mainHudController!.OpenStoreFurniture);
        var before = ProductsOf(Furniture);
        foreach (var card in CardsOf(Furniture)[..4]) Click(card.buyButton);
        Close();
        Assets.Load<RoomInventoryData>("Inventory/Rooms/Room3002").SetAmount(1);
        Game.furnitureDatabaseManager!.AddNewsetsItems([.. Assets.Load<NStoreObject>("Stores/Set_Bathroom").GetAllProducts().Take(1)]);
        Open(Game.mainHudController.OpenStoreFurniture);
        Assert.Equal([.. before[..3], before[4], before[5], before[6]], ProductsOf(Furniture).Where((_, place) => place != 3));
        Assert.Equal([2], Enumerable.Range(0, 7).Where(place => CardsOf(Furniture)[place].isSold));
    }

    [Fact]
    public void A_shelf_of_six_pieces_gets_somewhere_to_work_beside_them()
    {
        int[] pieces = [11818001, 10808016, 11111005, 10202002, 10202003, 10202004];
        SaveManager.SetPersistentVariable(SaveVariables.FurnitureReload, Host.LocalNow.AddHours(1));
        SaveManager.SetPersistentVariable(SaveVariables.FurnitureDeals, PlainRecord.Write(new StoreTab.ItemListData { items = [.. pieces.Select(static id => new StoreTab.ItemData(id))] }));
        Open();
        Assert.Equal([10606001, .. pieces], ProductsOf(Furniture));
    }

    [Fact]
    public void What_a_new_room_brings_lies_on_the_shelf_at_the_next_visit_and_all_else_stays_as_long_as_promised()
    {
        var bathroom = Assets.Load<NStoreObject>("Stores/Set_Bathroom").GetAllProducts();
        Open(Game.mainHudController!.OpenStoreFurniture);
        Assert.DoesNotContain(CardsOf(Furniture), card => bathroom.Contains(card.product!));
        Click(CardsOf(Furniture)[3].buyButton);
        var before = ProductsOf(Furniture);
        Close();
        Host.LocalNow = Host.LocalNow.AddMinutes(90);
        Assets.Load<RoomInventoryData>("Inventory/Rooms/Room3002").SetAmount(1);
        Game.furnitureDatabaseManager!.AddNewsetsItems(bathroom);
        Open(Game.mainHudController.OpenStoreFurniture);
        Assert.Equal([.. before[..3], bathroom[0].inventoryId, .. before[4..6], bathroom[1].inventoryId], ProductsOf(Furniture));
        Assert.StartsWith("2:29:", Furniture.timerRefreshText.Text);
        Assert.DoesNotContain(CardsOf(Furniture), static card => card.isSold);
    }

    [Theory]
    [InlineData(2, 2), InlineData(6, 6), InlineData(12, 6)]
    public void Clothes_that_the_player_lacks_come_first_and_all_others_count_as_sold(int lacking, int offered)
    {
        var products = Game.dressingDatabaseManager!.GetPoolDressing();
        foreach (var product in products.Skip(lacking)) product.GetInventoryItem()!.SetAmount(99);
        Open(Game.mainHudController!.OpenStoreClothes);
        Assert.Subset(products.Take(lacking).ToHashSet(), CardsOf(Clothes).Take(offered).Select(static card => card.product!).ToHashSet());
        Assert.Equal(Enumerable.Range(0, 6).Select(place => place >= offered), CardsOf(Clothes).Select(static card => card.isSold));
    }

    [Theory]
    [InlineData(2), InlineData(12)]
    public void Second_copies_of_clothes_hang_behind_those_that_the_player_lacks(int lacking)
    {
        foreach (var product in Game.dressingDatabaseManager!.GetPoolDressing().Skip(lacking)) product.GetInventoryItem()!.SetAmount(1);
        Open(Game.mainHudController!.OpenStoreClothes);
        Assert.All(CardsOf(Clothes).Take(lacking), static card => Assert.False(card.product!.GetInventoryItem()!.IsUnlocked()));
    }

    [Fact]
    public void New_deals_bring_the_only_clothes_that_the_player_lacks_and_has_not_seen()
    {
        foreach (var product in Game.dressingDatabaseManager!.GetPoolDressing().Skip(7)) product.GetInventoryItem()!.SetAmount(1);
        Open(Game.mainHudController!.OpenStoreClothes);
        for (var i = 0; i < 10; i++)
        {
            var before = ProductsOf(Clothes);
            Clothes.Refresh();
            Assert.Equal(7, before.Union(ProductsOf(Clothes)).Count());
        }
    }
}
