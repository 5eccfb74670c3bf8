using System.Text.Json;

namespace Encore.Engine;

/// <summary>What reading one text brings up besides the values: problems, and references to link when all is read.</summary>
internal sealed class FormReader(DataTable? table = null)
{
    private readonly List<Remark> remarks = [];
    private readonly List<Action> links = [];

    /// <summary>The table being read, or null for a saved record, which is forgiving about members it does not know.</summary>
    public DataTable? Table => table;

    /// <summary>Grows with each problem and each reference.</summary>
    public int Count => remarks.Count;

    public IEnumerable<string> Problems => from r in remarks where r.Problem is not null select $"{r.Place.TrimStart('.')}: {r.Problem}";

    public void Report(string problem) => remarks.Add(new Remark { Problem = problem });

    public object? Refuse(JsonElement json, string wanted, object? current)
    {
        var found = json.GetRawText();
        Report($"wants {wanted}, has {(found.Length > 60 ? found[..60] + "…" : found)}");
        return current;
    }

    /// <summary>A stand-in for a resource, which is looked up once the whole text is read: assets may refer to each other in circles.</summary>
    public Reference Refer(string path, Type type)
    {
        var reference = new Reference(path, type);
        remarks.Add(reference.Remark);
        return reference;
    }

    /// <summary>Puts the place in front of all that was remarked since <paramref name="count"/>: places are known on the way out only.</summary>
    public void Locate(int count, string place)
    {
        for (var i = count; i < remarks.Count; i++) remarks[i].Place = place + remarks[i].Place;
    }

    /// <summary>Sets a place again when references are known: its value is a reference, or a copied structure that holds one.</summary>
    public void Link(object? value, Action<object?> set) => links.Add(() => set(value is Reference reference ? reference.Find() : value));

    /// <summary>Looks up all references. Inner places come first, so that copied structures are complete when they are set.</summary>
    public void LinkAll()
    {
        foreach (var link in links) link();
    }

    internal sealed class Remark
    {
        public string Place = "";
        public string? Problem;
    }

    internal sealed class Reference(string path, Type type)
    {
        public Remark Remark { get; } = new();

        public object? Find()
        {
            var found = Assets.Find(path, type);
            if (type.IsInstanceOfType(found)) return found;
            Remark.Problem = found is null ? $"there is no {type.Name} \"{path}\"" : $"\"{path}\" is a {found.GetType().Name}, not a {type.Name}";
            return null;
        }
    }
}
