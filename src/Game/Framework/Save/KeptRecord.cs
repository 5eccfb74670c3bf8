using Encore.Engine;

namespace Encore.Game;

/// <summary>A record whose values are not all possible: a damaged one may speak of a level below the first.</summary>
public interface ICheckedRecord
{
    /// <summary>Brings values back into their range. False if something had to go that nothing else brings back.</summary>
    bool PutRight();
}

/// <summary>Records that the academy keeps as one saved text each.</summary>
public static class KeptRecord
{
    private const string PutAsideSuffix = "_PutAside";

    /// <summary>
    /// Reads what a variable of <see cref="SaveVariables.Record"/> holds, and puts it right. A damaged text is put aside before the
    /// next save can overwrite it, and the player is told; what could be read of it counts.
    /// </summary>
    public static T Read<T>(string variable) where T : new()
    {
        var text = SaveManager.GetPersistentVariable<string>(variable);
        var isWhole = PlainRecord.TryRead(text, out T record);
        if (record is ICheckedRecord known) isWhole &= known.PutRight();
        if (isWhole) return record;
        PutAside(variable);
        SaveMessages.Tell("Save_RecordPutAside");
        return record;
    }

    /// <summary>Keeps a copy of a record that is about to be overwritten.</summary>
    public static void PutAside(string variable)
    {
        var kept = SaveManager.GetPersistentVariableBase(variable)!;
        SaveManager.SetPersistentVariable(kept.NameCollection, BackupOf(kept.NameVariable), SaveManager.GetPersistentVariable<string>(variable));
    }

    internal static string BackupOf(string name) => name + PutAsideSuffix;
}

public static partial class SaveVariables
{
    /// <summary>A text for <see cref="KeptRecord"/>, and beside it the place for one that cannot be read.</summary>
    public static string Record(string collection, string name, string? id = null)
    {
        Text(collection, KeptRecord.BackupOf(name));
        return Text(collection, name, id: id);
    }
}
