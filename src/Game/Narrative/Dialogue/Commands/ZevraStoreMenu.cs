/*
 * Turns a store's products, its services and free options into entries of one menu dialog. On
 * entering, each list is walked in that order; products and services are first checked against the
 * store and the current time, then everything passes through Add, which opens the dialog, fills in
 * the text and attaches the target block. Kinds of options are counted from 1 in the data but from
 * 0 in the dialog, and TemplateOf converts between them. Without a store only the free options are
 * offered.
 */
using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Offers what a store sells, with its prices, and other options beside it.</summary>
public class ZevraStoreMenu : Command
{
    public NStoreObject? Store;
    public string menuTitle = "";
    public MasterList itemIds = new(), servicesIds = new(), genericOptions = new();
    public string selectedDialog = "";
    public bool adBehave;

    /// <summary>The usual kinds of options, counted from 1; 0 is the first one, too.</summary>
    public int genericDialogTemplate, premiumDialogTemplate;

    [NonSerialized]
    public MenuDialog? setMenuDialog;

    /// <summary>Raised after each option that is no product or service.</summary>
    public static event Action? onEnableMultiMenu;

    private IEnumerable<ListContainer> All => itemIds.arrayOptions.Concat(servicesIds.arrayOptions).Concat(genericOptions.arrayOptions);

    public override bool OffersOptions => true;

    /// <summary>
    /// Options whose block cannot be found are dropped here; GetSummary is what reports them.
    /// </summary>
    public override IEnumerable<Block> GetConnectedBlocks() => All.Select(BlockOf).OfType<Block>();

    public override string GetSummary()
    {
        if (Store is null) return "Error: No store selected";
        // The first problem found is the one shown: a missing block, then an unknown product, then
        // an unknown service. An option with no target at all is accepted.
        if (All.FirstOrDefault(o => o.target.Length > 0 && BlockOf(o) is null) is { } lost) return $"Error: There is no block \"{lost.target}\"";
        if (itemIds.arrayOptions.Find(o => !Store.itemIds.Contains(o.itemIds)) is { } unknown)
            return $"Error: The store \"{Store.storeName}\" sells no product {unknown.itemIds}";
        if (servicesIds.arrayOptions.Find(o => !Store.servicesIds.Contains(o.itemIds)) is { } missing)
            return $"Error: The store \"{Store.storeName}\" has no service {missing.itemIds}";
        return $"Store: \"{Store.storeName}\" " + Count(itemIds, "Items") + Count(servicesIds, "Services") + Count(genericOptions, "Generic options");

        static string Count(MasterList list, string name) => list.arrayOptions.Count > 0 ? $"({list.arrayOptions.Count} {name})" : "";
    }

    protected override void OnEnter()
    {
        foreach (var option in itemIds.arrayOptions) OfferProduct(option);
        foreach (var option in servicesIds.arrayOptions) OfferService(option);
        foreach (var option in genericOptions.arrayOptions)
        {
            Add(option, null, "", TemplateOf(option, genericDialogTemplate));
            // Raised even when no dialog was there to take the option.
            onEnableMultiMenu?.Invoke();
        }
        Continue();
    }

    private void OfferProduct(ListContainer option)
    {
        if (Store?.GetProduct(option.itemIds) is not { } product || !Store.IsAvailable(option.itemIds, NTimeManager.CurrentTime, true)) return;
        var item = product.GetInventoryItem();
        // A product without an inventory item counts as owned, as does one whose amount has
        // reached the top: with 3 of 3 it is offered only if showIfUnlocked is set, and then
        // without a price.
        var isOwned = item is null || item.GetAmount() >= item.topAmount;
        if (isOwned && !option.showIfUnlocked) return;

        var template = TemplateOf(option, premiumDialogTemplate);
        // With showIfUnlocked the option's own kind may be overruled: whenever adBehave is off,
        // or, when it is on, once the item is unlocked.
        if (option.showIfUnlocked && !adBehave) template = genericDialogTemplate;
        else if (option.showIfUnlocked && (item?.IsUnlocked() ?? false)) template = genericDialogTemplate - 1;
        Add(option, product, isOwned ? "" : PriceOf(option, isItem: true), template);
    }

    private void OfferService(ListContainer option)
    {
        if (Store?.GetService(option.itemIds) is not { } service || !Store.IsAvailable(option.itemIds, NTimeManager.CurrentTime, false)) return;
        Add(option, service, PriceOf(option, isItem: false), TemplateOf(option, premiumDialogTemplate));
    }

    private void Add(ListContainer option, GenericObject? sold, string price, int template)
    {
        if (MenuDialogs.Open(setMenuDialog, selectedDialog, menuTitle, Flowchart) is not { } dialog) return;
        // Variables go first, so one may bring in "<Name>" itself, while variable marks inside a
        // product's name are not filled in here. A free option has nothing sold, so its own text
        // takes the place of the marks.
        var text = SubstituteText.SubstituteVariables(option.text, Flowchart)
            .Replace("<Name>", Localized(sold?.nameKey ?? option.text), StringComparison.Ordinal)
            .Replace("<Description>", Localized(sold?.descriptionKey ?? option.text), StringComparison.Ordinal);
        var block = BlockOf(option);
        // An option without a block can never count as visited.
        var isHidden = (option.hideIfVisited && block is { ExecutionCount: > 0 }) || option.hideThisOption.Value;
        // Dialogs differ in their kinds of options: the menu takes the nearest one that there is.
        var isShown = dialog.AddOption(text + price, option.interactable.Value, isHidden, block, template, ParentBlock);
        // The last button belongs to this option only if it was really shown, so isShown has to be
        // tested first.
        if (isShown && sold is { defaultCurrency: false } && dialog.Buttons[^1] is MenuDialogButton { Currency: { } currency })
            currency.Picture = CurrencyIcons.Of(CurrencyController.CurrencyType.Cash);
    }

    /// <summary>
    /// A block set directly wins over one looked up by name.
    /// </summary>
    private Block? BlockOf(ListContainer option) => option.block ?? Flowchart.FindBlock(option.target);

    /// <summary>
    /// An option's 3 becomes 2; with 0 the usual kind counts, so a usual 2 becomes 1. A usual 0
    /// would give -1 and is raised to 0.
    /// </summary>
    private static int TemplateOf(ListContainer option, int usual) => Math.Max(0, (option.dialogTemplate >= 1 ? option.dialogTemplate : usual) - 1);

    /// <summary>
    /// Several prices are joined, each without decimals: 100 and 5 give "&lt;price&gt;100 +
    /// 5&lt;/price&gt;". Both callers have found their product or service in the store before, so
    /// Store is set here.
    /// </summary>
    private string PriceOf(ListContainer option, bool isItem) =>
        $"<price>{string.Join(" + ", Store!.getPrice(option.itemIds, NTimeManager.CurrentTime, isItem).Select(static p => p.ToString("0", CultureInfo.InvariantCulture)))}</price>";

    /// <summary>
    /// Text that is no known key is shown as it stands.
    /// </summary>
    private static string Localized(string key) => Localization.KeyExist(key) ? Localization.Get(key) : key;
}

public class MasterList
{
    public List<ListContainer> arrayOptions = [];
}

/// <summary>One option of a store's menu.</summary>
public class ListContainer
{
    /// <summary>The number of a product, which is that of its item, or of a service.</summary>
    public int itemIds;

    /// <summary>"&lt;Name&gt;" and "&lt;Description&gt;" stand for those of the product or service.</summary>
    public string text = "<Name>";
    public string description = "";
    [NonSerialized] public Block? block;

    /// <summary>The block's name, as scripts give it.</summary>
    public string target = "";
    public bool hideIfVisited;
    /// <summary>
    /// Both are read when the option is added to the menu.
    /// </summary>
    [NonSerialized] public FlowchartValue<bool> interactable = true, hideThisOption = false;

    /// <summary>The kind of option, counted from 1; 0: the usual one.</summary>
    public int dialogTemplate;

    /// <summary>Offers the product even when the player has all of it.</summary>
    public bool showIfUnlocked;
}
