/*
 * Follows journeys between academies, from the request through the arrival event to the figures
 * and rooms found there. The first test drives ChangeVizevaz by hand to watch its popup and
 * callback, while the others use Travel, which waits for the arrival and lets the scene settle.
 * The idol tests count figures by id, so both a lost idol and a doubled one make them fail.
 */
using Encore.Engine;
using Encore.Game.Tests.Screens;

namespace Encore.Game.Tests;

public sealed class TravelTests : GameRun
{
    private static VizevazManager Academies => ZTGameManager.VizevazManager;

    [Fact]
    public void The_player_travels_to_a_new_academy_and_sees_what_its_first_room_brings()
    {
        Scenes.Load("main");
        Host.Step();
        Assert.True(Host.RunUntil(() => !ZTGameManager.MainHud.Transition.IsTransitioning, 5));
        var harbour = Academies.AcademiesDatas[1];
        Academies.UnlockVizevaz(harbour);
        var (arrived, closed) = (0, 0);
        Academies.OnLoadVizevaz += () => arrived++;
        Academies.ChangeVizevaz(harbour, showUnlockBFD: true, () => closed++);
        // A second request while the first journey is under way must change nothing: the current
        // ID is already 4, and later just one arrival is counted.
        Academies.ChangeVizevaz(Academies.AcademiesDatas[0], showUnlockBFD: false, null);
        Assert.Equal(4, Academies.CurrentVizevazID);

        Assert.True(Host.RunUntil(() => arrived > 0, 8));
        Assert.Equal([4001], ZTGameManager.DecorationManager.RoomsInHouse.Select(static room => room.Activity!.Id));
        // The first room is open and so has no unlock controller, hence the one added to the
        // count.
        Assert.Equal(AcademyPlan.All.Single(static plan => plan.art == "harbour").rooms.Count, Scenes.FindAll<UnlockRoomController>().Count + 1);
        Assert.NotNull(Scenes.Find("Grounds harbour(Clone)") ?? Scenes.Find<CameraBoundsProvider>()?.Object);
        Host.Run(1);
        var reveal = Scenes.Find<UnlockRoomBfdPopup>()!;
        Assert.Equal(4, reveal.contentRewards!.Children.Count);
        Host.Click(reveal.CloseButton!.Object);
        Host.Run(1);
        Assert.Equal((1, 1), (arrived, closed));
        Assert.True(ZTGameManager.MainHud.canvasGroup is { Alpha: 1, Interactable: true });
        Host.AssertNoErrors();
    }

    [Fact]
    public void Whoever_waited_outside_is_there_only_once_after_the_journey()
    {
        ScreenTable.EnterAcademy(Host);
        var idols = ZTGameManager.UserIdolsManager;
        var waiting = idols.MyIdols[0];
        // The figure is removed before its record changes, so that InstantiateUserIdols builds it
        // anew as one who waits outside.
        idols.DestroyRiro(waiting.id);
        waiting.MoveAtVizevaz(false, "");
        waiting.MoveOutside(true);
        idols.InstantiateUserIdols();
        Travel(Academies.AcademiesDatas[1]);
        Assert.Single(Scenes.FindAll<RiroInteractionController>(), idol => idol.RiroID == waiting.id);
    }

    /// <summary>
    /// The three delays let the departure fall into different moments of the idol's way back from
    /// the desk.
    /// </summary>
    [Theory]
    [InlineData(1.6f)]
    [InlineData(2)]
    [InlineData(2.4f)]
    public void Whoever_leaves_work_while_the_player_departs_stays_at_home(float secondsAfterWork)
    {
        ScreenTable.EnterAcademy(Host);
        var worker = ZTGameManager.UserIdolsManager.MyIdols[0];
        // Looks the figure up afresh at every call, so the test does not hold on to an object that
        // was replaced under the same id.
        RiroInteractionController? Seen() => ZTGameManager.UserIdolsManager.UserIdolsGameObjects[worker.id].Get<RiroInteractionController>();
        Assert.True(Seen()!.OptionsController!.GoToStation(StationType.Work));
        Assert.True(Host.RunUntil(() => Seen() is { Timer.IsOnTimer: true }, 5));
        var desk = Seen()!.RiroActivityController!.CurrentFurniture!;
        desk.FinishInteraction();
        Host.Run(secondsAfterWork);
        Travel(Academies.AcademiesDatas[1]);
        Assert.DoesNotContain(Scenes.FindAll<RiroInteractionController>(), idol => idol.RiroID == worker.id);
        Travel(Academies.AcademiesDatas[0]);
        Assert.Single(Scenes.FindAll<RiroInteractionController>(), idol => idol.RiroID == worker.id);
    }

    /// <summary>
    /// Subscribes before asking for the change, so the arrival cannot be missed. The handler stays
    /// subscribed, but it sets only the flag of its own call, so later journeys do not disturb each
    /// other.
    /// </summary>
    private void Travel(VizevazData academy)
    {
        Academies.UnlockVizevaz(academy);
        var hasArrived = false;
        Academies.OnLoadVizevaz += () => hasArrived = true;
        Academies.ChangeVizevaz(academy, showUnlockBFD: false, null);
        Assert.True(Host.RunUntil(() => hasArrived, 8));
        Host.Run(2);
    }
}
