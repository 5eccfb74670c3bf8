namespace Encore.Engine;

/// <summary>Named groups that sources play through, each with a volume in decibels under the group's name.</summary>
public sealed class AudioMixer
{
    public AudioMixer(params ReadOnlySpan<string> groups)
    {
        foreach (var name in groups) Groups.Add(new AudioGroup(name));
    }

    /// <summary>From 0 to 1, over all sounds but those that <see cref="AudioSource.IgnoresMasterVolume"/>. Groups keep their own volumes.</summary>
    public static float MasterVolume
    {
        get => AudioSystem.Current.MasterVolume;
        set => AudioSystem.Current.MasterVolume = Math.Clamp(value, 0, 1);
    }

    public List<AudioGroup> Groups { get; } = [];
}

/// <summary>A group of sources whose volume is set together. A new volume is glided to, so that it can be faded frame by frame.</summary>
public sealed class AudioGroup(string name)
{
    /// <summary>From here down nothing is heard.</summary>
    public const float Silence = -80;

    private float decibels;

    public string Name { get; } = name;

    /// <summary>0 leaves sounds as they are, -6 halves them, <see cref="Silence"/> switches them off.</summary>
    public float Decibels
    {
        get => decibels;
        set
        {
            if (decibels == value) return;
            decibels = value;
            Gain = value <= Silence ? 0 : MathF.Pow(10, value / 20);
        }
    }

    internal float Gain { get; private set; } = 1;
}
