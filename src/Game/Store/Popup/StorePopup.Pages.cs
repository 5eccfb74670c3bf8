using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// The tabs, and which page each of them turns to.
public partial class StorePopup
{
    private const float SwitchDelay = 0.1f, ChosenScale = 1.3f;

    /// <summary>Packs, clothes, food, furniture, idols, bargains, wherever they lie.</summary>
    public List<StoreTab> tabs = [];

    /// <summary>The page that is shown, or the nearest one.</summary>
    public StoreTab? currentStoreTab;

    /// <summary>A page and its tab.</summary>
    public sealed class StoreTab
    {
        public SceneObject? tabContent;

        /// <summary>Grows while the page is shown.</summary>
        public SceneObject? tabSelector;
        internal Button? button;

        internal bool IsThere => tabContent is { Active: true };
    }

    public void SwitchToTab(SceneObject page) => turner.SlideTo(PlaceOf(page));

    public override void SwitchToIAPs() => Open(tabs[0]);

    /// <summary>Shows the packs, over whatever is open, to somebody who is short of money, and tells how else it is earned.</summary>
    internal static void LeadToPacks(CurrencyController.CurrencyType lacking)
    {
        // The hall's shop takes shards too, but this store sells for an academy that is not there.
        if (ZTGameManager.Instance?.concertManager is { ReturnToShow: true }) return;
        var hud = ZTGameManager.MainHud;
        (Scenes.Find<StorePopup>() ?? hud.CallModalPopupWithName<StorePopup>("Store_popup"))?.SwitchToIAPs();
        // A note about the other money would keep this one away.
        if (lacking == CurrencyController.CurrencyType.Coins) hud.PopUpInfo.TellInstead("Store_EarnMore", PopUpInfoController.TypeInfo.Coin, NoteSeconds);
        else hud.PopUpInfo.TellInstead("Store_EarnShards", PopUpInfoController.TypeInfo.Shard, NoteSeconds);
    }

    public void SwitchToClothes() => Open(tabs[1]);

    public void SwitchToFood() => Open(tabs[2]);

    public void SwitchToFurniture() => Open(tabs[3]);

    public void SwitchToBargains() => Open(tabs[5]);

    protected override void OnStart()
    {
        base.OnStart();
        scrollRect.Scrolled += ShowNearestTab;
        foreach (var tab in tabs)
            if (tab.tabContent is { } page) tab.button!.Clicked += () => SwitchToTab(page);
    }

    private void Open(StoreTab tab)
    {
        if (tab.IsThere) Delay(() => SwitchToTab(tab.tabContent!), SwitchDelay);
    }

    private void ArrangePages()
    {
        LineUpPages();
        foreach (var tab in tabs)
            tab.button?.Object.Active = tab.IsThere;
        ShowNearestTab();
    }

    private float PlaceOf(SceneObject page) => ChildCount > 1 ? page.Layout!.AnchorMin.X * ChildCount / (ChildCount - 1) : 0;

    private void ShowNearestTab()
    {
        var place = turner.Place;
        StoreTab? nearest = null;
        foreach (var tab in tabs)
            if (tab.IsThere && (nearest is null || Math.Abs(PlaceOf(tab.tabContent!) - place) < Math.Abs(PlaceOf(nearest.tabContent!) - place))) nearest = tab;
        if (nearest is null || nearest == currentStoreTab) return;
        currentStoreTab = nearest;
        foreach (var tab in tabs)
        {
            if (tab.button is not { } button) continue;
            button.Look = tab == nearest ? Looks.TabOn : Looks.TabOff;
            tab.tabSelector!.Scale = tab == nearest ? new Vector2(ChosenScale) : Vector2.One;
        }
    }
}
