/*
 * Builds the cheat panel's page with one plate for each entry of TestScene.All, so a scene added
 * there gets its door here with no further change.
 */
using Encore.Engine;

namespace Encore.Game.TestScenes;

/// <summary>The panel's doors to the test scenes.</summary>
public sealed class TestScenesUISection : CheatsUISection
{
    internal static SceneObject Declare()
    {
        var doors = Kit.Grid(new(520, 120), 12).Wide();
        foreach (var scene in TestScene.All)
        {
            doors.With(ToolKit.Plate(
                Kit.Icon(scene.Icon).At(Place.Left(24, 72, 72, 3)),
                Kit.Text(scene.Title, TextStyles.Heading).At(Place.TopStrip(14, 48, 116, 20)),
                Kit.Text(scene.About, TextStyles.Quiet).At(Place.TopStrip(60, 38, 116, 20))).Part(out Button door));
            // Set after the plate is built, because Plate makes its button without an action.
            door.Clicked = scene.Enter;
        }
        return Kit.Inset(Kit.Scroll(doors)).Named("TestScenes").With(new TestScenesUISection { name = "Test scenes" });
    }
}
