namespace Encore.Game;

/// <summary>Prices of foods, for the designers.</summary>
public class Consumables : KeyedTable<int, ConsumablesDefinition>;

public class ConsumablesDefinition : PriceDefinition;
