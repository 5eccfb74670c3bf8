using Encore.Engine;
using static Encore.Game.CheatsManager.SnapShotDB;

namespace Encore.Game;

// Making, receiving and removing snapshots.
public partial class CheatsManager
{
    /// <summary>Names the snapshot of the save as it was before the first restore.</summary>
    public const string OriginalKey = "SnapShotOriginal";

    /// <summary>Names the snapshot that was restored last.</summary>
    public const string RestoredKey = "SnapShotRestores";

    private const string ModeIsOff = "Usa ñEnrolDevice y ñRevealTool para acceder a las snapshots";
    private const string NotOpen = "Snapshot database not initialized";
    private const string NoPlainName = "is no plain file name and is left out.";
    private const string NoSave = "is no save.";

    /// <summary>Seconds after which the timer looks again whether it has been switched on.</summary>
    private const int IdleInterval = 30;

    private const int LargestImport = 16 << 20;

    public static bool disableSnapShotsTimer;

    /// <summary>In real time. Each scene brings a manager of its own, and the interval runs on through all of them.</summary>
    private static double nextTimedSnapshot;

    private Routine? snapshotTimer;

    /// <summary>Raised just before a snapshot of the save is made.</summary>
    public static event Action? OnSnapshotCreated;

    /// <summary>Null while the snapshot mode is off.</summary>
    public static SnapShotDB? SHDB { get; private set; }

    /// <summary>How many snapshots that are not important are kept.</summary>
    public static int MaxSnapShots
    {
        get => Preferences.GetInt("MasSnapShots", 100);
        set => Preferences.SetInt("MasSnapShots", value);
    }

    /// <summary>Seconds between automatic snapshots; 0 for none.</summary>
    public static int TimeToSnapshot
    {
        get => Preferences.GetInt("timeToSnapshot");
        set => Preferences.SetInt("timeToSnapshot", value);
    }

    public static int lastSnapshotID
    {
        get => Preferences.GetInt("lastSnapshotID");
        set => Preferences.SetInt("lastSnapshotID", value);
    }

    public static int currentBranchId
    {
        get => ReadBranch("currBranchId");
        set => Preferences.SetInt("currBranchId", value);
    }

    public static int lastBranchId
    {
        get => ReadBranch("branchId");
        set => Preferences.SetInt("branchId", value);
    }

    /// <summary>Switches the snapshot mode on for the rest of the run, and starts this manager's timer.</summary>
    public void OpenSnapshots()
    {
        if (OpenDatabase()) snapshotTimer ??= StartRoutine(SaveSnapshot(TypeSH.time));
    }

    /// <summary>Clears a device that is not in the snapshot mode, unless its real save waits among the snapshots.</summary>
    public static void DeleteSnapshots()
    {
        if (SHDB is null && !Preferences.Has(OriginalKey)) SnapshotFiles.DeleteAll();
    }

    /// <summary>Null while the mode is off, or if it cannot be written.</summary>
    public static SnapShot? MakeSnapshot(TypeSH type)
    {
        if (SHDB is null) return null;
        OnSnapshotCreated?.Invoke();
        Log.Info("Snapshot " + type);
        return SHDB.AddSnapshot(LatestSave(), type);
    }

    public static void SaveDB() => SHDB?.Write();

    /// <summary>Important ones do not count.</summary>
    public static int GetSnapshotsCount() => SHDB?.CountOrdinary() ?? 0;

    public static List<SnapShot> GetAllSnapShots() => SHDB?.snapShot ?? [];

    /// <summary>The list for tools that have no manager: opens it without the timer. Null while the mode is off.</summary>
    public static List<SnapShot>? GetAllSnapShotsEditor()
    {
        if (SHDB is null && TryReadRecord(out cheats) && cheats.ContainsKey(SnapshotModeCode)) OpenDatabase();
        return SHDB?.snapShot;
    }

    /// <summary>Keeps a downloaded snapshot. False, and it has been told why, if it was not kept.</summary>
    public static bool ReciveSnapshot(string? JSON, SnapShot snapShotDefinition) =>
        DatabaseOrHint()?.AddExternalSnapshot(JSON, snapShotDefinition) is not null;

    public static void RemoveSnapshot(SnapShot snapShot)
    {
        if (SHDB is null) Log.Info(NotOpen);
        else if (IsPresent(snapShot)) SnapshotFiles.Tell(snapShot.Name, "holds your own save. It goes when you return to the present.");
        else SHDB.RemoveSnapshot(snapShot);
    }

    /// <summary>Turns the files of the import folder into snapshots. What is refused stays there.</summary>
    public void AnalizePublicSnapshotsFolder()
    {
        if (SHDB is not { } database) return;
        SnapshotFiles.Try(SnapshotFiles.ImportFolder, "cannot be read", () =>
        {
            foreach (var file in Storage.User.List(SnapshotFiles.ImportFolder))
            {
                if (SnapshotFiles.IsPlainName(file)) SnapshotFiles.Try(file, "cannot be imported", () => Import(database, file));
                else SnapshotFiles.Tell(file, NoPlainName);
            }
        });
    }

    private static void Import(SnapShotDB database, string file)
    {
        var source = $"{SnapshotFiles.ImportFolder}/{file}";
        // Some editors put a mark before the text.
        var text = Storage.User.SizeOf(source) > LargestImport ? null : Storage.User.ReadText(source)?.TrimStart('\uFEFF');
        var time = File.GetCreationTime(Storage.User.PathOf(source));
        var imported = new SnapShot(time, file, TypeSH.backup, "manual backup", "", "", file, "backup " + ValueText.Write(time), true,
            AppInfo.Version, "???", SnapShot.NotOnServer);
        if (database.AddExternalSnapshot(text, imported) is not null) Storage.User.Delete(source);
    }

    private static bool OpenDatabase()
    {
        if (SHDB is not null) return true;
        SnapshotFiles.MakeFolders();
        if ((SHDB = Read()) is null) return false;
        // The way back to the present must not be lost with a damaged list.
        if (Preferences.GetText(OriginalKey) is var original && SHDB.Find(original) is null && SnapshotFiles.Exists(original))
        {
            SHDB.snapShot.Add(new SnapShot(RirazoDevi.Now, "", "", TypeSH.trigger, 0) { Filename = original, Name = PresentName });
            SaveDB();
        }
        return true;
    }

    private static SnapShotDB? DatabaseOrHint()
    {
        if (SHDB is null) Toast.Show("info", ModeIsOff);
        return SHDB;
    }

    private static IEnumerator<Wait> SaveSnapshot(TypeSH type)
    {
        while (true)
        {
            if (nextTimedSnapshot > Time.RealNow) yield return Wait.RealSeconds((float)(nextTimedSnapshot - Time.RealNow));
            if (TimeToSnapshot > 0 && !disableSnapShotsTimer && beingRestored is null) MakeSnapshot(type);
            nextTimedSnapshot = Time.RealNow + (TimeToSnapshot > 0 ? TimeToSnapshot : IdleInterval);
        }
    }

    private static string LatestSave()
    {
        SaveManager.Serialize();
        return SaveManager.MakeBackup();
    }

    private static int ReadBranch(string key)
    {
        if (!Preferences.Has(key)) Preferences.SetInt(key, 0);
        return Preferences.GetInt(key);
    }
}
