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

    public event Action? onLevelUp;

    public int Coins { get; set; }
    public int Cash { get; set; }
    public int Seasons { get; set; }
    public int Experience { get; set; }
    public int Fame { get; set; }

    public VariableBase CoinsBase => throw new NotImplementedException();
    public VariableBase CashBase => throw new NotImplementedException();
    public VariableBase SeasonBase => throw new NotImplementedException();
    public VariableBase ExpBase => throw new NotImplementedException();
    public VariableBase FameBase => throw new NotImplementedException();

    public int BalanceOf(CurrencyType type) => type switch
    {
        CurrencyType.Coins => Coins,
        CurrencyType.Cash => Cash,
        CurrencyType.Season => Seasons,
        _ => Experience,
    };

    /// <summary>Experience needed for the next fame level.</summary>
    public int CurrentExpPerFame => GetExpPerFame();

    public int GetExpPerFame() => 0;

    /// <summary>Adds a gain and lets it fly from a place of the world to its counter.</summary>
    public void AddTo(CurrencyType type, int amount, float x, float y, string layerName) => onLevelUp?.Invoke();

    /// <summary>Adds without a flight: pass the negative price.</summary>
    public void SubtractFrom(CurrencyType type, int amount) { }

    public void AddListener(VariableBase.VariableEvent callback, CurrencyUIController? widget) { }

    public void RemoveListener(VariableBase.VariableEvent callback, CurrencyUIController? widget) { }
}
