using Encore.Engine;

namespace Encore.Game;

/// <summary>How many idols live in this academy, of how many that find room.</summary>
public class RiroLimitUI : Component
{
    public Label? textCurrentIdols;
    public int totalIdols, currentidols;

    protected override void OnCreate() => ZTGameManager.UserIdolsManager.AddListenerLimitsIdols(null, UpdateLimit);

    protected override void OnStart() => Delay(UpdateLimit, 0.1f);

    protected override void OnDestroy() => ZTGameManager.Instance?.userIdolsManager.OrNone()?.RemoveListenerLimitsIdols(null, UpdateLimit);

    private void UpdateLimit()
    {
        currentidols = ZTGameManager.VizevazManager.CurrentVizevazData.MyIdolsVizevaz.Count;
        totalIdols = ZTGameManager.UserIdolsManager.LimitIdols;
        textCurrentIdols?.Text = Numbers.OutOf(currentidols, totalIdols);
    }
}
