using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// An upload whose end is not known yet. The save is marked as sent before it leaves; if it never arrives, it gets its earlier marks back,
/// in the next run if this one ends first. Otherwise the player would be asked to choose against this computer's own last copy.
/// </summary>
internal sealed class OpenUpload
{
    private const string Key = "CloudOpenUpload";

    /// <summary>The date with which the save was marked.</summary>
    public string sent = "";
    public List<string> earlierMarks = [];

    private static string[] Marks => [SaveVariables.SaveDate, SaveVariables.Hash, SaveVariables.CloudID];

    /// <summary>Has the save marked, and on the disk before anything is sent.</summary>
    public static OpenUpload Begin(Action mark)
    {
        var upload = new OpenUpload { earlierMarks = [.. Marks.Select(static variable => LocalData.TextOf(variable)!)] };
        mark();
        upload.sent = CloudManager.SaveDate!.Value;
        Preferences.SetText(Key, PlainRecord.Write(upload));
        Preferences.Save();
        return upload;
    }

    /// <summary>The one that an earlier run, or an earlier account, has left open.</summary>
    public static OpenUpload? Left() => Preferences.Has(Key) ? PlainRecord.Read<OpenUpload>(Preferences.GetText(Key)) : null;

    public void End(bool hasArrived)
    {
        // The save may be another one by now.
        if (!hasArrived && sent == CloudManager.SaveDate!.Value)
            foreach (var (variable, text) in Marks.Zip(earlierMarks)) SaveManager.GetPersistentVariableBase(variable)!.Value = text;
        SaveManager.Serialize();
        Preferences.Delete(Key);
        Preferences.Flush();
    }
}
