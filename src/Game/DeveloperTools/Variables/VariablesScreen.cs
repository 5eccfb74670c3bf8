/*
 * Builds the object tree of the variable editor and hands its parts to the components that run it.
 * Declare makes the two virtual lists, their pages, the search row and the foot, and gives them to
 * GodModeVarsCheatsUISection. The lists call the Make methods for cells and the Bind methods to
 * fill them, so a Bind method relies on the structure its Make method builds. What is pending is
 * read from PendingEdits at each binding, not kept in a cell.
 */
using Encore.Engine;
using Line = Encore.Game.GodModeVarsCheatsUISection.Line;

namespace Encore.Game;

/// <summary>How the variable editor looks.</summary>
internal static class VariablesScreen
{
    /// <summary>
    /// Heights of a row with the editor beside the text and with the editor below it. The tall one
    /// holds 10 + 104 for the text and 88 + 20 for the editor, 222 of its 226. In the wide one the
    /// text ends at 114 and the editor at 106, both within 128.
    /// </summary>
    private const float WideRow = 128, TallRow = 226;

    public static SceneObject Declare()
    {
        var collections = new VirtualList<Collection> { Make = CollectionButton, Bind = ShowCollection, CellSize = new(0, 92), Gap = new(12), Across = 2 };
        var variables = new VirtualList<Line> { Make = VariableRow, Bind = ShowVariable, Gap = new(10) };
        var collectionsPage = Page(collections);
        // The variable list gets its cell size here and not where it is made, as it depends on the
        // window's shape: 226 high when tall, otherwise 128.
        var variablesPage = Page(variables).With(new ByWindow { Changed = tall => variables.CellSize = new(0, tall ? TallRow : WideRow) });
        var nothingFound = Kit.Text("No variable matches.", TextStyles.Heading.Centered()).At(Place.Fill());
        var head = Kit.Row(12,
            ToolKit.Button(Looks.Cream, " ").At(Place.Fill()).Part(out Button back),
            Kit.Field("", "Search").At(Place.Fill()).Part(out TextField filter),
            Kit.SmallClose().Part(out Button clear));
        var foot = Kit.Row(20,
            ToolKit.Button(Looks.Cream, "Cancel", 300).Part(out Button cancel),
            ToolKit.Button(Looks.Mint, "Save", 300).Part(out Button save));

        // The foot is both a child of the column and the section's FootButtons, so the section can
        // hide it while nothing is pending. The notice shares the inset with both pages, and
        // Filter decides which of the three is seen.
        return Kit.Column(10,
            head.At(Place.TopStrip(0, ToolKit.Height)),
            Kit.Inset(collectionsPage, variablesPage, nothingFound).At(Place.Fill()),
            foot.At(Place.TopStrip(0, ToolKit.Height))).Named("Variables").With(new GodModeVarsCheatsUISection
            {
                name = "Variables",
                collectionsContent = collections,
                variablesContent = variables,
                collectionsPage = collectionsPage,
                variablesPage = variablesPage,
                nothingFound = nothingFound,
                filterText = filter,
                filterClear = clear,
                returnFromCollection = back,
                FootButtons = foot,
                cancel = cancel,
                save = save,
            });
    }

    private static SceneObject Page(Component list) => Kit.Scroll(new SceneObject("List").At(Place.TopStrip(0, 0)).With(list));

    /// <summary>
    /// The order matters: ShowCollection finds the name as child 0 and the marker as child 1.
    /// </summary>
    private static SceneObject CollectionButton() => ToolKit.Plate(
        Kit.Text("", TextStyles.Strong).At(Place.Fill(28, 0, 84, 6)),
        Kit.Icon("pencil", 48).Named("Marker").At(Place.Right(24, 48, 48, 3)));

    private static void ShowCollection(SceneObject cell, Collection collection)
    {
        cell.Children[0].Get<Label>()!.Text = TextTags.Escape(collection.nameCollection);
        cell.Children[1].Active = PendingEdits.In(collection).Count > 0;
        // Assigned, not added, so that a cell used again forgets the collection it showed before.
        // The section is looked up at the press, when the cell lies below it.
        cell.Get<Button>()!.Clicked = () => cell.GetInParents<GodModeVarsCheatsUISection>()!.Open(collection);
    }

    /// <summary>
    /// Passes the pending text, or null if there is none. An edit therefore survives its row being
    /// used for another variable, and comes back when its own is shown again.
    /// </summary>
    private static void ShowVariable(SceneObject cell, Line line) =>
        cell.Get<VariableUIElement>()!.Initialize(line.Variable, line.HasFullPath, PendingEdits.ValueOf(line.Variable.IdVariable));

    private static SceneObject VariableRow()
    {
        // Lies in the same strip at the bottom as the options below. ShowPanel shows one and hides
        // the other, so they may overlap.
        var defaults = new SceneObject("Defaults").At(Place.BottomStrip(4, 54)).With(new Row { Gap = 10 }).With(
            Kit.Text("Default:", TextStyles.Quiet),
            Kit.Text("", TextStyles.Quiet).Part(out Label textDefault),
            Kit.Text("", TextStyles.Quiet).Part(out Label dateDefault),
            Kit.Switch(false).At(Place.Center(64, 36)).Part(out Toggle flagDefault),
            Kit.Text("", TextStyles.Quiet).Part(out Label description));
        // The switch only displays the default value and must not answer to a press.
        flagDefault.Interactable = false;
        var options = new SceneObject("Options").At(Place.BottomStrip(0, 60)).With(new Row { Gap = 8 }).With(
            ToolKit.SmallButton("Copy", 110).Part(out Button copy),
            ToolKit.SmallButton("Paste", 110).Part(out Button paste),
            ToolKit.SmallButton("Copy default", 190).Part(out Button copyDefault));

        // The three editors are made for every row and fill the same place, because a row can be
        // given a variable of another type later. Initialize leaves one active.
        var text = ToolKit.Field("empty").At(Place.Fill()).Part(out TextField value);
        var flag = Kit.Switch(false).At(Place.Right(0, 128, 72)).Part(out Toggle flagValue);
        // The day and time buttons start with a blank text that ShowPicked replaces. The limits of
        // 2 and 3 digits match the parts of a time that DateValue writes: 7 milliseconds go out as
        // "007".
        var date = Kit.Row(6,
            ToolKit.Button(Looks.Cream, " ", textSize: 24).At(Place.Fill()).Part(out Button day),
            ToolKit.Button(Looks.Cream, " ", 116, textSize: 24).Part(out Button time),
            Kit.Text(":", TextStyles.Strong),
            ToolKit.Field("s", 96, TextContent.Digits, limit: 2).Part(out TextField seconds),
            Kit.Text(".", TextStyles.Strong),
            ToolKit.Field("ms", 116, TextContent.Digits, limit: 3).Part(out TextField milliseconds)).At(Place.Fill());

        // In the first of the two layouts the text stops 590 from the right edge, which leaves 10
        // beside an editor that is 560 wide and 20 from that edge. In the second, the editor has a
        // strip of its own at the bottom and the text may run on to 24. A change of the editor's
        // width has to be made in both numbers.
        var row = ToolKit.Plate(
            Kit.CheckBox(false).At(Place.TopLeft(20, 30, 60, 60)).Part(out Toggle selected),
            new SceneObject("About").At(Place.TopStrip(10, 104, 96, 590), Place.TopStrip(10, 104, 96, 24)).With(
                Kit.Text("", TextStyles.Strong with { Size = 26 }).At(Place.TopStrip(0, 46)).Part(out Label title), defaults, options),
            new SceneObject("Editor").At(Place.TopRight(20, 18, 560, ToolKit.Height), Place.BottomStrip(20, ToolKit.Height, 96, 24)).With(text, flag, date));
        // The parts are required members, so one that is left out here fails to compile instead of
        // being null at the first binding.
        return row.With(new VariableUIElement
        {
            row = row.Get<Button>()!,
            selected = selected,
            title = title,
            description = description,
            Defaults = defaults,
            Panel = options,
            copy = copy,
            paste = paste,
            copyDefault = copyDefault,
            NoBool = text,
            NoBoolValue = value,
            NoBoolDefValue = textDefault,
            Bool = flag,
            BoolValue = flagValue,
            BoolDefValue = flagDefault,
            Date = date,
            dateButton = day,
            timeButton = time,
            seconds = seconds,
            milliseconds = milliseconds,
            DateDefValue = dateDefault,
        });
    }
}
