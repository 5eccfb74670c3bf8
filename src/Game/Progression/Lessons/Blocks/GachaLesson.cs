using Encore.Engine;

namespace Encore.Game;

/// <summary>The player draws an idol.</summary>
public abstract class GachaLesson : ZTTutorialBlock
{
    /// <summary>The only banner in the store meanwhile.</summary>
    public GachaData gachaTutorial => Plan.gachaTutorial!;

    /// <summary>The reveal of the new idol has closed.</summary>
    public abstract void OpenDialogue(RiroInventoryItemData idol);

    /// <summary>The banner's idol has the last word.</summary>
    public void DuplicateRiro() => AfterTalk(Talk("Third", gachaTutorial.idolsUnlockeables[0]));

    public virtual void EndTutorial()
    {
        Finish();
        Roster.SaveProgress();
    }

    /// <summary>Leads to the pull, and waits while its reveal plays.</summary>
    protected IEnumerator<Wait> Draw()
    {
        var owned = Roster.MyIdols.Count;
        yield return StartRoutine(Lead(() => Roster.MyIdols.Count > owned, Next));
        yield return Wait.While(static () => RevealShow.Showing > 0);
    }

    private Hint? Next()
    {
        if (Scenes.Find<GatchaStore>() is not { } store) return IsAnyPopupOpen ? WayOut() : new Hint(Hud.BottomLayoutController.Shop.Object, "T_TapOnStoreButton");
        if (store.gachaItems is not [{ } only] || only.gachaData != gachaTutorial) store.InitOffert(gachaTutorial);
        return store.ButtonBuy is { } buy ? new Hint(buy.Object, "T_TapOnGacha") : null;
    }
}
