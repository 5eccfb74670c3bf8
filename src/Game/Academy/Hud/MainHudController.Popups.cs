using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// The HUD's own popups.
public partial class MainHudController
{
    public void OpenStorePopup() => OpenStore()?.SwitchToTab(0);

    public void OpenStoreIAP() => OpenStore()?.SwitchToIAPs();

    public void OpenStoreFurniture() => OpenStore()?.SwitchToFurniture();

    public void OpenStoreFood() => OpenStore()?.SwitchToFood();

    public void OpenStoreClothes() => OpenStore()?.SwitchToClothes();

    private StorePopup? OpenStore() => CallModalPopupWithName<StorePopup>("Store_popup");

    public void OpenInventoryPopup() => CallModalPopupWithName<PopupInventory>(PopupInventory.PopupName);

    public void OpenItems() => CallModalPopupWithName<PopupInventory>(PopupInventory.PopupName)?.SwitchToTab(PopupInventory.FoodTab);

    public void OpenInfoPopup() => CallModalPopupWithName<Information_Popup>("Info_Popup")?.ShowInformation("CareInfo");

    public void OpenCamera()
    {
        BottomLayoutController.HideExtraOptions();
        photos?.ShowCamera();
    }

    public void OpenConcert()
    {
        if (!ZTGameManager.ZTTutorialController.AreConcertsOpen)
        {
            BottomLayoutController.Concert.Button?.Refuse("SFX_Error");
            PopUpInfo.Tell("Info_ConcertLater", PopUpInfoController.TypeInfo.Concert);
        }
        else if (TutorialConcertBlock.IsTeaching) CallModalPopupWithName<Concert_Popup>(Concert_Popup.PopupName)?.SetLineUps(ConcertUIItem.FreeEntries());
        else CallModalPopupWithName("Concert_Popup");
    }

    public void OpenLocation()
    {
        CallModalPopupWithName<MapProgressionPopup>("MapProgression_Popup");
        TopLayoutController.Location.EnableAlert(false);
    }

    public ModalWithClosePopup? OpenEvent() => CallModalPopupWithName("PopUp_Event");

    public void OpenDecorationPopup()
    {
        Log.Info("Opened decoration");
        CallModalPopupWithName<DecorationPopup>("PopUp_Decoration")?.ForceSetData();
    }

    public void OpenDressingPopUp() => CallModalPopupWithName<DressingPopUp>("Dressing_Popup")?.Init(null);

    public void OpenRiroDressingPopup(RiroData idol)
    {
        if (CallModalPopupWithName<DressingPopUp>("Dressing_Popup") is not { } popup) return;
        popup.ChangeToIdols();
        popup.Init(idol);
    }

    public void OpenAvatarDressingPopUp()
    {
        if (CallModalPopupWithName<DressingPopUp>("Dressing_Popup") is not { } popup) return;
        popup.ChangeToAvatar();
        popup.Init(null);
    }

    public void OpenEditVizevaz(VizevazData academy) => CallModalPopupWithName<EditVizevazPopup>("PopUp_EditVizevaz")?.SetVizevaz(academy);

    public void OpenTutorialDressing() => CallModalPopupWithName("TutorialDress_Popup");

    public void OpenProgressPassPopup() => CallModalPopupWithName("ProgressPass_Popup");

    public void OpenProgressPassRoadToFamePopup() => CallModalPopupWithName<ProgressPassPopup>("ProgressPass_Popup")?.SwitchToEnd();
}
