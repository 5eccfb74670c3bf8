using Encore.Engine;

namespace Encore.Game;

// A pause slows the song down to a standstill. Going on winds it back first, so that nobody is thrown into the middle of it.
public partial class BeatController
{
    /// <summary>Seconds of real time, whatever the frame rate: to a standstill or back to full speed, and of the way back with its beginning.</summary>
    private const float Ramp = 0.25f, Rewind = 0.51f, RewindRamp = 0.5f;
    private const float RewindPitch = -2;

    private bool isPaused;

    /// <summary>The farthest sample at which the song was paused.</summary>
    private int pausedAt = -1;

    /// <summary>The song went on after a pause and has not come back to that place yet.</summary>
    public bool IsCountingIn => heard <= pausedAt;

    /// <summary>The notes stand at once, while the sound still dies away.</summary>
    public void Pause()
    {
        isPaused = true;
        pausedAt = Math.Max(pausedAt, heard);
        Run(SlowDown());
    }

    public void Resume()
    {
        isPaused = false;
        audioSource.PlaySample = heard;
        Run(WindBack());
    }

    private IEnumerator<Wait> SlowDown()
    {
        for (var time = 0f; time < Ramp;)
        {
            yield return Wait.NextFrame;
            time += Time.RealDelta;
            audioSource.Pitch = 1 - Math.Min(time / Ramp, 1);
        }
    }

    private IEnumerator<Wait> WindBack()
    {
        for (var time = 0f; time < Rewind;)
        {
            yield return Wait.NextFrame;
            time += Time.RealDelta;
            // Many pauses in a row do not lead further and further back.
            if (audioSource.PlaySample < lastTimeSamplesPause) break;
            audioSource.Pitch = RewindPitch * Math.Min(time / RewindRamp, 1);
        }
        lastTimeSamplesPause = audioSource.PlaySample;
        for (var time = 0f; time < Ramp;)
        {
            yield return Wait.NextFrame;
            time += Time.RealDelta;
            audioSource.Pitch = float.Lerp(RewindPitch, 1, Math.Min(time / Ramp, 1));
        }
        // Wound back to its very beginning, the sound has ended.
        if (!audioSource.IsPlaying) audioSource.Play();
    }
}
