using Encore.Engine;
using static Encore.Game.ZiraReduvazo.ConcertData;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

// What there is to collect, and what was.
public abstract partial class ConcertGame
{
    protected ConcertRewards currenMainReward = new();

    /// <summary>What the tappers have to deal out, and what of it no tapper carries yet.</summary>
    private ConcertEarnings totals, left;

    /// <summary>The end panel has shown the winnings; a straggler changes them no more.</summary>
    private bool isCounted;

    public int CoinsReward => totals.Coins;
    public int ShardsReward => totals.Shards;
    public int FameReward => totals.Fame;
    public int CoinsSpawners => Math.Min(MaxSpawners, CoinsReward);
    public int ShardsSpawners => Math.Min(MaxSpawners, ShardsReward);
    public int FameSpawners => Math.Min(MaxSpawners, FameReward);
    public ConcertRewards CurrentMainReward => currenMainReward;

    /// <summary>All that the player has collected.</summary>
    public virtual ConcertEarnings Winnings => new(managerTapper.CoinsCounter, managerTapper.ShardsCounter, managerTapper.FameCounter);

    public int MainRewardCount => Winnings[MainCurrency];

    /// <summary>Whatever is neither coins nor shards counts as fame.</summary>
    protected CurrencyType MainCurrency => currenMainReward.type is CurrencyType.Coins or CurrencyType.Cash ? currenMainReward.type : CurrencyType.Exp;

    public int GetRewardValue(CurrencyType type)
    {
        if (IsTutorial) left = left.With(type, totals[type] - Winnings[type]);
        var value = Math.Clamp(Share(totals[type]), 0, Math.Max(left[type], 0));
        left = left.Plus(type, -value);
        Log.Info($"A new tapper is worth {value}");
        return value;
    }

    public virtual void GetRewards()
    {
        if (isCounted) return;
        var won = Winnings;
        Concerts.SetCoinReward(won.Coins);
        Concerts.SetShardsReward(won.Shards);
        Concerts.SetFameReward(won.Fame);
    }

    public virtual void SetNewReward(int Reward) => Concerts.SetReward(MainCurrency, Reward);

    /// <summary>What one of the tappers or bubbles carries, among which an amount is shared.</summary>
    protected int Share(int amount) => amount <= 0 ? 0 : (int)MathF.Round((float)amount / Math.Min(MaxSpawners, amount));

    /// <summary>A line of the venue's rewards in full, however few idols play, and what they add to it.</summary>
    protected int AmountOf(ConcertRewards line) => IsTutorial && line.type == CurrencyType.Exp
        ? TutorialConcertBlock2.HeartsTutorial
        : line.Amount + ConcertEarnings.OfIdols(line.type, idols.Select(static idol => idol.RiroData));

    /// <summary>All the venue's lines, each with the bonus if that is earned and of its currency.</summary>
    protected ConcertEarnings AllRewards()
    {
        var all = new ConcertEarnings();
        foreach (var line in Venue.concertRewards)
            all = all.With(line.type, AmountOf(line) + (Venue.ConcertSave.hasBonus && Venue.BonusReward.type == line.type ? Venue.BonusReward.Amount : 0));
        return all;
    }

    protected void LetTappersDeal(ConcertEarnings amounts)
    {
        totals = left = amounts;
        managerTapper.TakeTotals();
    }
}
