/*
 * Checks the time, then counts it down in a routine on the player, so that stopping the replay
 * ends the wait.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>"Wait 1.5": seconds of game time, in whole milliseconds; a frame at least.</summary>
public sealed class WaitState : MacroCommand
{
    protected override void Perform(ReadReplayInputs player, IReadOnlyList<string> words)
    {
        var milliseconds = MathF.Truncate(ReplayUtils.GetFloatTime(words) * 1000);
        if (milliseconds < 0) throw new FormatException("a wait cannot be negative");
        player.StartRoutine(CountDown(player, milliseconds / 1000.0));
    }

    private static IEnumerator<Wait> CountDown(ReadReplayInputs player, double seconds)
    {
        // Empty blocks are filled with "Wait 0"; yielding before the test gives them a frame.
        do
        {
            yield return Wait.NextFrame;
            seconds -= Time.Delta;
        }
        while (seconds > 0);
        player.Index++;
        player.ReadLineOrLoop();
    }
}
