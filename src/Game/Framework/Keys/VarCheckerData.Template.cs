using Encore.Engine;

namespace Encore.Game;

/// <summary>The keys that every registry has, with their first values.</summary>
public class VarCheckerTemplate : VarCheckerData
{
    public static VarCheckerTemplate Current => Assets.Load<VarCheckerTemplate>("VarCheckerTemplate");
}

// The registry beside the template, and as source text.
public partial class VarCheckerData
{
    public const string comment = "//Warning: This script is generated automatically.\n//Any manual modifications will be overwritten.\n";

    public bool IsSystemCollection(int collection, out int colIndex) => IsSystemCollection(Namespace.ElementAtOrDefault(collection), out colIndex);

    /// <param name="collection">One of this registry.</param>
    /// <param name="colIndex">Its place in the template, or -1.</param>
    public bool IsSystemCollection(string? collection, out int colIndex)
    {
        colIndex = collection is not null && Namespace.Contains(collection) ? VarCheckerTemplate.Current.Namespace.IndexOf(collection) : -1;
        return colIndex >= 0;
    }

    public bool IsSystemVar(int collection, int key) => DefaultValue(collection, key) is not null;

    public bool IsSystemVar(int collection, string key) => IsSystemVar(collection, Class.ElementAtOrDefault(collection)?.Variable.IndexOf(key) ?? -1);

    public bool IsSystemVar(string collection, int key) => IsSystemVar(Namespace.IndexOf(collection), key);

    public bool IsSystemVar(string collection, string key) => IsSystemVar(Namespace.IndexOf(collection), key);

    public string? DefaultValue(int collection, int key) => Class.ElementAtOrDefault(collection)?.Variable.ElementAtOrDefault(key) is { } name
        ? VarCheckerTemplate.Current.GetStativVar(Namespace[collection], name)
        : null;

    /// <summary>Adds what a registry lacks, each at its place in the template. Its own values and keys stay.</summary>
    public string UpdateJSON(VarCheckerData toCompare)
    {
        var template = VarCheckerTemplate.Current;
        for (var i = 0; i < template.Namespace.Count; i++)
        {
            var index = toCompare.Namespace.IndexOf(template.Namespace[i]);
            if (index < 0)
            {
                index = Math.Min(i, toCompare.Namespace.Count);
                toCompare.Namespace.Insert(index, template.Namespace[i]);
                toCompare.Class.Insert(index, new VarCheckerDataMember());
            }
            var keys = template.Class[i];
            for (var j = 0; j < keys.Variable.Count; j++) toCompare.Class[index].Insert(j, keys.Variable[j], keys.Value[j]);
        }
        return PlainRecord.Write(toCompare);
    }

    /// <summary>The lines of a source file with the keys as constants, for programs that cannot read the registry.</summary>
    public List<string> GenerateVarsFile()
    {
        List<string> lines = [comment];
        foreach (var (name, keys) in Namespace.Zip(Class).Where(static collection => collection.Second.Variable.Count > 0))
        {
            var indent = name.Length > 0 ? "\t" : "";
            if (name.Length > 0) lines.AddRange("namespace " + name, "{");
            lines.AddRange(indent + "public static class KeysFile", indent + "{");
            lines.AddRange(keys.Variable.Zip(keys.Value, (key, value) => $"{indent}\tpublic static string {key} = \"{value}\";"));
            lines.Add(indent + "}");
            if (name.Length > 0) lines.Add("}");
            lines.Add("");
        }
        return lines;
    }
}
