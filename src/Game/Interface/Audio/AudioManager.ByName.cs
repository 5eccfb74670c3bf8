using Encore.Engine;

namespace Encore.Game;

// Playing sounds are found again by the name of their clip, also after they have ended: a stopped player keeps its clip.
public partial class AudioManager
{
    public AMusicItem? GetAMusicItemOfCurrentAudioPlayingByName(string audioName) =>
        GetEntry(audioName) is { } entry ? FindPlayer(entry) : null;

    public static bool TryGetAMusicItem(string name, List<AMusicItem> items, out AMusicItem? item)
    {
        item = items.Find(i => i.Object.IsAlive() && i.AudioSource.Clip?.Name == name);
        return item is not null;
    }

    public float GetCurrentTimeOfMusic(string audioName) =>
        AudioDatabase.GetAudioByAudioName(audioName) is { } entry ? FindPlayer(entry)?.AudioSource.PlayTime ?? 0 : 0;

    public float GetCurrentTimeOfMusic(ulong musicId) => _musicSources.Find(p => p.ID == musicId)?.AudioSource.PlayTime ?? 0;

    /// <summary>Lends the player of that sound to another object.</summary>
    public void ChangeAudioObjectParentByName(string audioName, SceneObject transform)
    {
        if (GetEntry(audioName) is not { } entry) return;
        if (TryGetAMusicItem(entry.DataName, _musicSources, out var player)) _musicSources.Add(MakeMusicPlayer(_musicSources.Count));
        else if (!TryGetAMusicItem(entry.DataName, _adaptiveMusicSources, out player)
            && TryGetAMusicItem(entry.DataName, _pool, out player)) _pool.Add(MakeOneShotPlayer());
        if (player is null) return;
        player.Object.Parent = transform;
        player.Object.Position = default;
    }

    /// <summary>Plays a sound whose player was lent to another object.</summary>
    public void PlayParentedSound(string clipName)
    {
        if (GetAMusicItemOfCurrentAudioPlayingByName(clipName) is not { } player)
        {
            Log.Error($"AudioSource with audio {clipName} was not found");
            return;
        }
        player.Object.Active = true;
        player.AudioSource.Play();
    }

    public void ResetAudioSourceWithAudioProperties(string audioName)
    {
        if (GetEntry(audioName) is not { } entry || FindPlayer(entry)?.AudioSource is not { } source) return;
        source.Volume = entry.Volume;
        source.SpatialBlend = entry.SpatialBlend;
        source.Pitch = entry.Pitch;
        source.Loop = entry.IsLoop;
        source.Priority = entry.Priority;
    }

    /// <summary>Lets a source grow louder from silence, or softer until it stops.</summary>
    public static IEnumerator<Wait> ChangeVolumeByTime(bool isUpward, AudioSource audioSource, float volumeTarget, float fadeTime)
    {
        const float UpwardRate = 0.3f;
        var rate = isUpward ? UpwardRate : -audioSource.Volume;
        if (isUpward)
        {
            audioSource.Volume = 0;
            audioSource.Play();
        }
        // A source cannot pass its full volume, nor silence.
        volumeTarget = Math.Clamp(volumeTarget, 0, 1);
        while (isUpward ? audioSource.Volume < volumeTarget : audioSource.Volume > volumeTarget)
        {
            audioSource.Volume += fadeTime > 0 ? rate * Time.RealDelta / fadeTime : isUpward ? 1 : -1;
            yield return Wait.NextFrame;
        }
        if (isUpward) yield break;
        audioSource.Stop();
        audioSource.Volume = 0;
    }

    /// <summary>Fades one piece of music out and another in, on the same player.</summary>
    public IEnumerator<Wait> ChangeAudioWithInterpolation(string currentMusic, string newMusic, float fadeTime)
    {
        if (GetAMusicItemOfCurrentAudioPlayingByName(currentMusic) is not { } player) yield break;
        var id = player.ID;
        Ramp(player, isUpward: false, 0, fadeTime);
        yield return Wait.RealSeconds(fadeTime);
        // Other music has taken the player meanwhile.
        if (player.ID != id) yield break;
        player.AudioSource.Clip = GetEntry(newMusic)?.AudioClip;
        Ramp(player, isUpward: true, 1, fadeTime);
    }

    /// <summary>Takes the place of the player's last ramp, whose remaining steps would work against this one.</summary>
    internal void Ramp(AMusicItem player, bool isUpward, float volumeTarget, float fadeTime)
    {
        player.FadeCorutine?.Stop();
        player.FadeCorutine = StartRoutine(ChangeVolumeByTime(isUpward, player.AudioSource, volumeTarget, fadeTime));
    }

    /// <summary>The only player of that sound went with the object that it was lent to.</summary>
    internal bool HasLostPlayer(string audioName) =>
        AudioDatabase.GetAudioByAudioName(audioName) is { } entry && FindPlayer(entry) is null
        && _musicSources.Concat(_pool).Any(player => !player.Object.IsAlive() && player.AudioSource.Clip?.Name == entry.DataName);

    /// <summary>Keeps a reserved player from being stopped when its first sound would have ended.</summary>
    internal void ForgetEnd(AudioSource source)
    {
        if (_pool.Find(p => p.AudioSource == source) is not { } player) return;
        player.Corutine?.Stop();
        _activePool.Remove(player.ID);
    }

    private static AudioPropertiesSO? GetEntry(string audioName)
    {
        var entry = AudioDatabase.GetAudioByAudioName(audioName);
        if (entry is null) Log.Error($"NO AUDIO WITH NAME {audioName} WAS FOUND");
        return entry;
    }

    private AMusicItem? FindPlayer(AudioPropertiesSO entry) =>
        TryGetAMusicItem(entry.DataName, _musicSources, out var player)
        || TryGetAMusicItem(entry.DataName, _adaptiveMusicSources, out player)
        || TryGetAMusicItem(entry.DataName, _pool, out player) ? player : null;
}
