using Encore.Engine;
using static Encore.Game.ZiraReduvazo.ZTTutorialController.HandsType;

namespace Encore.Game.DadaZererazo;

/// <summary>The shop's first card is free. Whoever has drawn it in an earlier run gets no second one.</summary>
public sealed class TutorialFirstRiroBlock : ZTTutorialBlock
{
    public required IdleGachaData gachaTutorial;

    private IdleStorePopup? idleStore;
    private IdleGachaStore? storeTab;
    private bool isRevealing;

    /// <summary>Leaves the shop, which has just opened, with the one audition.</summary>
    public void OnClickRiroStore()
    {
        if (Zevra.PopUp!.Top is not IdleStorePopup shop || shop == idleStore) return;
        if (idleStore is null) ZTAnalytics.Send("T2_StoreButton");
        (idleStore, storeTab) = (shop, shop.Get<IdleGachaStore>()!);
        shop.HideTaps();
        shop.SwitchToTab(IdleStorePopup.AuditionsPage);
        shop.ScrollRect.Scrolls = false;
        storeTab.SettCustom = true;
        storeTab.InitCustomOffert(gachaTutorial);
        storeTab.onBuy = () =>
        {
            ZTAnalytics.Send("T2_FreeRiroButton");
            isRevealing = true;
        };
        storeTab.onGacha = () => isRevealing = false;
    }

    protected override IEnumerator<Wait> Teach()
    {
        Hud.EnableHUD(false);
        Hud.Shop!.Clicked += OnClickRiroStore;
        yield return Lead(static () => ZTGameManager.IdolsManager.MyIdols.Count > 0, Next);
        yield return Wait.While(() => isRevealing && IsAnyPopupOpen);
    }

    protected override void Restore() => Hud.Shop!.Clicked -= OnClickRiroStore;

    private Hint? Next()
    {
        if (Zevra.PopUp!.Top is not IdleStorePopup shop) return InHall(new Hint(Hud.Shop!.Object));
        // It may have been opened before this block's turn.
        OnClickRiroStore();
        return shop is { animating: false, isMovingScroll: false } && storeTab!.ButtonBuy is { } buy ? new Hint(buy.Object, Hand: Select) : null;
    }
}
