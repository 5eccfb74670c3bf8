using static Encore.Game.PersistentTypeData;

namespace Encore.Game;

/// <summary>What a module declares of a variable that it needs in the catalogue.</summary>
public sealed record VariableRev(
    string NameVariable, string DefaultValue, TypeData TypeData, string CollectionName, string Description, Guid IdVariable);
