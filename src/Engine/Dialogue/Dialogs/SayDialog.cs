namespace Encore.Engine;

/// <summary>The box in which somebody speaks. One line at a time shows in it; it fades when nobody has anything to add.</summary>
public class SayDialog : Component
{
    private static readonly PerRun<SayDialog?> Active = new(static () => null);
    private static readonly PerRun<Character?> Speaker = new(static () => null);

    /// <summary>Seconds for which the dialog waits for another line before it closes.</summary>
    private const float Patience = 0.1f;

    private float patience, closing;
    private Writer? writer;

    /// <summary>The dialog that spoke last.</summary>
    public static SayDialog? ActiveSayDialog
    {
        get => Active.Value.OrNone();
        set => Active.Value = value;
    }

    /// <summary>Who speaks at this moment, whatever the dialog.</summary>
    public static Character? SpeakingCharacter => Speaker.Value.OrNone();

    public Label? NameText { get; init; }
    public Label? StoryText { get; init; }

    /// <summary>The speaker's picture.</summary>
    public Image? CharacterImage { get; init; }

    /// <summary>Seconds that closing takes.</summary>
    public float FadeDuration { get; init; } = 0.25f;

    /// <summary>A line in this dialog closes all others.</summary>
    public bool CloseOtherDialogs { get; init; } = true;

    public Writer Writer => writer ??= Object.GetInChildren<Writer>(includeInactive: true)
        ?? throw new InvalidOperationException($"Dialog \"{Name}\" has no writer.");

    /// <summary>The dialog closes once its line is over; else it stays for the options that follow.</summary>
    public bool FadeWhenDone { get; set; } = true;

    public virtual void SetCharacter(Character? character)
    {
        Speaker.Value = character;
        SetCharacterImage(null);
        SetCharacterName(character?.NameText ?? "", character?.NameColor ?? Color.White);
    }

    public virtual void SetCharacterImage(Picture? picture)
    {
        if (CharacterImage is null) return;
        CharacterImage.Picture = picture;
        CharacterImage.Object.Active = picture is not null;
    }

    public virtual void SetCharacterName(string name, Color color)
    {
        if (NameText is null) return;
        NameText.Text = name;
        NameText.Style = NameText.Style with { Color = color };
    }

    /// <summary>Says a line in place of the one that is on show.</summary>
    public virtual void Say(
        string text, bool clearPrevious, bool waitForInput, bool fadeWhenDone, bool stopVoiceover, bool waitForVO,
        AudioClip? voiceOverClip, Action? onComplete)
    {
        Object.Active = true;
        StartRoutine(DoSay(text, clearPrevious, waitForInput, fadeWhenDone, stopVoiceover, waitForVO, voiceOverClip, onComplete));
    }

    public virtual IEnumerator<Wait> DoSay(
        string text, bool clearPrevious, bool waitForInput, bool fadeWhenDone, bool stopVoiceover, bool waitForVO,
        AudioClip? voiceOverClip, Action? onComplete)
    {
        Show(fadeWhenDone);
        return Writer.Write(text, clearPrevious, waitForInput, stopVoiceover, waitForVO, voiceOverClip, onComplete);
    }

    /// <summary>Drops the line that is on show; nobody is told that it ended.</summary>
    public virtual void Stop()
    {
        Writer.Stop();
        FadeWhenDone = true;
    }

    protected void Show(bool fadeWhenDone)
    {
        if (CloseOtherDialogs)
            foreach (var other in Scenes.FindAll<SayDialog>())
                if (other != this) other.Object.Active = false;
        Object.Active = true;
        ActiveSayDialog = this;
        FadeWhenDone = fadeWhenDone;
    }

    protected internal override void OnUpdate() => UpdateAlpha();

    protected internal override void OnEnable()
    {
        (patience, closing) = (Patience, 0);
        OnOpening();
    }

    /// <summary>A dialog that others close takes its line along.</summary>
    protected internal override void OnDisable() => Stop();

    /// <summary>A line is on show.</summary>
    protected virtual bool HasLine => Writer.IsWriting;

    /// <summary>Comes in when the dialog begins to show, also while it was about to close.</summary>
    protected virtual void OnOpening() { }

    /// <summary>Comes in when the dialog begins to close; <see cref="FadeDuration"/> later its object is inactive.</summary>
    protected virtual void OnClosing() { }

    /// <summary>Opens and closes the dialog, once in each frame while it is active.</summary>
    private void UpdateAlpha()
    {
        if (HasLine) patience = Patience;
        else if (FadeWhenDone && patience == 0)
        {
            if (closing == 0) OnClosing();
            closing += Time.Delta;
            if (closing >= FadeDuration) Object.Active = false;
            return;
        }
        else patience = Math.Max(0, patience - Time.Delta);
        if (closing > 0) OnOpening();
        closing = 0;
    }
}
