/*
 * Dictionaries of named values for commands, and the reader that builds them from script text; a
 * dictionary is returned only when each of its parts could be read.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Named values, each given directly or through a variable. Scripts write them as [Song=Comet; Mood=$Mood].</summary>
public abstract class VariablesDictionary<T> : SerializableDictionary<string, FlowchartValue<T>> where T : notnull
{
    /// <summary>Null when any part cannot be read.</summary>
    public static TDictionary? Read<TDictionary>(string text, Flowchart flowchart) where TDictionary : VariablesDictionary<T>, new()
    {
        var values = new TDictionary();
        // Parts end at ";", so a value cannot hold one, but only the first "=" splits: "a=b=c"
        // gives "a" the value "b=c". A name given twice fails the whole text, while "[]" gives an
        // empty dictionary.
        foreach (var part in text.Trim('[', ']').Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (part.Split('=', 2, StringSplitOptions.TrimEntries) is not [var name, var word] || ValueOf(word, flowchart) is not { } value || !values.TryAdd(name, value))
                return null;
        return values;
    }

    private static FlowchartValue<T>? ValueOf(string word, Flowchart flowchart)
    {
        // A variable that is not found gives null, which makes Read fail.
        if (word.StartsWith('$')) return flowchart.GetVariable<FlowchartVariable<T>>(word[1..]) is { } variable ? (FlowchartValue<T>)variable : null;
        return ValueText.TryRead(word, typeof(T), out var literal) ? new FlowchartValue<T>((T)literal!) : null;
    }
}

public class StringVariablesDictionary : VariablesDictionary<string>;

public class IntVariablesDictionary : VariablesDictionary<int>;

public class FloatVariablesDictionary : VariablesDictionary<float>;
