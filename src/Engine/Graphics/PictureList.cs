namespace Encore.Engine;

/// <summary>A table that tells the engine what it needs to know about pictures. Points are pixels, y downwards.</summary>
internal sealed class PictureList
{
    /// <summary>Go for all files of the folder, also for those that no table names.</summary>
    public float[] pivot = [];
    public float px_per_unit;

    public SerializableDictionary<string, PictureNote> pictures = [];
}

internal sealed class PictureNote
{
    public string file = "";

    /// <summary>For people.</summary>
    public string note = "";

    public float[] size = [], pivot = [];

    /// <summary>Left, top, right, bottom.</summary>
    public float[] slice = [], content = [];
}
