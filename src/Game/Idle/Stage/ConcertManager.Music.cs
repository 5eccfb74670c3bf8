using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// A waltz while the stage is empty, one of the venue's songs while somebody plays.
public partial class ConcertManager
{
    public string basicSound = StageSettings.Current.basicSound;

    private Routine? changinMusic;

    /// <summary>What plays; "" is nothing.</summary>
    public string CurrentSoundName { get; private set; } = "";

    private void ChooseMusic()
    {
        var songs = StageController.ConcertData.Concert_Music;
        if (songs.Contains(CurrentSoundName)) return;
        var choice = currentFame == 0 || songs.Count == 0 ? basicSound : Chance.Pick(songs);
        if (choice != CurrentSoundName) PlayMusic(choice);
    }

    private void FadeMusicOut() => PlayMusic("", 0.5f);

    private void PlayMusic(string name, float fadeSeconds = 1)
    {
        // The time may run out on the way home, where the music has faded already.
        if (name.Length > 0 && ZTGameManager.TransitionController.IsLeaving) return;
        changinMusic?.Stop();
        changinMusic = StartRoutine(ChangeMusic(name, fadeSeconds));
    }

    private IEnumerator<Wait> ChangeMusic(string newMusic, float duration)
    {
        if (CurrentSoundName.Length > 0)
        {
            Zevra.AudioManager?.ChangeVolumeOfCurrentAudioPlaying(CurrentSoundName, isUpward: false, 0, duration);
            yield return Wait.Seconds(duration);
            Zevra.AudioManager?.StopMusic();
        }
        CurrentSoundName = newMusic;
        if (newMusic.Length > 0) Zevra.AudioManager?.PlaySoundWithLoopByName(newMusic);
    }
}
