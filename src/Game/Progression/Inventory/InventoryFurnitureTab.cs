/*
 * Shows the owned furniture as cards and lets a drop-down narrow them by kind. LoadData has to run
 * before the player chooses, since the filter only switches the cards it made on and off. Each
 * card looks up its own decoration item in SetData, and the filter later tests that item.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>All that the player can put into rooms, in use or not.</summary>
public class InventoryFurnitureTab : Component
{
    private const string FurnitureInventories = "DecorationSet";

    /// <summary>In the order of the choices; the first choice is everything.</summary>
    private static readonly Func<DecorationItemData?, bool>[] Kinds =
    [
        static _ => true,
        static item => item is PlaceableDecorationItemData { PlaceableType: PlaceableType.Floor },
        static item => item is PlaceableDecorationItemData { PlaceableType: PlaceableType.Wall },
        static item => item is PlaceableDecorationItemData { PlaceableType: PlaceableType.Carpet },
        static item => item is MaterialDecorationItemData,
    ];

    /// <summary>What the player owns, as it lies.</summary>
    public List<InventoryItemData> Items = [];
    public required Template cardTemplate;
    public required SceneObject furnitureContainer;
    public required DropDown dropDownFilter;

    /// <summary>Keys of the choices.</summary>
    public string[] furnitureFilterKeys = [];
    public required Label furnitureCount;
    public int totalAmount;

    private readonly List<InventoryItemUI> cards = [];

    protected override void OnCreate()
    {
        LoadData();
        SetDropDown();
    }

    public void LoadData()
    {
        foreach (var inventory in InventoryDatabase.Inventories)
        {
            // The set is recognised by a part of its data name, with case respected, so renaming
            // an inventory can drop it from this tab.
            if (!inventory.dataName.Contains(FurnitureInventories, StringComparison.Ordinal)) continue;
            foreach (var item in inventory.items)
            {
                if (item.GetAmount() is not (> 0 and var amount)) continue;
                var card = cardTemplate.Instantiate<InventoryItemUI>(furnitureContainer);
                card.SetData(item, amount);
                cards.Add(card);
                Items.Add(item);
                // What never runs out is no number.
                if (!item.hasUnlimitedAmount) totalAmount += amount;
            }
        }
        furnitureCount.Text = string.Create(SaveCulture.Instance, $"{Localization.Get("Button_Furniture")} {totalAmount}");
    }

    public void SetDropDown()
    {
        // The position of a key picks the test at the same position in Kinds, so both must keep
        // the same order, and a key beyond the fifth would have no test.
        dropDownFilter.Options = [.. furnitureFilterKeys.Select(static key => Localization.Get(key))];
        dropDownFilter.Changed = kind =>
        {
            foreach (var card in cards) card.Object.Active = Kinds[kind](card.DecorationItem);
            // Runs after the cards are switched, because the number of visible cards has changed
            // by then.
            furnitureContainer.Get<EmptyCells>()?.FillUp();
        };
    }
}

/// <summary>One kind of piece, and how many the player owns.</summary>
public class InventoryItemUI : Component
{
    public required Label titleName, counter;
    public required DecorationItemDisplay decorationItemDisplay;
    public InventoryItemData? itemInventoryData;

    public DecorationItemData? DecorationItem { get; private set; }

    public void SetData(InventoryItemData data, int value)
    {
        itemInventoryData = data;
        counter.Text = Numbers.Plain(value);
        // Hides the counter together with its parent, as a piece that never runs out has no number
        // to show.
        counter.Object.Parent!.Active = !data.hasUnlimitedAmount;
        titleName.Text = data is DecorationInventoryData { Name: var name } ? "@" + name : data.dataName;
        // May be null when no decoration item belongs to this id. Such a card passes only the
        // first choice, as the type tests of the others fail on null.
        DecorationItem = DecorationItemsDatabase.GetItemByInventoryID(data.id);
        decorationItemDisplay.LoadItemIcon(DecorationItem);
    }
}
