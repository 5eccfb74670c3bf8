using Encore.Engine;

namespace Encore.Game;

// A pause slows the song down to a standstill. Going on winds it back first, so that nobody is thrown into the middle of it.
public partial class BeatController
{
    private const float StepPause = 0.01f, RampStep = 0.04f, RewindStep = 0.02f, RewindPitch = -2;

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
        for (var lerp = 0f; lerp < 1;)
        {
            yield return Wait.RealSeconds(StepPause);
            lerp = Math.Min(lerp + RampStep, 1);
            audioSource.Pitch = 1 - lerp;
        }
    }

    private IEnumerator<Wait> WindBack()
    {
        for (var lerp = 0f; lerp < 1;)
        {
            yield return Wait.RealSeconds(StepPause);
            lerp += RewindStep;
            // Many pauses in a row do not lead further and further back.
            if (audioSource.PlaySample < lastTimeSamplesPause) break;
            audioSource.Pitch = RewindPitch * Math.Min(lerp, 1);
        }
        lastTimeSamplesPause = audioSource.PlaySample;
        for (var lerp = 0f; lerp < 1;)
        {
            yield return Wait.RealSeconds(StepPause);
            lerp = Math.Min(lerp + RampStep, 1);
            audioSource.Pitch = RewindPitch + (1 - RewindPitch) * lerp;
        }
        // Wound back to its very beginning, the sound has ended.
        if (!audioSource.IsPlaying) audioSource.Play();
    }
}
