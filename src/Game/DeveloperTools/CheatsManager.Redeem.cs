using System.Text.Json;
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game;

// Applies the cheats that the server or a push message brings.
public partial class CheatsManager
{
    /// <summary>A toast tells whatever goes wrong. A call that fails ends it there: what came before stays, and no use is counted.</summary>
    /// <param name="JSON">A <see cref="CheatDefinition.cheat"/>.</param>
    /// <param name="cheat">The name under which its use is counted, if any.</param>
    public static void RedeemJSONCheats(string JSON, string? cheat)
    {
        var name = OutsideText.Plain(cheat);
        if (ReadCheat(JSON, name) is not { } definition) return;
        if (Placeholder().Matches(JSON) is { Count: > 0 } missing)
        {
            Complain($"Missing parameters: {string.Join(',', missing.Select(static match => match.Value))} in the cheat {name}");
            return;
        }
        SaveManager.VariablesAssimilation(definition.Variables?.OfType<SaveManager.OperationOnVariable>() ?? []);
        if (!InvokeAll(definition.Methods ?? [], name) || string.IsNullOrEmpty(cheat)) return;
        if (Zevra.CheatsManager is { } manager) manager.AddCheatUses(cheat);
        else CountUse(cheat);
    }

    /// <summary>Where the server puts a parameter: "%%1%%" is the first.</summary>
    [GeneratedRegex("%%([0-9])%%")]
    internal static partial Regex Placeholder();

    private static CheatDefinition.cheat? ReadCheat(string text, string name)
    {
        long line = 0, position = 0;
        try
        {
            if (GeneralJson.Read<CheatDefinition.cheat>(text) is { } definition) return definition;
        }
        catch (JsonException error)
        {
            (line, position) = (error.LineNumber ?? 0, error.BytePositionInLine ?? 0);
        }
        Complain($"{TheCheat(name)} cannot be read at line {line + 1}, position {position + 1}");
        return null;
    }

    private static bool InvokeAll(CheatMethodInvokeInfo?[] calls, string name)
    {
        for (var i = 0; i < calls.Length; i++)
        {
            try
            {
                if (calls[i] is { } call) CheatMethodInvoker.Invoke(call);
            }
            catch (Exception error)
            {
                Complain($"{TheCheat(name)} stopped at call {i + 1} of \"Methods\": {OutsideText.Plain(error.Message, 160)}");
                return false;
            }
        }
        return true;
    }

    private static string TheCheat(string name) => ("The cheat " + name).TrimEnd();

    private static void Complain(string text)
    {
        Toast.Show("warning", text, Toast.Long);
        Log.Warning(text);
    }
}
