using Encore.Engine;

namespace Encore.Game;

/// <summary>"Resolution 1280 x 720 @ 60Hz": what the points after it are measured in. A window of another shape takes that size.</summary>
public sealed class ResolutionState : MacroCommand
{
    private const int LongestSide = 16384;

    protected override void Perform(ReadReplayInputs player, IReadOnlyList<string> words)
    {
        var (width, height) = (SideAt(words, 1), SideAt(words, 3));
        (player.WidthSaved, player.HeightSaved) = (width, height);
        if (width * (long)Device.ScreenHeight != height * (long)Device.ScreenWidth) player.Resize(new(width, height));
        player.Index++;
        player.ReadLineOrLoop();
    }

    private static int SideAt(IReadOnlyList<string> words, int place) =>
        ReplayUtils.IntegerAt(words, place) is >= 1 and <= LongestSide and var side ? side : throw new FormatException($"a size is from 1 to {LongestSide}");
}
