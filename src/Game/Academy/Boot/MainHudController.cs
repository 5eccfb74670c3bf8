using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The head-up display, and the one door through which the academy's popups are opened.</summary>
public class MainHudController : Component
{
    public SceneObject? container;
    public TopLayoutController? topLayoutController;
    public BottomLayoutController? bottomLayoutController;
    public CanvasGroup? canvasGroup;
    public PopUpInfoController? popUpInfo, popUpInfoTutorial, popUpInfoProgressPass;
    public LoveFill? loveFill;
    public TransitionUIController? transition;
    public SceneObject? fadeBackground;
    public FameUI? fameUI;
    public SceneObject? LoadingUI;

    public TopLayoutController TopLayoutController => topLayoutController!;
    public BottomLayoutController BottomLayoutController => bottomLayoutController!;
    public PopUpInfoController PopUpInfo => popUpInfo!;
    public PopUpInfoController PopUpInfoTutorial => popUpInfoTutorial!;
    public PopUpInfoController PopUpInfoProgressPass => popUpInfoProgressPass!;
    public LoveFill LoveFill => loveFill!;
    public TransitionUIController Transition => transition!;
    public SceneObject FadeBackground => fadeBackground!;
    public FameUI FameUI => fameUI!;

    /// <summary>Opens a popup; null when there is none of that name.</summary>
    public ModalWithClosePopup? CallModalPopupWithName(string popupName) => null;

    public T? CallModalPopupWithName<T>(string popupName) where T : NavigationItem => null;

    /// <summary>Shows a popup that the caller fetched itself, with the HUD blocked until the stack is empty.</summary>
    public void PopUpInteraction(ModalWithClosePopup? popup) { }

    public void DisableInteraction() { }

    public void EnableInteraction() { }

    public void ShowAllButtons(float delay = 0) { }

    public void HideAllButtons() { }

    public void EnableLoadingUI(bool state) { }

    public void OpenStorePopup() { }

    public void OpenStoreIAP() { }

    public void OpenStoreFurniture() { }

    public void OpenStoreFood() { }

    public void OpenStoreClothes() { }

    public void OpenInventoryPopup() { }

    public void OpenInfoPopup() { }

    public void OpenConcert() { }

    public void OpenLocation() { }

    public ModalWithClosePopup? OpenEvent() => null;

    public void OpenDecorationPopup() { }

    public void OpenDressingPopUp() { }

    public void OpenRiroDressingPopup(RiroData idol) { }

    public void OpenAvatarDressingPopUp() { }

    public void OpenEditVizevaz(VizevazData academy) { }

    public void OpenTutorialDressing() { }

    public void OpenProgressPassPopup() { }

    public void OpenProgressPassRoadToFamePopup() { }

    /// <summary>True uncovers the screen, false covers it.</summary>
    public void DoTransition(bool enter) { }

    /// <summary>Covers the screen at once.</summary>
    public void OpenTransition() { }

    public void GoToMinigame() { }

    public void ReturnToVizevaz() { }
}
