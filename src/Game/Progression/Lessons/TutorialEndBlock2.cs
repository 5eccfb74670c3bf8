/*
 * Closes the lessons: Teach holds the last talk and hands out the gifts, and OnFinish opens up
 * what the academy offers afterwards. Gifts go out before the lesson finishes, so quests and
 * alerts start from the filled inventory.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The academy becomes the player's own.</summary>
public sealed class TutorialEndBlock2 : ZTTutorialBlock
{
    protected override IEnumerator<Wait> Teach()
    {
        yield return Wait.Seconds(1);
        FaceToFaceIdols();
        yield return StartRoutine(Talk("End"));
        ZTAnalytics.Send("T_TapEndDialogs");
        // Only pieces the player lacks are set to one, so a larger stock is kept and unknown
        // numbers are skipped.
        foreach (var id in Plan.presents.Concat(Plan.decosTuUnlock))
            if (InventoryDatabase.GetItemByID(id) is { } piece && piece.GetAmount() < 1) piece.SetAmount(1);
        // Tops up the first four foods: with a plan of 5, a stock of 2 becomes 5 and a stock of 8
        // stays.
        foreach (var food in ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items.Take(4))
            if (food.GetAmount() < Plan.FoodsOnFinish) food.SetAmount(Plan.FoodsOnFinish);
        var purse = ZTGameManager.CurrencyController;
        purse.AddTo(CurrencyController.CurrencyType.Coins, Plan.CoinsOnFinish, 0, 0, "WorldUI");
        purse.AddTo(CurrencyController.CurrencyType.Cash, Plan.ShardsOnFinish, 0, 0, "WorldUI");
        Roster.RaiseIdolsHomeChanged();
    }

    public override void OnFinish()
    {
        base.OnFinish();
        PopupNavigationController.AllowBackButton = true;
        tutorialController.ShowDock(true);
        AdvancedPreferences.SetBool("TutorialFinished", true);
        // Quests are assigned first, so that the task alert has one to show.
        ZTGameManager.ProgressPassManager.AssignFirstDailyQuests();
        ZTGameManager.ProgressPassManager.taskAlert?.ShowNextTask();
        Scenes.Find<MailboxController>()?.CheckForTutorial();
        ZTGameManager.RequestManager.ActiveRequests();
        ZTTutorialController.RaiseFinished();
        tutorialController.AlertsController?.CheckAlerts();
        AttributionService.Send("TG_Tutorial_End");
    }
}
