using Encore.Engine;

namespace Encore.Game;

/// <summary>How far each personality can love.</summary>
public class PersonalityLoveCap : KeyedTable<string, PersonalityLoveCapDefinition>;

public class PersonalityLoveCapDefinition
{
    [Serialized] private int maxLoveLevel;

    public int MaxLoveLevel => maxLoveLevel;
}
