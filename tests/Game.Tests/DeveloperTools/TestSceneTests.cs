/*
 * Visits the developer test scenes and presses their buttons. The constructor enters the academy;
 * Enter then loads a scene directly by its title, while one test takes the way through the cheats
 * panel to check the road there and back. Words and Press come from ToolRun and refer to the popup
 * in front, or to the scene's page when none is open. The tests must therefore clear popups away
 * before they go on with the page.
 */
using Encore.Engine;
using Encore.Game.TestScenes;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

public sealed class TestSceneTests : ToolRun
{
    public TestSceneTests() => ScreenTable.EnterAcademy(Host);

    [Fact]
    public void The_panel_leads_to_a_test_scene_and_both_ways_back_find_the_academy_as_it_was()
    {
        ZTGameManager.CurrencyController.Coins = 4321;
        // Runs the round trip twice, leaving once by the button and once by the Escape key.
        foreach (var leave in (Action[])[() => Press("Back"), () => Host.Press(Key.Escape)])
        {
            ScreenTable.OpenSection<TestScenesUISection>(Host);
            Press("Ads");
            AwaitNewScene();
            // Inactive objects are searched as well, so the academy's display must be gone and not
            // merely hidden.
            Assert.Null(Scenes.Find<MainHudController>(includeInactive: true));
            leave();
            AwaitNewScene();
            Assert.Equal((4321, 2), (ZTGameManager.CurrencyController.Coins, ZTGameManager.UserIdolsManager.userIdolsGameObjects.Count));
        }
        Host.AssertNoErrors();
    }

    [Theory]
    [InlineData("Managers")]
    [InlineData("Languages")]
    [InlineData("Save")]
    [InlineData("Time")]
    public void Every_button_works_without_an_academy(string title)
    {
        Enter(title);
        // The buttons are collected once, before the first press, so none of them may leave the
        // scene or rebuild the page.
        foreach (var button in Front.GetInChildren<ScrollView>()!.Object.GetAllInChildren<Button>())
        {
            Press(button);
            Host.Run(2);
            // Whatever the button opened has to be closed before the next press: an interstitial
            // is closed, any other commercial is watched, and popups or a waiting input claim get
            // Escape.
            if (CommercialScreen.IsOnAir && button.Label!.Shown == "Interstitial") Host.CloseInterstitial();
            else if (CommercialScreen.IsOnAir) Host.WatchCommercial();
            else if (Zevra.PopUp!.IsAnyPopupOpen() || Scenes.Find<InputClaim>() is not null) Host.Press(Key.Escape);
            Host.Run(1);
            // The label is compared with itself only so that a failure message names the button.
            Assert.Equal((button.Label!.Shown, "test " + title, false), (button.Label.Shown, Scenes.Current.Name, Zevra.PopUp!.IsAnyPopupOpen()));
        }
        Host.AssertNoErrors();
    }

    [Fact]
    public void The_ads_tell_how_they_ended()
    {
        Enter("Ads");
        Press("Rewarded video");
        Host.WatchCommercial();
        Assert.Contains("Video Reward: True", Words);
        Press("Interstitial");
        Host.CloseInterstitial();
        Assert.Contains("Interstitial Loaded!\nInterstitial Reward!\nInterstitial Closed!", Words);
    }

    [Theory]
    [InlineData("Play music", "Stop music", "Loop_MainTheme_Test")]
    [InlineData("Adaptive one", "Adaptive two", "Adaptive01")]
    [InlineData("Adaptive two", "Stop music", "Adaptive02")]
    public void Music_ends_or_is_taken_over(string start, string end, string music)
    {
        Enter("Managers");
        Press(start);
        Assert.True(IsHeard());
        Press(end);
        // Leaves time for the music to stop before it is checked; in the second case it is other
        // music that takes over.
        Host.Run(3);
        Assert.False(IsHeard());

        // A missing audio source and one that is not playing both count as silence.
        bool IsHeard() => Zevra.AudioManager!.GetAudioSourceOfAudioPlayingByName(music) is { IsPlaying: true };
    }

    [Fact]
    public void Popups_pile_up_and_go_together()
    {
        Enter("Managers");
        // Press looks only at the popup in front, so "Yes" and "OK" are found on the popup that
        // the press before them opened.
        foreach (var text in (string[])["Confirmation", "Yes", "OK"]) Press(text);
        Assert.Equal(3, Zevra.PopUp!.NavigationStackCount);
        Press("Buuu");
        Assert.Contains("Modal on Open", Words);
    }

    [Fact]
    public void Every_button_for_a_language_changes_to_it()
    {
        Enter("Languages");
        foreach (var (name, code) in ((string, string)[])[
            ("Russian", "ru"), ("Japanese", "ja"), ("Spanish", "es"), ("English", "en"), ("Chinese (Simplified)", "zh-Hans"), ("Chinese (Traditional)", "zh-Hant"),
            ("German", "de"), ("French", "fr"), ("Malay", "ms"), ("Portuguese", "pt"), ("Korean", "ko")])
        {
            Press(name);
            // The name is the assertion's message, so a failure tells which language did not
            // change.
            Assert.True(Localization.Instance.IsSelected(code), name);
        }
    }

    [Fact]
    public void The_save_is_written_heard_and_reset()
    {
        Enter("Save");
        Press("One more day");
        Assert.Contains("Remaking File", Words);
        Assert.Contains("Days: 1", Words);
        // The 0 key resets the save: the day just added is gone and the name is "Mika".
        Host.Press(Key.D0);
        Assert.Equal(("Mika", 0), (TestSaveManager.Name.Value, TestSaveManager.Days.Value));
    }

    [Fact]
    public void A_timer_that_ran_out_elsewhere_is_up_at_the_next_visit()
    {
        Enter("Time");
        Press("Timer of 5 s");
        // The timer of 5 seconds runs out while its own scene is not loaded, so the end must be
        // noticed on the return, which also removes the stored preference.
        Enter("Ads");
        Host.Run(6);
        Enter("Time");
        Assert.Contains("Time Up", Words);
        Assert.False(Preferences.Has(TimeTest.prefKey));
    }

    [Fact]
    public void The_keyboard_types_into_the_field_and_the_world_zooms()
    {
        Enter("Touch");
        Press("Zoom in");
        Press("Keyboard");
        var keyboard = Scenes.Find<VirtualKeyBoard>()!;
        // The character goes in through the keyboard component, and the page's own field must hold
        // it once the keyboard is hidden.
        keyboard.AddCharToInput('q');
        keyboard.HideKeyBoard();
        Assert.Equal(("q", 4), (Front.GetInChildren<TextField>()!.Text, Camera.Main!.OrthographicSize));
    }

    /// <summary>
    /// Single throws if no scene or more than one has the title. Returns once the new scene is in
    /// place.
    /// </summary>
    private void Enter(string title)
    {
        TestScene.All.Single(scene => scene.Title == title).Enter();
        AwaitNewScene();
    }
}
