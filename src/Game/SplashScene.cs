using Encore.Engine;

namespace Encore.Game;

/// <summary>The first thing to be seen: the logo in front of a concert hall.</summary>
internal static class SplashScene
{
    public static IEnumerable<SceneObject> Declare() =>
    [
        new("Camera") { Tag = Camera.MainTag, Components = { new Camera { OrthographicSize = 5.4f } } },
        new("Hall") { Components = { new SpriteRenderer { Picture = Pictures.Load("art/ui/splash") } } },
    ];
}
