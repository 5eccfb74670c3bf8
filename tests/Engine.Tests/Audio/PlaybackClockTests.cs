namespace Encore.Engine.Tests;

public sealed class PlaybackClockTests
{
    [Fact]
    public void The_heard_sample_runs_evenly_although_the_device_takes_gulps_at_uneven_moments()
    {
        const int Rate = 44_100;
        const int Gulp = 1024;
        const double Latency = 1024;
        var clock = new PlaybackClock(Latency);
        var chance = new Random(1);
        double taken = 0, gulpAt = 1, last = 0, worst = 0;
        for (var now = 1.0; now < 11; now += 1 / 60.0)
        {
            while (gulpAt <= now)
            {
                clock.Take(Gulp, gulpAt + chance.NextDouble() * Math.Min(0.006, now - gulpAt));
                taken += Gulp;
                gulpAt += (double)Gulp / Rate;
            }
            var heard = taken - clock.GetWaiting(now);
            Assert.True(heard >= last, "The clock ran backwards.");
            last = heard;
            if (now > 3) worst = Math.Max(worst, Math.Abs(heard - ((now - 1) * Rate - Latency)));
        }
        Assert.InRange(worst, 0, 0.005 * Rate);
    }
}
