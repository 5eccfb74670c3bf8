namespace Encore.Engine;

/// <summary>Names that texts may use in their tags: pictures for <c>&lt;sprite name=…&gt;</c> and colours for <c>&lt;color=…&gt;</c>.</summary>
public static class TextTags
{
    private static readonly Dictionary<string, string> PicturePaths = new(StringComparer.OrdinalIgnoreCase);

    private static readonly Dictionary<string, Color> Colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = Color.Hex("#000000"),
        ["blue"] = Color.Hex("#2B6CE8"),
        ["cyan"] = Color.Hex("#19C3E6"),
        ["green"] = Color.Hex("#1E9E5A"),
        ["grey"] = Color.Hex("#808080"),
        ["lime"] = Color.Hex("#6BE04B"),
        ["magenta"] = Color.Hex("#E83CC0"),
        ["orange"] = Color.Hex("#FF8A1F"),
        ["purple"] = Color.Hex("#8A4FE0"),
        ["red"] = Color.Hex("#E0334B"),
        ["white"] = Color.Hex("#FFFFFF"),
        ["yellow"] = Color.Hex("#FFC94D"),
    };

    /// <summary>Lets texts show a picture by a short name. A name means one picture: a second one is an error.</summary>
    public static void DefinePicture(string name, string path)
    {
        if (!PicturePaths.TryAdd(name, path) && PicturePaths[name] != path)
            Log.Error($"The picture tag \"{name}\" is declared twice: as {PicturePaths[name]} and as {path}.");
    }

    /// <summary>Makes a text from outside, such as a player's name, safe to show: it is neither a tag nor a key.</summary>
    public static string Escape(string text) =>
        (text.StartsWith(Label.KeyMark) ? "\u2060" : "") + text.Replace("<", "<\u2060", StringComparison.Ordinal);

    internal static Picture? FindPicture(string name) => Pictures.Find(PicturePaths.GetValueOrDefault(name, name));

    internal static Color? FindColor(string name)
    {
        if (Colors.TryGetValue(name, out var color)) return color;
        return name.StartsWith('#') && Color.TryHex(name, out color) ? color : null;
    }
}
