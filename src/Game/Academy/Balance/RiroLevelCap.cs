using Encore.Engine;

namespace Encore.Game;

/// <summary>How far idols can rise at each step.</summary>
public class RiroLevelCap : KeyedTable<int, RiroLevelCapDefinition>;

public class RiroLevelCapDefinition
{
    [Serialized] private int levelCap;
    [Serialized] private int trainingRequired;

    public int LevelCap => levelCap;
    public int TrainingRequired => trainingRequired;
}
