using Encore.Engine;

namespace Encore.Game;

/// <summary>The store's page of bargains: a card for each thing on the shelf, and the time until new ones come.</summary>
public class NStoreController : NStoreControllerBase
{
    private const float TickSeconds = 0.5f;

    private readonly List<NItemStoreControllerBase> cards = [];

    /// <summary>The number under which the shelf is kept, in place of the store's own.</summary>
    public required int storeName { get; init; }
    public required StorePopup Popup { get; init; }
    public required Label Countdown { get; init; }

    /// <summary>Declares the card of a place.</summary>
    public required Func<int, SceneObject> Card { get; init; }

    public override int GetPrefsKey() => storeName;

    public override void SetUp()
    {
        base.SetUp();
        itemsHolder!.Children.RemoveAll();
        cards.Clear();
        foreach (var item in ItemsOnStore.OfType<NStoreItemBase>())
        {
            itemsHolder.Children.Add(Card(cards.Count).Part(out NItemStoreControllerBase card));
            card.Setup(item, this);
            cards.Add(card);
        }
        Countdown.Text = StoreTab.TimeText(ReloadTime);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        TimersManager.SetLoopableTimer(this, TickSeconds, Tick);
    }

    protected override void OnDisable() => TimersManager.ClearTimer(Tick);

    private void Tick()
    {
        if (CanReload()) OnTimeUp();
        Countdown.Text = StoreTab.TimeText(ReloadTime);
        foreach (var card in cards) card.UpdatePrice();
    }
}
