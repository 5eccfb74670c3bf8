using Encore.Engine;

namespace Encore.Game.Tests.Idle;

using Encore.Game.DadaZererazo;

using Mood = DadaZererazo.IdleFanController.FanState;

/// <summary>One place in front of the stage, and the fans who come to it.</summary>
public sealed class FanTests : HallRun
{
    public FanTests()
    {
        Enter();
        StopRequests();
    }

    private static FanSlotController Place => Stage.StageController.Fans[0];

    private static StoreController Stand => Scenes.Find<StoreController>()!;

    private static IdleFanController Ask()
    {
        Stage.GenerateRandomRequest();
        return Place.CurrentFan!;
    }

    [Fact]
    public void A_fan_walks_in_is_served_throws_its_drops_and_leaves()
    {
        Stage.SetBaseChance(RewardType.Coins, 99);
        Stage.SetBaseChance(RewardType.Love, 99);
        var fan = Ask();
        Assert.Equal((Mood.Walk, false), (fan.myState, Place.requestIcon.Object.ActiveInHierarchy));
        Assert.True(Host.RunUntil(static () => Place.HasFan));
        Host.Run(1);
        Assert.Equal((Place.Object.WorldPosition, true), (fan.Object.WorldPosition, Place.requestIcon.Object.ActiveInHierarchy));

        Assert.True(Host.RunUntil(static () => !Place.HasRequest, 2));
        Assert.Equal((Mood.Happy, false), (fan.myState, Place.CanReciveRequest));
        Assert.Equal([RewardType.Coins, RewardType.Love], Scenes.FindAll<RewardTapper>().Select(static drop => drop.Type).Order());

        Host.Run(15.2f);
        Assert.False(Place.HasFan);
        Assert.True(Host.RunUntil(() => !fan.Object.Active));
    }

    [Fact]
    public void A_fan_who_is_still_there_asks_again_and_stays()
    {
        var fan = Ask();
        Assert.True(Host.RunUntil(static () => !Place.HasRequest));
        Host.Run(14);
        Assert.Same(fan, Ask());

        Host.Run(4);
        Assert.Equal((true, false), (Place.HasFan, Place.HasRequest));
    }

    [Fact]
    public void A_fan_whom_nobody_serves_tires_and_gives_up()
    {
        Stand.Enabled = false;
        var fan = Ask();
        Assert.True(Host.RunUntil(static () => Place.HasFan));
        Host.Run(4.8f);
        Assert.Equal(Mood.Normal, fan.myState);
        Host.Run(12);
        Assert.Equal(Mood.Taired, fan.myState);

        Host.Run(0.5f);
        Assert.Equal((Mood.Angry, false), (fan.myState, Place.HasRequest));
        Assert.Empty(Stand.Fans);
    }

    [Fact]
    public void A_place_that_is_closed_while_its_fan_walks_in_sends_it_back_and_works_again()
    {
        var first = Ask();
        Host.Run(0.5f);
        Place.TakeOutFan();
        Assert.Empty(Stand.Fans);

        Assert.NotSame(first, Ask());
        Assert.True(Host.RunUntil(static () => !Place.HasRequest));
        Assert.False(first.Object.Active);
    }

    [Fact]
    public void A_fan_who_came_without_a_wish_can_have_one_later()
    {
        Place.CallFan();
        Assert.True(Host.RunUntil(static () => Place.HasFan));
        Assert.Equal(Mood.Happy, Place.CurrentFan!.myState);

        Ask();
        Assert.True(Host.RunUntil(static () => !Place.HasRequest, 3));
    }

    [Fact]
    public void The_search_for_a_drops_place_ends_even_if_there_is_none()
    {
        Place.boundIgnore = Place.boundDrop.Grow(1);
        Assert.True(Place.BoundDrop.Contains(System.Numerics.Vector.AsVector2(Place.FindDropPoint())));
    }
}
