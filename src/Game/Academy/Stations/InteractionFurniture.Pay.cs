using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What idols earn here: coins and shards at work, points in training.
public partial class InteractionFurniture
{
    /// <summary>Pays each idol what it has earned since its last payment.</summary>
    /// <param name="giveAll">Up to the end of the stay, whenever that is.</param>
    public void UpdateRewards(bool giveAll)
    {
        foreach (var activity in currentIdolsActivities.FindAll(static a => a.IsStaying)) PayUntilNow(activity, giveAll);
    }

    /// <summary>An idol that leaves after the end of its stay still gets what waits for it.</summary>
    internal void PayWaiting(RiroFurnitureActivityController activity)
    {
        if (type != StationType.None && activity.RiroData is { } idol && idol.DateBussy <= NTimeManager.CurrentTime) PayUntilNow(activity, giveAll: true);
    }

    private void PayUntilNow(RiroFurnitureActivityController activity, bool giveAll)
    {
        var idol = activity.RiroData!;
        var now = NTimeManager.CurrentTime;
        var isAll = giveAll || now >= idol.DateBussy;
        if (isAll) Log.Info("GIVE ALL");
        // The second more makes up for what the cut-off fractions took.
        var seconds = isAll
            ? WholeSeconds(idol.LastDateStationReward, idol.DateBussy) + 1
            : WholeSeconds(idol.LastDateStationReward, now);
        Log.Info($"SECONDS PASSED LAST REWARD: {seconds}");
        GiveRiroReward(seconds, activity);
        idol.LastDateStationReward = now;
    }

    /// <summary>Called in every frame of a stay that pays by the second.</summary>
    public void GetReward()
    {
        foreach (var activity in currentIdolsActivities)
        {
            if (activity is not { IsStaying: true, RiroData: { } idol }) continue;
            var last = idol.LastDateStationReward;
            var seconds = WholeSeconds(last, NTimeManager.CurrentTime);
            if (seconds < 1) continue;
            GiveRiroReward(seconds, activity);
            idol.LastDateStationReward = last.AddSeconds(seconds);
        }
    }

    public void GiveRiroReward(int Seconds, RiroFurnitureActivityController activity)
    {
        var idol = activity.RiroData!;
        // A lesson's short stay is worth a whole one.
        if (!ZTTutorialController.RequestFinished && TutorialDuration > 0) Seconds *= (int)idol.CurrentTime / TutorialDuration;
        // What is earned pops up over the head.
        var place = PlacePosition + new Vector3(0, 0.5f, 0);
        var showReveal = activity.Timer is { CollectionType: InteractionTimer.CollectType.PerActivity };
        if (type == StationType.Training)
        {
            idol.GiveTraningLv(place, showReveal);
            return;
        }
        idol.GiveCoinsStation(Seconds, place, showReveal);
        idol.GiveShardsStation(Seconds, place, showReveal);
    }

    private static int WholeSeconds(DateTime from, DateTime to) => (int)Math.Clamp((to - from).TotalSeconds, 0, int.MaxValue / 2);
}
