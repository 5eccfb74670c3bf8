using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Tells when the signs over people are to be arranged anew: as soon as something has changed, and once more when whoever sat or lay
/// down has come to rest.
/// </summary>
internal struct SignOrder
{
    private const double SecondsToRest = 1;

    private int arrangedFor;
    private double lookAgain;

    /// <param name="standing">Changes with all that matters, but not with heads that bob.</param>
    public bool IsStale(int standing)
    {
        var hasChanged = standing != arrangedFor;
        if (!hasChanged && (lookAgain == 0 || Time.Now < lookAgain)) return false;
        (arrangedFor, lookAgain) = (standing, hasChanged ? Time.Now + SecondsToRest : 0);
        return true;
    }
}
