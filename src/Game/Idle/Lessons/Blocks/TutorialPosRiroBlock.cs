/*
 * Unlocks the stands that cost nothing, then leads the player until somebody is on stage. Next
 * picks the hint from what is open: the slot while there is no tray with cards, then a drag from
 * the first card to that slot.
 */
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.ZTTutorialController.HandsType;

namespace Encore.Game.DadaZererazo;

/// <summary>The first stand opens, and the player drags an idol on stage.</summary>
public sealed class TutorialPosRiroBlock : ZTTutorialBlock
{
    private RiroSelectorPopup? riroSelectorPopup;

    /// <summary>
    /// The leftmost place, whatever the order of RiroSlots.
    /// </summary>
    private static RiroConcertSlot Slot => Stage.RiroSlots.MinBy(static place => place.Object.WorldPosition.X)!;

    protected override IEnumerator<Wait> Teach()
    {
        Hud.EnableHUD(false);
        // Props come in boxes.
        foreach (var stand in Stores.Stores.OfType<StoreController>())
            if (stand.Price == 0) stand.Unlock();
        yield return Wait.Seconds(0.5f);
        yield return Lead(static () => IsAnybodyOnStage, Next);
        (Zevra.PopUp!.Top as RiroSelectorPopup)?.CloseSelector();
        ZTAnalytics.Send("T_DropRiro");
    }

    /// <summary>
    /// The tray may be gone by now, or never have been opened.
    /// </summary>
    protected override void Restore() => riroSelectorPopup.OrNone()?.ToggleCloseButton(true);

    private Hint? Next()
    {
        if (Zevra.PopUp!.Top is not RiroSelectorPopup { riroItems: [var card, ..] } tray) return InHall(new Hint(Slot.Object, Hand: Select));
        // Next can run many times for one tray; without this check each run would add another
        // onPointerDown listener.
        if (tray != riroSelectorPopup)
        {
            if (riroSelectorPopup is null) ZTAnalytics.Send("T_SlotRiro");
            riroSelectorPopup = tray;
            tray.ScrollRect.Scrolls = false;
            tray.ToggleCloseButton(false);
            card.onPointerDown += static () => ZTAnalytics.Send("T_DragRiro");
        }
        // No hint while the tray moves or a card is held or flying.
        return tray.animating || !RiroSelectorViewItem.CanDrag ? null : new Hint(card.Object, Hand: Select, Goal: Slot.Object);
    }
}
