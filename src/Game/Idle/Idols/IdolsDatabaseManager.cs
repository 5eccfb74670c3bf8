using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The cards that can be collected in the hall: one of each of the academy's idols, in their order.</summary>
public class IdolsDatabaseManager() : IdolCatalogue(CatalogueName)
{
    private const string CatalogueName = "IdleIdols", InventoryPath = "Inventory/" + CatalogueName;

    /// <summary>Cards have numbers of their own: under an idol's, a card would bring that idol into the academy.</summary>
    private const int FirstNumber = 900000;

    /// <summary>Declares the inventory, and each card for the tables: "Inventory/IdleIdols/Pia".</summary>
    internal static void Declare()
    {
        Assets.Declare(InventoryPath, static () => new InventoryData
        {
            id = InventoryType.Inventory_Idle_Idols.ID,
            dataName = CatalogueName,
            inventoryType = InventoryType.Inventory_Idle_Idols,
            items = [.. Assets.Load<InventoryData>("Inventory/Idols").items.Cast<RiroInventoryItemData>().Select(CardOf)],
        });
        foreach (var name in CharacterTable.Current.Idols.Select(static idol => idol.FirstName))
            Assets.Declare($"{InventoryPath}/{name}", () => (RiroInventoryItemData)Assets.Load<InventoryData>(InventoryPath).items.Find(card => card.dataName == CardName(name))!);
    }

    /// <summary>The first card of the store that the player lacks.</summary>
    public ProductObject? UnlockAvailableRiro() => productIdols.Find(static product =>
        product.GetInventoryItem()?.GetAmount() <= 0 || ZTGameManager.IdolsManager.GetUserRiroByID(product.inventoryId) is null);

    private static string CardName(string idol) => "Card_" + idol;

    private static RiroInventoryItemData CardOf(RiroInventoryItemData idol) => new()
    {
        id = FirstNumber + idol.localID,
        localID = idol.localID,
        dataName = CardName(idol.dataName),
        icon = idol.icon,
        name = idol.name,
        bio = idol.bio,
        bodyImage = idol.bodyImage,
        personality = idol.personality,
        rarity = idol.rarity,
        height = idol.height,
        hasStory = idol.hasStory,
        visualData = idol.visualData,
    };
}
