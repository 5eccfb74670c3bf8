using System.Numerics;
using System.Text.Json;

namespace Encore.Engine;

/// <summary>
/// What the tables beside the art say about it. One with the "$kind" PictureList is the engine's, and read as strictly as content. All
/// others are the game's, which reads them whole; of them only what every "file" has in common counts here: "size", "pivot" (pixels, y
/// downwards) and "px_per_unit". The last two, at the top of any table, go for all files of the folder that do not have their own.
/// </summary>
internal sealed class PictureTable
{
    private sealed record Entry(string Place, Vector2? Size, Vector2? Pivot, float? PixelsPerUnit, Margins Slices = default, Margins Content = default);

    private readonly Dictionary<string, Entry> files = new(StringComparer.Ordinal);
    private readonly HashSet<string> drawings;
    private Vector2? commonPivot;
    private float? commonScale;

    private PictureTable(string folder) => drawings = [.. Directory.EnumerateFiles(folder, "*.svg").Select(static file => Path.GetFileName(file))];

    /// <summary>Reads the tables of a folder. What is wrong in them is logged with file and entry, and the rest stands.</summary>
    public static PictureTable Read(string folder)
    {
        var table = new PictureTable(folder);
        foreach (var file in Directory.EnumerateFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            var name = Path.GetRelativePath(Assets.Folder, file).Replace('\\', '/');
            try
            {
                using var document = JsonDocument.Parse(File.ReadAllBytes(file), DataTables.Options);
                if (document.RootElement.ValueKind == JsonValueKind.Object) table.Read(document.RootElement, name);
            }
            catch (Exception error) when (error is JsonException or InvalidOperationException)
            {
                Log.Error($"{name}: {error.Message}");
            }
        }
        return table;
    }

    public void Describe(Picture picture)
    {
        var entry = files.GetValueOrDefault(picture.Name + ".svg");
        if ((entry?.Pivot ?? commonPivot) is { } pivot) picture.Pivot = new Vector2(pivot.X / picture.Size.X, 1 - pivot.Y / picture.Size.Y);
        if ((entry?.PixelsPerUnit ?? commonScale) is { } scale) picture.PixelsPerUnit = scale;
        if (entry is null) return;
        picture.Slices = entry.Slices;
        picture.Content = entry.Content;
        // Whoever draws a picture anew in another size has to look at its other numbers, too.
        if (entry.Size is { } size && size != picture.Size) Log.Error($"{entry.Place}: the size is {picture.Size.X} x {picture.Size.Y}");
    }

    private void Read(JsonElement root, string name)
    {
        if (!root.TryGetProperty("$kind", out _))
        {
            commonPivot ??= PointOf(root, "pivot", name);
            commonScale ??= ScaleOf(root);
            Collect(root, null, name, null);
            return;
        }
        var reader = new FormReader(new DataTable(name, []));
        var list = (PictureList)Form.Of(typeof(PictureList))!.Read(root, new PictureList(), reader)!;
        foreach (var problem in reader.Problems) Log.Error($"{name}: {problem}");
        commonPivot ??= Point(list.pivot, name);
        if (list.px_per_unit > 0) commonScale ??= list.px_per_unit;
        foreach (var (key, note) in list.pictures)
        {
            var place = $"{name}: pictures.{key}";
            Add(note.file, new Entry(place, Point(note.size, place), Point(note.pivot, place), null, Sides(note.slice, place), Sides(note.content, place)));
        }
    }

    private void Collect(JsonElement element, float? scale, string name, JsonProperty? owner)
    {
        if (element.ValueKind == JsonValueKind.Array)
        {
            foreach (var item in element.EnumerateArray()) Collect(item, scale, name, owner);
        }
        if (element.ValueKind != JsonValueKind.Object) return;

        scale = ScaleOf(element) ?? scale;
        // "over" is a second layer on the same canvas.
        foreach (var layer in (ReadOnlySpan<string>)["file", "over"])
        {
            if (!element.TryGetProperty(layer, out var file) || file.ValueKind != JsonValueKind.String) continue;
            var place = $"{name}: {owner?.Name}";
            Add(file.GetString()!, new Entry(place, PointOf(element, "size", place), PointOf(element, "pivot", place), scale));
            if (element.TryGetProperty("slice", out _) || element.TryGetProperty("content", out _)) Log.Error($"{place}: only a table with the \"$kind\" PictureList has slices");
        }
        foreach (var member in element.EnumerateObject()) Collect(member.Value, scale, name, member);
    }

    private void Add(string file, Entry entry)
    {
        if (!drawings.Contains(file)) Log.Error($"{entry.Place}: there is no \"{file}\"");
        files.TryAdd(file, entry);
    }

    private static float? ScaleOf(JsonElement element) => element.TryGetProperty("px_per_unit", out var number) ? number.GetSingle() : null;

    private static Vector2? PointOf(JsonElement element, string name, string place) =>
        element.TryGetProperty(name, out var point) && point.ValueKind == JsonValueKind.Array
            ? Point([.. point.EnumerateArray().Select(static number => number.GetSingle())], place) : null;

    private static Vector2? Point(float[] numbers, string place) => Has(numbers, 2, place) ? new Vector2(numbers) : null;

    private static Margins Sides(float[] numbers, string place) =>
        Has(numbers, 4, place) ? new Margins(numbers[0], numbers[1], numbers[2], numbers[3]) : default;

    private static bool Has(float[] numbers, int count, string place)
    {
        if (numbers.Length != 0 && numbers.Length != count) Log.Error($"{place}: {numbers.Length} numbers stand where {count} belong");
        return numbers.Length == count;
    }
}
