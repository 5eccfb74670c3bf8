using Encore.Engine;

namespace Encore.Game.Tests.Screens;

internal static partial class ScreenTable
{
    private static Screen[] DeveloperTools =>
    [
        new("CheatsPopup", Steps(OpenCheats)),
        new("CheatsPopup, methods", Steps(OpenCheats, static () => Find<GodModeMethodsCheatsUISection>().OpenClass(1), static () => Scenes.FindAll<MethodUIElement>()[1].head.OnSubmit())),
        new("CheatsPopup, time", Steps(OpenCheats, static () => ShowSection("Time"))),
        new("CheatsPopup, macros", Steps(OpenCheats, static () => ShowSection("Macros"))),
        new("Picker_Popup", Steps(OpenCheats, static () => Pickers.PickDate(new DateTime(2024, 2, 29), static _ => { }))),
    ];

    private static void OpenCheats() => Zevra.CheatsManager!.OpenCheatsMenu();

    private static void ShowSection(string name)
    {
        var list = Find<CheatsController>().sectionsDropdown;
        list.Chosen = list.Options.ToList().IndexOf(name);
    }
}
