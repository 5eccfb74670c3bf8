/*
 * Turns simple values into JSON and back: booleans, numbers, texts, enumerations, vectors,
 * matrices and colours. ScalarForms.All pairs types with form objects, which Scalar, Whole and
 * Point build from small lambdas; EnumForm stays out of that list because it needs the concrete
 * enumeration type. A form's Write emits one JSON value. Its Read returns the boxed result, or
 * passes unusable JSON to reader.Refuse with a description of what was wanted and the current
 * value, and returns what that gives.
 */
using System.Numerics;
using System.Text.Json;

namespace Encore.Engine;

/// <summary>The forms of numbers, texts, points and colours.</summary>
internal static class ScalarForms
{
    /// <summary>"e" with row and column.</summary>
    private static readonly string[] MatrixParts = [.. from row in "0123" from column in "0123" select $"e{row}{column}"];

    /// <summary>
    /// Builds new forms at each access, so callers should keep the result. A type may appear only
    /// once if the pairs are to become a dictionary.
    /// </summary>
    public static IEnumerable<KeyValuePair<Type, Form?>> All =>
    [
        Scalar("true or false", static (json, v) => json.WriteBooleanValue(v), static (JsonElement json, out bool v) =>
        {
            // The result tells whether the JSON was a boolean at all, so the literal false gives v
            // = false but still succeeds.
            v = json.ValueKind == JsonValueKind.True;
            return v || json.ValueKind == JsonValueKind.False;
        }),
        Whole<int>(), Whole<long>(), Whole<short>(), Whole<byte>(), Whole<sbyte>(), Whole<ushort>(), Whole<uint>(),
        Scalar("a number", static (json, v) => json.WriteNumberValue(Finite(v)), static (JsonElement json, out float v) =>
        {
            v = 0;
            // TryGetSingle succeeds with infinity for a number that is too large, such as 1e60, so
            // the finite check is what refuses it.
            return json.ValueKind == JsonValueKind.Number && json.TryGetSingle(out v) && float.IsFinite(v);
        }),
        Scalar("a number", static (json, v) => json.WriteNumberValue(double.IsFinite(v) ? v : 0), static (JsonElement json, out double v) =>
        {
            v = 0;
            return json.ValueKind == JsonValueKind.Number && json.TryGetDouble(out v) && double.IsFinite(v);
        }),
        new(typeof(string), new TextForm()),
        Point("xy", default, static v => [v.X, v.Y], static p => new Vector2(p)),
        Point("xyz", default, static v => [v.X, v.Y, v.Z], static p => new Vector3(p)),
        Point("xyzw", new Quaternion(0, 0, 0, 1), static v => [v.X, v.Y, v.Z, v.W], static p => new Quaternion(p[0], p[1], p[2], p[3])),
        Point("xyzw", default, static v => [v.X, v.Y, v.Z, v.W], static p => new Vector4(p)),
        Scalar("{\"e00\":… to \"e33\":…}", static (json, v) => Write(json, [.. MatrixParts.Select((name, i) => (name, v[i / 4, i % 4]))]), static (JsonElement json, out Matrix4x4 v) =>
        {
            v = default;
            // Counts in the order of MatrixParts, row by row: i = 6 is row 1, column 2, named
            // "e12". A part that is missing becomes 0.
            for (var i = 0; i < MatrixParts.Length; i++) v[i / 4, i % 4] = Part(json, MatrixParts[i]);
            return json.ValueKind == JsonValueKind.Object;
        }),
        Scalar<Color>("a colour such as \"#FF8800\"", static (json, v) => Write(json, ("r", v.R), ("g", v.G), ("b", v.B), ("a", v.A)), ReadColor),
    ];

    private static KeyValuePair<Type, Form?> Scalar<T>(string wanted, Action<Utf8JsonWriter, T> write, ScalarForm<T>.TryRead read) where T : struct =>
        new(typeof(T), new ScalarForm<T>(wanted, write, read));

    private static KeyValuePair<Type, Form?> Point<T>(string names, T unnamed, Func<T, float[]> split, Func<float[], T> join) where T : struct =>
        new(typeof(T), new PointForm<T>(names, unnamed, split, join));

    /// <summary>
    /// Works through long in both directions, so T must fit into it. An unsigned 64-bit type would
    /// be written as a negative number above long.MaxValue.
    /// </summary>
    private static KeyValuePair<Type, Form?> Whole<T>() where T : struct, IBinaryInteger<T>, IMinMaxValue<T> => Scalar(
        $"a whole number from {T.MinValue} to {T.MaxValue}",
        static (json, v) => json.WriteNumberValue(long.CreateTruncating(v)),
        static (JsonElement json, out T v) =>
        {
            v = default;
            if (json.ValueKind != JsonValueKind.Number) return false;
            // TryGetInt64 also fails for whole numbers written with a point or an exponent, such
            // as 5.0 or 1e3; these take the way through double, up to 2^53, where doubles still
            // hold each whole number exactly.
            if (!json.TryGetInt64(out var number))
            {
                // 5.0 is a whole number too.
                if (!json.TryGetDouble(out var fraction) || Math.Abs(fraction) > 1L << 53 || fraction != Math.Truncate(fraction)) return false;
                number = (long)fraction;
            }
            v = T.CreateTruncating(number);
            // Truncating and widening again reveals a number outside T's range: 300 as a byte
            // becomes 44, which differs, so the read fails.
            return long.CreateTruncating(v) == number;
        });

    private static void Write(Utf8JsonWriter json, params ReadOnlySpan<(string Name, float Value)> parts)
    {
        json.WriteStartObject();
        foreach (var (name, value) in parts) json.WriteNumber(name, Finite(value));
        json.WriteEndObject();
    }

    /// <summary>
    /// Falls back instead of failing when the JSON is no object, the name is missing or its value
    /// is no number.
    /// </summary>
    private static float Part(JsonElement json, string name, float fallback = 0) =>
        json.ValueKind == JsonValueKind.Object && json.TryGetProperty(name, out var part)
            && part.ValueKind == JsonValueKind.Number && part.TryGetSingle(out var value) ? value : fallback;

    private static bool ReadColor(JsonElement json, out Color color)
    {
        // Can run before the kind is checked, since Part gives its fallback for a string. A colour
        // without "a" is opaque.
        color = new(Part(json, "r"), Part(json, "g"), Part(json, "b"), Part(json, "a", 1));
        if (json.ValueKind != JsonValueKind.String) return json.ValueKind == JsonValueKind.Object;
        try
        {
            color = Color.Hex(json.GetString()!);
            return true;
        }
        catch (FormatException)
        {
            return false;
        }
    }

    // JSON knows no infinity; a record that held one could never be read again.
    internal static float Finite(float value) => float.IsFinite(value) ? value : 0;
}

internal sealed class ScalarForm<T>(string wanted, Action<Utf8JsonWriter, T> write, ScalarForm<T>.TryRead read) : Form where T : struct
{
    /// <summary>
    /// Boxed once for each T and shared by all uses of Empty.
    /// </summary>
    private static readonly object None = default(T);

    public delegate bool TryRead(JsonElement json, out T value);

    public override object Empty => None;

    public override void Write(Utf8JsonWriter json, object? value) => write(json, (T)value!);

    public override object? Read(JsonElement json, object? current, FormReader reader) =>
        read(json, out var value) ? value : reader.Refuse(json, wanted, current);
}

/// <summary>Numbers that are named by a letter each.</summary>
/// <param name="unnamed">Has the values of those that are left out.</param>
internal sealed class PointForm<T>(string names, T unnamed, Func<T, float[]> split, Func<float[], T> join) : Form where T : struct
{
    private static readonly object None = default(T);

    public override object Empty => None;

    public override void Write(Utf8JsonWriter json, object? value)
    {
        json.WriteStartObject();
        // The position in the array picks the letter, so split must not return more numbers than
        // names has letters, and in the same order.
        foreach (var (i, part) in split((T)value!).Index()) json.WriteNumber(names.AsSpan(i, 1), ScalarForms.Finite(part));
        json.WriteEndObject();
    }

    public override object? Read(JsonElement json, object? current, FormReader reader)
    {
        if (json.ValueKind != JsonValueKind.Object) return Refuse();
        // The split lambdas create a new array each time, so it may be overwritten. Starting from
        // unnamed means that a quaternion given only as {"x":0.5} becomes (0.5, 0, 0, 1).
        var parts = split(unnamed);
        foreach (var part in json.EnumerateObject())
        {
            // Names must be one letter in the right case. Anything else is refused if the reader
            // has a Table, and otherwise skipped, which leaves the unnamed value in place.
            if (part.Name is [var name] && names.Contains(name) && part.Value.ValueKind == JsonValueKind.Number && part.Value.TryGetSingle(out var value)) parts[names.IndexOf(name)] = value;
            else if (reader.Table is not null) return Refuse();
        }
        return join(parts);

        object? Refuse() => reader.Refuse(json, $"numbers named {string.Join(", ", names.ToCharArray())}", current);
    }
}

internal sealed class TextForm : Form
{
    public override object Empty => "";

    public override void Write(Utf8JsonWriter json, object? value) => json.WriteStringValue((string?)value ?? "");

    /// <summary>
    /// A JSON null keeps the current text, or gives "" if there is none, so null by itself never
    /// yields a null text.
    /// </summary>
    public override object? Read(JsonElement json, object? current, FormReader reader) => json.ValueKind switch
    {
        JsonValueKind.String => json.GetString(),
        JsonValueKind.Null => current ?? "",
        _ => reader.Refuse(json, "a text", current),
    };
}

/// <summary>Written as a number. Tables may name the member instead.</summary>
internal sealed class EnumForm(Type type) : Form
{
    public override object Empty { get; } = Enum.ToObject(type, 0);

    public override void Write(Utf8JsonWriter json, object? value) =>
        json.WriteNumberValue(Convert.ToInt64(value, System.Globalization.CultureInfo.InvariantCulture));

    public override object? Read(JsonElement json, object? current, FormReader reader)
    {
        // Enum.ToObject does not check for a declared member, so combined flags and unnamed
        // numbers come through as they are.
        if (json.ValueKind == JsonValueKind.Number && json.TryGetInt64(out var number)) return Enum.ToObject(type, number);
        // TryParse also takes digits in quotes and names joined by commas.
        if (json.ValueKind == JsonValueKind.String && Enum.TryParse(type, json.GetString(), ignoreCase: true, out var named)) return named;
        return reader.Refuse(json, $"a {type.Name}", current);
    }
}
