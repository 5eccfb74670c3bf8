using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Something the player can own. The kinds of items derive from it and add fields.</summary>
public class InventoryItemData : DataAsset
{
    /// <summary>Unique in the whole database.</summary>
    public int id;

    /// <summary>Number within its inventory.</summary>
    public int localID;
    public string uniqueID = "";
    public string dataName = "";
    public string description = "";
    public Picture? icon;

    /// <summary>The whole-number variable that kept the amount in old saves, or "".</summary>
    public string amountSmVariableID = "";

    /// <summary>Owning nothing reads as <see cref="defaultValue"/>.</summary>
    public bool hasDefaultValue;
    public int defaultValue;
    public bool hasUnlimitedAmount;
    public int topAmount = 1;

    [NonSerialized] public InventoryData? parentInventory;

    [NonSerialized] private readonly InventoryItemStoredData storedData;
    private Guid uniqueGUID;

    public InventoryItemData() => storedData = new InventoryItemStoredData(this);

    /// <summary>Raised with the new amount after every <see cref="SetAmount"/>.</summary>
    public event Action<int>? AmountChanged;

    public InventoryItemStoredData StoredData => storedData;

    public Guid UniqueGUID
    {
        get
        {
            if (uniqueGUID == Guid.Empty) Guid.TryParse(uniqueID, out uniqueGUID);
            return uniqueGUID;
        }
    }

    private int Limit => hasUnlimitedAmount ? int.MaxValue : topAmount;

    public virtual int GetAmount()
    {
        var amount = storedData.Values.amount;
        return amount == 0 && hasDefaultValue ? defaultValue : amount;
    }

    /// <summary>Stores the amount, held between 0 and the limit. The first call also stamps the date.</summary>
    public virtual void SetAmount(int newAmount)
    {
        var values = storedData.Values;
        if (values.firstUnlockDate.Length == 0)
            values.FirstUnlockDate = NTimeManager.CurrentTime.ToString(CultureInfo.InvariantCulture);
        values.Amount = Math.Clamp(newAmount, 0, Limit);
        AmountChanged?.Invoke(values.amount);
    }

    internal void ChangeAmount(int by) => SetAmount((int)Math.Clamp((long)GetAmount() + by, 0, int.MaxValue));

    /// <summary>Changes the limit for this run.</summary>
    /// <param name="newTopAmount">The largest amount.</param>
    /// <param name="hasLimitedAmount">True means NO limit; callers rely on it.</param>
    public virtual void SetTopAmount(int newTopAmount, bool hasLimitedAmount)
    {
        hasUnlimitedAmount = hasLimitedAmount;
        topAmount = newTopAmount;
        storedData.Values.Amount = Math.Clamp(storedData.Values.amount, 0, Limit);
    }

    public virtual string GetFirstUnlockDate() => storedData.Values.firstUnlockDate;

    public virtual void SetFirstUnlockDate(string date) => storedData.Values.FirstUnlockDate = date;

    public virtual bool GetIsRecentlyUnlock() => storedData.Values.isRecentlyUnlock;

    public virtual void SetIsRecentlyUnlock(bool flag) => storedData.Values.IsRecentlyUnlock = flag;

    /// <summary>One more would be of no use to the player, who has as many as can be had.</summary>
    public virtual bool IsComplete => !hasUnlimitedAmount && GetAmount() >= topAmount;

    public virtual bool IsUnlocked() => GetAmount() != 0;

    public virtual bool IsConsumable() => topAmount >= 2 || hasUnlimitedAmount;

    public void InitializeStoredData() => storedData.Initialize();

    public Guid GetStoredDataSMVariableGUID() => Guid.Parse(storedData.StoredJsonSmVariableID);

    public string GetStoredDataSMVariableName() => storedData.StoredJsonSmVariableName;

    public int OldGetAmount() => amountSmVariableID.Length == 0 ? 0 : SaveManager.GetPersistentVariable(amountSmVariableID, 0);

    public void OldSetAmount(int value)
    {
        if (amountSmVariableID.Length > 0) SaveManager.SetPersistentVariable(amountSmVariableID, value);
    }
}
