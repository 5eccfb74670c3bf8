using Encore.Engine;

namespace Encore.Game.Tests;

internal static class DeveloperHost
{
    /// <summary>As a start with the developer's switch, in a scene that is there already: enrolled, verified, snapshots on, button shown.</summary>
    public static void BecomeDeveloper(this HeadlessHost host)
    {
        host.Developer = true;
        if (!CCPA.IsAgeKnown) CCPA.SetAge(30);
        Assert.True(host.RunUntil(static () => DeveloperStart.Instance.IsReady));
    }

    /// <summary>Opens the panel with a click on the cheats button.</summary>
    public static CheatsController OpenPanel(this HeadlessHost host)
    {
        host.Click(Zevra.CheatsManager!.menu!.GetInChildren<Button>()!.Object);
        host.Run(0.8f);
        return Assert.IsType<CheatsPopup>(Zevra.PopUp!.Top).Object.GetInChildren<CheatsController>()!;
    }

    public static T Show<T>(this CheatsController panel) where T : CheatsUISection
    {
        var section = panel.Object.GetInChildren<T>(includeInactive: true)!;
        panel.sectionsDropdown.Chosen = panel.sectionsDropdown.Options.ToList().IndexOf(section.name);
        return section;
    }

    public static bool HasLogged(this HeadlessHost host, string text) => host.Entries.Exists(entry => entry.Text.Contains(text, StringComparison.Ordinal));
}
