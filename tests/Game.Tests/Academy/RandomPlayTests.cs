using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>
/// Somebody who clicks, drags and presses Escape without a plan finds what no planned test looks for. The seed names the play,
/// so a failure comes again.
/// </summary>
public sealed class RandomPlayTests
{
    private const float Seconds = 90;

    [Theory]
    [InlineData(1, 1920, 1080)]
    [InlineData(2, 1080, 1920)]
    public void Playing_without_a_plan_breaks_nothing(int seed, float width, float height)
    {
        var random = new Random(seed);
        using var host = new HeadlessHost(EncoreGame.Definition) { ScreenSize = new Vector2(width, height) };
        Preferences.SetInt(GDPRPopUp.AnswerKey, 1);
        Preferences.SetInt(CCPA.AgeKey, 21);
        Chance.Source = random.NextDouble;
        host.Start();
        host.Run(6);

        var player = new AimlessPlayer(host, random);
        for (var until = Time.RealNow + Seconds; Time.RealNow < until && !host.HasQuit;)
        {
            if (random.Next(15) == 0) player.Upset();
            else player.Move();
        }
    }
}
