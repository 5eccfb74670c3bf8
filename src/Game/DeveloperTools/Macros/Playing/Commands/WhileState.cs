namespace Encore.Game;

/// <summary>"While 3": the lines up to the next "End" are played once, and then three times more.</summary>
public sealed class WhileState : MacroCommand
{
    protected override void Perform(ReadReplayInputs player, IReadOnlyList<string> words)
    {
        player.FindWhile();
        player.ReadLineOrLoop();
    }
}
