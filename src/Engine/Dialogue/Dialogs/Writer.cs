namespace Encore.Engine;

public enum WriterState
{
    /// <summary>A line begins.</summary>
    Start,

    /// <summary>All of it shows, and the player's tap is awaited.</summary>
    Pause,

    /// <summary>The line is over.</summary>
    End,
}

/// <summary>Writes lines into the label of a <see cref="SayDialog"/> and waits for the player to have read them.</summary>
public class Writer : Component
{
    protected bool inputFlag;
    private Action? whenComplete;

    /// <summary>The number of the present line; a routine of an earlier one sees that it is over.</summary>
    private int line;

    /// <summary>Where the line appears.</summary>
    public Label? Target { get; init; }

    /// <summary>Letters per second; 0 shows the whole text at once.</summary>
    public float WritingSpeed { get; set; } = 45;

    public WriterAudio? Audio => Get<WriterAudio>();

    /// <summary>A line is being written or waits for the player.</summary>
    public bool IsWriting { get; private set; }

    public event Action<Writer, WriterState>? StateChanged;

    /// <summary>The player has tapped while a line was on show.</summary>
    public event Action<Writer>? InputReceived;

    /// <summary>The player wants to go on: shows the rest of the line, or ends it.</summary>
    public virtual void OnNextLineEvent()
    {
        inputFlag = true;
        if (IsWriting) NotifyInput();
    }

    /// <summary>Writes a line; ends when it may disappear.</summary>
    public IEnumerator<Wait> Write(
        string content, bool clear, bool waitForInput, bool stopAudio, bool waitForVoice, AudioClip? voice, Action? onComplete)
    {
        if (Target is null) yield break;
        var mine = ++line;
        IsWriting = true;
        inputFlag = false;
        whenComplete = onComplete;
        var shown = clear ? 0f : Target.Length;
        Target.Text = clear ? content : Target.Text + content;
        Target.Revealed = (int)shown;
        Audio?.Begin(voice);
        StateChanged?.Invoke(this, WriterState.Start);

        while (mine == line && WritingSpeed > 0 && !inputFlag && shown < Target.Length)
        {
            yield return Wait.NextFrame;
            shown += Time.Delta * WritingSpeed;
            Target.Revealed = (int)shown;
            Audio?.Letters((int)shown);
        }
        if (mine == line) Target.Revealed = int.MaxValue;
        while (mine == line && waitForVoice && !inputFlag && Audio is { IsSpeaking: true }) yield return Wait.NextFrame;
        if (mine != line) yield break;
        if (waitForInput)
        {
            inputFlag = false;
            StateChanged?.Invoke(this, WriterState.Pause);
            while (mine == line && !inputFlag) yield return Wait.NextFrame;
            if (mine != line) yield break;
        }
        if (stopAudio) Audio?.Stop();
        var complete = whenComplete;
        Stop();
        complete?.Invoke();
    }

    /// <summary>Drops the line; whoever waits for its end is not called.</summary>
    public virtual void Stop()
    {
        line++;
        whenComplete = null;
        if (!IsWriting) return;
        IsWriting = false;
        StateChanged?.Invoke(this, WriterState.End);
    }

    protected void NotifyInput() => InputReceived?.Invoke(this);
}
