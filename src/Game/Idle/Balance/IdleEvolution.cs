using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The copies that a card needs to leave a level; the first row is level 1.</summary>
public class IdleEvolution : ArrayTable<IdleEvolutionDefinition>;

public class IdleEvolutionDefinition
{
    [Serialized] private int evolutionLevel;
    [Serialized] private int dupesRequired;

    public int EvolutionLevel => evolutionLevel;
    public int DupesRequired => dupesRequired;
}
