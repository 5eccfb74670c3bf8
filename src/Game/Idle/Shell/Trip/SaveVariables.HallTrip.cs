namespace Encore.Game;

public static partial class SaveVariables
{
    public static readonly string HallVersion = Float("Hall", "Version");
    public static readonly string TourFinaleSeen = Bool("Hall", "TourFinaleSeen");
}
