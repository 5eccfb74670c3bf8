/*
 * Announces the start and end of a spoken line through static events and carries the line's data
 * to the handlers. ZevraSayDialog.Say fills one SayDialogEventArgs, signals the start with it
 * before writing, and signals the end with the same object when the line completes.
 */
using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Tells everybody that a line of a conversation begins and ends.</summary>
public static class SayDialogSignals
{
    public static event Action<SayDialogEventArgs>? Started;

    /// <summary>Raised just before whoever waits for the line goes on.</summary>
    public static event Action<SayDialogEventArgs>? Ended;

    /// <summary>
    /// Handlers run synchronously before the base Say, so whatever they change is in place when the
    /// writing begins.
    /// </summary>
    public static void SignalStart(SayDialogEventArgs args) => Started?.Invoke(args);

    public static void SignalEnd(SayDialogEventArgs args) => Ended?.Invoke(args);
}

/// <summary>A line as it is said.</summary>
public class SayDialogEventArgs
{
    public SayDialog? SayDialog { get; set; }
    public Writer? Writer { get; set; }
    public string TextToWrite { get; set; } = "";
    public bool ClearPrevious { get; set; }
    public bool WaitForInput { get; set; }
    public bool FadeWhenDone { get; set; }
    public bool StopVoiceover { get; set; }
    public bool WaitForVO { get; set; }
    public AudioClip? VoiceOverClip { get; set; }
    /// <summary>
    /// Say invokes this itself right after SignalEnd; a handler that calls it too would run it
    /// twice.
    /// </summary>
    public Action? OnComplete { get; set; }

    public Character? Character => SayDialog.SpeakingCharacter;
    /// <summary>
    /// Read from the dialog at each access, so it follows later changes.
    /// </summary>
    public Image? CharacterImage => SayDialog?.CharacterImage;
    public Picture? ImageSprite => CharacterImage?.Picture;
    public WriterAudio? WriterAudio => Writer?.Audio;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"""
        Say Dialog: {SayDialog?.Name}
        Character: {Character?.Name}
        Character image: {CharacterImage?.Name}
        Image Sprite: {ImageSprite?.Name}
        Text to Write: {TextToWrite}
        Voiceover Clip: {VoiceOverClip?.Name}
        """);
}
