using Encore.Engine;

namespace Encore.Game;

public partial class AudioManager
{
    private readonly List<AMusicItem> _pool = [];
    private readonly Dictionary<ulong, AMusicItem> _activePool = [];

    /// <summary>Plays a sound once, unless all players are taken.</summary>
    public ulong PlayOneShotSound(AudioItemConfig config)
    {
        if (!CanPlay(config) || config.Volume == 0 || FindFree(_pool) is not { } player) return 0;
        Prepare(player, config);
        player.Playing = true;
        player.Object.Active = true;
        player.AudioSource.Loop = config.Loop;
        player.AudioSource.Play();
        player.Corutine = config.Loop ? null : StartRoutine(EndSound(player, config));
        _activePool[player.ID] = player;
        return player.ID;
    }

    /// <summary>As <see cref="PlayOneShotSound"/>; the busy players before the free one come back from where they were put.</summary>
    public ulong NewPlayOneShotSound(AudioItemConfig config)
    {
        if (!CanPlay(config) || config.Volume == 0) return 0;
        var free = FindFree(_pool);
        foreach (var player in _pool.TakeWhile(player => player != free))
            if (player.Object.IsAlive()) player.ResetTransform();
        return PlayOneShotSound(config);
    }

    public IEnumerator<Wait> PlayOneShotSoundDelayed(AudioItemConfig config, float duration)
    {
        yield return Wait.RealSeconds(duration);
        PlayOneShotSound(config);
    }

    /// <summary>Stops a one-shot sound after some seconds; numbers of music and adaptive layers are not known here.</summary>
    public void StopSound(ulong id, float duration) => StartRoutine(StopSoundDelayed(id, duration, clearClip: true, null));

    /// <summary>A player that keeps its clip stays reserved for it.</summary>
    public IEnumerator<Wait> StopSoundDelayed(ulong id, float duration, bool clearClip, Action? finishedCallback)
    {
        yield return Wait.RealSeconds(duration);
        Release(id, clearClip);
        finishedCallback?.Invoke();
    }

    private IEnumerator<Wait> EndSound(AMusicItem player, AudioItemConfig config)
    {
        var id = player.ID;
        yield return Wait.RealSeconds(config.Clip!.Length);
        // The loudspeaker lags behind: a short sound would lose its end.
        while (player.ID == id && player.AudioSource is { IsPlaying: true, Loop: false }) yield return Wait.NextFrame;
        Release(id, config.ClearClip);
        config.FinishedCallback?.Invoke();
    }

    private void Release(ulong id, bool clearClip)
    {
        if (!_activePool.Remove(id, out var player) || !player.Object.IsAlive()) return;
        player.AudioSource.Stop();
        player.Object.Active = false;
        if (!clearClip) return;
        player.AudioSource.Clip = null;
        player.Playing = false;
    }

    private AMusicItem MakeOneShotPlayer() => new("ZevraAudioPoolItem", Object, active: false);

    // A player that was lent to another object may have gone with it; another one took its place then.
    private static AMusicItem? FindFree(List<AMusicItem> players)
    {
        foreach (var player in players)
            if (!player.Playing && player.Object.IsAlive()) return player;
        return null;
    }
}
