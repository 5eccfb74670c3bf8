using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// Sounds and music by their names in the catalogue. What starts a sound answers its number, 0 when nothing started; unknown names
/// play nothing.
/// </summary>
public partial class ToolAudioManager : ZevraToolManager
{
    public AudioManager? _aManager { get; init; }

    public static Action? OnAudioManagerInitialized { get; set; }

    public override void Init()
    {
        if (_aManager is null || !BeginInit()) return;
        _aManager.InitializeAudioManagement();
        RestoreVolume(ACollectionGroup.MUSIC);
        RestoreVolume(ACollectionGroup.SFX);
        foreach (var audio in AudioDatabase.GetAllAudios())
            if (audio.CollectionGroup == ACollectionGroup.SFX) audio.AudioClip?.Prepare();
        OnAudioManagerInitialized?.Invoke();
    }

    /// <summary>Plays a sound once. Without <paramref name="clearClip"/> its player stays reserved for it when it has ended.</summary>
    public void PlaySoundOneShotByName(string clipName, bool clearClip = true, Action<AMusicItem>? OnGetMusicItem = null) =>
        PlayOnce(AudioDatabase.GetAudioByAudioName(clipName), clearClip);

    public void PlaySFXByName(string clipName) => PlaySoundOneShotByName(clipName);

    public void PlaySoundOneShotByNameAndFolder(string folderName, string clipName, bool clearClip = true) =>
        PlayOnce(AudioDatabase.GetAudioByFolderNameAndAudioName(folderName, clipName), clearClip);

    public ulong PlaySoundWithCallback(string clipName, Action callback) =>
        PlayOnce(AudioDatabase.GetAudioByAudioName(clipName), clearClip: true, callback);

    /// <summary>Plays a sound that is not in the catalogue.</summary>
    public ulong PlayAudioClip(AudioClip clip) => _aManager?.PlayOneShotSound(
        new AudioItemConfig(nameof(ACollectionGroup.SFX), clip, Object.WorldPosition, Volume: 0.6f, SpatialBlend: 1, ClearClip: true)) ?? 0;

    /// <summary>Plays looping music in place of the present one, or beside it.</summary>
    public ulong PlaySoundWithLoopByName(string musicName, bool forceAdditive = false, Action<AMusicItem>? OnGetMusicItem = null) =>
        PlayMusic(AudioDatabase.GetAudioByAudioName(musicName), forceAdditive);

    /// <summary>For callers to whom the music may be playing already: then it goes on, and that is no error.</summary>
    public void EnsureMusic(string musicName)
    {
        var entry = AudioDatabase.GetAudioByAudioName(musicName);
        if (_aManager?.IsPlayingMusic(entry?.AudioClip) == false) PlayMusic(entry, forceAdditive: false);
    }

    public ulong PlaySoundWithLoopByNameAndFolder(string folderName, string musicName, bool forceAdditive = false) =>
        PlayMusic(AudioDatabase.GetAudioByFolderNameAndAudioName(folderName, musicName), forceAdditive);

    /// <summary>Plays a layer in place of the last one.</summary>
    public ulong PlayAdaptiveSound(string audioName, ulong audioToReplace = 0) =>
        AudioDatabase.GetAudioByAudioName(audioName) is { } entry ? _aManager?.PlayAdaptiveSound(Request(entry), entry.StartTime) ?? 0 : 0;

    /// <summary>Stops a one-shot sound after some seconds. Layers end when the next one begins.</summary>
    public void StopAdaptiveSound(ulong audioId, float duration) => _aManager?.StopSound(audioId, duration);

    public void StopCurrentAudioPlaying(string audioName, bool clearClip)
    {
        if (GetAudioSourceOfAudioPlayingByName(audioName) is not { } source) return;
        source.Stop();
        if (clearClip) source.Clip = null;
    }

    public void StopCurrentSFXPlaying(string audioName)
    {
        if (_aManager?.HasLostPlayer(audioName) == true) Log.Error($"NO SFX NAMED {audioName} IS NOT PLAYING");
        else StopCurrentAudioPlaying(audioName, clearClip: true);
    }

    public void StopMusic() => _aManager?.StopMusic();

    public void ChangeVolumeOfCurrentAudioPlaying(string audioName, bool isUpward, float volume, float fadeTime)
    {
        if (_aManager?.GetAMusicItemOfCurrentAudioPlayingByName(audioName) is { } player) _aManager.Ramp(player, isUpward, volume, fadeTime);
    }

    public void ChangeMusicWithInterpolation(string currentMusic, string newMusic, float fadeTime) =>
        _aManager?.StartRoutine(_aManager.ChangeAudioWithInterpolation(currentMusic, newMusic, fadeTime));

    public AudioSource? GetAudioSourceOfAudioPlayingByName(string audioName) =>
        _aManager?.GetAMusicItemOfCurrentAudioPlayingByName(audioName)?.AudioSource;

    public float GetCurrentTimeForMusic(string name) => _aManager?.GetCurrentTimeOfMusic(name) ?? 0;

    public float GetCurrentTimeForAdaptiveAudio(ulong id) => _aManager?.GetCurrentTimeOfItem(id) ?? 0;

    private ulong PlayOnce(AudioPropertiesSO? entry, bool clearClip, Action? callback = null) => entry is null ? 0
        : _aManager?.PlayOneShotSound(Request(entry) with { ClearClip = clearClip, FinishedCallback = callback }) ?? 0;

    private ulong PlayMusic(AudioPropertiesSO? entry, bool forceAdditive) => entry is null ? 0
        : _aManager?.PlayMusicWithLoop(Request(entry), forceAdditive, entry.Decrement > 0 ? entry.Decrement : 0.1f, entry.Delay, entry.StartTime) ?? 0;

    private AudioItemConfig Request(AudioPropertiesSO entry) => new(
        entry.CollectionGroup.ToString(), entry.AudioClip, Object.WorldPosition, entry.Volume, entry.SpatialBlend, entry.MinDistance, entry.MaxDistance);
}
