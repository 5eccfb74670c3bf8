using Encore.Engine;

namespace Encore.Game;

/// <summary>The developers' panel and the button that opens it. Their texts are plain English.</summary>
internal static class CheatsScreen
{
    /// <summary>Each carries a <see cref="CheatsUISection"/> and gets the room between the panel's head and its result line.</summary>
    private static SceneObject[] Sections() =>
    [
        GodModeMethodsCheatsUISection.Declare(),
        VariablesScreen.Declare(),
        SnapshotsScreen.Declare(),
        TimeCheatsUISection.Declare(),
        UI.ReplayToolCheatView.Declare(),
        TestScenes.TestScenesUISection.Declare(),
    ];

    public static SceneObject Declare()
    {
        var content = new SceneObject("Sections") { Layout = Place.Fill(52, 184, 52, 116) };
        foreach (var section in Sections()) content.Children.Add(section.At(Place.Fill()).Off());

        // It takes the whole window: while it is open it lies over the counters.
        var card = Kit.Frame("card",
            Kit.Ribbon("Developer tools"),
            Kit.Close().Part(out Button close),
            Kit.DropDown([], 0).At(Place.TopLeft(52, 68, 420, 104)).Part(out DropDown dropdown),
            Kit.Row(16, Kit.Text("Cheats button", TextStyles.Strong), Kit.Switch(false).Part(out Toggle showOnMenu)).At(Place.TopRight(84, 80, 360, 80)),
            content,
            Kit.Text("", TextStyles.Strong).Named("Result").At(Place.BottomStrip(56, 52, 64, 64)).Part(out Label result));
        // All sections are in sight at once.
        dropdown.LongestList = float.PositiveInfinity;
        card.At(Place.Fill(40, 64, 40, 16)).Get<Image>()!.CatchesPointer = true;
        card.With(new CheatsController { sectionsDropdown = dropdown, resultText = result, ShowOnMenu = showOnMenu });
        return PopupFrame.Declare(CheatsPopup.PopupName, new CheatsPopup { _closeButton = close }, card);
    }

    public static SceneObject DeclareButton(Action clicked) => new("CheatsButton")
    {
        Components = { new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = CheatsManager.ButtonOrder } },
        // It is narrow enough to stay beside the meters of concerts, and can be dragged off whatever else it covers.
        Children =
        {
            Kit.Pressable(Looks.RoundCream, new SceneObject("Face") { Layout = Place.Fill(0, 0, 0, 6), Children = { Kit.Icon("bug", 40) } }, clicked)
                .At(Place.TopLeft(0, Canvas.WindowSize.Y * 0.61f, 60, 65)).With(new UI.DragAndDropUI()),
        },
    };
}
