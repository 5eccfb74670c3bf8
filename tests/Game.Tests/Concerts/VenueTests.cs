using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class VenueTests : ConcertRun
{
    private static readonly InventoryItemData Ticket = new() { id = 77, uniqueID = "5b1f8a7e-2f0e-4d7b-9a54-9ad1b8c1a001", dataName = "Ticket" };

    private void Reload(string record)
    {
        Concerts.ConcertDatasVar = record;
        Concerts.ReadAgain();
    }

    [Fact]
    public void A_record_from_before_keeps_what_it_has_and_gets_the_rest()
    {
        Reload("""{"concerts":[{"ID":"Gone","unlocked":true},{"ID":"Square","concertDate":"never","IdolsInConcert":[300001]}]}""");
        Assert.Equal((DateTime.MinValue, -1, false), (Save.ConcertDate, Save.currentPersonality, Save.availableClaim));
        Assert.Equal([300001], Save.IdolsInConcert);
        Assert.Empty(Save.ConcertUpgrades);
        Concerts.SaveConcertDatas();
        Reload(Concerts.ConcertDatasVar);
        Assert.Equal(["Gone", "Square"], Concerts.ConcertSaveData.Concerts.Select(static c => c.ID));
        Assert.True(Concerts.ConcertSaveData.Concerts[0].unlocked);
    }

    [Fact]
    public void A_damaged_record_is_put_aside_before_a_new_one_begins()
    {
        Reload("""{"concerts":[{"ID":""");
        Assert.Equal("Square", Save.ID);
        Assert.Single(Host.Messages);
    }

    [Fact]
    public void A_venue_opens_by_itself_or_with_its_ticket()
    {
        Assert.True(Venue.IsUnlocked);
        Assert.Contains("\"unlocked\":true", Concerts.ConcertDatasVar, StringComparison.Ordinal);
        Venue.concertInventoryItem = Ticket;
        Assert.False(Venue.IsUnlocked);
        Ticket.SetAmount(1);
        Assert.True(Venue.IsUnlocked);
    }

    [Fact]
    public void Places_are_counted_on_the_stage()
    {
        Assert.Equal(3, Venue.MaxIdols);
        Venue.stageTemplate = new Template("Stage", static () => new SceneObject("Stage")
        {
            Children = { DadaZererazo.IdolPlace.Declare(default), DadaZererazo.IdolPlace.Declare(default).Off() },
        });
        Assert.Equal(2, Venue.MaxIdols);
    }

    [Fact]
    public void One_fitting_idol_earns_the_bonus_for_all()
    {
        Venue.CheckHasBonus(Personality.Sweet);
        Assert.False(Save.hasBonus);
        Venue.personalitiesBonus = [Personality.Sad, Personality.Sweet];
        Chance.Source = static () => 0.9;
        Venue.SetCurrentPersonality();
        foreach (var personality in (Personality[])[Personality.Sport, Personality.Sweet, Personality.Sad]) Venue.CheckHasBonus(personality);
        Assert.True(Save.hasBonus);
    }

    [Fact]
    public void The_catalogue_can_be_played()
    {
        var venues = Assets.Load<ConcertCatalogue>("Concerts/Venues").venues;
        Assert.Distinct(venues.Select(static v => v.ID));
        Assert.All(venues, static venue =>
        {
            Assert.InRange(venue.MinIdols, 1, venue.MaxIdols);
            Assert.InRange(venue.MaxIdols, 1, LineUpPopup.MostPlaces);
            Assert.True(venue.concertDuration > 0);
            Assert.True(Localization.KeyExist(venue.ConcertTitleKey));
            Assert.Equal(venue.concerType == ConcertData.ConcerType.Concert, venue.stageTemplate is not null || venue.IsTapConcert);
            Assert.All(venue.Concert_Music, static song => Assert.NotNull(AudioDatabase.GetAudioByAudioName(song)));
        });
        Assert.All(Concerts.concertSongs, static song => Assert.NotNull(AudioDatabase.GetAudioByAudioName(song)));
    }
}
