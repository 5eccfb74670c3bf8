using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Where the trip from the academy leads: a bar on the colour of the cover, behind which the hall comes in.</summary>
internal static class LoaderScene
{
    public const string Name = "Incremental Concert";

    public static IEnumerable<SceneObject> Declare()
    {
        foreach (var framework in ZevraObjects.Declare()) yield return framework;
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
