using Encore.Engine;

namespace Encore.Game;

/// <summary>Love points to the next love level.</summary>
public class RiroLoveLevelCap : KeyedTable<int, RiroLoveLevelCapDefinition>;

public class RiroLoveLevelCapDefinition
{
    [Serialized] private int loveRequired;

    public int LoveRequired => loveRequired;
}
