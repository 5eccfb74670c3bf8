/*
 * Drives a popup stack through a simulated host and checks what stays open, what is destroyed and
 * in what order callbacks come. The constructor declares two inactive popups, First and Second,
 * each with its own animator, and puts the controller under test into the scene. Tests then push
 * popups, let time run past or only into a movement, and pop them. The callbacks write into one
 * shared list, so its content shows both the count and the order of the openings and closings.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class PopupTests : GameRun
{
    private readonly PopupNavigationController popups = new();
    private readonly List<string> calls = [];

    public PopupTests()
    {
        foreach (var name in new[] { "First", "Second" })
            Assets.Declare("Popups/" + name, () => new SceneObject(name)
            {
                Active = false,
                Components =
                {
                    new CanvasGroup(),
                    new Animator { Controller = Movement() },
                    new ModalPopup(),
                },
            });
        AddToScene(popups);
    }

    /// <summary>
    /// Opening takes 0.3 s and closing 0.2 s, so a run of 0.4 s ends either movement and one of
    /// 0.05 s stops in the middle. The hooks on "open" and "close" tie these states to the popup's
    /// own opening and closing.
    /// </summary>
    private static AnimatorController Movement() => new()
    {
        new AnimatorState("closed"),
        new AnimatorState("open", new AnimationClip(0.3f)) { Next = "opened", Hooks = { static () => new NavItemOpenLink() } },
        new AnimatorState("opened"),
        new AnimatorState("close", new AnimationClip(0.2f)) { Next = "closed", Hooks = { static () => new NavItemCloseLink() } },
    };

    /// <summary>
    /// The callbacks are set before the push, because the push starts the opening movement.
    /// </summary>
    private ModalPopup Push(string name)
    {
        var popup = popups.GetPopup<ModalPopup>(name)!;
        popup.SetOpenCloseCallbacks(() => calls.Add(name + " opened"), () => calls.Add(name + " closed"));
        popups.PushNavigationItem(popup);
        return popup;
    }

    [Fact]
    public void A_popup_opens_and_closes_with_its_movement()
    {
        var popup = Push("First");
        Assert.True(popup.animating);
        // This pop comes while the popup is still opening, so it is ignored and the popup stays
        // open.
        popups.PopNavigationItem();
        Assert.True(popups.IsAnyPopupOpen());
        Host.Run(0.4f);
        Assert.Equal(["First opened"], calls);
        Assert.True(popup.CanvasGroup!.Interactable);

        // The clock jumps 125 s while the popup is open, and the preference checked below must
        // hold just these seconds.
        Host.LocalNow = Host.LocalNow.AddSeconds(125);
        popups.PopNavigationItem();
        // The popup leaves the stack at once, though its object lives on until the closing
        // movement has ended.
        Assert.False(popups.IsAnyPopupOpen());
        Host.Run(0.4f);
        Assert.Equal(["First opened", "First closed"], calls);
        Assert.False(popup.IsAlive());
        Assert.Equal(125, Preferences.GetInt("Total_Time_Spent_Looking_First"));
        Assert.Equal("Main", Preferences.GetText("Current_Visited_Screen"));
    }

    [Fact]
    public void The_popup_below_comes_back_and_stays_when_its_hiding_had_not_ended()
    {
        var first = Push("First");
        // Cached keeps First alive after it is closed, so that ReOpen still has an object to work
        // on; Second, without this, is destroyed.
        first.memoryType = MemoryPopupType.Cached;
        Host.Run(0.4f);
        var second = Push("Second");
        Host.Run(0.05f);
        // Second is taken away 0.05 s after its push, while First is still being hidden. First
        // must come back and not be switched off by the end of that hiding.
        popups.PopNavigationItemWithOutWaitingForAnimation();
        Assert.True(popups.IsAnyPopupOpen());
        Host.Run(0.4f);
        popups.PopNavigationItem();
        Host.Run(0.05f);
        // The same again by hand: ReOpen comes 0.05 s into a closing of 0.2 s, and the long run
        // shows that the broken-off closing has no late effect.
        first.ReOpen();
        Host.Run(1);
        Assert.True(first.Object.Active);
        Assert.Equal(1, first.CanvasGroup!.Alpha);
        Assert.False(second.IsAlive());
    }

    [Fact]
    public void Closing_all_closes_the_front_one_and_drops_the_others()
    {
        var closed = 0;
        PopupNavigationController.OnAllPopupsClosed += () => closed++;
        Push("First");
        Host.Run(0.4f);
        Push("Second");
        Host.Run(0.4f);
        popups.CloseAll();
        Host.Run(0.4f);
        Assert.Equal(1, closed);
        // Inactive objects are searched too, since First was hidden under Second and would
        // otherwise escape the check.
        Assert.Empty(Scenes.FindAll<ModalPopup>(includeInactive: true));
    }

    [Fact]
    public void A_missing_popup_is_reported_and_nothing_happens()
    {
        Assert.Null(popups.GetPopup<ModalPopup>("Nowhere"));
        Assert.Contains("There's no popup called Nowhere on resources", Host.Errors);
    }

    /// <summary>
    /// Pushing Second hides First, so First has to play its opening again after the back key;
    /// presenting Second leaves First visible, so it must not move.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_the_back_key_only_a_hidden_popup_opens_again(bool wasHidden)
    {
        var first = Push("First");
        Host.Run(0.4f);
        if (wasHidden) Push("Second");
        else popups.PresentNavigationItem(popups.GetPopup<ModalPopup>("Second")!);
        Host.Run(0.4f);
        Host.Press(Key.Escape);
        Assert.Same(first, popups.Top);
        Assert.Equal(wasHidden, first.animating);
    }

    [Fact]
    public void The_back_key_closes_the_front_popup_unless_it_is_switched_off()
    {
        Push("First");
        Host.Run(0.4f);
        // The switch is static and outlives the controller, so it is set back before the last
        // press.
        PopupNavigationController.AllowBackButton = false;
        Host.Press(Key.Escape);
        Assert.True(popups.IsAnyPopupOpen());
        PopupNavigationController.AllowBackButton = true;
        Host.Press(Key.Escape);
        Assert.False(popups.IsAnyPopupOpen());
    }
}
