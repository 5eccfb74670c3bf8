using Encore.Engine;

namespace Encore.Game.Tests.Progression;

public sealed class AcademyMapTests : GameRun
{
    private static VizevazManager Academies => ZTGameManager.VizevazManager;

    private static VizevazData Harbour => Academies.AcademiesDatas[1];

    private MapLocationUIItem OpenMap()
    {
        ZTGameManager.MainHud.OpenLocation();
        Host.Run(0.6f);
        return Scenes.Find<MapProgressionPopup>()!.MapLocationUiItems[1];
    }

    private void Enter()
    {
        Scenes.Load("main");
        Host.Step();
        Assert.True(Host.RunUntil(static () => !ZTGameManager.MainHud.Transition.IsTransitioning, 5));
    }

    [Fact]
    public void The_next_academy_is_unlocked_bought_and_visited()
    {
        Enter();
        var card = OpenMap();
        Assert.Equal((true, "Opens after stage 3 of the road to fame", false), (card.panelLocked.Active, card.reachText.Text, card.panelEditUI.Active));
        Click(Scenes.Find<MapProgressionPopup>()!._closeButton!);

        Harbour.vizevazInventory!.SetAmount(1);
        ZTGameManager.CurrencyController.Coins = 4999;
        card = OpenMap();
        Click(card.BuyButton);
        Assert.Equal((4999, false), (ZTGameManager.CurrencyController.Coins, Harbour.IsPurchased));
        // By way of the packs, and back.
        Host.Run(0.5f);
        Click(Scenes.Find<StorePopup>()!._closeButton!);
        Host.Run(0.5f);
        card = Scenes.Find<MapProgressionPopup>()!.MapLocationUiItems.Single(item => item.VizevazData == Harbour);
        ZTGameManager.CurrencyController.Coins = 5001;
        Click(card.BuyButton);
        Click(card.BuyButton);
        Assert.Equal((1, true), (ZTGameManager.CurrencyController.Coins, Harbour.IsPurchased));
        Assert.True(Host.RunUntil(static () => Academies.corutingLoading is null && Academies.CurrentVizevazID == 4, 8));
        Host.Run(1);
        Click(Scenes.Find<UnlockRoomBfdPopup>()!.CloseButton!);

        // And back: the academy that stands can only be edited.
        card = OpenMap();
        Assert.Equal((true, false), (card.panelInStage.Active, card.StartButton.Object.Active));
        Click(Scenes.Find<MapProgressionPopup>()!.MapLocationUiItems[0].StartButton);
        Assert.True(Host.RunUntil(static () => Academies.corutingLoading is null && Academies.CurrentVizevazID == 3, 8));
        Host.AssertNoErrors();
    }

    private void Click(Component control)
    {
        Host.Click(control.Object);
        Host.Run(0.5f);
    }
}
