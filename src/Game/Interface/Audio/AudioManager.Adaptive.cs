using Encore.Engine;

namespace Encore.Game;

public partial class AudioManager
{
    private readonly List<AMusicItem> _adaptiveMusicSources = [];
    private readonly Dictionary<ulong, AMusicItem> _activeAdativeSources = [];

    /// <summary>Plays a layer in place of the last one, which ends at once.</summary>
    public ulong PlayAdaptiveSound(AudioItemConfig config, float startTime)
    {
        if (!CanPlay(config) || config.Volume == 0 || _adaptiveMusicSources.Find(p => p.Object.IsAlive()) is not { } player) return 0;
        Prepare(player, config);
        player.AudioSource.Loop = config.Loop;
        player.AudioSource.PlayTime = startTime;
        player.AudioSource.Play();
        _activeAdativeSources[player.ID] = player;
        return player.ID;
    }

    /// <summary>Where the player that once got this number is in its present sound.</summary>
    public float GetCurrentTimeOfItem(ulong itemId) => _activeAdativeSources.GetValueOrDefault(itemId)?.AudioSource.PlayTime ?? 0;

    public IEnumerator<Wait> StopAdativeSound(ulong id, float duration)
    {
        yield return Wait.RealSeconds(duration);
        _activeAdativeSources.GetValueOrDefault(id)?.AudioSource.Stop();
    }
}
