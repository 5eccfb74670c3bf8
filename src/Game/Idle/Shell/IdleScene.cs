using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The hall: its camera, its managers and its HUD. <see cref="LoaderScene"/> brings it in, and the stage loop puts the venue into it.</summary>
internal static partial class IdleScene
{
    public const string Name = "Concert Hall";
    public const int Index = 9;

    public static IEnumerable<SceneObject> Declare()
    {
        var game = new ZTGameManager { particlesManager = HallEffects.MakeManager() };
        var hud = IdleHud.Declare(game);
        var stage = StageManagers(game);
        var money = MoneyManagers(game);
        var cards = CardsManagers(game);
        // The registry comes first: the others ask it when they are created.
        return
        [
            new SceneObject("Hall") { Components = { game } },
            new SceneObject("Camera") { Tag = Camera.MainTag, Position = new(0, 0, -10), Components = { new Camera(), new HallView() } },
            stage, money, cards, hud, HallLesson.Declare(game),
        ];
    }

    private static SceneObject StageManagers(ZTGameManager game) => new("Stage")
    {
        Children =
        {
            new SceneObject("Effects") { Components = { game.particlesManager! } },
            new SceneObject("Venue").As(out var venue),
            new SceneObject("Fans").As(out var fans),
            SwipeTrail.Declare(),
        },
        Components =
        {
            (game.requestDatabase = new()),
            (game.transitionController = new()),
            (game.sessionManager = new()),
            (game.concertManager = new() { ConcertsParent = venue, FansParent = fans, timer = game.mainHudController!.Clock }),
        },
    };
}
