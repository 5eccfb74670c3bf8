using Encore.Engine;

namespace Encore.Game;

/// <summary>Celebrates a new level. Its animation says from when on it may be closed.</summary>
public abstract class RiseReveal : StageReveal
{
    /// <summary>Runs once, when the reveal has closed.</summary>
    public Action? onEndBFD;
    public string SFX_Open = "SFX_SpeedUp", SFX_Break = "SFX_Level_Break", SFX_Close = "MENU_CLOSE";

    protected bool CanSkip { get; private set; }

    public void SetEndAction(Action? end) => onEndBFD = end;

    public void SetCanSkip() => CanSkip = true;

    public void BreakSound() => PlayOnce(SFX_Break);

    public abstract void Close();

    protected override void OnCreate() => anim.EventRaised += Hear;

    /// <summary>A moment of the animation.</summary>
    protected virtual void Hear(string moment)
    {
        switch (moment)
        {
            case nameof(SetCanSkip): SetCanSkip(); break;
            case nameof(BreakSound): BreakSound(); break;
            case nameof(PlayStarUpSFX): PlayStarUpSFX(); break;
            case nameof(PlayShowNumberSFX): PlayShowNumberSFX(); break;
            case nameof(PlayCracksSFX): PlayCracksSFX(); break;
        }
    }

    public void PlayStarUpSFX() => PlaySound("03-bfd-lvlup-star-up2");

    public void PlayShowNumberSFX() => PlaySound("04-bfd-lvlup-show-number");

    public void PlayCracksSFX() => PlaySound("05-bfd-lvlup-cracks-pop");

    /// <summary>Begins anew. Whoever waited for the end of a celebration that still shows waits no longer.</summary>
    protected void Begin()
    {
        if (container.Active) End();
        CanSkip = false;
        Open();
        PlayOnce(SFX_Open);
    }

    /// <summary>Leaves in the given steps, if the animation allows it by now.</summary>
    protected void TryLeave(IEnumerator<Wait> steps)
    {
        if (!CanSkip) return;
        CanSkip = false;
        StopAllRoutines();
        CancelDelayed();
        StartRoutine(steps);
        PlayOnce(SFX_Close);
    }

    protected IEnumerator<Wait> Leaving()
    {
        anim.SetTrigger("Exit");
        yield return Wait.Seconds(1);
        Hide();
        End();
    }

    protected void End()
    {
        var end = onEndBFD;
        onEndBFD = null;
        end?.Invoke();
    }

    protected static void PlayOnce(string name) => Zevra.AudioManager?.PlaySoundOneShotByName(name);
}
