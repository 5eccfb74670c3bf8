using System.Numerics;
using static Encore.Game.DadaZererazo.ConcertManager.DropMultiply;
using static Encore.Game.DadaZererazo.GameBalance;

namespace Encore.Game.DadaZererazo;

// What doubles earnings or speed for a while. It ends by the game's clock, with the concert, or with the visit.
public partial class StoresManager
{
    private const string CoinBoost = "AdX2Coins";
    private const float Doubled = 2;

    public readonly List<MultiplierItem> multipliers = [];

    public event Action<MultiplierItem>? onAddMultiplier, onRemoveMultiplier;

    public class MultiplierItem(MultiplierType type, float multiplier)
    {
        private DateTime startTime;

        public MultiplierItem(MultiplierType type, float multiplier, float seconds, DateTime startTime) : this(type, multiplier)
        {
            Duration = TimeSpan.FromSeconds(seconds);
            this.startTime = startTime;
            IsCheckListUpgrade = false;
        }

        public MultiplierType MType => type;
        public float Multiplier { get; private set; } = multiplier;
        public TimeSpan Duration { get; private set; }
        public DateTime StartTime
        {
            get
            {
                SavedDate.Correct(ref startTime, TimeSpan.Zero);
                return startTime;
            }
        }

        /// <summary>It never ends.</summary>
        public bool IsCheckListUpgrade { get; } = true;

        public TimeSpan TimeLeft => StartTime + Duration - NTimeManager.CurrentTime;

        public void AddTime(float seconds) => Duration += TimeSpan.FromSeconds(seconds);

        public void OverrideMultiplier(float value) => Multiplier = value;
    }

    public List<MultiplierItem> Multipliers => multipliers;

    /// <summary>Of several only the first counts.</summary>
    public float MultiplierOf(MultiplierType type)
    {
        foreach (var entry in multipliers)
            if (entry.MType == type) return entry.Multiplier;
        return 1;
    }

    /// <summary>The one of a video, while it runs.</summary>
    public MultiplierItem? BoostOf(MultiplierType type)
    {
        foreach (var entry in multipliers)
            if (!entry.IsCheckListUpgrade && entry.MType == type) return entry;
        return null;
    }

    public void AddConcertMultiplier(MultiplierType type, float multiplier)
    {
        if (multipliers.Find(entry => entry.IsCheckListUpgrade && entry.MType == type) is { } known) known.OverrideMultiplier(multiplier);
        else multipliers.Add(new(type, multiplier));
    }

    /// <summary>Offers a video for double earnings or double speed. A second one makes it longer, never stronger.</summary>
    public void AdMultiplier(MultiplierType type) =>
        HallVideos.Show(this, type == MultiplierType.Earnings ? "AD_Earnings" : "AD_Timer", () => ZTGameManager.AdsController.Begin(() => Double(type)));

    internal void Double(MultiplierType type)
    {
        var seconds = ZTGameManager.AdsController.GetAdDuration(type);
        var boost = BoostOf(type);
        if (boost is null)
        {
            multipliers.Add(boost = new(type, Doubled, seconds, NTimeManager.CurrentTime));
            ZTGameManager.MainHudController.InfoNoteController.Tell("Boost_WhileHere", PopUpInfoController.TypeInfo.Concert);
        }
        else boost.AddTime(seconds);
        if (type == MultiplierType.Earnings)
        {
            ZTGameManager.ParticlesManager.PlayParticleInPos("VFX_x2Coins", new Vector3(0, 4, 0));
            ZTGameManager.ConcertManager.SetMutliplier(CoinBoost, TargetType.Coins, EffectType.Reward, Doubled);
        }
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_SpeedUp");
        onAddMultiplier?.Invoke(boost);
    }

    private void ExpireMultipliers()
    {
        for (var i = 0; i < multipliers.Count; i++)
        {
            var entry = multipliers[i];
            if (entry.IsCheckListUpgrade) continue;
            var timers = ZTGameManager.MainHudController.AdTimerController!;
            if (entry.TimeLeft > TimeSpan.Zero && !ZTGameManager.ConcertManager.IsOver)
            {
                timers.UpdateTimer(entry);
                continue;
            }
            timers.RemoveTimer(entry);
            multipliers.RemoveAt(i--);
            onRemoveMultiplier?.Invoke(entry);
            if (entry.MType == MultiplierType.Earnings) ZTGameManager.ConcertManager.RemoveMultiplier(CoinBoost, EffectType.Reward);
        }
    }
}
