using Encore.Engine;

namespace Encore.Game;

/// <summary>The offer for new players: what is in it, how long it stays, and its price.</summary>
public class StarterPackPopup : ModalWithClosePopup
{
    public const string PopupName = "StarterPackPopup";

    public required Template pieceCell, moneyCell;
    public required SceneObject content;
    public required Label leftTimer, price;
    public required Button buyButton;

    private static StarterPackManager Manager => ZTGameManager.StarterPackManager;

    protected override void OnStart()
    {
        base.OnStart();
        var pack = Manager.gachaData;
        PreviewCells.ShowThings(pack, pack.furnitureUnlockeables.Count, pieceCell, content);
        foreach (var reward in pack.CurrencyRewards)
            moneyCell.Instantiate<StoreIAPItemController>(content).Config(StoreIAP.AmountText(reward.CurrencyType, reward.value));
        leftTimer.Text = Manager.TimeLeft;
        price.Text = Prices.Text(pack.costFullSet);
        buyButton.Clicked += () =>
        {
            if (Manager.TryPay(buyButton)) Manager.TryFullBuy();
        };
    }

    /// <summary>Whoever was led from here to the packs may have bought it in the store.</summary>
    public override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        if (Manager.StarterPackClaimed) ClosePopuAfterBFD();
    }

    public void ClosePopuAfterBFD() => OnCloseButton();
}
