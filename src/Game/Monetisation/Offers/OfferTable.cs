/*
 * Reads the offers from the asset Ads/Offers. An offer's progress comes from the game's own
 * counts, and its payment from one text in the save.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The game's own offers. Each is done inside the game, and paid once for a save.</summary>
public sealed class OfferTable : DataAsset
{
    public List<Offer> offers = [];

    public enum Goal { Photos, Commercials, Idols }

    public static List<Offer> All => Assets.Load<OfferTable>("Ads/Offers").offers;

    public sealed class Offer
    {
        public Goal goal;
        public int count = 1, shards = 5;
        public string icon = "";

        /// <summary>
        /// Capped at count: 7 photos for an offer of 5 give 5.
        /// </summary>
        public int Progress => Math.Min(count, goal switch
        {
            Goal.Photos => PictureCameraController.GetSystemPicturesDataList().systemPicturesData.Count,
            Goal.Commercials => HouseVideos.Finished,
            _ => ZTGameManager.UserIdolsManager.MyIdols.Count,
        });

        /// <summary>
        /// With photos and idols paid the text is "Photos,Idols,". The goal's name is the key, so
        /// offers with the same goal share one payment.
        /// </summary>
        public bool IsPaid => Paid.Split(',').Contains(goal.ToString());

        private static string Paid => SaveManager.GetPersistentVariable(SaveVariables.OffersPaid, "") ?? "";

        public void MarkPaid() => SaveManager.SetPersistentVariable(SaveVariables.OffersPaid, $"{Paid}{goal},");
    }
}
