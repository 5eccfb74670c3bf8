namespace Encore.Game;

// What commercials and promotion remember.
public static partial class SaveVariables
{
    public static readonly string VideosOfToday = Record("Ads", "VideosOfToday");
}
