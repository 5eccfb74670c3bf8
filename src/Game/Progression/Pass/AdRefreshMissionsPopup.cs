using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Offers new daily quests before the hour is up, for premium cash or for watching a video.</summary>
public class AdRefreshMissionsPopup : ModalWithClosePopup
{
    public const int refreshPrice = 3;

    public required Label cashText;
    public required Button cashButton, videoButton;

    /// <summary>For coins, and for premium cash.</summary>
    public ParticleEmitter[] spendEffects = [];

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
        purse.Spend(CurrencyController.CurrencyType.Cash, refreshPrice);
        CurrencySpending(CurrencyController.CurrencyType.Cash, cashButton.Object.WorldPosition);
        Refresh();
    }

    public void AdRefresh()
    {
        // Quests that are not collected would not have gone by themselves.
        var wait = ZTGameManager.QuestManager.AreAllRepeatableActiveQuestsRedeemed() ? ZTGameManager.ProgressPassManager.NextDailyQuests : DateTime.MaxValue;
        VideoOffers.End(wait, "AD_RefreshMissions", (_, completed) =>
        {
            if (completed) Refresh();
        });
    }

    public void CurrencySpending(CurrencyController.CurrencyType currencyType, Vector3 position)
    {
        if (spendEffects.ElementAtOrDefault(currencyType == CurrencyController.CurrencyType.Cash ? 1 : 0) is not { } effect) return;
        effect.Object.WorldPosition = position;
        effect.Play();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Coin_3");
    }

    private void Refresh()
    {
        Scenes.Find<DailyQuests>()?.ForceRefresh();
        _closeButton!.Click();
    }
}
