using System.Text.Json;

namespace Encore.Engine;

/// <summary>
/// Reads the tables under "assets/data" on first use. What is wrong in one is logged with file, entry and field, and the rest of it
/// stands: a player can do without an item, a test cannot do without a complaint.
/// </summary>
internal sealed class DataTables(string folder)
{
    internal static readonly JsonDocumentOptions Options = new() { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip, AllowDuplicateProperties = false };

    // Found by enumeration, since names differ by case on some systems and not on others.
    private readonly Dictionary<string, string> unread = FindFiles(folder, ".json");
    private readonly Dictionary<string, DataAsset> assets = new(StringComparer.OrdinalIgnoreCase);

    public DataAsset? Find(string path)
    {
        if (assets.TryGetValue(path, out var known)) return known;
        // An asset lies in a file of its own or is defined inside one that lies further up.
        for (var file = path; file.Length > 0; file = file[..Math.Max(file.LastIndexOf('/'), 0)])
            if (unread.Remove(file, out var name))
            {
                Read(file, name);
                return assets.GetValueOrDefault(path);
            }
        return null;
    }

    /// <summary>All assets at a path and below it.</summary>
    public IEnumerable<KeyValuePair<string, DataAsset>> All(string path)
    {
        bool IsInside(string other) => path.Length == 0 || other.StartsWith(path, StringComparison.OrdinalIgnoreCase)
            && (other.Length == path.Length || other[path.Length] == '/');
        Find(path);
        foreach (var file in unread.Keys.Where(IsInside).ToArray()) Find(file);
        return assets.Where(a => IsInside(a.Key));
    }

    public static Dictionary<string, string> FindFiles(string folder, string ending) =>
        !Directory.Exists(folder) ? [] : Directory.EnumerateFiles(folder, "*" + ending, SearchOption.AllDirectories).ToDictionary(
            file => Path.GetRelativePath(folder, file)[..^ending.Length].Replace('\\', '/'),
            file => file,
            StringComparer.OrdinalIgnoreCase);

    private void Read(string path, string file)
    {
        var reader = new FormReader(new DataTable(path, assets));
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllBytes(file), Options);
            if (json.RootElement.ValueKind != JsonValueKind.Object) reader.Refuse(json.RootElement, "an object", null);
            else new AssetForm(typeof(DataAsset)).Define(json.RootElement, reader.Table!, reader);
            reader.LinkAll();
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            reader.Report(error.Message);
        }
        foreach (var problem in reader.Problems) Log.Error($"data/{path}.json: {problem}");
    }
}
