using System.Globalization;
using System.Text.RegularExpressions;

namespace Encore.Game.Lingwell;

// References inside texts: {%KEY} another text, {$guid} or {$Collection:Name} a saved variable, {$Name} a value of this
// run, {$1} the first value that the caller hands over.
public sealed partial class Localization
{
    /// <summary>A text that refers to itself stops growing after so many rounds.</summary>
    private const int MostRounds = 16;

    [GeneratedRegex(@"\{%(?<key>[^{}%\s]+)\}|\{\$(?<guid>[a-f0-9]{8}(?:-[a-f0-9]{4}){3}-[a-f0-9]{12})\}|\{\$(?<pair>[^{:}\$\s]+:[^{:}\$\s]+)\}|\{\$(?!\d)(?<name>[^{:}\$\s]+)\}|\{\$(?<number>\d+)\}")]
    private static partial Regex Reference();

    /// <summary>Fills the references. If none can be filled the text comes back unchanged, for the dialogues to fill.</summary>
    public static string SubstituteVariables(string input, params string[] variables) => SubstituteVariables(input, false, variables);

    public static string SubstituteVariables(string input, bool fallbackOnly, params string[] variables) =>
        SubstituteVariables(input, fallbackOnly ? Instance.fallbackLanguageObject : Instance.selectedLanguageObject, variables);

    public static string SubstituteVariables(string input, LanguageObject customLang, params string[] variables)
    {
        if (!input.Contains('{')) return input;
        var text = input;
        var filledAny = false;
        for (var round = 0; round < MostRounds && Reference().IsMatch(text); round++)
        {
            text = Reference().Replace(text, match =>
            {
                if (Resolve(match, customLang, variables) is not { } value) return "[" + match.Value[1..^1] + "]";
                filledAny = true;
                return value;
            });
        }
        return filledAny ? text : input;
    }

    private static string? Resolve(Match match, LanguageObject table, string[] variables)
    {
        var groups = match.Groups;
        if (groups["key"] is { Success: true } key)
            return KeyExist(key.Value) ? table.GetText(key.Value) ?? "" : null;
        if (groups["guid"] is { Success: true } guid) return SaveManager.GetPersistentVariableBase(guid.Value)?.Value;
        if (groups["pair"] is { Success: true } pair) return SaveManager.GetPersistentVariableBase(pair.Value)?.Value;
        if (groups["name"] is { Success: true } name) return SaveManager.GetStringGlobalVar(name.Value);
        var number = int.TryParse(groups["number"].Value, CultureInfo.InvariantCulture, out var n) ? n : 0;
        return number >= 1 && number <= variables.Length ? variables[number - 1] : null;
    }
}
