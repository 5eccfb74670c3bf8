namespace Encore.Game;

/// <summary>The developer tools' place among the tool managers; the tools themselves are not part of the game yet.</summary>
public class CheatsManager : ZevraToolManager
{
    public override void Init() => BeginInit();

    /// <summary>Whether the device is known to the developers' server, and which cheats it has redeemed how often.</summary>
    public static bool CheckSubscribeMe(out Dictionary<string, int> cheats)
    {
        cheats = [];
        return false;
    }
}
