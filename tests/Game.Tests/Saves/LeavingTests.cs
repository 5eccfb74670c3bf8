using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class LeavingTests
{
    [Theory]
    [InlineData(true, "Everything is saved"), InlineData(false, "Your progress cannot be saved")]
    public void Who_leaves_is_told_whether_everything_is_saved(bool canSave, string words)
    {
        using var computer = new Computer();
        var host = computer.Start();
        // No file can take its place.
        if (!canSave) Directory.CreateDirectory(Path.Combine(computer.Folder, "preferences.next"));
        host.Press(Key.Escape);
        host.Run(1);
        Assert.Contains(words, Computer.Words);
    }
}
