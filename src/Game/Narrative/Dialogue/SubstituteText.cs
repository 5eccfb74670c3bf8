using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Fills references in the lines of conversations: {%KEY} another text, {$Name} a variable of the flowchart, {$guid} a saved one.
/// </summary>
public static partial class SubstituteText
{
    public const string SubstituteVariableRegexString = @"(?:{%([^{}%\s]+)%?})|(?:{\$([^{}\$\s]+)})";

    /// <summary>Texts may refer to texts that refer to texts, but not for ever.</summary>
    private const int Depth = 5;

    /// <summary>The last text had references.</summary>
    public static bool successMatch { get; private set; }

    [GeneratedRegex(SubstituteVariableRegexString)]
    private static partial Regex Token();

    [GeneratedRegex("[a-f0-9]{8}(?:-[a-f0-9]{4}){3}-[a-f0-9]{12}")]
    private static partial Regex GuidText();

    /// <summary>The text with its references filled; if none can be filled it comes back as it is.</summary>
    public static string SubstituteVariables(string input, Flowchart? flowchart = null)
    {
        successMatch = Token().IsMatch(input);
        var (text, changed) = (input, false);
        for (var round = 0; round < Depth && Token().IsMatch(text); round++)
            text = Token().Replace(text, match =>
            {
                var value = match.Groups[1].Success ? TextOf(match.Groups[1].Value) : ValueOf(match.Groups[2].Value, flowchart);
                changed |= value is not null;
                return value ?? $"[{match.Value[1]}{match.Groups[1].Value}{match.Groups[2].Value}]";
            });
        return changed ? text : input;
    }

    private static string? TextOf(string key)
    {
        if (Localization.HasInstance) return Localization.KeyExist(key) ? Localization.Get(key) : null;
        Log.Info("No existe un archivo de configuracion de Lingwell!!!!!");
        return null;
    }

    private static string? ValueOf(string name, Flowchart? flowchart)
    {
        if (flowchart?.GetVariable(name) is { Scope: VariableScope.Private } variable) return variable.Text;
        return GuidText().Match(name) is { Success: true } guid && SaveManager.ExistPersistentVariable(Guid.Parse(guid.Value))
            ? SaveManager.GetPersistentVariableBase(Guid.Parse(guid.Value))!.Value
            : null;
    }
}
