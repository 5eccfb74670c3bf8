/*
 * Places a HUD button above a one-line conversation and counts its presses: while the talk runs a
 * tap on that spot must reach the talk, and once it is over, the button.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class DialogueInAcademyTests : AcademyRun
{
    /// <summary>Counters lie above everything else; unseen, they must not take the taps that lead a conversation on.</summary>
    [Fact]
    public void The_hud_leaves_the_screen_to_a_conversation_and_comes_back()
    {
        var pressed = 0;
        var counter = new SceneObject("Counter")
        {
            Layout = Place.Top(0, 600, 200),
            Components = { new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = 150 }, new Button { Clicked = () => pressed++ } },
        };
        var container = new SceneObject("Container") { Layout = Place.Fill(), Children = { counter } };
        Scenes.Current.Add(new SceneObject("Hud") { Components = { new Canvas() }, Children = { container } });
        Game.mainHudController = new MainHudController { container = container };
        var talk = new ZevraFlowchart();
        AddToScene(talk);
        talk.AddBlock("Init", new ZevraSay { storyText = "Hi" });
        talk.ExecuteBlock("Init");
        Host.Run(0.5f);
        Host.Click(counter);
        // The same tap has to end the only line, and the second that follows gives the HUD time to
        // return.
        Host.Run(1);
        Assert.Equal((0, false), (pressed, talk.HasExecutingBlocks()));
        Host.Click(counter);
        // The container was built without a CanvasGroup, so one must have been added on the way
        // and brought back to full alpha.
        Assert.Equal((1, 1f), (pressed, container.Get<CanvasGroup>()!.Alpha));
    }
}
