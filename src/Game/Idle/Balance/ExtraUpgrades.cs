namespace Encore.Game.DadaZererazo;

/// <summary>The entries of the check lists that hold for a whole venue, for the designers.</summary>
public class ExtraUpgrades : KeyedTable<int, ExtraUpgradesDefinition>;

public class ExtraUpgradesDefinition
{
    public required string Name { get; init; }
    public required string AmountNeeded { get; init; }
    public required int MultiplierType { get; init; }
    public required float Multiplier { get; init; }
    public required int ToWhom { get; init; }
}
