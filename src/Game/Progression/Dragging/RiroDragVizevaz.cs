using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol that is moved between academies. Whoever has something to do in one stays there.</summary>
public class RiroDragVizevaz : RiroDragIconBase
{
    /// <summary>Marks an idol of another academy.</summary>
    public required SceneObject VizevazIcon;
    public EditVizevazPopup? editVizevazPopup;

    public override void SetRiro(ZiraReduvazo.RiroInventoryItemData? idol, PopupDragRiroBase popup)
    {
        base.SetRiro(idol, popup);
        editVizevazPopup = popup as EditVizevazPopup;
        var academy = riroData?.vizevazID ?? "";
        VizevazIcon.Active = academy.Length > 0 && academy != editVizevazPopup?.CurrentVizevaz?.id;
        if (riroData is { isInConcert: true }) lockType = RiroLockType.Concert;
        ToggleLocked((academy.Length > 0 && hasRequest) || lockType == RiroLockType.Concert);
    }
}
