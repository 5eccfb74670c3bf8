namespace Encore.Game;

/// <summary>Prices of rooms, for the designers.</summary>
public class Rooms : KeyedTable<int, RoomsDefinition>;

public class RoomsDefinition
{
    public required string Name { get; init; }
    public required int Price { get; init; }
    public required int Fame { get; init; }
}
