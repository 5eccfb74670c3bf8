namespace Encore.Game;

/// <summary>"End" before any "While". After one, these lines only part the blocks.</summary>
public sealed class EndState : MacroCommand
{
    protected override void Perform(ReadReplayInputs player, IReadOnlyList<string> words)
    {
        if (player.LoopTimes > 0)
        {
            player.Index = player.SavedLoopIndex;
            player.LoopTimes--;
        }
        else
        {
            player.Index++;
        }
        player.ReadLineOrLoop();
    }
}
