using Encore.Engine;

namespace Encore.Game;

public partial class AudioManager
{
    private readonly List<AMusicItem> _musicSources = [];

    /// <summary>Plays looping music in place of the present one, or beside it.</summary>
    /// <param name="config">What to play.</param>
    /// <param name="forceAdditive">Leaves the present music alone.</param>
    /// <param name="decrement">By how much the present music gets softer with each step.</param>
    /// <param name="delay">Seconds between these steps.</param>
    /// <param name="audioStartTime">Second at which the music begins.</param>
    /// <param name="OnGetMusicItem">Gets each player that begins to fade out.</param>
    public ulong PlayMusicWithLoop(
        AudioItemConfig config, bool forceAdditive, float decrement, float delay, float audioStartTime, Action<AMusicItem>? OnGetMusicItem = null)
    {
        if (!CanPlay(config) || config.Clip!.Length < audioStartTime) return 0;
        if (!forceAdditive && !ReplaceMusic(config.Clip, decrement, delay, OnGetMusicItem)) return 0;
        // Free from the moment its fade-out began: the only music that plays is cut off by the next.
        if (FindFree(_musicSources) is not { } player) return 0;

        player.Corutine?.Stop();
        Prepare(player, config);
        player.AudioSource.Loop = true;
        FadeInAudioItem(player, audioStartTime);
        return player.ID;
    }

    public void StopMusic()
    {
        foreach (var player in _musicSources)
            if (player.Playing) StartFadeOut(player, 0.1f, 0.1f);
    }

    internal bool IsPlayingMusic(AudioClip? clip) =>
        clip is not null && _musicSources.Exists(player => player.Playing && player.Object.IsAlive() && player.AudioSource.Clip == clip);

    /// <summary>Makes all music fade out; false if one of them is what is asked for.</summary>
    private bool ReplaceMusic(AudioClip clip, float decrement, float delay, Action<AMusicItem>? OnGetMusicItem)
    {
        foreach (var player in _musicSources)
        {
            if (!player.Playing || !player.Object.IsAlive()) continue;
            if (player.AudioSource.Clip == clip)
            {
                Log.Error("Not playing a new track since it's the same as the one running");
                return false;
            }
            player.ResetTransform();
            StartFadeOut(player, decrement, delay);
            OnGetMusicItem?.Invoke(player);
        }
        return true;
    }

    private void StartFadeOut(AMusicItem player, float decrement, float step)
    {
        player.Corutine?.Stop();
        player.FadeCorutine?.Stop();
        player.Corutine = StartRoutine(FadeOutAudioItem(player, decrement, step));
    }

    /// <summary>Music is heard at its full volume at once.</summary>
    private static void FadeInAudioItem(AMusicItem player, float startTime)
    {
        player.AudioSource.PlayTime = startTime;
        player.AudioSource.Play();
        player.Playing = true;
    }

    private static IEnumerator<Wait> FadeOutAudioItem(AMusicItem player, float decrement, float step)
    {
        player.AudioSource.Loop = false;
        player.Playing = false;
        while (player.AudioSource.Volume > 0)
        {
            player.AudioSource.Volume -= decrement;
            yield return Wait.RealSeconds(step);
        }
        player.AudioSource.Stop();
    }

    private AMusicItem MakeMusicPlayer(int index) => new(string.Create(null, $"ZevraMusicItem {index}"), Object);
}
