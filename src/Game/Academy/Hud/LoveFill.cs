using Encore.Engine;
using static Encore.Game.ZiraReduvazo.CurrencyController;

namespace Encore.Game;

/// <summary>The bar that a concert fills with its reward, and that pays it out in the end.</summary>
public class LoveFill : Component
{
    private const string FlightLayer = "WorldUI";

    public Label? textReward;
    public Image? FillProgress, rawFill;
    public Image[] Icons = [], FillImg = [];
    public float durationFill = 0.4f, durationEmpty = 1;

    /// <summary>Picture and at least three colours of each currency.</summary>
    public Picture? CoinSprite, ShardSprite, HeartSprite;
    public Color[] coinColors = [], shardColors = [], heartColors = [];

    public int TotalReward, rewardCount;
    public CurrencyType type;

    private Routine? filling;

    public void Init(int maxReward, int currentReward, CurrencyType type)
    {
        Object.Active = true;
        filling?.Stop();
        (rewardCount, TotalReward, this.type) = (currentReward, maxReward, type);
        Show(Share(currentReward), currentReward);
        switch (type)
        {
            case CurrencyType.Coins:
                SetLook(CoinSprite, coinColors);
                break;
            case CurrencyType.Cash:
                SetLook(ShardSprite, shardColors);
                break;
            case CurrencyType.Exp:
                SetLook(HeartSprite, heartColors);
                break;
        }
    }

    public void SetReward(int reward)
    {
        filling?.Stop();
        filling = StartRoutine(Fill(rewardCount, reward));
        rewardCount = reward;
    }

    /// <summary>Pays the reward out while the bar empties, and hides it.</summary>
    public void GetFameAnimation() => StartRoutine(PayOut());

    private IEnumerator<Wait> Fill(int from, int to)
    {
        yield return Wait.EndOfFrame;
        for (var t = 0f; t < durationFill; t += Time.Delta)
        {
            var share = Math.Clamp(t / durationFill, 0, 1);
            Show(Share(from) + (Share(to) - Share(from)) * share, from + (int)MathF.Ceiling(share * (to - from)));
            yield return Wait.NextFrame;
        }
        Show(Share(to), to);
    }

    private IEnumerator<Wait> PayOut()
    {
        yield return Wait.Seconds(1);
        ZTGameManager.CurrencyController.AddTo(type, TotalReward, Object, FlightLayer);
        for (var t = 0f; t < durationEmpty; t += Time.Delta)
        {
            var share = Math.Clamp(t / durationEmpty, 0, 1);
            Show(1 - share, rewardCount - (int)MathF.Ceiling(share * TotalReward));
            yield return Wait.NextFrame;
        }
        Show(0, rewardCount);
        if (!ZTTutorialController.ConcertFinished) TutorialManager.Finish(TutorialKeys.Concert);
        Object.Active = false;
    }

    private float Share(int reward) => TotalReward > 0 ? (float)reward / TotalReward : 0;

    private void Show(float fill, int reward)
    {
        FillProgress?.FillAmount = fill;
        textReward?.Text = Numbers.OutOf(reward, TotalReward);
    }

    private void SetLook(Picture? icon, Color[] colors)
    {
        foreach (var image in Icons) image.Picture = icon;
        for (var i = 0; i < Math.Min(FillImg.Length, colors.Length); i++) FillImg[i].Tint = colors[i];
        if (rawFill is not null && colors.Length > 2) rawFill.Tint = colors[2];
    }
}
