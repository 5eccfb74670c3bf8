using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The little "+N" over a place of the hall where something was gained. Its numbers can be of any size.</summary>
public class GiveCurrencyBFD : WorldReveal
{
    public const string Tag = "GiveCurrency_BFD";

    /// <summary>Numbers on the way to the sum; the eye follows no more, and many count at once.</summary>
    private const int Steps = 8;

    private static readonly Picture Coin = Kit.IconPicture(HallMoney.CoinIcon), Gem = Kit.IconPicture(HallMoney.GemIcon),
        Heart = Kit.IconPicture("heart"), Fans = Kit.IconPicture("fans");

    private double targetCurrency, shown = -1;

    public required Label TextCurrency { get; init; }
    public required Image IconCurrency { get; init; }

    internal static SceneObject Declare()
    {
        var row = Kit.Row(8,
            Kit.Text("", TextStyles.Reveal with { Size = 64 }).Part(out Label text),
            Kit.Image(Coin, 68, 68).Part(out Image icon)).At(Place.Center(600, 90));
        text.Counts = true;
        return Around(Tag, new GiveCurrencyBFD { TextCurrency = text, IconCurrency = icon, Stay = 1.2f }, row);
    }

    /// <summary>One of the hall's pool, for the caller to fill.</summary>
    public static GiveCurrencyBFD? Show(Vector3 place, float scale) => ZTGameManager.ParticlesManager.PlaceBDF(Tag, place, scale)?.Get<GiveCurrencyBFD>();

    /// <summary>Credits a video's coins, which fly from one place and are counted at another.</summary>
    internal static void PayCoins(double coins, Vector3 from, Vector3 countedAt, float scale)
    {
        var reveal = Show(countedAt, scale);
        reveal?.SetCurrencyReward(coins, RewardType.Coins);
        // In a tall window its place lies under the stage's bar.
        reveal?.Get<Canvas>()!.SortingLayer = "OverUI";
        ZTGameManager.CurrencyController.AddTo(CurrencyController.CurrencyType.Coins, (int)Math.Min(coins, int.MaxValue), from.X, from.Y, SortingLayers.WorldUI);
    }

    public void SetCurrencyReward(double reward, RewardType type)
    {
        switch (type)
        {
            case RewardType.Coins: Dress(Coin, Palette.Ink); break;
            case RewardType.Love: Dress(Heart, Palette.DeepPink); break;
            case RewardType.Shards: Dress(Gem, Palette.Night); break;
        }
        Count(reward);
    }

    public void SetFansFeedback(int Count)
    {
        Dress(Fans, Palette.DeepSky);
        this.Count(Count);
    }

    /// <summary>When the hall is left, the canvas has gone already.</summary>
    protected override void OnDisable() => Get<Canvas>()?.SortingLayer = null;

    private void Dress(Picture icon, Color outline)
    {
        if (IconCurrency.Picture == icon && TextCurrency.Style.Outline == outline) return;
        IconCurrency.Picture = icon;
        TextCurrency.Style = TextCurrency.Style with { Outline = outline };
    }

    private void Count(double target)
    {
        targetCurrency = target;
        Play(0, 1, ShowShare);
    }

    private void ShowShare(int _, float share)
    {
        var number = CountGain(targetCurrency, MathF.Floor(share * Steps) / Steps);
        if (number == shown) return;
        shown = number;
        TextCurrency.Text = "+" + HallMoney.Short(number);
    }
}
