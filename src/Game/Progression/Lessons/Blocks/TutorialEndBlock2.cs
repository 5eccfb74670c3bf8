namespace Encore.Game;

/// <summary>The end, after which badges lead on one by one.</summary>
public sealed class TutorialEndBlock2 : EndLesson
{
    public override void OnFinish()
    {
        base.OnFinish();
        tutorialController.AlertsController?.CheckAlerts();
        AttributionService.Send("TG_Tutorial_End");
    }

    protected override void Pay(CurrencyController.CurrencyType currency, int amount)
    {
        if (amount > 0) base.Pay(currency, amount);
    }
}
