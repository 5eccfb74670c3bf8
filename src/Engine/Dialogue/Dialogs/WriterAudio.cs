namespace Encore.Engine;

/// <summary>What is heard of a line: a recorded voice, or a soft sound for the letters that appear.</summary>
public sealed class WriterAudio : Component
{
    /// <summary>Letters are many; each is only a whisper.</summary>
    private const float TypingVolume = 0.35f;

    private int heard;

    /// <summary>Plays while letters appear, or null.</summary>
    public AudioClip? Typing { get; set; }

    /// <summary>The height of the speaker's voice: 1 is the sound as recorded.</summary>
    public float Pitch { get; set; } = 1;

    public int LettersPerSound { get; init; } = 3;

    public float Volume { get; set; } = 1;

    public bool IsSpeaking => Source.IsPlaying;

    private AudioSource Source => Object.GetOrAdd<AudioSource>();

    public void Begin(AudioClip? voice)
    {
        heard = 0;
        Source.Clip = voice;
        if (voice is null) return;
        Source.Volume = Volume;
        Source.Pitch = 1;
        Source.Play();
    }

    /// <summary>So many letters show by now.</summary>
    public void Letters(int count)
    {
        if (Typing is null || Volume <= 0 || count < heard + LettersPerSound) return;
        heard = count;
        Source.Volume = Volume;
        Source.Pitch = Pitch * Chance.Range(0.94f, 1.06f);
        Source.PlayOneShot(Typing, TypingVolume);
    }

    public void Stop() => Source.Stop();
}
