using Encore.Engine;
using Hall = Encore.Game.DadaZererazo.ZTGameManager;

namespace Encore.Game.Tests;

// The rehearsal of the set "stage".
public sealed partial class LessonTests
{
    [Fact]
    public void A_new_player_who_takes_their_time_rehearses_and_is_free_within_twelve_minutes()
    {
        Choose(null);
        ActUntil(static () => Hall.IsAllDataLoaded, pause: 2);
        var (coins, shards) = (ZTGameManager.CurrencyController.Coins, ZTGameManager.CurrencyController.Cash);
        ActUntil(static () => ZTTutorialController.ConcertFinished, pause: 2);

        // The next lesson waits for the academy, to which the idol has come home with empty hands.
        Assert.Null(Scenes.Find<ZevraSayDialog>());
        Assert.True(host.RunUntil(static () => Scenes.Find<ZevraSayDialog>() is not null, 15));
        Assert.Null(Hall.Instance);
        Assert.Equal((coins, shards), (ZTGameManager.CurrencyController.Coins, ZTGameManager.CurrencyController.Cash));
        Assert.Single(LineUpPopup.FreeIdols());
        Assert.DoesNotContain(ZTGameManager.ConcertManager.ConcertDatas, static venue => venue.ConcertSave.availableClaim);

        ActUntil(static () => ZTTutorialController.Finished, pause: 2);
        Assert.InRange(host.Uptime.TotalMinutes, 0, 12);
        host.AssertNoErrors();
    }

    [Fact]
    public void A_rehearsal_that_was_left_begins_empty_and_gives_no_second_card()
    {
        Choose("stage");
        ActUntil(static () => Hall.IsAllDataLoaded && Hall.StoresManager.StageProgress > 0);
        var copies = Hall.IdolsManager.MyIdols[0].duplicates;
        host.Quit();
        Restart();
        ActUntil(static () => Step.EndsWith("Idol place", StringComparison.Ordinal));

        Assert.Equal(0, Hall.StoresManager.StageProgress);
        Assert.False(Hall.ConcertManager.StageController.RiroSlots[0].IsInUse);
        Assert.Equal(copies, Assert.Single(Hall.IdolsManager.MyIdols).duplicates);
    }

    [Fact]
    public void Whoever_leaves_after_the_rehearsal_goes_on_with_the_next_lesson()
    {
        Choose("stage");
        ActUntil(static () => Scenes.Find<DadaZererazo.ComplateStage_Popup>() is not null);
        Act();
        Assert.False(ZTTutorialController.ConcertFinished);
        host.Quit();
        Restart();
        Assert.True(host.RunUntil(static () => ZTTutorialController.ConcertFinished, 20), Step);
        Assert.Single(LineUpPopup.FreeIdols());
    }

    [Fact]
    public void Who_has_done_everything_ahead_of_the_hand_is_led_on_from_there()
    {
        Choose("stage");
        ActUntil(static () => Hall.IsAllDataLoaded && Hall.BonusTimeLoveUI.isDoingEffect);
        var list = Hall.ConcertManager.StageController.CheckListController!;
        while (list.Cheapest is not null) list.EnableNextUpgrade();
        ActUntil(static () => ZTTutorialController.ConcertFinished);
        host.AssertNoErrors();
    }

    [Fact]
    public void A_later_bonus_time_or_a_look_into_the_shop_skips_no_step()
    {
        Choose("stage");
        ActUntil(static () => Step.EndsWith("Checklist", StringComparison.Ordinal));
        var step = Step;
        Hall.BonusTimeLoveUI.AddLove(Hall.ConcertManager.LoveRequired, default, "OverUI");
        host.Run(20, frame: 0.05f);
        Assert.Equal(step, Step);

        // The shop is the usual one now, and the hand shows the way out.
        host.Click(Hall.MainHudController.Shop!.Object);
        host.Run(1);
        Assert.Equal(4, Scenes.Find<DadaZererazo.IdleGachaStore>()!.GachaItems.Count);
        Act();
        Assert.Equal(step, Step);
    }

    [Fact]
    public void The_rehearsal_does_not_end_with_a_present_still_wrapped()
    {
        Choose("stage");
        ActUntil(static () => Hall.IsAllDataLoaded && Hall.StoresManager.StageProgress >= 1);
        var list = Hall.ConcertManager.StageController.CheckListController!;
        Assert.Contains(list.UpgradeItems, static item => item.Box is not null);
        Assert.True(host.RunUntil(static () => Scenes.Find<DadaZererazo.ComplateStage_Popup>() is not null, 60));
        Assert.DoesNotContain(list.UpgradeItems, static item => item.Box is not null);
    }

    [Fact]
    public void The_hand_waits_while_a_stands_card_lies_over_the_present()
    {
        static bool PointsAtBox() =>
            ZTGameManager.ZTTutorialController.hand is { Object.ActiveInHierarchy: true, Target: { } target } && target.GetInParents<DadaZererazo.UpgradeBoxController>() is not null;
        Choose("stage");
        ActUntil(PointsAtBox);
        // What was bought has been read by then.
        Assert.Null(Scenes.Find<DadaZererazo.UpgradeFeedback>());
        Hall.StoresManager.OpenStands.First().OpenPanel();
        host.Run(1);
        Assert.False(ZTGameManager.ZTTutorialController.hand!.Object.ActiveInHierarchy);
        host.Run(5);
        Assert.True(PointsAtBox());
    }

    [Fact]
    public void Nothing_that_fans_throw_is_lost_while_only_what_the_hand_shows_can_be_touched()
    {
        Choose("stage");
        ActUntil(static () => Hall.IsAllDataLoaded && ZTGameManager.ZTTutorialController.hand!.Target == Hall.MainHudController.AdFans!.Object);
        var drop = DadaZererazo.TapperManager.Instace!.GetTapperInstance(DadaZererazo.RewardType.Coins, bonus: false)!;
        drop.SpawnDrop(default, 0, despawn: true);
        var lying = Lying();
        host.Run(35, frame: 0.05f);
        Assert.Equal(lying, Lying());

        // The crowd comes, and the player may take everything again.
        Act();
        ZTGameManager.ZTTutorialController.TurnOffHand();
        host.Run(0.05f);
        var coins = Hall.CurrencyController.Coins;
        host.MovePointer(drop.area.Object);
        host.Run(0.1f);
        Assert.Equal(coins + drop.currentBase, Hall.CurrencyController.Coins);

        static List<DadaZererazo.RewardTapper> Lying() => Scenes.FindAll<DadaZererazo.RewardTapper>().FindAll(static drop => drop.isTappable && drop.timeAlive < drop._lifetime);
    }

    [Fact]
    public void Bonus_time_covers_neither_what_the_lesson_has_the_player_buy_nor_its_name()
    {
        Choose("stage");
        ActUntil(static () => Hall.IsAllDataLoaded && Hall.BonusTimeLoveUI.TimeInBonus > 5 && Hall.StoresManager.CanUpgrade);
        var (hud, bonus) = (Hall.MainHudController, Hall.BonusTimeLoveUI);
        Assert.Contains(hud.BottomRow, hud.canvasGroup.Object.Children.SkipWhile(layer => layer != bonus.Object));

        host.Click(Hall.StoresManager.mainButton!.Button.Object);
        host.Run(0.5f);
        var news = Scenes.Find<DadaZererazo.UpgradeFeedback>()!;
        Assert.False(HandMaskUI.AreaOf(news.Icon.Object.Parent!).Overlaps(HandMaskUI.AreaOf(bonus.overlay.Heat!.Object.Parent!)));
    }

    private void ActUntil(Func<bool> isReached, float pause = 0)
    {
        for (var i = 0; i < MostActs && !isReached(); i++)
        {
            Act();
            if (pause > 0 && !isReached()) host.Run(pause, frame: 0.05f);
        }
        Assert.True(isReached(), Step);
    }
}
