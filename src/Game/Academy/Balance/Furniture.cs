namespace Encore.Game;

/// <summary>Prices of furniture, for the designers.</summary>
public class Furniture : KeyedTable<int, FurnitureDefinition>;

public class FurnitureDefinition : PriceDefinition;
