using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>
/// The head-up display, and the one door through which the academy's popups are opened: while one of them is on the
/// stack, the HUD's own buttons do not react.
/// </summary>
public partial class MainHudController : Component
{
    /// <summary>The switch that sends pieces of the HUD out of the window.</summary>
    public const string Away = "Away";

    /// <summary>The HUD's content, switched off while the rhythm game loads.</summary>
    public SceneObject? container;
    public TopLayoutController? topLayoutController;
    public BottomLayoutController? bottomLayoutController;
    public CanvasGroup? canvasGroup;
    public PopUpInfoController? popUpInfo, popUpInfoTutorial, popUpInfoProgressPass;
    public LoveFill? loveFill;
    public TransitionUIController? transition;
    public SceneObject? fadeBackground;
    public FameUI? fameUI;

    /// <summary>The plus on the counter of shards.</summary>
    public SceneObject? moreShards;
    public SceneObject? LoadingUI;
    public PictureCameraController? photos;

    /// <summary>The dock leaves while the HUD is blocked, the corner with map and settings while a popup is open.</summary>
    public Animator? dockMovement, cornerMovement;

    private int dockClaims;

    public TopLayoutController TopLayoutController => topLayoutController!;
    public BottomLayoutController BottomLayoutController => bottomLayoutController!;
    public PopUpInfoController PopUpInfo => popUpInfo!;
    public PopUpInfoController PopUpInfoTutorial => popUpInfoTutorial!;
    public PopUpInfoController PopUpInfoProgressPass => popUpInfoProgressPass!;
    public LoveFill LoveFill => loveFill!;
    public TransitionUIController Transition => transition!;
    public SceneObject FadeBackground => fadeBackground!;
    public FameUI FameUI => fameUI!;

    /// <summary>The player has the academy in view and no popup, no reveal, no talk and no chair in hand.</summary>
    public bool IsFree => IsInView && canvasGroup!.Interactable && !CharacterDragingController.isDragging;

    /// <summary>As <see cref="IsFree"/>, but somebody may be in the player's hand or on the way to a station.</summary>
    internal bool IsInView =>
        Zevra.IsSceneInView && canvasGroup is { Alpha: > 0 } buttons && buttons.Object.ActiveInHierarchy && !Transition.IsTransitioning
        && SayDialog.ActiveSayDialog is not { IsActiveAndEnabled: true } && !ZTGameManager.DecorationManager.IsEditingModeOn && RevealShow.Showing == 0;

    /// <summary>As <see cref="IsFree"/>, and no note is being read: a moment for news.</summary>
    internal bool IsMomentForNews => IsFree && popUpInfo is not { isEnabled: true } && popUpInfoTutorial is not { isEnabled: true };

    /// <summary>As <see cref="IsFree"/>, and the player touches nothing, has no menu open over anybody and is shown nothing: what comes by itself interrupts nothing.</summary>
    internal bool IsAtRest => ZTTutorialController.Finished && IsFree && !IsDockClaimed && !Input.PointerHeld && !Input.PointerPressed
        && ZTGameManager.ZTTutorialController.hand is not { Object.Active: true };

    protected override void OnEnable() => PopupNavigationController.OnAllPopupsClosed += EnableInteraction;

    protected override void OnDisable() => PopupNavigationController.OnAllPopupsClosed -= EnableInteraction;

    /// <summary>A lesson, or the trip to a song, may have held the back key.</summary>
    protected override void OnDestroy() => PopupNavigationController.AllowBackButton = true;

    /// <summary>Opens a popup; null when there is none of that name.</summary>
    public ModalWithClosePopup? CallModalPopupWithName(string popupName) => CallModalPopupWithName<ModalWithClosePopup>(popupName);

    public T? CallModalPopupWithName<T>(string popupName) where T : NavigationItem
    {
        var popup = Zevra.PopUp?.GetPopup<T>(popupName);
        if (popup is ModalWithClosePopup modal) PopUpInteraction(modal);
        return popup;
    }

    /// <summary>Shows a popup that the caller fetched itself, with the HUD blocked until the stack is empty.</summary>
    public void PopUpInteraction(ModalPopup? popup)
    {
        if (popup is null || Zevra.PopUp is not { } stack) return;
        DisableInteraction();
        bottomLayoutController?.HideExtraOptions();
        cornerMovement?.SetBool(Away, true);
        popup.SetOnAccept(stack.PopNavigationItem);
        (popup as ModalWithClosePopup)?.SetonClose(() =>
        {
            Log.Info("Close popup ");
            stack.PopNavigationItem();
        });
        stack.PushNavigationItem(popup);
    }

    public void DisableInteraction() => SetInteractable(false);

    /// <summary>While a popup is open the HUD stays as it is: the end of the last one gives it back.</summary>
    public void EnableInteraction()
    {
        if (Zevra.PopUp?.IsAnyPopupOpen() != true) SetInteractable(true);
    }

    private void SetInteractable(bool value)
    {
        EndPause();
        canvasGroup?.Interactable = value;
        MoveDock();
        if (value) cornerMovement?.SetBool(Away, false);
    }

    /// <summary>A menu is open over somebody.</summary>
    internal bool IsDockClaimed => dockClaims > 0;

    /// <summary>A menu in the world wants the room of the dock, or gives it back.</summary>
    public void ClaimDock(bool claims)
    {
        dockClaims += claims ? 1 : -1;
        MoveDock();
    }

    private void MoveDock() => dockMovement?.SetBool(Away, IsDockClaimed || (pause is null && canvasGroup is { Interactable: false }));

    public void ShowAllButtons(float delay = 0) => SetAlpha(1);

    public void HideAllButtons() => SetAlpha(0);

    private void SetAlpha(float value)
    {
        if (canvasGroup is null) return;
        canvasGroup.Alpha = value;
        canvasGroup.BlocksPointer = value > 0;
    }

    /// <summary>The veil that waits for a purchase.</summary>
    public void EnableLoadingUI(bool state)
    {
        Log.Info("Enable loading " + state);
        LoadingUI?.Active = state;
    }

    /// <summary>True uncovers the screen, false covers it.</summary>
    public void DoTransition(bool enter) => Transition.DoTransition(enter);

    /// <summary>Covers the screen at once.</summary>
    public void OpenTransition() => Transition.OpenActiveTransition();
}
