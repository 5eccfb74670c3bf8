using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>The little "+N" over a place where something was gained.</summary>
public class GiveCurrencyBFD : WorldReveal
{
    /// <summary>Seconds between two ticks of counted love.</summary>
    private const float TickPause = 0.2f;

    /// <summary>Seconds until a sum leaves, and a point of love, which makes way for the idol's thanks.</summary>
    private const float SumStay = 1.6f, LoveStay = 1.1f;

    public required Label textCurrency;
    public required Image IconCurrency;
    public string SFX_count = "SFX_HeartParticle1";

    /// <summary>Shows how near the next love level is.</summary>
    public required SceneObject LoveBar;
    public required ProgressBar LoveFill;
    public required Label LoveText;

    /// <summary>The love level that the idol has, in the heart on the bar.</summary>
    public required Label LoveLevel;

    internal static SceneObject Declare()
    {
        var gain = Kit.Row(10,
            Kit.Text("+0", TextStyles.Reveal with { Size = 92, Outline = Palette.Ink }).Part(out Label amount),
            Kit.Icon("coin", 104).Part(out Image icon)).At(Place.Center(600, 120));
        var bar = Kit.Bar("pink", text: "0").Part(out ProgressBar fill).Part(out Label love).At(Place.Center(330, 40, 0, -96)).With(
            Kit.Icon("heart", 72).At(Place.Left(-40, 72, 72)).With(Kit.Text("", TextStyles.Number with { Size = 30 }).At(Place.Fill(0, 0, 0, 6)).Part(out Label level)));
        fill.FollowTime = 0;
        var reveal = new GiveCurrencyBFD { textCurrency = amount, IconCurrency = icon, LoveBar = bar, LoveFill = fill, LoveText = love, LoveLevel = level };
        return Around("GiveCurrencyBFD", reveal, Kit.Glow().At(Place.Center(GlowSize, GlowSize)), gain, bar);
    }

    public void SetCurrencyReward(int reward, CurrencyController.CurrencyType currency, bool frontUI, float speed)
    {
        Get<Canvas>()!.SortingLayer = frontUI ? "OverUI" : SortingLayers.WorldUI;
        ShowIcon(CurrencyIcons.NameOf(currency), frontUI ? Palette.DeepPink : Palette.Ink);
        LoveBar.Active = false;
        Stay = SumStay;
        Play(reward, speed, (_, share) => textCurrency.Text = Prices.Gain((int)CountGain(reward, share)));
    }

    /// <summary>One more point of love, on the way to the next love level.</summary>
    /// <param name="reward">The love that the idol has now.</param>
    /// <param name="required">The love that the next level needs; with 0 there is none and no bar shows.</param>
    public void SetLoveReward(int reward, int required)
    {
        Get<Canvas>()!.SortingLayer = SortingLayers.WorldUI;
        ShowIcon("heart", Palette.DeepPink);
        textCurrency.Text = Prices.Gain(1);
        LoveBar.Active = required > 0;
        Stay = LoveStay;
        var (last, lastTick) = (0, 0.0);
        Play(reward, 1, (number, share) =>
        {
            LoveText.Text = Numbers.OutOf(number, required);
            LoveFill.Value = share * reward / Math.Max(required, 1);
            if (number <= last || Time.Now - lastTick <= TickPause) return;
            (last, lastTick) = (number, Time.Now);
            Zevra.AudioManager?.PlaySFXByName(SFX_count);
        });
    }

    private void ShowIcon(string icon, Color outline)
    {
        IconCurrency.Picture = Kit.IconPicture(icon);
        textCurrency.Style = textCurrency.Style with { Outline = outline };
    }
}
