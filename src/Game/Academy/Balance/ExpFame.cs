using Encore.Engine;

namespace Encore.Game;

/// <summary>Experience to the next fame level.</summary>
public class ExpFame : KeyedTable<int, ExpFameDefinition>;

public class ExpFameDefinition
{
    [Serialized] private int exp;

    public int Exp => exp;
}
