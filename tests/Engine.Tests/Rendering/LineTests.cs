using System.Numerics;

namespace Encore.Engine.Tests;

// A world unit takes 10 pixels; the world's origin lies at (100, 50).
public sealed class LineTests : IDisposable
{
    private static readonly Color Red = new(1, 0, 0);

    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Debug_lines_last_as_long_as_asked_and_one_frame_even_while_time_stands_still()
    {
        Time.Scale = 0;
        stage.Host.Step();
        DebugLines.Draw(new Vector3(-5, 0.05f, 0), new Vector3(5, 0.05f, 0), Red);
        DebugLines.Draw(new Vector3(-5, 2.05f, 0), new Vector3(5, 2.05f, 0), Red, seconds: 1);
        var shot = stage.Capture();
        Assert.NotEqual("black black", $"{shot.At(100, 50)} {shot.At(100, 70)}");
        stage.Host.Step();
        shot = stage.Capture();
        Assert.Equal("black", shot.At(100, 50));
        Assert.NotEqual("black", shot.At(100, 70));
        Time.Scale = 1;
        stage.Host.Run(1.1f);
        Assert.Equal("black", stage.Capture().At(100, 70));
    }
}
