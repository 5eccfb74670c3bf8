using System.Diagnostics;
using System.Globalization;

namespace Encore.Engine.Tests;

public class KillTests
{
    /// <summary>Each costs the start of a process. "ENCORE_KILLS" asks for more, such as the 200 of a release.</summary>
    private static readonly int Kills = int.Parse(Environment.GetEnvironmentVariable("ENCORE_KILLS") ?? "40", CultureInfo.InvariantCulture);

    [Fact]
    public void A_program_killed_at_any_moment_leaves_a_whole_save() => Parallel.For(0, 8, worker =>
    {
        using var folder = new TestFolder();
        var random = new Random(worker);
        for (var i = 0; i < Kills / 8; i++)
        {
            var confirmed = SaveAndKill(folder.Path, random);
            using var store = new PreferenceStore(new Storage(folder.Path), onWorker: false);
            Assert.False(store.TryTakeNotice(out var notice), notice.Text);
            Assert.Equal(store.Get("first"), store.Get("last"));
            Assert.InRange((int)store.Get("first")!, confirmed, confirmed + 1);
        }
    });

    /// <summary>Answers the last number that the program called saved.</summary>
    private static int SaveAndKill(string folder, Random random)
    {
        var start = new ProcessStartInfo("dotnet", [typeof(SavingProgram).Assembly.Location, folder]) { RedirectStandardOutput = true };
        using var program = Process.Start(start)!;
        var last = "0";
        for (var saves = random.Next(1, 5); saves > 0; saves--) last = program.StandardOutput.ReadLine()!;
        Thread.SpinWait(random.Next(200_000));
        program.Kill();
        while (program.StandardOutput.ReadLine() is { Length: > 0 } line) last = line;
        program.WaitForExit();
        return int.Parse(last, CultureInfo.InvariantCulture);
    }
}
