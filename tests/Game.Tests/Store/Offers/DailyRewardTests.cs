using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class DailyRewardTests : StoreRun
{
    private readonly DailyRewardsManager gifts = new();

    public DailyRewardTests()
    {
        Game.dailyRewardManager = gifts;
        AddToScene(gifts);
        (gifts.DaysClaimed, gifts.NextDayReward) = (0, NTimeManager.Today);
    }

    private static DailyRewardPopup Popup => Scenes.Find<DailyRewardPopup>()!;

    private void Show(params DailyReward[] calendar)
    {
        gifts.WasRewardedToday = false;
        gifts.ShowDailyReward();
        if (calendar.Length > 0) Popup.dailyRewardData = new() { dailyRewardList = [.. calendar] };
        Host.Run(0.5f);
    }

    private void Take(bool doubled = false)
    {
        Host.Click((doubled ? Popup._adClaimButton : Popup._claimButton).Object);
        Host.Run(0.5f);
    }

    private static DailyReward Day(DailyRewardType type, int amount = 1) => new() { dailyRewardType = type, amount = amount };

    [Theory]
    [InlineData(0, 7, 0, 0)]
    [InlineData(9, 7, 2, 2)]
    [InlineData(9, 14, 2, 2)]
    [InlineData(27, 28, 6, 6)]
    public void The_week_of_today_is_shown(int daysClaimed, int calendar, int today, int taken)
    {
        gifts.DaysClaimed = daysClaimed;
        Show([.. Enumerable.Range(1, calendar).Select(static day => Day(DailyRewardType.Coins, day))]);
        Assert.Equal((today, taken), (Array.FindIndex(Popup.days, static day => day.today!.Active), Popup.days.Count(static day => day.claimed.Active)));
        Assert.Equal($"x{daysClaimed % calendar + 1}", Popup.currentDay.amount.Text);
    }

    [Theory]
    [InlineData(false, 1100, 3, 1)]
    [InlineData(true, 1200, 6, 2)]
    public void A_video_doubles_a_gift(bool doubled, int coins, int foods, int pieces)
    {
        Videos.Exist = true;
        var foodItems = Game.consumablesDatabaseManager!.ConsumablesInventory.Items;
        foreach (var food in foodItems) food.SetAmount(0);
        Show(Day(DailyRewardType.Coins, 100), Day(DailyRewardType.Food, 3), Day(DailyRewardType.Furniture));
        var amount = Popup.currentDay.amount;
        Take(doubled);
        Assert.Equal((coins, $"x{coins - 1000}"), (Purse.Coins, amount.Text));

        Show(Day(DailyRewardType.Coins), Day(DailyRewardType.Food, 3), Day(DailyRewardType.Furniture));
        Take(doubled);
        Assert.Equal((foods, 1), (foodItems.Count(static food => food.GetAmount() > 0), foodItems.Max(static food => food.GetAmount())));

        var before = CountFurniture();
        Show(Day(DailyRewardType.Coins), Day(DailyRewardType.Food), Day(DailyRewardType.Furniture));
        Take(doubled);
        Assert.Equal(pieces, CountFurniture() - before);
        Assert.Equal(3, gifts.DaysClaimed);
    }

    [Fact]
    public void Whoever_has_all_clothes_gets_the_next_coins()
    {
        foreach (var product in Game.dressingDatabaseManager!.GetPoolDressing()) product.GetInventoryItem()!.SetAmount(1);
        Show(Day(DailyRewardType.Outfit), Day(DailyRewardType.Food), Day(DailyRewardType.Coins, 70));
        Take();
        Assert.Equal(1070, Purse.Coins);
    }

    [Theory]
    [InlineData(1, false), InlineData(2, true)]
    public void Only_what_is_there_twice_can_be_doubled(int left, bool isDoubled)
    {
        Videos.Exist = true;
        foreach (var product in Game.dressingDatabaseManager!.GetPoolDressing().Skip(left)) product.GetInventoryItem()!.SetAmount(1);
        Show(Day(DailyRewardType.Outfit));
        Assert.Equal(isDoubled, Popup._adClaimButton.Object.Active);
    }

    /// <summary>The gift shows a minute before midnight, and lies on the screen for a while.</summary>
    [Theory]
    [InlineData(1, 0, true), InlineData(2, 0, true), InlineData(2, 15, true), InlineData(2 * 24 * 60, 15, true)]
    [InlineData(0, 15, false), InlineData(-24 * 60, 15, false), InlineData(-9 * 24 * 60, 15, false)]
    public void A_gift_that_is_taken_after_midnight_leaves_that_of_the_new_day(int minutesLater, int secondsToSee, bool isNextDue)
    {
        Host.LocalNow = Host.LocalNow.Date.AddDays(1).AddMinutes(-1);
        Show(Day(DailyRewardType.Coins, 70));
        Host.LocalNow = Host.LocalNow.Date.AddDays(1).AddMinutes(minutesLater - 1);
        Host.Run(secondsToSee);
        Take();
        Host.Run(20);
        Assert.Equal((1, 1070, isNextDue), (gifts.DaysClaimed, Purse.Coins, Popup is not null));
        if (!isNextDue) return;
        Take();
        Host.Run(20);
        Assert.Equal((2, null), (gifts.DaysClaimed, Popup));
    }

    [Fact]
    public void An_idol_comes_once_and_then_as_a_photo_card_and_is_never_doubled()
    {
        Videos.Exist = true;
        for (var i = 0; i < 2; i++)
        {
            Show(Day(DailyRewardType.Ruzu));
            Popup.gachaData = new() { idolsUnlockeables = [Entry("Mimi")] };
            Assert.False(Popup._adClaimButton.Object.Active);
            Take();
        }
        var mimi = Roster.GetUserRiroDataByInventoryID(Entry("Mimi").id)!;
        Assert.Equal((1, 1), (mimi.duplicates, mimi.PhotocardsUnlocked.Count));

        // One who has everything leaves the gift to somebody else.
        Complete("Mimi");
        Show(Day(DailyRewardType.Ruzu));
        Popup.gachaData = new() { idolsUnlockeables = [Entry("Mimi"), Entry("Zuri")] };
        Take();
        Assert.NotNull(Roster.GetUserRiroDataByInventoryID(Entry("Zuri").id));
    }

    [Fact]
    public void Where_no_idol_has_anything_left_to_gain_the_next_shards_come()
    {
        foreach (var idol in Assets.Load<GachaData>("DailyRewards/Idols").idolsUnlockeables) Complete(idol.dataName);
        var before = Purse.Cash;
        Show(Day(DailyRewardType.Ruzu), Day(DailyRewardType.Coins), Day(DailyRewardType.Premium, 4));
        Assert.Equal("x4", Popup.days[0].amount.Text);
        Take();
        Assert.Equal(before + 4, Purse.Cash);
    }

    private int CountFurniture() => Game.furnitureDatabaseManager!.FurnitureInventory.Sum(static set => set.items.Where(static piece => !piece.hasUnlimitedAmount).Sum(static piece => piece.GetAmount()));

    [Fact]
    public void A_gift_of_food_leaves_the_stores_list_in_order()
    {
        var store = Game.consumablesDatabaseManager!.ConsumablesStore;
        Show(Day(DailyRewardType.Food, 3));
        Take();
        Assert.Equal(store.itemIds, store.GetAllProducts().Select(static food => food.index));
    }

    [Fact]
    public void The_older_count_lets_a_day_pass_between_two_gifts()
    {
        var older = new DailyRewardManager();
        AddToScene(older);
        older.Rewarded();
        var taken = Enumerable.Range(0, 3).Select(day =>
        {
            if (day > 0) Host.LocalNow = Host.LocalNow.AddDays(1);
            return older.WasRewardedToday;
        });
        Assert.Equal([true, true, false], taken);
        Assert.Equal((1, 0), (older.DaysClaimed, gifts.DaysClaimed));
    }
}
