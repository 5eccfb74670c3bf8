namespace Encore.Game.Lingwell;

/// <summary>The texts of one language by key. An absent or empty text waits for its translation.</summary>
public sealed class LanguageObject(LanguageDefinition definition, IReadOnlyDictionary<string, string> values)
{
    public LanguageDefinition Definition => definition;

    public IReadOnlyDictionary<string, string> Values => values;

    internal static LanguageObject Empty() => new(new LanguageDefinition(), new Dictionary<string, string>());

    public string? GetText(string key) => values.GetValueOrDefault(key) is { Length: > 0 } text ? text : null;

    public List<string> GetAllTextsList() => [.. values.Values];

    public string GetAllTexts() => string.Concat(values.Values);

    public string GetAllCharacters() => string.Concat(GetAllTexts().EnumerateRunes().Distinct());
}
