using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Notes when the player leaves a concert, and offers what the stands have earned when they come back to it.</summary>
public class ReturnRewardController : Component
{
    /// <summary>The time is noted during the stay too, or after a crash the stay would be paid again as an absence.</summary>
    private const float NoteSeconds = 20;

    private static readonly TimeSpan MinTimeSpan = TimeSpan.FromMinutes(1);

    private ConcertData? venue;

    /// <summary>The player has not answered yet. Until then the absence counts on, or whoever quits would lose the offer.</summary>
    private bool isOffered;

    public float RevenueMultiplier => BoostData.Current.revenueMultiplier;

    public void SaveTime()
    {
        if (venue is null || isOffered) return;
        venue.ConcertSave.LastConcertDate = NTimeManager.CurrentTime;
        Log.Info("Last time " + venue.ConcertSave.lastConcertDate);
        venue.SaveConcertProgression();
    }

    /// <summary>The offer was taken or turned down.</summary>
    internal void Settle()
    {
        isOffered = false;
        SaveTime();
    }

    protected override void OnStart()
    {
        ZTGameManager.TransitionController.OnReturnToVizevaz += SaveTime;
        StartRoutine(Decide());
    }

    protected override void OnPause(bool paused)
    {
        if (paused) SaveTime();
    }

    protected override void OnQuit() => SaveTime();

    private IEnumerator<Wait> Decide()
    {
        yield return Wait.Until(static () => ZTGameManager.IsAllDataLoaded);
        venue = ZTGameManager.ConcertManager.StageController.ConcertData;
        yield return Wait.Seconds(0.2f);
        if (IsOwed(venue) && HallVideos.IsAvailable && Scenes.Find<ReturnRewardPopup>() is null
            && ZTGameManager.MainHudController.CallModalPopupWithName<ReturnRewardPopup>(ReturnRewardPopup.PopupName) is { } popup)
        {
            isOffered = true;
            popup.SetData(this);
        }
        while (true)
        {
            yield return Wait.RealSeconds(NoteSeconds);
            SaveTime();
        }
    }

    /// <summary>The player left this very concert while it ran, at least a minute ago, and there is still something to buy.</summary>
    private static bool IsOwed(ConcertData venue)
    {
        var save = venue.ConcertSave;
        var stores = ZTGameManager.StoresManager;
        return save.availableClaim && save.LastConcertDate < save.ConcertDate
            && save.ConcertDate - save.LastConcertDate <= TimeSpan.FromMinutes(venue.concertDuration)
            && NTimeManager.CurrentTime - save.LastConcertDate >= MinTimeSpan
            && stores.StageProgress < 1 && stores.OpenStands.Any();
    }
}
