/*
 * Checks the three reveals for something that rises: the fame star, an idol's level and an idol's
 * evolution. Each test gives the reveal its new value and an end callback, then moves the clock
 * and reads texts, star and container at chosen moments. The fame star ends by itself or sooner by
 * taps, the idol's level ends here when its talk is over, and evolution waits for its button.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class RiseRevealTests : RevealRun
{
    [Fact]
    public void A_new_fame_level_sends_its_star_to_the_counters()
    {
        var place = new SceneObject("Fame") { Layout = Place.TopLeft(18, 0, 128, 128) };
        Scenes.Current.Add(new SceneObject("Counters") { Components = { new Canvas() }, Children = { place } });
        Game.mainHudController!.fameUI = new FameUI { starGameObject = place };
        AddToScene(Game.mainHudController.fameUI);
        var reveal = Game.BFDmanager!.BFD_LevelUp!;
        reveal.SetLevelUp(5);
        reveal.SetEndAction(End);
        Host.Run(1.5f);
        var middle = place.ToWorld(place.LocalRect.Center);
        // SetLevelUp gets the new level, 5, and the text starts one below it. It changes to 5
        // during the next second.
        Assert.Equal("<wiggle>4<wiggle>", reveal.textLv.Text);
        // Too early: there is something to see.
        reveal.Close();
        Host.Run(1);
        Assert.Equal("<wiggle>5<wiggle>", reveal.textLv.Text);

        Host.Run(3);
        Assert.Equal(0.35f, reveal.star.Scale.X);
        // The star has to land within one unit of the middle of the counter's star, measured in
        // world space because the two have different parents.
        Assert.InRange(Vector2.Distance(middle, reveal.star.ToWorld(reveal.star.LocalRect.Center)), 0, 1);
        Host.Run(1.1f);
        Assert.Equal((1, false), (Ended, reveal.container.Active));
        // One more second proves that the end callback runs once and isn't repeated.
        Host.Run(1);
        Assert.Equal(1, Ended);
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_tap_sends_the_star_on_its_way_and_its_landing_ends_the_reveal()
    {
        var reveal = Game.BFDmanager!.BFD_LevelUp!;
        reveal.SetLevelUp(5);
        reveal.SetEndAction(End);
        Host.Run(1.5f);
        Host.Click(Host.ScreenSize / 2);
        Host.Run(1.2f);
        Assert.Equal(0, reveal.star.Angle);
        // The first tap hasn't ended anything. With the second the reveal is over by 1.5 + 1.2 +
        // 1.4 + 1 = 5.1 seconds, where the untapped one above takes more than 5.5.
        Host.Click(Host.ScreenSize / 2);
        Host.Run(1.4f);
        Assert.Equal((0.35f, 0), (reveal.star.Scale.X, Ended));
        Host.Run(1);
        Assert.Equal(1, Ended);
    }

    [Fact]
    public void An_idol_that_rises_shows_what_it_earns_now_and_says_something()
    {
        var talk = new ZevraFlowchart();
        var caller = new RequestEndCaller();
        AddToScene(talk, caller);
        var says = 0;
        // The block is found by its name, so the spelling here must stay the same as the one the
        // game asks for.
        talk.AddBlock("ComplateRequest", new Speech(() => says++));
        Roster.dialogueActivity = new NActivityController { interactionController = new NInteractionController { flowchart = talk } };
        AddToScene(Roster.dialogueActivity, Roster.dialogueActivity.interactionController);

        var reveal = Game.BFDmanager!.BFD_Riro_LevelUp!;
        var before = Lulu.GetCoins();
        reveal.SetLevelUp(Lulu);
        reveal.onEndBFD = End;
        // Raised only after SetLevelUp: the reveal must keep the old coins from that call, but
        // read the new coins and the level later, when it shows them.
        Lulu.level = 9;
        Assert.Equal(($"{before}", ""), (reveal.coinsPrev.Text, reveal.coinsNew.Text));
        Host.Run(3.1f);
        Assert.Equal(($"{before}", $"<goldshine>{Lulu.GetCoins()}<goldshine>", "9"), (reveal.coinsPrev.Text, reveal.coinsNew.Text, reveal.textLv.Text));

        reveal.OpenDialog();
        // The second call must not start the talk again; says stays at 1.
        reveal.OpenDialog();
        Host.Run(0.5f);
        Assert.Equal((1, 0), (says, Ended));
        caller.ExecuteCallback();
        Host.Run(0.8f);
        // The end callback comes before the container goes, so whatever follows can start while
        // the reveal is still fading.
        Assert.Equal((1, true), (Ended, reveal.container.Active));
        Host.Run(0.5f);
        Assert.False(reveal.container.Active);
    }

    [Fact]
    public void Evolution_lights_a_star_for_each_step_and_waits_for_the_player()
    {
        var reveal = Game.BFDmanager!.BFD_RiroEnvolve!;
        Lulu.evolutionLevel = 0;
        reveal.SetEvolve(Lulu);
        reveal.onEndBFD = End;
        Host.Run(4);
        // Two stars are in use for this idol, and the first child of a star is its light. The step
        // from 0 lights the first and leaves the second dark.
        Assert.Equal([true, false], reveal.starsLv.Where(static star => star.Active).Select(static star => star.Children[0].Active));
        Host.Run(20);
        Assert.Equal((0, true), (Ended, reveal.container.Active));
        Host.Click(reveal.container.Find("Button")!);
        Host.Run(1.1f);
        Assert.Equal((1, false), (Ended, reveal.container.Active));
    }

    private sealed class Speech(Action said) : Command
    {
        protected override void OnEnter()
        {
            // Counts the speech and then lets the flowchart go on; without Continue the block
            // would stay at this command.
            said();
            Continue();
        }
    }
}
