using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Keeps a note in a free strip of the window: clear of counters, buttons and the task reminder, of who speaks, of what a reveal shows
/// and, where there is room, of a popup's title. The note is as narrow as the strip.
/// </summary>
internal sealed class NotePlace : Component
{
    public const float Height = 104, UsualTop = 128, Narrowest = 680;

    private const float Widest = 900;

    /// <summary>The row of the counters, which is as far down as air at the window's other edges is wide, and what lies just below it.</summary>
    private const float Edge = 24, BelowCounters = 108, Foot = 16;

    /// <summary>The same row where a popup's title may begin right below it.</summary>
    private const float OverTitles = CardPlace.HighestTop - Kit.RibbonOverCard - Height;

    /// <summary>Clear of the task reminder: beside it, or so far down from the usual place.</summary>
    private const float Reminder = TaskAlertScreen.End + 20, BelowReminder = TaskAlertScreen.Foot + 20 - UsualTop;

    /// <summary>How far down a note may cover what stands in the world, with some air.</summary>
    public static float Reach => Height + 12 + (DecorationManager.IsDecorating ? Edge : ByWindow.IsTall ? UsualTop + BelowReminder : UsualTop);

    /// <summary>What a note leaves free at the left, above and at the right.</summary>
    private readonly record struct Strip(float Left, float Top, float Right)
    {
        public float Width => Canvas.WindowSize.X - Left - Right;
        public bool HasRoom => Width >= Narrowest;
    }

    private NavigationItem? popup;
    private CardPlace? card;
    private Strip strip;

    /// <summary>Also once the menu or the reveal has closed: a note does not jump back while it is read.</summary>
    private bool isBesideMenu, isBesideReveal;

    protected override void OnEnable()
    {
        isBesideMenu = isBesideReveal = false;
        Fit();
    }

    protected override void OnUpdate() => Fit();

    private void Fit()
    {
        var front = Zevra.PopUp?.Top;
        if (front != popup) (popup, card) = (front, front?.Object.GetInChildren<CardPlace>(includeInactive: true));
        // In a tall window both begin farther down.
        isBesideMenu |= !ByWindow.IsTall && ZTGameManager.Instance?.mainHudController is { IsDockClaimed: true };
        isBesideReveal |= !ByWindow.IsTall && RevealShow.Showing > 0;
        var free = FindStrip();
        Object.Get<Row>()!.Largest = new(Math.Min(Widest, free.Width), Height);
        if (free == strip) return;
        strip = free;
        // The note's own place belongs to its animator.
        Object.Parent!.Layout = Place.Fill(strip.Left, strip.Top - UsualTop, strip.Right);
    }

    private Strip FindStrip()
    {
        if (popup is DecorationPopup { drawer: { } drawer })
        {
            var isAbove = (Canvas.WindowSize.Y - drawer.Size.Y) / 2 > Edge + Height + DecorationScreen.CrossOverEdge + Edge;
            return new(isAbove ? Edge : drawer.Size.X + DecorationScreen.CrossOverEdge + Edge, Edge, Edge);
        }
        // The HUD is away, or waits.
        if (isBesideReveal || SayDialog.ActiveSayDialog is { Object.ActiveInHierarchy: true }) return new(Canvas.WindowSize.X - Widest - Edge, Edge, Edge);
        if (popup is not null && !(card?.Top - Kit.RibbonOverCard >= UsualTop + Height))
        {
            if (new Strip(AcademyHud.CountersEnd + Edge, OverTitles, Edge) is { HasRoom: true } row) return row;
            // Below the card of a tall window there is room, in others only over its title.
            return new(0, ByWindow.IsTall ? Canvas.WindowSize.Y - Height - Foot : BelowCounters, 0);
        }
        // The view leaves this row free for it.
        if (isBesideMenu) return new(Reminder, UsualTop, Edge);
        if (popup is not null || !ZTTutorialController.Finished) return new(0, UsualTop, 0);
        return new Strip(Reminder, UsualTop, Reminder) is { HasRoom: true } middle ? middle : new(0, UsualTop + BelowReminder, 0);
    }
}
