using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A venue on the map, with a line that says how things stand there.</summary>
public class MapItemController : Component
{
    public const string AnimTriggerVar = "Unlock", AnimIsOpenedVar = "IsOpened";

    private const float PressSeconds = 0.2f, CheckPause = 0.5f;

    public required ConcertData Venue { get; init; }

    /// <summary>Its place on the map's picture.</summary>
    public required Vector2 Site { get; init; }

    /// <summary>The pin, and the light around a venue that has just opened.</summary>
    public required SceneObject location, VFX;
    public required Label status;
    public required MapWords words;

    private MapPopup? mapPopup;
    private bool isEnabledButton;

    /// <summary>Open, not resting, and not where the player is.</summary>
    public bool CanBeVisited => isEnabledButton && Venue != TheAcademy.Venue && !Tour.IsResting(Venue);

    protected override void OnStart()
    {
        Get<TapperSprite>()!.SetAction(OnTap);
        StartRoutine(KeepStatus());
    }

    public void SetMapPopup(MapPopup popup, bool isUnlocked)
    {
        mapPopup = popup;
        isEnabledButton = isUnlocked;
        Get<Animator>()!.SetBool(AnimIsOpenedVar, isUnlocked);
    }

    /// <summary>The lock bursts.</summary>
    public void UnlockStage()
    {
        Get<Animator>()!.SetTrigger(AnimTriggerVar);
        isEnabledButton = true;
        status.Text = Status();
        Zevra.AudioManager?.PlaySFXByName("SFX_Level_Break");
    }

    public void SetCurrentLocation() => location.Active = true;

    public void ShowVFX() => VFX.Active = true;

    public void OnTap()
    {
        if (!CanBeVisited)
        {
            status.Object.Parent!.PunchScale(0.2f, 0.5f).InRealTime();
            Zevra.AudioManager?.PlaySFXByName("SFX_Error");
            return;
        }
        Zevra.AudioManager?.PlaySFXByName("SFX_Tap");
        Object.ScaleTo(0.95f, PressSeconds).Then(() =>
        {
            mapPopup!.StageTouched(this);
            Object.ScaleTo(1, PressSeconds, Easing.OutBack);
        });
    }

    private IEnumerator<Wait> KeepStatus()
    {
        while (true)
        {
            status.Text = Status();
            yield return Wait.RealSeconds(CheckPause);
        }
    }

    private string Status()
    {
        var save = Venue.ConcertSave;
        if (Venue == TheAcademy.Venue) return "@Map_Here";
        if (!isEnabledButton) return Localization.GetFormat("Map_Locked", Localization.Get((Tour.Venues.TakeWhile(venue => venue != Venue).LastOrDefault() ?? TheAcademy.Venue).ConcertTitleKey));
        // The lesson ends with the way home, whatever venue is tapped.
        if (!ZTTutorialController.Finished) return "@Map_HomeFirst";
        if (save.IsReady) return "@Map_Ready";
        if (save.availableClaim) return Localization.GetFormat("Map_Playing", Countdown.Of(save.ConcertDate - NTimeManager.CurrentTime));
        if (Tour.IsResting(Venue)) return Localization.GetFormat("Map_Resting", Countdown.Of(save.CooldownDate - NTimeManager.CurrentTime));
        return Localization.GetFormat("Map_Open", Venue.MinLeveRequired);
    }
}
