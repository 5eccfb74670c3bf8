using Encore.Engine;

namespace Encore.Game;

/// <summary>Moves a note up beside the counters while it would cover the title of a popup.</summary>
internal sealed class NotePlace : Component
{
    public const float Height = 104, UsualTop = 128;

    /// <summary>So far a title ribbon reaches over its card.</summary>
    private const float Ribbon = 52;

    private const float Widest = 900, AsideTop = 14;

    private NavigationItem? popup;
    private CardPlace? card;
    private bool isAside;

    protected override void OnEnable() => Fit();

    protected override void OnUpdate() => Fit();

    private void Fit()
    {
        var front = Zevra.PopUp?.Top;
        if (front != popup) (popup, card) = (front, front?.Object.GetInChildren<CardPlace>(includeInactive: true));
        var covers = card?.Top - Ribbon < UsualTop + Height;
        if (covers == isAside) return;
        isAside = covers;
        // The note's own place belongs to its animator.
        Object.Parent!.Layout = isAside ? Place.TopRight(24, AsideTop - UsualTop, Widest, UsualTop + Height) : Place.Fill();
    }
}
