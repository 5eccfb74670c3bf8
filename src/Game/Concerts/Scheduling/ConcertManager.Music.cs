/*
 * Switches between concert songs and the academy's music; IsAConcertSongPlaying is set even when
 * no song can be played.
 */
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// While a concert is looked at, its songs take the place of the academy's music.
public partial class ConcertManager
{
    public bool IsAConcertSongPlaying { get; set; }

    public void PlayRandomConcertSong()
    {
        IsAConcertSongPlaying = true;
        if (concertSongs.Count == 0) return;
        // Walks on from a random song, wrapping round, past names without audio: with 4 songs and
        // a start at 3 it tries 3, 0, 1, 2.
        var first = Chance.Range(0, concertSongs.Count);
        for (var i = 0; i < concertSongs.Count; i++)
        {
            var song = concertSongs[(first + i) % concertSongs.Count];
            if (AudioDatabase.GetAudioByAudioName(song) is null) continue;
            Zevra.AudioManager?.EnsureMusic(song);
            return;
        }
    }

    public void PlayMainMusic()
    {
        IsAConcertSongPlaying = false;
        Zevra.AudioManager?.StopMusic();
        ZTGameManager.Instance!.PlayMusic();
    }
}
