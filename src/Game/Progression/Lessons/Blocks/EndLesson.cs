using Encore.Engine;

namespace Encore.Game;

/// <summary>The academy becomes the player's own.</summary>
public abstract class EndLesson : ZTTutorialBlock
{
    /// <summary>So many kinds of food are in the first stock.</summary>
    private const int Foods = 4;

    public virtual void DialoguesEnd()
    {
        ZTAnalytics.Send("T_TapEndDialogs");
        // Nobody turns the avatar any more, and players want to see who they are.
        TurnAvatar(RiroOrientation.FrontLeft);
        foreach (var id in Plan.presents.Concat(Plan.decosTuUnlock))
            if (InventoryDatabase.GetItemByID(id) is { } piece && piece.GetAmount() < 1) piece.SetAmount(1);
        foreach (var food in ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items.Take(Foods))
            if (food.GetAmount() < Plan.FoodsOnFinish) food.SetAmount(Plan.FoodsOnFinish);
        if (Roster.userIdolsGameObjects.Values.Where(static idol => idol.IsAlive()).ToList() is [var one, var other, ..])
            ZTGameManager.CameraController.Center((one.WorldPosition + other.WorldPosition) / 2);
        Pay(CurrencyController.CurrencyType.Coins, Plan.CoinsOnFinish);
        Pay(CurrencyController.CurrencyType.Cash, Plan.ShardsOnFinish);
        Roster.RaiseIdolsHomeChanged();
        Finish();
    }

    public override void OnFinish()
    {
        base.OnFinish();
        PopupNavigationController.AllowBackButton = true;
        tutorialController.ShowDock(true);
        AdvancedPreferences.SetBool("TutorialFinished", true);
        ZTGameManager.ProgressPassManager.AssignFirstDailyQuests();
        ZTGameManager.ProgressPassManager.taskAlert?.ShowNextTask();
        Scenes.Find<MailboxController>()?.CheckForTutorial();
        ZTGameManager.RequestManager.ActiveRequests();
        ZTTutorialController.RaiseFinished();
    }

    protected override IEnumerator<Wait> Teach()
    {
        Log.Info("Tutorial end block");
        yield return Wait.Seconds(Plan.offsetTime);
        TurnAvatarToIdol();
        yield return StartRoutine(Talk("End"));
    }

    protected virtual void Pay(CurrencyController.CurrencyType currency, int amount) => ZTGameManager.CurrencyController.AddTo(currency, amount, 0, 0, "WorldUI");
}
