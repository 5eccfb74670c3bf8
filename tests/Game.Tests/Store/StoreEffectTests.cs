using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StoreEffectTests : GameRun
{
    [Fact]
    public void A_background_passes_by_until_it_is_switched_off()
    {
        var (image, scroll) = (new RawImage { Part = new Rect(0, 0, 3, 2) }, new RawImageScroll { xSpeed = 0.25f, ySpeed = -0.5f });
        AddToScene(image, scroll);
        Host.Run(1, 0.125f);
        var passed = image.Part;
        Assert.Equal((0.3f, -0.5f, new Vector2(3, 2)), (MathF.Round(passed.Left, 1), MathF.Round(passed.Bottom, 1), passed.Size));
        scroll.Enabled = false;
        Host.Run(1);
        Assert.Equal(passed, image.Part);
    }

    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 1)]
    public void A_thing_that_wants_to_be_noticed_swells_now_and_then(bool loops, float end)
    {
        var pulse = new ScallingAnim { endScale = new(2), minDelay = 1, maxDelay = 1, minDuration = 0.5f, maxDuration = 0.5f, loop = loops };
        AddToScene(pulse);
        Host.Run(0.9f, 0.1f);
        Assert.Equal(Vector2.One, pulse.Object.Scale);
        Host.Run(0.4f, 0.1f);
        Assert.InRange(pulse.Object.Scale.X, 1.2f, 1.8f);
        Host.Run(1, 0.1f);
        Assert.Equal(new Vector2(end), pulse.Object.Scale);

        // Out of sight it rests and begins anew.
        pulse.OnVisibleChanged(false);
        Host.Run(0.9f, 0.1f);
        Assert.Equal(Vector2.One, pulse.Object.Scale);
    }

    [Fact]
    public void The_games_clock_says_what_has_passed()
    {
        Assert.True(TimeUtils.TimeHasPassed(NTimeManager.CurrentTime));
        var noon = Host.LocalNow.AddHours(2);
        NTimeManager.OverwriteCurrentTime(TimeSpan.FromHours(3));
        Assert.Equal(TimeSpan.FromHours(-1), TimeUtils.TimeUntil(noon));
    }
}
