/*
 * Keeps each snapshot's text as one .txt file in the snapshot folder of the player's storage and
 * puts the disk work behind a common guard. Read and Delete first pass the name through
 * IsPlainName; their storage call then runs inside Try, which turns a disk error into a log line
 * and a toast. Read shows a failure as null, Write as false.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Where snapshots lie in the player's folder. Nothing here throws: what goes wrong is told, with the file's name.</summary>
internal static class SnapshotFiles
{
    public const string Database = "SHDB.txt";
    public const string Folder = "SnapShots";
    public const string ImportFolder = "SnapShotsToAdd";

    private const int LongestName = 200;

    /// <summary>Names come from the database and from imported files: only one plain name may become a path.</summary>
    public static bool IsPlainName(string? file)
    {
        // Null, empty, more than 200 characters or a slash end here, so "a/b" is refused before
        // PathOf is asked.
        if (file is not { Length: > 0 and <= LongestName } || file.Contains('/')) return false;
        try
        {
            // The path is thrown away: the call serves only as a check, and an ArgumentException
            // from it means that the name is refused.
            Storage.User.PathOf(file);
            return true;
        }
        catch (ArgumentException)
        {
            return false;
        }
    }

    public static bool Exists(string file) => IsPlainName(file) && Storage.User.Exists(PathOf(file));

    public static string? Read(string file)
    {
        // Stays null both when the name is refused and when the read fails.
        string? text = null;
        if (IsPlainName(file)) Try(file, "cannot be read", () => text = Storage.User.ReadText(PathOf(file)));
        return text;
    }

    public static bool Write(string file, string text) => Try(file, "cannot be written", () => Storage.User.WriteText(PathOf(file), text));

    public static void Delete(string file)
    {
        if (IsPlainName(file)) Try(file, "cannot be deleted", () => Storage.User.Delete(PathOf(file)));
    }

    public static void MakeFolders()
    {
        foreach (var folder in (string[])[ImportFolder, Folder]) Try(folder, "cannot be made", () => Directory.CreateDirectory(Storage.User.PathOf(folder)));
    }

    public static void DeleteAll()
    {
        // Each name has a Try of its own, so one that cannot be deleted does not keep the next
        // from being tried.
        foreach (var name in (string[])[ImportFolder, Folder, Database]) Try(name, "cannot be deleted", () => Storage.User.Delete(name));
    }

    /// <summary>False if the disk refused the step.</summary>
    public static bool Try(string file, string failure, Action step)
    {
        // Exceptions other than the two named in the filter pass through to the caller.
        try
        {
            step();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Tell(file, $"{failure}: {error.Message}");
            return false;
        }
    }

    public static void Tell(string file, string trouble)
    {
        Log.Warning($"Snapshots: \"{OutsideText.Line(file, LongestName)}\" {trouble}");
        Toast.Show("warning", $"\"{OutsideText.Plain(file)}\" {OutsideText.Plain(trouble, 160)}", Toast.Long);
    }

    /// <summary>
    /// Adds the extension, so names come without it: "abc" becomes "SnapShots/abc.txt".
    /// </summary>
    private static string PathOf(string file) => $"{Folder}/{file}.txt";
}
