using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The row of a lasting upgrade.</summary>
public class PermanentUpgradeItem : Component
{
    private CurrencyController? purse;

    public event Action? onBuy;

    public required PermanentUpgradeBaseData UpgradeData { get; init; }
    public required Label LevelText { get; init; }
    public required Label StepsText { get; init; }
    public required ProgressBar Fill { get; init; }
    public required Button Button { get; init; }
    public required Label ButtonText { get; init; }

    /// <summary>Takes the button's place when there is no step left.</summary>
    public required SceneObject Complete { get; init; }

    public void UpdateData()
    {
        var upgrade = UpgradeData;
        ButtonText.Text = $"{Extensions.NumberToNotation(upgrade.CurrentCost)} {(upgrade.CostsGems ? HallMoney.GemTag : HallMoney.CoinTag)}";
        LevelText.Text = Localization.GetFormat("Upgrades_Level", upgrade.CurrentLevel);
        StepsText.Text = Numbers.OutOf(upgrade.CurrentStep, upgrade.Steps);
        Fill.Value = (float)upgrade.CurrentStep / upgrade.Steps;
        CheckPrice();
        if (!upgrade.IsComplete) return;
        Button.Object.Active = false;
        Complete.Active = true;
        Fill.Fill = Kit.Piece("bar-fill-mint");
        Get<Image>()!.Picture = Kit.Piece("row-selected");
    }

    public void BuyItem()
    {
        var upgrade = UpgradeData;
        if (!upgrade.CanBuy) return;
        if (upgrade.CostsGems) purse!.Cash -= (int)upgrade.CurrentCost;
        else purse!.Coins -= upgrade.CurrentCost;
        ZTGameManager.ParticlesManager.PlayParticleNotPlaying(upgrade.CostsGems ? "VFX_CurrencyShards" : "VFX_CurrencyCoins", HallView.Behind(Button.Object));
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_FinishTimer");
        upgrade.OnBuyUpgrade();
        UpdateData();
        if (upgrade.CostsGems)
            QXAnalyticsAdapter.SendEvent("Permanent_Upgrade", new() { ["Name"] = upgrade.Description, ["Level"] = upgrade.CurrentLevel, ["Step"] = upgrade.CurrentStep });
        onBuy?.Invoke();
    }

    protected override void OnCreate() => Button.Clicked += BuyItem;

    protected override void OnEnable()
    {
        purse = ZTGameManager.CurrencyController;
        purse.AddListener(CheckPrice);
        purse.AddCashListener(CheckPrice);
        UpdateData();
    }

    protected override void OnDisable()
    {
        purse!.RemoveListener(CheckPrice);
        purse.RemoveCashListener(CheckPrice);
    }

    private void CheckPrice() => Button.Interactable = UpgradeData.CanBuy;
}
