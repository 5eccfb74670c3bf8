using static Encore.Game.ZiraReduvazo.ConcertData;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

/// <summary>What a line-up earns. Rewards are written for a full one; each idol adds what it earns anywhere.</summary>
public readonly record struct ConcertEarnings(int Coins, int Shards, int Fame)
{
    /// <summary>What one line of a venue's rewards pays.</summary>
    public static int Of(ConcertData venue, ConcertRewards line, IReadOnlyCollection<RiroData> idols) =>
        (int)Math.Max(1, (float)(idols.Count * line.Amount) / venue.MaxIdols) + OfIdols(line.type, idols);

    /// <summary>The earnings of one concert: of two lines in one currency the later one counts.</summary>
    public static ConcertEarnings Of(ConcertData venue, IReadOnlyCollection<RiroData> idols)
    {
        var earned = new ConcertEarnings();
        foreach (var line in venue.concertRewards) earned = earned.With(line.type, Of(venue, line, idols));
        return earned.WithBonus(venue);
    }

    /// <summary>What the venue itself pays a full line-up.</summary>
    public static ConcertEarnings OfFull(ConcertData venue)
    {
        var earned = new ConcertEarnings();
        foreach (var line in venue.concertRewards) earned = earned.With(line.type, line.Amount);
        return earned;
    }

    public static int OfIdols(CurrencyType currency, IEnumerable<RiroData> idols) => currency switch
    {
        CurrencyType.Coins => idols.Sum(static i => i.GetCoins()),
        CurrencyType.Cash => idols.Sum(static i => i.GetShards()),
        CurrencyType.Exp => idols.Sum(static i => i.GetFame()),
        _ => 0,
    };

    public int this[CurrencyType currency] => currency switch
    {
        CurrencyType.Coins => Coins,
        CurrencyType.Cash => Shards,
        CurrencyType.Exp => Fame,
        _ => 0,
    };

    public ConcertEarnings With(CurrencyType currency, int amount) => currency switch
    {
        CurrencyType.Coins => this with { Coins = amount },
        CurrencyType.Cash => this with { Shards = amount },
        CurrencyType.Exp => this with { Fame = amount },
        _ => this,
    };

    public ConcertEarnings Plus(CurrencyType currency, int amount) => With(currency, this[currency] + amount);

    public ConcertEarnings Plus(ConcertEarnings more) => new(Coins + more.Coins, Shards + more.Shards, Fame + more.Fame);

    /// <summary>Adds the bonus, if the line-up has earned it.</summary>
    public ConcertEarnings WithBonus(ConcertData venue) =>
        venue.ConcertSave.hasBonus ? Plus(venue.BonusReward.type, venue.BonusReward.Amount) : this;
}
