using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol that is dragged between a list and the places of a popup. A tap sends it from one to the other.</summary>
public partial class RiroDragIconBase : Component
{
    /// <summary>Why an idol cannot be moved.</summary>
    public enum RiroLockType
    {
        Request = 0,
        Concert = 1,
        Level = 2,
        Bussy = 3,
    }

    private const float NoteSeconds = 2;

    /// <summary>Shows what the idol wishes for, or that it is busy.</summary>
    public bool showRequest;

    /// <summary>All show the idol. The second one is tinted while the idol cannot be moved.</summary>
    public Image[] spritesIcon = [];

    /// <summary>Lies in a bubble that comes and goes with it.</summary>
    public Image requestIcon = null!;
    public Label textLevel = null!;
    public EvolutionStars evolution = null!;

    /// <summary>One object for each rarity.</summary>
    public SceneObject[] stars = [], bgRarity = [];
    public Color activeColor = Color.White, lockedColor = new(0.6f, 0.6f, 0.6f);

    public RiroInventoryItemData? riroInvData;
    public RiroData? riroData;
    public PopupDragRiroBase? popupBase;

    /// <summary>Busy at a station, or until some date.</summary>
    public bool hasRequest;
    public bool isLocked;
    public RiroLockType lockType;

    /// <summary>Raised whenever the icon is put into a place.</summary>
    public Action? onSelectRiro;

    public RiroDragSlotBase? MySlot => mySlot;
    public RiroInventoryItemData? RiroInvData => riroInvData;
    public RiroData? RiroData => riroData;
    public bool IsLocked => isLocked;

    public virtual void SetRiro(RiroInventoryItemData? idol, PopupDragRiroBase popup)
    {
        (riroInvData, popupBase) = (idol, popup);
        riroData = idol is null ? null : ZTGameManager.UserIdolsManager.GetUserRiroDataByInventoryID(idol.id);
        foreach (var image in spritesIcon)
        {
            image.Picture = idol?.Portrait;
            image.Enabled = idol is not null;
        }
        var rarity = (int?)idol?.Rarity ?? -1;
        stars.ShowOnly(rarity);
        bgRarity.ShowOnly(rarity);
        textLevel.Text = Localization.GetFormat("Level_Cell", riroData?.level ?? 0);
        if (riroData is not { } owned) return;
        evolution.Show(owned);
        if (showRequest) ShowRequest(owned);
    }

    public void ToggleLocked(bool locked)
    {
        isLocked = locked;
        var shade = locked ? lockedColor : activeColor;
        if (spritesIcon is [_, var face, ..]) face.Tint = shade;
        // The whole cell lies in the dark: beside a bright ground, the darker skin and hair would be somebody else's.
        Object.Get<Image>()?.Tint = shade;
        foreach (var (i, ground) in bgRarity.Index()) ground.Get<Panel>()?.Tint = Kit.ColorOf((Rarity)i) * shade;
    }

    /// <summary>Key of the note that says why the idol cannot be moved.</summary>
    public virtual string GetInfoLock() => InfoOf(lockType);

    internal static string InfoOf(RiroLockType reason) => reason switch
    {
        RiroLockType.Request or RiroLockType.Bussy => "Info_HasRequest",
        RiroLockType.Concert => "Info_RiroInConcert",
        RiroLockType.Level => "Info_ConcertRequirements",
        _ => "",
    };

    private void ShowRequest(RiroData idol)
    {
        var requests = ZTGameManager.RequestManager;
        hasRequest = idol.IsBusy;
        if (hasRequest) lockType = RiroLockType.Bussy;
        var icon = requests.RiroRequestCount(idol.id, getAll: false) > 0 ? requests.LookAtRequests(idol.id).FirstOrDefault()?.requestSprte
            : hasRequest ? requests.TimeIcon : null;
        requestIcon.Picture = icon;
        requestIcon.Object.Parent!.Active = icon is not null;
    }

    private void ShowInfoLock() => ZTGameManager.MainHud.PopUpInfo.TellInstead(GetInfoLock(), seconds: NoteSeconds);
}
