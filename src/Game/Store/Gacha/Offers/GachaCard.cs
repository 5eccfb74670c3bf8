using Encore.Engine;
using static Encore.Game.GachalDatabaseManager;

namespace Encore.Game;

/// <summary>The card of something to draw from, for money or a video, and maybe only so often until its time is up.</summary>
public abstract class GachaCard : Component
{
    public Label textCost = null!, textTimer = null!, textUses = null!, textTitle = null!;
    public Image iconCurrency = null!, spriteCard = null!;

    /// <summary>Draws for money, or takes a whole set.</summary>
    public Button buttonBuy = null!;

    /// <summary>Draws for a video, or once from a set.</summary>
    public Button buttonAd = null!;

    /// <summary>The time until the offer is renewed.</summary>
    public SceneObject timerObject = null!;
    public SceneObject? usesObject;

    /// <summary>Takes the place of a button that has to wait.</summary>
    public SceneObject? disableAdButton;

    /// <summary>The offer's counters; one that a lesson shows has none.</summary>
    public GachaSaveData? GachaSave;

    private protected SecondHand clock;

    /// <summary>Where a lesson points.</summary>
    public Button ButtonBuy => buttonAd.Object.ActiveInHierarchy ? buttonAd : buttonBuy;

    /// <summary>How often one may draw; 0: without end.</summary>
    protected abstract int TotalUses { get; }

    protected bool IsUsedUp => TotalUses > 0 && GachaSave?.GachaUses >= TotalUses;

    public abstract void TryBuy();

    public abstract void TryWatchAd();

    protected override void OnCreate()
    {
        buttonBuy.Clicked += TryBuy;
        buttonAd.Clicked += TryWatchAd;
    }

    protected override void OnDestroy() => TimersManager.ClearTimer(Tick);

    /// <summary>Looks at the clock, for as long as a timer calls it.</summary>
    protected abstract void Tick();
}
