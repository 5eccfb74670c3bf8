/*
 * Reads and writes what the player has of one currency. The flag variableSelected sends a call
 * either to a saved variable or to an inventory item, and guid says which. The target is looked up
 * anew on each access; just the parsed id is cached. An item that isn't found counts as zero, and
 * writing to a missing target does nothing.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>What something is paid in: a saved number, or an item of the inventory.</summary>
public sealed class NCurrency : IEquatable<NCurrency>
{
    private const string Nothing = "<none>";

    public bool variableSelected;

    /// <summary>Id of the variable or of the item. A variable may also be named as "Currency:Shards".</summary>
    public string guid = "";

    /// <summary>
    /// Cache for GetGuid. Once filled it isn't read from guid again, so guid has to be set before
    /// the first use.
    /// </summary>
    private Guid Nguid;

    public NCurrency()
    {
    }

    public NCurrency(VariableBase? variable)
    {
        variableSelected = variable is not null;
        guid = variable?.idVariable ?? "";
    }

    public NCurrency(InventoryItemData item) => guid = item.uniqueID;

    public bool isVariable => variableSelected;
    public bool isInventoryItem => !variableSelected;
    public string GetGuidString => guid;

    public Guid GetGuid
    {
        get
        {
            // A failed TryParse leaves Nguid empty, so a text such as "Currency:Shards" goes on to
            // the lookup by name, and that variable's id is cached. A failure isn't cached: it is
            // tried and logged again on the next call.
            if (Nguid != Guid.Empty || Guid.TryParse(guid, out Nguid)) return Nguid;
            if (Variable is { } named) return Nguid = named.IdVariable;
            Log.Error($"\"{guid}\" isn't a GUID");
            return Guid.Empty;
        }
    }

    private VariableBase? Variable => variableSelected ? SaveManager.GetPersistentVariableBase(guid) : null;
    private InventoryItemData? Item => variableSelected ? null : InventoryDatabase.GetItemByUniqueID(GetGuid);

    public double GetValue() => variableSelected ? SaveManager.GetPersistentVariable(guid, 0.0) : Item?.GetAmount() ?? 0;

    public void SetValue(double value)
    {
        // The text itself: prices have fractions, whatever kind of number the purse holds.
        if (Variable is { } variable) variable.Value = ValueText.Write(value);
        else Item?.SetAmount(ValueText.Cut(value));
    }

    /// <summary>
    /// Items are counted whole, so the fraction is dropped before adding: 2.7 adds 2 and -2.7 takes
    /// 2. A variable gets the full value.
    /// </summary>
    public void AddValue(double value) => SetValue(GetValue() + (variableSelected ? value : Math.Truncate(value)));

    public string GetName() => variableSelected ? Variable?.NameVariable ?? Nothing : Item?.dataName ?? Nothing;

    public string GetFullName() => variableSelected
        ? Variable?.FullPath ?? Nothing
        : Item is { } item ? $"{item.parentInventory?.dataName}/{item.dataName}" : Nothing;

    public bool Equals(NCurrency? other) => other is not null && other.guid == guid && other.variableSelected == variableSelected;

    public override bool Equals(object? obj) => Equals(obj as NCurrency);

    public override int GetHashCode() => HashCode.Combine(guid, variableSelected);

    /// <summary>Place of this currency itself, not of an equal one.</summary>
    internal static int IndexOf(NCurrency[] currencies, NCurrency currency) => Array.FindLastIndex(currencies, c => ReferenceEquals(c, currency));

    internal static int IndexOf(NCurrency[] currencies, InventoryItemData item) =>
        Array.FindLastIndex(currencies, c => c.isInventoryItem && c.guid == item.uniqueID);

    /// <summary>
    /// Compares ids, not texts, so that a currency given by name is found as well. The last match
    /// wins; -1 means none.
    /// </summary>
    internal static int IndexOf(NCurrency[] currencies, VariableBase variable) =>
        Array.FindLastIndex(currencies, c => c.isVariable && c.GetGuid == variable.IdVariable);
}
