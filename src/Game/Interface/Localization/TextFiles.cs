using System.Text.Json;
using Encore.Engine;

namespace Encore.Game.Lingwell;

/// <summary>
/// Reads the texts from the assets folder "texts": one folder for each language with a "language.json" that describes it,
/// and any number of files from key to text. A translator adds a language by copying a folder.
/// </summary>
internal static class TextFiles
{
    private const string DescriptionFile = "language.json";

    private static readonly JsonSerializerOptions Options = new() { ReadCommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>Languages in the order of their folders, the fallback language first.</summary>
    public static List<(LanguageDefinition Definition, string Folder)> Languages(string root, string fallbackFolder)
    {
        if (!Directory.Exists(root)) return [];
        return
        [
            .. from folder in Directory.EnumerateDirectories(root)
               where File.Exists(Path.Combine(folder, DescriptionFile))
               let definition = Read<LanguageDefinition>(Path.Combine(folder, DescriptionFile))
               where definition is not null
               orderby Path.GetFileName(folder) == fallbackFolder ? 0 : 1, Path.GetFileName(folder)
               select (definition, folder),
        ];
    }

    public static Dictionary<string, string> Texts(string folder)
    {
        var texts = new Dictionary<string, string>();
        foreach (var file in Directory.EnumerateFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            if (Path.GetFileName(file) == DescriptionFile) continue;
            foreach (var (key, text) in Read<Dictionary<string, string?>>(file) ?? [])
                if (!texts.TryAdd(key, text ?? "")) Log.Warning($"Text \"{key}\" stands twice; the one in {Path.GetFileName(file)} is left out.");
        }
        return texts;
    }

    /// <summary>Extra values of some keys, such as the speaker of a dialogue line: key, then name, then value.</summary>
    public static Dictionary<string, Dictionary<string, string>> Parameters(string root)
    {
        var file = Path.Combine(root, "parameters.json");
        return File.Exists(file) ? Read<Dictionary<string, Dictionary<string, string>>>(file) ?? [] : [];
    }

    /// <summary>Null for a damaged file: a translator's slip costs the texts of that file, not the game.</summary>
    private static T? Read<T>(string file) where T : class
    {
        try
        {
            return JsonSerializer.Deserialize<T>(File.ReadAllText(file), Options);
        }
        catch (JsonException error)
        {
            Log.Error($"{Path.GetRelativePath(Assets.Folder, file)} is left out: {error.Message}");
            return null;
        }
    }
}
