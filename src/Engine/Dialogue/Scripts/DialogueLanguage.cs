using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Encore.Engine;

/// <summary>What the words of dialogue scripts mean in a game.</summary>
public sealed class DialogueLanguage
{
    private readonly Dictionary<Type, Func<string, Flowchart, object?>> readers = [];

    /// <summary>The command of a line that somebody says, unless a script's speaker names another one; a kind of <see cref="Say"/>.</summary>
    public required Type Say { get; init; }

    /// <summary>The command of an option; a kind of <see cref="Menu"/>.</summary>
    public required Type Menu { get; init; }

    /// <summary>Whether there is a text of that key.</summary>
    public required Func<string, bool> HasText { get; init; }

    /// <summary>Says what a word stands for where a command wants a <typeparamref name="T"/>; null: nothing.</summary>
    public DialogueLanguage Reads<T>(Func<string, T?> read) where T : class => Reads<T>((word, _) => read(word));

    /// <summary>For words that may name the flowchart's variables.</summary>
    public DialogueLanguage Reads<T>(Func<string, Flowchart, T?> read) where T : class
    {
        readers[typeof(T)] = read;
        return this;
    }

    /// <summary>Sets a field of a command as a script writes it, or answers what is wrong.</summary>
    internal string? Set(Command command, string name, string word, Flowchart flowchart)
    {
        var field = command.GetType().GetField(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase);
        if (field is null) return $"{command.GetType().Name} has no {name}";
        var problem = Read(field.FieldType, word, flowchart, out var value);
        if (problem is null) field.SetValue(command, value);
        return problem is null ? null : $"{name}: {problem}";
    }

    /// <summary>Reads a word as a value of a type.</summary>
    internal string? Read(Type type, string word, Flowchart flowchart, out object? value)
    {
        value = null;
        if (type == typeof(Block)) return (value = flowchart.FindBlock(word)) is null ? $"there is no block \"{word}\"" : null;
        if (type.IsAssignableTo(typeof(FlowchartVariable)) || word.StartsWith('$')) return ReadVariable(type, word, flowchart, out value);
        if (IsValue(type))
        {
            var problem = Read(type.GetGenericArguments()[0], word, flowchart, out var literal);
            if (problem is null) value = Activator.CreateInstance(type, literal, null);
            return problem;
        }
        for (var kind = type; kind is not null; kind = kind.BaseType)
            if (readers.TryGetValue(kind, out var read))
                return type.IsInstanceOfType(value = read(word, flowchart)) ? null : $"there is no {type.Name} \"{word}\"";
        if (type == typeof(DateTime))
        {
            var isDate = DateTime.TryParseExact(word, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date);
            value = date;
            return isDate ? null : $"\"{word}\" is no date such as 2025-12-24";
        }
        return ReadData(type, word, out value);
    }

    private static bool IsValue(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(FlowchartValue<>);

    private static string? ReadVariable(Type type, string word, Flowchart flowchart, out object? value)
    {
        var variable = flowchart.GetVariable(word.TrimStart('$'));
        value = variable;
        if (variable is null) return $"there is no variable {word}";
        if (IsValue(type) && type.GetGenericArguments()[0] == variable.Type) value = Activator.CreateInstance(type, null, variable);
        return type.IsInstanceOfType(value) ? null : $"{word} is a {variable.Type.Name}";
    }

    /// <summary>Numbers, names, lists and assets read as they do in data tables.</summary>
    private static string? ReadData(Type type, string word, out object? value)
    {
        value = null;
        if (Form.Of(type) is not { } form) return $"a script cannot give a {type.Name}";
        if (type == typeof(bool)) word = word switch { "yes" => "true", "no" => "false", _ => word };
        using var json = Parse(word, isText: type == typeof(string) || type.IsEnum);
        var reader = new FormReader();
        value = form.Read(json.RootElement, null, reader);
        if (value is FormReader.Reference reference) value = reference.Find();
        reader.LinkAll();
        return reader.Problems.FirstOrDefault()?.TrimStart(':', ' ');
    }

    private static JsonDocument Parse(string word, bool isText)
    {
        try
        {
            if (!isText) return JsonDocument.Parse(word);
        }
        catch (JsonException)
        {
            // A bare word: the path of an asset, for example.
        }
        return JsonDocument.Parse(JsonSerializer.Serialize(word.Trim('"')));
    }
}
