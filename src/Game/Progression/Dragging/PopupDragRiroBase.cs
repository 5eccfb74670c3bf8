using Encore.Engine;

namespace Encore.Game;

/// <summary>A popup in which idols are dragged, or tapped, from a list into places.</summary>
public class PopupDragRiroBase : ModalWithClosePopup
{
    public ScrollView scroll = null!;

    /// <summary>Where the idols' cells go, and the places.</summary>
    public SceneObject idolsParent = null!, slotsParent = null!;
    public Template riroBase = null!, slotBase = null!;

    /// <summary>Both in the order in which they were made.</summary>
    public List<RiroDragIconBase> dragIdols = [];
    public List<RiroDragSlotBase> riroSlots = [];
    public string DropSFX = "SFX_Drop", PlaceSFX = "SFX_Item_Place2";
    private Routine? closingGaps;

    /// <summary>Runs once, when a place next gets or loses an idol.</summary>
    public Action? onPlaceRiro;

    public Button? CloseButton => _closeButton;
    public Button? AcceptButton => _acceptButton;
    public ScrollView Scroll => scroll;
    public SceneObject SlotsParent => slotsParent;
    public IReadOnlyList<RiroDragIconBase> DragIdols => dragIdols;
    public IReadOnlyList<RiroDragSlotBase> RiroSlots => riroSlots;

    public virtual SceneObject IdolsParent => idolsParent;

    /// <summary>A place got or lost an idol.</summary>
    public virtual void UpdateIdolsSlots()
    {
        var placed = onPlaceRiro;
        onPlaceRiro = null;
        placed?.Invoke();
    }

    public virtual void Init(int slotsCount, IReadOnlyList<RiroData> idolsDatas)
    {
        for (var i = 0; i < slotsCount; i++)
        {
            var slot = slotBase.Instantiate<RiroDragSlotBase>(slotsParent);
            slot.Init(this);
            riroSlots.Add(slot);
        }
        foreach (var idol in idolsDatas)
        {
            var icon = riroBase.Instantiate<RiroDragIconBase>(IdolsParent);
            icon.SetRiro(idol.Entry, this);
            dragIdols.Add(icon);
        }
    }

    /// <summary>
    /// An idol has left the list. The others move up when the player turns to something else: until then, whoever taps one after the other
    /// is not to meet one that has just moved. A finger that has left counts as being where it was.
    /// </summary>
    internal void CloseGapsSoon()
    {
        if (closingGaps is not { IsRunning: true }) closingGaps = StartRoutine(CloseGaps());
    }

    private IEnumerator<Wait> CloseGaps()
    {
        yield return Wait.While(() => Input.PointerHeld || ScreenPoints.AreaOf(scroll.Object).Contains(Input.PointerPosition));
        foreach (var slot in riroSlots) slot.CurrentRiro?.CloseGap();
    }

    /// <summary>The first in the list, if possible one who may leave it.</summary>
    internal RiroDragIconBase? NextIdol =>
        dragIdols.Find(static idol => idol is { MySlot: null, IsLocked: false }) ?? dragIdols.Find(static idol => idol.MySlot is null);

    /// <summary>The first place without an idol.</summary>
    public virtual RiroDragSlotBase? GetFreeSlot() => riroSlots.Find(static slot => slot.CurrentRiro is null && slot.Object.ActiveInHierarchy);

    /// <summary>Some place whose idol may leave it, or that has none.</summary>
    public virtual RiroDragSlotBase? GetRandomSlot() =>
        riroSlots.FindAll(static slot => slot.CurrentRiro is not { IsLocked: true } && slot.Object.ActiveInHierarchy) is { Count: > 0 } open ? Chance.Pick(open) : null;
}
