using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;

namespace Encore.Benchmarks;

/// <summary>The club at its fullest: five idols, every fan, an over-full meter, and tappers that come and go.</summary>
internal static class HotClub
{
    /// <summary>Longer than any measurement.</summary>
    private const float Forever = 1e5f;

    public static IEnumerable<Wait> Enter()
    {
        foreach (var wait in Household.MoveIn()) yield return wait;
        var concerts = ZTGameManager.ConcertManager;
        ZTGameManager.CurrencyController.Fame = 10;
        yield return Wait.Seconds(1);
        foreach (var wait in Household.CloseAll()) yield return wait;
        concerts.RiroOrders = [.. ZTGameManager.UserIdolsManager.MyIdols.TakeLast(5).Select(static idol => idol.Entry)];
        concerts.LoadShow(concerts.ConcertDatas.Single(static venue => venue.scene == ClubScene.Name));
        yield return Wait.Seconds(5);
        var club = ConcertMinigameManagerV2.Instance!;
        club.secondsToEmpty = (int)Forever;
        club.AddTimeToConcert(Forever);
        club.FillHeatMetter(2, club.Idols[0].RiroData.id);
        yield return Wait.Seconds(10);
    }
}
