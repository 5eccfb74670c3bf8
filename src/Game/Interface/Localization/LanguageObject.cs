namespace Encore.Game.Lingwell;

/// <summary>The texts of one language by key. An absent text waits for its translation; an empty one is meant to be empty.</summary>
public sealed class LanguageObject(LanguageDefinition definition, IReadOnlyDictionary<string, string> values)
{
    public LanguageDefinition Definition => definition;

    public IReadOnlyDictionary<string, string> Values => values;

    public string? GetText(string key) => values.GetValueOrDefault(key);
}
