using System.Numerics;
using Encore.Engine;
using static Encore.Game.RiroActivityController;

namespace Encore.Game.Tests.Care;

/// <summary>What idols do when nobody cares for them.</summary>
public sealed class PastimeTests : CareRun
{
    private readonly RiroInteractionController pia;
    private readonly RiroActivityController life;

    public PastimeTests()
    {
        pia = Invite("Pia", new(3, 3));
        life = (RiroActivityController)pia.CharacterActivityController!;
        Wishes.leftRequests = -1;
        // Nobody feels like walking.
        Chance.Source = static () => 0.99;
        life.currentTime = 0.1f;
    }

    [Theory]
    [InlineData(0.99f, RiroState.Laugthing)]
    [InlineData(1, RiroState.Phone)]
    public void Company_nearby_is_talked_to(float distance, RiroState expected)
    {
        var other = Invite("Honey", new(7, 7));
        other.Object.WorldPosition = pia.Object.WorldPosition + new Vector3(distance, -0.01f, 0) * new Vector3(1, distance < 1 ? 1 : 0, 1);
        Host.Run(0.2f);
        Assert.Equal(expected, life.myState);
        if (distance < 1) Assert.Equal(RiroOrientation.FrontRight, life.currentOrientation);
    }

    [Fact]
    public void Whoever_turns_while_swaying_from_a_tap_does_not_turn_back()
    {
        life.SetOrientation(RiroOrientation.FrontLeft);
        var body = life.characterDress!.Object;
        var rest = body.Scale;
        pia.ExecuteTap();
        Host.Run(0.05f);
        Assert.True(body.Scale.Y < rest.Y);

        life.SetOrientation(RiroOrientation.FrontRight);
        Host.Run(1.2f);
        Assert.Equal(rest * new Vector2(-1, 1), body.Scale);
    }

    [Fact]
    public void A_wish_leaves_no_time_for_anything_else()
    {
        Wish(pia, RequestTypes.Food);
        var left = life.currentTime;
        Host.Run(6, 0.1f);
        Assert.Equal((RiroState.Hungry, left), (life.myState, life.currentTime));
    }

    [Fact]
    public void A_walk_leads_over_free_cells_only_and_books_them()
    {
        var start = pia.ItemArea.Position;
        Chance.Source = static () => 0;
        Host.Run(0.4f);
        Assert.NotEqual(start, pia.ItemArea.Position);
        Assert.True(IsFree(First, start));
        Assert.False(IsFree(First, pia.ItemArea.Position));
        Host.Run(1, 0.05f);
        Assert.Equal(First.Grid.CornerOf(pia.ItemArea.Position) + new Vector3(0, 0.3f, -0.01f), pia.Object.WorldPosition);
    }

    [Fact]
    public void Lifted_in_the_middle_of_a_step_it_follows_the_hand()
    {
        Chance.Source = static () => 0;
        Host.Run(0.3f);
        Lift(pia);
        CarryTo(pia, MiddleOf(Second, new(5, 1)));
        Release();
        Host.Run(1, 0.05f);
        Assert.Equal((Second, new Cell(5, 1)), (pia.currentRoom, pia.ItemArea.Position));
    }

    [Fact]
    public void Whoever_is_placed_elsewhere_on_the_way_stays_there()
    {
        Chance.Source = static () => 0;
        Host.Run(0.3f);
        pia.ForcePointPlace(new(8, 2), First);
        var place = pia.Object.WorldPosition;
        Host.Run(1, 0.05f);
        Assert.Equal(place, pia.Object.WorldPosition);
    }

    [Fact]
    public void Nobody_walks_away_from_a_meal()
    {
        Chance.Source = static () => 0;
        var place = pia.Object.WorldPosition;
        var tray = ZTGameManager.MainHud.CallModalPopupWithName<PopUpQuickDisplayItems>("PopUp_QuickDisplayItems")!;
        tray.Init(pia);
        Host.Run(6, 0.05f);
        Assert.Equal(place, pia.Object.WorldPosition);
        tray.OnCloseButton();
        Host.Run(6, 0.05f);
        Assert.NotEqual(place, pia.Object.WorldPosition);
    }

    [Fact]
    public void Turned_by_hand_an_idol_stays_turned()
    {
        life.SetOrientation(RiroOrientation.FrontLeft);
        var seen = new List<(RiroOrientation, bool Front, bool Mirrored)>();
        for (var i = 0; i < 4; i++)
        {
            life.CycleCharacterOrientation();
            seen.Add((life.currentOrientation, life.frontSet!.Active, life.characterDress!.Object.Scale.X < 0));
        }
        Assert.Equal(
            [(RiroOrientation.BackLeft, false, true), (RiroOrientation.BackRight, false, false), (RiroOrientation.FrontRight, true, true), (RiroOrientation.FrontLeft, true, false)],
            seen);
        Assert.False(life.ShouldAuotInteract);
    }

    [Fact]
    public void New_clothes_replace_those_that_covered_the_same_parts()
    {
        DressData Top(int id) => new() { fullID = id, targetMask = 8 };
        var skirt = new DressData { fullID = 3402, targetMask = 16 };
        life.AddDressPersonalization(Top(3301));
        life.AddDressPersonalization(skirt);
        life.AddDressPersonalization(Top(3302));
        life.SavePersonalization(pia.RiroData!);
        Assert.Equal("", pia.RiroData!.PersonalizationData);
        pia.RiroData.personalizatioData = "{}";
        life.SavePersonalization(pia.RiroData);
        Assert.Equal("{\"DressDatas_ID\":[3402,3302]}", pia.RiroData.PersonalizationData);
    }

    [Fact]
    public void Time_spent_talking_makes_friends()
    {
        var honey = Invite("Honey", new(3, 4));
        Invite("Vivienne", new(7, 7));
        Host.Run(11, 0.1f);
        var friend = Assert.Single(pia.RiroData!.Friends);
        Assert.Equal(honey.RiroID, friend.id);
        Assert.InRange(friend.time, 10, 16);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_long_meal_holds_the_idol_until_it_ends_or_the_idols_are_hidden(bool isHidden)
    {
        pia.Get<RiroFeedController>()!.FeedRiro();
        Host.Run(9, 0.1f);
        Assert.False(pia.CanDrag);
        if (isHidden) Roster.HideIdols();
        else Host.Run(2.5f, 0.1f);
        Assert.True(pia.CanDrag);
    }
}
