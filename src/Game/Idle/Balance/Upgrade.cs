namespace Encore.Game.DadaZererazo;

/// <summary>Upgrades of stands, by the keys that the stores' record lists.</summary>
public class Upgrade : KeyedTable<int, UpgradeDefinition>;

public class UpgradeDefinition
{
    public required string AmountNeeded { get; init; }
    public required int MultiplierType { get; init; }
    public required float Multiplier { get; init; }
    public required int ToWhom { get; init; }
}
