using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The start picture: the logo over a full hall, four idols (five in a tall window) and the progress bar.</summary>
internal static class SplashScene
{
    public const string PicturePath = "Start/Picture";

    /// <summary>Has the picture painted and the save's catalogue made while the window opens.</summary>
    public static Task Prepare()
    {
        const float Size = 1.7f;
        var looks = from idol in CharacterTable.Current.Idols
                    where idol.Name is "Dante Morrowby" or "Vivienne Sorrel" or "Zuri Bellamont" or "Mimi Castellane"
                    select idol.Look;
        var parts = from look in looks
                    from part in FigureRig.Current.Parts
                    where part.View == FigureView.F && part.Pose != RigPose.Sit
                    select CharacterFiles.PictureOf(look.ItemFor(part.Zone), part)?.Path;
        var painting = Task.WhenAll(
            Pictures.Prepare(["art/ui/splash-hall", "art/ui/splash-crowd", "art/ui/logo"]),
            Pictures.Prepare(parts.OfType<string>().Distinct(), Size));
        // The first thing that everybody needs, and it goes through all tables of content.
        SaveManager.GetSaveFileDefinition();
        return painting;
    }

    public static IEnumerable<SceneObject> Declare()
    {
        var background = new SceneObject("Background")
        {
            Layout = Place.Fill(),
            Components = { new CanvasGroup().As(out var picture) },
            Children =
            {
                new SceneObject("Hall") { Layout = Place.Fill(), Components = { new Image { Picture = Art("hall"), Covers = true } } },
                new SceneObject("Picture") { Layout = Place.Fill() }.As(out var place),
                DeclareLogo().As(out var logo),
            },
        };
        var progress = SplashProgress.Declare(out var bar);
        var questions = new SceneObject("Questions") { Layout = Place.Fill() };
        var news = new SceneObject("News") { Layout = Place.Fill() };
        var end = new AnimationEnd();

        yield return new SceneObject("SplashCamera") { Tag = Camera.MainTag, Components = { new Camera() } }.As(out var camera);
        yield return new SceneObject("SplashEventSystem") { Components = { new PointerEvents() } }.As(out var events);
        yield return new SceneObject("Splash")
        {
            Components =
            {
                new Canvas { SortingOrder = 1000 },
                new AudioSource { Clip = Assets.Find<AudioClip>("audio/Loop_Splash"), Loop = true }.As(out var music),
                new SplashScreenController
                {
                    gameSplashImage = picture,
                    gameSplashBackground = place,
                    QXLogo = logo,
                    animationAudioSource = music,
                    progressBar = bar,
                    questions = questions,
                    fullscreenpopup = news,
                    animationEnd = end,
                    eventSystem = events,
                    camera = camera,
                },
            },
            Children =
            {
                background.With(progress),
                new SceneObject("Entrance") { Components = { end, new SplashEntrance { Logo = logo } } },
                questions,
                news,
            },
        };
    }

    public static SceneObject DeclareLogo() => new("Logo")
    {
        Components =
        {
            new Image { Picture = Pictures.Load("art/ui/logo") },
            new ByWindow { Wide = Place.Top(52, 1092, 671), Tall = Place.Top(150, 1040, 639) },
        },
    };

    /// <summary>Who fills the hall. The hall itself lies behind them from the start, as the window opens with it.</summary>
    public static SceneObject DeclarePicture() => new("SplashPicture")
    {
        Layout = Place.Fill(),
        Children =
        {
            Kit.LightRays(Color.Hex("#FFE3FF").WithAlpha(0.1f)).At(Place.Center(2800, 2800, y: 153)),
            Idol("Dante Morrowby", Place.BottomLeft(150, 208, 0, 0), null, 330, "Riro_Idle"),
            Idol("Vivienne Sorrel", Place.BottomRight(140, 208, 0, 0), Place.BottomLeft(171, 436, 0, 0), 340, "Riro_Idle"),
            Idol("Noel Ashgrave", null, Place.BottomRight(183, 436, 0, 0), 350, "Riro_Idle"),
            Idol("Zuri Bellamont", Place.BottomLeft(330, 122, 0, 0), Place.BottomLeft(323, 363, 0, 0), 348, "Riro_Laugthing"),
            Idol("Mimi Castellane", Place.BottomRight(320, 122, 0, 0), Place.BottomRight(308, 363, 0, 0), 348, "Riro_Talking", mirrored: true),
            Idol("Lulu Merrivane", null, Place.BottomLeft(534, 317, 0, 0), 373, "Riro_Laugthing"),
            // On a wide monitor more fans stand on both sides, where they hide each other without a seam.
            Crowd(-1811),
            Crowd(1867),
            Crowd(35, Place.Bottom(0, 1886, 248, 31)),
        },
    };

    private static SceneObject Crowd(float x, RectLayout? tall = null) =>
        new SceneObject("Crowd") { Components = { new Image { Picture = Art("crowd") } } }.At(Place.Bottom(0, 2130, 280, x), tall);

    private static Picture Art(string name) => Pictures.Load("art/ui/splash-" + name);

    private static SceneObject Idol(string name, RectLayout? wide, RectLayout? tall, float size, string clip, bool mirrored = false)
    {
        var figure = Guide.Declare(name, clip, size).At(wide, tall);
        if (mirrored) figure.Scale *= new Vector2(-1, 1);
        return figure;
    }
}
