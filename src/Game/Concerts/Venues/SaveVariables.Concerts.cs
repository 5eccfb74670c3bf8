namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string Concerts = Record("Concerts", "Venues");
    public static readonly string ConcertWinnings = Record("Concerts", "Winnings");
    public static readonly string GardenVisited = Bool("Concerts", "GardenVisited");
    public static readonly string ClubVisited = Bool("Concerts", "ClubVisited");
    public static readonly string CurrentConcert = Int("Concerts", "Current");
}
