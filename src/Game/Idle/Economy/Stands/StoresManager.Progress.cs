using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// The main button, which sells the cheapest entry of the check list, and the bar that shows how much of the list is bought.
public partial class StoresManager
{
    public MainUpgradeButton? mainButton;

    private UpgradeItem? possibleUpgrade;
    private bool isOfferStale;

    /// <summary>From 0 to 1.</summary>
    public float StageProgress { get; private set; }

    public bool CanUpgrade => possibleUpgrade is { CanBuy: true };

    /// <summary>The button follows once the frame's changes are all made.</summary>
    public void UpdateUpgradeButton() => isOfferStale = true;

    public void HoldUpgradeButtonDown() => mainButton?.Hold.Begin();

    public void HoldUpgradeButtonUp() => mainButton?.Hold.End();

    public void UpgradeButton()
    {
        if (possibleUpgrade is not { CanBuy: true } item) return;
        item.Purchase();
        ShowUpgrade(item);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_FinishTimer");
        mainButton?.Hold.Bounce();
    }

    /// <summary>Says, over its stand or the main button, what the player has got.</summary>
    internal void ShowUpgrade(UpgradeItem item)
    {
        var effects = ZTGameManager.ParticlesManager;
        // In the lesson's bonus time the heat lies just above the button.
        var height = ZTGameManager.BonusTimeLoveUI.isDoingEffect ? 3 : 2;
        var place = item.Store?.Above ?? HallView.Behind(mainButton?.Object ?? Object) + new Vector3(0, height, 0);
        effects.StopBFDByTag(UpgradeFeedback.Tag);
        // It stands in the same place.
        effects.StopBFDByTag(RestingFeedback.Tag);
        effects.PlaceBDF(UpgradeFeedback.Tag, place, 1)?.Get<UpgradeFeedback>()!.Show(item.UpgradeData, isOverStand: item.Store is not null);
    }

    public void UpdateSlideProgress()
    {
        var flags = Stage.ConcertData.ConcertUpgrades;
        var bought = flags.Count(static isBought => isBought);
        StageProgress = flags.Count == 0 ? 1 : (float)bought / flags.Count;
        ZTGameManager.MainHudController.StageBar.Show(bought, flags.Count);
        if (StageProgress >= 1) (Zevra.PopUp?.Top as CheckListUpgradesPopup)?.OnCloseButton();
    }

    protected override void OnLateUpdate()
    {
        if (!isOfferStale || !ZTGameManager.IsAllDataLoaded) return;
        isOfferStale = false;
        possibleUpgrade = Stage.CheckListController?.Cheapest;
        mainButton?.Offer(possibleUpgrade?.Price, CanUpgrade);
    }

    /// <summary>One flag for each entry, also in a save from before the list changed its length.</summary>
    private static void AlignCheckList()
    {
        if (Stage.CheckListController?.UpgradeItems.Count is not { } count) return;
        var flags = Stage.ConcertData.ConcertUpgrades;
        if (flags.Count > count) flags.RemoveRange(count, flags.Count - count);
        while (flags.Count < count) flags.Add(false);
    }
}
