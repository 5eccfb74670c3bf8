using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The ways into the game. The setting "startScene" chooses one; each of them asks the questions.</summary>
internal static class StartScenes
{
    /// <summary>The number of the start picture's scene while the logo is the first.</summary>
    private const int BehindLogo = 100;

    public static void Define(StartScene choice)
    {
        if (choice is StartScene.Logo or StartScene.ShortLogo)
        {
            Scenes.Define(new SceneDefinition("logo", 0, () => [Logo(isShort: choice == StartScene.ShortLogo)], SplashScene.Prepare));
            Scenes.Define(new SceneDefinition("splash", BehindLogo, SplashScene.Declare));
        }
        else Scenes.Define(new SceneDefinition("splash", 0, choice == StartScene.Academy ? Academy : SplashScene.Declare, SplashScene.Prepare));
    }

    private static SceneObject Logo(bool isShort)
    {
        var night = new Panel { Tint = Palette.Ink };
        var hall = Hall().With(SplashScene.DeclareLogo(), Bar(out var bar)).With(new CanvasGroup().As(out var picture)).Off();
        var loader = new SplashSceneLoader { colorScreen = night, gameSplashImage = isShort ? null : picture, progressBar = bar, sceneToLoad = BehindLogo };
        return new SceneObject("Maker")
        {
            Components = { new Canvas { SortingOrder = 2000 } },
            Children =
            {
                hall,
                new SceneObject("Night") { Layout = Place.Fill(), Components = { night } },
                Kit.Image(Pictures.Load("art/ui/maker-emblem"), 512, 512).Named("Emblem").With(loader, new LogoEntrance { Loader = loader }),
            },
        };
    }

    private static IEnumerable<SceneObject> Academy()
    {
        var consent = RegionScreen.Declare();
        var age = ZiraReduvazo.AgeGate.Declare();
        var hall = Hall().With(SplashScene.DeclarePicture(), SplashScene.DeclareLogo(), Bar(out var bar)).With(new CanvasGroup().As(out var picture));
        yield return new SceneObject("SplashEventSystem") { Components = { new PointerEvents() } }.As(out var events);
        yield return new SceneObject("Splash")
        {
            Components =
            {
                new Canvas { SortingOrder = 1000 },
                new AudioSource { Clip = Assets.Find<AudioClip>("audio/Loop_Splash"), Loop = true, Volume = Preferences.GetFloat("MUSIC", 1) }.As(out var music),
                new ZTSplashScreenController
                {
                    splashAudioSource = music,
                    progressBar = bar,
                    gameSplashImage = picture,
                    GDPR = consent.Get<GDPRPopUp>()!.panel,
                    ageGate = age,
                    eventSystem = events,
                },
            },
            Children = { hall, consent, age },
        };
        music.Play();
    }

    private static SceneObject Hall() => new("Hall") { Layout = Place.Fill(), Components = { new Image { Picture = Pictures.Load("art/ui/splash-hall"), Covers = true } } };

    private static SceneObject Bar(out Image fill) => Kit.Frame("bar-track",
        new SceneObject("Fill") { Layout = Place.Fill(), Components = { new Image { Picture = Kit.Piece("bar-fill-pink"), Fill = FillMode.FromLeft, FillAmount = 0 }.As(out fill) } })
        .At(Place.Bottom(64, 760, 40));

    /// <summary>The songbird springs in and nods.</summary>
    private sealed class LogoEntrance : Component
    {
        public required SplashSceneLoader Loader { get; init; }

        protected override void OnStart()
        {
            var isShort = Loader.gameSplashImage is null;
            if (!isShort) Loader.LoadGame();
            Object.Scale = new Vector2(0.5f);
            Object.ScaleTo(1, 0.5f, Easing.OutBack).Then(isShort ? Loader.LoadGame : Nod);
        }

        private void Nod() => Object.TurnTo(-10, 0.25f).Then(() => Object.TurnTo(0, 0.45f, Easing.OutBack).Then(Loader.CanLoadNextScene));
    }
}
