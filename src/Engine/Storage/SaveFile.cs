using System.Globalization;

namespace Encore.Engine;

/// <summary>
/// The preferences on the disk, with earlier states of them: the one before, and some that are about ten minutes, an hour and a day
/// old. One running program owns them at a time.
/// </summary>
internal sealed class SaveFile(Storage storage) : IDisposable
{
    private const string Current = "preferences";
    private const string Next = "preferences.next";

    private static readonly (string Name, TimeSpan Age)[] Earlier =
    [
        ("preferences.previous", TimeSpan.Zero),
        ("preferences.minutes", TimeSpan.FromMinutes(10)),
        ("preferences.hour", TimeSpan.FromHours(1)),
        ("preferences.day", TimeSpan.FromDays(1)),
    ];

    private FileStream? ownership;

    /// <summary>Whether the file may be written: it is ours, and nothing would be lost with it.</summary>
    public bool IsOurs { get; private set; } = true;

    /// <summary>Answers the newest state that can be read, and tells what the player has to know about it.</summary>
    public Dictionary<string, object> Load(Action<SaveNotice> tell)
    {
        if (!Own())
        {
            IsOurs = false;
            tell(new(SaveTrouble.AlreadyRunning, "The game is already running. A second copy cannot save."));
        }
        var damaged = false;
        foreach (var name in Earlier.Select(e => e.Name).Prepend(Current))
        {
            switch (Read(name, out var entries))
            {
                case null:
                    continue;
                case SaveState.Good:
                    if (damaged) TellRestored(Date(name, "yyyy-MM-dd HH:mm"));
                    return entries;
                case SaveState.Newer:
                    IsOurs = false;
                    tell(new(SaveTrouble.NewerVersion, "Your save comes from a newer version of the game. Please update the game to go on; the save stays as it is."));
                    return [];
                default:
                    damaged = true;
                    if (IsOurs) SetAside(name, tell);
                    break;
            }
        }
        if (damaged) tell(new(SaveTrouble.Lost, $"Your save was damaged and could not be restored. What is left of it was kept in {storage.Root}.", storage.Root));
        return [];

        void TellRestored(string date) =>
            tell(new(SaveTrouble.Restored, $"Your save was damaged. The game goes on from an earlier state, saved {date}.", date));
    }

    public void Write(byte[] content)
    {
        storage.WriteInPlace(Next, content);
        if (storage.Exists(Current)) Keep(Current, 0);
        storage.Move(Next, Current);
    }

    public void Dispose() => ownership?.Dispose();

    /// <summary>Lets a state take its place among the earlier ones. The one that it replaces moves on if the next place is due for a change.</summary>
    private void Keep(string name, int place)
    {
        var next = place + 1;
        if (next < Earlier.Length && storage.Exists(Earlier[place].Name)
            && (!storage.Exists(Earlier[next].Name) || AgeOf(Earlier[next].Name) >= Earlier[next].Age))
            Keep(Earlier[place].Name, next);
        storage.Move(name, Earlier[place].Name);
    }

    /// <summary>Age against the state just written: a clock that was set back in between must not stop the generations.</summary>
    private TimeSpan AgeOf(string name) => (storage.WrittenAt(Next) - storage.WrittenAt(name)).Duration();

    private SaveState? Read(string name, out Dictionary<string, object> entries)
    {
        entries = [];
        try
        {
            return storage.Read(name) is { } content ? SaveFormat.Read(content, out entries) : null;
        }
        // A forged file can have the right checksum and anything before it.
        catch (Exception error) when (error is IOException or FormatException)
        {
            Log.Error($"\"{name}\" cannot be read: {error.Message}");
            return SaveState.Damaged;
        }
    }

    /// <summary>Keeps a damaged file for whoever may mend it. Where that fails, nothing is written that could replace it.</summary>
    private void SetAside(string name, Action<SaveNotice> tell)
    {
        var kept = $"{Current}.damaged-{Date(name, "yyyy-MM-dd-HHmmss")}";
        for (var i = 2; storage.Exists(kept); i++) kept = $"{Current}.damaged-{Date(name, "yyyy-MM-dd-HHmmss")}-{i}";
        try
        {
            storage.Move(name, kept);
            Log.Warning($"\"{name}\" was damaged and is now \"{kept}\".");
        }
        catch (IOException error)
        {
            IsOurs = false;
            tell(new(SaveTrouble.CannotPutAside, $"Your save is damaged and cannot be put aside, so nothing can be saved: {error.Message}", error.Message));
        }
    }

    private string Date(string name, string format) => storage.WrittenAt(name).ToLocalTime().ToString(format, CultureInfo.InvariantCulture);

    /// <summary>False if another running program has the save. The system frees it when that program ends, however it ends.</summary>
    private bool Own()
    {
        try
        {
            Directory.CreateDirectory(storage.Root);
            ownership = new FileStream(storage.PathOf("preferences.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            return true;
        }
        catch (IOException error) when ((error.HResult & 0xFFFF) is 11 or 32 or 33 or 35)
        {
            // "Would block" on Linux and macOS, sharing and locking violation on Windows.
            return false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // No lock can be had in a folder that cannot be written; saving will say so.
            Log.Warning($"The save cannot be locked: {error.Message}");
            return true;
        }
    }
}
