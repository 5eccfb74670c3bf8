using Encore.Engine;

namespace Encore.Game;

/// <summary>Prices of rooms, for the designers.</summary>
public class Rooms : KeyedTable<int, RoomsDefinition>;

public class RoomsDefinition
{
    [Serialized] private string name = "";
    [Serialized] private int price;
    [Serialized] private int fame;

    public string Name => name;
    public int Price => price;
    public int Fame => fame;
}
