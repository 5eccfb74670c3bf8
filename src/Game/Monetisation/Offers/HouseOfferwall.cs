/*
 * Plays the part of an offerwall service with the offers of OfferTable. RequestContent answers by
 * event, ShowContent fills the popup with one Row for each offer, and collecting a row marks the
 * offer paid before it reports the gain. The events are raised inside the calls themselves, so a
 * listener must subscribe before it calls Connect or a request.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The game's own offerwall: a popup with the offers of the table. It reports what was earned at once.</summary>
internal sealed class HouseOfferwall : IOfferwall
{
    public const string PopupName = "Offers_Popup";

    public event Action? Connected, ContentDismissed;
    public event Action<string, bool>? RequestSucceeded;
    public event Action<string>? RequestFailed;
    public event Action<int>? BalanceReceived, CurrencyEarned;

    public bool IsConnected { get; private set; }

    public static SceneObject Declare() => PopupFrame.Declare(PopupName, new ModalWithClosePopup().As(out var popup), Kit.ColumnCard("@Offers_Title", 1000, 14,
        Kit.Close(popup.OnCloseButton),
        Kit.Paragraph("@Offers_Text", TextStyles.Body.Centered())));

    public void Connect(string key)
    {
        IsConnected = true;
        Connected?.Invoke();
    }

    /// <summary>
    /// The total of the paid offers, not what is left to collect: with offers of 5 and 10 shards
    /// paid and one of 20 open, it reports 15.
    /// </summary>
    public void RequestBalance() => BalanceReceived?.Invoke(OfferTable.All.Where(static offer => offer.IsPaid).Sum(static offer => offer.shards));

    public void RequestContent(string placement)
    {
        // Without a popup layer or a loaded game the request fails. Otherwise it succeeds, and the
        // flag is false only for an empty table; offers already paid still count as content.
        if (Zevra.PopUp is null || ZTGameManager.Instance is null) RequestFailed?.Invoke(placement);
        else RequestSucceeded?.Invoke(placement, OfferTable.All.Count > 0);
    }

    public void ShowContent(string placement) => Zevra.PopUp?.PresentPopup<ModalWithClosePopup>(PopupName, popup =>
    {
        // Rows are built at each showing, so progress and paid state are read anew then.
        popup.Object.Find("Card")!.With([.. OfferTable.All.Select(Row)]);
        popup.SetOpenCloseCallbacks(null, () => ContentDismissed?.Invoke());
    });

    private SceneObject Row(OfferTable.Offer offer)
    {
        var done = Kit.Icon("check", 84).At(Place.Right(96, 84, 84));
        var collect = Kit.Mint(Prices.Gain(offer.shards), icon: "shard").Named("Collect").At(Place.Right(24, 220, 108)).Part(out Button button);
        // Read once, when the row is built: progress made while the popup is open does not enable
        // the button.
        button.Interactable = offer.Progress >= offer.count;
        button.Clicked = () =>
        {
            // Guards against a second click. The offer is marked before the events go out, so the
            // balance requested below already includes it.
            if (offer.IsPaid) return;
            offer.MarkPaid();
            CurrencyEarned?.Invoke(offer.shards);
            RequestBalance();
            ShowState();
        };
        ShowState();
        return Kit.Plate(
            Kit.Icon(offer.icon, 96).At(Place.Left(24, 96, 96, 4)),
            Kit.Text(Localization.GetFormat("Offers_" + offer.goal, offer.count), TextStyles.Heading with { Size = 30 }).At(Place.TopStrip(18, 52, 140, 264)),
            Kit.Bar("mint", offer.Progress / (float)offer.count, Numbers.OutOf(offer.Progress, offer.count)).At(Place.TopStrip(78, 40, 140, 264)),
            collect,
            done).Named(offer.goal.ToString()).At(Place.TopStrip(0, 152));

        void ShowState() => (collect.Active, done.Active) = (!offer.IsPaid, offer.IsPaid);
    }
}
