using Encore.Engine;
using Encore.Game.DadaZererazo;
using static Encore.Game.DadaZererazo.GameBalance;
using Hall = Encore.Game.DadaZererazo.ZTGameManager;

namespace Encore.Game.Tests;

public sealed class LastingUpgradeTests : EconomyRun
{
    private static bool HasBadge => Hud.ZTButtonUpgrade!.alert!.Active;

    private static PermanentUpgradeBaseData Lasting(string id) => Hall.UpgradesManager.Upgrades.Single(upgrade => upgrade.ID == id);

    [Fact]
    public void Steps_make_levels_that_double_the_price_and_a_finished_upgrade_goes_to_the_end()
    {
        Enter();
        Purse.Cash = 200;
        var rows = OpenUpgrades().PermanentList.GetAllInChildren<PermanentUpgradeItem>();
        var row = rows.Single(static row => row.UpgradeData.ID == "BonusTime");
        Host.Click(row.Button.Object);
        for (var i = 1; i < 14; i++) row.BuyItem();
        Assert.Equal((7, "LV2", "4/5"), (Stage.ExtraTimeBonusTime, row.LevelText.Text, row.StepsText.Text));

        row.BuyItem();
        row.BuyItem();
        Assert.Equal((10, 200 - 5 * (3 + 6 + 12)), (Stage.ExtraTimeBonusTime, Purse.Cash));
        Assert.True(row.Complete.Active);
        Assert.Equal(rows.Count - 1, row.Object.SiblingIndex);
    }

    [Fact]
    public void A_full_check_list_promises_lasting_upgrades_only_while_there_are_any()
    {
        Enter();
        Purse.Coins = 1e9;
        foreach (var entry in List.UpgradeItems.Skip(1)) entry.Purchase();
        Assert.Equal((true, true), Shown());
        foreach (var upgrade in Hall.UpgradesManager.Upgrades)
            while (!upgrade.IsComplete) upgrade.OnBuyUpgrade();
        Assert.Equal((true, false), Shown());

        (bool, bool) Shown()
        {
            Zevra.PopUp!.CloseAll();
            Host.Run(0.6f);
            var list = OpenUpgrades();
            list.SetList(CheckListUpgradesPopup.ThisStage);
            return (list.AllBought.ActiveInHierarchy, list.LastingLeft.ActiveInHierarchy);
        }
    }

    [Fact]
    public void The_badge_for_coins_leads_to_what_they_buy()
    {
        Enter();
        Purse.Coins = 600;
        var popup = OpenUpgrades();
        Assert.True(popup.PermanentButton.alert!.Active);
        Host.Click(popup.PermanentButton.Object);
        Host.Run(0.6f);
        var row = popup.PermanentList.GetAllInChildren<PermanentUpgradeItem>().First(static row => row.Button.Interactable);
        Host.Click(row.Button.Object);
        Assert.Equal((100, 1), (Purse.Coins, row.UpgradeData.CurrentStep));
    }

    [Theory]
    [InlineData("Hall", "MinCoins", 30), InlineData("Hall", "MinLove", 0)]
    [InlineData("Park", "MinCoins", 30), InlineData("Deck", "MinCoins", 30), InlineData("Dome", "MinLove", 0)]
    public void Each_step_makes_drops_likelier_when_they_are_least_likely(string venue, string id, float second)
    {
        Enter(venue);
        Host.Run(second, frame: 0.1f);
        for (var chance = Chance(); !Lasting(id).IsComplete; chance = Chance())
        {
            Lasting(id).OnBuyUpgrade();
            Assert.InRange(Chance(), chance + 1, 105);
        }

        int Chance() => id == "MinCoins" ? Stage.CurrentCoinsChace : Stage.CurrentLoveChace;
    }

    [Fact]
    public void Saved_steps_take_effect_in_every_venue_and_unknown_entries_are_kept()
    {
        const string Unknown = """{"ID":"Gone","CurrentLevel":2,"CurrentStep":1}""";
        SaveManager.SetPersistentVariable(SaveVariables.HallUpgrades, $$"""
            {"upgradeDatas":[{{Unknown}},{"ID":"BonusTime","CurrentLevel":1,"CurrentStep":1},{"ID":"CoinsBoost","CurrentLevel":0,"CurrentStep":4},
            {"ID":"FanRest","CurrentLevel":2,"CurrentStep":0}]}
            """);
        Enter("Park");
        Lasting("SpeedBoost").OnBuyUpgrade();
        ComeBack();

        Assert.Equal(3, Stage.ExtraTimeBonusTime);
        Assert.Equal((360, 315), (Offers.GetAdDuration(MultiplierType.Earnings), Offers.GetAdDuration(MultiplierType.Timer)));
        Assert.All(Stage.StageController.Fans, static place => Assert.Equal(5, place.CooldDown, 0.001));
        Assert.Contains(Unknown, Hall.UpgradesManager.UserUpgrades);
    }

    [Fact]
    public void Each_upgrade_looks_at_its_own_currency()
    {
        Enter();
        foreach (var upgrade in Hall.UpgradesManager.Upgrades.Where(static upgrade => upgrade.CostsGems))
            while (!upgrade.IsComplete) upgrade.OnBuyUpgrade();
        Purse.Cash = 900;
        Assert.False(HasBadge);

        var popup = OpenUpgrades();
        Host.Click(popup.PermanentButton.Object);
        var row = popup.PermanentList.GetInChildren<PermanentUpgradeItem>()!;
        Assert.False(row.Button.Interactable);
        Purse.Coins = 500;
        Host.Step();
        Host.Click(row.Button.Object);
        Assert.Equal((1, 0, 900), (row.UpgradeData.CurrentStep, Purse.Coins, Purse.Cash));
    }

    [Fact]
    public void The_badge_that_gems_bring_outlasts_the_next_coin_and_leads_to_the_lasting_upgrades()
    {
        Enter();
        Purse.Cash = 3;
        Purse.Coins = 1;
        Assert.True(HasBadge);
        Assert.True(OpenUpgrades().PermanentList.Active);

        Host.Press(Key.Escape);
        Host.Run(0.6f);
        Purse.Coins = 2;
        Assert.False(HasBadge);
    }

    [Fact]
    public void R_opens_nothing_behind_the_cover()
    {
        Enter();
        Hall.TransitionController.CloseBtn();
        Host.Press(Key.R);

        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
    }

    [Fact]
    public void The_badge_follows_the_coins_again_after_the_popup_and_R_opens_it_only_once()
    {
        Enter();
        Host.Press(Key.R);
        Host.Run(0.6f);
        Host.Press(Key.R);
        Assert.Equal(1, Zevra.PopUp!.NavigationStackCount);
        Purse.Coins = 45;
        Assert.False(HasBadge);

        Host.Press(Key.Escape);
        Host.Run(0.6f);
        Purse.Coins = 46;
        Assert.True(HasBadge);
        List.EnableNextUpgrade();
        Assert.False(HasBadge);
    }
}
