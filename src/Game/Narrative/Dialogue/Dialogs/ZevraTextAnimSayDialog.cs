/*
 * Ties the writer's progress to a typewriter that reveals the text. When the writer enters its
 * Start state the typing begins, and the typewriter's Finished event ends the speaker's talking
 * and may light the sign. DoSay holds a new line back while the typewriter is still busy, then
 * steps the writer itself.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A dialog whose lines are typed.</summary>
public class ZevraTextAnimSayDialog : ZevraSayDialog
{
    public required ZevraFlowTextAnimPlayer textAnimator { get; init; }

    /// <summary>Shows that the line is whole and a tap leads on.</summary>
    public SceneObject? NextSign { get; init; }

    protected override bool HasLine => textAnimator.IsTyping;

    protected override void OnCreate()
    {
        base.OnCreate();
        Writer.StateChanged += OnFlowWriterStates;
        textAnimator.Finished += () => ShowTyping(false);
    }

    public void OnFlowWriterStates(Writer writer, WriterState state)
    {
        if (state != WriterState.Start) return;
        Get<DialogueFrame>()?.OptionsHeight = 0;
        ShowTyping(true);
        textAnimator.OnStartFlowTypewriter();
    }

    private void ShowTyping(bool types)
    {
        Speaker?.Talk(types);
        // After typing, the sign lights only if the writer is still at work, so a finish that
        // comes after the writer has ended leaves it dark.
        NextSign?.Active = !types && Writer.IsWriting;
    }

    /// <summary>A line that is on show stays until the player has tapped it away.</summary>
    public override IEnumerator<Wait> DoSay(
        string text, bool clearPrevious, bool waitForInput, bool fadeWhenDone, bool stopVoiceover, bool waitForVO,
        AudioClip? voiceOverClip, Action? onComplete)
    {
        if (textAnimator.IsTyping) textAnimator.Skip();
        while (textAnimator.IsTyping) yield return Wait.NextFrame;
        Show(fadeWhenDone);
        // Stepping the enumerator here hands each of the writer's waits on to whoever runs DoSay.
        var writing = Writer.Write(text, clearPrevious, waitForInput, stopVoiceover, waitForVO, null, onComplete);
        while (writing.MoveNext()) yield return writing.Current;
    }

    public override void Stop()
    {
        base.Stop();
        textAnimator.ResetTypewriter();
    }
}
