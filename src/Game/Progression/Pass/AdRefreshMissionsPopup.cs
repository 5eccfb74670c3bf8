using Encore.Engine;

namespace Encore.Game;

/// <summary>Offers new daily quests before the hour is up, for premium cash or for watching a video.</summary>
public class AdRefreshMissionsPopup : ModalWithClosePopup
{
    public int refreshPrice = 3;
    public Label cashText = null!;
    public Button cashButton = null!, videoButton = null!;

    protected override void OnEnable()
    {
        base.OnEnable();
        cashText.Text = string.Create(SaveCulture.Instance, $"{refreshPrice} <sprite name=Diamons>");
        videoButton.Object.Active = Zevra.Ads?.IsAdAvaible == true;
    }

    public void PayForReload()
    {
        var purse = ZTGameManager.CurrencyController;
        if (purse.Cash < refreshPrice)
        {
            Zevra.PopUp?.CloseAll();
            ZTGameManager.MainHud.OpenStoreIAP();
            return;
        }
        purse.SubtractFrom(CurrencyController.CurrencyType.Cash, -refreshPrice);
        Refresh();
    }

    public void AdRefresh() => Zevra.Ads?.ShowVideoAd((_, completed) =>
    {
        if (completed) Refresh();
    }, "AD_RefreshMissions");

    private void Refresh()
    {
        Scenes.Find<DailyQuests>()?.ForceRefresh();
        _closeButton!.Click();
    }
}
