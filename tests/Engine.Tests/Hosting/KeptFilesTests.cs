namespace Encore.Engine.Tests.Hosting;

/// <summary>What the program keeps beside the save: its log, its identity and its window's place.</summary>
public sealed class KeptFilesTests : IDisposable
{
    private readonly Storage storage = Storage.Temporary();
    private readonly TextWriter errors = Console.Error;

    public KeptFilesTests() => Console.SetError(TextWriter.Null);

    public void Dispose()
    {
        Console.SetError(errors);
        storage.Delete("");
    }

    [Fact]
    public void AnInstallationKnowsItselfAgain()
    {
        var first = Installation.Load(storage);
        first.Window = new WindowPlace { X = -20, Y = 40, Width = 800, Height = 600, Maximized = true };
        first.Save(storage);

        var second = Installation.Load(storage);
        Assert.NotEmpty(second.Id);
        Assert.Equal(first.Id, second.Id);
        Assert.Equivalent(first.Window, second.Window);
        Assert.NotEqual(first.Id, new Installation().Id);
    }

    [Fact]
    public void ADiskThatRefusesFilesStopsNeitherInstallationNorLog()
    {
        storage.BeforeStep = static _ => throw new IOException("The disk is full.");
        Assert.NotEmpty(Installation.Load(storage).Id);
        using var log = new LogWriter(storage);
        Log.Info("Still here");
        storage.BeforeStep = null;
    }

    private sealed class ClosedTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("Input/output error");
    }

    [Fact]
    public void TheLogOutlivesTheTerminal()
    {
        Console.SetError(new ClosedTerminal());
        using (new LogWriter(storage)) Log.Info("Still here");
        Assert.Contains("Still here", storage.ReadText("log.txt"));
    }

    [Fact]
    public void APlayersLogHoldsOnlyWhatWentWrong()
    {
        using (new LogWriter(storage, LogLevel.Warning))
        {
            Log.Info("All is well");
            Log.Warning("The link did not open");
        }
        Assert.EndsWith("WARNING The link did not open", Assert.Single(storage.ReadText("log.txt")!.Trim().Split('\n')));
    }

    [Fact]
    public void TheLogIsBoundedAndTheOneBeforeIsKept()
    {
        using (new LogWriter(storage)) Log.Error("The first run ended badly");
        using (new LogWriter(storage))
        {
            var page = new string('x', 100_000);
            for (var i = 0; i < 20; i++) Log.Info(page);
        }
        Assert.Contains("ERROR The first run ended badly", storage.ReadText("log-before.txt"));
        Assert.InRange(storage.Read("log.txt")!.Length, 1_000_000, 1_200_000);
    }
}
