using Encore.Engine;

namespace Encore.Game;

/// <summary>What both tap concerts consist of. The academy's managers come along, its HUD stays hidden.</summary>
internal static class ShowStage
{
    /// <param name="game">Has what only this concert has; the rest is set here.</param>
    /// <param name="picture">"show_garden" or "show_club".</param>
    /// <param name="abilities">How high the names of abilities appear.</param>
    /// <param name="hint">What to tap.</param>
    /// <param name="tappers">The area of the balloons; see <see cref="ShowHud.Tappers"/>.</param>
    /// <param name="hud">The concert's own pieces of the interface.</param>
    /// <param name="world">Its own things on the stage.</param>
    /// <param name="over">Lies on the pictures, under the people.</param>
    public static IEnumerable<SceneObject> Declare(
        ConcertGame game, string picture, ShowPlaces art, float abilities, string hint, (bool UnderBar, float Left) tappers, SceneObject[] hud, SceneObject[] world, params SceneObject[] over)
    {
        game.concertPosition = ShowScenery.Places(art);
        game.visualParent = game.concertPosition.Object;
        game.abilitiesManager = AbilityScreen.Declare(art.Idols.Length, abilities, out var banner);
        return
        [
            .. ZevraObjects.Declare(), ShowScenery.Camera(), ShowScenery.Backdrop(picture, art, over),
            game.visualParent, game.abilitiesManager.Object, .. world,
            new SceneObject("ShowHud").With(new Canvas()).With(hud).With(
                ShowHud.Back().Part(out game.back),
                ShowHud.Countdown(out game.timer),
                ShowHud.Tappers(tappers.UnderBar, tappers.Left, out game.managerTapper),
                ShowHud.Hint(hint).As(out game.hint),
                banner,
                EndConcertScreen.Declare().Part(out game.EndPopup)),
            new SceneObject("Game").With(game),
        ];
    }
}
