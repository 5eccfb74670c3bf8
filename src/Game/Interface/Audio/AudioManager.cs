using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Plays what <see cref="ToolAudioManager"/> asks for, on players made in advance. Every sound that starts gets a number; 0 means
/// that nothing started. All waiting is in real time, as sounds run on while the game stands still.
/// </summary>
public partial class AudioManager : Component
{
    private const int MusicPlayers = 5;

    private readonly Dictionary<string, TrackInfo> _tracks = [];
    private ulong _idGiver;

    /// <summary>Without a mixer the manager stays silent.</summary>
    public AudioMixer? _mixer { get; init; }

    /// <summary>How many one-shot sounds can play at once.</summary>
    public int _maxSounds { get; init; } = 10;

    public int _maxAdaptiveSounds { get; init; } = 4;

    public void InitializeAudioManagement()
    {
        if (_mixer is null || _idGiver > 0) return;
        _idGiver = 1;
        foreach (var group in _mixer.Groups) _tracks[group.Name] = new TrackInfo { Name = group.Name, Group = group };
        for (var i = 0; i < _maxSounds; i++) _pool.Add(MakeOneShotPlayer());
        for (var i = 0; i < MusicPlayers; i++) _musicSources.Add(MakeMusicPlayer(i));
        for (var i = 0; i < _maxAdaptiveSounds; i++) _adaptiveMusicSources.Add(new AMusicItem("AdaptiveMusicItem", Object));
    }

    /// <summary>Sets a track's volume in decibels, at once or over some seconds.</summary>
    public void SetTrackVolume(string track, float volume, float fadeTime = 0)
    {
        if (!_tracks.TryGetValue(track, out var info) || info.Group is not { } group) return;
        info.TrackFader?.Stop();
        info.TrackFader = null;
        if (fadeTime <= 0) group.Decibels = volume;
        else info.TrackFader = StartRoutine(FadeTrack(group, volume, fadeTime));
    }

    /// <summary>The track's volume in decibels; the lowest number there is for an unknown track.</summary>
    public float GetTrackVolume(string track) => GetAudioGroupFromTrackName(track)?.Decibels ?? float.MinValue;

    public AudioGroup? GetAudioGroupFromTrackName(string name) => _tracks.GetValueOrDefault(name)?.Group;

    private static IEnumerator<Wait> FadeTrack(AudioGroup group, float target, float fadeTime)
    {
        var start = group.Decibels;
        for (var timer = 0f; timer < fadeTime;)
        {
            timer += Time.RealDelta;
            group.Decibels = start + Math.Clamp(timer / fadeTime, 0, 1) * (target - start);
            yield return Wait.NextFrame;
        }
        group.Decibels = target;
    }

    private bool CanPlay(AudioItemConfig config) => config.Clip is not null && _tracks.ContainsKey(config.Track);

    /// <summary>Takes a player home and prepares it for a new sound.</summary>
    private void Prepare(AMusicItem player, AudioItemConfig config)
    {
        player.ResetTransform();
        player.Configure(config, _tracks[config.Track].Group, ++_idGiver);
    }
}
