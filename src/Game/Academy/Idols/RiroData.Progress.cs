using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Love, levels and income. These changes save the roster.
public partial class RiroData
{
    private const string WorldLayer = "WorldUI";

    /// <summary>An income so near the next whole number is paid as that number.</summary>
    private const float Snap = 0.05f;
    private const int CoinDecimals = 3, ShardDecimals = 5;

    public void SetCurrentTime(float seconds)
    {
        currentTime = seconds;
        Save();
    }

    public void SetDateBussy(DateTime end, DateTime start)
    {
        StartStationDate = start;
        SetDateBussy(end);
    }

    public void SetDateBussy(DateTime end)
    {
        dateBussyStr = DateText.Write(end);
        Save();
    }

    public void ResetStation()
    {
        coinsleft = shardsleft = fameleft = 0;
        Save();
    }

    public void SavePersonalization(string json)
    {
        personalizatioData = json;
        Save();
    }

    /// <summary>Adds love up to the next level; what is too much is lost.</summary>
    /// <returns>Whether a love level was gained.</returns>
    public bool GiveLove(int value)
    {
        var required = GetLoveRequired();
        var rises = !IsFullyLoved && loveCount + value >= required;
        if (IsFullyLoved)
        {
            Log.Info("Cant add love, is MaxLevel");
        }
        else if (rises)
        {
            Log.Info("GIVE MAX LEVEL SO... LOVE LEVEL UP!");
            loveCount = required;
            GiveLoveUp(1);
        }
        else
        {
            loveCount += value;
            Log.Info($"GIVE LOVE, MY CURRENT LOVE IS {loveCount}");
        }
        Save();
        return rises;
    }

    public void GiveLoveUp(int levels)
    {
        var cap = GetMaxLoveLevel();
        var isBeyond = loveLevel + levels > cap;
        loveLevel = isBeyond ? cap : loveLevel + levels;
        loveCount = 0;
        if (isBeyond) Log.Info("IS MAX LEVEL");
        else if (Entry!.HasStory) ZTGameManager.RequestManager.AddRequestToRiro(id, RequestTypes.Story);
        ZTAnalytics.Send("LoveUp", new() { ["Name"] = Entry!.Name, ["Level"] = loveLevel });
        Save();
    }

    /// <summary>Gains as many levels as points and duplicates allow.</summary>
    public bool TryLevelUp()
    {
        if (!CanLevelUp()) return false;
        while (CanLevelUp())
        {
            Log.Info("CAN LEVEL UP BY DUPS AND TRAINING");
            var row = Stats;
            duplicates = Math.Max(0, duplicates - row.Dups);
            trainingLevel = Math.Max(0, trainingLevel - row.TrainingRequired);
            level++;
        }
        Save();
        return true;
    }

    /// <summary>One training point, earned at a station.</summary>
    public void GiveTraningLv(Vector3 place, bool showReveal)
    {
        // Whoever has risen to the top during the stay has no level left to train for.
        if (showReveal && !IsFullyTrained)
        {
            Log.Info($"TRAINING TARGET LEVEL IS {trainingLevel + 1}");
            Reveal("GiveTrainingBFD", place, 2)?.Get<GiveTrainingBFD>()?.SetLevelChange(this, trainingLevel + 1, GetTrainingPointsRequired());
        }
        trainingLevel++;
        Save();
    }

    /// <summary>Pays the coins of some seconds at a station.</summary>
    public void GiveCoinsStation(int seconds, Vector3 place, bool showReveal)
    {
        var coins = TakeIncome(GetCoins(), ShareOf(GetCoins(), seconds, CoinDecimals), ref coinsleft, CoinDecimals);
        Pay(CurrencyController.CurrencyType.Coins, coins, place, showReveal ? 2 : null);
    }

    public void GiveShardsStation(int seconds, Vector3 place, bool showReveal)
    {
        var share = ShareOf(GetShards(), seconds, ShardDecimals);
        Log.Info("Actual Time " + StaySeconds.ToString(SaveCulture.Instance));
        Log.Info("Shard to give " + share.ToString(SaveCulture.Instance));
        var cash = TakeIncome(GetShards(), share, ref shardsleft, ShardDecimals);
        Pay(CurrencyController.CurrencyType.Cash, cash, place, showReveal ? 2.75f : null);
    }

    private float StaySeconds => (float)(DateBussy - StartStationDate).TotalSeconds;

    /// <summary>What some seconds of the stay are worth. A stay without length has earned nothing.</summary>
    private float ShareOf(int income, int seconds, int decimals) =>
        StaySeconds is > 0 and var period ? (float)Math.Round((double)(income / period * seconds), decimals) : 0;

    /// <summary>The whole part of a share and of what waited; the rest waits for the next time.</summary>
    private static int TakeIncome(int income, float share, ref float left, int decimals)
    {
        left += share;
        var fraction = left % 1;
        if (1 - fraction <= Snap) left = left - fraction + 1;
        var amount = (int)Math.Clamp(MathF.Floor(left), 0, income);
        left = (float)Math.Round((double)(left - amount), decimals);
        return amount;
    }

    private void Pay(CurrencyController.CurrencyType currency, int amount, Vector3 place, float? revealHeight)
    {
        if (amount >= 1)
        {
            ZTGameManager.CurrencyController.AddTo(currency, amount, place.X, place.Y, WorldLayer);
            if (revealHeight is { } height)
                Reveal("GiveCurrencyBFD", place, height)?.Get<GiveCurrencyBFD>()?.SetCurrencyReward(amount, currency, frontUI: false, speed: 1);
        }
        Save();
    }

    private static SceneObject? Reveal(string tag, Vector3 place, float height) =>
        ZTGameManager.ParticlesManager.PlaceBDF(tag, place + new Vector3(0, height, 0), 1);

    private static void Save() => ZTGameManager.UserIdolsManager.SaveProgress();
}
