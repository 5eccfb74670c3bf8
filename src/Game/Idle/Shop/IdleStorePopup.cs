using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The hall's shop: auditions, deals and packs, turned by tab, arrow or swipe.</summary>
public class IdleStorePopup : PagedStore
{
    public const string PopupName = "RiroStore";
    public const int AuditionsPage = 0, DealsPage = 1, PacksPage = 2;

    private const float LessonWidth = 860;

    public required Choice Tabs { get; init; }
    public required Button Previous { get; init; }
    public required Button Next { get; init; }

    /// <summary>The lit side of each page's dot.</summary>
    public required SceneObject[] Dots { get; init; }

    /// <summary>Stands on the card in place of the tabs.</summary>
    public required SceneObject Welcome { get; init; }

    /// <summary>Everything that turns pages or tells of them.</summary>
    public SceneObject[] tabs = [];

    private bool showsTabs = true;

    /// <summary>The page that is shown, or the nearest one.</summary>
    public int currentTab { get; private set; }

    /// <summary>Opens the shop on a page, once every card has evolved that is due to.</summary>
    public static void Show(int page) => ZTGameManager.IdolsManager.EvolveFull(
        () => ZTGameManager.MainHudController.CallModalPopupWithName<IdleStorePopup>(PopupName)?.SwitchToTab(page));

    protected override void OnCreate()
    {
        base.OnCreate();
        scrollRect.Scrolled += ShowPage;
        Previous.Clicked += () => SwitchToTab(currentTab - 1);
        Next.Clicked += () => SwitchToTab(currentTab + 1);
        // The tab follows the pages, which may be on their way elsewhere.
        Tabs.Changed = page =>
        {
            SwitchToTab(page);
            ShowPage();
        };
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        LineUpPages();
        ShowPage();
    }

    public override void SwitchToIAPs() => SwitchToTab(PacksPage);

    /// <summary>Shows the packs to somebody who is short of money, and tells how else it is earned.</summary>
    public void LeadToPacks(CurrencyController.CurrencyType lacking)
    {
        SwitchToIAPs();
        var key = lacking == CurrencyController.CurrencyType.Coins ? "HallShop_FewCoins" : "HallShop_FewGems";
        ZTGameManager.MainHudController.InfoNoteController.TellInstead(key, PopUpInfoController.TypeInfo.Shop);
    }

    /// <summary>For a lesson that shows one offer alone; the shop shrinks around it.</summary>
    public void HideTaps()
    {
        showsTabs = false;
        foreach (var tab in tabs) tab.Active = false;
        // The badge on the next page would reach into the narrow card.
        foreach (var page in contentPanel.Children.Skip(1)) page.Active = false;
        LineUpPages();
        Welcome.Active = true;
        var place = Welcome.Parent!.Get<CardPlace>()!;
        (place.Width, place.TallHeight) = (LessonWidth, 0);
        place.Fit();
    }

    public void CurrencySpending(CurrencyController.CurrencyType currencyType, Vector2 place) =>
        ShowSpending(currencyType == CurrencyController.CurrencyType.Coins, place);

    private void ShowPage()
    {
        currentTab = Math.Clamp((int)MathF.Round(turner.Place * (ChildCount - 1)), 0, ChildCount - 1);
        Tabs.SetSilently(currentTab);
        Dots.ShowOnly(currentTab);
        Previous.Object.Active = showsTabs && currentTab > 0;
        Next.Object.Active = showsTabs && currentTab < ChildCount - 1;
    }
}
