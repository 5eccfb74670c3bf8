using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// Showing the player what to touch.
public abstract partial class ZTTutorialBlock
{
    // A talk has a hand of its own.
    private Leader Leader => field ??= new(() => tutorialController, () => isTalking);

    /// <inheritdoc cref="Leader.Lead"/>
    protected IEnumerator<Wait> Lead(Func<bool> isReached, Func<Hint?> next) => Leader.Lead(isReached, next);

    /// <inheritdoc cref="Leader.WayOut"/>
    protected static Hint? WayOut() => Leader.WayOut();

    /// <summary>Nobody can be heard below a popup or a reveal, or while somebody else talks.</summary>
    protected IEnumerator<Wait> ClearTheWay() => Lead(static () => !Leader.IsPlayerElsewhere && !IsAnyPopupOpen && RevealShow.Showing == 0, WayOut);
}
