using Encore.Engine;
using static Encore.Game.ZiraReduvazo.ZTTutorialController.HandsType;

namespace Encore.Game.DadaZererazo;

/// <summary>The check list, whose first entry is a gift.</summary>
public sealed class TutorialUpgradesBlock : ZTTutorialBlock
{
    private CheckListUpgradesPopup? popup;
    private UpgradeItemUI? itemUI;

    /// <summary>Outlives its row: the popup may be closed before it is taken.</summary>
    private UpgradeItem? gift;

    protected override IEnumerator<Wait> Teach()
    {
        var tile = Hud.UpgradesList!;
        tile.Object.Active = false;
        // Until then the hand belongs to the first purchase.
        yield return Wait.Until(static () => Stores.StageProgress > 0);
        tile.Object.Active = true;
        tile.Clicked += MakeGift;
        yield return Lead(() => gift?.IsBought == true || Stores.StageProgress >= 1, Next);
        if (gift is not null) ZTAnalytics.Send("T2_FreeUpgrade");
    }

    protected override void Restore()
    {
        Hud.UpgradesList!.Clicked -= MakeGift;
        popup.OrNone()?.ScrollRect.Scrolls = true;
    }

    private void MakeGift()
    {
        if (Zevra.PopUp!.Top is not CheckListUpgradesPopup list || list == popup) return;
        if (popup is null) ZTAnalytics.Send("T2_ChecklistButton");
        popup = list;
        list.SetList(CheckListUpgradesPopup.ThisStage);
        list.ScrollRect.Scrolls = false;
        itemUI = list.ContentList.GetInChildren<UpgradeItemUI>();
        itemUI?.SetFree();
        gift ??= itemUI?.Item;
    }

    private Hint? Next()
    {
        if (Zevra.PopUp!.Top is not CheckListUpgradesPopup list) return OutsideBonus(new Hint(Hud.UpgradesList!.Object, Shade: false));
        MakeGift();
        if (list.animating || itemUI is null) return null;
        return new Hint(list.CheckList.Active ? itemUI.Button.Object : list.ChecklistButton.Object, Hand: Select, Shade: false);
    }
}
