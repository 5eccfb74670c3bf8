using Encore.Engine;

namespace Encore.Game;

/// <summary>Name and first clothes of a new player's avatar. There is no way around it but to accept.</summary>
public class TutorialDressingPopUp : ModalWithClosePopup
{
    private const float FillDelay = 0.4f, PopTime = 0.22f, HideDelay = 0.3f;

    public string SFX_ChangeCloth = "SFX_ChangeClothes", SFX_Error = "SFX_Error", SFX_Accept = "SFX_Accept";

    /// <summary>Names an avatar until the player has an idea.</summary>
    public string LocalizedNameKey = "FirstLook_Name";
    public DressCharacter? character;
    public List<DisplayTutorialDress> displaysDress = [];
    public TextField? InputName;
    public DressingMirror? mirror;

    /// <summary>Runs once, when the player has accepted.</summary>
    public Action? onAccept;

    private bool isAccepted;

    protected override void OnEnable()
    {
        base.OnEnable();
        PopupNavigationController.AllowBackButton = false;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        // The card may be gone sooner than the moment is over.
        if (isAccepted) DelayDisableItems();
        // During the lessons nobody goes back.
        PopupNavigationController.AllowBackButton = ZTTutorialController.Finished;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Init();
    }

    public void Init()
    {
        ZTGameManager.DressingDatabaseManager.UpdateMyInventory();
        character!.LoadVisualData(AcademyWardrobe.Outfit(AcademyWardrobe.AvatarOutfit));
        character.ChooseOutfit();
        mirror?.Greet(character);
        InputName!.Suggest(Localization.Get(LocalizedNameKey));
        Delay(DelayToDisplayColors, FillDelay);
    }

    private void DelayToDisplayColors()
    {
        foreach (var group in displaysDress) SetContent(group.DresssingsItems, group.Mask);
    }

    /// <summary>Shows what the player owns of a kind on the buttons that there are for it.</summary>
    public void SetContent(List<DressingItem> dressintItems, int Mask)
    {
        foreach (var (item, dress) in dressintItems.Zip(ZTGameManager.DressingDatabaseManager.GetMyDressings(Mask)))
        {
            item.SetDressing(dress, character!);
            item.SetSFX(SFX_ChangeCloth);
            item.onApplyDress = OnApplyDress;
            item.Object.Scale = default;
            item.Object.ScaleTo(1, PopTime, Easing.OutBack);
        }
    }

    private void OnApplyDress(int ID)
    {
        foreach (var item in displaysDress.SelectMany(static group => group.DresssingsItems)) item.ShowWearer();
        mirror?.Cheer();
    }

    public override void OnCloseButton()
    {
    }

    public override void OnAcceptButton()
    {
        if (animating) return;
        if (string.IsNullOrWhiteSpace(InputName!.Text))
        {
            InputName.Refuse(SFX_Error);
            return;
        }
        base.OnAcceptButton();
        Zevra.AudioManager?.PlaySoundOneShotByName(SFX_Accept);
        DressedFigure.SaveAvatar(character!, InputName.Text);
        var next = onAccept;
        onAccept = null;
        DisableItems();
        next?.Invoke();
    }

    /// <summary>Takes buttons and preview away, a moment later. A refused name leaves them, or the player could choose no more.</summary>
    public void DisableItems()
    {
        isAccepted = true;
        if (Object.ActiveInHierarchy) Delay(DelayDisableItems, HideDelay);
    }

    private void DelayDisableItems()
    {
        foreach (var item in displaysDress.SelectMany(static group => group.DresssingsItems)) item.Object.Active = false;
        character!.Object.Active = false;
    }
}

/// <summary>One kind of things to choose, and the buttons for it.</summary>
public sealed class DisplayTutorialDress
{
    public string name = "";
    public List<DressingItem> dresssingsItems = [];
    public int mask;

    public int Mask => mask;
    public List<DressingItem> DresssingsItems => dresssingsItems;
}
