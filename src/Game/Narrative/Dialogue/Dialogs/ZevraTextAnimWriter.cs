using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Puts down whole lines and leaves it to the typewriter to reveal them. The first tap shows the rest of a line, the next one ends it.
/// </summary>
public class ZevraTextAnimWriter : Writer
{
    public required ZevraFlowTextAnimPlayer textAnimator { get; init; }

    protected override void OnCreate()
    {
        WritingSpeed = 0;
        InputReceived += OnFlowWriterInput;
        textAnimator.Typed = count => Audio?.Letters(count);
    }

    public override void OnNextLineEvent()
    {
        // A tap that only completes the line must not let the conversation go on behind it.
        inputFlag = textAnimator is not { IsTyping: true, TypewriterFinished: false };
        if (textAnimator.IsTyping) NotifyInput();
    }

    public void OnFlowWriterInput(Writer writer)
    {
        if (textAnimator.TypewriterFinished) textAnimator.ResetTypewriter();
        else textAnimator.Skip();
    }
}
