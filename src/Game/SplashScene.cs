using Encore.Engine;

namespace Encore.Game;

/// <summary>The first thing to be seen: the logo in front of a concert hall.</summary>
internal static class SplashScene
{
    public static IEnumerable<SceneObject> Declare() => [];
}
