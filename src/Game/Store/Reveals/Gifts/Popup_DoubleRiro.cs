using Encore.Engine;

namespace Encore.Game;

/// <summary>Offers a second copy of an idol and a photo card for watching a video.</summary>
public class Popup_DoubleRiro : ModalWithClosePopup
{
    public const string PopupName = "PopUp_DobuleGacha";

    private const string Placement = "AD_Gacha";

    public required Button AdButton, ExitButton;
    public required Image riroCardIconImage;

    /// <summary>Says what the copy is good for.</summary>
    public required Label gain;

    private RiroInventoryItemData? riroData;
    private Action? OnExit, OnAdWatched;

    /// <summary>Waits for an answer.</summary>
    public bool IsOpen => this.IsAlive() && OnExit is not null;

    private static bool HasVideo => VideoOffers.IsReady && Zevra.Ads?.IsAdCappedAvailable(Placement) == true;

    /// <summary>Asks the player. Where no video can be had, for an idol who has everything, and in the lesson about new idols, there is nothing to offer and null to answer.</summary>
    public static Popup_DoubleRiro? Offer(RiroData? idol, Action adWatched, Action declined)
    {
        if (!ZTTutorialController.GachaFinished || idol is not { IsComplete: false, Entry: { } entry } || !HasVideo
            || Zevra.PopUp?.GetPopup<Popup_DoubleRiro>(PopupName) is not { } popup) return null;
        popup.Init(entry, adWatched, declined);
        popup.gain.Text = idol.HasAllCopies ? "@Double_Card" : "@Double_Text";
        ZTGameManager.MainHud.PopUpInteraction(popup);
        return popup;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        AdButton.Clicked = AdClick;
        ExitButton.Clicked = Exit;
    }

    public void Init(RiroInventoryItemData idol, Action adWatched, Action Exit)
    {
        (riroData, OnAdWatched, OnExit) = (idol, adWatched, Exit);
        riroCardIconImage.Picture = idol.icon;
        AdButton.Interactable = ExitButton.Interactable = true;
    }

    public void AdClick() => Zevra.Ads?.ShowVideoAd(WatchAd, Placement);

    public void WatchAd(PlacementReward placement, bool value)
    {
        if (!value || riroData is not { } idol) return;
        ZTGameManager.UserIdolsManager.UnlockRiroByData(idol, save: true);
        Answer(OnAdWatched);
    }

    public void Exit()
    {
        if (!animating) Answer(OnExit);
    }

    private void Answer(Action? chosen)
    {
        (riroData, OnAdWatched, OnExit) = (null, null, null);
        AdButton.Interactable = ExitButton.Interactable = false;
        OnCloseButton();
        chosen?.Invoke();
    }
}
