using static Encore.Game.DadaZererazo.ConcertManager.DropMultiply;

namespace Encore.Game.DadaZererazo;

/// <summary>An upgrade that holds in every venue, for good. It is bought step by step; its price rises with each level of steps.</summary>
public abstract class PermanentUpgradeBaseData : UpgradeBaseData
{
    /// <summary>Names its entry of the saved record.</summary>
    public string id = "";
    public double initalCost, coefficient = 1;
    public CurrencyController.CurrencyType currencyType;

    /// <summary>What one step brings.</summary>
    public double multiplier;
    public int maxlevel, steps;

    private PermanentUpgradesManager.UpgradeData data = new();

    public string ID => id;
    public double InitalCost => initalCost;
    public int MaxLevel => maxlevel;
    public int Steps => steps;
    public int CurrentLevel => data.CurrentLevel;
    public int CurrentStep => data.CurrentStep;
    public double CurrentCost => CheckListController.PriceAt(initalCost, coefficient, CurrentLevel);

    /// <summary>A finished upgrade keeps its full steps, so its last purchase brings a level's worth more.</summary>
    public double CurrentValue => multiplier * (CurrentStep + steps * CurrentLevel);

    public bool IsComplete => CurrentLevel >= maxlevel;
    public bool CostsGems => currencyType == CurrencyController.CurrencyType.Cash;
    public bool CanBuy => !IsComplete && CurrentCost <= ZTGameManager.CurrencyController.BalanceOf(currencyType);

    /// <summary>Hands <see cref="CurrentValue"/> to what it improves.</summary>
    public abstract void UpdateEffect();

    /// <summary>One step more; it has been paid.</summary>
    public virtual void OnBuyUpgrade()
    {
        if (IsComplete) return;
        if (++data.CurrentStep >= steps)
        {
            data.CurrentLevel = Math.Max(data.CurrentLevel + 1, 0);
            if (!IsComplete) data.CurrentStep = 0;
        }
        ZTGameManager.UpgradesManager.SaveProgress();
        UpdateEffect();
    }

    public virtual void SetData(PermanentUpgradesManager.UpgradeData entry)
    {
        data = entry;
        UpdateEffect();
    }
}

/// <summary>Seconds more of a video's double earnings or double speed.</summary>
public class AdDurationUpgrades : PermanentUpgradeBaseData
{
    public GameBalance.MultiplierType type;

    public override void UpdateEffect() => ZTGameManager.AdsController.AdExtraDuration(type, (float)CurrentValue, id);
}

/// <summary>Seconds more of bonus time.</summary>
public class BonuTimeUpgrade : PermanentUpgradeBaseData
{
    public override void UpdateEffect() => ZTGameManager.ConcertManager.SetMutliplier(id, TargetType.BonusTime, EffectType.Time, (float)CurrentValue);
}

/// <summary>Fans walk faster, or ask again sooner.</summary>
public class FanSpeedUpgradable : PermanentUpgradeBaseData
{
    public enum TypeFanEffect
    {
        Speed = 0,
        RequestCooldown = 1,
    }

    public TypeFanEffect typeEffect;

    public override void UpdateEffect()
    {
        if (typeEffect == TypeFanEffect.Speed) ZTGameManager.ConcertManager.SetFanExtraSpeed((float)CurrentValue);
        else ZTGameManager.ConcertManager.SetFanRestCooldown((float)CurrentValue);
    }
}

/// <summary>Raises the least chance of a coin or a heart.</summary>
public class MinDropUpgrade : PermanentUpgradeBaseData
{
    public RewardType type;

    public override void UpdateEffect() => ZTGameManager.ConcertManager.SetMinChance(type, (int)MathF.Round((float)CurrentValue));
}
