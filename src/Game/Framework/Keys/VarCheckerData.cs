using Encore.Engine;

namespace Encore.Game;

/// <summary>One collection of the keys registry: names and values, side by side.</summary>
public class VarCheckerDataMember
{
    public List<string> Variable = [];
    public List<string> Value = [];

    public void AddVariable(string name, string value)
    {
        if (name.Length == 0 || Variable.Contains(name)) return;
        Variable.Add(name);
        Value.Add(value);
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
public class VarCheckerData : DataAsset
{
    private static VarCheckerData? instance;

    /// <summary>Collection names, parallel to <see cref="Class"/>.</summary>
    public List<string> Namespace = [];
    public List<VarCheckerDataMember> Class = [];

    public static VarCheckerData Instance => instance ??= Assets.Load<VarCheckerData>("VarCheckerData");

    /// <summary>The registry as source text: a class of constants for each collection, in the collection's namespace.</summary>
    public IEnumerable<string> GenerateVarsFile()
    {
        yield return "//Warning: This script is generated automatically.\n//Any manual modifications will be overwritten.\n";
        foreach (var (name, keys) in Namespace.Zip(Class).Where(c => c.Second.Variable.Count > 0))
        {
            var indentation = name.Length > 0 ? "\t" : "";
            if (name.Length > 0)
            {
                yield return "namespace " + name;
                yield return "{";
            }
            yield return indentation + "public static class KeysFile";
            yield return indentation + "{";
            foreach (var (key, value) in keys.Variable.Zip(keys.Value)) yield return $"{indentation}\tpublic static string {key} = \"{value}\";";
            yield return indentation + "}";
            if (name.Length > 0) yield return "}";
            yield return "";
        }
    }

    public string? GetStativVar(string collection, string name)
    {
        var member = Namespace.IndexOf(collection) is >= 0 and var index ? Class[index] : null;
        return member?.Variable.IndexOf(name) is >= 0 and var position ? member.Value[position] : null;
    }
}
