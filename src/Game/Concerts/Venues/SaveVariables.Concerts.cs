namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string Concerts = Record("Concerts", "Venues");
    public static readonly string ConcertFame = Int("Concerts", "Fame");
    public static readonly string CurrentConcert = Int("Concerts", "Current");
}
