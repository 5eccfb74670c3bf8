using Encore.Engine;

namespace Encore.Game;

/// <summary>The offer for new players among the store's banners.</summary>
public class StarterPackBanner : Component
{
    public GachaData gachaData = Assets.Load<GachaData>("StarterPack");
    public StorePopup? storePopup;
    public required Label TitleText, leftTimer, price;
    public required Image mainImage;
    public required Button buyButton;

    private static StarterPackManager Manager => ZTGameManager.StarterPackManager;

    protected override void OnStart()
    {
        buyButton.Clicked += () =>
        {
            if (Manager.TryPay(buyButton)) TryFullBuy();
        };
        SetData(gachaData);
        SetTimer();
    }

    public void SetTimer() => leftTimer.Text = Manager.TimeLeft;

    public void SetData(GachaData bundle)
    {
        gachaData = bundle;
        mainImage.Picture = bundle.spriteCard;
        TitleText.Text = bundle.Title;
        price.Text = Prices.Text(bundle.costFullSet);
    }

    public void ShowPreview() => Zevra.PopUp?.PresentPopup<SetPreviewPopup>(SetPreviewPopup.PopupName, preview =>
    {
        preview.SetData(gachaData, null);
        preview.message!.Text = "@StarterPack_Message";
    });

    /// <summary>Gives the pack to the player.</summary>
    public virtual void TryFullBuy() => Manager.TryFullBuy();

    public void OnEndPurchase() => PackMoney.Show(gachaData);

    public void OpenLoading() => ZTGameManager.MainHud.EnableLoadingUI(true);

    public void CloseLoading() => ZTGameManager.MainHud.EnableLoadingUI(false);
}
