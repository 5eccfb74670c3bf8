/*
 * Groups saved variables by id and leaves their definitions to the catalogue in
 * SaveManager.SaveScritableFile. AddVarID feeds three stores together: names to ids, ids in order,
 * and a set that keeps each id single. A look-up by name turns into an id first and then asks the
 * catalogue, so an id can belong here and still resolve to null.
 */
namespace Encore.Game;

/// <summary>A named group of saved variables.</summary>
public class Collection : IComparable<Collection>
{
    public string nameCollection = "";
    public string description = "";

    private readonly Dictionary<string, Guid> VarsID = [];
    private readonly List<Guid> vars = [];
    private readonly HashSet<Guid> members = [];

    public Collection()
    {
    }

    public Collection(string name, IEnumerable<VariableBase> variables)
    {
        nameCollection = name;
        AddVarsID(variables);
    }

    /// <summary>In the order they were added.</summary>
    public IReadOnlyList<Guid> Vars => vars;

    public virtual string Description => description;

    public void AddVarsID(IEnumerable<VariableBase> variables)
    {
        foreach (var variable in variables)
        {
            // Add throws on a name already held, where AddVarID alone would keep the first id;
            // variables earlier in the sequence stay entered.
            VarsID.Add(variable.nameVariable, variable.IdVariable);
            AddVarID(variable);
        }
    }

    public void AddVarID(VariableBase variable)
    {
        VarsID.TryAdd(variable.nameVariable, variable.IdVariable);
        // A second variable with a taken name is still listed under its own id, but the name keeps
        // leading to the first.
        if (members.Add(variable.IdVariable)) vars.Add(variable.IdVariable);
    }

    public Guid GetVariableID(string name) => VarsID.GetValueOrDefault(name);

    public VariableBase? GetVariable(string name) => GetVariable(GetVariableID(name));

    public VariableBase? GetVariable(Guid id) => members.Contains(id) ? SaveManager.SaveScritableFile.GetVariable(id) : null;

    public List<VariableBase> GetListVariables() => [.. GetVariables()];

    /// <summary>
    /// Resolved while enumerated; ids that the catalogue lacks are skipped.
    /// </summary>
    public IEnumerable<VariableBase> GetVariables() => vars.Select(SaveManager.SaveScritableFile.GetVariable).OfType<VariableBase>();

    public bool ContainVariable(Guid id) => members.Contains(id);

    public bool ContainVariable(string name) => VarsID.ContainsKey(name);

    public bool ContainVariable(VariableBase variable) => ContainVariable(variable.IdVariable);

    /// <summary>Developer tools may change the collection: all of it was made by hand.</summary>
    public bool IsEditable() =>
        nameCollection != SaveManager.idToDelete && GetVariables().All(v => v.owner == VarOwner.SaveManagerGUI);

    public override bool Equals(object? obj) => obj?.GetType() == GetType() && ((Collection)obj).nameCollection == nameCollection;

    /// <summary>
    /// Follows the name, so renaming a collection that already sits in a hash set makes it
    /// unfindable there.
    /// </summary>
    public override int GetHashCode() => nameCollection.GetHashCode();

    public int CompareTo(Collection? other) => string.CompareOrdinal(nameCollection, other?.nameCollection);
}
