using Encore.Engine;

namespace Encore.Game.Tests.Care;

/// <summary>How wishes are dealt out, kept and fulfilled.</summary>
public sealed class RequestTests : CareRun
{
    private List<RequestTypes> WishesOf(RiroData idol) => [.. Wishes.currentRequest.Where(r => r.CharacterID == idol.id).Select(static r => r.Type)];

    private RiroData Resident(string name)
    {
        var idol = Own(name);
        idol.MoveAtVizevaz(true, "home");
        return idol;
    }

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(2, 2, 1)]
    [InlineData(4, 4, 1)]
    [InlineData(9, 4, 2)]
    public void Wishes_are_spread_over_the_idols(int total, int wishing, int most)
    {
        foreach (var name in (string[])["Pia", "Honey", "Rocco", "Wren"]) Resident(name);
        Wishes.limitRequestsPerIdols = [new(2, total), new(5, 50)];
        Wishes.ReloadRequest();
        var counts = Roster.MyIdols.ConvertAll(idol => WishesOf(idol).Count);
        Assert.Equal(wishing, counts.Count(static c => c > 0));
        Assert.InRange(counts.Max(), 0, most);
        Assert.Equal(NTimeManager.CurrentTime.AddMinutes(5), Wishes.NextRequestReload);
    }

    [Fact]
    public void A_wish_comes_whether_or_not_a_room_has_the_furniture_for_it()
    {
        Chance.Source = static () => 0.99;
        var idol = Resident("Pia");
        Wishes.CreateRequest(idol.id);
        Assert.Equal([RequestTypes.Clean], WishesOf(idol));
    }

    [Fact]
    public void Nobody_wishes_for_the_same_thing_twice()
    {
        var idol = Resident("Pia");
        for (var i = 0; i < 6; i++) Wishes.CreateRequest(idol.id);
        Assert.Equal([RequestTypes.Food, RequestTypes.Sleep, RequestTypes.Rest, RequestTypes.Clean], WishesOf(idol).Order());

        idol.trainingLevel = 99;
        idol.duplicates = 99;
        for (var i = 0; i < 2; i++) Wishes.CreateRequest(idol.id);
        Assert.Equal(RequestTypes.Envolve, WishesOf(idol)[^1]);
        Assert.Equal(5, WishesOf(idol).Count);
    }

    [Fact]
    public void Whoever_comes_between_two_draws_gets_one_wish_and_the_next_one_must_wait()
    {
        var (first, second) = (Resident("Pia"), Resident("Honey"));
        Assert.Single(Wishes.GetRequests(first.id));
        Assert.Single(Wishes.GetRequests(first.id));
        Assert.Empty(Wishes.GetRequests(second.id));
    }

    [Fact]
    public void Wishes_outlive_a_restart_until_their_time_has_run_out()
    {
        var idol = Resident("Pia");
        Wishes.limitRequestsPerIdols = [new(1, 1)];
        Wishes.ReloadRequest();
        var wish = Wishes.currentRequest[0];
        Wishes.ComplatedRequest(wish, true);
        Assert.Equal($$"""{"requests":[{"Type":{{(int)wish.Type}},"Itemtype":0,"Personality":0,"ItemID":"","CharacterID":{{idol.id}},"isCompleted":true}]}""", Wishes.SavedRequests);

        var restarted = new RequestManager { limitRequestsPerIdols = [new(1, 1)] };
        AddToScene(restarted);
        Host.Run(1, 0.1f);
        Assert.Equal((wish.Type, true), (restarted.currentRequest[0].Type, restarted.currentRequest[0].isCompleted));

        Game.requestManager = restarted;
        Host.LocalNow += TimeSpan.FromMinutes(5);
        Host.Run(3, 0.1f);
        Assert.False(restarted.currentRequest[0].isCompleted);
        Assert.True(restarted.NextRequestReload > Host.LocalNow.AddMinutes(4));
    }

    [Fact]
    public void Wishes_keep_their_time_also_while_developers_have_set_the_clock_back()
    {
        Resident("Pia");
        NTimeManager.OverwriteCurrentTime(TimeSpan.FromHours(-1));
        Wishes.ReloadRequest();
        var due = Wishes.NextRequestReload;
        Host.Run(30, 0.1f);
        Assert.Equal(due, Wishes.NextRequestReload);
        Host.LocalNow += TimeSpan.FromMinutes(5);
        Host.Run(2, 0.1f);
        Assert.True(Wishes.NextRequestReload > due);
    }

    [Fact]
    public void A_damaged_list_is_drawn_anew()
    {
        Resident("Pia");
        Wishes.NextRequestReload = NTimeManager.CurrentTime.AddMinutes(3);
        Wishes.SavedRequests = "{\"requests\":[{";
        var restarted = new RequestManager { limitRequestsPerIdols = [new(1, 1)] };
        AddToScene(restarted);
        Host.Run(1, 0.1f);
        Assert.Single(restarted.currentRequest);
    }

    [Fact]
    public void The_last_open_wish_gives_the_idols_a_rest()
    {
        var (pia, honey) = (Resident("Pia"), Resident("Honey"));
        foreach (var idol in new[] { pia, honey }) Wishes.AddRequestToRiro(idol.id, RequestTypes.Food);
        var due = Wishes.NextRequestReload = NTimeManager.CurrentTime.AddMinutes(1);

        Wishes.ComplateRequestByID(pia.id, RequestTypes.Sleep);
        Assert.Equal(2, Wishes.LessRequests());
        Wishes.ComplateRequestByID(pia.id, RequestTypes.Food);
        Assert.Equal((1, due), (Wishes.LessRequests(), Wishes.NextRequestReload));
        Wishes.ComplatedRequest(Wishes.currentRequest[1], true);
        Assert.Equal((0, NTimeManager.CurrentTime.AddMinutes(5)), (Wishes.LessRequests(), Wishes.NextRequestReload));

        Wishes.ResetRequestByCharacter(pia.id);
        Assert.Equal((1, 0), (Wishes.RiroRequestCount(pia.id, true), Wishes.RiroRequestCount(honey.id, true)));
    }

    [Fact]
    public void One_idol_at_a_time_wishes_for_a_concert()
    {
        var (pia, honey) = (Invite("Pia", new(2, 2)), Invite("Honey", new(6, 2)));
        Wishes.CareCompleted(pia);
        Wishes.CareCompleted(honey);
        Assert.Equal(RequestTypes.Concert, Assert.Single(Wishes.currentRequest).Type);
        Assert.Equal((1, 0), (Wishes.RiroRequestCount(pia.RiroID, getAll: true), Wishes.RiroRequestCount(pia.RiroID, getAll: false)));
        Assert.Equal((1, 0), (Wishes.LessRequests(), Wishes.LessRequestsConcert()));
    }

    [Fact]
    public void Idols_home_from_a_concert_have_new_wishes_unless_they_kept_one()
    {
        var (pia, honey, wren) = (Resident("Pia"), Resident("Honey"), Resident("Wren"));
        Wishes.AddRequestToRiro(pia.id, RequestTypes.Story);
        Wishes.AddRequestToRiro(honey.id, RequestTypes.Concert);
        Wishes.ComplatedRequest(Wishes.currentRequest[1], true);
        wren.level = 3;
        Wishes.GenerateRequestsAfterConcert([pia, honey, wren]);
        Host.Run(0.5f);
        Assert.Equal([RequestTypes.Story], WishesOf(pia));
        Assert.Contains(Assert.Single(WishesOf(honey)), new[] { RequestTypes.Food, RequestTypes.Rest });
        Assert.Single(WishesOf(wren));
    }

    [Theory, InlineData(19, RequestTypes.Training), InlineData(20, null)]
    public void Whoever_comes_home_wishes_for_training_only_while_it_helps(int level, RequestTypes? wish)
    {
        var corner = First.Grid.CornerOf(new(1, 5));
        First.LoadPlaceables([new PlaceableData { id = DecorationItemsDatabase.GetItemByName("Mat")!.id, position = new(corner.X, corner.Y) }]);
        var pia = Resident("Pia");
        pia.level = level;
        Wishes.GenerateRequestsAfterConcert([pia]);
        Host.Run(0.5f);
        var asked = Assert.Single(WishesOf(pia));
        if (wish is null) Assert.NotEqual(RequestTypes.Training, asked);
        else Assert.Equal(wish, asked);
    }

    [Fact]
    public void New_wishes_wait_while_the_player_cares_for_somebody()
    {
        var pia = Invite("Pia", new(2, 2));
        var wish = Wish(pia, RequestTypes.Food);
        Wishes.NextRequestReload = NTimeManager.CurrentTime.AddSeconds(4);
        Wishes.GenerateRequestsAfterConcert([]);
        var restarted = new RequestManager { limitRequestsPerIdols = [new(1, 1)] };
        AddToScene(restarted);
        Game.requestManager = restarted;
        CharacterDragingController.isDragging = true;
        Host.Run(7, 0.1f);
        Assert.Equal(wish.Type, Assert.Single(restarted.currentRequest).Type);
        Assert.True(restarted.NextRequestReload < Host.LocalNow);
        CharacterDragingController.isDragging = false;
        Host.Run(2, 0.1f);
        Assert.True(restarted.NextRequestReload > Host.LocalNow);
    }
}
