namespace Encore.Engine.Tests;

public sealed class StorageTests : IDisposable
{
    private readonly TestFolder folder = new();
    private readonly Storage storage;

    public StorageTests() => storage = new Storage(Path.Combine(folder.Path, "player"));

    public void Dispose() => folder.Dispose();

    [Fact]
    public void Files_lie_in_subfolders_and_are_listed_by_name()
    {
        Assert.Null(storage.Read("photos/a.png"));
        Assert.Empty(storage.List("photos"));
        storage.Write("photos/b.png", [1]);
        storage.Write("/photos/a.png", [2]);
        storage.Write("photos/a.png", [3, 4]);
        storage.WriteText("photos/old/note.txt", "ü");
        Assert.Equal(["a.png", "b.png"], storage.List("photos"));
        Assert.Equal(["old"], storage.ListFolders("photos"));
        Assert.Equal([3, 4], storage.Read("photos/a.png"));
        Assert.Equal("ü", storage.ReadText("photos/old/note.txt"));
        storage.Delete("photos/a.png");
        storage.Delete("photos/a.png");
        Assert.False(storage.Exists("photos/a.png"));
        storage.Delete("photos");
        Assert.Empty(storage.ListFolders());
    }

    [Theory]
    [InlineData("../other")]
    [InlineData("photos/../../other")]
    [InlineData("photos/..")]
    [InlineData("..\\other")]
    [InlineData("C:/other")]
    [InlineData("a\0b")]
    public void Names_do_not_lead_out_of_the_folder(string name)
    {
        Assert.Throws<ArgumentException>(() => storage.WriteText(name, "x"));
        Assert.Throws<ArgumentException>(() => storage.Read(name));
        Assert.Throws<ArgumentException>(() => storage.Delete(name));
    }

    [Fact]
    public void A_file_that_cannot_be_written_whole_stays_as_it_was()
    {
        storage.WriteText("a", "old");
        foreach (var failing in (StorageStep[])[StorageStep.CreateFolder, StorageStep.Create, StorageStep.Write, StorageStep.Flush, StorageStep.Rename])
        {
            storage.BeforeStep = step =>
            {
                if (step == failing) throw new IOException("full");
            };
            Assert.Throws<IOException>(() => storage.WriteText("a", "new"));
            Assert.Equal("old", storage.ReadText("a"));
            Assert.Equal(["a"], Directory.EnumerateFiles(storage.Root).Select(Path.GetFileName));
        }
    }

    [Fact]
    public void A_file_that_takes_too_long_to_write_stays_as_it_was()
    {
        storage.WriteText("a", "old");
        using var waiting = new CancellationTokenSource();
        storage.BeforeStep = step =>
        {
            if (step == StorageStep.Flush) waiting.Cancel();
        };
        Assert.Throws<OperationCanceledException>(() => storage.Write("a", "new"u8, waiting.Token));
        Assert.Equal("old", storage.ReadText("a"));
        Assert.Equal(["a"], Directory.EnumerateFiles(storage.Root).Select(Path.GetFileName));
    }

    [Fact]
    public void The_users_data_folder_can_be_moved_and_need_not_be_writable()
    {
        var (moved, home) = (Environment.GetEnvironmentVariable("XDG_DATA_HOME"), Environment.GetEnvironmentVariable("HOME"));
        try
        {
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", folder.Path);
            Assert.Equal(Path.Combine(folder.Path, "game"), UserFolder.Find("game"));

            // Not even an administrator makes a folder inside a file.
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", null);
            Environment.SetEnvironmentVariable("HOME", Environment.ProcessPath);
            Assert.Equal("game", Path.GetFileName(UserFolder.Find("game")));
        }
        finally
        {
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", moved);
            Environment.SetEnvironmentVariable("HOME", home);
        }
    }
}
