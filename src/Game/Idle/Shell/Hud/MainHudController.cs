using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The hall's HUD, and the door to its popups: while one of them is open, the HUD's own buttons do not react.</summary>
public partial class MainHudController : Component
{
    private const float FadeSeconds = 0.2f;

    private bool isInBonus, isUnderTray;

    public required CanvasGroup canvasGroup;
    public required TransitionUIController Transition { get; init; }
    public required PopUpInfoController InfoNoteController { get; init; }
    public required PopUpInfoTutorialController InfoNoteTutorialController { get; init; }
    public required Button Map { get; init; }
    public required Button Settings { get; init; }
    public required SceneObject BackBtn { get; init; }

    /// <summary>The concert's countdown; its parent is the plate.</summary>
    public required Label Clock { get; init; }
    public required StageBar StageBar { get; init; }

    /// <summary>Active while the back key leads home.</summary>
    public required SceneObject BackKey { get; init; }

    /// <summary>Each as large as the window, to be filled with pieces that come and go together.</summary>
    public required SceneObject TopRow { get; init; }
    public required SceneObject Currencies { get; init; }
    public required SceneObject Offers { get; init; }
    public required SceneObject BottomRow { get; init; }

    /// <summary>Holds the heart meter and what bonus time shows.</summary>
    public required SceneObject Bonus { get; init; }

    public AdTimerController? AdTimerController { get; set; }
    public Button? AdCoins { get; set; }
    public Button? AdTime { get; set; }
    public Button? AdPlusCoins { get; set; }
    public Button? AdFans { get; set; }
    public Button? UpgradesList { get; set; }
    public Button? Shop { get; set; }

    public ZTButton? ZTButtonUpgrade => UpgradesList?.Get<ZTButton>();

    protected override void OnEnable()
    {
        PopupNavigationController.OnAllPopupsClosed += EnableInteraction;
        BackBtn.Active = Map.Object.Active = ZTTutorialController.Finished;
    }

    protected override void OnStart() => Transition.OpenActiveTransition();

    protected override void OnResize() => Arrange();

    protected override void OnDisable() => PopupNavigationController.OnAllPopupsClosed -= EnableInteraction;

    public void DisableInteraction() => canvasGroup.Interactable = BackKey.Active = false;

    public void EnableInteraction() => canvasGroup.Interactable = BackKey.Active = true;

    /// <summary>True uncovers the hall, false covers it.</summary>
    public void DoTransition(bool enter) => Transition.DoTransition(enter);

    /// <summary>Shows or hides what the lesson brings in one by one.</summary>
    public void EnableHUD(bool flag)
    {
        Bonus.Active = Currencies.Active = Settings.Object.Active = flag;
        UpgradesList?.Object.Active = flag;
        EnableOffers(flag);
        if (flag) isInBonus = false;
        Arrange();
    }

    /// <summary>False clears the screen for bonus time, all but money and meter.</summary>
    public void EnabeHUDBonus(bool flag)
    {
        Bonus.Active = Currencies.Active = true;
        Settings.Object.Active = flag;
        if (ZTTutorialController.Finished) UpgradesList?.Object.Active = flag;
        EnableOffers(flag);
        isInBonus = !flag;
        Arrange();
    }

    /// <summary>Meter, offers and the bottom row leave while a drawer covers the foot of the window.</summary>
    public void MakeRoomForTray(bool flag)
    {
        isUnderTray = flag;
        Arrange();
    }

    public static void AnimButtonDown(SceneObject button) => button.ScaleTo(0.9f, 0.2f, Easing.InBounce);

    public static void AnimButtonUp(SceneObject button) => button.ScaleTo(1, 0.2f, Easing.OutQuad);

    private static void EnableOffers(bool flag)
    {
        if (flag && !ZTGameManager.ConcertManager.IsOver) ZTGameManager.AdsController.Initialize();
        else ZTGameManager.AdsController.DisableAds();
    }

    private void Arrange()
    {
        Fade(TopRow, !isInBonus);
        Fade(Offers, !isInBonus && !isUnderTray);
        // The lesson has the player buy in bonus time.
        Fade(BottomRow, !(isInBonus && ZTTutorialController.Finished) && !isUnderTray);
        Fade(Bonus, isInBonus || !isUnderTray);
        InfoNoteController.Object.Layout = HallNoteScreen.PlaceIn(Canvas.WindowSize.X, isInBonus);
    }

    private static void Fade(SceneObject pieces, bool isShown)
    {
        var group = pieces.Get<CanvasGroup>()!;
        if (group.BlocksPointer == isShown) return;
        group.BlocksPointer = group.Interactable = isShown;
        pieces.FadeTo(isShown ? 1 : 0, FadeSeconds).InRealTime();
    }
}
