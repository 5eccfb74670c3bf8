namespace Encore.Engine;

/// <summary>The box in which somebody speaks. One line at a time shows in it; it fades when nobody has anything to add.</summary>
public class SayDialog : Component
{
    private static readonly PerRun<SayDialog?> Active = new(static () => null);
    private static readonly PerRun<Character?> Speaker = new(static () => null);

    protected bool fadeWhenDone = true;
    protected float targetAlpha, fadeCoolDown;
    private Writer? writer;
    private Routine? line;

    /// <summary>The dialog that commands use when they name none.</summary>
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

    /// <summary>Seconds; 0 and less appear and disappear at once.</summary>
    public float FadeDuration { get; init; } = 0.25f;

    /// <summary>A line in this dialog closes all others.</summary>
    public bool CloseOtherDialogs { get; init; } = true;

    public Writer Writer => writer ??= Object.GetInChildren<Writer>(includeInactive: true)
        ?? throw new InvalidOperationException($"Dialog \"{Name}\" has no writer.");

    public float Opacity
    {
        get => Get<CanvasGroup>()?.Alpha ?? 1;
        set
        {
            if (Get<CanvasGroup>() is { } group) group.Alpha = value;
        }
    }

    public bool FadeWhenDone { get => fadeWhenDone; set => fadeWhenDone = value; }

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

    /// <summary>Says a line. A line that is still being said gives way without completing.</summary>
    public virtual void Say(
        string text, bool clearPrevious, bool waitForInput, bool fadeWhenDone, bool stopVoiceover, bool waitForVO,
        AudioClip? voiceOverClip, Action? onComplete)
    {
        if (!Object.Active) Object.Active = true;
        line?.Stop();
        line = StartRoutine(DoSay(text, clearPrevious, waitForInput, fadeWhenDone, stopVoiceover, waitForVO, voiceOverClip, onComplete));
    }

    public virtual IEnumerator<Wait> DoSay(
        string text, bool clearPrevious, bool waitForInput, bool fadeWhenDone, bool stopVoiceover, bool waitForVO,
        AudioClip? voiceOverClip, Action? onComplete)
    {
        Writer.Stop();
        Show(fadeWhenDone);
        return Writer.Write(text, clearPrevious, waitForInput, stopVoiceover, waitForVO, voiceOverClip, onComplete);
    }

    /// <summary>Drops the line that is on show; nobody is told that it ended.</summary>
    public virtual void Stop()
    {
        line?.Stop();
        Writer.Stop();
        fadeWhenDone = true;
    }

    protected void Show(bool fadeWhenDone)
    {
        if (CloseOtherDialogs)
            foreach (var other in Scenes.FindAll<SayDialog>())
                if (other != this) other.Object.Active = false;
        Object.Active = true;
        this.fadeWhenDone = fadeWhenDone;
    }

    protected internal override void OnUpdate() => UpdateAlpha();

    /// <summary>Once in each frame while the dialog is active.</summary>
    protected virtual void UpdateAlpha()
    {
        if (Writer.IsWriting)
        {
            targetAlpha = 1;
            fadeCoolDown = 0.1f;
        }
        else CoolDown();
        Opacity = FadeDuration <= 0 ? targetAlpha : Toward(Opacity, targetAlpha, Time.Delta / FadeDuration);
        if (Opacity <= 0) Object.Active = false;
    }

    /// <summary>A line that follows soon keeps the dialog open.</summary>
    protected void CoolDown()
    {
        if (fadeWhenDone && fadeCoolDown == 0) targetAlpha = 0;
        else fadeCoolDown = Math.Max(0, fadeCoolDown - Time.Delta);
    }

    protected static float Toward(float value, float target, float step) =>
        Math.Abs(target - value) <= step ? target : value + Math.Sign(target - value) * step;
}
