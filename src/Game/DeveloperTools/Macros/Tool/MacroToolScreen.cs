using Encore.Engine;

namespace Encore.Game.UI;

/// <summary>How the macro tool looks: a small dark panel over everything but toasts.</summary>
internal static class MacroToolScreen
{
    private const int Order = 15000;
    private const float Width = 480, Gap = 12, Line = 96;

    private static readonly TextStyle Light = TextStyles.Heading with { Color = Color.White };

    public static SceneObject Declare()
    {
        var recUI = Strip(
            Kit.Pink("Record", icon: "video").At(Place.Center(260, Line)).Part(out Button record),
            Kit.Cream("Stop", icon: "pause").At(Place.Center(260, Line)).Part(out Button stop).Off(),
            Kit.Text("0:00", Light with { Size = 44, Align = TextAlign.Center }).At(Place.Fill()).Part(out Label timer));
        var menuMacros = Strip(
            Kit.Field("", "Number", 9, content: TextContent.Digits).At(Place.Fill(0, 4, 0, 4)).Part(out TextField macroId),
            Kit.Mint("Play").At(Place.Center(190, Line)).Part(out Button download));
        var saveReplay = Kit.Column(Gap,
            Kit.Field("", "Name", 60).At(Place.TopStrip(0, 88)).Part(out TextField userName),
            Kit.Field("", "Description", 200).At(Place.TopStrip(0, 88)).Part(out TextField description),
            Strip(Kit.Cream("Cancel").At(Place.Fill()).Part(out Button cancel), Kit.Mint("Upload").At(Place.Fill()).Part(out Button upload))).At(Place.TopStrip(0, 0)).Off();
        var topMenu = Kit.Row(Gap, Kit.Icon("hand", 44), Kit.Text("Macros", Light)).At(Place.TopStrip(0, 48));

        // It starts on the right, away from the cheats button.
        var panel = new SceneObject("Panel").At(Place.TopLeft(Canvas.WindowSize.X - Width - 24, 260, Width, 0))
            .With(new Panel { Tint = Palette.Ink.WithAlpha(0.94f), CornerRadius = 36, CatchesPointer = true })
            .With(new Column { Gap = Gap, Padding = new(20, 16, 20, 20), FitsHeight = true }, new DragAndDropUI())
            .With(topMenu, recUI, menuMacros, saveReplay);
        return new SceneObject("Macro tool").With(panel).With(new Canvas { SortingLayer = "OverUI", SortingOrder = Order }, new RecordInputsView
        {
            panel = panel,
            timer = timer,
            recButton = record,
            stopRectButton = stop,
            saveReplay = saveReplay,
            menuMacros = menuMacros,
            userName = userName,
            descriptionFile = description,
            macroId = macroId,
            uploadMacroButton = upload,
            cancelMacroButton = cancel,
            downloadMacroButton = download,
        });
    }

    private static SceneObject Strip(params ReadOnlySpan<SceneObject> pieces) => Kit.Row(Gap, pieces).At(Place.TopStrip(0, Line));
}
