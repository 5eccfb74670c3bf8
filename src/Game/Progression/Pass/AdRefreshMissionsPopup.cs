using Encore.Engine;

namespace Encore.Game;

/// <summary>Offers new daily quests before the hour is up, for premium cash or for watching a video.</summary>
public class AdRefreshMissionsPopup : ModalWithClosePopup
{
    public int refreshPrice = 3;
    public Label cashText = null!;
    public Button cashButton = null!, videoButton = null!;
    public ParticleEmitter? spendEffect;

    protected override void OnEnable()
    {
        base.OnEnable();
        cashText.Text = string.Create(SaveCulture.Instance, $"{refreshPrice} <sprite name=Diamons>");
        videoButton.Object.Active = Zevra.Ads?.IsAdAvaible() == true;
    }

    public void PayForReload()
    {
        var purse = ZTGameManager.CurrencyController;
        if (purse.Cash < refreshPrice)
        {
            Zevra.PopUp?.PopPresentedNavigationItem();
            StorePopup.LeadToPacks(CurrencyController.CurrencyType.Cash);
            return;
        }
        purse.SubtractFrom(CurrencyController.CurrencyType.Cash, -refreshPrice);
        ShowSpending();
        Refresh();
    }

    public void AdRefresh() => Zevra.Ads?.ShowVideoAd((_, completed) =>
    {
        if (completed) Refresh();
    }, "AD_RefreshMissions");

    private void ShowSpending()
    {
        if (spendEffect is null) return;
        spendEffect.Object.WorldPosition = cashButton.Object.WorldPosition;
        spendEffect.Play();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Coin_3");
    }

    private void Refresh()
    {
        Scenes.Find<DailyQuests>()?.ForceRefresh();
        _closeButton!.Click();
    }
}
