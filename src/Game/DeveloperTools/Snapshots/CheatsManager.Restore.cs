using Encore.Engine;
using static Encore.Game.CheatsManager.SnapShotDB;

namespace Encore.Game;

// Going back to a snapshot. Whatever can be refused is checked first; clock and branch change only with the save.
public partial class CheatsManager
{
    /// <summary>Holds the save that <see cref="ApplySnap"/> replaced on a device without snapshots.</summary>
    public const string ReplacedSaveKey = "SaveBeforeSnapshot";

    private const string PresentName = "Present";

    /// <summary>Set until it has replaced the save: it is not removed to make room, and the timer rests.</summary>
    private static SnapShot? beingRestored;

    public static bool IsPresent(SnapShot snapShot) => Preferences.GetText(OriginalKey) == snapShot.Filename;

    public void RestoreSnapshot(string fileName)
    {
        if (SHDB is null) Log.Info(NotOpen);
        else if (SHDB.Find(fileName) is { } snapShot) RestoreSnapshot(snapShot);
        else SnapshotFiles.Tell(fileName, "is not among the snapshots.");
    }

    /// <summary>Replaces the save, moves the clock and loads the academy anew. The first restore keeps the save as "Present".</summary>
    public void RestoreSnapshot(SnapShot snapShot)
    {
        if (DatabaseOrHint() is not { } database || SaveReplacement.IsUnderWay || ReadForRestore(database, snapShot) is not { } text) return;
        beingRestored = snapShot;
        if ((database.Find(Preferences.GetText(OriginalKey)) ?? KeepPresent()) is { } present)
            SaveReplacement.Replace(text, () => Arrive(database, snapShot, present));
        else beingRestored = null;
    }

    /// <summary>Replaces the save with a text and leaves the clock alone. A copy of the save is kept first.</summary>
    public static void ApplySnap(string? snap)
    {
        if (SaveReplacement.IsUnderWay) return;
        if (snap is null || !SaveManager.IsBackup(snap))
        {
            SnapshotFiles.Tell("The snapshot", NoSave);
            return;
        }
        if (SHDB is null) Preferences.SetText(ReplacedSaveKey, LatestSave());
        else if (MakeSnapshot(TypeSH.trigger) is null) return;
        SaveReplacement.Replace(snap);
    }

    public static void ReloadScene() => SaveReplacement.Reload();

    private static string? ReadForRestore(SnapShotDB database, SnapShot snapShot)
    {
        if (!database.CheckSnapshotFile(snapShot)) SnapshotFiles.Tell(snapShot.Filename, "is missing.");
        else if (!LeavesRoomForClock(snapShot.Timestamp)) SnapshotFiles.Tell(snapShot.Filename, "has a time that the game's clock cannot show.");
        else if (snapShot.GetJSON() is { } text)
        {
            if (SaveManager.IsBackup(text)) return text;
            SnapshotFiles.Tell(snapShot.Filename, NoSave);
        }
        return null;
    }

    /// <summary>At the ends of the calendar every reading of the clock would throw.</summary>
    private static bool LeavesRoomForClock(DateTime time) => time.Year + NTimeManager.OverwrittenTime.TotalDays / 365.2425 is > 10 and < 9990;

    private static SnapShot? KeepPresent()
    {
        if (MakeSnapshot(TypeSH.trigger) is not { } present) return null;
        present.Name = PresentName;
        SaveDB();
        return present;
    }

    /// <summary>Runs between the two academies, when the snapshot has become the save.</summary>
    private static void Arrive(SnapShotDB database, SnapShot restored, SnapShot present)
    {
        (beingRestored, nextTimedSnapshot) = (null, 0);
        if (restored == present)
        {
            foreach (var key in (string[])[NTimeManager.SnapShotDateTimeKey, OriginalKey, RestoredKey, NTimeManager.SnapShotRealTimeKey])
                Preferences.Delete(key);
        }
        else
        {
            Preferences.SetText(NTimeManager.SnapShotDateTimeKey, ValueText.Write(restored.Timestamp));
            Preferences.SetText(OriginalKey, present.Filename);
            Preferences.SetText(RestoredKey, restored.Filename);
            Preferences.SetText(NTimeManager.SnapShotRealTimeKey, ValueText.Write(RirazoDevi.Now));
        }
        Log.Info("Restore to " + restored.NextFile);
        currentBranchId = restored.NextFile.Length > 0 ? ++lastBranchId : restored.Branch;
        Preferences.Save();
        if (restored == present && Preferences.IsWritten) database.RemoveSnapshot(present);
    }
}
