/*
 * Drives the audio manager inside a headless game run and checks volume levels, one-shot sounds,
 * looped music, adaptive layers, parented sounds and the sound catalogue. The constructor puts a
 * manager object into the current scene, and most playing tests then call Init themselves, after
 * any saved preferences are written. Sounds are started by name, or by a request built from a
 * catalogue clip, and a returned handle of 0 means that nothing was started. Tests move time on
 * with Host.Run and then read volumes, play positions, recorded output or logged errors.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class AudioTests : GameRun
{
    private const string Music = "Loop_Store", OtherMusic = "Loop_Splash", Tap = "SFX_Tap";

    private readonly ToolAudioManager audio;

    public AudioTests() => Scenes.Current.Add(AudioObjects.MakeManager(out audio));

    /// <summary>
    /// Looked up afresh on each use and not checked for null; the tests that use it call Init
    /// first.
    /// </summary>
    private AudioManager Manager => audio._aManager!;

    /// <summary>
    /// Takes the clip straight from the catalogue, so an unknown name fails here with a null
    /// reference instead of reaching the manager.
    /// </summary>
    private AudioItemConfig Request(string name, bool clearClip = true, float volume = 1) =>
        new("SFX", AudioDatabase.GetAudioByAudioName(name)!.AudioClip, default, volume, ClearClip: clearClip);

    [Fact]
    public void Levels_return_as_the_player_left_them()
    {
        // These must be saved before Init, which picks them up. A saved 0.5 comes back as -40,
        // halfway between -80 and 0, while 7 lies beyond the top and ends at 0.
        Preferences.SetFloat("MUSIC", 0.5f);
        Preferences.SetFloat("SFX", 7);
        audio.Init();
        Assert.Equal(-40, audio.GetVolumeForTrack(ACollectionGroup.MUSIC));
        Assert.Equal(0, audio.GetVolumeForTrack(ACollectionGroup.SFX));
        Assert.Equal(0.5f, audio.GetVolumeLevelForTrack(ACollectionGroup.MUSIC));

        // The normalized setter follows a logarithmic scale instead: 20 × log10(0.5) is -6.02.
        // Zero has no finite logarithm, so it has to land on the floor of -80.
        audio.SetNormalizedVolumeLevelForTrack(ACollectionGroup.MUSIC, 0.5f);
        Assert.Equal(-6.02f, audio.GetVolumeForTrack(ACollectionGroup.MUSIC), 0.01f);
        audio.SetNormalizedVolumeLevelForTrack(ACollectionGroup.MUSIC, 0);
        Assert.Equal(-80, audio.GetVolumeForTrack(ACollectionGroup.MUSIC), 0.01f);
    }

    [Fact]
    public void A_track_fades_also_while_the_game_stands_still_and_a_new_fade_takes_over()
    {
        audio.Init();
        // With scaled time stopped, the fade can only advance on unscaled time.
        Time.Scale = 0;
        audio.SetVolumeLevelForTrack(ACollectionGroup.SFX, -80, 1);
        // Half of a one-second fade from 0 to -80 is -40. The tolerance of 8.1 allows for one 0.1
        // second step, which is worth 8.
        Host.Run(0.5f, 0.1f);
        Assert.Equal(-40, audio.GetVolumeForTrack(ACollectionGroup.SFX), 8.1f);
        // The first fade still has half a second to go. If it kept running it would pull the level
        // back towards -80, so the exact 0 after a full second shows that it was dropped.
        audio.SetVolumeLevelForTrack(ACollectionGroup.SFX, 0, 0.5f);
        Host.Run(1);
        Assert.Equal(0, audio.GetVolumeForTrack(ACollectionGroup.SFX));
    }

    [Fact]
    public void Ten_sounds_play_at_once_and_free_their_players_when_they_end()
    {
        audio.Init();
        // A silent request is turned down with 0. The handle of 2 for the first sound that does
        // start pins the numbering too.
        Assert.Equal(0u, Manager.PlayOneShotSound(Request(Tap, volume: 0)));
        Assert.Equal(2u, Manager.PlayOneShotSound(Request(Tap)));
        // One tap is already playing, so nine more make ten, and the eleventh finds no free
        // player.
        for (var i = 1; i < 10; i++) Assert.NotEqual(0u, Manager.PlayOneShotSound(Request(Tap)));
        Assert.Equal(0u, Manager.PlayOneShotSound(Request(Tap)));
        // Half a second outlasts the tap, which frees all ten players. The next ten are requested
        // with clearClip off, so after the same wait they still hold their players and a further
        // request gets 0.
        Host.Run(0.5f);
        for (var i = 0; i < 10; i++) Assert.NotEqual(0u, Manager.PlayOneShotSound(Request(Tap, clearClip: false)));
        Host.Run(0.5f);
        Assert.Equal(0u, Manager.PlayOneShotSound(Request(Tap)));
    }

    [Fact]
    public void A_sound_is_heard_to_its_end_then_calls_back()
    {
        audio.Init();
        var heard = Host.Record();
        var ends = 0;
        audio.PlaySoundWithCallback("sfx_accept", () => ends++);
        // An unknown name returns 0 and must not call back either, otherwise the final count would
        // be 2.
        Assert.Equal(0u, audio.PlaySoundWithCallback("No such sound", () => ends++));
        Host.Run(0.4f);
        Assert.Equal(0, ends);
        Assert.True(heard.Level(0, 0.4f) > 0.01f);
        Host.Run(0.4f);
        Assert.Equal(1, ends);
        Assert.Equal(0, heard.Level(0.6f, 0.8f));
    }

    [Fact]
    public void Buttons_are_heard()
    {
        AddToScene(new PointerEvents(), new Zevra { audioManager = audio });
        Scenes.Current.Add(new SceneObject("Screen")
        {
            Components = { new Canvas() },
            Children = { new SceneObject("Yes") { Layout = Place.Fill(), Components = { new Button { Sound = "SFX_Accept" } } } },
        });
        // Lets the new screen settle before recording starts, so the measured level covers only
        // what follows the click. The button fills the screen, so its middle is a sure hit.
        Host.Step();
        var heard = Host.Record();
        Host.Click(Host.ScreenSize / 2);
        Host.Run(0.2f);
        Assert.True(heard.Level(0, 0.2f) > 0.01f);
    }

    [Fact]
    public void Music_replaces_music_unless_it_is_the_same()
    {
        audio.Init();
        var first = audio.PlaySoundWithLoopByName(Music);
        Host.Run(1);
        Assert.Equal(1, Manager.GetCurrentTimeOfMusic(first), 0.02f);
        // Asking for the running track again returns 0 and logs one error.
        Assert.Equal(0u, audio.PlaySoundWithLoopByName(Music));
        Assert.Equal(["Not playing a new track since it's the same as the one running"], Host.Errors);

        // A different track takes the place of the old one, which can then no longer be found by
        // name. With forceAdditive the two play side by side.
        Assert.NotEqual(0u, audio.PlaySoundWithLoopByName(OtherMusic));
        Assert.Null(audio.GetAudioSourceOfAudioPlayingByName(Music));
        Assert.NotEqual(0u, audio.PlaySoundWithLoopByName(Music, forceAdditive: true));
        Assert.True(audio.GetAudioSourceOfAudioPlayingByName(OtherMusic)!.IsPlaying);

        // Stopping is a fade: both tracks are silent only by 1.2 seconds. The sources can still be
        // found by name afterwards, so the test asks IsPlaying rather than looking for null.
        audio.StopMusic();
        Host.Run(0.5f);
        Assert.True(audio.GetAudioSourceOfAudioPlayingByName(Music)!.IsPlaying);
        Host.Run(0.7f);
        Assert.False(audio.GetAudioSourceOfAudioPlayingByName(Music)!.IsPlaying);
        Assert.False(audio.GetAudioSourceOfAudioPlayingByName(OtherMusic)!.IsPlaying);
        Assert.NotEqual(0u, audio.PlaySoundWithLoopByName(Music));
    }

    [Fact]
    public void Music_that_begins_while_other_music_fades_out_stays()
    {
        audio.Init();
        audio.PlaySoundWithLoopByName(Music);
        audio.StopMusic();
        Host.Run(0.3f);
        // Starts 0.3 seconds into the fade; the long run afterwards gives that fade time to finish
        // and, if it reached too far, to silence this track.
        audio.PlaySoundWithLoopByName(OtherMusic, forceAdditive: true);
        Host.Run(2);
        Assert.True(audio.GetAudioSourceOfAudioPlayingByName(OtherMusic) is { IsPlaying: true, Volume: > 0.5f });
    }

    [Fact]
    public void Music_that_is_ensured_goes_on_without_a_complaint_and_comes_back_after_a_stop()
    {
        audio.Init();
        audio.EnsureMusic(Music);
        Host.Run(1);
        // The position of 1 second shows that the second call did not restart the track.
        audio.EnsureMusic(Music);
        Assert.Equal(1, audio.GetCurrentTimeForMusic(Music), 0.02f);
        audio.StopMusic();
        audio.EnsureMusic(Music);
        Host.Run(2);
        Assert.True(audio.GetAudioSourceOfAudioPlayingByName(Music)!.IsPlaying);
        Host.AssertNoErrors();
    }

    [Fact]
    public void The_rest_of_a_ramp_does_not_silence_the_next_music()
    {
        audio.Init();
        audio.PlaySoundWithLoopByName(Music);
        audio.ChangeVolumeOfCurrentAudioPlaying(Music, isUpward: false, 0, 1);
        // Leaves a tenth of the one-second ramp to run when the next music begins.
        Host.Run(0.9f);
        audio.StopMusic();
        audio.PlaySoundWithLoopByName(OtherMusic);
        Host.Run(2);
        Assert.True(audio.GetAudioSourceOfAudioPlayingByName(OtherMusic) is { IsPlaying: true, Volume: > 0.5f });
    }

    [Fact]
    public void Music_changes_with_a_crossfade_on_one_player()
    {
        audio.Init();
        audio.PlaySoundWithLoopByName(Music);
        Host.Run(0.5f);
        audio.ChangeMusicWithInterpolation(Music, OtherMusic, 0.5f);
        Host.Run(0.3f);
        // During the change the player still answers to the old name at a lowered volume; later it
        // is found under the new name at exactly 1.
        Assert.InRange(audio.GetAudioSourceOfAudioPlayingByName(Music)!.Volume, 0.1f, 0.4f);
        Host.Run(3);
        var source = audio.GetAudioSourceOfAudioPlayingByName(OtherMusic)!;
        Assert.True(source.IsPlaying);
        Assert.Equal(1, source.Volume);
    }

    [Fact]
    public void A_new_layer_ends_the_last_one()
    {
        audio.Init();
        var first = audio.PlayAdaptiveSound("Adaptive01");
        Host.Run(1);
        audio.PlayAdaptiveSound("Adaptive02", first);
        Host.Run(0.5f);
        // The first handle now reports the new layer: 0.5 seconds since it began, where the old
        // one would be at 1.5. Stopping with 0 leaves it running on to 1.
        Assert.Equal(0.5f, audio.GetCurrentTimeForAdaptiveAudio(first), 0.02f);
        audio.StopAdaptiveSound(first, 0);
        Host.Run(0.5f);
        Assert.Equal(1, audio.GetCurrentTimeForAdaptiveAudio(first), 0.02f);
    }

    [Fact]
    public void A_sound_given_to_an_object_plays_there_as_often_as_wanted()
    {
        audio.Init();
        var bell = Scenes.Current.Add(new SceneObject("Bell"));
        var source = audio.SetSFXAudioObjectInNewParent("SFX_Crowd_Cheer", bell)!;
        Assert.Same(bell, source.Object.Parent);
        Assert.False(source.IsPlaying);
        Host.Run(1);
        audio.PlayNewParentedSound("SFX_Crowd_Cheer");
        // The first play, which gave the player away, would have ended by now.
        Host.Run(1.5f);
        Assert.True(source.IsPlaying);

        audio.StopCurrentSFXPlaying("SFX_Tap");
        Host.AssertNoErrors();
        bell.Remove();
        Host.Step();
        audio.StopCurrentSFXPlaying("SFX_Crowd_Cheer");
        Assert.Equal("NO SFX NAMED SFX_Crowd_Cheer IS NOT PLAYING", Assert.Single(Host.Errors));
        // Ten taps still start, so the player that left with the bell does not shrink the pool.
        for (var i = 0; i < 10; i++) Assert.NotEqual(0u, Manager.PlayOneShotSound(Request(Tap)));
    }

    [Fact]
    public void The_catalogue_finds_names_in_any_case_but_knows_them_exactly()
    {
        Assert.Equal(Tap, AudioDatabase.GetAudioByAudioName("sfx_tap")!.DataName);
        Assert.NotNull(AudioDatabase.GetAudioByFolderNameAndAudioName("effects", "sfx_tap"));
        Assert.Null(AudioDatabase.GetAudioByFolderNameAndAudioName("Music", Tap));
        Assert.True(AudioDatabase.AudioExistsByName(Tap));
        Assert.False(AudioDatabase.AudioExistsByName("sfx_tap"));
        Assert.Null(AudioDatabase.GetAudioByAudioName(""));
    }

    [Fact]
    public void Every_sound_of_the_catalogue_has_its_file_and_a_name_of_its_own()
    {
        var all = AudioDatabase.GetAllAudios();
        Host.AssertNoErrors();
        // Lookup ignores case, so two names that differ only in case could not be told apart.
        Assert.Equal(all.Count, all.Select(a => a.DataName).Distinct(StringComparer.OrdinalIgnoreCase).Count());
        Assert.All(all, a => Assert.Equal(a.DataName, a.AudioClip?.Name));
        Assert.Equal(4_536_000, AudioDatabase.GetAudioByAudioName("Loop_MainTheme_Test")!.AudioClip!.Samples);
    }
}
