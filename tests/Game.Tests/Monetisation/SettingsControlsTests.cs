using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class SettingsControlsTests : IDisposable
{
    private readonly Computer home = new();

    private static SceneObject Page => Zevra.PopUp!.Top!.Object;

    private static AudioSliderControl Music => Page.GetInChildren<AudioSliderControl>()!;

    public void Dispose() => home.Dispose();

    [Fact]
    public void The_volume_follows_the_knob_is_stored_when_it_is_let_go_and_comes_back_with_the_next_start()
    {
        var host = home.Start();
        home.Open("SettingsPopup");
        host.MovePointer(Music.Object);
        host.PressPointer();
        host.Run(0.1f);
        Assert.Equal(-40, Zevra.AudioManager!.GetVolumeForTrack(ACollectionGroup.MUSIC), 1f);
        Assert.Equal(1, Preferences.GetFloat("MUSIC"));
        host.ReleasePointer();
        host.Step();

        host = home.Start();
        Assert.Equal(-40, Zevra.AudioManager!.GetVolumeForTrack(ACollectionGroup.MUSIC), 1f);
        home.Open("SettingsPopup");
        Assert.Equal("50%", Music.percent!.Text);
        host.Drag(host.MiddleOf(Music.Object), new(0, 0));
        Assert.Same(Music.offSprite, Music.statusImage!.Picture);
    }

    [Fact]
    public void Reminders_stay_switched_off()
    {
        var host = home.Start();
        home.Open("SettingsPopup");
        host.Click(Page.GetInChildren<Toggle>()!.Object);

        home.Start();
        home.Open("SettingsPopup");
        Assert.Equal((0, false), (Preferences.GetInt("NotifcationsRegistered", 1), Page.GetInChildren<Toggle>()!.On));
    }

    [Theory]
    [InlineData(30, typeof(RateUsPopup))]
    [InlineData(12, typeof(WarningExitPopup))]
    public void The_rate_button_asks_a_child_first(int age, System.Type opened)
    {
        var host = home.Start(age);
        home.Open("SettingsPopup");
        Assert.DoesNotContain("Rate", Computer.Words);
        ServiceSettings.Current.rateAddress = "https://example.org/rate";
        home.Open("SettingsPopup");
        host.Click(Page.FindDeep("Rate")!);
        host.Run(1);
        Assert.IsType(opened, Zevra.PopUp!.Top);
    }

    [Fact]
    public void A_rate_prompt_that_is_due_opens_by_itself_although_another_scene_came_before_the_academy()
    {
        home.Start(inAcademy: true, prepare: static () =>
        {
            ServiceSettings.Current.rateAddress = "https://example.org/rate";
            Preferences.SetText("RateManager_PromptLastShown", "01/01/2020 00:00:00");
        });
        Assert.True(home.Host.RunUntil(() =>
        {
            // The gifts of the start come first.
            if (Zevra.PopUp!.Top is not (null or RateUsPopup)) home.Host.Press(Key.Escape);
            return Zevra.PopUp.Top is RateUsPopup;
        }));
    }

    [Fact]
    public void Who_counts_no_play_is_asked_no_more_and_gets_the_offers_back_at_once()
    {
        home.Start(inAcademy: true);
        Switch();
        Assert.False(Page.FindDeep("UsRights")!.Active);

        home.Start(inAcademy: true);
        Assert.False(MonetisationStart.Offerwall!.IsOpenToPlayer);
        Switch();
        Assert.Equal((true, true), (MonetisationStart.Offerwall.IsOpenToPlayer, Page.FindDeep("UsRights")!.Active));

        void Switch()
        {
            home.Open(PrivacyScreen.Name);
            home.Host.Click(Page.GetInChildren<Toggle>()!.Object);
            home.Host.Run(0.5f);
        }
    }

    [Fact]
    public void The_link_for_the_United_States_opts_out_and_closes_the_game()
    {
        var host = home.Start();
        home.Open(PrivacyScreen.Name);
        host.Click(Page.FindDeep("UsRights")!);
        host.Run(1);
        home.Press("Opt out");
        host.Press(Key.Escape);
        host.Run(1);
        Assert.True(host.HasQuit);

        home.Start();
        home.Open(PrivacyScreen.Name);
        Assert.True(CCPA.isCCPA());
        Assert.False(Page.FindDeep("UsRights")!.Active);
    }
}
