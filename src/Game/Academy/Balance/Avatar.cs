namespace Encore.Game;

/// <summary>Prices of the avatar's clothes, for the designers.</summary>
public class Avatar : KeyedTable<int, AvatarDefinition>;

public class AvatarDefinition
{
    public required string Name { get; init; }
    public required int Price { get; init; }
    public required string Currency { get; init; }
    public required int TopAmount { get; init; }
}
