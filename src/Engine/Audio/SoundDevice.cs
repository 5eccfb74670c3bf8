using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Encore.Engine;

/// <summary>The machine's loudspeaker, which asks the mixer for samples on a thread of its own.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    // A device that takes nothing for so long has died without telling.
    private const double LongestSilence = 2;

    private readonly Mixer mixer;
    private readonly PlaybackClock clock;
    private readonly GCHandle self;
    private float[] buffer = new float[8192];
    private SDL_AudioStream* stream;

    private SoundDevice(Mixer mixer, PlaybackClock clock)
    {
        this.mixer = mixer;
        this.clock = clock;
        self = GCHandle.Alloc(this);
    }

    private static double Now => Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;

    public bool IsRunning => Now - clock.LastTaken < LongestSilence;

    /// <summary>Mixed samples that have not been heard yet.</summary>
    public double Waiting => clock.GetWaiting(Now);

    /// <summary>Opens the system's default device and follows the user when it changes; null on a machine without one.</summary>
    public static SoundDevice? Open(Mixer mixer)
    {
        // Stays up without a device too: it tells when one is plugged in.
        if (SDL_WasInit(SDL_InitFlags.SDL_INIT_AUDIO) == 0 && !SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            Log.Info($"No sound: {SDL_GetError()}");
            return null;
        }
        var wanted = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mixer.Rate };
        SDL_AudioSpec actual;
        int held;
        var latency = SDL_GetAudioDeviceFormat(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &actual, &held) && actual.freq > 0
            ? (double)held * Mixer.Rate / actual.freq : 0;

        var device = new SoundDevice(mixer, new PlaybackClock(latency));
        device.clock.Take(0, Now);
        device.stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &Feed, GCHandle.ToIntPtr(device.self));
        if (device.stream is not null && SDL_ResumeAudioStreamDevice(device.stream)) return device;
        Log.Info($"No sound: {SDL_GetError()}");
        device.Dispose();
        return null;
    }

    public void SetPaused(bool paused)
    {
        mixer.Muted = paused;
        if (!paused)
        {
            clock.Take(0, Now);
            SDL_ResumeAudioStreamDevice(stream);
            return;
        }
        // Leaves the moment it takes to fade out, so that the loudspeaker does not click.
        SpinWait.SpinUntil(() => mixer.IsSilent, 50);
        SDL_PauseAudioStreamDevice(stream);
    }

    public void Dispose()
    {
        if (stream is not null) SDL_DestroyAudioStream(stream);
        stream = null;
        if (self.IsAllocated) self.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(IntPtr owner, SDL_AudioStream* stream, int missingBytes, int totalBytes)
    {
        try
        {
            if (missingBytes > 0 && GCHandle.FromIntPtr(owner).Target is SoundDevice device) device.Feed(stream, missingBytes);
        }
        catch (Exception error)
        {
            Log.Exception(error, "Sound device");
        }
    }

    private void Feed(SDL_AudioStream* target, int missingBytes)
    {
        const int FrameBytes = 2 * sizeof(float);
        var frames = (missingBytes + FrameBytes - 1) / FrameBytes;
        if (buffer.Length < frames * 2) buffer = new float[frames * 2];
        var samples = buffer.AsSpan(0, frames * 2);
        mixer.Mix(samples);
        clock.Take(frames, Now);
        fixed (float* data = samples) SDL_PutAudioStreamData(target, (IntPtr)data, samples.Length * sizeof(float));
    }
}
