namespace Encore.Engine;

/// <summary>
/// One sound that is playing. The game sets its properties, the mixer moves it on; levels glide to their new values within a
/// block, so that nothing clicks.
/// </summary>
internal sealed class Voice(AudioClip clip, double start)
{
    private double position = start;

    /// <summary>Samples mixed since it began, whichever way and how fast it ran.</summary>
    private double played;

    private float left, right;
    private bool wasHeard;

    public AudioClip Clip { get; } = clip;

    /// <summary>Null while nobody listens: the playhead moves on its own then.</summary>
    public SoundData? Data { get; set; }

    public AudioGroup? Output { get; set; }
    public float Left { get; set; } = 1;
    public float Right { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public bool Loop { get; set; }
    public int Priority { get; set; }
    public bool Paused { get; set; }
    public bool IgnoresMaster { get; init; }

    /// <summary>Fades the voice out within a block, then ends it.</summary>
    public bool Released { get; set; }

    /// <summary>The sample that is being heard, as of the beginning of this frame.</summary>
    public double Playhead { get; private set; } = start;

    public bool Ended { get; private set; }

    private double Step => (double)Pitch * Clip.Rate / Mixer.Rate;

    /// <summary>Adds the next samples to a stereo block.</summary>
    public void Mix(Span<float> block, float master)
    {
        var count = block.Length / 2;
        var step = Step;
        // At a standstill one sample would be repeated for ever: that is no sound, but uses up the range.
        var gain = Released || Paused || Math.Abs(step) < 1e-3 ? 0 : (Output?.Gain ?? 1) * (IgnoresMaster ? 1 : master);
        float toLeft = Left * gain, toRight = Right * gain;
        if (!wasHeard && position <= 0) (left, right) = (toLeft, toRight);
        wasHeard = true;

        if (Data is not { } data || (left == 0 && right == 0 && toLeft == 0 && toRight == 0))
        {
            (left, right) = (toLeft, toRight);
            Advance(count);
            return;
        }

        float stepLeft = (toLeft - left) / count, stepRight = (toRight - right) / count;
        var length = Clip.Samples;
        var ready = data.Ready;
        for (var i = 0; i < block.Length; i += 2)
        {
            if (Loop) position = Wrap(position);
            if (position >= 0 && position < length)
            {
                var index = (int)position;
                var next = index + 1 < length ? index + 1 : Loop ? 0 : index;
                if (index >= ready || next >= ready)
                {
                    // Waits for the decoder; stopped meanwhile, it must not be heard at all.
                    if (gain == 0) left = right = 0;
                    return;
                }
                data.Read(index, out var l, out var r);
                var part = (float)(position - index);
                if (part > 0)
                {
                    data.Read(next, out var nextL, out var nextR);
                    l += (nextL - l) * part;
                    r += (nextR - r) * part;
                }
                block[i] += l * left;
                block[i + 1] += r * right;
            }
            left += stepLeft;
            right += stepRight;
            position += step;
            played++;
        }
        (left, right) = (toLeft, toRight);
    }

    /// <summary>Moves on without being heard.</summary>
    public void Advance(int count)
    {
        if (Released) left = right = 0;
        if (Paused || Released) return;
        position += Step * count;
        played += count;
        if (Loop) position = Wrap(position);
    }

    /// <summary>Works out what is being heard now, while that many mixed samples still wait to be.</summary>
    public void Observe(double waiting)
    {
        // A voice that has just begun is not heard before its start.
        var heard = position - Math.Min(waiting, played) * Step;
        Playhead = Loop ? Wrap(heard) : Math.Clamp(heard, 0, Clip.Samples);
        Ended = Released ? left == 0 && right == 0
            : !Loop && (Pitch > 0 ? heard >= Clip.Samples : Pitch < 0 && heard <= 0);
    }

    private double Wrap(double at)
    {
        var length = Clip.Samples;
        if (at >= 0 && at < length || length == 0) return at;
        at %= length;
        return at < 0 ? at + length : at;
    }
}
