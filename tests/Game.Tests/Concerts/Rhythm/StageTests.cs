using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>What the stage makes of hits.</summary>
public sealed class StageTests : RhythmRun
{
    [Fact]
    public void The_combo_grows_in_steps_and_a_miss_takes_all_but_the_progress()
    {
        Begin();
        var (combo, idol) = (Scenes.Find<ComboController>()!, Manager.character);
        foreach (var (hits, number, scale, rate) in ((int, string, float, float)[])[(3, "0", 1, 0), (4, "4", 1, 0), (12, "12", 1.1f, 2), (29, "29", 1.2f, 3), (30, "30", 1.3f, 4), (40, "40", 1.4f, 5)])
        {
            while (Manager.ComboCount < hits) Manager.InvokePerfectHit();
            Assert.Equal((number, scale, rate), (combo.text.Text, combo.canvas.Scale.X, combo.particles.RateScale));
        }
        var color = combo.text.Tint;
        Host.Run(0.2f);
        Assert.NotEqual(color, combo.text.Tint);
        Assert.Equal("happy", idol.figure.Mood);

        Manager.InvokeMissHit();
        Host.Run(0.2f);
        Assert.Equal((Color.White, 1, 0, "embarrassed"), (combo.text.Tint, combo.canvas.Scale.X, combo.particles.RateScale, idol.figure.Mood));
        Assert.Equal(40f / Manager.TrackData!.notesCount, Manager.progressController.fillImage.Value, 0.001f);
    }

    [Fact]
    public void After_a_miss_the_combo_shows_where_it_showed_before()
    {
        Begin();
        var height = Height();
        Manager.InvokeMissHit();
        Host.Run(0.5f);
        Assert.Equal(height, Height(), 0.01f);

        float Height()
        {
            for (var i = 0; i < 4; i++) Manager.InvokePerfectHit();
            Host.Run(0.3f);
            return Scenes.Find<ComboController>()!.text.Object.WorldPosition.Y;
        }
    }

    [Fact]
    public void A_combo_that_lasts_to_the_end_of_its_song_does_not_fall_to_0_before_the_player_s_eyes()
    {
        Begin();
        while (Manager.ComboCount < 9) Manager.InvokePerfectHit();
        Host.Run(0.3f);
        Manager.OpenResultsPopup();
        for (var i = 0; i < 3; i++)
        {
            Host.Step();
            Assert.Equal("Hidden", Scenes.Find<ComboController>()!.animator.Current.Name);
        }
    }

    [Fact]
    public void Three_quick_pats_bring_the_bunny_who_plays_in_the_idol_s_name()
    {
        var (popup, pia) = (StartPopup, StartPopup.SelectedCharacterData!);
        Pat(pause: 0.6f);
        Assert.Same(pia, popup.SelectedCharacterData);
        Host.Run(1.1f);
        Pat(pause: 0.2f);
        Begin();
        Assert.Equal((pia.Id, popup.easterEggCharacterData), (Manager.CharacterData!.Id, Manager.CharacterData));
        Assert.Equal((false, true), (Manager.character.figure.Object.Active, Manager.character.spriteRenderer.Object.Active));

        void Pat(float pause)
        {
            for (var i = 0; i < 3; i++)
            {
                Host.Click(popup.selectedCharacterPortrait.Object);
                Host.Run(pause);
            }
        }
    }

    [Fact]
    public void The_first_visit_s_help_does_not_open_over_a_song()
    {
        Zevra.PopUp!.CloseAll();
        Host.Run(0.5f);
        Manager.MinigameUserSave.FirstTime = true;
        Manager.OpenStartPopup();
        Host.Run(0.45f);
        Press(StartPopup._acceptButton!);
        Assert.NotNull(Manager.TrackData);
        Assert.Equal((false, true), (Zevra.PopUp.IsAnyPopupOpen(), Manager.MinigameUserSave.FirstTime));
    }
}
