using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Owns the hall's coins and gems. They never mix with the academy's money.</summary>
public class CurrencyController : Component
{
    public enum CurrencyType
    {
        Coins = 0,
        Cash = 1,
        Exp = 2,
    }

    public string coinsVar = SaveVariables.HallCoins;
    public string shardsVar = SaveVariables.HallGems;

    /// <summary>Who shows the purse. Gains fly to the first that shows their kind.</summary>
    public readonly List<CurrencyUIController> currentCurrencyUIControllers = [];

    public double Coins
    {
        get => SaveManager.GetPersistentVariable(coinsVar, 0d);
        set => SaveManager.SetPersistentVariable(coinsVar, value);
    }

    /// <summary>The gems.</summary>
    public int Cash
    {
        get => SaveManager.GetPersistentVariable(shardsVar, 0);
        set => SaveManager.SetPersistentVariable(shardsVar, value);
    }

    public string CoinsVar => coinsVar;
    public string ShardsVar => shardsVar;
    public VariableBase CoinsBase => SaveManager.GetPersistentVariableBase(coinsVar)!;
    public VariableBase CashBase => SaveManager.GetPersistentVariableBase(shardsVar)!;

    public void Initialize()
    {
        foreach (var counter in Scenes.FindAll<CurrencyUIController>()) counter.Initialize(this);
    }

    public double BalanceOf(CurrencyType type) => type switch
    {
        CurrencyType.Coins => Coins,
        CurrencyType.Cash => Cash,
        _ => 0,
    };

    /// <summary>Adds a gain and lets it fly from a place of the world to its counter.</summary>
    public void AddTo(CurrencyType type, double amount, float x, float y, string layerName) =>
        AddFrom(Camera.Main is { } view ? view.WorldToScreen(new Vector3(x, y, 0)) : default, type, amount, layerName);

    /// <summary>Adds a gain and lets it fly from the middle of an object, in the world or on a screen, to its counter.</summary>
    public void AddTo(CurrencyType type, double amount, SceneObject from, string layerName) =>
        AddFrom(ScreenPoints.MiddleOf(from), type, amount, layerName);

    /// <summary>For a counter, which hears of both kinds.</summary>
    public void AddListener(VariableBase.VariableEvent action, CurrencyUIController counter)
    {
        currentCurrencyUIControllers.Add(counter);
        AddListener(action);
        AddCashListener(action);
    }

    public void RemoveListener(VariableBase.VariableEvent action, CurrencyUIController counter)
    {
        currentCurrencyUIControllers.Remove(counter);
        RemoveListener(action);
        RemoveCashListener(action);
    }

    /// <summary>Coins only. The variables outlive the hall: whoever listens must stop.</summary>
    public void AddListener(VariableBase.VariableEvent action) => CoinsBase.ChangeVariableEvent += action;

    public void RemoveListener(VariableBase.VariableEvent action) => CoinsBase.ChangeVariableEvent -= action;

    public void AddCashListener(VariableBase.VariableEvent action) => CashBase.ChangeVariableEvent += action;

    public void RemoveCashListener(VariableBase.VariableEvent action) => CashBase.ChangeVariableEvent -= action;

    private void AddFrom(Vector2 pixel, CurrencyType type, double amount, string layerName)
    {
        if (type == CurrencyType.Coins) Coins += amount;
        if (type == CurrencyType.Cash) Cash += (int)amount;
        if (Zevra.ParticleController is not { } flights || TargetOf(type) is not { } target)
        {
            Log.Info("Falta CurrencyUIController");
            return;
        }
        flights.FlyGain(amount, Kit.IconPicture(type == CurrencyType.Cash ? HallMoney.GemIcon : HallMoney.CoinIcon), pixel, target, layerName);
    }

    private SceneObject? TargetOf(CurrencyType type)
    {
        foreach (var counter in currentCurrencyUIControllers)
            if (counter.TargetOf(type) is { } target) return target;
        return null;
    }
}
