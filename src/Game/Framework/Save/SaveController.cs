/*
 * Holds the variable definitions in one list and finds them by position through two look-ups, one
 * by Guid and one by id text. Add only fills the lists; Index must run afterwards, or the new
 * definitions are not found by id or name. Names go a longer way: the collection gives the id, and
 * the id gives the definition.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The save catalogue: the definition of every variable that outlives a run. Its values are in the other half.</summary>
public partial class SaveController
{
    public List<VariableBase> Variables = [];
    public CollectionController Collections = new();

    private readonly Dictionary<Guid, int> VariablesId = [];
    private readonly Dictionary<string, int> VariablesStringId = [];

    /// <summary>Enters a definition, and its collection if that is new.</summary>
    internal void Add(VariableRev variable, VarOwner owner)
    {
        if (!Collections.Collections.Exists(c => c.nameCollection == variable.CollectionName))
            Collections.Collections.Add(new Collection { nameCollection = variable.CollectionName });
        Variables.Add(new VariableBase
        {
            idVariable = variable.IdVariable.ToString(),
            nameVariable = variable.NameVariable,
            nameCollection = variable.CollectionName,
            description = variable.Description,
            idType = variable.TypeData,
            defaultValue = variable.DefaultValue,
            owner = owner,
        });
    }

    /// <summary>Builds the look-ups. Two definitions with one id are an error; the first wins.</summary>
    internal void Index()
    {
        VariablesId.Clear();
        VariablesStringId.Clear();
        // Comes before the loop, since GetCollection relies on these positions and stale ones
        // could hand a variable to the wrong collection.
        Collections.Reindex();
        for (var i = 0; i < Variables.Count; i++)
        {
            var variable = Variables[i];
            // The rejected definition stays in Variables, but its id leads to the first. If A:x
            // and B:y share an id, y still enters B, and looking up B:y gives A:x.
            if (!VariablesId.TryAdd(variable.IdVariable, i))
                Log.Error($"The saved variable \"{variable.nameCollection}:{variable.nameVariable}\" is declared twice.");
            VariablesStringId.TryAdd(variable.idVariable, i);
            if (Collections.GetCollection(variable.nameCollection) is { } collection && !collection.ContainVariable(variable.IdVariable))
                collection.AddVarID(variable);
        }
    }

    public VariableBase? GetVariable(Guid id) => VariablesId.TryGetValue(id, out var index) ? Variables[index] : null;

    /// <summary>
    /// Compares the text exactly: an id in capitals misses the lower-case one that Add wrote.
    /// </summary>
    public VariableBase? GetVariable(string id) => VariablesStringId.TryGetValue(id, out var index) ? Variables[index] : null;

    public bool ExistVariable(Guid id) => VariablesId.ContainsKey(id);

    public bool ExistVariable(string id) => VariablesStringId.ContainsKey(id);

    /// <summary>
    /// Guid.Empty stands for an unknown collection as well as an unknown name.
    /// </summary>
    public Guid GetVariableID(string collection, string name) =>
        Collections.GetCollection(collection)?.GetVariableID(name) ?? Guid.Empty;

    public List<VariableBase> VariablesFromOwner(VarOwner owner) => Variables.FindAll(v => v.owner == owner);

    public List<Guid> VariablesIDFromOwner(VarOwner owner) => VariablesFromOwner(owner).ConvertAll(v => v.IdVariable);
}
