/*
 * Checks the gentler rules that hold on the rehearsal stage while the concert lesson is triggered
 * but not finished. The constructor sets the lesson's state, travels and removes the lesson's own
 * objects, so each test begins on a stage that has arrived.
 */
using Encore.Engine;

namespace Encore.Game.Tests.Idle;

using Encore.Game.DadaZererazo;

/// <summary>The stage while the lesson about concerts is not over.</summary>
public sealed class RehearsalTests : HallRun
{
    public RehearsalTests()
    {
        TutorialManager.SetState(TutorialKeys.Concert, TutorialBlockStateType.Finished, false);
        TutorialManager.SetState(TutorialKeys.Concert, TutorialBlockStateType.Triggered, true);
        TutorialManager.SetState(TutorialKeys.Decorate, TutorialBlockStateType.Finished, false);
        TheAcademy.Concerts.RiroOrders = [TheAcademy.Idols.MyIdols[0].Entry];
        // HallTrip.Enter looks its venue up by ID in ConcertDatas; this one is loaded as an asset,
        // so the steps of the trip are spelled out here.
        TheAcademy.Concerts.SetSelectedIndex(Assets.Load<ConcertData>("Concerts/Rehearsal"));
        TheAcademy.Concerts.Travel();
        // The stage's own rules, without a lesson that hides and points.
        Assert.True(Host.RunUntil(static () => ZTGameManager.Instance is not null));
        ZTGameManager.ZTTutorialController.Object.Parent!.Remove();
        HallTrip.Arrive(Host);
    }

    [Fact]
    public void Fans_have_all_the_time_in_the_world_and_a_crowd_stays()
    {
        Assert.Equal((false, false, 100), (Hud.BackBtn.Active, Hud.Map.Object.Active, ZTGameManager.SessionManager.RequestPerMinute));
        var stand = ZTGameManager.StoresManager.Stores.OfType<StoreController>().Single();
        stand.Unlock();
        // With the stand's component disabled the fans stay in its queue, where they can be
        // counted after the crowd's 15 seconds are long over.
        stand.Enabled = false;
        Stage.SetCrowConcert(15);
        Host.Run(60, frame: 0.1f);

        Assert.All(Stage.StageController.Fans, static place => Assert.True(place.HasFan && place.HasRequest));
        Assert.Equal((8, 80), (stand.Fans.Count, ZTGameManager.SessionManager.RequestPerMinute));
    }

    [Fact]
    public void Nobody_is_called_tired()
    {
        Skip(5);
        Assert.False(Hud.InfoNoteController.isEnabled);
    }

    [Fact]
    public void The_last_popup_only_closes_and_the_map_leads_home_by_Encore_Hall()
    {
        // Ends the stage directly, without waiting for the clock.
        ZTGameManager.StoresManager.CompleteStage();
        Host.Run(1);
        Host.Click(Scenes.Find<ComplateStage_Popup>()!.AcceptButton.Object);
        Host.Run(1);
        // In an ordinary concert the same button leads home; here the player has to stay and find
        // the map.
        Assert.False(ZTGameManager.TransitionController.IsLeaving);

        Hud.OpenMap();
        Host.Run(1.5f);
        var next = Scenes.Find<MapPopup>()!.NextStage!;
        Assert.Equal("Hall", next.Venue.ID);
        Host.Click(next.Object.Find("Touch")!);

        Assert.True(Host.RunUntil(static () => ZTGameManager.Instance is null));
        Assert.True(ZTTutorialController.Finished);
        Host.AssertNoErrors();
    }
}
