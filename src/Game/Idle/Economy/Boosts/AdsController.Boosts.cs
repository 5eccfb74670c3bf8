using System.Numerics;
using Encore.Engine;
using static Encore.Game.DadaZererazo.GameBalance;

namespace Encore.Game.DadaZererazo;

// What the four offers give.
public partial class AdsController
{
    private const float PlusCoinsSeconds = 300, LessonCrowdSeconds = 15;

    /// <summary>
    /// Seconds that a boost needs of the concert: to be offered, which must not bring less than one that comes too late, and once its
    /// video is over to be felt at all.
    /// </summary>
    private const float WorthAVideo = 60, Felt = 10;

    /// <summary>Seconds that lasting upgrades add to a boost.</summary>
    private readonly Dictionary<(MultiplierType Type, string ID), float> adsDurationMultipliers = [];

    /// <summary>How an offer looks. Its text is a key after "@", or stands as it is.</summary>
    public class AdsIcons
    {
        public AdType type;
        public Picture? icon;
        public string text = "";
    }

    public float MinutsAdDuration => settings.minutesAdDuration;

    /// <summary>
    /// Boosts end with the concert, so that one which lasts as long cannot be made longer. Coins are welcome at any time, as long as
    /// they buy anything.
    /// </summary>
    public static bool IsWorthAVideo(AdType type) =>
        ZTGameManager.AdsController.BringsSomething(type) && (type == AdType.PlusCoins || ZTGameManager.ConcertManager.HasTimeFor(WorthAVideo + SecondsLeft(type)));

    /// <param name="type">A <see cref="MultiplierType"/>: 0 doubles the speed, 1 the coins.</param>
    public void TapAdMultiplier(int type) => ZTGameManager.StoresManager.AdMultiplier((MultiplierType)type);

    public void AdGiveCoins(AdPlusCoinsButton button) => OfferCoins(button.CoinsValue, button.Object);

    public void TapAdFans()
    {
        if (IsLesson)
        {
            ZTGameManager.ConcertManager.SetCrowConcert(LessonCrowdSeconds);
            return;
        }
        HallVideos.Show(this, "AD_Fans", () => Begin(() => ZTGameManager.ConcertManager.SetCrowConcert(settings.MinutsFansDuration * 60)));
    }

    /// <summary>
    /// Begins the boost that a video was watched for. If the concert was quicker, the player gets what it would have brought in a
    /// minute, and no less than the video for coins pays.
    /// </summary>
    internal void Begin(Action boost)
    {
        ForceNextAd();
        if (ZTGameManager.ConcertManager.HasTimeFor(Felt))
        {
            boost();
            return;
        }
        // As much again as a minute of this visit has brought.
        var missed = Math.Round(ZTGameManager.ConcertManager.CoinsTaken / Math.Max(1, ZTGameManager.SessionManager.SessionMinutes));
        GiveCurrencyBFD.PayCoins(Math.Max(missed, CalculatePlusCoins()), default, new(0, 1, 0), 1);
        ZTGameManager.MainHudController.InfoNoteController.TellInstead("Boost_TooLate", PopUpInfoController.TypeInfo.Concert, 4);
    }

    /// <summary>An offer for a fan to carry around. Its coins are those that it shows now, whenever it is taken.</summary>
    public AdsIcons GetAdd(AdType type, out Action action)
    {
        var look = settings.LookOf(type);
        var coins = CalculatePlusCoins();
        action = type switch
        {
            AdType.DoubleCoins => () => TapAdMultiplier((int)MultiplierType.Earnings),
            AdType.DoubleTime => () => TapAdMultiplier((int)MultiplierType.Timer),
            AdType.PlusCoins => () => OfferCoins(coins, ZTGameManager.MainHudController.AdPlusCoins!.Object),
            _ => TapAdFans,
        };
        return type == AdType.PlusCoins ? new() { type = type, icon = look.icon, text = $"+{coins}" } : look;
    }

    /// <summary>The coins that the venue's concert pays at home; where it pays none, five minutes of the stands' earnings.</summary>
    public double CalculatePlusCoins() =>
        ZTGameManager.ConcertManager.StageController.ConcertData.concertRewards
            .Find(static reward => reward.type == ZiraReduvazo.CurrencyController.CurrencyType.Coins)?.Amount
        ?? Math.Round(ZTGameManager.StoresManager.EarningsIn(PlusCoinsSeconds) * settings.PlusCoinsMultiplier);

    /// <summary>In seconds.</summary>
    public float GetAdDuration(MultiplierType type) =>
        MinutsAdDuration * 60 + adsDurationMultipliers.Where(extra => extra.Key.Type == type).Sum(static extra => extra.Value);

    public void AdExtraDuration(MultiplierType type, float seconds, string ID) => adsDurationMultipliers[(type, ID)] = seconds;

    public void RemoveAdExtraDuration(MultiplierType type, string ID) => adsDurationMultipliers.Remove((type, ID));

    /// <summary>A boost has ended.</summary>
    public void DisableAdMultiplier(MultiplierType type)
    {
        if (type == MultiplierType.Earnings) ZTGameManager.ParticlesManager.StopParticle("VFX_x2Coins");
    }

    /// <summary>Fans who are served throw hearts too, and those lead to gems.</summary>
    private bool BringsSomething(AdType type) => needsCoins || (needsGems && type is AdType.DoubleTime or AdType.CrowdFans);

    /// <summary>Of a boost that runs.</summary>
    private static double SecondsLeft(AdType type) => type == AdType.CrowdFans
        ? ZTGameManager.ConcertManager.CrowdSeconds
        : ZTGameManager.StoresManager.BoostOf(type == AdType.DoubleCoins ? MultiplierType.Earnings : MultiplierType.Timer)?.TimeLeft.TotalSeconds ?? 0;

    private void OfferCoins(double coins, SceneObject button)
    {
        if (IsLesson) Give();
        else HallVideos.Show(this, "AD_Coins", Give);

        void Give()
        {
            ForceNextAd();
            // Beside the button: over it lies the edge of the window.
            var place = HallView.Behind(button);
            GiveCurrencyBFD.PayCoins(coins, place, place - new Vector3(3, 0, 0), 1);
        }
    }
}
