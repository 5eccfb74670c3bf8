using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The store: pages side by side, and a tab for each.</summary>
public partial class StorePopup : PagedStore
{
    private const float NoteSeconds = 4;

    /// <summary>Takes the place of the pages until the lesson about drawing idols is over.</summary>
    public SceneObject contentTutorial { get; } = new("Lesson");

    /// <summary>The page of clothes. Only an avatar can wear them.</summary>
    public SceneObject dressingStore { get; } = new(nameof(StoreDress));

    protected override void OnEnable()
    {
        base.OnEnable();
        var isOpen = ZTTutorialController.GachaFinished;
        contentPanel.Active = isOpen;
        contentTutorial.Active = !isOpen;
        scrollRect.Scrolls = true;
        foreach (var tab in tabs) tab.button?.Object.Active = isOpen;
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
