using Encore.Game;

namespace Encore.Benchmarks;

internal static class Budgets
{
    private static readonly Lazy<FrameCost> Resting = new(() => FrameCost.Of(EncoreGame.Definition));
    private static readonly Lazy<FrameCost> Moving = new(() => FrameCost.Of(Examples.MovingSprites));
    private static readonly Lazy<FrameCost> Crowded = new(() => FrameCost.Of(Examples.CrowdedScreen));

    public static IEnumerable<Budget> All =>
    [
        new("A resting screen allocates nothing", "bytes a frame", 0, () => Resting.Value.Bytes),
        new("A moving screen allocates next to nothing", "bytes a frame", 1024, () => Moving.Value.Bytes),
        new("1,000 moving sprites, update and recording", "ms", 1, () => Moving.Value.Milliseconds),
        new("A crowded screen, update and recording", "ms", 4, () => Crowded.Value.Milliseconds),
        new("The game without a window", "times real time", 20, () => HeadlessSpeed.Measure(EncoreGame.Definition), AtLeast: true),
        new("Start to first picture, against a bare window", "times as long", 2, FirstFrame.Compare),
    ];
}
