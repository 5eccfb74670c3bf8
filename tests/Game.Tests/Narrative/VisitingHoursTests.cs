/*
 * Moves the clock across the duo's hours and checks when Singers changes from null to a controller
 * and back. The constructor loads the scene at 7:30 and makes sure that nobody is there yet.
 * Running the host also moves its clock, so a test can either let the hour come or set LocalNow
 * past it.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Visitors of an academy that stays open for hours. Two singers stand at its fence from eight in the morning until ten.</summary>
public sealed class VisitingHoursTests : GameRun
{
    private const int Duo = 3101;

    private static readonly DateTime Morning = new(2025, 6, 2, 8, 0, 0);

    public VisitingHoursTests()
    {
        Host.LocalNow = Morning.AddMinutes(-30);
        Scenes.Load("main");
        Host.Run(4, 0.05f);
        Assert.Null(Singers);
    }

    private static NActivityController? Singers => NSceneManager.CurrentScene!.GetGeneratedActivityControllerById(Duo);

    [Fact]
    public void They_come_and_go_by_the_clock()
    {
        // Two seconds from here the clock shows 7:59:59 and the fence is still empty; the next ten
        // seconds carry it past eight.
        Host.LocalNow = Morning.AddSeconds(-3);
        Host.Run(2, 0.05f);
        Assert.Null(Singers);
        Host.Run(10, 0.05f);
        var singers = Singers;
        Assert.NotNull(singers);
        Host.Run(60, 0.05f);
        // Later looks at the clock must leave visitors who may stay as they are, not build them
        // anew.
        Assert.Same(singers, Singers);

        Host.Focused = false;
        // The clock jumps to 23:00 while the window is out of focus, as when a computer sleeps.
        Host.LocalNow = Morning.AddHours(15);
        Host.Run(0.1f);
        Host.Focused = true;
        Host.Run(2, 0.05f);
        Assert.Null(Singers);
        // Equal counts show that no departed visitor is left behind in the scene.
        Assert.Equal(NSceneManager.CurrentScene!.GeneratedActivityControllers.Count, Scenes.FindAll<StoryVisitor>().Count);
        Assert.DoesNotContain(Host.Entries, static entry => entry.Level != LogLevel.Info);
    }

    [Fact]
    public void While_they_change_the_player_goes_on_playing()
    {
        var mailbox = MailboxController.Instace;
        Host.LocalNow = Morning.AddSeconds(-3);
        Assert.True(Host.RunUntil(static () => Singers is not null));
        Host.Click(ZTGameManager.MainHud.BottomLayoutController.Shop.Object);
        Host.Run(0.1f);
        Assert.IsType<StorePopup>(Zevra.PopUp!.Top);
        // The same living mailbox shows that the visitors changed without the whole scene being
        // loaded again.
        Assert.Same(mailbox, MailboxController.Instace);
        Assert.True(mailbox.IsAlive());
    }

    [Fact]
    public void Nobody_changes_under_the_eyes_of_a_player_who_is_busy()
    {
        ZTGameManager.MainHud.OpenStorePopup();
        Host.LocalNow = Morning;
        Host.Run(10, 0.05f);
        // Regaining focus must not bring the duo either while the store is open. Once the popup is
        // closed, they have eight seconds to appear.
        Host.Focused = false;
        Host.Focused = true;
        Host.Run(2, 0.05f);
        Assert.Null(Singers);
        Zevra.PopUp!.PopNavigationItem();
        Host.Run(8, 0.05f);
        Assert.NotNull(Singers);
    }
}
