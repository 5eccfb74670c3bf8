using Encore.Engine;
using Encore.Game.DadaZererazo;
using Hall = Encore.Game.DadaZererazo.ZTGameManager;

namespace Encore.Game.Tests;

/// <summary>The way into the hall, from an academy that has been entered.</summary>
internal static class HallTrip
{
    /// <summary>Arrives at a venue, which is opened for it, and waits until the cover has gone and the concert has begun.</summary>
    /// <param name="host">The game.</param>
    /// <param name="id">"Hall", "Park", "Deck" or "Dome".</param>
    /// <param name="idols">How many go on stage; the academy is given as many as it lacks.</param>
    /// <param name="level">Their level, if not the one they have.</param>
    public static void Enter(HeadlessHost host, string id = "Hall", int idols = 2, int level = 0)
    {
        var venue = TheAcademy.Concerts.ConcertDatas.Single(venue => venue.ID == id);
        venue.SetUnlocked();
        var lineUp = LineUp(idols);
        if (level > 0) lineUp.ForEach(idol => idol.level = level);
        TheAcademy.Concerts.RiroOrders = [.. lineUp.Select(static idol => idol.Entry)];
        TheAcademy.Concerts.SetSelectedIndex(venue);
        TheAcademy.Concerts.Travel();
        Arrive(host);
    }

    public static void Arrive(HeadlessHost host)
    {
        Assert.True(host.RunUntil(static () => Hall.IsAllDataLoaded && !Hall.ConcertManager.IsTornDown, 6));
        host.Run(1.2f);
    }

    /// <summary>By the back button, until the academy can be seen again.</summary>
    public static void GoHome(HeadlessHost host)
    {
        Hall.TransitionController.CloseBtn();
        Assert.True(host.RunUntil(static () => Hall.Instance is null && !TheAcademy.Hud.Transition.IsTransitioning, 12));
    }

    public static List<RiroData> LineUp(int count)
    {
        var roster = TheAcademy.Idols;
        foreach (var entry in TheAcademy.Catalogue.IdolsInventory.Items.OfType<ZiraReduvazo.RiroInventoryItemData>())
            if (roster.MyIdols.Count < count && roster.GetUserRiroDataByInventoryID(entry.id) is null) roster.userIdolsData.AddRiro(entry);
        return [.. roster.MyIdols.Take(count)];
    }
}
