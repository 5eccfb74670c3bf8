namespace Encore.Game;

// What the store remembers.
public static partial class SaveVariables
{
    public static readonly string NewestFurniture = Text("Furniture", "Newest");
    public static readonly string ExtraSets = Text("Furniture", "ExtraSets");
    public static readonly string NewestFurnitureDate = Date("Furniture", "NewestDate");

    // Of each page: its products, when new ones come, and when the next gift.
    public static readonly string FoodDeals = Text("Store", "FoodDeals");
    public static readonly string FoodReload = Date("Store", "FoodReload");
    public static readonly string FoodGift = Date("Store", "FoodGift");
    public static readonly string ClothesDeals = Text("Store", "ClothesDeals");
    public static readonly string ClothesReload = Date("Store", "ClothesReload");
    public static readonly string ClothesGift = Date("Store", "ClothesGift");
    public static readonly string FurnitureDeals = Text("Store", "FurnitureDeals");
    public static readonly string FurnitureReload = Date("Store", "FurnitureReload");
    public static readonly string FurnitureGift = Date("Store", "FurnitureGift");
}
