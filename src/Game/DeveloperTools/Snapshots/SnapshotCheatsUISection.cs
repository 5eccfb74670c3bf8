/*
 * Binds the widgets in OnCreate; OnEnable then has waiting files imported before it builds a row
 * for each listed snapshot. BuildList replaces the rows, while FilterRows only shows or hides
 * them. The rows' toggles lead to Select, which keeps selectedSnapshots, and ShowSelection works
 * out from it LastPressed and the buttons on offer. Making and deleting go through CheatsManager
 * and then build the list again, which empties the selection.
 */
using Encore.Engine;
using static Encore.Game.CheatsManager.SnapShotDB;

namespace Encore.Game;

/// <summary>Lists the snapshots, and makes, restores, compares and deletes them. No automatic one is taken while it shows.</summary>
public sealed partial class SnapshotCheatsUISection : CheatsUISection
{
    public required Label totalSnapshots, emptyText;
    public required TextField autoSnapshotTime, maxSnapshotsNumber, idToDownload, filter;
    public required Button snapshotNow, reset, delete, upload, load, copyToClipboard, download, sort, unfoldFilters, unfoldSettings;
    public required SceneObject autoSnapshots, checks, ElementButtons, UploadButtons, snapshotsContent;
    public required WarningLogic Warning;

    /// <summary>One for each <see cref="TypeSH"/>, in its order.</summary>
    public required Toggle[] typeToggles;
    public required Toggle important;

    private readonly List<SnapshotUIElement> rows = [];

    /// <summary>In the order in which they were selected.</summary>
    private readonly List<SnapshotUIElement> selectedSnapshots = [];

    /// <summary>The row that restore and upload act on.</summary>
    private SnapshotUIElement? LastPressed;

    /// <summary>Bit n admits the snapshots of type n.</summary>
    private int sortType = 31;

    /// <summary>True for the newest first.</summary>
    private bool sortOrder;

    protected override void OnCreate()
    {
        base.OnCreate();
        snapshotNow.Clicked = MakeSnapshot;
        // The key names the save kept at the first restore. Going back to it also makes
        // CheatsManager drop the restore keys and then that snapshot.
        reset.Clicked = static () => Zevra.CheatsManager?.RestoreSnapshot(Preferences.GetText(CheatsManager.OriginalKey));
        // LastPressed is not null here, as ShowSelection offers this button only while exactly one
        // row is selected.
        load.Clicked = () => Zevra.CheatsManager?.RestoreSnapshot(LastPressed!.snapShot);
        (delete.Clicked, copyToClipboard.Clicked, upload.Clicked, download.Clicked) = (Delete, CopyDifferences, Upload, Download);
        idToDownload.Submitted = _ => Download();

        BindSetting(autoSnapshotTime, 0, static seconds => CheatsManager.TimeToSnapshot = seconds);
        // At 0 CheckSpace would fail even for an empty list. Lowering the number removes nothing
        // by itself; room is made as new snapshots are stored.
        BindSetting(maxSnapshotsNumber, 1, static most => CheatsManager.MaxSnapShots = most);
        autoSnapshotTime.Left += ShowSettings;
        maxSnapshotsNumber.Left += ShowSettings;
        // The filters open only together with the settings: this button shuts them either way, and
        // the next one keeps the settings open.
        unfoldSettings.Clicked = () => Unfold(!autoSnapshots.Active, false);
        unfoldFilters.Clicked = () => Unfold(true, !checks.Active);

        filter.Changed = _ => FilterRows();
        important.Changed = _ => FilterRows();
        sort.Clicked = () => Sort(!sortOrder);
        foreach (var (type, toggle) in typeToggles.Index())
            toggle.Changed = on =>
            {
                // demand is type 2, so switching it off turns 31 into 31 & ~4 = 27, and on again
                // into 27 | 4 = 31.
                sortType = on ? sortType | (1 << type) : sortType & ~(1 << type);
                FilterRows();
            };
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        CheatsManager.disableSnapShotsTimer = true;
        Zevra.CheatsManager?.AnalizePublicSnapshotsFolder();
        reset.Object.Active = Preferences.Has(CheatsManager.OriginalKey);
        ShowSettings();
        Unfold(autoSnapshots.Active, checks.Active);
        Sort(sortOrder);
        CheatsManager.OnSnapshotCreated += OnSnapshotCreated;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        CheatsManager.disableSnapShotsTimer = false;
        CheatsManager.OnSnapshotCreated -= OnSnapshotCreated;
    }

    /// <summary>
    /// An empty field is neither stored nor refused, so that a number can be cleared and typed
    /// anew. After a refusal the old setting stays.
    /// </summary>
    private static void BindSetting(TextField field, int least, Action<int> store) => field.Changed = text =>
    {
        if (Numbers.TryWhole(text, out var number) && number >= least) store(number);
        else if (text.Length > 0) field.Refuse();
    };

    private static void Point(Button button, bool upwards) => button.Object.FindDeep("Arrow")!.Scale = new(1, upwards ? 1 : -1);

    /// <summary>The event comes before the snapshot is there.</summary>
    private void OnSnapshotCreated() => Delay(ShowCount, 0);

    /// <summary>
    /// Important snapshots are left out, as they are from the maximum, so the number can be smaller
    /// than that of the rows.
    /// </summary>
    private void ShowCount() => totalSnapshots.Text = "Snapshots: " + Numbers.Plain(CheatsManager.GetSnapshotsCount());

    private void ShowSettings() =>
        (autoSnapshotTime.Text, maxSnapshotsNumber.Text) = (Numbers.Plain(CheatsManager.TimeToSnapshot), Numbers.Plain(CheatsManager.MaxSnapShots));

    private void Unfold(bool settings, bool filters)
    {
        (autoSnapshots.Active, checks.Active) = (settings, filters);
        Point(unfoldSettings, settings);
        Point(unfoldFilters, filters);
    }

    private void Sort(bool newestFirst)
    {
        sortOrder = newestFirst;
        Point(sort, sortOrder);
        sort.Label!.Text = sortOrder ? "Newest first" : "Oldest first";
        BuildList();
    }

    private void BuildList()
    {
        selectedSnapshots.Clear();
        rows.Clear();
        snapshotsContent.Children.RemoveAll();
        // GetAllSnapShots hands out the database's own list. Enumerable.Reverse only reads it
        // backwards; List.Reverse would turn round the list itself, whose order decides which
        // snapshot is newest and which is removed first.
        foreach (var snapshot in sortOrder ? Enumerable.Reverse(CheatsManager.GetAllSnapShots()) : CheatsManager.GetAllSnapShots())
        {
            var made = SnapshotsScreen.Row(snapshot).Part(out SnapshotUIElement element);
            element.Initialize();
            element.row.Clicked = () => Press(element);
            element.selected.Changed = on => Select(element, on);
            element.important.Changed += _ => ShowCount();
            made.Active = Fits(snapshot);
            snapshotsContent.Children.Add(made);
            rows.Add(element);
        }
        FilterRows();
    }

    /// <summary>Shows the rows that fit, and empties the selection. Making a hundred rows anew would be felt at each key.</summary>
    private void FilterRows()
    {
        // Loops over a copy, because switching a toggle off runs Select, which takes the row out
        // of selectedSnapshots.
        foreach (var element in selectedSnapshots.ToArray()) element.selected.On = false;
        foreach (var element in rows) element.Object.Active = Fits(element.snapShot);
        emptyText.Object.Active = !rows.Exists(static element => element.Object.Active);
        emptyText.Text = CheatsManager.SHDB is null ? "Snapshots are off on this device." : rows.Count == 0 ? "No snapshots yet." : "No snapshot matches.";
        ShowSelection();
        ShowCount();
    }

    /// <summary>
    /// With only type 1 switched off sortType is 29, and 29 &amp; 2 = 0 hides the trigger
    /// snapshots. The name is matched with regard to case, and an empty filter admits every name.
    /// </summary>
    private bool Fits(SnapShot snapshot) => (sortType & (1 << (int)snapshot.Type)) != 0
        && (snapshot.Important || !important.On) && snapshot.Name.Contains(filter.Text, StringComparison.Ordinal);

    /// <summary>
    /// Clicks add rows to the selection. With A and B selected and B pressed last, a click on A
    /// only opens its panel and makes it current, while a click on B deselects it.
    /// </summary>
    private void Press(SnapshotUIElement element)
    {
        var isCurrent = element == LastPressed;
        foreach (var other in selectedSnapshots) other.ShowPanel(false);
        element.selected.On = !isCurrent;
        if (isCurrent) return;
        element.ShowPanel(true);
        // Set last: with several rows selected, the toggle above has made ShowSelection clear it.
        LastPressed = element;
    }

    private void Select(SnapshotUIElement element, bool on)
    {
        if (on) selectedSnapshots.Add(element);
        else
        {
            selectedSnapshots.Remove(element);
            element.ShowPanel(false);
        }
        element.row.Look = on ? Looks.RowSelected : Looks.Row;
        ShowSelection();
    }

    private void ShowSelection()
    {
        var count = selectedSnapshots.Count;
        LastPressed = count == 1 ? selectedSnapshots[0] : null;
        OnElementPress(count > 0);
        load.Object.Active = count == 1;
        // Without a single selected row this compares null with -1, which is false, so the button
        // hides.
        upload.Object.Active = LastPressed?.snapShot.IDServer == SnapShot.NotOnServer;
        copyToClipboard.Object.Active = count <= 2;
    }

    private void OnElementPress(bool isAnySelected) => (UploadButtons.Active, ElementButtons.Active) = (!isAnySelected, isAnySelected);

    private void MakeSnapshot()
    {
        if (CheatsManager.MakeSnapshot(TypeSH.demand) is not { } made)
        {
            snapshotNow.Refuse();
            return;
        }
        NotifyResult(made.Name + " made");
        BuildList();
    }

    private void Delete()
    {
        // CheatsManager refuses to remove the save kept for the way back, so its row is there
        // again after the rebuild.
        foreach (var element in selectedSnapshots) CheatsManager.RemoveSnapshot(element.snapShot);
        BuildList();
    }

    /// <summary>Compares two snapshots, or one with the save as it was last written.</summary>
    private void CopyDifferences()
    {
        // Filled in the order of selection, which decides what is compared with what. A snapshot
        // that cannot be read ends the method before the clipboard is touched.
        var states = new List<List<UserVariableBase>>();
        foreach (var snapshot in selectedSnapshots.Select(static element => element.snapShot))
        {
            if (!SaveText.TryRead(snapshot.GetJSON() ?? "", out var values) || values is null)
            {
                Warning.Show($"\"{OutsideText.Plain(snapshot.Filename)}\" is missing or is no save.", "OK");
                return;
            }
            states.Add(values);
        }
        // A single snapshot is compared with the save, which counts as empty if it cannot be read.
        if (states.Count == 1) states.Add(SaveText.TryRead(SaveManager.CollectionPlayerPref, out var saved) ? saved ?? [] : []);
        Device.Clipboard = GeneralJson.Write(SnapshotComparison.Between(states[0], states[1]));
        Warning.Show("Copied to clipboard", "OK");
    }
}
