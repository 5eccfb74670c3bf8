using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The outfit editor for the avatar and for every idol. An idol's look is saved whenever the player leaves it for somebody
/// else, the avatar's too; the close button gives up what was changed since.
/// </summary>
public partial class DressingPopUp : ModalWithClosePopup
{
    public string SFX_ChangeCloth = "SFX_ChangeClothes", SFX_ChangeTap = "SFX_Tap", SFX_Error = "SFX_Error", SFX_Accept = "SFX_Accept";

    /// <summary>Where the buttons of things to wear and of idols lie.</summary>
    public SceneObject? contentItemsLefts, contentItemsRigth, contentItemsIdols;
    public Template? dressingItem, dressingColor, riroItem;

    /// <summary>The one in the mirror. Only one of them is active.</summary>
    public DressCharacter? characterDisplay, characterRiroDisplay;
    public TextField? InputName;
    public Label? nameIdols;
    public DressDataDisplayType[] displaysLeft = [], displaysRigth = [];
    public Choice? categoriesLeft, categoriesRight;

    /// <summary>Who is dressed: idols or the player.</summary>
    public Choice? modes;

    /// <summary>Skins have buttons of their own, which take the place of the list.</summary>
    public List<DressingItem> displaySkins = [];
    public Button? resetPersonalization;
    public SceneObject? leftPanel, leftIdols, colors;
    public DressingMirror? mirror;

    /// <summary>The idol that is dressed, or null for the avatar.</summary>
    protected RiroData? riroData;
    protected ZiraReduvazo.RiroInventoryItemData? riroInventory;

    /// <summary>The avatar's look is in the mirror's care: it is saved before anybody else takes its place.</summary>
    private bool avatarLoaded;

    private DressCharacter Model => IsDressingIdol ? characterRiroDisplay! : characterDisplay!;

    private bool IsDressingIdol => riroData is not null;

    protected virtual bool IsForIdolsOnly => false;

    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    protected override void OnCreate()
    {
        base.OnCreate();
        Init();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        ZTGameManager.DressingDatabaseManager.UpdateMyInventory();
        ListIdols();
        if (IsForIdolsOnly || ZTTutorialController.Finished) ChangeToIdols();
    }

    /// <summary>Whatever closed the popup, nothing of an abandoned look may be saved later.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        avatarLoaded = false;
        riroData = null;
    }

    public override void Close()
    {
        base.Close();
        DisableButtons();
    }

    public virtual void Init()
    {
        categoriesLeft?.Changed = index => Turn(index, left: true);
        categoriesRight?.Changed = index => Turn(index, left: false);
        foreach (var button in (categoriesLeft?.Buttons ?? []).Concat(categoriesRight?.Buttons ?? [])) button.Sound = SFX_ChangeTap;
        modes?.Changed = index =>
        {
            if (index == 0) ChangeToIdols();
            else ChangeToAvatar();
        };
        resetPersonalization?.Clicked += ResetPersonalization;
    }

    /// <summary>Puts an idol in front of the mirror. With none given the avatar comes, unless an idol stands there already.</summary>
    public virtual void Init(RiroData? data)
    {
        if (data is not null) InitIdol(data);
        else if (!IsDressingIdol) InitAvatar();
    }

    public virtual void LoadRiro(RiroData data)
    {
        CheckIfNewOutfit();
        UpdateRiro();
        Init(data);
    }

    /// <summary>Without any idol the avatar stays.</summary>
    public void ChangeToIdols()
    {
        if (Roster.MyIdols.FirstOrDefault() is not { } first)
        {
            ShowMode();
            return;
        }
        if (avatarLoaded)
        {
            CheckIfNewOutfit();
            DressedFigure.SaveAvatar(characterDisplay!, InputName!.Text);
        }
        Init(first);
        UpdateRiro();
    }

    public void ChangeToAvatar()
    {
        CheckIfNewOutfit();
        UpdateRiro();
        riroData = null;
        Init(null);
    }
}

/// <summary>The same without the avatar.</summary>
public class DressingIdolsPopUp : DressingPopUp
{
    protected override bool IsForIdolsOnly => true;

    public override void Init()
    {
        Log.Info("Init dressing");
        base.Init();
    }
}
