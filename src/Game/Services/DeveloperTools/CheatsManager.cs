using Encore.Engine;

namespace Encore.Game;

/// <summary>The developer tools' place among the tool managers; the tools themselves are not part of the game yet.</summary>
public partial class CheatsManager : ZevraToolManager
{
    private const string Server = "cheats";

    public static string productionDomain => LocalServer.AddressOf(Server, ServiceSettings.Current.cheatsServer);

    public override void Init() => BeginInit();

    /// <summary>Whether the device is known to the developers' server, and which cheats it has redeemed how often.</summary>
    public static bool CheckSubscribeMe(out Dictionary<string, int> cheats)
    {
        cheats = [];
        return false;
    }

    public static int GetCheatUses(string name) => 0;

    public static void RedeemJSONCheats(string JSON, string? cheat) => Log.Info("There are no developer tools to apply the cheat " + cheat);

    /// <summary>Reads one row of values with commas between; answers them trimmed, and joined again without blanks.</summary>
    public static List<string>? CleanParameters(string? parameter, out string cleanParameter)
    {
        var fields = CsvReader.Parse(parameter ?? "").FirstOrDefault()?.ConvertAll(static field => field.Trim());
        cleanParameter = string.Join(',', fields ?? []);
        return fields;
    }

    internal static void Declare() => LocalServer.Declare(Server, static () => new RefusingServer());

    private sealed class RefusingServer : ILocalService
    {
        public LocalReply Answer(LocalRequest request) => LocalReply.Json(new CheatDefinition.CheatResponse());
    }
}

/// <summary>What the cheats server answers to a code.</summary>
public class CheatDefinition
{
    public class CheatResponse
    {
        public int success;
        public jsonMSG? bundle;
    }

    public class jsonMSG
    {
        public string? json;
    }

    public static class CheatResponseParser
    {
        public static CheatResponse? ParseData(string data) => GeneralJson.Read<CheatResponse>(data);
    }
}

/// <summary>The place of the overlay that shows touches.</summary>
public static class PointerInput
{
    public static bool IsShown { get; private set; }

    public static void SetActive(bool Status, bool OnlyPointers) => IsShown = Status;
}
