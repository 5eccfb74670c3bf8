using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol that may go on stage, if its level is right for the venue. Its personality can earn the venue's bonus.</summary>
public class LineUpRiroDrag : RiroDragIconBase
{
    /// <summary>Both mark an idol that earns the bonus; the label shows only on the shelf.</summary>
    public required SceneObject bonusTxt, bonusVFX;
    public bool isBonus;

    /// <summary>Is only listed to show, in its bubble, what keeps it.</summary>
    public bool StaysHome { get; set; }

    private LineUpPopup? LineUpPopUp => popupBase as LineUpPopup;

    /// <summary>The idol's saved state.</summary>
    public RiroData Data => riroData!;
    public SceneObject BonusVFX => bonusVFX;

    /// <summary>Until the lessons are over, everybody who is let go finds a place.</summary>
    protected override bool MustLand => !ZTTutorialController.Finished;

    public override void SetRiro(RiroInventoryItemData? idol, PopupDragRiroBase popup)
    {
        base.SetRiro(idol, popup);
        if (riroData is { isOutside: true }) requestIcon.Picture = Kit.IconPicture("door");
        requestIcon.Object.Parent!.Active = StaysHome && requestIcon.Picture is not null;
        Judge();
    }

    /// <summary>Looks at the venue again.</summary>
    public void Judge()
    {
        if (LineUpPopUp is not { CurrentConcert: { } venue } popup || riroInvData is not { } idol) return;
        lockType = StaysHome ? RiroLockType.Request : popup.CanPlace ? RiroLockType.Level : RiroLockType.Concert;
        ToggleLocked(StaysHome || !popup.CanPlace || !venue.Admits(Data));
        isBonus = !StaysHome && venue.EarnsBonus(idol.Personality);
        bonusVFX.Active = isBonus && !isLocked;
        bonusTxt.Active = isBonus && MySlot is null;
    }

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (!isLocked && LineUpPopUp is { } popup) Zevra.AudioManager?.PlaySoundOneShotByName(popup.DragSFX);
    }

    public override void OnDrag(PointerEvent e)
    {
        base.OnDrag(e);
        if (!isLocked) bonusTxt.Active = false;
    }

    /// <summary>While a concert runs or waits for its applause, those at home cannot join it either.</summary>
    public override string GetInfoLock()
    {
        if (Data.isOutside) return "Info_WaitsOutside";
        if (lockType != RiroLockType.Concert) return base.GetInfoLock();
        if (LineUpPopUp?.CurrentConcert?.ConcertSave.IsReady == true) return "Info_RewardAvailable";
        return Data.isInConcert ? base.GetInfoLock() : "Info_GoAutoConcert";
    }

    public override void SetSlot(RiroDragSlotBase slot)
    {
        base.SetSlot(slot);
        bonusTxt.Active = false;
        if (isBonus) LineUpPopUp?.CelebrateBonus(slot);
    }

    public override void ResetPosition(bool doSFX)
    {
        base.ResetPosition(doSFX);
        bonusTxt.Active = isBonus;
    }
}
