using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Moves a note into the upper right corner while it would cover the title of a popup, the speaker of a conversation or the
/// buttons over somebody or a piece, and down while it would cover the task reminder.
/// </summary>
internal sealed class NotePlace : Component
{
    public const float Height = 104, UsualTop = 128;

    /// <summary>Hides map and settings whole.</summary>
    public const float AsideTop = 24;

    /// <summary>So far a title ribbon reaches over its card.</summary>
    private const float Ribbon = 52;

    private const float Widest = 900;

    /// <summary>How far the task reminder reaches into the window, and how far down a note clears it.</summary>
    private const float ReminderWidth = 480, BelowReminder = 124;

    private NavigationItem? popup;
    private CardPlace? card;
    private bool isAside, isBelow;

    /// <summary>Also once the menu has closed: a note does not jump back while it is read.</summary>
    private bool isBesideMenu;

    protected override void OnEnable()
    {
        isBesideMenu = false;
        Fit();
    }

    protected override void OnUpdate() => Fit();

    private void Fit()
    {
        var front = Zevra.PopUp?.Top;
        if (front != popup) (popup, card) = (front, front?.Object.GetInChildren<CardPlace>(includeInactive: true));
        // In a tall window the menu over somebody begins farther down.
        isBesideMenu |= !ByWindow.IsTall && ZTGameManager.Instance?.mainHudController is { IsDockClaimed: true };
        var covers = isBesideMenu || card?.Top - Ribbon < UsualTop + Height || DecorationManager.IsDecorating || SayDialog.ActiveSayDialog is { Object.ActiveInHierarchy: true };
        var crowds = front is null && ZTTutorialController.Finished && Canvas.WindowSize.X < Widest + 2 * ReminderWidth;
        if (covers == isAside && crowds == isBelow) return;
        (isAside, isBelow) = (covers, crowds);
        // The note's own place belongs to its animator.
        Object.Parent!.Layout = isAside ? Place.TopRight(24, AsideTop - UsualTop, Widest, UsualTop + Height) : Place.Fill(0, isBelow ? BelowReminder : 0, 0, 0);
    }
}
