namespace Encore.Game.Tests;

public sealed class TrainingNoteTests : StationRun
{
    [Fact]
    public void Of_two_trainings_on_one_day_the_earlier_is_announced()
    {
        var notes = new AwayTests.Planned();
        Zevra.Instance!.notificationManager = notes;
        AddToScene(notes, new ZTNotificationManager());
        var mimi = Own("Mimi");
        mimi.MoveAtVizevaz(true, Home.id);
        Roster.InstantiateUserIdols();
        Host.Run(0.1f);
        Put(First, Find("Desk").PlaceableDeco!.ItemData!, 4, 4);
        var stations = Engine.Scenes.FindAll<InteractionFurniture>().FindAll(static station => station.Type == StationType.Work);
        foreach (var idol in new[] { Pia, mimi })
        {
            Assert.True(Roster.UserIdolsGameObjects[idol.id].Get<RiroInteractionController>()!.OptionsController!.GoToStation(StationType.Work));
            Host.Run(3);
        }
        foreach (var station in stations) station.type = StationType.Training;
        var stays = stations.SelectMany(static station => station.CurrentIdolsActivity).OfType<RiroFurnitureActivityController>().ToList();
        Assert.Equal(2, stays.Count);
        stays[0].Timer!.currentDuration = Host.LocalNow.AddMinutes(20);
        stays[1].Timer!.currentDuration = Host.LocalNow.AddMinutes(10);

        Host.Paused = true;
        Assert.Equal((Host.LocalNow.AddMinutes(10), Localization.Get("Notification_trainingFinished"), Localization.Get(stays[1].RiroData!.Entry!.name)), notes.Notes[0]);
    }
}
