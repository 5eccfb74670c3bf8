using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Clicks, drags and presses Escape without a plan. An error fails the test, with the moves that led to it.</summary>
internal sealed class AimlessPlayer(HeadlessHost host, Random random)
{
    private const int Remembered = 8;

    private static readonly Vector2[] Windows = [new(1920, 1080), new(1080, 1920), new(1280, 1024), new(2560, 1080), new(640, 900)];

    private readonly Queue<string> last = [];

    /// <summary>The length of a frame between two moves.</summary>
    public float Frame { get; init; } = 1f / 60;

    /// <summary>Errors that the game logs for a mistake of the player, such as a wrong password.</summary>
    public Func<string, bool> IsPlayersMistake { get; init; } = static _ => false;

    public string Moves => $"After {string.Join(", ", last)}";

    public void Move() => Do(Play());

    /// <summary>Something happens to the machine: its clock jumps, or the window changes its shape or is put aside.</summary>
    public void Upset()
    {
        switch (random.Next(3))
        {
            case 0:
                var minutes = random.Next(4) == 0 ? -random.Next(1, 90) : random.Next(1, 4);
                host.LocalNow = host.LocalNow.AddMinutes(minutes);
                Do($"a jump of {minutes} minutes");
                break;
            case 1:
                host.ScreenSize = Windows[random.Next(Windows.Length)];
                Do($"a window of {host.ScreenSize}");
                break;
            default:
                host.Paused = true;
                host.Idle(TimeSpan.FromSeconds(random.Next(100)));
                host.Paused = false;
                Do("a pause");
                break;
        }
    }

    public void Click(Button button)
    {
        var name = NameOf(button);
        host.Click(button.Object);
        Do(name);
    }

    /// <summary>Notes a move that was just made, and lets up to a second and a half pass.</summary>
    public void Do(string move)
    {
        last.Enqueue(move);
        if (last.Count > Remembered) last.Dequeue();
        host.Run(random.NextSingle() * 1.5f, Frame);
        var error = host.Errors.FirstOrDefault(error => !IsPlayersMistake(error));
        Assert.True(error is null, $"{Moves}: {error}");
    }

    private static string NameOf(Button button) => $"{button.Object.Name} in {button.Object.Parent?.Name}";

    private string Play()
    {
        var point = new Vector2(random.NextSingle(), random.NextSingle()) * host.ScreenSize;
        switch (random.Next(12))
        {
            case < 7 when Scenes.FindAll<Button>().FindAll(b => b.IsUsable) is { Count: > 0 } buttons:
                var button = buttons[random.Next(buttons.Count)];
                host.Click(button.Object);
                return NameOf(button);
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
