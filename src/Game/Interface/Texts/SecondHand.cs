namespace Encore.Game;

/// <summary>Tells when another second has begun, so that a label changes only then.</summary>
internal struct SecondHand
{
    private long? shown;

    public bool Moves(TimeSpan left)
    {
        var second = (long)left.TotalSeconds;
        if (shown == second) return false;
        shown = second;
        return true;
    }
}
