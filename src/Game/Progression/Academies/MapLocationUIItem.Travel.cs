using Encore.Engine;

namespace Encore.Game;

// What the card's buttons do.
public partial class MapLocationUIItem
{
    /// <summary>Seconds in which the player sees the new academy light up.</summary>
    private const float OpeningSeconds = 0.8f;

    public void SetOpenEdit() => ZTGameManager.MainHud.OpenEditVizevaz(VizevazData);

    /// <summary>Takes the player to an academy that he owns.</summary>
    public void LoadStage()
    {
        Log.Info("Waiting to open");
        if (!VizevazData.IsPurchased || blockEnter) return;
        Academies.ChangeVizevaz(VizevazData, showUnlockBFD: false, null);
        ZTAnalytics.Send("Change_Vizevaz", new() { ["Vizevaz"] = VizevazData.VizevazID - BeforeFirstAcademy });
        mapPopup?.ClosePopup();
    }

    public void TryBuy()
    {
        if (VizevazData.IsPurchased || !Prices.TryPay(buyButton, VizevazData.type, VizevazData.cost)) return;
        Academies.UnlockVizevaz(VizevazData);
        StopAllRoutines();
        StartRoutine(WaitingToOpen());
    }

    public IEnumerator<Wait> WaitingToOpen()
    {
        Log.Info("Waiting to open");
        blockEnter = true;
        SetInfo();
        vfx.Active = true;
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Level_Break");
        yield return Wait.Seconds(OpeningSeconds);
        Academies.ChangeVizevaz(VizevazData, showUnlockBFD: true, null);
        mapPopup?.ClosePopup();
    }
}
