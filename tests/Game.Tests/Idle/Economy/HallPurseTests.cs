using Encore.Engine;
using Encore.Game.DadaZererazo;
using static Encore.Game.DadaZererazo.CurrencyController;
using Hall = Encore.Game.DadaZererazo.ZTGameManager;

namespace Encore.Game.Tests;

public sealed class HallPurseTests : HallRun
{
    [Fact]
    public void A_counter_in_the_millions_counts_on_from_its_number()
    {
        SaveManager.SetPersistentVariable(SaveVariables.HallCoins, 1_230_000d);
        Enter(idols: 0);
        var label = Purse.currentCurrencyUIControllers[0].CoinsText!;
        Purse.AddTo(CurrencyType.Coins, 20_000, 0, 0, "WorldUI");
        Purse.AddTo(CurrencyType.Cash, 2.9, 0, 0, "WorldUI");
        var shown = new HashSet<string>();
        for (var frame = 0; frame < 80; frame++, Host.Step()) shown.Add(label.Text);
        Assert.Equal(["1.23 M", "1.24 M", "1.25 M"], shown);
        Assert.Equal(2, Purse.Cash);
    }

    [Fact]
    public void Bought_rows_of_the_balance_add_up_for_earnings_and_replace_each_other_for_time()
    {
        SaveManager.SetPersistentVariable(SaveVariables.HallStores, """{"storesData":[],"upgrades":[1,2,4,3,77]}""");
        Enter(idols: 0);
        var balance = Hall.GameBalance;
        (int Type, float Multiplier, int ToWhom)[] rows = [(1, 2.5f, 11), (1, 3, -1), (0, 0.5f, 11), (0, 0.8f, 11)];
        foreach (var (index, row) in rows.Index())
            balance.Upgrade.Data[index + 1] = new() { AmountNeeded = "1", MultiplierType = row.Type, Multiplier = row.Multiplier, ToWhom = row.ToWhom };

        Assert.Equal((4, 3 * 4 * 2 * 3, 4 * 3), (balance.GetEarnings(11, 0), balance.GetEarnings(11, 3), balance.GetEarnings(12, 1)));
        Assert.Equal((1.25f, 2.5f), (balance.GetTimeStore(11), balance.GetTimeStore(12)));
    }

    [Fact]
    public void The_designers_sheets_tell_what_the_check_lists_and_the_shop_ask()
    {
        // The hall's fourth entry: its first stand serves one and a half times as fast.
        SaveManager.SetPersistentVariable(SaveVariables.HallStores, """{"storesData":[],"upgrades":[1103]}""");
        Enter(idols: 0);
        var balance = Hall.GameBalance;
        var list = Hall.ConcertManager.StageController.CheckListController!.UpgradeItems;

        Assert.Equal(2.5f / 1.5f, balance.GetTimeStore(11), 0.001f);
        Assert.Equal([list[3].Price, list[8].Price, list[13].Price], balance.GetUnlockListByType(11).Select(static row => (double)row.AmountNeeded));
        Assert.Equal((Numbers.Plain((int)list[1].Price), 1.5f), (balance.xExtraUpgrades[1101].AmountNeeded, balance.xExtraUpgrades[1101].Multiplier));
        Assert.Equal(("Idol_Pia", 10), (balance.balanceRiroStore[900001].Name, balance.balanceRiroStore[900001].Price));
    }
}
