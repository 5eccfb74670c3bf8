using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// A page of a carousel. Two linked pages take turns: the one that leaves on one side comes back on the other with the next
/// items.
/// </summary>
public abstract class ItemLogPageCore<W, I> : ItemLogPageBase where W : ItemLogWindowCore where I : ItemLogCore
{
    /// <summary>Nearer to the middle than this, a page is the one that is shown.</summary>
    private const float AtRest = 1;

    public ItemLogPageCore<W, I>? LinkedPage;

    /// <summary>Says whether the carousel is meant to go round; the page numbers do so in any case.</summary>
    public bool looped = true;
    public SceneObject? SlotsParent;
    public float horizontalOffset = 3;
    public float positionXOffset = 1000;

    private W? parentWindow;
    private List<I>? _slots;

    public W? ParentWindow => parentWindow;

    public override int TotalSlots => Slots.Count;

    private List<I> Slots => _slots ??= SlotsParent?.GetAllInChildren<I>(includeInactive: true) ?? [];

    public void SetParentWindow(W window) => parentWindow = window;

    protected override void OnFixedUpdate()
    {
        if (Object.Parent?.Parent is not { } middle) return;
        var away = Object.WorldPosition - middle.WorldPosition;
        if (LinkedPage is not null && MathF.Abs(away.X) > horizontalOffset)
        {
            var direction = away.X > 0 ? -1 : 1;
            Object.Position = Object.Position with { X = LinkedPage.Object.Position.X + direction * positionXOffset };
            MoveToPage(direction);
            return;
        }
        if (parentWindow is null || parentWindow.mainPage == CurrentPage || away.AsVector2().Length() >= AtRest) return;
        parentWindow.mainPage = CurrentPage;
        RaisePageChanged(CurrentPage);
        OnPageHasChenged(CurrentPage);
    }

    /// <summary>Takes the page before or after the linked one's.</summary>
    public virtual void MoveToPage(int direction)
    {
        if (LinkedPage is not null) CurrentPage = LinkedPage.CurrentPage + direction;
        DrawItems();
    }

    public void ForceToPage(int direction)
    {
        CurrentPage += direction;
        if (parentWindow is not null) OnPageHasChenged(parentWindow.mainPage);
    }

    public virtual void OnPageHasChenged(int page)
    {
    }

    public virtual void DrawItems()
    {
        var start = CurrentPage * Slots.Count;
        for (var i = 0; i < Slots.Count; i++)
        {
            if (parentWindow is not null && start + i < parentWindow.TotalOrderedItems) Slots[i].Configure(i, start);
            else Slots[i].DisableSlot();
        }
    }
}
