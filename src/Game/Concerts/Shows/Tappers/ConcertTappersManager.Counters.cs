using System.Numerics;
using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

// What the tappers have paid, and the combo.
public partial class ConcertTappersManager
{
    private const int MostFlying = 10, ShardsInGift = 1;
    private const float FlightPause = 0.1f;

    public int giftGoal = 10;

    /// <summary>What is paid flies to them.</summary>
    public Label? coinsDisplay, shardsDisplay, giftsDisplay, fameDisplay;

    /// <summary>Holds all four, for a game without tappers to hide.</summary>
    public SceneObject? counters;

    /// <summary>The combo and its shadow, on a sign that shows while there is one.</summary>
    public Label? comboDisplayA, comboDisplayB;

    /// <summary>A point of the interface that is put over whatever in the world something flies to.</summary>
    public SceneObject? worldTarget;

    private int coinsTotal, shardsTotal, fameTotal, giftCounter;

    /// <summary>How many were popped in a row, with none running out.</summary>
    public int Combo { get; private set; }
    public int CoinsCounter { get; private set; }
    public int ShardsCounter { get; private set; }
    public int FameCounter { get; private set; }
    public bool GiftObtained => giftCounter >= giftGoal;

    /// <summary>Shows what the game has to deal out.</summary>
    public void TakeTotals()
    {
        if (game is not null) (coinsTotal, shardsTotal, fameTotal) = (game.CoinsReward, game.ShardsReward, game.FameReward);
        UpdateRewardDisplays();
    }

    /// <summary>For a currency that the game counts elsewhere. The first bonus of it brings the counter back.</summary>
    public void HideCounter(CurrencyType currency)
    {
        var counter = currency switch
        {
            CurrencyType.Coins => coinsDisplay,
            CurrencyType.Cash => shardsDisplay,
            _ => fameDisplay,
        };
        counter?.Object.Parent!.Active = false;
    }

    public virtual void GiveTapperReward(ConcertTapper tapper, int amount)
    {
        if (game is null) return;
        var from = tapper.Object.ToScreen();
        if (Pay(game, tapper.Type, amount) is not { } target) return;
        Fly(amount, TapperKinds.IconOf(tapper.Type), from, target);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Coin_3");
        game.GetRewards();
        UpdateRewardDisplays();
    }

    public void AddCombo()
    {
        Combo++;
        ShowCombo()?.PunchScale(0.75f, 1);
    }

    public void LoseCombo()
    {
        Combo = 0;
        ShowCombo();
    }

    public void UpdateRewardDisplays()
    {
        coinsDisplay?.Text = Progress(CoinsCounter, coinsTotal);
        shardsDisplay?.Text = Progress(ShardsCounter, shardsTotal);
        fameDisplay?.Text = Progress(FameCounter, fameTotal);
        giftsDisplay?.Text = Numbers.OutOf(giftCounter, giftGoal);

        static string Progress(int count, int total) => total > 0 ? Numbers.OutOf(count, total) : "+" + Numbers.Plain(count);
    }

    /// <summary>Answers who got it, if anybody did.</summary>
    private SceneObject? Pay(IConcertGame concert, ConcertTapperRewards kind, int amount)
    {
        switch (kind)
        {
            case ConcertTapperRewards.Coins:
                CoinsCounter += amount;
                return IconOf(coinsDisplay);
            case ConcertTapperRewards.Shards:
                ShardsCounter += amount;
                return IconOf(shardsDisplay);
            case ConcertTapperRewards.Fame:
                FameCounter += amount;
                return IconOf(fameDisplay);
            case ConcertTapperRewards.GiftProgress:
                var wasOpen = GiftObtained;
                giftCounter += amount;
                if (GiftObtained && !wasOpen) OpenGift();
                return IconOf(giftsDisplay);
            case ConcertTapperRewards.Time:
                if (!concert.ConcertInProgress) return null;
                concert.AddTimeToConcert(amount);
                return IconOf(concert.Timer.text);
            default:
                if (concert.AbilitiesManager.FillPercentageFirts(amount) is not { } button) return null;
                worldTarget?.WorldPosition = OnCanvas(ScreenPoints.MiddleOf(button));
                return worldTarget;
        }
    }

    private void OpenGift()
    {
        ShardsCounter += ShardsInGift;
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Drop_Gem");
        if (giftsDisplay is null || shardsDisplay is null) return;
        giftsDisplay.Object.PunchScale(0.5f, 0.8f);
        Fly(ShardsInGift, TapperKinds.IconOf(ConcertTapperRewards.Shards), ScreenPoints.MiddleOf(giftsDisplay.Object), IconOf(shardsDisplay)!);
    }

    private static void Fly(int amount, Picture icon, Vector2 pixel, SceneObject target)
    {
        // The counter may be a hidden one.
        target.Parent?.Active = true;
        Zevra.ParticleController?.SpawnBunchOnRect(Math.Clamp(amount, 1, MostFlying), OnCanvas(pixel), icon, target, null, FlightPause);
    }

    /// <summary>Beside the number, which stays readable while more flies in.</summary>
    private static SceneObject? IconOf(Label? counter) => counter?.Object.Parent?.Children[0];

    private static Vector3 OnCanvas(Vector2 pixel) => new(pixel / Canvas.PixelsPerUnit, 0);

    private SceneObject? ShowCombo()
    {
        comboDisplayA?.Text = Numbers.Plain(Combo);
        comboDisplayB?.Text = Numbers.Plain(Combo);
        var sign = comboDisplayA?.Object.Parent;
        sign?.Active = Combo > 0;
        return sign;
    }
}
