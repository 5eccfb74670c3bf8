using Encore.Engine;
using Encore.Game.DadaZererazo;
using static Encore.Game.DadaZererazo.GameBalance;

namespace Encore.Game.Tests;

public sealed class CheckListTests : EconomyRun
{
    private static int CoinFactor => Stage.CoinsReward / Stage.CoinsRewardBrut;

    [Fact]
    public void The_main_button_sells_the_cheapest_entry_and_never_the_one_that_was_given()
    {
        SaveManager.SetPersistentVariable(SaveVariables.HallCoins, 30d);
        Enter();
        Assert.Equal(1, Bought);
        var heard = new List<string>();
        Control.PlaySound = heard.Add;
        Host.Click(MainButton);
        Assert.Equal((1, 30, HallMoney.Coins(45)), (Bought, Purse.Coins, Stores.mainButton!.Goal.Text));
        Assert.Equal(["SFX_Error"], heard);

        Purse.Coins = 50;
        Host.Step();
        Assert.Equal(HallMoney.Coins(45), Stores.mainButton.Price.Text);
        Host.Click(MainButton);
        Host.Step();
        Assert.Equal((2, 5, ""), (Bought, Purse.Coins, Stores.mainButton.Price.Text));

        List.UpgradeItems[1].Purchase();
        Assert.Equal(5, Purse.Coins);
    }

    [Fact]
    public void Held_down_it_buys_ever_faster_and_once_more_when_it_is_let_go()
    {
        Enter();
        Purse.Coins = 1e6;
        Host.MovePointer(MainButton);
        Host.Step();
        var (start, times) = (Time.Now, new List<double>());
        List.Granted += _ => times.Add(Time.Now - start);
        Host.PressPointer();
        Host.Run(1.13f, 0.002f);
        Assert.Equal([0.3, 0.55, 0.75, 0.9, 1, 1.1], times, static (a, b) => Math.Abs(a - b) < 0.02);

        Host.ReleasePointer();
        Host.Run(1);
        Assert.Equal(7, times.Count);
    }

    [Fact]
    public void A_click_that_comes_with_a_slow_frame_buys_once()
    {
        Enter();
        Purse.Coins = 1e6;
        Host.MovePointer(MainButton);
        Host.Step();
        Host.PressPointer();
        Host.Step(0.5f);
        Host.ReleasePointer();
        Host.Run(0.5f);
        Assert.Equal(2, Bought);
    }

    [Fact]
    public void An_entry_in_a_box_takes_effect_when_it_is_opened_unless_a_stronger_one_is_in_force()
    {
        Enter();
        var (speed, coins) = (Entry(MultiplierType.Timer, 1.5f), Entry(MultiplierType.DropCoin, 1.5f));
        Buy(speed);
        Buy(coins);
        Assert.Equal((1, 1), (FirstStand.StoreTimeMultiplier, CoinFactor));

        Buy(Entry(MultiplierType.DropCoin, 3));
        Buy(Entry(MultiplierType.DropCoin, 2));
        Unpack(speed);
        Unpack(coins);
        Assert.Equal((1.5f, 3), (FirstStand.StoreTimeMultiplier, CoinFactor));
    }

    [Fact]
    public void On_the_next_visit_all_that_was_bought_holds_once_and_only_a_stand_still_waits_in_its_crate()
    {
        Enter();
        foreach (var item in List.UpgradeItems[1..9].Where(static item => item.Store?.Name != "Stand3")) Buy(item);
        ComeBack();

        Assert.Equal((1.5f, 2.5f, 2), (FirstStand.StoreTimeMultiplier, FirstStand.restockingTime, CoinFactor));
        Assert.Equal(["prop_heart_lamp", "prop_piggy_bank", "prop_stopwatch"], Scenes.FindAll<PropController>().Select(static prop => prop.Name).Order());
        var crate = Entry(MultiplierType.StoreUnlock);
        Assert.Same(crate.Box, Assert.Single(Scenes.FindAll<UpgradeBoxController>()));
        Unpack(crate);
        Assert.Equal(2, Stores.OpenStands.Count());
    }

    [Fact]
    public void The_upgrade_that_a_new_concert_brings_is_announced_and_a_return_brings_none()
    {
        Enter(idols: 1);
        Assert.Equal((1, true, "@Hall_OpeningGift"), (Bought, Hud.InfoNoteController.isEnabled, Hud.InfoNoteController.tmpro!.Text));
        Assert.NotNull(Scenes.Find<UpgradeFeedback>());
        Assert.True(Host.RunUntil(static () => Hud.InfoNoteController.tmpro!.Text == "@Hall_FreePlace", 8));

        HallTrip.GoHome(Host);
        // Whoever has a wish would not come.
        ZiraReduvazo.ZTGameManager.RequestManager.currentRequest.Clear();
        Enter(idols: 0);
        Assert.Equal((1, "@Hall_FreePlace"), (Bought, Hud.InfoNoteController.tmpro!.Text));
    }

    [Fact]
    public void Nobody_is_asked_to_fill_a_place_while_everybody_is_busy()
    {
        HallTrip.LineUp(2)[1].SetDateBussy(NTimeManager.CurrentTime.AddHours(1));
        Enter(idols: 1);
        Assert.True(Host.RunUntil(static () => !Hud.InfoNoteController.isEnabled, 8));
        Host.Run(2);
        Assert.False(Hud.InfoNoteController.isEnabled);
    }

    [Fact]
    public void Rows_follow_the_coins_and_leave_when_their_entry_is_bought_anywhere()
    {
        Enter();
        var popup = OpenUpgrades();
        var rows = popup.ContentList.GetAllInChildren<UpgradeItemUI>();
        Assert.Equal(List.UpgradeItems.Count(static entry => !entry.IsBought), rows.Count);
        Purse.Coins = 70;
        Assert.Equal([true, true, false], rows[..3].Select(static row => row.Button.Interactable));

        Host.Click(rows[1].Button.Object);
        List.EnableNextUpgrade();
        rows[2].SetFree();
        Host.Run(0.3f);
        Assert.Same(rows[2].Object, popup.ContentList.Children[0]);
        Host.Click(rows[2].Button.Object);
        Assert.Equal((4, 2), (Bought, Purse.Coins));
    }

    [Fact]
    public void The_last_entry_closes_the_popup_counts_once_for_the_quest_and_opens_the_next_venue()
    {
        Enter();
        while (Bought < 15) List.EnableNextUpgrade();
        var before = Finished();
        Purse.Coins = 1e6;
        Host.Click(OpenUpgrades().ContentList.GetInChildren<UpgradeItemUI>()!.Button.Object);
        Host.Run(1);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());

        List.UpgradeItems[^1].Purchase();
        List.EnableNextUpgrade();
        Assert.Equal(before + 1, Finished());
        Assert.Equal("Park", Tour.Next?.ID);
        Assert.False(Stage.IsOver);

        static int Finished() => ZiraReduvazo.ZTGameManager.QuestManager.TrackedQuestsData.GetCounter(Quest.FinishUpgradingConcert).allTimeProgress;
    }

    [Fact]
    public void Words_over_a_stand_lie_clear_of_the_video_offers_in_a_narrow_wide_window()
    {
        Host.ScreenSize = new(1024, 768);
        Enter();
        var offer = HandMaskUI.AreaOf(Hud.AdCoins!.Object);
        foreach (var item in List.UpgradeItems.Where(static item => item.Store is not null))
        {
            Stores.ShowUpgrade(item);
            Host.Run(0.6f);
            Assert.False(HandMaskUI.AreaOf(Scenes.Find<UpgradeFeedback>()!.Title.Object).Overlaps(offer));
            RestingFeedback.ShowAt(item.Store!.Above);
            Host.Run(0.6f);
            Assert.DoesNotContain(Scenes.Find<RestingFeedback>()!.Face.Children, piece => HandMaskUI.AreaOf(piece).Overlaps(offer));
        }
    }

    [Fact]
    public void A_tap_on_the_bar_tells_what_it_counts_and_what_it_has_brought()
    {
        Enter();
        Host.Click(Hud.StageBar.Object);
        Assert.Equal("@Tutorial_Concert_Progress", Hud.InfoNoteController.tmpro!.Text);
        while (List.Cheapest is not null) List.EnableNextUpgrade();
        Host.Run(1);
        Hud.InfoNoteController.HidePopup();
        Host.Click(Hud.StageBar.Gift);
        Assert.Equal("@Hall_NewVenue", Hud.InfoNoteController.tmpro.Text);
    }
}
