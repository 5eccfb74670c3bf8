namespace Encore.Engine.Tests;

/// <summary>A folder of art for one test.</summary>
internal sealed class ArtFolder : IDisposable
{
    private readonly string before = Assets.Folder;
    private readonly string name = "art-" + Guid.NewGuid().ToString("N");

    public ArtFolder()
    {
        Assets.Folder = System.IO.Path.GetTempPath();
        Directory.CreateDirectory(System.IO.Path.Combine(Assets.Folder, name));
    }

    public string Path(string picture) => $"{name}/{picture}";

    public void Add(string file, string text)
    {
        using var writer = new StreamWriter(System.IO.Path.Combine(Assets.Folder, name, file));
        writer.Write(text);
    }

    public void Dispose()
    {
        Directory.Delete(System.IO.Path.Combine(Assets.Folder, name), true);
        Assets.Folder = before;
    }
}
