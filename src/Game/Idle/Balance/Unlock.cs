namespace Encore.Game.DadaZererazo;

/// <summary>The entries of the check lists by the stand that they are for, for the designers.</summary>
public class Unlock : KeyedTable<int, UnlockDefinition>;

public class UnlockDefinition
{
    public required string Name { get; init; }
    public required int Business { get; init; }
    public required int AmountNeeded { get; init; }
    public required int MultiplierType { get; init; }
    public required float Multiplier { get; init; }
    public required int ToWhom { get; init; }
}
