/*
 * Runs the popup of promoted titles. OnEnable subscribes to the results of the game list, starts
 * promotion and fills in the status and the offers. OnOpenAnimationEnds then adds the banner, the
 * interstitial and the icon. Close and OnDisable both go through TakePromotionAway, which
 * withdraws these again, so its steps have to bear being repeated.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The maker's other titles, with all that promotes them, the secret words and the way to the offers.</summary>
public sealed class MoreGamesPopup : ModalWithClosePopup
{
    public const string PopupName = "MoreGames_Popup";

    private static readonly Func<bool>[] Surprises = [CrossPromoExample.ShowPopupAnimated, CrossPromoExample.ShowBannerAnimated, static () => CrossPromoExample.ShowRectangle(true)];

    /// <summary>Stands in the place of the cards while there is no list.</summary>
    public required Label status;
    public required SceneObject offers;
    public required Label offersLeft;

    private int surprise;

    /// <summary>The placements take turns.</summary>
    public void Surprise()
    {
        // The counter moves on even if a placement has nothing to show, so the next press tries
        // another: the first four presses take entries 0, 1, 2 and 0.
        if (!Surprises[surprise++ % Surprises.Length]()) Toast.Show("games", "@Games_NoSurprise");
    }

    public override void OnOpenAnimationEnds()
    {
        base.OnOpenAnimationEnds();
        Zevra.Ads?.LoadBanner(null, null, AdSize.Banner, BannerPosition.BottomCenter, "AD_MoreGamesBanner", displayOnLoad: true, respectSafeArea: true);
        SetInterstitialWanted(true);
        StartRoutine(ShowIconWhenReady());
    }

    public override void Close()
    {
        TakePromotionAway();
        base.Close();
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        CrossPromotionState.SuccessGamesEvent += ShowStatus;
        CrossPromotionState.FailedGameEvent += ShowFailure;
        Zevra.Ads?.onOfferwallCreditAvaible += OnCredit;
        MonetisationStart.BeginPromotion();
        ZevraCrossActions.Begin();
        // Holds the interstitial back until the opening animation has ended, where it is wanted
        // again.
        SetInterstitialWanted(false);
        // The events only tell of results that come after subscribing, so a list that is already
        // there has to be shown by hand.
        ShowStatus(CrossPromotionState.games);
        ShowOffers();
    }

    protected override void OnDisable()
    {
        CrossPromotionState.SuccessGamesEvent -= ShowStatus;
        CrossPromotionState.FailedGameEvent -= ShowFailure;
        Zevra.Ads?.onOfferwallCreditAvaible -= OnCredit;
        TakePromotionAway();
    }

    private static void SetInterstitialWanted(bool isWanted)
    {
        if (ZevraCrossActions.instance?._hInsertitial is not { } interstitial) return;
        interstitial.cancelLoad = !isWanted;
        interstitial.ShowWhenDue();
    }

    private static IEnumerator<Wait> ShowIconWhenReady()
    {
        yield return Wait.Until(static () => CrossPromoManager.Instance?.IsReady(CrossPromoMedia.ImageSize.Icon) == true);
        CrossPromoExample.ShowIconAnimated();
    }

    private void TakePromotionAway()
    {
        // The routines stop first, or the one that waits for the icon could still show it after
        // HideAll.
        StopAllRoutines();
        SetInterstitialWanted(false);
        Zevra.Ads?.DestroyBanner();
        CrossPromoManager.Instance?.HideAll();
    }

    /// <summary>
    /// Null means that no list has come yet, an empty list that there are no games; with games the
    /// text is cleared, as the cards take its place.
    /// </summary>
    private void ShowStatus(List<ZevraGame>? games) => status.Text = games is null ? "@Games_Loading" : games.Count == 0 ? "@Games_None" : "";

    private void ShowFailure(string error) => status.Text = "@Games_Failed";

    private void OnCredit(Action<VariableBase?, int> payer, int amount) => ShowOffers();

    private void ShowOffers()
    {
        var left = OfferTable.All.Count(static offer => !offer.IsPaid);
        offers.Active = MonetisationStart.Offerwall is { IsOpenToPlayer: true };
        offersLeft.Text = Numbers.Plain(left);
        offersLeft.Object.Parent!.Active = left > 0;
    }
}
