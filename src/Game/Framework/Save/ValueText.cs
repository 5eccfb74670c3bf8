using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The text forms of saved values.</summary>
public static class ValueText
{
    /// <summary>The text of a simple value; composite values become JSON.</summary>
    public static string Write<T>(T value) => (object?)value switch
    {
        null => "",
        IFormattable simple when IsSimple(typeof(T)) => simple.ToString(null, SaveCulture.Instance),
        string or bool => value!.ToString()!,
        var record => PlainRecord.Write(record),
    };

    /// <summary>
    /// Reads a text as the wanted type. A stored text may come from a developer tool or another version, so this never
    /// fails: a number is cut to the wanted kind, anything else answers false.
    /// </summary>
    public static bool TryRead(string? text, Type type, out object? value)
    {
        value = null;
        if (text is null) return false;
        var culture = SaveCulture.Instance;
        if (type == typeof(string)) value = text;
        else if (type == typeof(int))
        {
            if (int.TryParse(text, NumberStyles.Integer, culture, out var whole)) value = whole;
            else if (TryNumber(text, out var number)) value = Cut(number);
        }
        else if (type == typeof(float)) value = TryNumber(text, out var number) ? (float)number : null;
        else if (type == typeof(double)) value = TryNumber(text, out var number) ? number : null;
        else if (type == typeof(bool)) value = bool.TryParse(text.Trim(), out var flag) ? flag : null;
        else if (type == typeof(DateTime))
            value = DateTime.TryParse(text, culture, DateTimeStyles.None, out var date) ? DateTime.SpecifyKind(date, DateTimeKind.Unspecified) : null;
        else if (text.Length > 0) value = PlainRecord.Read(text, type);
        return value is not null;
    }

    /// <summary>A real number as a 32-bit whole one: cut towards zero, held inside the range, 0 if it is no number.</summary>
    public static int Cut(double number) => double.IsNaN(number) ? 0 : (int)Math.Clamp(Math.Truncate(number), int.MinValue, int.MaxValue);

    public static bool TryNumber(string text, out double number) =>
        double.TryParse(text, NumberStyles.Float | NumberStyles.AllowThousands, SaveCulture.Instance, out number);

    private static bool IsSimple(Type type) => PersistentTypeData.GetEnumFromType(type) != PersistentTypeData.TypeData.Null;
}
