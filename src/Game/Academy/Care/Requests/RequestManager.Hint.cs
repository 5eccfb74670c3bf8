using Encore.Engine;

namespace Encore.Game;

// Whoever has just read that care comes first may have nobody in view who waits for it.
public partial class RequestManager
{
    private const float Quiet = 1;

    private Routine? leading;

    /// <summary>Leads the player to somebody with a wish as soon as nothing else is going on, unless one is in sight by then.</summary>
    internal void ShowWish()
    {
        leading?.Stop();
        leading = StartRoutine(Lead());
    }

    private static IEnumerator<Wait> Lead()
    {
        for (var quiet = 0f; quiet < Quiet; quiet = ZTGameManager.MainHud.IsAtRest ? quiet + Time.Delta : 0) yield return Wait.NextFrame;
        if (WishHint.IsOutOfSight) WishHint.Show();
    }
}
