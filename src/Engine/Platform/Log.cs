namespace Encore.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public readonly record struct LogEntry(LogLevel Level, string Text);

/// <summary>What the program has to say to its developers. Never for players, and no behaviour hangs on it.</summary>
public static class Log
{
    /// <summary>Raised for each entry, on the thread that wrote it.</summary>
    public static event Action<LogEntry>? Written;

    public static void Info(string text) => Write(LogLevel.Info, text);

    public static void Warning(string text) => Write(LogLevel.Warning, text);

    public static void Error(string text) => Write(LogLevel.Error, text);

    public static void Exception(Exception error, string where = "") =>
        Write(LogLevel.Error, where.Length == 0 ? error.ToString() : $"{where}: {error}");

    private static void Write(LogLevel level, string text) => Written?.Invoke(new LogEntry(level, text));
}
