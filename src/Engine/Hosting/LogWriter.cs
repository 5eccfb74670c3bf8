using System.Globalization;

namespace Encore.Engine;

/// <summary>Writes the log to the standard error stream and, up to a limit, to a file that players can send in.</summary>
internal sealed class LogWriter : IDisposable
{
    private const int MostBytes = 1 << 20;

    private readonly Lock gate = new();
    private readonly Stream? file;
    private readonly StreamWriter? writer;

    public LogWriter(Stream? file)
    {
        this.file = file;
        if (file is not null) writer = new StreamWriter(file) { AutoFlush = true };
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        lock (gate) writer?.Dispose();
    }

    private void Write(LogEntry entry)
    {
        var level = entry.Level switch { LogLevel.Error => "ERROR", LogLevel.Warning => "WARNING", _ => "INFO" };
        var line = string.Create(CultureInfo.InvariantCulture, $"{Device.LocalNow:HH:mm:ss.fff} {level} {entry.Text}");
        lock (gate)
        {
            Console.Error.WriteLine(line);
            // An error that comes back on every frame must not fill the disk.
            if (writer is null || file!.Position > MostBytes) return;
            try
            {
                writer.WriteLine(line);
            }
            catch (IOException)
            {
                // A full disk is reported by the save, where it matters.
            }
        }
    }
}
