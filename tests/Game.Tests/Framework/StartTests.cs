using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class StartTests : IDisposable
{
    private readonly HeadlessHost host;
    private bool asksInGame;
    private StartScene start;

    public StartTests() => host = new(EncoreGame.Definition with
    {
        Declare = () =>
        {
            (ServiceSettings.Current.startScene, ServiceSettings.Current.asksConsent) = (start, start != StartScene.Start);
            EncoreGame.Definition.Declare();
            Assets.Load<BasicSetupData>(BasicSetupData.AssetPath).showPopupsInNextScene = asksInGame;
            Scenes.Define(new SceneDefinition("main", 1, () => [new SceneObject("Game") { Components = { new GameStart() } }]));
        },
    });

    /// <summary>A game that waits with its own start until everything is asked.</summary>
    private sealed class GameStart : Component
    {
        public bool IsOver { get; private set; }

        protected override void OnStart() => StartRoutine(Begin());

        private IEnumerator<Wait> Begin()
        {
            yield return StartRoutine(LoadSplashPopupsController.Instance.WaitToShowPopups());
            IsOver = true;
        }
    }

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData(3, "EU", true)]
    [InlineData(4, "WW", false)]
    [InlineData(-2.5, "EU", true)]
    [InlineData(-3, "WW", false)]
    [InlineData(5.5, "WW", false)]
    public void Players_near_europe_are_asked_about_their_data(double offset, string type, bool asked)
    {
        // A real machine's two clocks are read a moment apart.
        host.UtcOffset = TimeSpan.FromHours(offset) - TimeSpan.FromTicks(1);
        host.Start();
        host.Run(2);
        Assert.Equal(type, Preferences.GetText("UserType"));
        Assert.Equal(asked, Scenes.Find<GDPRPopUp>() is not null);
    }

    [Fact]
    public void A_new_player_answers_once_and_gets_into_the_game()
    {
        host.Start();
        host.Run(2);
        Scenes.Find<GDPRPopUp>()!.AcceptAndKill();
        host.Run(1.5f);
        Assert.NotNull(Scenes.Find("Crowd"));
        Assert.Null(Scenes.Find("Game"));
        var gate = Scenes.Find<AgeGateNumpad>()!;
        Assert.False(gate.okButton!.Interactable);
        // Only the last two digits count.
        host.Press(Key.D7);
        host.Press(Key.D2);
        // A click must not take the keyboard away.
        host.Click(gate.ageText!.Object);
        host.Press(Key.D1);
        Assert.Equal("21", gate.ageText.Text);
        gate.okButton.Click();
        host.Run(2);
        Assert.NotNull(Scenes.Find("Game"));
        Assert.Null(Scenes.Find("Splash"));
        Assert.Equal(21, Preferences.GetInt(CCPA.AgeKey));
        Assert.Equal(2, Preferences.GetInt("MySessions"));
        host.AssertNoErrors();
    }

    [Theory]
    [InlineData(StartScene.Logo)]
    [InlineData(StartScene.ShortLogo)]
    [InlineData(StartScene.Academy)]
    public void No_other_start_skips_a_question(StartScene choice)
    {
        start = choice;
        host.Start();
        Assert.True(host.RunUntil(static () => Scenes.Find<GDPRPopUp>()?.IsGDPROn() == true));
        host.Run(2);
        host.Click(Scenes.Find<GDPRPopUp>()!.Object.GetAllInChildren<Button>()[^1].Object);
        if (choice == StartScene.Academy)
        {
            Assert.True(host.RunUntil(static () => Scenes.Find<Encore.Game.ZiraReduvazo.AgeGate>() is { SliderHand.Active: true }));
            var gate = Scenes.Find<Encore.Game.ZiraReduvazo.AgeGate>()!;
            Assert.False(gate.okButton!.Active);
            host.Drag(host.MiddleOf(gate.ageSlider!.Object), host.ScreenSize);
            host.Run(1.1f);
            Assert.Equal(("65+", false, true), (gate.ageTxt!.Text, gate.SliderHand.Active, gate.okHand.Active));
            host.Click(gate.okButton);
        }
        else
        {
            Assert.True(host.RunUntil(static () => Scenes.Find<AgeGateNumpad>() is not null));
            host.Run(0.2f);
            foreach (var key in (Key[])[Key.D6, Key.D5, Key.Enter]) host.Press(key);
        }
        Assert.True(host.RunUntil(static () => Scenes.Find(nameof(ConsentForm)) is not null));
        host.Run(0.2f);
        Assert.Null(Scenes.Find("Game"));
        Assert.False(FirebaseManager.AnalyticsInitialized);
        host.Click(Scenes.Find(nameof(ConsentForm))!.GetAllInChildren<Button>()[^1].Object);
        host.Run(3);

        Assert.Equal(("main", 65, ConsentStatus.Obtained), (Scenes.Current.Name, Preferences.GetInt(CCPA.AgeKey), ConsentForm.Status));
        Assert.Null(Scenes.Find("Splash"));
        Assert.Equal(choice == StartScene.Logo, Preferences.Has(SplashSceneLoader.ageDesignationPref));
        Assert.True(FirebaseManager.AnalyticsInitialized);
        host.AssertNoErrors();
    }

    [Fact]
    public void A_logo_that_never_ends_holds_the_start_up_for_five_seconds()
    {
        start = StartScene.Logo;
        host.Start();
        host.Step();
        SplashSceneLoader.Instance!.Object.StopTweens();
        host.Run(SplashSceneLoader.LongestLogo - 0.5f);
        Assert.Null(Scenes.Find("Splash"));
        host.Run(1.5f);
        Assert.NotNull(Scenes.Find("Splash"));
    }

    [Fact]
    public void Who_comes_back_gets_into_the_game_without_waiting_for_the_logo()
    {
        Preferences.SetInt("HasShownGDPR", 1);
        Preferences.SetInt(CCPA.AgeKey, 21);
        Preferences.SetInt("MySessions", 4);
        Preferences.SetInt("TutorialFinished", 1);
        host.Start();
        host.Run(0.2f);
        Assert.NotNull(Scenes.Find("Game"));
    }

    [Theory]
    [InlineData("")]
    [InlineData(LoopbackServer.Dead)]
    public void Every_third_start_shows_a_poster_if_its_server_answers(string server)
    {
        Preferences.SetInt("HasShownGDPR", 1);
        Preferences.SetInt(CCPA.AgeKey, 12);
        Preferences.SetInt("MySessions", 3);
        Preferences.SetInt("TutorialFinished", 1);
        host.Start();
        ServiceSettings.Current.crossPromoServer = server;
        host.Run(2);
        if (server.Length == 0)
        {
            Assert.Null(Scenes.Find("Game"));
            host.Click(Scenes.Find<CrossPromoItem>()!.Object.Find("Card/Close")!);
            host.Run(0.6f);
        }
        Assert.NotNull(Scenes.Find("Game"));
    }

    [Fact]
    public void Questions_can_be_left_for_the_game_scene()
    {
        asksInGame = true;
        Preferences.SetInt(CCPA.AgeKey, 21);
        host.Start();
        host.Run(2);
        var game = Scenes.Find<GameStart>()!;
        Assert.False(game.IsOver);
        Scenes.Find<GDPRPopUp>()!.AcceptAndKill();
        host.Run(1);
        Assert.True(game.IsOver);
        Assert.Null(Scenes.Find("Splash"));
        Assert.Equal(2, Preferences.GetInt("MySessions"));
    }
}
