using Encore.Engine;

namespace Encore.Game;

/// <summary>One collection of the keys registry: names and values, side by side.</summary>
public class VarCheckerDataMember
{
    public List<string> Variable = [];
    public List<string> Value = [];

    public void AddVariable(string name, string value) => Insert(Variable.Count, name, value);

    /// <summary>A name that is empty or there already is left out.</summary>
    internal void Insert(int position, string name, string value)
    {
        if (name.Length == 0 || Variable.Contains(name)) return;
        Variable.Insert(Math.Min(position, Variable.Count), name);
        Value.Insert(Math.Min(position, Value.Count), value);
    }

    public void RemoveVariable(string name) => RemoveVariable(Variable.IndexOf(name));

    public void RemoveVariable(int index)
    {
        if (index < 0 || index >= Variable.Count || index >= Value.Count) return;
        Variable.RemoveAt(index);
        Value.RemoveAt(index);
    }
}

/// <summary>Identifiers that outside services gave to this game, by collection and name: settings, not code.</summary>
public partial class VarCheckerData : DataAsset
{
    private static VarCheckerData? instance;

    /// <summary>Collection names, parallel to <see cref="Class"/>.</summary>
    public List<string> Namespace = [];
    public List<VarCheckerDataMember> Class = [];

    public static VarCheckerData Instance => instance ??= Assets.Load<VarCheckerData>("VarCheckerData");

    public string? GetStativVar(string collection, string name)
    {
        var member = Namespace.IndexOf(collection) is >= 0 and var index ? Class[index] : null;
        return member?.Variable.IndexOf(name) is >= 0 and var position ? member.Value[position] : null;
    }
}
