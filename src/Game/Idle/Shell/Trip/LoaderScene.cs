using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Where the trip from the academy leads: a bar on the colour of the cover, behind which the hall comes in.</summary>
internal static class LoaderScene
{
    public const string Name = "Incremental Concert";

    /// <summary>What flies to the counters is smaller than a drop, or the player would chase it.</summary>
    private const float FlyingSize = 44;

    public static IEnumerable<SceneObject> Declare()
    {
        foreach (var framework in ZevraObjects.Declare())
        {
            if (framework.Get<ParticleController>() is { } flights)
                flights.SpriteTemplate = flights.SpriteTemplate!.Variant("FlyingIcon", static icon => icon.At(Place.Center(FlyingSize, FlyingSize)));
            yield return framework;
        }
        yield return new SceneObject("Loader")
        {
            Children =
            {
                new SceneObject("Cover") { Layout = Place.Fill(), Components = { new Panel { Tint = Palette.Pink, CatchesPointer = true } } },
                Kit.Icon("concert", 220).At(Place.Center(220, 220, 0, 90)),
                Kit.Bar("sun").At(Place.Center(520, 40, 0, -70)).Part(out ProgressBar bar),
            },
            Components =
            {
                new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = IdleHud.CoverOrder + 1 },
                new ResetGame(),
                new ZTSplashScreenController { progressBar = bar },
            },
        };
    }
}
