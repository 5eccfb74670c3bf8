namespace Encore.Game;

// The settings of the developer tools.
public partial class ServiceSettings
{
    /// <summary>The cheat whose first use switches snapshots on.</summary>
    public string snapshotModeCode = "";

    /// <summary>Follows the "@" of a developer who enrols by name alone.</summary>
    public string developersMailDomain = "";
}
