namespace Encore.Engine;

/// <summary>A sound file. It costs nothing until it is first played; then a worker decodes it.</summary>
public sealed class AudioClip
{
    // Longer ones are music: their decoded form (a minute is 10 MB) is kept only while something plays it.
    private const float LongestKept = 15;

    private readonly Func<SoundData> decode;
    private readonly WeakReference<SoundData?> shared = new(null);
    private SoundData? kept;

    internal AudioClip(string name, int rate, int samples, Func<SoundData> decode)
    {
        Name = name;
        Rate = rate;
        Samples = samples;
        this.decode = decode;
    }

    /// <summary>The file's name, without folder and ending.</summary>
    public string Name { get; }

    /// <summary>Samples a second.</summary>
    public int Rate { get; }

    /// <summary>How many samples each of the two channels has.</summary>
    public int Samples { get; }

    /// <summary>Seconds.</summary>
    public float Length => (float)((double)Samples / Rate);

    /// <summary>Decodes the sound ahead of its first play, which is heard at once then.</summary>
    public void Prepare() => AudioSystem.Current.Prepare(this);

    /// <summary>The same sound under another name.</summary>
    public AudioClip Named(string name) => name == Name ? this : new AudioClip(name, Rate, Samples, GetData);

    /// <summary>The sound at a path such as "audio/SFX_Tap", or null.</summary>
    internal static AudioClip? Open(string path)
    {
        var file = Path.Combine(Assets.Folder, path + ".ogg");
        if (!File.Exists(file)) return null;
        var name = Path.GetFileName(path);
        try
        {
            var (rate, samples) = OggHeader.Read(file);
            return new AudioClip(name, rate, samples, () => SoundData.Decode(file, samples));
        }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"Sound \"{path}\" cannot be read: {error.Message}");
            return null;
        }
    }

    internal SoundData GetData()
    {
        lock (shared)
        {
            if (kept is not null) return kept;
            if (!shared.TryGetTarget(out var data)) shared.SetTarget(data = decode());
            if (Length <= LongestKept) kept = data;
            return data;
        }
    }

    public override string ToString() => Name;
}
