/*
 * Drags finger 0 between two points read with the recorded window size.
 */
namespace Encore.Game;

/// <summary>"Swipe x1 y1 x2 y2"</summary>
public sealed class SwipeState : MacroCommand
{
    protected override void Perform(ReadReplayInputs player, IReadOnlyList<string> words)
    {
        var from = ReplayUtils.GetFirstVector2FromFile(words, player.WidthSaved, player.HeightSaved);
        var to = ReplayUtils.GetSecondVector2FromFile(words, player.WidthSaved, player.HeightSaved);
        // Index moves first, because the drag's callback performs the line found there.
        player.Index++;
        player.virtualTouch.HoldClickOverSeconds(player.ReadLineOrLoop, 0, from, to, DragSeconds);
    }
}
