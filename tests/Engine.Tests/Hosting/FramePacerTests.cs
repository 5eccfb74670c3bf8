namespace Encore.Engine.Tests.Hosting;

public class FramePacerTests
{
    private readonly FramePacer pacer = new();

    [Fact]
    public void FramesKeepTheirRhythmWhateverTheWorkTakes()
    {
        var now = 5.0;
        var begins = new List<double>();
        for (var frame = 0; frame < 60; frame++)
        {
            now += pacer.Wait(now, 60);
            begins.Add(now);
            // One frame comes a little late; the others make up for it.
            now += frame == 30 ? 0.02 : 0.004;
        }
        Assert.Equal(5 + 59 / 60.0, begins[^1], 6);
    }

    [Fact]
    public void ALongBreakIsNotMadeUpFor()
    {
        pacer.Wait(0, 60);
        Assert.Equal(0, pacer.Wait(10, 60));
        Assert.Equal(1 / 60.0, pacer.Wait(10, 60), 6);
    }
}
