/*
 * Works the snapshot section of the cheats menu as a user would, by pressing labelled buttons and
 * reading rows. The constructor enters the academy and opens the section. A restore loads a new
 * scene, after which a test must wait with AwaitNewScene and open the section again. The results
 * are checked in the rows, in the static settings of CheatsManager, in the stored list and on the
 * clipboard.
 */
using Encore.Engine;
using Encore.Game.Tests.Screens;
using static Encore.Game.CheatsManager.SnapShotDB;

namespace Encore.Game.Tests;

public sealed class SnapshotSectionTests : ToolRun
{
    private SnapshotCheatsUISection section;

    public SnapshotSectionTests()
    {
        CCPA.SetAge(30);
        ScreenTable.EnterAcademy(Host);
        section = ScreenTable.OpenSection<SnapshotCheatsUISection>(Host);
    }

    /// <summary>
    /// Searched anew on each access, so an index means the present order; after a deletion, sort or
    /// filter it may mean another snapshot.
    /// </summary>
    private List<SnapshotUIElement> Rows => section.snapshotsContent.GetAllInChildren<SnapshotUIElement>();

    private string[] Titles => [.. Rows.Select(static row => row.title.Shown)];

    [Fact]
    public void A_snapshot_is_made_restored_and_left_for_the_present()
    {
        var coins = ZTGameManager.CurrencyController.Coins;
        Assert.Null(ButtonOf("Back to present"));
        Press("Snapshot now");
        ZTGameManager.CurrencyController.Coins += 500;
        Press(Rows[0].row);
        Press("Restore");
        AwaitNewScene();
        Assert.Equal((coins, false), (ZTGameManager.CurrencyController.Coins, CheatsManager.disableSnapShotsTimer));

        // The old section went with its scene, so the field has to be set to the new one before
        // Rows is used again.
        section = ScreenTable.OpenSection<SnapshotCheatsUISection>(Host);
        Assert.Equal(SnapshotUIElement.RestoredColor, Rows[0].title.Style.Color);
        // Row 1 is "Present", and Delete must leave it in place, as the titles below show.
        Press(Rows[1].selected);
        Press("Delete");
        Assert.Equal(["Snapshot-0-0", "Present"], Titles);
        Press("Back to present");
        AwaitNewScene();
        Assert.Equal(coins + 500, ZTGameManager.CurrencyController.Coins);
    }

    [Fact]
    public void The_selection_decides_what_can_be_done()
    {
        for (var i = 0; i < 3; i++) Press("Snapshot now");
        (int Row, string Buttons)[] steps =
            [(2, "Delete, Copy differences, Restore, Upload"), (0, "Delete, Copy differences"), (1, "Delete"), (2, "Delete, Copy differences")];
        // Each press toggles a row. One selected row allows everything, rows 2 and 0 together
        // allow a comparison, and three rows allow only Delete. Pressing row 2 again leaves 0 and
        // 1, which is a pair once more and is what Delete then removes.
        foreach (var (row, buttons) in steps)
        {
            Press(Rows[row].selected);
            Assert.Equal(buttons, string.Join(", ", section.ElementButtons.GetAllInChildren<Label>().Select(static label => label.Shown)));
        }
        Press("Delete");
        Assert.Equal(["Snapshot-0-2"], Titles);
        Assert.Equal(("Snapshots: 1", true), (section.totalSnapshots.Shown, section.UploadButtons.Active));
    }

    [Fact]
    public void Renamed_and_important_snapshots_are_kept_and_found_by_the_filters()
    {
        // Gives one snapshot of type time at row 0 and one of type demand at row 1, so that the
        // type filter has something to separate.
        CheatsManager.MakeSnapshot(TypeSH.time);
        Press("Snapshot now");
        Press(Rows[1].row);
        Press("Edit");
        Type(Rows[1].titleEditor, "Boss");
        Press("Save");
        Press(Rows[1].important);
        // Reads the stored list, which shows that name and mark were written without a further
        // step.
        Assert.Contains("\"name\":\"Boss\",\"description\":\"\",\"important\":true", Storage.User.ReadText("SHDB.txt"));

        Press(section.sort);
        Assert.Equal(["Boss", "Snapshot-0-0"], Titles);
        Press("Settings");
        Press("Filters");
        // Switches the demand type off, which hides "Boss"; the same press further down brings it
        // back.
        Press(section.typeToggles[(int)TypeSH.demand]);
        Assert.Equal(["Snapshot-0-0"], Titles);
        Press(section.typeToggles[(int)TypeSH.demand]);
        Press(section.important);
        Assert.Equal(["Boss"], Titles);
        // The filter respects case: "boss" does not find "Boss".
        Type(section.filter, "boss");
        Assert.Empty(Titles);
    }

    [Theory]
    [InlineData("20", 20, 20)]
    [InlineData("0", 0, 100)]
    [InlineData("-5", 0, 100)]
    public void Settings_ignore_what_makes_no_sense(string typed, int interval, int most)
    {
        Press("Settings");
        Type(section.autoSnapshotTime, typed);
        Type(section.maxSnapshotsNumber, typed);
        // The typed text goes into both settings: 20 is taken by both, while 0 and -5 give an
        // interval of 0 and a limit of 100. In none of the cases is a snapshot counted after 31
        // seconds.
        Host.Run(31);
        Assert.Equal((interval, most, 0), (CheatsManager.TimeToSnapshot, CheatsManager.MaxSnapShots, CheatsManager.GetSnapshotsCount()));
    }

    [Fact]
    public void Differences_are_copied_by_collection()
    {
        Press("Snapshot now");
        Press(Rows[0].selected);
        Press("Copy differences");
        // Right after the snapshot the save is unchanged, so the list of differences is empty.
        Assert.Equal("[]", Host.Clipboard);
        Press("OK");

        SaveManager.SetPersistentVariable(SaveVariables.TestDays, 3);
        SaveManager.SetPersistentVariable(SaveVariables.TestName, "");
        // Writes the two changes into the save before it is compared again.
        SaveManager.Serialize();
        Press("Copy differences");
        // val1 is the value in the snapshot and val2 the present one. Only Days changed, from 0 to
        // 3; the name that was set to an empty text is not listed.
        Assert.Equal(
            $$"""[{"collection":"User","variables":[{"idVar":"{{SaveVariables.TestDays}}","name":"Days","val1":"0","val2":"3","overValue":null,"included":true}],"GroupIncluded":true}]""",
            Host.Clipboard);
    }

    [Fact]
    public void A_snapshot_goes_up_and_comes_down_by_its_number()
    {
        Host.Developer = true;
        Assert.True(Host.RunUntil(static () => DeveloperStart.Instance.IsReady));
        Press("Snapshot now");
        var save = Rows[0].snapShot.GetJSON();
        Press(Rows[0].selected);
        Press("Upload");
        var id = Numbers.Plain(Rows[0].snapShot.IDServer);
        Assert.Contains("Snapshot server ID: " + id, Words);
        Press("OK");
        // The row is still there, but an uploaded snapshot no longer counts towards the total.
        Assert.Equal("Snapshots: 0", section.totalSnapshots.Shown);

        // The same number is refused while its snapshot is listed and accepted after the deletion;
        // in between, an unknown number has to fail.
        Download(id, "already exist with the name Snapshot-0-0", "Ok");
        Download("5", "Failed to download snapshot", "OK");
        Press(Rows[0].selected);
        Assert.Null(ButtonOf("Upload"));
        Press("Delete");
        Download(id, "downloaded successfully", "Ok");
        Press("OK");
        Assert.Equal(("Downloaded", save), (Rows[0].type.Shown, Rows[0].snapShot.GetJSON()));

        // Checks the notice before answering it, since the answer closes it. ButtonOf compares the
        // exact text, so "Ok" and "OK" are different buttons.
        void Download(string number, string notice, string answer)
        {
            Type(section.idToDownload, number);
            Press("Download");
            Assert.Contains(notice, Words);
            Press(answer);
        }
    }
}
