namespace Encore.Game;

/// <summary>"Pinch x1 y1 x2 y2 x3 y3 x4 y4": one finger from the first point to the second, another from the third to the fourth.</summary>
public sealed class PinchState : MacroCommand
{
    protected override void Perform(ReadReplayInputs player, IReadOnlyList<string> words)
    {
        var points = ReplayUtils.GetVector2Pinch(words, player.WidthSaved, player.HeightSaved);
        var dragging = 2;
        player.Index++;
        player.virtualTouch.HoldClickOverSeconds(Lifted, 0, points[0], points[1], DragSeconds);
        player.virtualTouch.HoldClickOverSeconds(Lifted, 1, points[2], points[3], DragSeconds);

        void Lifted()
        {
            if (--dragging == 0) player.ReadLineOrLoop();
        }
    }
}
