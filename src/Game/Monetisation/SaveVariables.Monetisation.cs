/*
 * Declares saved values by their kind under "Ads" and holds the string that each call returns;
 * only NextSessionNumber passes a third argument, 1.
 */
namespace Encore.Game;

// What commercials and promotion remember.
public static partial class SaveVariables
{
    public static readonly string VideosOfToday = Record("Ads", "VideosOfToday");
    public static readonly string VideosFinished = Int("Ads", "VideosFinished");
    public static readonly string SpeedUpSeconds = Float("Ads", "SpeedUpSeconds");
    public static readonly string OffersPaid = Text("Ads", "OffersPaid");
    public static readonly string NextSessionNumber = Int("Ads", "NextSessionNumber", 1);
}
