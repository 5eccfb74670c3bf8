using System.Numerics;
using System.Text.Json;

namespace Encore.Engine;

/// <summary>The forms of numbers, texts, points and colours.</summary>
internal static class ScalarForms
{
    /// <summary>"e" with row and column.</summary>
    private static readonly string[] MatrixParts = [.. from row in "0123" from column in "0123" select $"e{row}{column}"];

    public static IEnumerable<KeyValuePair<Type, Form?>> All =>
    [
        Scalar("true or false", static (json, v) => json.WriteBooleanValue(v), static (JsonElement json, out bool v) =>
        {
            v = json.ValueKind == JsonValueKind.True;
            return v || json.ValueKind == JsonValueKind.False;
        }),
        Whole<int>(), Whole<long>(), Whole<short>(), Whole<byte>(), Whole<sbyte>(), Whole<ushort>(), Whole<uint>(),
        Scalar("a number", static (json, v) => json.WriteNumberValue(Finite(v)), static (JsonElement json, out float v) =>
        {
            v = 0;
            return json.ValueKind == JsonValueKind.Number && json.TryGetSingle(out v) && float.IsFinite(v);
        }),
        Scalar("a number", static (json, v) => json.WriteNumberValue(double.IsFinite(v) ? v : 0), static (JsonElement json, out double v) =>
        {
            v = 0;
            return json.ValueKind == JsonValueKind.Number && json.TryGetDouble(out v) && double.IsFinite(v);
        }),
        new(typeof(string), new TextForm()),
        Scalar("{\"x\":…,\"y\":…}", static (json, v) => Write(json, ("x", v.X), ("y", v.Y)), static (JsonElement json, out Vector2 v) =>
        {
            v = new(Part(json, "x"), Part(json, "y"));
            return json.ValueKind == JsonValueKind.Object;
        }),
        Scalar("{\"x\":…,\"y\":…,\"z\":…}", static (json, v) => Write(json, ("x", v.X), ("y", v.Y), ("z", v.Z)), static (JsonElement json, out Vector3 v) =>
        {
            v = new(Part(json, "x"), Part(json, "y"), Part(json, "z"));
            return json.ValueKind == JsonValueKind.Object;
        }),
        Scalar("{\"x\":…,\"y\":…,\"z\":…,\"w\":…}", static (json, v) => Write(json, ("x", v.X), ("y", v.Y), ("z", v.Z), ("w", v.W)), static (JsonElement json, out Quaternion v) =>
        {
            v = new(Part(json, "x"), Part(json, "y"), Part(json, "z"), Part(json, "w", 1));
            return json.ValueKind == JsonValueKind.Object;
        }),
        Scalar("{\"x\":…,\"y\":…,\"z\":…,\"w\":…}", static (json, v) => Write(json, ("x", v.X), ("y", v.Y), ("z", v.Z), ("w", v.W)), static (JsonElement json, out Vector4 v) =>
        {
            v = new(Part(json, "x"), Part(json, "y"), Part(json, "z"), Part(json, "w"));
            return json.ValueKind == JsonValueKind.Object;
        }),
        Scalar("{\"e00\":… to \"e33\":…}", static (json, v) => Write(json, [.. MatrixParts.Select((name, i) => (name, v[i / 4, i % 4]))]), static (JsonElement json, out Matrix4x4 v) =>
        {
            v = default;
            for (var i = 0; i < MatrixParts.Length; i++) v[i / 4, i % 4] = Part(json, MatrixParts[i]);
            return json.ValueKind == JsonValueKind.Object;
        }),
        Scalar<Color>("a colour such as \"#FF8800\"", static (json, v) => Write(json, ("r", v.R), ("g", v.G), ("b", v.B), ("a", v.A)), ReadColor),
    ];

    private static KeyValuePair<Type, Form?> Scalar<T>(string wanted, Action<Utf8JsonWriter, T> write, ScalarForm<T>.TryRead read) where T : struct =>
        new(typeof(T), new ScalarForm<T>(wanted, write, read));

    private static KeyValuePair<Type, Form?> Whole<T>() where T : struct, IBinaryInteger<T>, IMinMaxValue<T> => Scalar(
        $"a whole number from {T.MinValue} to {T.MaxValue}",
        static (json, v) => json.WriteNumberValue(long.CreateTruncating(v)),
        static (JsonElement json, out T v) =>
        {
            v = default;
            if (json.ValueKind != JsonValueKind.Number) return false;
            if (!json.TryGetInt64(out var number))
            {
                // 5.0 is a whole number too.
                if (!json.TryGetDouble(out var fraction) || Math.Abs(fraction) > 1L << 53 || fraction != Math.Truncate(fraction)) return false;
                number = (long)fraction;
            }
            v = T.CreateTruncating(number);
            return long.CreateTruncating(v) == number;
        });

    private static void Write(Utf8JsonWriter json, params ReadOnlySpan<(string Name, float Value)> parts)
    {
        json.WriteStartObject();
        foreach (var (name, value) in parts) json.WriteNumber(name, Finite(value));
        json.WriteEndObject();
    }

    private static float Part(JsonElement json, string name, float fallback = 0) =>
        json.ValueKind == JsonValueKind.Object && json.TryGetProperty(name, out var part)
            && part.ValueKind == JsonValueKind.Number && part.TryGetSingle(out var value) ? value : fallback;

    private static bool ReadColor(JsonElement json, out Color color)
    {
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
    private static float Finite(float value) => float.IsFinite(value) ? value : 0;
}

internal sealed class ScalarForm<T>(string wanted, Action<Utf8JsonWriter, T> write, ScalarForm<T>.TryRead read) : Form where T : struct
{
    private static readonly object None = default(T);

    public delegate bool TryRead(JsonElement json, out T value);

    public override object Empty => None;

    public override void Write(Utf8JsonWriter json, object? value) => write(json, (T)value!);

    public override object? Read(JsonElement json, object? current, FormReader reader) =>
        read(json, out var value) ? value : reader.Refuse(json, wanted, current);
}

internal sealed class TextForm : Form
{
    public override object Empty => "";

    public override void Write(Utf8JsonWriter json, object? value) => json.WriteStringValue((string?)value ?? "");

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
        if (json.ValueKind == JsonValueKind.Number && json.TryGetInt64(out var number)) return Enum.ToObject(type, number);
        if (json.ValueKind == JsonValueKind.String && Enum.TryParse(type, json.GetString(), ignoreCase: true, out var named)) return named;
        return reader.Refuse(json, $"a {type.Name}", current);
    }
}
