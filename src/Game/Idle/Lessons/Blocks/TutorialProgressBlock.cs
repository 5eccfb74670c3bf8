using Encore.Engine;
using static Encore.Game.ZiraReduvazo.ZTTutorialController.HandsType;

namespace Encore.Game.DadaZererazo;

/// <summary>A look at the stand, the rest of the check list, and the way over the map.</summary>
public sealed class TutorialProgressBlock : ZTTutorialBlock
{
    private const float NoteSeconds = 6;

    /// <summary>So long a box waits for the player, before it opens by itself.</summary>
    private const float Patience = 10;

    /// <summary>So long the showpiece is seen before the popup covers it.</summary>
    private const float Applause = 2;

    private StoreController? stand;
    private bool hasSeenStand;
    private MapPopup? mapPopup;

    private static UpgradeBoxController? ClosedBox =>
        Stage.CheckListController!.UpgradeItems.Select(static item => item.Box).FirstOrDefault(static box => box is { Object.Active: true, IsOpened: false });

    protected override IEnumerator<Wait> Teach()
    {
        ShowOnlyEarnings();
        yield return Wait.Seconds(1);
        if (Bonus.isDoingEffect)
        {
            yield return Wait.While(static () => Bonus.isDoingEffect);
            yield return Wait.Seconds(0.5f);
        }
        ZTAnalytics.Send("T2_BonusEnd");
        yield return StartRoutine(ShowStand());
        yield return StartRoutine(FillBar());
        yield return StartRoutine(EndStage());
        yield return StartRoutine(ShowMap());
    }

    protected override void Restore()
    {
        stand?.UpgradeButton!.Clicked -= FirstUpgradeStore;
        stand?.OnCloseStore -= FirstUpgradeStore;
        Hud.Map.Clicked -= HoldMap;
        mapPopup?.OnNextStage -= TakeNextStage;
    }

    private IEnumerator<Wait> ShowStand()
    {
        var store = stand = FirstStand;
        yield return Lead(() => Stores.CurrentStorePanel == store, () => OutsideBonus(new Hint(store.iconObj!, Hand: Select)));
        var sign = store.UpgradeButton!;
        sign.Clicked += FirstUpgradeStore;
        // Whoever taps elsewhere has read the card too.
        store.OnCloseStore += FirstUpgradeStore;
        // Without shade, which would lie over the stand's card.
        yield return Lead(() => hasSeenStand, () => OutsideBonus(new Hint(sign.Object, Hand: Select, Shade: false)));
        Stores.CloseStores();
        ZTAnalytics.Send("T2_FirstUpgrade");
    }

    private void FirstUpgradeStore() => hasSeenStand = true;

    private IEnumerator<Wait> FillBar()
    {
        if (Stores.StageProgress < 1) Hud.InfoNoteController.Tell("Tutorial_Concert_Progress", PopUpInfoController.TypeInfo.Concert, NoteSeconds);
        yield return Lead(static () => Stores.StageProgress >= 0.5f, ToNextUpgrade);
        ZTAnalytics.Send("T2_FirstStarStore");
        yield return Lead(static () => Stores.StageProgress >= 1, ToNextUpgrade);
        while (ClosedBox is { } box)
        {
            var lastChance = Time.Now + Patience;
            yield return Lead(() => box.IsOpened || Time.Now > lastChance, ToNextUpgrade);
            // The show does not end with a present still wrapped.
            box.GetTap();
        }
        yield return Wait.Seconds(Applause);
    }

    /// <summary>A stand's card or the name of what was just bought may lie over what comes next. They are read first, and go by themselves.</summary>
    private static Hint? ToNextUpgrade()
    {
        if (Stores.CurrentStorePanel is not null || Scenes.Find<UpgradeFeedback>() is not null) return InHall(null);
        return OutsideBonus(ClosedBox is { } box ? new Hint(box.boxes[0], Hand: Select, Shade: false) : Stores.StageProgress < 1 ? ToPurchase() : null);
    }

    private IEnumerator<Wait> EndStage()
    {
        Stores.CompleteStage();
        ComplateStage_Popup? popup = null;
        yield return Lead(() => (popup = Zevra.PopUp!.Top as ComplateStage_Popup) is not null, static () => InHall(null));
        Stores.CloseStores();
        // Fans resent the end of a show and go. These stay, and the popup says that they are cheering.
        foreach (var place in Stage.Fans) place.CurrentFan?.ChangeState(IdleFanController.FanState.Happy);
        yield return Lead(() => Zevra.PopUp!.Top != popup, () => popup!.animating ? null : new Hint(popup.AcceptButton.Object, Hand: Select));
        ZTAnalytics.Send("T2_StageCompleteButton");
    }

    /// <summary>Ends with the tap on a venue.</summary>
    private IEnumerator<Wait> ShowMap()
    {
        Hud.Map.Object.Active = true;
        Hud.Map.Clicked += HoldMap;
        yield return Lead(() => Finished, ToNextStage);
    }

    private void HoldMap()
    {
        if (Zevra.PopUp!.Top is not MapPopup map) return;
        if (mapPopup is null) ZTAnalytics.Send("T2_MapButton");
        mapPopup = map;
        map.ScrollRect.Scrolls = false;
        map.Exit.Object.Active = false;
        map.OnNextStage += TakeNextStage;
    }

    private Hint? ToNextStage()
    {
        if (Zevra.PopUp!.Top is not MapPopup map) return InHall(new Hint(Hud.Map.Object, Hand: Select));
        return map is { animating: false, IsMovingScroll: false, NextStage: { } next } ? new Hint(next.Object.Find("Touch")!, Hand: Select) : null;
    }

    private void TakeNextStage()
    {
        ZTAnalytics.Send("T2_NextStage");
        OnFinish();
    }
}
