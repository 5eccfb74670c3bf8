namespace Encore.Engine;

/// <summary>Finds pictures by path. The same path always answers the same picture.</summary>
public static class Pictures
{
    /// <summary>Answers the picture at "art/…" below the assets folder; a missing one is reported once and drawn as nothing.</summary>
    public static Picture Load(string path) => throw new NotImplementedException();

    public static Picture? Find(string path) => throw new NotImplementedException();

    /// <summary>Makes a picture of PNG or JPEG data, such as a photo the player took; null if it cannot be read.</summary>
    public static Picture? Decode(ReadOnlyMemory<byte> data, string name) => throw new NotImplementedException();

    /// <summary>Rasterises pictures that will appear together, on a worker, into the same atlas.</summary>
    public static Task Prepare(IEnumerable<string> paths) => throw new NotImplementedException();
}
