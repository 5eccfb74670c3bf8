using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StoreTalkTests : AcademyRun
{
    private readonly ZevraFlowchart talk = new();
    private readonly InventoryItemData salad;
    private readonly NStoreObject store;
    private readonly ProductObject product;
    private readonly int index;

    public StoreTalkTests()
    {
        AddToScene(talk);
        salad = Assets.Load<InventoryItemData>("Inventory/Foods/Salad");
        product = TradingManager.tradingObject!.GetProductByName("Salad", out index)!;
        (product.nameKey, product.costAmmount) = ("Talk_Player", 30);
        store = new NStoreObject { storeName = "Kiosk", itemIds = { index } };
    }

    [Fact]
    public void A_purchase_decides_how_the_talk_goes_on()
    {
        talk.AddVariable(new IntegerVariable("Bought"));
        talk.AddBlock("Buy",
            new TryBuy { Store = store, itemIds = index, product = true },
            Set(1),
            new Else(),
            Set(2),
            new EndIf());
        salad.SetAmount(0);
        talk.ExecuteBlock("Buy");
        Assert.Equal((1, 1), (talk.GetIntegerVariable("Bought"), salad.GetAmount()));
        product.costAmmount = int.MaxValue;
        talk.ExecuteBlock("Buy");
        Assert.Equal((2, 1), (talk.GetIntegerVariable("Bought"), salad.GetAmount()));
    }

    [Fact]
    public void Products_are_offered_with_their_prices_while_there_is_room_for_them()
    {
        salad.SetAmount(0);
        talk.AddBlock("Offer", new ZevraStoreMenu { Store = store, itemIds = { arrayOptions = { new() { itemIds = index, text = "For the <Name>" } } } });
        talk.ExecuteBlock("Offer");
        var button = (MenuDialogButton)Assert.Single(MenuDialog.ActiveMenuDialog!.Buttons);
        Assert.Equal(("For the boss", "30", CurrencyIcons.Of(CurrencyController.CurrencyType.Coins)), (button.Title!.Text, button.Price!.Text, button.Currency!.Picture));

        MenuDialog.ActiveMenuDialog.Clear();
        product.defaultCurrency = false;
        talk.ExecuteBlock("Offer");
        Assert.Equal(CurrencyIcons.Of(CurrencyController.CurrencyType.Cash), ((MenuDialogButton)MenuDialog.ActiveMenuDialog.Buttons[0]).Currency!.Picture);

        MenuDialog.ActiveMenuDialog.Clear();
        salad.SetAmount(salad.topAmount);
        talk.ExecuteBlock("Offer");
        Assert.Empty(MenuDialog.ActiveMenuDialog.Buttons);
    }

    [Fact]
    public void Scripts_offer_products_too()
    {
        salad.SetAmount(0);
        var script = new DialogueScript("Kiosk", ("kiosk", $$"""
            == Init
            Juno: Talk_Player
            ZevraStoreMenu Store: Stores/Foods, itemIds: {"arrayOptions": [{"itemIds": {{index}}, "target": "Buy"}]}

            == Buy
            TryBuy Store: Stores/Foods, itemIds: {{index}}, product: yes
                Juno: Talk_Player
            """));
        var kiosk = new ZevraFlowchart();
        AddToScene(kiosk);
        Assert.Empty(script.Build(kiosk, DialogueResources.Language));
        kiosk.ExecuteBlock("Init");
        Host.Run(1);
        Host.Click(Scenes.Find<MenuDialog>()!.Buttons[0].Object);
        Host.Run(0.1f);
        Assert.Equal((1, true), (salad.GetAmount(), kiosk.FindBlock("Buy")!.IsExecuting));
    }

    [Fact]
    public void A_wrong_number_is_named()
    {
        // Salad is the second line of the catalogue and has the number of its item.
        Assert.Equal("Error: The store \"Kiosk\" sells no product 1", new ZevraStoreMenu { Store = store, itemIds = { arrayOptions = { new() { itemIds = 1 } } } }.GetSummary());
        Assert.Equal("Kiosk(Invalid Product ID)", new TryBuy { Store = store, itemIds = 1, product = true }.GetSummary());
        Assert.Equal("Store: \"Kiosk\" Product: \"Salad\"", new TryBuy { Store = store, itemIds = index, product = true }.GetSummary());
    }

    [Fact]
    public void No_talk_leads_into_another_academy()
    {
        NSceneManager.ChangeToScene(Home.VizevazID, null);
        talk.AddBlock("Leave", new CallActivity { _activityID = [Harbour.VizevazID * 1000 + 101] }, new ChangeToScene { _sceneID = Harbour.VizevazID }, new CallActivity { _activityID = [3105] });
        talk.ExecuteBlock("Leave");
        Host.Run(2);
        Assert.Equal(Home.VizevazID, NSceneManager.CurrentScene!.SceneData!.id);
        Assert.NotNull(NSceneManager.CurrentScene.GetGeneratedActivityControllerById(3105));
        Assert.Equal(2, Host.Errors.Count(static error => error.Contains("another academy", StringComparison.Ordinal)));
    }

    private SetVariable Set(int value) => new() { Variable = talk.GetVariable("Bought"), Value = value };
}
