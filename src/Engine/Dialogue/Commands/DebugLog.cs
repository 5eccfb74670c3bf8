/*
 * Gives derived commands a Write that logs at the level in logType; values other than Error and
 * Warning count as Info.
 */
namespace Encore.Engine;

public enum DebugLogType
{
    Info,
    Warning,
    Error,
}

/// <summary>Writes to the log.</summary>
public class DebugLog : Command
{
    public DebugLogType logType;

    protected void Write(string message)
    {
        if (logType == DebugLogType.Error) Log.Error(message);
        else if (logType == DebugLogType.Warning) Log.Warning(message);
        else Log.Info(message);
    }
}
