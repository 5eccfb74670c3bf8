using Encore.Engine;

namespace Encore.Game;

/// <summary>All venues in the order in which players meet them.</summary>
public class ConcertCatalogue : DataAsset
{
    private const string AssetPath = "Concerts/Venues";

    public List<ConcertData> venues = [];

    internal static ConcertManager MakeManager()
    {
        var venues = Assets.Load<ConcertCatalogue>(AssetPath).venues;
        return new ConcertManager { concertDatas = venues, tutorialConcert = Lessons.Set.tutorialConcert };
    }
}
