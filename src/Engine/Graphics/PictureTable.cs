using System.Numerics;
using System.Text.Json;

namespace Encore.Engine;

/// <summary>
/// What the tables beside the art say about it. Any object in them that names a "file" describes it: "slice" and "content" (left,
/// top, right, bottom), "sharpest", "pivot" (pixels, y downwards) and "px_per_unit". The last two, at the top of a table, go for
/// all files of the folder that do not have their own.
/// </summary>
internal sealed class PictureTable
{
    private sealed record Entry(Margins Slices, Margins Content, float? Sharpest, Vector2? Pivot, float? PixelsPerUnit);

    private readonly Dictionary<string, Entry> files = new(StringComparer.Ordinal);
    private Vector2? commonPivot;
    private float? commonScale;

    public static PictureTable Read(string folder)
    {
        var table = new PictureTable();
        foreach (var file in Directory.EnumerateFiles(folder, "*.json").Order(StringComparer.Ordinal))
        {
            using var document = JsonDocument.Parse(File.ReadAllBytes(file));
            var root = document.RootElement;
            if (root.ValueKind != JsonValueKind.Object) continue;
            table.commonPivot ??= PointOf(root);
            table.commonScale ??= ScaleOf(root);
            table.Collect(root, ScaleOf(root));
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
        if (entry.Sharpest is { } sharpest) picture.Sharpest = sharpest;
    }

    private void Collect(JsonElement element, float? scale)
    {
        if (element.ValueKind == JsonValueKind.Array)
        {
            foreach (var item in element.EnumerateArray()) Collect(item, scale);
        }
        if (element.ValueKind != JsonValueKind.Object) return;

        scale = ScaleOf(element) ?? scale;
        // "over" is a second layer on the same canvas.
        foreach (var name in (ReadOnlySpan<string>)["file", "over"])
        {
            if (element.TryGetProperty(name, out var file) && file.ValueKind == JsonValueKind.String)
                files.TryAdd(file.GetString()!, new Entry(MarginsOf(element, "slice"), MarginsOf(element, "content"), NumberOf(element, "sharpest"), PointOf(element), scale));
        }
        foreach (var member in element.EnumerateObject()) Collect(member.Value, scale);
    }

    private static float? ScaleOf(JsonElement element) => NumberOf(element, "px_per_unit") ?? NumberOf(element, "pixelsPerUnit");

    private static float? NumberOf(JsonElement element, string name) => element.TryGetProperty(name, out var number) ? number.GetSingle() : null;

    private static Vector2? PointOf(JsonElement element) =>
        element.TryGetProperty("pivot", out var point) && point.ValueKind == JsonValueKind.Array ? new Vector2(point[0].GetSingle(), point[1].GetSingle()) : null;

    private static Margins MarginsOf(JsonElement element, string name) =>
        element.TryGetProperty(name, out var m) && m.ValueKind == JsonValueKind.Array
            ? new Margins(m[0].GetSingle(), m[1].GetSingle(), m[2].GetSingle(), m[3].GetSingle())
            : default;
}
