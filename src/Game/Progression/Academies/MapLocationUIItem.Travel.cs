using Encore.Engine;

namespace Encore.Game;

// What the card's buttons do.
public partial class MapLocationUIItem
{
    /// <summary>Seconds in which the player sees the new academy light up.</summary>
    private const float OpeningSeconds = 0.8f;

    public void SetOpenEdit() => ZTGameManager.MainHud.OpenEditVizevaz(VizevazData);

    /// <summary>Takes the player to an academy that is theirs.</summary>
    public void LoadStage()
    {
        Log.Info("Waiting to open");
        if (!VizevazData.IsPurchased || blockEnter) return;
        // An academy that is owned from the start was never unlocked.
        if (VizevazData.myRooms is [var first, ..] && !ZTGameManager.RoomsManager.RoomIsUnlocked(first.id)) ZTGameManager.RoomsManager.UnlockManualRoom(first);
        Academies.ChangeVizevaz(VizevazData, showUnlockBFD: false, null);
        ZTAnalytics.Send("Change_Vizevaz", new() { ["Vizevaz"] = VizevazData.VizevazID - BeforeFirstAcademy });
        mapPopup?.ClosePopup();
    }

    public void TryBuy()
    {
        if (VizevazData.IsPurchased || !Prices.TryPay(buyButton, VizevazData.type, VizevazData.cost)) return;
        Academies.UnlockVizevaz(VizevazData);
        if (VizevazData.type == CurrencyController.CurrencyType.Cash) spendEffect.Play();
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
