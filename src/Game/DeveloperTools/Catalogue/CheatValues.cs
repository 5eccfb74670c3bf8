using System.Globalization;

namespace Encore.Game;

/// <summary>The six types that cheats take, and their text forms.</summary>
internal static class CheatValues
{
    public static bool IsSupported(Type type) =>
        type == typeof(string) || type == typeof(bool) || type == typeof(float) || type == typeof(int) || type == typeof(double) || type == typeof(DateTime);

    public static string? Write(object? value) => value is null ? null : Convert.ToString(value, SaveCulture.Instance);

    /// <summary>Null for another type, and for a text that is not of the type.</summary>
    /// <param name="tag">The type's full name.</param>
    /// <param name="text">The value.</param>
    public static object? Read(string? tag, string? text) => tag switch
    {
        "System.String" => text,
        "System.Boolean" when bool.TryParse(text, out var flag) => flag,
        "System.Single" when float.TryParse(text, NumberStyles.Float, SaveCulture.Instance, out var single) && float.IsFinite(single) => single,
        "System.Int32" when int.TryParse(text, NumberStyles.Integer, SaveCulture.Instance, out var whole) => whole,
        "System.Double" when double.TryParse(text, NumberStyles.Float, SaveCulture.Instance, out var real) && double.IsFinite(real) => real,
        "System.DateTime" when ValueText.TryRead(text, typeof(DateTime), out var date) => date,
        _ => null,
    };
}
