using System.Numerics;

namespace Encore.Engine;

/// <summary>Plays sounds. It falls silent when its object is deactivated.</summary>
public sealed class AudioSource : Component
{
    private AudioClip? clip;
    private AudioGroup? output;
    private Voice? voice;
    private double start;
    private float volume = 1;
    private float pitch = 1;
    private bool loop;

    /// <summary>Another clip stops the one that plays.</summary>
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (clip == value) return;
            Stop();
            clip = value;
        }
    }

    /// <summary>The mixer's group, or null to play past the mixer.</summary>
    public AudioGroup? Output
    {
        get => output;
        set
        {
            output = value;
            voice?.Output = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            if (voice is not null) SetLevels(voice, volume);
        }
    }

    /// <summary>The speed: 1 is as recorded, 0 stands still, below 0 plays backwards.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            pitch = value;
            voice?.Pitch = value;
        }
    }

    /// <summary>Whether the clip begins anew, without a gap, when it has ended.</summary>
    public bool Loop
    {
        get => loop;
        set
        {
            loop = value;
            voice?.Loop = value;
        }
    }

    /// <summary>0 is equally loud everywhere, 1 fades with the distance to the listener.</summary>
    public float SpatialBlend { get; set; }

    /// <summary>Up to here a positional sound has its full volume; twice as far away it has half of it.</summary>
    public float MinDistance { get; set; } = 1;

    /// <summary>From here on it gets no softer.</summary>
    public float MaxDistance { get; set; } = 500;

    /// <summary>When too many sounds play at once, those with the highest number give way.</summary>
    public int Priority { get; set; } = 128;

    /// <summary>Is heard while <see cref="AudioMixer.MasterVolume"/> silences everything else.</summary>
    public bool IgnoresMasterVolume { get; init; }

    public bool IsPlaying => voice is { Ended: false, Paused: false };

    /// <summary>The second of the clip that is being heard. Set it to go there.</summary>
    public float PlayTime
    {
        get => clip is null ? 0 : (float)(Playhead / clip.Rate);
        set => Playhead = clip is null ? 0 : (double)value * clip.Rate;
    }

    /// <summary>The sample of the clip that is being heard, not the one that is being mixed. Set it to go there.</summary>
    public int PlaySample
    {
        get => (int)Playhead;
        set => Playhead = value;
    }

    private double Playhead
    {
        get => voice is { Ended: false } ? voice.Playhead : start;
        set
        {
            start = Math.Clamp(value, 0, clip?.Samples ?? 0);
            if (voice is not { Ended: false }) return;
            var paused = voice.Paused;
            Begin();
            voice.Paused = paused;
        }
    }

    /// <summary>Goes on after a pause; otherwise plays from the beginning, or from the place set before.</summary>
    public void Play()
    {
        if (clip is null || !IsActiveAndEnabled) return;
        if (voice is { Ended: false, Paused: true }) voice.Paused = false;
        else Begin();
    }

    public void Pause()
    {
        voice?.Paused = true;
    }

    public void Stop()
    {
        voice?.Released = true;
        voice = null;
        start = 0;
    }

    /// <summary>Plays a sound beside the clip, with the settings that the source has now. It ends by itself.</summary>
    public void PlayOneShot(AudioClip sound, float scale = 1)
    {
        if (!IsActiveAndEnabled) return;
        AudioSystem.Current.Start(MakeVoice(sound, 0, volume * scale));
    }

    protected internal override void OnDisable() => Stop();

    internal void FollowListener()
    {
        if (SpatialBlend > 0 && voice is { Ended: false }) SetLevels(voice, volume);
    }

    private void Begin()
    {
        voice?.Released = true;
        voice = MakeVoice(clip!, start, volume);
        voice.Loop = loop;
        start = 0;
        AudioSystem.Current.Start(voice);
    }

    private Voice MakeVoice(AudioClip sound, double from, float level)
    {
        var made = new Voice(sound, from) { Output = output, Pitch = pitch, Priority = Priority, IgnoresMaster = IgnoresMasterVolume };
        SetLevels(made, level);
        return made;
    }

    // The game is flat: depth does not count.
    private void SetLevels(Voice target, float level)
    {
        const float FullySideways = 12;
        const float MostPan = 0.7f;
        var pan = 0f;
        if (SpatialBlend > 0 && AudioSystem.Current.Listener is { } listener)
        {
            Vector3 here = Object.WorldPosition, ear = listener.Object.WorldPosition;
            var (x, y) = (here.X - ear.X, here.Y - ear.Y);
            var distance = Math.Min(MathF.Sqrt(x * x + y * y), MaxDistance);
            if (distance > MinDistance) level *= 1 + (MinDistance / distance - 1) * SpatialBlend;
            pan = Math.Clamp(x / FullySideways, -1, 1) * MostPan * SpatialBlend;
        }
        target.Left = level * Math.Min(1, 1 - pan);
        target.Right = level * Math.Min(1, 1 + pan);
    }
}
