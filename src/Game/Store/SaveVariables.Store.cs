namespace Encore.Game;

// What the store remembers.
public static partial class SaveVariables
{
    public static readonly string NewestFurniture = Text("Furniture", "Newest");
    public static readonly string ExtraSets = Text("Furniture", "ExtraSets");
    public static readonly string NewestFurnitureDate = Date("Furniture", "NewestDate");
}
