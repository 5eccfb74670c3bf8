using Encore.Game;

namespace Encore.Benchmarks;

internal static class Budgets
{
    private static readonly Lazy<FrameCost> Crowded = new(() => FrameCost.Of(Examples.CrowdedScreen));
    private static readonly Lazy<FrameCost> Moving = new(() => FrameCost.Of(Examples.MovingSprites));
    private static readonly Lazy<FrameCost> Academy = new(() => FrameCost.Of(EncoreGame.Definition, "main"));

    public static IEnumerable<Budget> All =>
    [
        new("A resting screen allocates nothing", "bytes a frame", 0, () => Crowded.Value.Bytes),
        new("A crowded screen, update and recording", "ms", 4, () => Crowded.Value.Milliseconds),
        new("1,000 moving sprites, update and recording", "ms", 1, () => Moving.Value.Milliseconds),
        new("The academy allocates next to nothing", "bytes a frame", 1024, () => Academy.Value.Bytes),
        new("The academy, update and recording", "ms", 4, () => Academy.Value.Milliseconds),
        new("The academy without a window", "times real time", 20, () => HeadlessSpeed.Measure(EncoreGame.Definition, "main"), AtLeast: true),
        new("Start to first picture, against a bare window", "times as long", 2, StartTime.OfFirstPicture),
        new("Start to playable academy", "s", 2, StartTime.OfAcademy),
    ];
}
