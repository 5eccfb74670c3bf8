/*
 * Builds a headless scene with one centred button and clicks at a given distance beside its
 * middle, to see how far ButtonResizer stretches the area that reacts.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class ButtonResizerTests
{
    [Theory]
    [InlineData(90, 1)]
    [InlineData(110, 0)]
    public void A_small_button_can_be_touched_beside_its_picture(float beside, int expected)
    {
        using var host = new HeadlessHost(new GameDefinition { Title = "Test", SaveFolder = "test", Code = typeof(EncoreGame).Assembly, Declare = () => { } });
        var clicks = 0;
        Scenes.Current.Add(new SceneObject("Events") { Components = { new PointerEvents() } });
        Scenes.Current.Add(new SceneObject("Screen")
        {
            Components = { new Canvas() },
            Children =
            {
                new SceneObject("Close")
                {
                    Layout = Place.Center(100, 50),
                    Components = { new Button { Clicked = () => clicks++ }, new ButtonResizer { scaleMutiplier = 2 } },
                },
            },
        });
        host.Step();
        // The button is 100 wide, so its own edge lies 50 from the middle; doubled it lies at 100,
        // which puts 90 inside and 110 outside.
        host.Click(host.ScreenSize / 2 + new Vector2(beside, 0));
        Assert.Equal(expected, clicks);
    }
}
