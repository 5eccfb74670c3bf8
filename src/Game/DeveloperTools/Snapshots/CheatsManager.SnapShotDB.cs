using Encore.Engine;

namespace Encore.Game;

public partial class CheatsManager
{
    /// <summary>The list of all snapshots, and how they follow each other.</summary>
    public sealed class SnapShotDB
    {
        /// <summary>Of every branch, in the order in which they were added.</summary>
        public List<SnapShot> snapShot = [];

        public string lastSnapshot = "";

        /// <summary>How a snapshot came about.</summary>
        public enum TypeSH
        {
            time,
            trigger,
            demand,
            online,
            backup,
        }

        /// <summary>Adds a save at the end of the current branch. Null, and nothing is listed, if it cannot be written.</summary>
        public SnapShot? AddSnapshot(string JSON, TypeSH type)
        {
            var made = new SnapShot(NTimeManager.CurrentTime, "", "", type, lastSnapshotID);
            if (!Store(JSON, made)) return null;
            var newest = snapShot.FindLast(other => other.Branch == made.Branch);
            made.PrevFile = newest?.Filename ?? (made.Branch == 0 ? "" : Find(Preferences.GetText(RestoredKey))?.Filename ?? "");
            newest?.NextFile = made.Filename;
            lastSnapshot = newest is null ? "" : made.Filename;
            lastSnapshotID++;
            return List(made) ? made : null;
        }

        /// <summary>Adds one from elsewhere, linked to none. Answers its file, or null if it was refused.</summary>
        public string? AddExternalSnapshot(string? JSON, SnapShot Data)
        {
            if (!SnapshotFiles.IsPlainName(Data.Filename)) SnapshotFiles.Tell(Data.Filename, NoPlainName);
            else if (JSON is null || !SaveManager.IsBackup(JSON)) SnapshotFiles.Tell(Data.Filename, NoSave);
            else if (Store(JSON, Data) && List(Data)) return Data.Filename;
            return null;
        }

        public bool CheckSpace() => CountOrdinary() < MaxSnapShots;

        /// <summary>Removes the oldest beginning of a history, but never the present or what is being restored.</summary>
        public void RemoveOldSnapshot()
        {
            if (snapShot.Find(static old => !old.Important && old.PrevFile.Length == 0 && !IsPresent(old) && old != beingRestored) is { } oldest)
                RemoveSnapshot(oldest);
            else Log.Error($"Nothing to delete!!(SNAPSHOTS exceed the indicated size: {Numbers.Plain(MaxSnapShots)})");
        }

        public SnapShot? ExistServerSnapshot(int serverID) => snapShot.Find(listed => listed.IDServer == serverID);

        public SnapShot? Find(string file) => snapShot.Find(listed => listed.Filename == file);

        public void RemoveSnapshot(SnapShot fileNane) => RemoveSnapshot(fileNane.Filename);

        public void RemoveSnapshot(string fileNane) => RemoveSnapshot(snapShot.FindIndex(listed => listed.Filename == fileNane));

        public void RemoveSnapshot(int fileNane)
        {
            if (fileNane < 0 || fileNane >= snapShot.Count) return;
            Drop(snapShot[fileNane]);
            Write();
        }

        /// <summary>Whether its file is there. Without one it leaves the list.</summary>
        public bool CheckSnapshotFile(SnapShot snapshot)
        {
            if (SnapshotFiles.Exists(snapshot.Filename)) return true;
            RemoveSnapshot(snapshot);
            return false;
        }

        internal int CountOrdinary() => snapShot.Count(static listed => !listed.Important);

        internal bool Write() =>
            SnapshotFiles.Try(SnapshotFiles.Database, "cannot be written", () => Storage.User.WriteText(SnapshotFiles.Database, PlainRecord.Write(this)));

        /// <summary>Reads the list. A damaged one is put aside, and the snapshots' files stay; null if the disk refuses either.</summary>
        internal static SnapShotDB? Read()
        {
            const string Name = SnapshotFiles.Database;
            string? text = null;
            if (!SnapshotFiles.Try(Name, "cannot be read", () => text = Storage.User.ReadText(Name))) return null;
            if (text is null) return new();
            if (!string.IsNullOrWhiteSpace(text) && PlainRecord.TryRead(text, out SnapShotDB read))
            {
                read.snapShot.RemoveAll(static entry => entry is null);
                foreach (var entry in read.snapShot.FindAll(static entry => !SnapshotFiles.IsPlainName(entry.Filename)))
                {
                    SnapshotFiles.Tell(entry.Filename, NoPlainName);
                    read.Drop(entry);
                }
                return read;
            }
            var aside = FreeName("SHDB.damaged", static name => Storage.User.Exists(name + ".txt")) + ".txt";
            if (!SnapshotFiles.Try(Name, "is damaged and cannot be put aside", () => Storage.User.Move(Name, aside))) return null;
            SnapshotFiles.Tell(Name, $"is damaged and was put aside as \"{aside}\". The snapshots' files are kept.");
            return new();
        }

        /// <summary>Writes the file under a name of its own, and only then makes room: a full disk must not cost an older snapshot.</summary>
        private bool Store(string text, SnapShot added)
        {
            added.Filename = FreeName(added.Filename, name => Find(name) is not null || SnapshotFiles.Exists(name));
            if (!SnapshotFiles.Write(added.Filename, text)) return false;
            if (!CheckSpace()) RemoveOldSnapshot();
            return true;
        }

        private bool List(SnapShot added)
        {
            snapShot.Add(added);
            if (Write()) return true;
            Drop(added);
            return false;
        }

        private void Drop(SnapShot removed)
        {
            snapShot.Remove(removed);
            foreach (var other in snapShot)
            {
                if (other.PrevFile == removed.Filename) other.PrevFile = removed.PrevFile;
                if (other.NextFile == removed.Filename) other.NextFile = removed.NextFile;
            }
            SnapshotFiles.Delete(removed.Filename);
        }

        private static string FreeName(string wanted, Func<string, bool> isTaken)
        {
            var name = wanted;
            for (var number = 2; isTaken(name); number++) name = $"{wanted}-{Numbers.Plain(number)}";
            return name;
        }
    }
}
