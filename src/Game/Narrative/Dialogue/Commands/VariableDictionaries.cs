using Encore.Engine;

namespace Encore.Game;

/// <summary>Named texts, each given directly or through a variable. Scripts write them as [Song=Comet; Mood=happy].</summary>
public class StringVariablesDictionary : SerializableDictionary<string, FlowchartValue<string>>
{
    public static StringVariablesDictionary? Read(string text) => NamedValues.Into(new StringVariablesDictionary(), text);
}

/// <summary>Named whole numbers; see <see cref="StringVariablesDictionary"/>.</summary>
public class IntVariablesDictionary : SerializableDictionary<string, FlowchartValue<int>>
{
    public static IntVariablesDictionary? Read(string text) => NamedValues.Into(new IntVariablesDictionary(), text);
}

/// <summary>Named numbers; see <see cref="StringVariablesDictionary"/>.</summary>
public class FloatVariablesDictionary : SerializableDictionary<string, FlowchartValue<float>>
{
    public static FloatVariablesDictionary? Read(string text) => NamedValues.Into(new FloatVariablesDictionary(), text);
}

file static class NamedValues
{
    /// <summary>Null when any part cannot be read.</summary>
    public static TDictionary? Into<TDictionary>(TDictionary values, string text) where TDictionary : class
    {
        foreach (var part in text.Trim('[', ']').Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
        {
            var parts = part.Split('=', 2, StringSplitOptions.TrimEntries);
            if (parts.Length < 2 || !Add(values, parts[0], parts[1])) return null;
        }
        return values;
    }

    private static bool Add(object values, string name, string value) => values switch
    {
        StringVariablesDictionary texts => texts.TryAdd(name, value),
        IntVariablesDictionary numbers => ValueText.TryRead(value, typeof(int), out var number) && numbers.TryAdd(name, (int)number!),
        FloatVariablesDictionary fractions => ValueText.TryRead(value, typeof(float), out var fraction) && fractions.TryAdd(name, (float)fraction!),
        _ => false,
    };
}
