using NVorbis;

namespace Encore.Engine;

/// <summary>
/// Decoded stereo samples, filled from the beginning by a worker while the mixer may already be playing them. All of a sound
/// is kept while it plays: loops, seeking and playing backwards are exact then, which the decoder's own seeking is not.
/// </summary>
internal sealed class SoundData
{
    private const int ChunkBits = 15;
    private const int ChunkMask = (1 << ChunkBits) - 1;
    private static readonly short[] Silence = new short[2 << ChunkBits];

    private readonly short[][] chunks;
    private Task filling = Task.CompletedTask;
    private volatile int ready;

    public SoundData(int samples)
    {
        Samples = samples;
        chunks = new short[(samples >> ChunkBits) + 1][];
        Array.Fill(chunks, Silence);
    }

    public int Samples { get; }

    /// <summary>How many samples can be read already.</summary>
    public int Ready => ready;

    public static SoundData Decode(string path, int samples)
    {
        var data = new SoundData(samples);
        data.filling = Task.Run(() => data.Fill(path));
        return data;
    }

    public static SoundData From(ReadOnlySpan<float> stereo)
    {
        var data = new SoundData(stereo.Length / 2);
        data.Append(stereo, 2);
        return data;
    }

    public void WaitUntilReady() => filling.Wait();

    public void Read(int sample, out float left, out float right)
    {
        var chunk = chunks[sample >> ChunkBits];
        var at = (sample & ChunkMask) * 2;
        left = chunk[at] * (1f / 32768);
        right = chunk[at + 1] * (1f / 32768);
    }

    private void Fill(string path)
    {
        try
        {
            using var reader = new VorbisReader(path);
            var buffer = new float[8192 * reader.Channels];
            while (ready < Samples && reader.ReadSamples(buffer, 0, buffer.Length) is > 0 and var read)
                Append(buffer.AsSpan(0, read), reader.Channels);
        }
        catch (Exception error)
        {
            Log.Exception(error, $"Decoding \"{Path.GetFileName(path)}\"");
        }
        // Whatever is missing is silent: the playhead must not wait for it.
        ready = Samples;
    }

    private void Append(ReadOnlySpan<float> samples, int channels)
    {
        var at = ready;
        // The decoder can answer a few samples more than the file is long.
        for (var i = 0; i + channels <= samples.Length && at < Samples; i += channels, at++)
        {
            ref var chunk = ref chunks[at >> ChunkBits];
            if (chunk == Silence) chunk = new short[2 << ChunkBits];
            var place = (at & ChunkMask) * 2;
            chunk[place] = ToShort(samples[i]);
            chunk[place + 1] = ToShort(samples[channels > 1 ? i + 1 : i]);
        }
        ready = at;
    }

    private static short ToShort(float value) => (short)Math.Clamp(value * 32768, short.MinValue, short.MaxValue);
}
