using Encore.Engine;
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>Plays a song and moves its notes: where they are follows from the sample that is heard, never from frames.</summary>
public partial class BeatController : StageListener
{
    private const float LeadIn = 0.5f;

    /// <summary>World units for each step of the first interval.</summary>
    public float distanceBetweenBeats = 2;
    public required AudioSource audioSource;

    /// <summary>The first one sets how fast notes run.</summary>
    public Interval[] intervals = [];

    /// <summary>Carries the track and moves it.</summary>
    public required SceneObject trackView;

    public int totalTimeSamples, lastTimeSamplesPause;
    public float lastXPosition;
    public bool isPlaying;

    private Track? track;
    private Routine? routine;
    private int heard;

    public TrackData? TrackData { get; set; }

    public bool CanPause => track.OrNone() is { } notes && notes.End.WorldPosition.X > 4 * distanceBetweenBeats;

    /// <summary>Beats of the song that have been heard.</summary>
    public float Beat => TrackData is { audioClip: { } clip } song ? ((float)heard / clip.Rate - song.Offset) * song.bpm / 60 : 0;

    protected override void Listen(MinigameManager manager) => manager.onEnd += Clear;

    protected override void StopListening(MinigameManager manager) => manager.onEnd -= Clear;

    public void Play() => Run(Begin());

    public void Stop() => isPlaying = false;

    public void Clear()
    {
        track?.Object.Remove();
        track = null;
    }

    public void ResetTrack()
    {
        routine?.Stop();
        Clear();
        isPlaying = false;
        audioSource.Stop();
    }

    protected override void OnUpdate()
    {
        if (!isPlaying || track is null) return;
        if (track.End.WorldPosition.X <= 0 || HasRunOut())
        {
            isPlaying = false;
            audioSource.Stop();
            MinigameManager.Instance?.OpenResultsPopup();
            return;
        }
        if (!audioSource.IsPlaying) return;
        Follow();
        foreach (var interval in intervals) interval.CheckForNewInterval(Beat * interval.steps);
    }

    /// <summary>Puts the notes where they belong at this moment. Hits ask for it before they are judged.</summary>
    public void Follow()
    {
        if (!isPlaying || isPaused || !audioSource.IsPlaying) return;
        heard = audioSource.PlaySample;
        var share = Math.Clamp((double)heard / totalTimeSamples, 0, 1);
        trackView.WorldPosition = new((float)(share * lastXPosition), 0, 0);
    }

    /// <summary>A frame that took too long can jump from before the end marker to the end of the sound. Only at full speed does it end there.</summary>
    private bool HasRunOut() => !isPaused && audioSource is { IsPlaying: false, Pitch: 1 };

    private IEnumerator<Wait> Begin()
    {
        var song = TrackData!;
        var clip = song.audioClip!;
        lastTimeSamplesPause = pausedAt = -1;
        isPaused = false;
        heard = 0;
        audioSource.Clip = clip;
        // As loud as the player wants music to be.
        audioSource.Output = Zevra.AudioManager?._aManager?.GetAudioGroupFromTrackName(nameof(ACollectionGroup.MUSIC));
        audioSource.Pitch = 1;
        Clear();
        yield return Wait.NextFrame;
        totalTimeSamples = clip.Samples;
        lastXPosition = -distanceBetweenBeats * totalTimeSamples / (intervals[0].GetBeatLength(song.bpm) * clip.Rate);
        trackView.Position = default;
        track = song.TrackTemplate.Instantiate<Track>(trackView);
        track.Object.Position = default;
        yield return Wait.Seconds(LeadIn);
        audioSource.Play();
        isPlaying = true;
    }

    /// <summary>One after the other: whoever starts, pauses or goes on ends what was under way.</summary>
    private void Run(IEnumerator<Wait> steps)
    {
        routine?.Stop();
        routine = StartRoutine(steps);
    }
}
