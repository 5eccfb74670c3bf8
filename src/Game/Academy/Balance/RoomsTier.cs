using Encore.Engine;

namespace Encore.Game;

/// <summary>Seconds that the repair of the next room takes.</summary>
public class RoomsTier : ArrayTable<RoomsTierDefinition>;

public class RoomsTierDefinition
{
    [Serialized] private int tier;
    [Serialized] private int time;

    public int Tier => tier;
    public int Time => time;
}
