using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The store: pages side by side, and a tab for each.</summary>
public partial class StorePopup : PagedStore
{
    private const float NoteSeconds = 4;

    /// <summary>The pages with their tabs.</summary>
    public SceneObject content { get; } = new("Content") { Layout = Place.Fill() };

    /// <summary>Takes the place of the pages until the lesson about drawing idols is over.</summary>
    public SceneObject contentTutorial { get; } = new("Lesson") { Layout = Place.Fill() };

    /// <summary>The card is lower during that lesson.</summary>
    public CardPlace card = null!;

    /// <summary>The page of clothes. Only an avatar can wear them.</summary>
    public SceneObject dressingStore { get; } = new(nameof(StoreDress));

    protected override void OnEnable()
    {
        base.OnEnable();
        var isOpen = ZTTutorialController.GachaFinished;
        content.Active = isOpen;
        contentTutorial.Active = !isOpen;
        (card.Height, card.TallHeight) = isOpen ? (860, 1424) : (720, 1020);
        card.Fit();
        if (!isOpen) return;
        scrollRect.Scrolls = ZTTutorialController.Finished;
        fadeBackground.Active = false;
        dressingStore.Active = ZTGameManager.UserIdolsManager.usePlayerAvatar;
        ArrangePages();
    }

    public void CurrencySpending(CurrencyController.CurrencyType currencyType, Vector2 initialPos) =>
        ShowSpending(currencyType == CurrencyController.CurrencyType.Coins, initialPos);

    public void EnableLoading(bool state) => ZTGameManager.MainHud.EnableLoadingUI(state);
}
