namespace Encore.Engine.Tests;

/// <summary>A folder on the disk for one test.</summary>
internal sealed class TestFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("encore-test-").FullName;

    public void Dispose() => Directory.Delete(Path, recursive: true);
}
