/*
 * Taps with finger 0 and goes on from the tap's callback.
 */
namespace Encore.Game;

/// <summary>"Tap x y"</summary>
public sealed class TapState : MacroCommand
{
    protected override void Perform(ReadReplayInputs player, IReadOnlyList<string> words)
    {
        var point = ReplayUtils.GetFirstVector2FromFile(words, player.WidthSaved, player.HeightSaved);
        // Must precede the tap, whose callback reads Index.
        player.Index++;
        player.virtualTouch.Tap(player.ReadLineOrLoop, 0, point);
    }
}
