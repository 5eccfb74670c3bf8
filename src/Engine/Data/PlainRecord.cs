namespace Encore.Engine;

/// <summary>
/// The compact JSON form of saved records: the fields of a class in declared order, enumerations as numbers, an absent text
/// as "". Reading keeps the defaults of missing members, and "" or "{}" give a new record.
/// </summary>
public static class PlainRecord
{
    public static string Write<T>(T record) where T : notnull => throw new NotImplementedException();

    public static T Read<T>(string? text) where T : new() => throw new NotImplementedException();

    /// <summary>Overwrites the members of an existing record that the text names.</summary>
    public static void ReadInto(string? text, object record) => throw new NotImplementedException();
}
