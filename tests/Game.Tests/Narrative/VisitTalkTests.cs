/*
 * Plays conversations through clicks on screen positions, with the main scene loaded and simulated
 * time run in short frames. Meet sets the clock, loads the scene, calls in one visitor by id and
 * centres the camera on it; TalkTo adds the click that opens the talk, and GoOn and the menu
 * buttons carry it on. Every click is followed by simulated time, since the next one relies on
 * what the talk shows by then. The last test needs no visitor and runs a small script in a bare
 * flowchart.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Conversations with the visitors of the running academy.</summary>
public sealed class VisitTalkTests : GameRun
{
    private const int Courier = 3103, WinterStall = 3105, Busker = 3106, Earmuffs = 608;

    private static ZevraSayDialog Line => Scenes.Find<ZevraSayDialog>()!;

    private StoryVisitor Meet(int visit, int month)
    {
        Host.LocalNow = new DateTime(2025, month, 2, 12, 0, 0);
        Scenes.Load("main");
        Host.Run(2, 0.05f);
        // Asking by id brings the visitor whatever the month: the winter stall is met in June here
        // as well as in December.
        NSceneManager.CurrentScene!.LoadAcitivitiesWithoutTransition([visit]);
        Host.Run(1, 0.05f);
        var visitor = (StoryVisitor)NSceneManager.CurrentScene.GetGeneratedActivityControllerById(visit)!;
        // Greet turns a world position into a screen position, so the visitor must be in view and
        // the camera at rest before the click.
        ZTGameManager.CameraController.Center(visitor.Object.WorldPosition);
        Host.Run(1, 0.05f);
        return visitor;
    }

    private StoryVisitor TalkTo(int visit, int month)
    {
        var visitor = Meet(visit, month);
        Greet(visitor);
        return visitor;
    }

    /// <summary>Clicks so far above a visitor's feet.</summary>
    private void Greet(StoryVisitor visitor, float height = 1)
    {
        // The object's position is at the feet. One unit up hits the figure, and 2.3 units up hits
        // the bubble above it.
        Host.Click(Camera.Main!.WorldToScreen(visitor.Object.WorldPosition + height * Vector3.UnitY));
        Host.Run(4, 0.05f);
    }

    private void GoOn()
    {
        Host.Click(new Vector2(900, 1000));
        // Menu options appear once the question has been typed, so a shorter wait could leave the
        // next step without buttons to click.
        Host.Run(4, 0.05f);
    }

    [Fact]
    public void The_courier_paces_on_the_stage_and_asks_under_a_title()
    {
        var otto = TalkTo(Courier, 6);
        var stage = NGameManager.StageController!;
        Assert.Equal(stage.GetStagePosition(ScreenAlign.Left), otto.Object.WorldPosition);
        Assert.Equal("Riro_Sad", otto.characterAnimator!.Current.Name);
        // The dialog shows no picture while Otto himself stands on the stage. The narrator's line
        // further down has no such figure, and there the picture does appear.
        Assert.False(Line.CharacterImage!.Object.ActiveInHierarchy);
        GoOn();
        Assert.Equal(stage.GetStagePosition(ScreenAlign.Right), otto.Object.WorldPosition);
        var menu = Scenes.Find<MenuDialog>()!;
        Assert.Equal(("Help Otto think", true), (menu.Title, menu.TitleText!.Object.ActiveInHierarchy));

        Host.Click(menu.Buttons[1].Object);
        Host.Run(4, 0.05f);
        GoOn();
        GoOn();
        // The narrator has no figure.
        Assert.True(Line.CharacterImage!.Object.ActiveInHierarchy);
        Host.AssertNoErrors();
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_click_on_the_bubble_over_a_visitor_begins_the_talk(bool hasDecorated)
    {
        var otto = Meet(Courier, 6);
        if (hasDecorated)
        {
            ZTGameManager.MainHud.OpenDecorationPopup();
            Host.Run(1, 0.05f);
            Zevra.PopUp!.CloseAll();
            Host.Run(1, 0.05f);
            // Centres the camera again after the visit to decoration, because the click below is
            // worked out from where the visitor appears on screen.
            ZTGameManager.CameraController.Center(otto.Object.WorldPosition);
            Host.Run(1, 0.05f);
        }
        Greet(otto, height: 2.3f);
        Assert.False(otto.Object.Find("Bubble")!.Active);
        Assert.True(Line.Object.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(12, Earmuffs)]
    [InlineData(6, 0)]
    public void Juno_dresses_for_the_season_on_the_grounds_and_behind_her_words(int month, int accessory)
    {
        var juno = TalkTo(WinterStall, month);
        Assert.Equal(accessory, juno.Object.GetInChildren<CharacterFigure>()!.ItemIn(FigureZone.Accessory));
        // The dialog has a CharacterFigure of its own, so dressing the one on the grounds is not
        // enough. In December both must carry item 608, in June both must give 0.
        Assert.Equal(accessory, Line.Object.GetInChildren<CharacterFigure>()!.ItemIn(FigureZone.Accessory));
    }

    [Theory]
    [InlineData(0, "drink-cocoa")]
    [InlineData(1, "drink-ginger")]
    public void Juno_serves_what_was_ordered_and_has_it_ready_the_next_time(int option, string drink)
    {
        var juno = TalkTo(WinterStall, 12);
        var first = Order();
        Greet(juno);
        // The same choice has to get a different answer the second time, which shows that the
        // first order was remembered. The wording itself is left open.
        Assert.NotEqual(first, Order());
        Host.AssertNoErrors();

        string Order()
        {
            Host.Click(Scenes.Find<MenuDialog>()!.Buttons[option].Object);
            Host.Run(4, 0.05f);
            var answer = Line.StoryText!.Text;
            GoOn();
            // Compares references, so it relies on IconPicture handing out the same picture object
            // for the same name.
            Assert.Same(Kit.IconPicture(drink), Line.CharacterImage!.Picture);
            // Takes the talk past the drink, so that the next Greet can open a new one.
            GoOn();
            return answer;
        }
    }

    [Fact]
    public void The_busker_sells_posters_for_less_than_the_store()
    {
        TalkTo(Busker, 6);
        Choose(1);
        GoOn();
        var poster = TradingManager.tradingObject!.GetProductByName("WallPoster")!.GetInventoryItem()!;
        // Both amounts are read just before the purchase, so the check does not depend on what a
        // new save holds. With 0 posters and 100 coins, for example, it would expect 1 and 60.
        var (owned, coins) = (poster.GetAmount(), ZTGameManager.CurrencyController.Coins);
        Choose(0);
        Assert.Equal((owned + 1, coins - 40), (poster.GetAmount(), ZTGameManager.CurrencyController.Coins));
        Assert.Equal(1, ZTGameManager.QuestManager.GetTrackedQuest(Quest.PurchaseFurniture).allTimeProgress);

        void Choose(int option)
        {
            Host.Click(Scenes.Find<MenuDialog>()!.Buttons[option].Object);
            Host.Run(4, 0.05f);
        }
    }

    [Fact]
    public void A_script_raises_an_event_by_its_number_and_logs_its_own_variables()
    {
        List<int> raised = [];
        var talk = new ZevraFlowchart
        {
            Script = new DialogueScript("test", ("test.txt", """
                int Love = 7
                == Init
                call SceneEventSummoner.RaiseEventWithIndex 1
                ZevraDebugLog _logMessage: love is {$Love}
                """)),
        };
        // Events are counted from zero: the script's index 1 reaches the second delegate, which
        // adds 1. Counting from one would have recorded 0 instead.
        AddToScene(new SceneEventSummoner { events = [() => raised.Add(0), () => raised.Add(1)] }, talk);
        talk.ExecuteBlock("Init");
        Host.Run(0.1f);
        Assert.Equal([1], raised);
        // The script declares Love with the value 7, and {$Love} in the message is replaced by it
        // before the line is logged.
        Assert.Contains(Host.Entries, static entry => entry.Text == "love is 7");
    }
}
