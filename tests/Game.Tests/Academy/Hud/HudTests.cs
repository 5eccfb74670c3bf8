using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class HudTests : AcademyRun
{
    private readonly MainHudController hud;

    public HudTests()
    {
        Game.sessionManager = new SessionManager();
        Game.worldInputManager = new WorldInputManager();
        Scenes.Current.Add(AcademyHud.Declare(out hud));
        Game.mainHudController = hud;
        Host.Run(0.5f);
    }

    private void CloseTop()
    {
        Zevra.PopUp!.PopNavigationItem();
        Host.Run(0.5f);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_extra_options_fold_at_the_back_key_and_when_one_of_them_opens(bool opensHelp)
    {
        var dock = hud.BottomLayoutController;
        Host.Click(dock.ExtraOptions.Object);
        Host.Run(0.5f);

        if (opensHelp) Host.Click(dock.extraOptionsPanel!.FindDeep("Hud_Help")!);
        else Host.Press(Key.Escape);
        Host.Run(0.5f);

        Assert.Equal((false, opensHelp), (dock.extraOptionsPanel!.Active, Zevra.PopUp!.IsAnyPopupOpen()));
    }

    [Fact]
    public void The_extra_options_fold_when_the_player_turns_to_the_world()
    {
        var dock = hud.BottomLayoutController;
        Host.Click(dock.ExtraOptions.Object);
        Host.Run(0.5f);
        Host.Click(Host.MiddleOf(hud.Object));
        Host.Run(0.5f);
        Assert.False(dock.extraOptionsPanel!.Active);
    }

    [Fact]
    public void The_docks_help_begins_anew_whatever_help_was_read_last()
    {
        var other = hud.CallModalPopupWithName<Information_Popup>("Info_Popup")!;
        other.ShowInformation("LoveUpInfo");
        other.SetStep(1);
        Host.Run(0.5f);
        CloseTop();

        hud.OpenInfoPopup();

        var help = Scenes.Find<Information_Popup>()!;
        Assert.Equal(("CareInfo", 0), (help.currentData!.Name, help.currentStep));
    }

    [Fact]
    public void Every_currency_has_a_place_to_fly_to()
    {
        foreach (var currency in Enum.GetValues<CurrencyController.CurrencyType>())
        {
            Game.currencyController!.AddTo(currency, 1, hud.TopLayoutController.Options.Object, "WorldUI");
            Host.Run(0.1f);
            Assert.Single(Scenes.FindAll<CurvedAnimation>());
            Host.Run(3);
        }
    }

    [Fact]
    public void The_hud_rests_until_the_last_popup_has_closed()
    {
        Host.Click(hud.TopLayoutController.Options.Object);
        Host.Run(0.5f);
        Assert.True(Zevra.PopUp!.IsAnyPopupOpen());
        Assert.False(hud.canvasGroup!.Interactable);
        hud.OpenInfoPopup();
        Host.Run(0.5f);
        CloseTop();
        Assert.False(hud.canvasGroup.Interactable);

        Host.Click(Scenes.Find<SettingsPopup>()!.Object.FindDeep("Close")!);
        Host.Run(0.5f);
        Assert.False(Zevra.PopUp.IsAnyPopupOpen());
        Assert.True(hud.canvasGroup.Interactable);
    }

    [Fact]
    public void Minors_are_asked_before_a_letter_takes_them_out_of_the_game()
    {
        Preferences.SetInt(CCPA.AgeKey, 9);
        Host.Click(hud.TopLayoutController.Options.Object);
        Host.Run(0.5f);
        ServiceSettings.Current.supportAddressForMinors = "parents@example.org";
        SettingsPopup.WriteToUs();
        Host.Run(0.5f);
        Scenes.Find<ContactHelp>()!.SendEmail();
        Host.Run(0.5f);
        Assert.Empty(Host.OpenedUrls);
        Host.Click(Scenes.Find<OutAppMessage>()!.acceptButton.Object);
        Assert.StartsWith("mailto:parents@example.org?", Assert.Single(Host.OpenedUrls), StringComparison.Ordinal);
    }

    [Fact]
    public void A_door_with_nothing_behind_it_blocks_nothing()
    {
        Assert.Null(hud.CallModalPopupWithName("Nowhere"));
        Assert.True(hud.canvasGroup!.Interactable);
    }

    [Fact]
    public void Extra_options_unfold_and_fold_with_the_same_button()
    {
        var button = hud.BottomLayoutController.ExtraOptions.Object;
        var panel = hud.BottomLayoutController.extraOptionsPanel!;
        Host.Click(button);
        Assert.True(panel.Active);
        Host.Run(0.5f);
        Host.Click(button);
        Host.Click(button);
        Assert.True(hud.BottomLayoutController.isClosing);
        Host.Run(0.5f);
        Assert.False(panel.Active);
        Host.Click(button);
        Host.Run(0.5f);
        Assert.True(panel.Active);
    }

    [Fact]
    public void The_map_calls_when_an_idol_elsewhere_has_finished()
    {
        var here = Own("Pia");
        var away = Own("Honey");
        here.vizevazID = Home.id;
        away.vizevazID = Harbour.id;
        here.SetDateBussy(NTimeManager.CurrentTime.AddSeconds(5));
        away.SetDateBussy(NTimeManager.CurrentTime.AddSeconds(5));
        var map = hud.TopLayoutController.Location;
        Host.Run(4);
        Assert.False(map.alert!.Active);
        Host.Run(3);
        Assert.True(map.alert.Active);
        Assert.Equal([away], Scenes.Find<AlertAcademiesButton>()!.IdolsReady);
        Host.Click(map.Object);
        Assert.False(map.alert.Active);
    }

    [Fact]
    public void The_cover_closes_and_opens_and_touches_nothing_through()
    {
        var ended = 0;
        hud.Transition.OnTransitionEnd += () => ended++;
        hud.OpenTransition();
        Host.Run(0.1f);
        Host.Click(hud.TopLayoutController.Options.Object);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
        hud.DoTransition(true);
        Assert.True(hud.Transition.IsTransitioning);
        Host.Run(1);
        Assert.Equal(1, ended);
        Assert.False(hud.Transition.IsTransitioning);
        Host.Click(hud.TopLayoutController.Options.Object);
        Assert.True(Zevra.PopUp.IsAnyPopupOpen());
    }
}
