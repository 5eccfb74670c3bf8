using Encore.Engine;
using static Encore.Game.CheatsManager.SnapShotDB;

namespace Encore.Game;

/// <summary>A copy of the whole save, with its time and its place in a tree of branches. The fields are the database's format.</summary>
public sealed class SnapShot
{
    public const int NotOnServer = -1;

    [Serialized] private int idServer = NotOnServer;
    [Serialized] private int branch;
    [Serialized] private long timestamp;
    [Serialized] private string file = "";
    [Serialized] private TypeSH type;
    [Serialized] private string author = "";
    [Serialized] private string prevFile = "";
    [Serialized] private string nextFile = "";
    [Serialized] private string name = "";
    [Serialized] private string description = "";
    [Serialized] private bool important;
    [Serialized] private string version = "";
    [Serialized] private string os = "";

    /// <summary>For reading the database.</summary>
    public SnapShot()
    {
    }

    /// <summary>One made on this device. The server knows local snapshots as "Android".</summary>
    public SnapShot(DateTime timestamp, string prevFile, string nextFile, TypeSH type, int listID)
        : this(timestamp, FileNameOf(timestamp), type, "", prevFile, nextFile,
            $"Snapshot-{Numbers.Plain(CheatsManager.currentBranchId)}-{Numbers.Plain(listID)}", "", false, AppInfo.Version, "Android", NotOnServer)
    {
    }

    public SnapShot(DateTime timestamp, string prevFile, string nextFile, TypeSH type)
        : this(timestamp, prevFile, nextFile, type, ++CheatsManager.lastSnapshotID)
    {
    }

    public SnapShot(DateTime timestamp, string file, TypeSH type, string? author, string? prevFile, string? nextFile, string? name,
        string? description, bool important, string? version, string? os, int idServer)
    {
        (this.timestamp, this.file, this.type, this.important, this.idServer) = (timestamp.Ticks, file, type, important, idServer);
        (this.prevFile, this.nextFile, branch) = (prevFile ?? "", nextFile ?? "", CheatsManager.currentBranchId);
        (this.author, this.name, this.description, this.version, this.os) = (author ?? "", name ?? "", description ?? "", version ?? "", os ?? "");
    }

    /// <summary>A copy in the current branch.</summary>
    public SnapShot(SnapShot snap)
        : this(snap.Timestamp, snap.file, snap.type, snap.author, snap.prevFile, snap.nextFile, snap.name, snap.description, snap.important,
            snap.version, snap.os, snap.idServer)
    {
    }

    /// <summary>The game's time when it was made.</summary>
    public DateTime Timestamp => new(Math.Clamp(timestamp, 0, DateTime.MaxValue.Ticks));

    public int Branch => branch;
    public TypeSH Type => type;
    public string Author => author;
    public string Version => version;
    public string OS => os;
    public int IDServer { get => idServer; set => idServer = value; }
    public string Name { get => name; set => name = value; }
    public string Description { get => description; set => description = value; }
    public string Filename { get => file; internal set => file = value; }

    /// <summary>The one before it in its branch, or the one that its branch started from.</summary>
    public string PrevFile { get => prevFile; internal set => prevFile = value; }

    /// <summary>The next one of its branch.</summary>
    public string NextFile { get => nextFile; internal set => nextFile = value; }

    /// <summary>It does not count against the maximum and is never removed to make room.</summary>
    public bool Important { get => important; set => important = value; }

    public static string FileNameOf(DateTime time) => "Snapshot_" + ValueText.Write(time).Replace(' ', 'T').Replace('/', '-').Replace(':', '-');

    /// <summary>The text of its save; null if the file is missing or cannot be read.</summary>
    public string? GetJSON() => SnapshotFiles.Read(file);
}
