/*
 * Fills and runs one row of the snapshot list. Initialize copies the snapshot's values into the
 * labels, closes the panel and attaches the handlers. A changed mark, name or description is
 * written to the snapshot first and then stored with CheatsManager.SaveDB.
 */
using Encore.Engine;
using static Encore.Game.CheatsManager.SnapShotDB;

namespace Encore.Game;

/// <summary>The row of one snapshot. Its panel renames and describes it.</summary>
public sealed class SnapshotUIElement : Component
{
    public static readonly Color RestoredColor = new(1, 0.92156863f, 0.015686275f);

    /// <summary>
    /// Equals the limit that SnapshotsScreen.Row gives the description field, so change the two
    /// together.
    /// </summary>
    private const int LongestDescription = 300;

    public required SnapShot snapShot;
    public required Button row, Edit, Save, Cancel;
    public required Label title, branch, idInServer, auhor, date, description, os, type;
    public required Toggle selected, important;
    public required TextField titleEditor, descriptionEditor;
    public required SceneObject InServer, Panel, editors;

    /// <summary>
    /// A kind without an arm of its own falls to the last one and shows as "Imported", so a new
    /// TypeSH value needs a line here.
    /// </summary>
    public static (string Label, Color Color) LookOf(TypeSH kind) => kind switch
    {
        TypeSH.time => ("Automatic", new(0, 1, 1)),
        TypeSH.trigger => ("Event", new(1, 0, 0)),
        TypeSH.demand => ("Local", new(0, 0, 0)),
        TypeSH.online => ("Downloaded", new(0, 1, 0)),
        _ => ("Imported", new(1, 0, 1)),
    };

    public void Initialize()
    {
        InServer.Active = snapShot.IDServer != SnapShot.NotOnServer;
        (idInServer.Text, branch.Text) = (Numbers.Plain(snapShot.IDServer), Numbers.Plain(snapShot.Branch));
        (date.Text, os.Text, auhor.Text) = (ValueText.Write(snapShot.Timestamp), OutsideText.Plain(snapShot.OS, 12), OutsideText.Plain(snapShot.Author, 40));
        auhor.Object.Active = snapShot.Author.Length > 0;
        // The preference is read once, while the row is set up.
        if (Preferences.GetText(CheatsManager.RestoredKey) == snapShot.Filename) Tint(title, RestoredColor);
        var look = LookOf(snapShot.Type);
        type.Text = look.Label;
        // Tint goes by the green part: cyan (0, 1, 1) gets an outline, red (1, 0, 0) does not.
        Tint(type, look.Color);
        // Set before Changed is attached below, so that showing the stored mark does not write the
        // database.
        important.SetSilently(snapShot.Important);
        ShowNames();
        ShowPanel(false);

        important.Changed = on =>
        {
            snapShot.Important = on;
            CheatsManager.SaveDB();
        };
        Edit.Clicked = () => ShowEditors(true);
        Cancel.Clicked = () => ShowEditors(false);
        Save.Clicked = Rename;
    }

    /// <summary>Opening and closing both drop what was typed and not saved.</summary>
    public void ShowPanel(bool shows)
    {
        Panel.Active = shows;
        ShowEditors(false);
    }

    /// <summary>Bright letters need an outline on the white plate.</summary>
    private static void Tint(Label label, Color color) =>
        label.Style = color.G < 0.5f ? label.Style with { Color = color } : label.Style with { Color = color, Outline = Palette.Ink };

    /// <summary>
    /// Edit takes turns with Save and Cancel. Both fields are refilled from the snapshot at either
    /// switch, which is how Cancel discards what was typed.
    /// </summary>
    private void ShowEditors(bool shows)
    {
        editors.Active = Save.Object.Active = Cancel.Object.Active = shows;
        Edit.Object.Active = !shows;
        (titleEditor.Text, descriptionEditor.Text) = (snapShot.Name, snapShot.Description);
    }

    /// <summary>
    /// The typed texts must be stored before ShowEditors runs, because it overwrites the fields
    /// with the snapshot's values.
    /// </summary>
    private void Rename()
    {
        (snapShot.Name, snapShot.Description) = (titleEditor.Text, descriptionEditor.Text);
        CheatsManager.SaveDB();
        ShowNames();
        ShowEditors(false);
    }

    /// <summary>
    /// Only the labels get the text that OutsideText.Plain returns; the snapshot keeps its own. An
    /// empty description hides its label.
    /// </summary>
    private void ShowNames()
    {
        (title.Text, description.Text) = (OutsideText.Plain(snapShot.Name, 40), OutsideText.Plain(snapShot.Description, LongestDescription));
        description.Object.Active = snapShot.Description.Length > 0;
    }
}
