using Encore.Engine;

namespace Encore.Game;

/// <summary>Rarities of idols, for the designers.</summary>
public class Idols : KeyedTable<int, IdolsDefinition>;

public class IdolsDefinition
{
    [Serialized] private string rarity = "";

    public string Rarity => rarity;
}
