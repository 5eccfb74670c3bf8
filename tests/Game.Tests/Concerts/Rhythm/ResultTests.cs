namespace Encore.Game.Tests;

public sealed class ResultTests : RhythmRun
{
    private static readonly TrackData Song = new() { id = "test", titleKey = "Song_Neon", notesCount = 100, bpm = 120 };

    private int Coins => Game.currencyController!.Coins;

    private int Shards => Game.currencyController!.Cash;

    /// <summary>Ends a song with these hits; answers coins, shards and training that it paid.</summary>
    private (int Coins, int Shards, int Training) Finish(int perfect, int good)
    {
        var idol = Roster.MyIdols[0];
        var before = (Coins, Shards, idol.trainingLevel);
        Manager.Play(Song, StartPopup?.SelectedCharacterData ?? Manager.CharacterData!);
        Manager.BeatController.ResetTrack();
        for (var i = 0; i < perfect; i++) Manager.InvokePerfectHit();
        for (var i = 0; i < good; i++) Manager.InvokeGoodHit();
        Zevra.PopUp!.CloseAll();
        Host.Run(0.5f);
        Manager.OpenResultsPopup();
        Host.Run(0.6f);
        return (Coins - before.Coins, Shards - before.Shards, idol.trainingLevel - before.trainingLevel);
    }

    [Theory]
    [InlineData(50, 40, "B", 70, 40)]
    [InlineData(40, 0, "E", 40, 15)]
    [InlineData(39, 1, "F", 0, 15)]
    [InlineData(20, 0, "F", 0, 0)]
    public void Grade_and_coins_follow_the_hits(int perfect, int good, string letter, int score, int coins)
    {
        Assert.Equal((coins, 0, 1), Finish(perfect, good));
        Assert.Equal((letter, score, 1), (Results.gradeText.Text, RecordOf(Song.id).score, RecordOf(Song.id).count));
        Assert.True(Roster.MyIdols[0].HasPlayed);
    }

    [Fact]
    public void A_full_clear_pays_shards_once_a_day()
    {
        Assert.Equal((40, 2, 1), Finish(0, 100));
        Assert.Equal((75, 0, 1), Finish(0, 100));
        Host.LocalNow = Host.LocalNow.Date.AddDays(1).AddMinutes(1);
        Assert.Equal((40, 2, 1), Finish(0, 100));
        Assert.Equal((50, 100, 100), (RecordOf(Song.id).score, RecordOf(Song.id).maxCombo, RecordOf(Song.id).recordNotes));
        Assert.Equal(3, Manager.MinigameUserSave.LoadProgress().SongDatas.Single(static s => s.id == "test").count);
    }

    [Fact]
    public void Shards_that_were_paid_while_the_clock_was_ahead_are_back_on_the_next_day()
    {
        var today = Host.LocalNow;
        Host.LocalNow = today.AddDays(30);
        Finish(0, 100);
        Host.LocalNow = today;
        Assert.False(RecordOf(Song.id).availableShard);
        Host.LocalNow = today.AddDays(1);
        Assert.True(RecordOf(Song.id).availableShard);
    }

    [Fact]
    public void A_tap_that_was_meant_for_a_note_does_not_close_the_result()
    {
        Finish(50, 40);
        for (var i = 0; i < 3; i++)
        {
            Host.Click(new System.Numerics.Vector2(90, 90));
            Host.Run(0.2f);
        }
        Assert.True(Results is { animating: false });
        Host.Run(1);
        Press(Results._acceptButton!);
        Assert.NotNull(StartPopup);
    }

    [Fact]
    public void A_worse_result_leaves_the_records_and_a_video_pays_again()
    {
        Finish(100, 0);
        Finish(35, 0);
        Assert.Equal((100, 100), (RecordOf(Song.id).score, RecordOf(Song.id).recordNotes));
        var before = Coins;
        Manager.InterstitialController.DoubleReward!();
        Host.Run(0.8f);
        Assert.Equal(before + 15, Coins);
        Assert.Null(Results);
        Assert.NotNull(StartPopup);
    }
}
