using System.Numerics;
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Owns coins, premium cash, season points, experience and fame.</summary>
public class CurrencyController : Component
{
    public enum CurrencyType
    {
        Coins = 0,
        Cash = 1,
        Exp = 2,
        Season = 3,
    }

    public string coinsVar = SaveVariables.Coins;
    public string shardsVar = SaveVariables.Shards;
    public string seasonsVar = SaveVariables.Seasons;
    public string expVar = SaveVariables.Experience;
    public string fameVar = SaveVariables.Fame;

    /// <summary>Who shows the purse. A listener without counters is entered as none, and counts all the same.</summary>
    public List<CurrencyUIController?> currentCurrencyUIControllers = [];

    /// <summary>Raised whenever fame is set.</summary>
    public event Action? onLevelUp;

    public int Coins
    {
        get => SaveManager.GetPersistentVariable(coinsVar, 0);
        set => SaveManager.SetPersistentVariable(coinsVar, value);
    }

    public int Cash
    {
        get => SaveManager.GetPersistentVariable(shardsVar, 0);
        set => SaveManager.SetPersistentVariable(shardsVar, value);
    }

    public int Seasons
    {
        get => SaveManager.GetPersistentVariable(seasonsVar, 0);
        set => SaveManager.SetPersistentVariable(seasonsVar, value);
    }

    public int Experience
    {
        get => SaveManager.GetPersistentVariable(expVar, 0);
        set
        {
            Log.Info("Exp gain");
            SaveManager.SetPersistentVariable(expVar, value);
        }
    }

    public int Fame
    {
        get => Math.Max(0, SaveManager.GetPersistentVariable(fameVar, 0));
        set => SaveManager.SetPersistentVariable(fameVar, value);
    }

    public VariableBase CoinsBase => SaveManager.GetPersistentVariableBase(coinsVar)!;
    public VariableBase CashBase => SaveManager.GetPersistentVariableBase(shardsVar)!;
    public VariableBase SeasonBase => SaveManager.GetPersistentVariableBase(seasonsVar)!;
    public VariableBase ExpBase => SaveManager.GetPersistentVariableBase(expVar)!;
    public VariableBase FameBase => SaveManager.GetPersistentVariableBase(fameVar)!;

    /// <summary>Experience needed for the next fame level.</summary>
    public int CurrentExpPerFame => GetExpPerFame();

    protected override void OnCreate() => FameBase.ChangeVariableEvent += RaiseLevelUp;

    protected override void OnDestroy() => FameBase.ChangeVariableEvent -= RaiseLevelUp;

    private void RaiseLevelUp() => onLevelUp?.Invoke();

    public int GetExpPerFame() => AtFame(ZTGameManager.BalanceManager.ExpFame).Exp;

    /// <summary>The row of the player's level. Beyond a table every level is as its last one.</summary>
    internal TRow AtFame<TRow>(KeyedTable<int, TRow> table) => table[Math.Min(Fame, table.Data.Count - 1)];

    public int BalanceOf(CurrencyType type) => type switch
    {
        CurrencyType.Coins => Coins,
        CurrencyType.Cash => Cash,
        CurrencyType.Season => Seasons,
        _ => Experience,
    };

    /// <summary>Adds a gain and lets it fly from a place of the world to its counter.</summary>
    public void AddTo(CurrencyType type, int amount, float x, float y, string layerName) =>
        AddFrom(Camera.Main is { } view ? view.WorldToScreen(new Vector3(x, y, 0)) : default, type, amount, layerName);

    /// <summary>Adds a gain and lets it fly from the middle of an object, in the world or on a screen, to its counter.</summary>
    public void AddTo(CurrencyType type, int amount, SceneObject from, string layerName) =>
        AddFrom(ScreenPoints.MiddleOf(from), type, amount, layerName);

    private void AddFrom(Vector2 pixel, CurrencyType type, int amount, string layerName)
    {
        Add(type, amount);
        Fly(type, amount, pixel, layerName);
    }

    /// <summary>Only the flight of a gain that was added before.</summary>
    internal void Fly(CurrencyType type, int amount, Vector2 pixel, string layerName)
    {
        if (Zevra.ParticleController is not { } flights || TargetOf(type, flights) is not { } target)
        {
            Log.Info("Falta CurrencyUIController");
            return;
        }
        flights.FlyGain(amount, flights.ParticleSprites.ElementAtOrDefault((int)type), pixel, target, layerName);
    }

    public void Spend(CurrencyType type, int price) => SubtractFrom(type, -price);

    /// <summary>Adds, in spite of its name, and without a flight. Prices go through <see cref="Spend"/>.</summary>
    public void SubtractFrom(CurrencyType type, int amount)
    {
        if (type != CurrencyType.Exp) Add(type, amount);
    }

    public void AddListener(VariableBase.VariableEvent callback, CurrencyUIController? widget)
    {
        currentCurrencyUIControllers.Add(widget);
        foreach (var counter in Counters) counter.ChangeVariableEvent += callback;
    }

    public void RemoveListener(VariableBase.VariableEvent callback, CurrencyUIController? widget)
    {
        currentCurrencyUIControllers.Remove(widget);
        foreach (var counter in Counters) counter.ChangeVariableEvent -= callback;
    }

    private VariableBase[] Counters => [CoinsBase, CashBase, SeasonBase, ExpBase];

    internal void Add(CurrencyType type, int amount)
    {
        var sum = (int)Math.Clamp((long)BalanceOf(type) + amount, int.MinValue, int.MaxValue);
        switch (type)
        {
            case CurrencyType.Coins: Coins = sum; break;
            case CurrencyType.Cash: Cash = sum; break;
            case CurrencyType.Exp: Experience = sum; break;
            case CurrencyType.Season: Seasons = sum; break;
        }
    }

    /// <summary>Experience flies even before the purse is shown.</summary>
    private SceneObject? TargetOf(CurrencyType type, ParticleController flights) =>
        type == CurrencyType.Exp || currentCurrencyUIControllers.Count > 0
            ? flights.ParticleTargets.ElementAtOrDefault((int)type).OrNone()
            : null;
}
