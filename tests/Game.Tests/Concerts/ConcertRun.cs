using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game.Tests;

/// <summary>The academy's managers with a HUD, and a venue of three places that pays 100 coins.</summary>
public abstract class ConcertRun : AcademyRun
{
    protected ConcertRun()
    {
        Game.sessionManager = new SessionManager();
        Scenes.Current.Add(AcademyHud.Declare(out var hud));
        Game.mainHudController = hud;
        Concerts.concertDatas = [Venue];
        Host.Run(0.1f);
    }

    protected ConcertManager Concerts => Game.concertManager!;

    protected ConcertData Venue { get; } = new()
    {
        ID = "Square",
        isUnlocked = true,
        concerType = ConcertData.ConcerType.Event,
        maxIdols = 3,
        MaxLevelRequired = 20,
        concertDuration = 2,
        concertRewards = [Line(CurrencyType.Coins, 100)],
    };

    protected ConcertSaveData Save => Venue.ConcertSave;

    protected static ConcertData.ConcertRewards Line(CurrencyType type, int amount) => new() { type = type, Amount = amount };

    /// <summary>Sends idols to the venue and lets their concert end.</summary>
    protected RiroData[] Play(ConcertData venue, params string[] names)
    {
        var idols = names.Select(Own).ToArray();
        Concerts.LoadEvent(venue, idols, null);
        Host.LocalNow = venue.ConcertSave.ConcertDate;
        return idols;
    }
}
