/*
 * Lets several catalogue entries be read and edited as if they were one. The constructors read
 * most shared values through Common, which sets the matching multiple_ flag when the entries
 * disagree. The Apply methods go the other way: they write one value into all entries and clear
 * the flag. The entries are the objects that were passed in, not copies, so an edit reaches them
 * at once. The two Base classes keep the current selection behind a static instance.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Several entries of the catalogue, edited as one by the tools of its authors.</summary>
public abstract class MultipleObjects
{
    private readonly List<GenericObject> entries;

    /// <summary>What all entries have in common; nothing where they differ.</summary>
    public bool available, defaultCostCurrency;
    /// <summary>
    /// Null while the entries differ: the keys "a", "a", "b" give null, with multiple_nameKey true.
    /// </summary>
    public string? nameKey, descriptionKey;
    /// <summary>
    /// The first entry's own array, neither copied nor compared with the others: a write into it
    /// changes that entry.
    /// </summary>
    public double[] costAmmounts;
    public List<int> stores = [];

    /// <summary>The entries differ in this.</summary>
    public bool multiple_available, multiple_defaultCostCurrency, multiple_nameKey, multiple_descriptionKey;

    /// <summary>The same for each currency; set by the tools.</summary>
    public bool[] multiple_costAmmounts = [], multiple_costCurrencies = [];

    protected MultipleObjects(IEnumerable<GenericObject> entries)
    {
        // There must be at least one entry: the next line and Common take entries[0], which throws
        // on an empty list.
        this.entries = [.. entries];
        costAmmounts = this.entries[0].costAmmounts;
        available = Common(static entry => entry.available, out multiple_available);
        defaultCostCurrency = Common(static entry => entry.defaultCurrency, out multiple_defaultCostCurrency);
        nameKey = Common(static entry => entry.nameKey, out multiple_nameKey);
        descriptionKey = Common(static entry => entry.descriptionKey, out multiple_descriptionKey);
    }

    public void ApplyAvailableChanges(bool value) => Apply(ref available, ref multiple_available, value, entry => entry.available = value);

    public void ApplyDefaultCostCurrencyChanges(bool value) =>
        Apply(ref defaultCostCurrency, ref multiple_defaultCostCurrency, value, entry => entry.defaultCurrency = value);

    public void ApplyNameKeyChanges(string value) => Apply(ref nameKey, ref multiple_nameKey, value, entry => entry.nameKey = value);

    public void ApplyDescriptionKeyChanges(string value) => Apply(ref descriptionKey, ref multiple_descriptionKey, value, entry => entry.descriptionKey = value);

    /// <summary>
    /// For available, the values true and false give the default, false, with differs true. Look at
    /// the flag first, since false may also be what all entries agree on.
    /// </summary>
    protected T? Common<T>(Func<GenericObject, T> read, out bool differs)
    {
        var first = read(entries[0]);
        differs = entries.Exists(entry => !EqualityComparer<T>.Default.Equals(read(entry), first));
        return differs ? default : first;
    }

    protected void Apply<T>(ref T common, ref bool differs, T value, Action<GenericObject> write)
    {
        (common, differs) = (value, false);
        entries.ForEach(write);
    }
}

public class MultipleServiceObjects(List<ServiceObject> services) : MultipleObjects(services);

public class MultipleProductObjects : MultipleObjects
{
    public bool isRenewable, defaultSellCurrency;
    public double[]? sellAmmounts;

    /// <summary>The inventory that the items belong to; -1: none.</summary>
    public int inventory;
    public bool multiple_isRenewable, multiple_defaultSellCurrency, multiple_sellAmmount, multiple_inventory;
    public bool[] multiple_sellCurrencies = [];

    /// <summary>A product has nothing to sell.</summary>
    public bool hasError;

    public MultipleProductObjects(List<ProductObject> products) : base(products)
    {
        // The casts hold because the constructor takes nothing but products and the private list
        // isn't changed afterwards.
        isRenewable = Common(static entry => ((ProductObject)entry).isRenewable, out multiple_isRenewable);
        defaultSellCurrency = Common(static entry => ((ProductObject)entry).defaultSellCurrency, out multiple_defaultSellCurrency);
        sellAmmounts = Common(static entry => ((ProductObject)entry).sellAmmounts, out multiple_sellAmmount);
        // Unlike Common, this keeps the first product's inventory even if others differ:
        // inventories 2, 2, 5 give 2 with the flag set. Looking up the item may also fill an empty
        // itemGUID from oldID.
        inventory = InventoryOf(products[0]);
        multiple_inventory = products.Exists(product => InventoryOf(product) != inventory);
        hasError = products.Exists(static product => product.GetInventoryItem() is null);
    }

    public void ApplyIsRenewableChanges(bool value) =>
        Apply(ref isRenewable, ref multiple_isRenewable, value, entry => ((ProductObject)entry).isRenewable = value);

    public void ApplyDefaultSellCurrencyChanges(bool value) =>
        Apply(ref defaultSellCurrency, ref multiple_defaultSellCurrency, value, entry => ((ProductObject)entry).defaultSellCurrency = value);

    private static int InventoryOf(ProductObject product) => product.inventoryType?.id ?? -1;
}

/// <summary>Holds what is being edited, where the tools find it.</summary>
public class MultipleProductObjectsBase : DataAsset
{
    /// <summary>
    /// Set by the constructor, so the asset created last is the one found here.
    /// </summary>
    public static MultipleProductObjectsBase? instance;

    [NonSerialized] public MultipleProductObjects? data;

    public MultipleProductObjectsBase() => instance = this;
}

public class MultipleServiceObjectsBase : DataAsset
{
    public static MultipleServiceObjectsBase? instance;

    [NonSerialized] public MultipleServiceObjects? data;

    public MultipleServiceObjectsBase() => instance = this;
}
