namespace Encore.Engine;

/// <summary>Adds up all playing voices. The sound device's thread mixes, the game's thread starts and observes.</summary>
internal sealed class Mixer
{
    public const int Rate = 44_100;

    /// <summary>Levels change over the length of a block: 6 ms, too short to notice and too long to click.</summary>
    private const int Block = 256;

    private const int MostVoices = 48;
    private const float Ceiling = 0.98f;
    private const float Recovery = 0.02f;

    private readonly Lock gate = new();
    private readonly List<Voice> voices = [];
    private float gain = 1;

    /// <summary>Fades everything out and holds it there.</summary>
    public bool Muted { get; set; }

    public float Master { get; set; } = 1;

    public bool IsSilent => gain == 0;

    public void Start(Voice voice)
    {
        lock (gate)
        {
            if (voices.Count >= MostVoices && FindLeastImportant() is { } least)
            {
                if (least.Priority < voice.Priority) voice.Released = true;
                else least.Released = true;
            }
            voices.Add(voice);
        }
    }

    /// <summary>Fills a stereo buffer with what comes next.</summary>
    public void Mix(Span<float> output)
    {
        output.Clear();
        lock (gate)
        {
            while (output.Length > 0)
            {
                var block = output[..Math.Min(output.Length, 2 * Block)];
                if (!Muted || gain > 0)
                {
                    foreach (var voice in voices) voice.Mix(block, Master);
                    Limit(block);
                }
                output = output[block.Length..];
            }
        }
    }

    /// <summary>Moves on as if that many samples had been heard.</summary>
    public void Skip(int samples)
    {
        lock (gate)
            foreach (var voice in voices) voice.Advance(samples);
    }

    /// <summary>Works out what is being heard and forgets what has ended.</summary>
    /// <param name="waiting">Mixed samples that have not reached the ear yet.</param>
    public void Observe(double waiting)
    {
        lock (gate)
        {
            for (var i = voices.Count - 1; i >= 0; i--)
            {
                voices[i].Observe(waiting);
                if (voices[i].Ended) voices.RemoveAt(i);
            }
        }
    }

    /// <summary>Gives all voices their samples, and waits until they are decoded if asked to.</summary>
    public void Listen(bool wait)
    {
        lock (gate)
        {
            foreach (var voice in voices)
            {
                voice.Data ??= voice.Clip.GetData();
                if (wait) voice.Data.WaitUntilReady();
            }
        }
    }

    private Voice? FindLeastImportant()
    {
        Voice? least = null;
        foreach (var voice in voices)
            if (!voice.Released && (least is null || voice.Priority > least.Priority)) least = voice;
        return least;
    }

    // Many sounds at once would go past the range of the device and crackle: the whole block is turned down for a moment.
    private void Limit(Span<float> block)
    {
        var peak = 0f;
        foreach (var sample in block) peak = Math.Max(peak, Math.Abs(sample));
        var wanted = Muted ? 0 : Math.Min(peak > Ceiling ? Ceiling / peak : 1, gain + Recovery);
        if (gain == 1 && wanted == 1) return;

        var step = (wanted - gain) / (block.Length / 2);
        for (var i = 0; i < block.Length; i += 2)
        {
            gain += step;
            block[i] = Math.Clamp(block[i] * gain, -1, 1);
            block[i + 1] = Math.Clamp(block[i + 1] * gain, -1, 1);
        }
        gain = wanted;
    }
}
