using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class SongTests : RhythmRun
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Every_song_can_be_played_without_a_fault(int song)
    {
        Begin(song);
        PlayExactly();
        Assert.Equal((0, Manager.TrackData!.notesCount), (Manager.GoodCount, Manager.PerfectCount));
        Assert.Equal("S", Results.gradeText.Text);
        Host.AssertNoErrors();
    }

    [Theory]
    [InlineData(0, -0.6f), InlineData(0, 0.6f)]
    [InlineData(1, -0.6f), InlineData(1, 0.6f)]
    [InlineData(2, -0.6f), InlineData(2, 0.6f)]
    public void Who_is_always_a_little_early_or_late_still_hits_every_note(int song, float late)
    {
        Begin(song);
        PlayExactly(late: late);
        Assert.Equal(Manager.TrackData!.notesCount, Manager.HitCount);
    }

    [Fact]
    public void Notes_are_in_the_zone_when_their_beat_is_heard()
    {
        Begin();
        var note = Scenes.FindAll<Note>().MinBy(static n => n.Object.WorldPosition.X)!;
        Assert.True(Host.RunUntil(() => note.Object.WorldPosition.X <= 0, 5));
        Assert.Equal("MUSIC", Manager.BeatController.audioSource.Output?.Name);
        // The song's first note: beat 4 at 100 bpm, 0.107 s into the sound.
        Assert.Equal(4 * 0.6f + 0.107f, Manager.BeatController.audioSource.PlayTime, 0.03f);
    }

    [Fact]
    public void A_pause_stands_still_and_winds_back_a_little()
    {
        Begin();
        Host.Run(5);
        var source = Manager.BeatController.audioSource;
        Host.Press(Key.Escape);
        // Too early, and forgotten a moment later.
        Host.Press(Key.Escape);
        Host.Run(1);
        var paused = source.PlayTime;
        Assert.Equal((true, 0f, 0f), (Manager.isPaused, Time.Scale, source.Pitch));
        Host.Run(1);
        Assert.Equal(paused, source.PlayTime, 0.001f);

        Host.Press(Key.Escape);
        Assert.Equal(1, Time.Scale);
        Assert.True(Host.RunUntil(() => source.Pitch == 1, 3));
        Assert.InRange(source.PlayTime, paused - 2, paused - 0.3f);
        Host.Run(3);
        Assert.True(source.PlayTime > paused);
        Assert.Equal(0, Zevra.PopUp!.NavigationStackCount);
    }

    [Theory]
    [InlineData(60), InlineData(30), InlineData(20)]
    public void A_song_is_back_at_its_pace_after_three_quarters_of_a_second_at_any_frame_rate(int frames)
    {
        Begin();
        Host.Run(5);
        var song = Manager.BeatController;
        song.Pause();
        Host.Run(1);
        song.Resume();
        var seconds = 0f;
        do
        {
            Host.Run(1f / frames, 1f / frames);
            seconds += 1f / frames;
        }
        while (song.audioSource.Pitch < 1);
        Assert.InRange(seconds, 0.7f, 0.88f);
    }

    [Fact]
    public void A_song_does_not_begin_while_the_player_looks_at_another_window()
    {
        Press(StartPopup._acceptButton!);
        Host.Focused = false;
        Host.Run(5);
        Assert.Equal((true, 0), (Manager.isPaused, Manager.HitCount));

        Host.Focused = true;
        Host.Press(Key.Escape);
        PlayExactly();
        Assert.Equal(Manager.TrackData!.notesCount, Manager.PerfectCount);
    }

    [Fact]
    public void A_pause_costs_no_note()
    {
        Begin();
        var next = Scenes.FindAll<Note>().MinBy(static note => note.Object.WorldPosition.X)!;
        Assert.True(Host.RunUntil(() => next.Object.WorldPosition.X <= 0.3f, 5));
        Host.Press(Key.Escape);
        var place = next.Object.WorldPosition.X;
        Host.Run(1);
        Assert.Equal(place, next.Object.WorldPosition.X);

        Host.Press(Key.Escape);
        PlayExactly();
        Assert.Equal(Manager.TrackData!.notesCount, Manager.PerfectCount);
    }

    [Theory]
    [InlineData(true, 2, 3), InlineData(false, 1, 0)]
    public void A_held_note_waits_after_a_pause_until_it_is_taken_up_again(bool isTakenUp, int hits, int combo)
    {
        Begin();
        var note = Scenes.FindAll<Note>().Where(static note => note.HoldFactor > 0).MinBy(static note => note.Object.WorldPosition.X)!;
        var key = note.Finger == NoteFinger.right ? Key.M : Key.Z;
        Assert.True(Host.RunUntil(() => note.Object.WorldPosition.X <= 0.05f, 30));
        Host.HoldKey(key);
        Host.Run(0.2f);
        Host.Press(Key.Escape);
        Host.ReleaseKey(key);
        Host.Run(1);

        // Paused anew while it winds back, it still waits up to where it was let go.
        for (var presses = 0; presses < 3; presses++)
        {
            Host.Press(Key.Escape);
            Host.Run(0.6f);
        }
        if (isTakenUp) Host.HoldKey(key);
        Assert.True(Host.RunUntil(() => note.Object.WorldPosition.X + 2 * note.HoldFactor <= 0.05f, 10));
        Host.ReleaseKey(key);
        Host.Step();
        Assert.Equal((hits, combo), (Manager.HitCount, Manager.ComboCount));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_song_that_ends_while_the_window_stands_still_shows_its_results(bool wasPaused)
    {
        Begin();
        Host.Run(5);
        if (wasPaused)
        {
            Host.Press(Key.Escape);
            Host.Run(1);
            Host.Press(Key.Escape);
            Host.Run(1);
        }
        var source = Manager.BeatController.audioSource;
        source.PlayTime = source.Clip!.Length;
        Host.Run(0.5f);
        Assert.NotNull(Results);
    }

    [Fact]
    public void A_song_that_is_wound_back_to_its_beginning_goes_on()
    {
        Begin();
        Host.Run(0.3f);
        Host.Press(Key.Escape);
        Host.Run(1);
        Host.Press(Key.Escape);
        Host.Run(2);
        Assert.Equal((true, 0), (Manager.BeatController.Beat > 1, Zevra.PopUp!.NavigationStackCount));
    }

    [Fact]
    public void A_paused_song_can_be_left_or_begun_again()
    {
        Begin();
        Host.Run(4);
        Press(PauseButton);
        Scenes.Find<MinigamePausePopup>()!.Retry();
        Assert.True(Host.RunUntil(static () => Manager.BeatController.isPlaying && Manager.BeatController.Beat is > 0 and < 2, 3));

        Host.Run(4);
        Press(PauseButton);
        Press(Scenes.Find<MinigamePausePopup>()!._acceptButton!);
        Host.Run(0.5f);
        Assert.Equal((1f, false), (Time.Scale, Manager.BeatController.isPlaying));
        Assert.Empty(Scenes.FindAll<Note>());
        Assert.NotNull(StartPopup);
        Host.AssertNoErrors();
    }

    private static Button PauseButton => Scenes.Find("Pause")!.Get<Button>()!;
}
