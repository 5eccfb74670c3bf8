using Encore.Engine;

namespace Encore.Game;

/// <summary>The saved state of one inventory item, kept as a small record in a variable of its own.</summary>
public sealed class InventoryItemStoredData(InventoryItemData itemData)
{
    public const string SmVariableCollection = "InventoryStoredData";

    private StoredValues? values;
    private string? variableId;

    /// <summary>What is saved, in this order. Each property writes the record at once.</summary>
    public sealed class StoredValues
    {
        public int amount;

        /// <summary>When an amount was first written; "" until then.</summary>
        public string firstUnlockDate = "";
        public bool isRecentlyUnlock;

        private InventoryItemData? itemData;

        public int Amount
        {
            get => amount;
            set => Store(ref amount, value);
        }

        public string FirstUnlockDate
        {
            get => firstUnlockDate;
            set => Store(ref firstUnlockDate, value);
        }

        public bool IsRecentlyUnlock
        {
            get => isRecentlyUnlock;
            set => Store(ref isRecentlyUnlock, value);
        }

        public void Initialize(InventoryItemData itemData) => this.itemData = itemData;

        private void Store<T>(ref T member, T value)
        {
            member = value;
            itemData?.StoredData.WriteData();
        }
    }

    /// <summary>Read from the save on first use.</summary>
    public StoredValues Values
    {
        get
        {
            if (values is null) ReadData();
            return values!;
        }
    }

    public string StoredJsonSmVariableName => "InventoryItemStoredData_" + itemData.id;

    public string StoredJsonSmVariableID => variableId ??= SaveVariables.IdOf(SmVariableCollection, StoredJsonSmVariableName);

    public void Initialize() => ReadData();

    /// <summary>Takes the saved record over, whatever is in memory. An amount from an old save is carried over once.</summary>
    public void ReadData()
    {
        values = PlainRecord.Read<StoredValues>(SaveManager.GetPersistentVariable<string>(StoredJsonSmVariableID));
        values.Initialize(itemData);
        if (itemData.OldGetAmount() is not (> 0 and var oldAmount)) return;
        if (values.amount == 0) values.Amount = oldAmount;
        itemData.OldSetAmount(0);
    }

    public void WriteData()
    {
        if (values is not null) SaveManager.SetPersistentVariable(StoredJsonSmVariableID, PlainRecord.Write(values));
    }

    /// <summary>Has the record read anew at its next use.</summary>
    internal void Forget() => values = null;

    /// <summary>The variable that the save catalogue needs for the item, and the one in which old saves kept its amount, if any did.</summary>
    public VariableRev GetStoredDataSMVariableForReview(out VariableRev? oldAmount)
    {
        oldAmount = Guid.TryParse(itemData.amountSmVariableID, out var oldId) && itemData.parentInventory is { dataName: var inventory }
            ? new($"{inventory}_{itemData.dataName}", "0", PersistentTypeData.TypeData.Int, inventory, itemData.description, oldId)
            : null;
        return new(StoredJsonSmVariableName, "{}", PersistentTypeData.TypeData.String, SmVariableCollection, "", Guid.Parse(StoredJsonSmVariableID));
    }
}
