namespace Encore.Game.DadaZererazo;

// What drops are worth and how likely they are. Multipliers add: twice x2 is x3.
public partial class ConcertManager
{
    /// <summary>A least chance is that much above what its upgrade has brought.</summary>
    private const int LeastChance = 5;

    private readonly List<DropMultiply> dropsMultipliers = [];
    private float loveMultiplyChance = 1, coinsMultiplyChance = 1, loveMultiplyReward = 1, coinsMultiplyReward = 1;
    private bool useLoveCurve = true, useCoinsCurve = true;
    private int baseLoveChance, baseCoinsChance, minLoveChance, minCoinsChance;

    /// <summary>One reason why drops are better than usual. There is one for each id and effect.</summary>
    public class DropMultiply
    {
        public TargetType targetType;
        public EffectType type;
        public string id = "";

        /// <summary>A factor, or seconds.</summary>
        public float multiply;

        public enum TargetType
        {
            Coins = 0,
            Shards = 1,
            Love = 2,
            BonusTime = 3,
        }

        public enum EffectType
        {
            Reward = 0,
            Chance = 1,
            Time = 2,
        }
    }

    /// <summary>In percent.</summary>
    public int CurrentCoinsChace => Round(coinsMultiplyChance * Math.Max(useCoinsCurve ? ZTGameManager.SessionManager.CoinsChance : baseCoinsChance, minCoinsChance));
    public int CurrentLoveChace => Round(loveMultiplyChance * Math.Max(useLoveCurve ? ZTGameManager.SessionManager.LoveChance : baseLoveChance, minLoveChance));

    /// <summary>What a drop is worth now.</summary>
    public int CoinsReward => Round(coinsMultiplyReward * coinsReward);
    public int LoveReward => Round(loveMultiplyReward * loveReward);

    /// <summary>What drops have paid in this visit.</summary>
    public double CoinsTaken { get; set; }

    /// <summary>Seconds that drops lie longer, and that bonus time lasts longer.</summary>
    public float ExtraTimeTappers { get; private set; }
    public float ExtraTimeBonusTime { get; private set; }

    /// <summary>An id that has this effect already keeps its target and takes the new value.</summary>
    public void SetMutliplier(string ID, DropMultiply.TargetType dropType, DropMultiply.EffectType multiplyType, float multiply)
    {
        if (Find(ID, multiplyType) is not { } entry) dropsMultipliers.Add(entry = new() { id = ID, targetType = dropType, type = multiplyType });
        entry.multiply = multiply;
        UpdateMultipliers();
    }

    public void RemoveMultiplier(string Id, DropMultiply.EffectType type)
    {
        if (Find(Id, type) is { } entry) dropsMultipliers.Remove(entry);
        UpdateMultipliers();
    }

    public void ClearMultipliers()
    {
        dropsMultipliers.Clear();
        UpdateMultipliers();
    }

    public void UpdateMultipliers()
    {
        loveMultiplyChance = coinsMultiplyChance = loveMultiplyReward = coinsMultiplyReward = 1;
        ExtraTimeTappers = ExtraTimeBonusTime = 0;
        foreach (var entry in dropsMultipliers)
        {
            switch (entry.type, entry.targetType)
            {
                case (DropMultiply.EffectType.Reward, DropMultiply.TargetType.Love): loveMultiplyReward += entry.multiply - 1; break;
                case (DropMultiply.EffectType.Reward, DropMultiply.TargetType.Coins): coinsMultiplyReward += entry.multiply - 1; break;
                case (DropMultiply.EffectType.Chance, DropMultiply.TargetType.Love): loveMultiplyChance += entry.multiply - 1; break;
                case (DropMultiply.EffectType.Chance, DropMultiply.TargetType.Coins): coinsMultiplyChance += entry.multiply - 1; break;
                case (DropMultiply.EffectType.Time, DropMultiply.TargetType.BonusTime): ExtraTimeBonusTime += entry.multiply; break;
                case (DropMultiply.EffectType.Time, _): ExtraTimeTappers += entry.multiply; break;
            }
        }
    }

    public void SetMinChance(RewardType type, int min)
    {
        if (type == RewardType.Coins) minCoinsChance = min + LeastChance;
        else minLoveChance = min + LeastChance;
    }

    /// <summary>A fixed chance in place of the session's curve.</summary>
    public void SetBaseChance(RewardType type, int chance)
    {
        if (type == RewardType.Love) (baseLoveChance, useLoveCurve) = (chance, false);
        if (type == RewardType.Coins) (baseCoinsChance, useCoinsCurve) = (chance, false);
    }

    private static int Round(float value) => (int)MathF.Round(value, MidpointRounding.ToEven);

    // Bonus time asks in every frame.
    private DropMultiply? Find(string id, DropMultiply.EffectType type)
    {
        foreach (var entry in dropsMultipliers)
            if (entry.id == id && entry.type == type) return entry;
        return null;
    }
}
