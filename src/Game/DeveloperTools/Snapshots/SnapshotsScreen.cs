/*
 * Builds the objects of the snapshot section and of its rows, and hands their parts to the
 * components that run them. Declare lays out the page and gives its pieces to a
 * SnapshotCheatsUISection; Row does the same for one snapshot with a SnapshotUIElement. While a
 * tree is being built, Part fills out variables, and these are what links the layout to the
 * component's members. Line, Cells, Setting and WithArrow are the shared building blocks.
 */
using Encore.Engine;
using static Encore.Game.CheatsManager.SnapShotDB;

namespace Encore.Game;

/// <summary>How the snapshot section looks.</summary>
internal static class SnapshotsScreen
{
    public static SceneObject Declare()
    {
        var head = Kit.Row(12,
            Kit.Text("", TextStyles.Heading).At(Place.Fill()).Part(out Label total),
            WithArrow("Oldest first", 290).Part(out Button sort),
            WithArrow("Settings", 250).Part(out Button unfoldSettings)).At(Place.TopStrip(0, ToolKit.Height));
        // Starts switched off, like the checks below. The section receives both objects along with
        // the buttons that unfold them.
        var settings = Cells(
            Setting("Seconds\nbetween", out var interval),
            Setting("Keep\nat most", out var most),
            ToolKit.Field("Name contains").Part(out TextField filter),
            WithArrow("Filters", 0).Part(out Button unfoldFilters)).Off();

        // Each toggle is stored at the index equal to its TypeSH number. The enum's values must
        // therefore run from 0 without gaps: in an enum of five, a value numbered 5 would fall
        // outside the array.
        var types = Enum.GetValues<TypeSH>();
        var typeToggles = new Toggle[types.Length];
        var checks = Kit.Grid(new(216, 60), 4).Wide().Off();
        // The label comes from LookOf, so a filter bears the same word as the rows it stands for.
        // The types start checked, while Important starts unchecked.
        foreach (var type in types) checks.With(ToolKit.Check(SnapshotUIElement.LookOf(type).Label, true, out typeToggles[(int)type]));
        checks.With(ToolKit.Check("Important", false, out var important));

        var list = Kit.Column(10).At(Place.TopStrip(0, 0));
        // Becomes UploadButtons, and the next strip ElementButtons. Neither is switched off here,
        // so both are on the page until the section chooses between them. The limit of nine digits
        // keeps the server ID inside an int: 999,999,999 is below 2,147,483,647.
        var withoutSelection = Cells(
            ToolKit.Button(Looks.Mint, "Snapshot now").Part(out Button snapshotNow),
            ToolKit.Field("Server ID", content: TextContent.Digits, limit: 9).Part(out TextField id),
            ToolKit.Button(Looks.Cream, "Download").Part(out Button download),
            ToolKit.Button(Looks.Pink, "Back to present").Part(out Button reset));
        var withSelection = Cells(
            ToolKit.Button(Looks.Cream, "Delete", icon: "trash").Part(out Button delete),
            ToolKit.Button(Looks.Cream, "Copy differences").Part(out Button copy),
            ToolKit.Button(Looks.Mint, "Restore").Part(out Button load),
            ToolKit.Button(Looks.Cream, "Upload", icon: "cloud-up").Part(out Button upload));

        // Only the inset around the list is placed with Fill, so it takes the height that the
        // strips above and below leave. The label for an empty list lies in the same inset as the
        // scroll.
        var page = Kit.Column(10, head, settings, checks,
            Kit.Inset(Kit.Scroll(list), Kit.Text("", TextStyles.Heading.Centered()).At(Place.Fill()).Part(out Label empty)).At(Place.Fill()),
            withoutSelection, withSelection).At(Place.Fill());
        // The warning is added beside the page and not inside its column, so it takes no room
        // among the strips.
        return new SceneObject("Snapshots").With(page, WarningLogic.Declare(out var warning)).With(new SnapshotCheatsUISection
        {
            name = "Snapshots",
            totalSnapshots = total,
            sort = sort,
            unfoldSettings = unfoldSettings,
            autoSnapshots = settings,
            autoSnapshotTime = interval,
            maxSnapshotsNumber = most,
            filter = filter,
            unfoldFilters = unfoldFilters,
            checks = checks,
            typeToggles = typeToggles,
            important = important,
            snapshotsContent = list,
            emptyText = empty,
            UploadButtons = withoutSelection,
            snapshotNow = snapshotNow,
            reset = reset,
            idToDownload = id,
            download = download,
            ElementButtons = withSelection,
            load = load,
            copyToClipboard = copy,
            upload = upload,
            delete = delete,
            Warning = warning,
        });
    }

    /// <summary>
    /// Makes the row with blank labels and without handlers on Edit, Save and Cancel.
    /// SnapshotUIElement.Initialize supplies both and is not called here, so it has to run after
    /// this method.
    /// </summary>
    public static SceneObject Row(SnapShot snapshot)
    {
        // Icon and number share one object, so that InServer shows or hides them together.
        var server = Line(6, Kit.Icon("cloud-done", 40), Kit.Text("", TextStyles.Strong).Part(out Label id)).At(Place.Center(0, 48));
        var star = new Toggle { OnPicture = Kit.IconPicture("star-full"), OffPicture = Kit.IconPicture("star-empty"), Sound = "SFX_Tap" };
        // Author and description are labels of their own at the end of the column, because
        // Initialize hides each of them when its text is empty.
        var about = Kit.Column(0,
            Line(16,
                Kit.Text("", TextStyles.Strong).At(Place.Fill()).Part(out Label title),
                server,
                Kit.Text("", TextStyles.Strong with { Size = 24 }).Part(out Label type)).At(Place.TopStrip(0, 48)),
            Line(10,
                Kit.Text("", TextStyles.Quiet).Part(out Label date),
                Kit.Text("· Branch", TextStyles.Quiet), Kit.Text("", TextStyles.Quiet).Part(out Label branch),
                Kit.Text("·", TextStyles.Quiet), Kit.Text("", TextStyles.Quiet).Part(out Label os)).At(Place.TopStrip(0, 36)),
            Kit.Paragraph("", TextStyles.Quiet).Part(out Label author),
            Kit.Paragraph("", TextStyles.Small).Part(out Label description)).At(Place.TopStrip(0, 0));
        // A name may be typed with up to 80 characters, while ShowNames passes 40 to
        // OutsideText.Plain for the title. A long name can thus be stored in full and shown
        // shortened.
        var editors = Kit.Row(10,
            ToolKit.Field("Name", limit: 80).At(Place.Fill()).Part(out TextField nameEditor),
            ToolKit.Field("Description", limit: 300).At(Place.Fill()).Part(out TextField descriptionEditor)).At(Place.TopStrip(0, ToolKit.Height));
        // Holds the fields and their three buttons together, so that ShowPanel puts all of them
        // away by switching one object. The fields are also handed over separately, as ShowEditors
        // hides them while Edit stays in view.
        var panel = Kit.Column(8, editors, Line(10,
            ToolKit.SmallButton("Edit", 140).Part(out Button edit),
            ToolKit.SmallButton("Save", 140).Part(out Button save),
            ToolKit.SmallButton("Cancel", 140).Part(out Button cancel)).At(Place.TopStrip(0, 54))).At(Place.TopStrip(0, 0));

        // The check box and the star float outside the column's flow, so the side padding has to
        // keep the text clear of them: each reaches 20 + 60 = 80 units in from its edge, and the
        // padding of 96 leaves 16 between.
        var row = ToolKit.Plate(
            Kit.CheckBox(false).At(Kit.Floating(Place.TopLeft(20, 28, 60, 60))).Part(out Toggle selected),
            new SceneObject("Important").At(Kit.Floating(Place.TopRight(20, 28, 60, 60))).With(new Image(), star),
            about, panel).At(Place.TopStrip(0, 0)).With(new Column { Gap = 8, Padding = new(96, 14, 96, 22), FitsHeight = true });
        // The row's button is the one that ToolKit.Plate puts on the plate itself; the ! relies on
        // its being there.
        return row.With(new SnapshotUIElement
        {
            snapShot = snapshot,
            row = row.Get<Button>()!,
            selected = selected,
            important = star,
            title = title,
            type = type,
            InServer = server,
            idInServer = id,
            date = date,
            branch = branch,
            os = os,
            auhor = author,
            description = description,
            Panel = panel,
            editors = editors,
            titleEditor = nameEditor,
            descriptionEditor = descriptionEditor,
            Edit = edit,
            Save = save,
            Cancel = cancel,
        });
    }

    /// <summary>
    /// Sets no place of its own. Callers add one with At, except where the line becomes a cell of a
    /// grid, as in Setting.
    /// </summary>
    private static SceneObject Line(float gap, params ReadOnlySpan<SceneObject> content) => new SceneObject("Line").With(new Row { Gap = gap }).With(content);

    /// <summary>Four side by side in a wide window, two by two in a tall one.</summary>
    private static SceneObject Cells(params ReadOnlySpan<SceneObject> content)
    {
        // The column count is set by ByWindow through the captured grid. Each strip built here has
        // four cells, so a tall window gives two rows and a wide one a single row.
        var cells = Kit.Grid(new(200, ToolKit.Height), 12, content).Wide().Part(out Grid grid);
        return cells.With(new ByWindow { Changed = tall => grid.Columns = tall ? 2 : 4 });
    }

    /// <summary>
    /// Seven characters allow at most 9,999,999, which fits an int. A label broken into two lines
    /// takes 2 × 28 = 56 units of height.
    /// </summary>
    private static SceneObject Setting(string text, out TextField field) =>
        Line(8, Kit.Text(text, TextStyles.Small with { Size = 24, LineHeight = 28 }), ToolKit.Field("", content: TextContent.Integer, limit: 7).At(Place.Fill()).Part(out field));

    private static SceneObject WithArrow(string text, float width)
    {
        // The object must carry a Button with a Face, since the arrow is hung on that face below;
        // without either, building the screen fails with a null reference.
        var button = ToolKit.Button(Looks.Cream, text, width);
        var chevron = Kit.Image(Kit.Piece("chevron"), 24, 34);
        chevron.Angle = 90;
        button.Get<Button>()!.Face!.With(new SceneObject("Arrow").At(Place.Center(34, 34)).With(chevron));
        return button;
    }
}
