using Encore.Engine;

namespace Encore.Game;

/// <summary>Types the lines of a dialog. A line is on show from its first letter until the player has tapped it away.</summary>
public class ZevraFlowTextAnimPlayer : Typewriter
{
    public bool TypewriterStarted { get; private set; }

    /// <summary>The whole line shows.</summary>
    public bool TypewriterFinished { get; private set; }

    public new bool IsTyping { get; private set; }

    public ZevraFlowTextAnimPlayer() => Finished = () => TypewriterFinished = true;

    public void OnStartFlowTypewriter()
    {
        TypewriterStarted = IsTyping = true;
        TypewriterFinished = false;
        Type(Get<Label>()?.Revealed ?? 0);
    }

    /// <summary>The line is over.</summary>
    public void ResetTypewriter() => TypewriterStarted = IsTyping = false;
}
