using Encore.Engine;
using static Encore.Game.RiroDragIconBase;

namespace Encore.Game.DadaZererazo;

/// <summary>An idol in the tray: who it is, and what keeps them from the stage.</summary>
public partial class RiroSelectorViewItem : Component
{
    private const float NoteSeconds = 2;

    /// <summary>The level, under the name.</summary>
    public required Label titleName;
    public required EvolutionStars stars;
    public required Image iconRequest;
    public required IdolPortrait portrait;

    /// <summary>Darkens a card that cannot be taken, and carries the reason.</summary>
    public required SceneObject lockedLook;
    public RiroLockType lockType;
    public bool isLocked;

    private RiroSelectorPopup infoPopup = null!;

    public RiroInventoryItemData InventoryRiroData { get; private set; } = null!;
    public RiroData? UserRiroData { get; private set; }
    public Image Icon => portrait.Face;

    public void SetData(RiroInventoryItemData data, RiroData? userRiro, RiroSelectorPopup popup)
    {
        (InventoryRiroData, UserRiroData, infoPopup) = (data, userRiro, popup);
        portrait.Show(data);
        titleName.Text = "?";
        UpdateData();
    }

    public void UpdateData()
    {
        if (UserRiroData is not { } idol) return;
        titleName.Text = idol.level < idol.GetMaxLevel() ? Localization.GetFormat("Level_Selector", idol.level) : "@Max";
        stars.Show(idol);
        var reason = ZTTutorialController.Finished ? ReasonToStay(idol) : null;
        isLocked = lockedLook.Active = reason is not null;
        if (reason is { } found) (lockType, iconRequest.Picture) = found;
    }

    /// <summary>Key of the note that says why the idol cannot be taken.</summary>
    public string GetInfoLock() => InfoOf(lockType);

    public void PlaySFX(string name) => Zevra.AudioManager?.PlaySoundOneShotByName(name);

    /// <summary>The idol's card can be taken.</summary>
    internal static bool CanCome(RiroData idol) => ReasonToStay(idol) is null;

    private static (RiroLockType, Picture?)? ReasonToStay(RiroData idol)
    {
        var wishes = ZiraReduvazo.ZTGameManager.RequestManager;
        if (wishes.RiroRequestCount(idol.id, getAll: false) > 0) return (RiroLockType.Request, wishes.LookAtRequests(idol.id).FirstOrDefault()?.requestSprte);
        // Whoever left a station with the stay over but not collected would lose its pay.
        if (idol.IsBusy) return (RiroLockType.Bussy, wishes.TimeIcon);
        if (!RiroSelectorPopup.Stage.ConcertData.Admits(idol)) return (RiroLockType.Level, wishes.EnvolveIcon);
        return idol.isInConcert ? (RiroLockType.Concert, wishes.ConcertIcon) : null;
    }

    private void Refuse()
    {
        rectIcon.PunchPosition(new(24, 0), 0.5f);
        ZTGameManager.MainHudController.InfoNoteController.TellInstead(GetInfoLock(), seconds: NoteSeconds);
    }
}
