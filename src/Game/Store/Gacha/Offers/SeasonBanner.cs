using Encore.Engine;
using static Encore.Game.GachalDatabaseManager;

namespace Encore.Game;

/// <summary>
/// The set of a month, drawn piece by piece for season points, or for two hours the set of another month or an idol that the player
/// lacks, to be had whole.
/// </summary>
public partial class SeasonBanner : Component
{
    public GachaData gachaData = null!;

    /// <summary>The entry of an offer that lasts two hours. Without one, the banner ends with the month.</summary>
    public GachaSaveData? gachaSaveData;
    public GatchaStore gachaStore = null!;
    public required Label textTimer, textPull1, textCost, titleBanner, especialOfferText;
    public required Image imageBanner;

    /// <summary>Says that the offer is a special one.</summary>
    public required SceneObject special;

    /// <summary>Draws once.</summary>
    public required Button gachaButton;

    /// <summary>What the pack costs, on each of its buttons.</summary>
    public Dictionary<GachaProduct, Button> packButtons = [];
    public required Label packCost;

    /// <summary>Names the idol on the button.</summary>
    public Label? riroButton;

    private SecondHand clock;
    private DateTime seasonEnd;
    private double shownSince;

    private static GachalDatabaseManager Banners => ZTGameManager.GachalDatabaseManager;

    protected override void OnCreate()
    {
        gachaButton.Clicked += BuyGacha;
        foreach (var button in packButtons.Values) button.Clicked += BuyPack;
    }

    protected override void OnStart() => textPull1.Text = Localization.GetFormat("Button_PullGacha", 1);

    protected override void OnDestroy() => StopFollowing();

    public void SetData(GachaData gachaData, GachaSaveData? gachaSave)
    {
        StopFollowing();
        (this.gachaData, gachaSaveData, shownSince) = (gachaData, gachaSave, Time.Now);
        imageBanner.Picture = gachaData.spriteCard;
        titleBanner.Text = gachaData.Title;
        textCost.Text = Prices.Text(gachaData.cost);
        special.Active = gachaSave is not null;
        gachaButton.Object.Active = gachaSave is null;
        especialOfferText.Text = Localization.Get(gachaData.idolsUnlockeables.Count == 0 ? "SpecialSeason_Offer" : "SpecialRiro_Offer");
        if (gachaData.idolsUnlockeables is [var idol, ..]) riroButton?.Text = Localization.GetFormat("Button_GetRiro", Localization.Get(idol.name));
        foreach (var (product, button) in packButtons) button.Object.Active = product == gachaData.product;
        // Some of the set may be bought on another page.
        foreach (var thing in gachaData.Things) thing.AmountChanged += ShowPrice;
        ShowPrice();

        clock = default;
        seasonEnd = NTimeManager.Today.AddDays(1 - NTimeManager.Today.Day).AddMonths(1);
        Action tick = gachaSave is null ? TickSeason : TickOffer;
        TimersManager.SetLoopableTimer(this, 0.1f, tick);
        tick();
    }

    public void ShowPreview() => Zevra.PopUp?.PresentPopup<SetSeasonPreviewPopup>(SetSeasonPreviewPopup.PopupName, preview =>
    {
        preview.SetData(gachaData, null);
        // A special offer is not drawn from.
        if (gachaSaveData is not null) preview.message!.Text = "@Gacha_Together";
    });

    public void OpenLoading() => ZTGameManager.MainHud.EnableLoadingUI(true);

    public void CloseLoading() => ZTGameManager.MainHud.EnableLoadingUI(false);

    private void StopFollowing()
    {
        foreach (var thing in gachaData?.Things ?? []) thing.AmountChanged -= ShowPrice;
        TimersManager.ClearTimer(TickSeason);
        TimersManager.ClearTimer(TickOffer);
    }

    private void TickSeason()
    {
        var left = TimeUtils.TimeUntil(seasonEnd);
        if (left <= TimeSpan.Zero) gachaStore.InitOffert();
        else if (clock.Moves(left)) textTimer.Text = Localization.GetFormat("Ends_Timer", Countdown.OfDays(left));
    }

    private void TickOffer()
    {
        var left = TimeUtils.TimeUntil(gachaSaveData!.DateReload);
        if (left <= TimeSpan.Zero) ResetBanner();
        else if (clock.Moves(left)) textTimer.Text = Localization.GetFormat("Ends_Timer", Countdown.Of(left));
    }

    private void ShowPrice(int amount = 0)
    {
        var isComplete = gachaData is { idolsUnlockeables.Count: 0, ThingsLeft.Count: 0 };
        packCost.Text = isComplete ? "@Reveal_Yours" : Prices.Text(gachaData.CostOfRest);
        gachaButton.Interactable = !isComplete;
        packButtons.GetValueOrDefault(gachaData.product)?.Interactable = !isComplete;
    }

    /// <summary>The next offer takes the place of this one.</summary>
    private void ResetBanner()
    {
        if (Banners.RotatePremium(gachaSaveData!) is { } next)
        {
            SetData(next, Banners.GachaPremiumSave.gachas.Find(entry => entry.ID == next.id));
        }
        else
        {
            StopFollowing();
            Object.Remove();
        }
        Banners.SavePremiumGacha();
    }
}
