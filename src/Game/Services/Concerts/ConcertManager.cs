using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The concerts' place in the academy. No venue is open yet, so none is ever running.</summary>
public class ConcertManager : Component
{
    public static bool isOnConcert;

    public ConcertData[] concertDatas = [];

    /// <summary>With no venue to enter, the visit ends at once.</summary>
    public void OpenShow(Action? onEnterConcert, Action? onExit) => onExit?.Invoke();

    public void ResetCooldownPos() { }

    /// <summary>Pays for concerts that have ended.</summary>
    public void ConcertFinish(List<ConcertData> concerts) { }
}
