using System.Globalization;

namespace Encore.Engine;

/// <summary>Writes the log to the standard error stream and, up to a limit, to a file that players can send in.</summary>
internal sealed class LogWriter : IDisposable
{
    public const string FileName = "log.txt";

    private const int MostBytes = 1 << 20;

    private readonly Lock gate = new();
    private readonly Storage storage;
    private readonly LogLevel least;
    private StreamWriter? file;
    private bool isOpened;

    /// <param name="storage">Where the file lies.</param>
    /// <param name="least">What matters less is left out.</param>
    public LogWriter(Storage storage, LogLevel least = LogLevel.Info)
    {
        (this.storage, this.least) = (storage, least);
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        lock (gate)
        {
            Try(() => file?.Dispose());
            file = null;
        }
    }

    private void Write(LogEntry entry)
    {
        if (entry.Level < least) return;
        var level = entry.Level switch { LogLevel.Error => "ERROR", LogLevel.Warning => "WARNING", _ => "INFO" };
        var line = string.Create(CultureInfo.InvariantCulture, $"{TimeProvider.System.GetLocalNow():HH:mm:ss.fff} {level} {entry.Text}");
        lock (gate)
        {
            Try(() => Console.Error.WriteLine(line));
            Try(() =>
            {
                if (!isOpened) Open();
                // An error that comes back on every frame must not fill the disk.
                if (file is not null && file.BaseStream.Position < MostBytes) file.WriteLine(line);
            });
        }
    }

    /// <summary>The game goes on where the terminal was closed or the disk is full; of the disk the player hears from the save.</summary>
    private static void Try(Action write)
    {
        try
        {
            write();
        }
        catch (IOException)
        {
        }
    }

    /// <summary>Begins a new file and keeps the one before, which may tell how an earlier run ended.</summary>
    private void Open()
    {
        isOpened = true;
        if (storage.Exists(FileName)) storage.Move(FileName, "log-before.txt");
        file = new StreamWriter(storage.Create(FileName)) { AutoFlush = true };
    }
}
