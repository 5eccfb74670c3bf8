using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// An upload whose end is not known yet. The save is marked as sent before it leaves, and gets its earlier marks back if it fails. But a
/// failure may mean no more than that the answer was lost: only who reads the copy again, maybe in the next run, knows which marks are
/// true. Otherwise the player would be asked to choose against this computer's own last copy.
/// </summary>
internal sealed class OpenUpload
{
    private const string Key = "CloudOpenUpload";

    /// <summary>The date with which the save was marked.</summary>
    public string sent = "";

    /// <summary>All that the save was marked with, and what stood there before.</summary>
    public List<string> marks = [], earlierMarks = [];

    private static string[] Marks => [SaveVariables.SaveDate, SaveVariables.Hash, SaveVariables.CloudID, SaveVariables.SaveDateOffset];

    /// <summary>Has the save marked, and on the disk before anything is sent.</summary>
    public static OpenUpload Begin(Action mark)
    {
        var upload = new OpenUpload { earlierMarks = ReadMarks() };
        mark();
        (upload.sent, upload.marks) = (CloudManager.SaveDate!.Value, ReadMarks());
        Preferences.SetText(Key, PlainRecord.Write(upload));
        Preferences.Save();
        return upload;
    }

    /// <summary>The one that an earlier run, or an earlier account, has left open.</summary>
    public static OpenUpload? Left() => Preferences.Has(Key) ? PlainRecord.Read<OpenUpload>(Preferences.GetText(Key)) : null;

    /// <summary>The upload has arrived, or another save has taken this one's place: the marks are true as they stand.</summary>
    public static void Forget()
    {
        Preferences.Delete(Key);
        Preferences.Flush();
    }

    /// <summary>A failure was told. Until somebody has looked, the save does not claim to be sent.</summary>
    public void Doubt()
    {
        // The save may be another one by now.
        if (sent == CloudManager.SaveDate!.Value) Mark(earlierMarks);
    }

    /// <summary>The copy has been read; null: there is none.</summary>
    public void Settle(CloudData? copy)
    {
        Mark(copy?.Date is { } date && ValueText.Write(date) == sent ? marks : earlierMarks);
        Forget();
    }

    private static void Mark(List<string> texts)
    {
        foreach (var (variable, text) in Marks.Zip(texts)) SaveManager.GetPersistentVariableBase(variable)!.Value = text;
        SaveManager.Serialize();
    }

    private static List<string> ReadMarks() => [.. Marks.Select(static variable => LocalData.TextOf(variable)!)];
}
