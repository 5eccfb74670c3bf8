/*
 * Shows each sample screen of the kit in a wide and an upright window, draws it once and checks
 * that nothing was logged and that the card keeps clear of the window's edges. Pages supplies the
 * six cases, and the test starts a small game of its own for each, with that screen as its only
 * scene.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class KitTests
{
    public static TheoryData<string, int, int> Pages()
    {
        var data = new TheoryData<string, int, int>();
        foreach (var page in (string[])["settings", "store", "pieces"])
        {
            data.Add(page, 1920, 1080);
            data.Add(page, 1080, 1920);
        }
        return data;
    }

    [Theory]
    [MemberData(nameof(Pages))]
    public void Every_piece_shows_and_stays_inside_the_window(string page, int width, int height)
    {
        // The scene is defined when the game declares itself, so the page has to be chosen inside
        // Declare. Any name but "settings" and "store" gives the sheet of pieces.
        using var host = new HeadlessHost(new GameDefinition
        {
            Title = "Test",
            SaveFolder = "test",
            Declare = () => Scenes.Define(new SceneDefinition("kit", 0, page switch
            {
                "settings" => KitPage.Settings,
                "store" => KitPage.Store,
                _ => KitPage.Pieces,
            })),
        })
        { ScreenSize = new Vector2(width, height) };
        host.Start();
        host.Capture();
        // Any entry at all fails the test, not only an error.
        Assert.Empty(host.Entries);
        // A page without an object called Card has no margins to check and ends here.
        if (Scenes.Find("Card") is not { } card) return;
        // The card's own rectangle is carried into window coordinates, with y growing upwards. It
        // must keep 40 from the left, right and bottom, and 176 from the top.
        var place = card.LocalRect.Transform(card.WorldMatrix);
        Assert.True(place is { Left: >= 40, Bottom: >= 40 } && place.Right <= width - 40 && place.Top <= height - 176);
    }
}
