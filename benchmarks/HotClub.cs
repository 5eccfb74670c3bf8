using Encore.Engine;
using Encore.Game;
using Encore.Game.ZiraReduvazo;

namespace Encore.Benchmarks;

/// <summary>The club at its fullest: five idols, every fan, an over-full meter, and tappers that come and go.</summary>
internal static class HotClub
{
    /// <summary>Longer than any measurement.</summary>
    private const float Forever = 1e5f;

    public static void Enter(HeadlessHost host)
    {
        Household.MoveIn(host);
        var concerts = ZTGameManager.ConcertManager;
        ZTGameManager.CurrencyController.Fame = 10;
        host.Run(1);
        Household.CloseAll(() => host.Run(1));
        concerts.RiroOrders = [.. ZTGameManager.UserIdolsManager.MyIdols.TakeLast(5).Select(static idol => idol.Entry)];
        concerts.LoadShow(concerts.ConcertDatas.Single(static venue => venue.scene == ClubScene.Name));
        host.Run(5);
        var club = ConcertMinigameManagerV2.Instance!;
        club.secondsToEmpty = (int)Forever;
        club.AddTimeToConcert(Forever);
        club.FillHeatMetter(2, club.Idols[0].RiroData.id);
        host.Run(10);
    }
}
