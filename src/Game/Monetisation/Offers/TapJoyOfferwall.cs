/*
 * Stands between the game and an IOfferwall. OnStart connects at once or waits for a change in
 * CCPA; ShowOfferwall then requests the placement, and OnRequestSucceeded shows it. Balances are
 * stored in the preferences, while earned amounts are passed on through onOfferwallCreditAvaible.
 * The handlers are attached in Connect, so nothing the service reports is heard before that.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Wraps the offerwall service. For a minor, or while the player has opted out, it neither connects, nor shows, nor asks anything.</summary>
public class TapJoyOfferwall : Component
{
    public const string placementName = "offerwall_unit", currentEarnedCurrencyBalancePlayerPrefKey = "currentEarnedCurrencyBalance";

    public string tapJoyKey = ServiceSettings.Current.tapJoyKey is { Length: > 0 } key ? key : AdjustKeys.KeysFile.Offerwall_AD_Android;

    /// <summary>While set, closing the wall asks for the balance.</summary>
    public bool videoCompleted;

    public event Action<int>? onOfferwallCreditAvaible;

    /// <summary>The wall is about to show, or its request has failed.</summary>
    public event Action? onOfferwallLoadedS;

    public IOfferwall Service { get; init; } = new HouseOfferwall();

    public bool IsOpenToPlayer => !CCPA.isMinor() && Service.IsConnected;

    public void ShowOfferwall()
    {
        if (CCPA.isMinor()) Log.Info("Tapjoy. Not showing to minors");
        else if (!Service.IsConnected) Log.Info("Tapjoy. Can't show OfferWall, not yet connected");
        else Service.RequestContent(placementName);
    }

    protected override void OnStart()
    {
        // If isMinor holds although the player is of age, the start waits for CCPA to change. If
        // the player is not of age, it neither connects nor listens.
        if (!CCPA.isMinor()) Connect();
        else if (CCPA.IsOfAge) CCPA.Changed += ConnectIfOptedIn;
    }

    protected override void OnFocus(bool focused)
    {
        if (focused && IsOpenToPlayer) Service.RequestBalance();
    }

    private void ConnectIfOptedIn()
    {
        // CCPA may change and isMinor still hold, so listening goes on. Once it no longer holds,
        // the handler is removed before connecting, or each later change would attach the service
        // handlers again.
        if (CCPA.isMinor()) return;
        CCPA.Changed -= ConnectIfOptedIn;
        Connect();
    }

    private void Connect()
    {
        // Attached before Service.Connect is called below: HouseOfferwall raises Connected inside
        // that call, and a later handler would miss it along with the first balance request.
        Service.Connected += () =>
        {
            Log.Info("TapJoy. Connect Success");
            Service.RequestBalance();
        };
        Service.RequestSucceeded += OnRequestSucceeded;
        Service.RequestFailed += placement =>
        {
            if (placement == placementName) onOfferwallLoadedS?.Invoke();
        };
        Service.ContentDismissed += () =>
        {
            if (videoCompleted) Service.RequestBalance();
        };
        Service.BalanceReceived += static balance => Preferences.SetInt(currentEarnedCurrencyBalancePlayerPrefKey, balance);
        Service.CurrencyEarned += amount => onOfferwallCreditAvaible?.Invoke(amount);
        if (!Service.IsConnected) Service.Connect(tapJoyKey);
        Log.Info("TapJoyInitializer: " + Service.IsConnected);
    }

    private void OnRequestSucceeded(string placement, bool hasContent)
    {
        // Asked again here because the answer can come later than the request, and the player's
        // status may have changed in between.
        if (CCPA.isMinor()) Log.Info("TJPlacement. Not showing to minors");
        if (CCPA.isMinor() || !hasContent || placement != placementName) return;
        onOfferwallLoadedS?.Invoke();
        Log.Info("TJPlacement. Showing OfferWall immediately");
        Service.ShowContent(placement);
    }
}
