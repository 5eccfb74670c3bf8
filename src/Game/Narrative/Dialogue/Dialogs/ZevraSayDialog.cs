using Encore.Engine;

namespace Encore.Game;

/// <summary>The game's speech box: a name plate in the speaker's colour, and the speaker in person behind the box.</summary>
public class ZevraSayDialog : SayDialog
{
    private const string OpenState = "open", CloseState = "close", LeftSide = "CharLeft", RightSide = "CharRight";

    /// <summary>The name plate.</summary>
    public Image? characterNameBackground { get; init; }

    /// <summary>Writes lines in the ink that <see cref="MaterialId"/> has in the language's pack.</summary>
    public bool setFont;
    public int MaterialId;

    /// <summary>Where the speaker stands.</summary>
    public DialogueSpeaker? Speaker { get; init; }

    /// <summary>Has the states "open" and "close", and shows on which side the speaker stands.</summary>
    public Animator? UIAnimator { get; private set; }

    /// <summary>Who speaks, or spoke last.</summary>
    public ZevraCharacter? zevraCharacter { get; private set; }

    public Color originalColor { get; private set; } = Color.White;

    /// <summary>Raised after each change of the speaker.</summary>
    public static event Action? onCharacterSetup;

    public ZevraCharacter? ZevraCharacter => zevraCharacter;

    protected override void OnCreate()
    {
        UIAnimator ??= Object.GetInChildren<Animator>(includeInactive: true);
        if (characterNameBackground is not null) originalColor = characterNameBackground.Tint;
    }

    /// <summary>Opens the dialog for somebody with a mood or pose.</summary>
    public void Open(Character? character, string mood)
    {
        Object.Active = true;
        // An actor may have left his colour behind.
        SetNameBackgroundColor(null);
        SetCharacter(character);
        Speaker?.SetMood(mood);
    }

    public override void SetCharacter(Character? character)
    {
        base.SetCharacter(character);
        zevraCharacter = character as ZevraCharacter;
        Speaker?.Show(zevraCharacter);
        Writer.Audio?.Pitch = zevraCharacter?.VoicePitch ?? 1;
        onCharacterSetup?.Invoke();
        if (zevraCharacter is { IsSaveManagerValue: true }) SetCharacterName(zevraCharacter.CharacterNameText, Color.White);
    }

    /// <summary>Who stands there in person needs no picture.</summary>
    public override void SetCharacterImage(Picture? picture)
    {
        base.SetCharacterImage(picture);
        if (Speaker is { ShowsSomebody: true }) CharacterImage?.Object.Active = false;
    }

    public override void SetCharacterName(string name, Color color)
    {
        base.SetCharacterName(name, color);
        // A voice from nowhere has no name to show.
        characterNameBackground?.Object.Active = name.Length > 0;
    }

    public override void Say(
        string text, bool clearPrevious, bool waitForInput, bool fadeWhenDone, bool stopVoiceover, bool waitForVO,
        AudioClip? voiceOverClip, Action? onComplete)
    {
        if (setFont && StoryText is not null) Localization.Instance.CurrentFontMaterial.Apply(StoryText, MaterialId);
        SetWriterVolume();
        var line = new SayDialogEventArgs
        {
            SayDialog = this,
            Writer = Writer,
            TextToWrite = text,
            ClearPrevious = clearPrevious,
            WaitForInput = waitForInput,
            FadeWhenDone = fadeWhenDone,
            StopVoiceover = stopVoiceover,
            WaitForVO = waitForVO,
            VoiceOverClip = voiceOverClip,
            OnComplete = onComplete,
        };
        SayDialogSignals.SignalStart(line);
        base.Say(text, clearPrevious, waitForInput, fadeWhenDone, stopVoiceover, waitForVO, voiceOverClip, () =>
        {
            SayDialogSignals.SignalEnd(line);
            onComplete?.Invoke();
        });
    }

    /// <summary>What is heard of a line is as loud as the player has set the effects; at first that is full.</summary>
    public virtual void SetWriterVolume()
    {
        Writer.Audio?.Volume = Preferences.GetFloat(nameof(ACollectionGroup.SFX), 1);
    }

    public void PlayAnimation(string stateName) => UIAnimator?.Play(stateName);

    public void SetTrigger(string triggerName) => UIAnimator?.SetTrigger(triggerName);

    public void SetBool(string name, bool value) => (UIAnimator ??= Object.GetInChildren<Animator>(includeInactive: true))?.SetBool(name, value);

    /// <param name="side">"left", "right" or anything else for neither.</param>
    public void SetDialogSide(string side)
    {
        SetBool(LeftSide, side == "left");
        SetBool(RightSide, side == "right");
    }

    /// <summary>Gives the name plate the colour of an actor, or its own.</summary>
    public void SetNameBackgroundColor(NActorActivityController? actor)
    {
        characterNameBackground?.Tint = actor?.characterNarrativeColor ?? originalColor;
    }

    protected override void OnOpening() => PlayAnimation(OpenState);

    protected override void OnClosing() => PlayAnimation(CloseState);
}
