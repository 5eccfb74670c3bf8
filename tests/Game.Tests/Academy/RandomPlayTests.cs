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

        var last = new Queue<string>();
        for (var until = Time.RealNow + Seconds; Time.RealNow < until && !host.HasQuit;)
        {
            last.Enqueue(Play(host, random));
            if (last.Count > 6) last.Dequeue();
            host.Run(random.NextSingle() * 1.5f);
            Assert.True(!host.Errors.Any(), $"After {string.Join(", ", last)}: {host.Errors.FirstOrDefault()}");
        }
    }

    private static string Play(HeadlessHost host, Random random)
    {
        var point = new Vector2(random.NextSingle(), random.NextSingle()) * host.ScreenSize;
        switch (random.Next(12))
        {
            case < 7 when Scenes.FindAll<Button>().FindAll(b => b.IsUsable) is { Count: > 0 } buttons:
                var button = buttons[random.Next(buttons.Count)].Object;
                host.Click(button);
                return $"{button.Name} in {button.Parent?.Name}";
            case < 9:
                host.Click(point);
                return $"a click at {point}";
            case < 11:
                host.Drag(point, point + new Vector2(random.Next(-600, 600), random.Next(-400, 400)), 0.4f);
                return $"a drag from {point}";
            default:
                host.Press(Key.Escape);
                return "Escape";
        }
    }
}
