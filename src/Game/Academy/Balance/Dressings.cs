namespace Encore.Game;

/// <summary>Prices of the idols' clothes, for the designers.</summary>
public class Dressings : KeyedTable<int, DressingsDefinitions>;

public class DressingsDefinitions : PriceDefinition;
