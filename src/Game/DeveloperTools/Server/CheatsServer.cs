using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Stands in for the cheats server, with its files in the player's folder. Only a run with the developer's switch can enrol and
/// verify a device, and all else needs a verified one: a player gets refusals, and no file is written.
/// </summary>
internal sealed partial class CheatsServer(Storage storage) : ILocalService
{
    public const string Name = "cheats";

    private const string Folder = "cheats-server";

    private readonly CheatTable table = Assets.Load<CheatTable>("Cheats");

    public LocalReply Answer(LocalRequest request) => (request.Method, request.Path.Split('/')) switch
    {
        ("POST", ["", "game", "devices"]) => Enrol(request),
        ("POST", ["", "game", "verifyDevice"]) => Verify(request),
        ("GET", ["", "game", "redeem", var code]) => Redeem(request, Uri.UnescapeDataString(code)),
        ("POST", ["", "game", "snapshots"]) => ForVerified(request["deviceUniqueIdentifier"], device => KeepSnapshot(request, device)),
        ("GET", ["", "game", "snapshots", var id]) => ForVerified(request["dui"], _ => SendSnapshot(id)),
        ("POST", ["", "game", "macros"]) => ForVerified(request["deviceUniqueIdentifier"], device => KeepMacro(request, device)),
        ("GET", ["", "game", "macros", var id]) => ForVerified(request["deviceUniqueIdentifier"], _ => SendMacro(id)),
        _ => LocalReply.NotFound,
    };

    private LocalReply Redeem(LocalRequest request, string code)
    {
        var entry = table.cheats.Find(entry => entry.name.Equals(code, StringComparison.OrdinalIgnoreCase));
        if (entry is null || !(entry.enrols ? App.IsDeveloperRun : IsVerified(storage, request["dui"]))) return Refusal("Unknown cheat");
        var stored = GeneralJson.Write(new CheatDefinition.cheat { Variables = [.. entry.Variables], Methods = [.. entry.Methods] });
        var parameters = CheatsManager.CleanParameters(request["params"], out _) ?? [];
        // Escaped, a parameter stays inside its text and cannot add operations. One that is missing is left for the game to name.
        var filled = CheatsManager.Placeholder().Replace(stored, match =>
            parameters.ElementAtOrDefault(match.Groups[1].Value[0] - '1') is { } value ? GeneralJson.Write(value)[1..^1] : match.Value);
        return LocalReply.Json(new CheatDefinition.CheatResponse { success = 1, bundle = new() { json = filled } });
    }

    private static LocalReply Done(string message, int id = 0) => LocalReply.Json(new CheatsManager.Response { success = 1, message = message, insertId = id });

    private static LocalReply Refusal(string why) => LocalReply.Json(new CheatsManager.Response { message = why });

    /// <summary>Null for a file that is missing or damaged.</summary>
    private static T? Load<T>(Storage storage, string file) where T : class
    {
        try
        {
            return GeneralJson.Read<T>(storage.ReadText(file));
        }
        catch (JsonException error)
        {
            Log.Warning($"{file} cannot be read: {error.Message}");
            return null;
        }
    }
}
