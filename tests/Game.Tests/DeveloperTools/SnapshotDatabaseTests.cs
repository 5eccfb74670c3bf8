/*
 * Tests the snapshot list of CheatsManager together with its storage: the files in the snapshot
 * folder, the list in SHDB.txt and the preferences that remember a restore. Start launches the
 * game on the test's one computer; a second Start in a test is a restart that has to find
 * everything again in storage. Restore asks for a snapshot and waits until the save has been
 * replaced. Names lists the snapshots in order, as "Snapshot-branch-number", or "Present" for the
 * state that a restore left behind.
 */
using Encore.Engine;
using static Encore.Game.CheatsManager;
using static Encore.Game.CheatsManager.SnapShotDB;

namespace Encore.Game.Tests;

public sealed class SnapshotDatabaseTests : IDisposable
{
    private readonly Computer computer = new();

    private HeadlessHost Host => computer.Host;

    private static CheatsManager Manager => Zevra.CheatsManager!;

    private static string[] Names => [.. GetAllSnapShots().Select(static snapshot => snapshot.Name)];

    /// <summary>
    /// Goes to the saved variable itself, so it also serves the tests that start without the
    /// academy.
    /// </summary>
    private static int Coins
    {
        get => SaveManager.GetPersistentVariable(SaveVariables.Coins, 0);
        set => SaveManager.SetPersistentVariable(SaveVariables.Coins, value);
    }

    public void Dispose() => computer.Dispose();

    [Fact]
    public void A_restore_brings_back_academy_and_clock_and_the_present_loses_nothing()
    {
        Start(inAcademy: true);
        var (coins, early) = (ZTGameManager.CurrencyController.Coins, MakeSnapshot(TypeSH.demand)!);
        // From here the present differs from the snapshot in clock, coins and idols, so each of
        // the three can be told apart after a restore.
        Host.LocalNow += TimeSpan.FromHours(5);
        ZTGameManager.CurrencyController.Coins += 777;
        ZTGameManager.UserIdolsManager.UnlockRiroList([.. ZTGameManager.RiroDatabaseManager.IdolsInventory.Items.OfType<RiroInventoryItemData>().Where(idol => !idol.IsUnlocked())]);

        Restore(early.Filename);
        AssertAcademy(2, coins, early.Timestamp);
        // The restart shows that the restored state and its clock were stored and not just held in
        // memory.
        Start(inAcademy: true);
        AssertAcademy(2, coins, early.Timestamp);

        var next = MakeSnapshot(TypeSH.demand)!;
        // The restore saved the present as an entry of its own, which used up number 1, and opened
        // branch 1; the next snapshot is therefore Snapshot-1-2.
        Assert.Equal(["Snapshot-0-0", "Present", "Snapshot-1-2"], Names);
        Assert.Equal(early.Filename, next.PrevFile);
        // Index 1 is "Present". Removing it must have no effect: three names remain, and the last
        // restore below still needs it.
        RemoveSnapshot(GetAllSnapShots()[1]);
        Restore(next.Filename);
        Assert.Equal((1, 3), (currentBranchId, Names.Length));

        // OriginalKey holds the file name of the saved present. Going back to it takes the entry
        // off the list, returns to branch 0 and clears both preference keys.
        Restore(Preferences.GetText(OriginalKey));
        AssertAcademy(3, coins + 777, Host.LocalNow);
        Assert.Equal(["Snapshot-0-0", "Snapshot-1-2"], Names);
        Assert.Equal((0, "", false), (currentBranchId, GetAllSnapShots()[0].NextFile, Preferences.Has(OriginalKey) || Preferences.Has(RestoredKey)));
    }

    [Theory]
    [InlineData(null, "is missing")]
    [InlineData("""[{"a":1}]""", "is no save")]
    public void A_refused_restore_changes_neither_save_nor_clock_nor_timer(string? content, string reason)
    {
        Start();
        var snapshot = MakeSnapshot(TypeSH.demand)!;
        // Null stands for a deleted file; otherwise the file holds valid JSON that is not a save.
        if (content is null) SnapshotFiles.Delete(snapshot.Filename);
        else SnapshotFiles.Write(snapshot.Filename, content);
        (Coins, TimeToSnapshot) = (9, 100);

        Manager.RestoreSnapshot(snapshot);
        Assert.Contains(snapshot.Filename, Toast.Showing);
        Assert.Contains(reason, Toast.Showing);
        // Nothing was begun: no replacement, no stored snapshot time and no new branch.
        Assert.Equal((false, false, 0), (SaveReplacement.IsUnderWay, Preferences.Has(NTimeManager.SnapShotDateTimeKey), lastBranchId));
        Host.Run(31);
        // A timed snapshot has been added by now. The entry whose file was missing is gone, which
        // leaves 1 name; the one with wrong content stays, which makes 2.
        Assert.Equal((9, TypeSH.time, content is null ? 1 : 2), (Coins, GetAllSnapShots()[^1].Type, Names.Length));
    }

    [Fact]
    public void Room_is_made_from_the_oldest_but_never_from_the_present_or_what_is_being_restored()
    {
        Start();
        MaxSnapShots = 2;
        SnapShot[] made = [MakeSnapshot(TypeSH.demand)!, MakeSnapshot(TypeSH.demand)!, MakeSnapshot(TypeSH.demand)!];
        Assert.Equal(["Snapshot-0-1", "Snapshot-0-2"], Names);
        // Its predecessor was dropped to keep the limit of 2, so the link back is empty, and the
        // dropped file has left the folder too.
        Assert.Equal(("", 2), (made[1].PrevFile, Storage.User.List(SnapshotFiles.Folder).Count));

        Restore(made[1].Filename);
        // "Present" comes on top of the limit, and the restored Snapshot-0-1 survives although it
        // is the oldest.
        Assert.Equal(["Snapshot-0-1", "Snapshot-0-2", "Present"], Names);
        // "Present" took number 3, so these six get 4 to 9; with a limit of 2 the last two remain
        // beside it.
        for (var i = 0; i < 6; i++) MakeSnapshot(TypeSH.demand);
        Assert.Equal(["Present", "Snapshot-1-8", "Snapshot-1-9"], Names);
    }

    [Fact]
    public void The_timer_keeps_its_interval_through_scenes_and_rests_on_request()
    {
        Start();
        TimeToSnapshot = 10;
        Host.Run(31);
        // The scene changes between the first and the second timed snapshot. The second must still
        // come within the next 10 seconds, and none may follow once the timer is disabled.
        Scenes.Load("stage");
        Host.Run(1);
        Assert.Single(Names);
        Host.Run(10);
        disableSnapShotsTimer = true;
        Host.Run(10);
        Assert.Equal(2, Names.Length);
    }

    [Fact]
    public void Imports_get_names_of_their_own_and_what_is_no_save_stays_in_the_folder()
    {
        Start();
        var save = MakeSnapshot(TypeSH.demand)!.GetJSON()!;
        Storage.User.WriteText("SnapShotsToAdd/notes.txt", "hello");
        // The same file name is imported twice, so the second import has to be given the name
        // "bug.json-2".
        for (var i = 0; i < 2; i++)
        {
            Storage.User.WriteText("SnapShotsToAdd/bug.json", save);
            Manager.AnalizePublicSnapshotsFolder();
        }
        Start();
        Assert.Equal([("bug.json", true, save), ("bug.json-2", true, save)], GetAllSnapShots().Skip(1).Select(static one => (one.Filename, one.Important, one.GetJSON()!)));
        Assert.Equal(["notes.txt"], Storage.User.List(SnapshotFiles.ImportFolder));
        // Three entries are listed but one is counted: the imports are marked important and stay
        // out of the count.
        Assert.Equal(1, GetSnapshotsCount());
    }

    [Fact]
    public void A_listed_name_never_leads_out_of_the_folder()
    {
        Start();
        // The hand-written list holds a path to the parent folder, one into a subfolder, an empty
        // name and a plain one; only the plain one may survive the next start.
        Storage.User.WriteText("SHDB.txt", """{"snapShot":[{"file":"../SHDB"},{"file":"a/b"},{"file":""},{"file":"good","name":"Good"}]}""");
        Start();
        Assert.Equal(["Good"], Names);
        Assert.Contains("../SHDB", Toast.Showing);
    }

    [Fact]
    public void A_damaged_list_is_put_aside_and_the_way_to_the_present_stays()
    {
        Start();
        var early = MakeSnapshot(TypeSH.demand)!;
        Coins = 4321;
        Restore(early.Filename);
        // The text breaks off in the middle of an entry, so it cannot be read as JSON.
        Storage.User.WriteText("SHDB.txt", """{"snapShot":[{"fi""");
        Start();
        Assert.Equal((true, 2), (Storage.User.Exists("SHDB.damaged.txt"), Storage.User.List(SnapshotFiles.Folder).Count));
        // The way back works without the list, because the file name comes from the preferences
        // and both snapshot files are still in the folder.
        Restore(Preferences.GetText(OriginalKey));
        Assert.Equal(4321, Coins);
    }

    [Fact]
    public void After_a_failed_write_nothing_is_listed_and_nothing_is_restored()
    {
        Start();
        var first = MakeSnapshot(TypeSH.demand)!;
        // A folder with this name blocks the file through which the list is written, which makes
        // the write fail.
        Directory.CreateDirectory(Storage.User.PathOf("SHDB.txt.unfinished"));
        Manager.RestoreSnapshot(first);
        Assert.Contains("cannot be written", Toast.Showing);
        // The failed restore leaves no trace: no further entry, no link to a next snapshot and no
        // extra file in the folder.
        Assert.Equal((1, "", 1, false), (Names.Length, first.NextFile, Storage.User.List(SnapshotFiles.Folder).Count, SaveReplacement.IsUnderWay));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Applying_a_text_keeps_a_copy_of_the_save(bool hasSnapshots)
    {
        if (hasSnapshots) Start();
        else computer.Start();
        Coins = 4321;
        ApplySnap(SaveText.Write([new UserVariableBase(SaveVariables.Coins, "12")]));
        Assert.True(Host.RunUntil(static () => !SaveReplacement.IsUnderWay));
        Assert.Equal(12, Coins);
        // The replaced save, with its 4321 coins, goes into the first snapshot when snapshots are
        // in use, and otherwise into a preference.
        Assert.Contains("4321", hasSnapshots ? GetAllSnapShots()[0].GetJSON() : Preferences.GetText(ReplacedSaveKey));
    }

    /// <summary>
    /// Starts with the snapshot database in use, unlike a plain computer.Start(). The CEMS
    /// preference has to be set in the prepare step, before the game comes up.
    /// </summary>
    private void Start(bool inAcademy = false)
    {
        computer.Start(inAcademy: inAcademy, prepare: static () => Preferences.SetText("CEMS", """{"ñrevealtool":1}"""));
        SaveManager.SetPersistentVariable(SaveVariables.DaysRewarded, 1);
    }

    /// <summary>
    /// Returns only after the replacement has ended and the game has run for 2 more seconds, so
    /// callers can check the new state at once.
    /// </summary>
    private void Restore(string file)
    {
        Manager.RestoreSnapshot(file);
        Assert.True(SaveReplacement.IsUnderWay);
        Assert.True(Host.RunUntil(static () => !SaveReplacement.IsUnderWay));
        Host.Run(2);
    }

    private static void AssertAcademy(int idols, int coins, DateTime time)
    {
        Assert.Equal((idols, coins), (ZTGameManager.UserIdolsManager.userIdolsGameObjects.Count, ZTGameManager.CurrencyController.Coins));
        // The clock runs on from the restored time, hence a range of two minutes and not an exact
        // value.
        Assert.InRange(NTimeManager.CurrentTime, time, time.AddMinutes(2));
    }
}
