using Encore.Engine;

namespace Encore.Game;

/// <summary>The end, after which badges lead on one by one.</summary>
public sealed class TutorialEndBlock2 : EndLesson
{
    public override void DialoguesEnd()
    {
        Log.Info("Dialogues end");
        base.DialoguesEnd();
    }

    public override void OnFinish()
    {
        // Before the first wishes of the idol's own come.
        FirstIdol?.RiroRequest?.ResetBubble();
        base.OnFinish();
        tutorialController.AlertsController?.CheckAlerts();
        AttributionService.Send("TG_Tutorial_End");
    }

    protected override void Pay(CurrencyController.CurrencyType currency, int amount)
    {
        if (amount > 0) base.Pay(currency, amount);
    }
}
