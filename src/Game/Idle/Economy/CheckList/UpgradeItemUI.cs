using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The row of an entry of the check list. It leaves when the entry is bought, here or anywhere else.</summary>
public class UpgradeItemUI : Component
{
    private const float ShrinkTime = 0.2f;

    public Action? OnPurchase;

    private CurrencyController? purse;

    public required UpgradeItem Item { get; init; }
    public required Button Button { get; init; }
    public required Label ButtonText { get; init; }

    public int Index => Item.List.UpgradeItems.IndexOf(Item);

    public void BuyItem()
    {
        if (!Item.CanBuy) return;
        Item.Purchase();
        ZTGameManager.ParticlesManager.PlayParticleNotPlaying("VFX_CurrencyCoins", HallView.Behind(Button.Object) - Vector3.UnitX);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_FinishTimer");
        OnPurchase?.Invoke();
    }

    /// <summary>The lesson's gift.</summary>
    public void SetFree()
    {
        Item.SetPrice(0);
        ShowPrice();
        ZTGameManager.StoresManager.UpdateUpgradeButton();
    }

    protected override void OnCreate() => Button.Clicked += BuyItem;

    protected override void OnEnable()
    {
        purse = ZTGameManager.CurrencyController;
        purse.AddListener(CheckPrice);
        Item.List.Granted += Leave;
        ShowPrice();
        // Given while the other list was shown.
        if (Item.IsBought) Leave(Item);
    }

    protected override void OnDisable()
    {
        purse!.RemoveListener(CheckPrice);
        Item.List.Granted -= Leave;
    }

    private void ShowPrice()
    {
        ButtonText.Text = HallMoney.Price(Item.Price);
        CheckPrice();
    }

    private void CheckPrice() => Button.Interactable = Item.CanBuy;

    private void Leave(UpgradeItem bought)
    {
        if (bought != Item) return;
        CheckPrice();
        Object.ScaleTo(0, ShrinkTime, Easing.InCubic);
        Object.Remove(ShrinkTime);
    }
}
