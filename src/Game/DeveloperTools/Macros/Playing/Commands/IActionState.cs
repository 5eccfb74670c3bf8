namespace Encore.Game;

/// <summary>A command of macros. Its keyword is the name of its class without "State": a new class is a new command.</summary>
public interface IActionState
{
    ReadReplayInputs? readReplayInputs { get; set; }

    /// <summary>Performs the player's current line, and has it take the next step when that is done.</summary>
    void Handle(ReadReplayInputs controller);
}

/// <summary>What all commands have in common.</summary>
public abstract class MacroCommand : IActionState
{
    /// <summary>How long a swipe or a pinch takes, however long it took when it was recorded.</summary>
    protected const float DragSeconds = 1;

    public ReadReplayInputs? readReplayInputs { get; set; }

    public void Handle(ReadReplayInputs controller)
    {
        readReplayInputs ??= controller;
        Perform(controller, controller.MacroArrayToActions);
    }

    protected abstract void Perform(ReadReplayInputs player, IReadOnlyList<string> words);
}
