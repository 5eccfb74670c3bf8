using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StarterPackTests
{
    private static NavigationItem? Front => Zevra.PopUp!.Top;
    private static StarterPackManager Starter => ZTGameManager.StarterPackManager;

    [Fact]
    public void On_the_last_morning_the_offer_still_waits_for_the_gift()
    {
        using var computer = new Computer();
        var host = computer.Start(inAcademy: true);
        ZTGameManager.DailyRewardManager.Rewarded();
        host.LocalNow = host.LocalNow.AddDays(6);

        host = computer.Start(inAcademy: true);
        Assert.True(host.RunUntil(static () => Front is not null));
        Assert.IsType<DailyRewardPopup>(Front);
        host.Run(1);
        host.Press(Key.Escape);
        Assert.True(host.RunUntil(static () => Front is StarterPackPopup));
        host.Run(0.5f);
        Assert.Contains("1 day", Computer.Words.Split('\n'));
    }

    [Fact]
    public void It_is_offered_for_a_week_even_if_the_clock_was_ahead_on_the_first_day()
    {
        using var computer = new Computer();
        var today = new DateTime(2025, 6, 2, 10, 0, 0);
        computer.Start(inAcademy: true, prepare: () => computer.Host.LocalNow = today.AddDays(30));
        var host = computer.Start(inAcademy: true, prepare: () => computer.Host.LocalNow = today);
        Assert.True(Starter.IsAvailable());
        host.LocalNow = today.AddDays(7.1);
        Assert.False(Starter.IsAvailable());
    }

    [Fact]
    public void Bought_in_the_store_it_is_not_offered_again_beneath_it()
    {
        using var computer = new Computer();
        var host = computer.Start(inAcademy: true);
        (ZTGameManager.CurrencyController.Cash, ZTGameManager.GachalDatabaseManager.GiveSecondRiroBase) = (0, true);
        Zevra.PopUp!.CloseAll();
        var offer = ZTGameManager.MainHud.CallModalPopupWithName<StarterPackPopup>(StarterPackPopup.PopupName)!;
        host.Run(2);
        host.Click(offer.buyButton.Object);
        host.Run(1);

        ZTGameManager.CurrencyController.Cash = Starter.gachaData.costFullSet;
        Assert.IsType<StorePopup>(Front).Get<GatchaStore>()!.starterBanner!.buyButton.Click();
        host.Run(1);
        Assert.Equal((0, true, null), (ZTGameManager.CurrencyController.Cash, Starter.StarterPackClaimed, Front));
        host.AssertNoErrors();
    }
}
