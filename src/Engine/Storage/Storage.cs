using System.Runtime.InteropServices;
using System.Text;

namespace Encore.Engine;

/// <summary>
/// Files of the player: saves, photos, snapshots. Names are relative, with "/" between folders, and cannot lead out of the storage's
/// own folder. A file is replaced as a whole or not at all. What the disk refuses is thrown as an <see cref="IOException"/>.
/// </summary>
public sealed partial class Storage(string root)
{
    private const string Unfinished = ".unfinished";

    /// <summary>The storage of the game that runs.</summary>
    public static Storage User { get; internal set; } = Temporary();

    public string Root { get; } = Path.GetFullPath(root);

    /// <summary>Called before each operation that changes something on the disk; tests make it throw.</summary>
    internal Action<StorageStep>? BeforeStep { get; set; }

    public bool Exists(string name) => File.Exists(PathOf(name));

    /// <summary>The file's content, or null if there is no such file.</summary>
    public byte[]? Read(string name) => Try<byte[]?>(StorageStep.Read, () =>
    {
        var path = PathOf(name);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    });

    public string? ReadText(string name) => Read(name) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;

    /// <param name="name">The file's.</param>
    /// <param name="content">All of it.</param>
    /// <param name="givenUp">Once nobody waits any more, the file stays as it is: a drive may take minutes to wake.</param>
    public void Write(string name, ReadOnlySpan<byte> content, CancellationToken givenUp = default)
    {
        var temporary = name + Unfinished;
        try
        {
            WriteInPlace(temporary, content);
            givenUp.ThrowIfCancellationRequested();
            Move(temporary, name);
        }
        catch (Exception error) when (error is IOException or OperationCanceledException)
        {
            TryDelete(temporary);
            throw;
        }
    }

    public void WriteText(string name, string content) => Write(name, Encoding.UTF8.GetBytes(content));

    /// <summary>Opens a new file to be written bit by bit, such as a log. Half a file may stay behind.</summary>
    public Stream Create(string name)
    {
        Try(StorageStep.CreateFolder, () => Directory.CreateDirectory(Path.GetDirectoryName(PathOf(name))!));
        return Try(StorageStep.Create, () => new FileStream(PathOf(name), FileMode.Create, FileAccess.Write, FileShare.Read));
    }

    /// <summary>Adds to the end of a file, which is made if need be. Half of it may be lost in a crash.</summary>
    public void Append(string name, ReadOnlySpan<byte> content)
    {
        Try(StorageStep.CreateFolder, () => Directory.CreateDirectory(Path.GetDirectoryName(PathOf(name))!));
        using var file = Try(StorageStep.Write, () => new FileStream(PathOf(name), FileMode.Append, FileAccess.Write, FileShare.Read));
        file.Write(content);
    }

    /// <summary>Renames a file, replacing the one that has the name.</summary>
    public void Move(string name, string newName)
    {
        Try(StorageStep.Rename, () =>
        {
            Directory.CreateDirectory(Path.GetDirectoryName(PathOf(newName))!);
            File.Move(PathOf(name), PathOf(newName), overwrite: true);
        });
        Try(StorageStep.SyncFolder, () => SyncFolder(Path.GetDirectoryName(PathOf(newName))!));
    }

    /// <summary>Deletes a file, or a folder with all that lies in it; "" is the storage itself. What is not there is no error.</summary>
    public void Delete(string name) => Try(StorageStep.Delete, () =>
    {
        var path = PathOf(name);
        if (Directory.Exists(path)) Directory.Delete(path, recursive: true);
        else if (File.Exists(path)) File.Delete(path);
    });

    /// <summary>Names of the files that lie directly in a folder, in alphabetical order; "" is the storage itself.</summary>
    public IReadOnlyList<string> List(string folder = "") => ListEntries(folder, Directory.EnumerateFiles);

    public IReadOnlyList<string> ListFolders(string folder = "") => ListEntries(folder, Directory.EnumerateDirectories);

    /// <summary>The file's length in bytes; 0 if there is no such file.</summary>
    public long SizeOf(string name) => Try(StorageStep.Read, () => new FileInfo(PathOf(name)) is { Exists: true } file ? file.Length : 0);

    /// <summary>When the file was last written, in universal time.</summary>
    public DateTime WrittenAt(string name) => File.GetLastWriteTimeUtc(PathOf(name));

    /// <summary>The file's place on this machine, for handing it to another program.</summary>
    public string PathOf(string name)
    {
        var parts = name.Split('/', StringSplitOptions.RemoveEmptyEntries);
        foreach (var part in parts)
        {
            // The same names are refused on every system, so that a player can carry the folder to another.
            if (part is "." or ".." || part.EndsWith('.') || part.EndsWith(' ') || part.AsSpan().IndexOfAny("\\:*?\"<>|") >= 0 || part.Any(char.IsControl))
                throw new ArgumentException($"\"{name}\" is no name for a file.", nameof(name));
        }
        return parts.Length == 0 ? Root : Path.Combine([Root, .. parts]);
    }

    /// <summary>Writes a file that nobody relies on yet, down to the disk.</summary>
    internal void WriteInPlace(string name, ReadOnlySpan<byte> content)
    {
        using var file = (FileStream)Create(name);
        // In two halves, so that a test can cut the file.
        var half = content.Length / 2;
        file.Write(content[..half]);
        Try(StorageStep.Write, static () => { });
        file.Write(content[half..]);
        Try(StorageStep.Flush, () => file.Flush(flushToDisk: true));
    }

    internal void TryDelete(string name)
    {
        try
        {
            Delete(name);
        }
        catch (IOException error)
        {
            Log.Warning($"\"{name}\" stays behind: {error.Message}");
        }
    }

    /// <summary>A storage of its own for a run that keeps nothing. Its folder comes with the first file.</summary>
    internal static Storage Temporary() => new(Path.Combine(Path.GetTempPath(), $"encore-{Guid.NewGuid():N}"));

    private List<string> ListEntries(string folder, Func<string, IEnumerable<string>> enumerate) => Try(StorageStep.Read, () =>
    {
        var path = PathOf(folder);
        if (!Directory.Exists(path)) return [];
        var names = enumerate(path).Select(p => Path.GetFileName(p)).Where(n => !n.EndsWith(Unfinished, StringComparison.Ordinal)).ToList();
        names.Sort(StringComparer.Ordinal);
        return names;
    });

    private void Try(StorageStep step, Action action) => Try(step, () =>
    {
        action();
        return true;
    });

    private T Try<T>(StorageStep step, Func<T> action)
    {
        try
        {
            BeforeStep?.Invoke(step);
            return action();
        }
        catch (UnauthorizedAccessException error)
        {
            throw new IOException(error.Message, error);
        }
    }

    /// <summary>A renamed file is sure to survive a power cut only once its folder is on the disk, too. Windows sees to that itself.</summary>
    private static void SyncFolder(string path)
    {
        if (OperatingSystem.IsWindows()) return;
        var folder = Open(path, 0);
        if (folder < 0) return;
        var result = Sync(folder);
        var error = Marshal.GetLastPInvokeError();
        Close(folder);
        // A network drive may not know how; the runtime forgives the same when it flushes a file.
        const int InvalidArgument = 22, NotSupportedOnLinux = 95, NotSupportedOnMac = 45;
        if (result < 0 && error is not (InvalidArgument or NotSupportedOnLinux or NotSupportedOnMac)) throw new IOException($"\"{path}\" cannot be written to the disk (error {error}).");
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8, SetLastError = true)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync", SetLastError = true)]
    private static partial int Sync(int file);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int file);
}

internal enum StorageStep
{
    Read,
    CreateFolder,
    Create,
    Write,
    Flush,
    Rename,
    SyncFolder,
    Delete,
}
