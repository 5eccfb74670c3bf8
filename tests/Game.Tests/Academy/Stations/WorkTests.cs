namespace Encore.Game.Tests;

public sealed class WorkTests : StationRun
{
    private int Coins => Game.currencyController!.Coins;

    [Fact]
    public void Sent_to_work_an_idol_leaps_to_the_desk_earns_its_wage_once_and_comes_back()
    {
        var (desk, wage, before) = (Find("Desk"), Pia.GetCoins(), Coins);
        SendToWork();
        Assert.True(desk.IsBussy);
        Assert.False(desk.IsAvailable);
        Assert.Same(desk.Object, Seen.Object.GetInParents<InteractionFurniture>()!.Object);
        var length = Pia.CurrentTime;

        Host.Run(length + 1, 0.1f);
        Assert.Equal(before, Coins);
        Host.Click(Timer.ClaimBtn!.Find("Sign")!);
        Assert.Equal(before + wage, Coins);
        Assert.Equal(MathF.Floor(length * 1.25f), Pia.CurrentTime);

        Host.Run(5);
        Assert.Null(Seen.RiroActivityController);
        Assert.Equal((First, ""), (Seen.currentRoom, Pia.currentActivity));
        Assert.True(desk.IsAvailable);
        Assert.True(Hud.Interactable);
        Assert.Equal(before + wage, Coins);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Whoever_was_just_paid_waits_for_what_the_player_chooses_from_her_menu()
    {
        Put(Second, DecorationItemsDatabase.GetAllItemsOfType<PlaceableDecorationItemData>().First(static piece => piece.InteracctionType == StationType.Training), 4, 4);
        CollectWage();
        Host.Run(0.5f);
        Host.Click(Seen.Object);
        Host.Run(3);
        Assert.True(Seen.OptionsController!.AreOptionsOpen);
        Seen.OptionsController.OpenTrainStation();
        Host.Run(3);
        Assert.Equal((true, StationType.Training), (Pia.isAtStation, Seen.RiroActivityController?.CurrentFurniture?.Type));
        Assert.True(Find("Desk").IsAvailable && Hud.Interactable);
    }

    [Fact]
    public void Whoever_goes_back_to_work_at_once_keeps_her_wish_for_later()
    {
        CollectWage();
        Game.requestManager!.AddRequestToRiro(Pia.id, RequestTypes.Concert);
        Host.Run(1.5f);
        Assert.True(Seen.RiroRequest!.CanOpen);
        Seen.OptionsController!.GoToStation(StationType.Work);
        Host.Step();
        Assert.Equal((true, false, false), (Pia.isAtStation, Seen.RiroRequest.CanOpen, Seen.RiroRequest.Prefab!.Active));
    }

    /// <summary>New wishes hide the idols for a moment, which closes menus.</summary>
    [Fact]
    public void Whoever_was_just_paid_leaves_when_her_menu_has_gone()
    {
        CollectWage();
        Host.Run(0.5f);
        Host.Click(Seen.Object);
        Host.Run(3);
        Roster.ToggleIdols(false);
        Roster.ToggleIdols(true);
        Host.Run(2);
        Assert.True(Find("Desk").IsAvailable);
    }

    [Fact]
    public void Whoever_is_about_to_leave_the_desk_can_be_lifted_off_it()
    {
        CollectWage();
        Host.Run(1.9f);
        Lift(Seen);
        Assert.True(CharacterDragingController.isDragging);
    }

    [Fact]
    public void Taps_shorten_the_stay_but_not_the_wage()
    {
        Game.SetTestingMode();
        var (wage, before) = (Pia.GetCoins(), Coins);
        SendToWork();
        var end = Timer.CurrentDuration;
        var bubble = Timer.TimerPrefab!.Find("Sign")!;
        Host.Run(0.5f);
        Host.Click(bubble);
        Assert.Equal(end, Timer.CurrentDuration);
        Host.Click(bubble);
        Assert.True(Timer.CurrentDuration < end);
        Assert.True(Pia.DateBussy > Pia.StartStationDate);
        Host.Run(3);
        Timer.ClaimButtonPressed();
        Assert.Equal(before + wage, Coins);
    }

    [Fact]
    public void Coming_back_to_the_window_restarts_the_count_of_taps_but_not_the_stay()
    {
        SendToWork();
        var end = Timer.CurrentDuration;
        Timer.SpeedUp();
        Host.Focused = false;
        Host.Focused = true;
        Timer.SpeedUp();
        Assert.Equal((end, true), (Timer.CurrentDuration, Timer.IsOnTimer));
    }

    [Fact]
    public void A_timer_that_is_switched_off_finishes_at_once_and_a_hidden_one_does_not()
    {
        SendToWork();
        Seen.Object.Active = false;
        Seen.Object.Active = true;
        Assert.True(Timer.IsOnTimer);
        Timer.Enabled = false;
        Host.Run(1);
        Assert.True(Timer.ClaimBtn!.ActiveInHierarchy);
    }

    [Fact]
    public void A_piece_with_one_drawing_has_its_seats_and_each_seat_its_own_use()
    {
        var pieces = FurnitureArt.Current.Pieces;
        var sofa = pieces.Values.First(static sketch => sketch.Front is { Seats.Length: > 1 });
        pieces["one_sided"] = sofa with { Picture = sofa.Front, Front = null, Back = null };
        var item = new PlaceableDecorationItemData { art = "one_sided", spawnableTags = [ActivityTag.RiroSit], seatTags = [[ActivityTag.RiroSleep]] };
        var seats = FurnitureTemplate.Declare(item).Get<PlaceableDecorationItemController>()!.Pivots;
        pieces.Remove("one_sided");
        Assert.Equal([ActivityTag.RiroSleep, ActivityTag.RiroSit], seats.Take(2).Select(static seat => seat.pivotData.spawnableTags.Single()));
    }

    [Fact]
    public void A_stay_goes_on_after_a_restart_and_can_be_over_by_then()
    {
        SendToWork();
        var end = Pia.DateBussy;
        Restart();
        Assert.Equal((end, true), (Timer.CurrentDuration, Timer.IsOnTimer));

        Roster.DestroyRiro(Pia.id);
        Host.LocalNow = end.AddHours(1);
        Restart();
        Host.Run(1);
        Assert.False(Timer.IsOnTimer);
        Assert.True(Timer.ClaimBtn!.ActiveInHierarchy);
        var before = Coins;
        Timer.ClaimButtonPressed();
        Assert.Equal(before + Pia.GetCoins(), Coins);
    }

    [Fact]
    public void An_idol_who_returns_to_a_station_is_there_from_the_first_frame()
    {
        SendToWork();
        Roster.DestroyRiro(Pia.id);
        Host.Step();
        Roster.InstantiateUserIdols();
        Assert.NotEqual(default, Pia.position);
        Assert.Equal(Pia.position, Roster.userIdolsGameObjects[Pia.id].WorldPosition);
    }

    [Fact]
    public void What_ends_while_the_player_decorates_is_paid_afterwards()
    {
        SendToWork();
        Game.decorationManager!.EnterDecorationMode();
        Roster.HideIdols();
        Host.Run(Pia.CurrentTime + 2, 0.1f);
        Assert.False(Timer.ClaimBtn!.ActiveInHierarchy);
        Assert.True(Pia.isAtStation);

        Game.decorationManager.ExitDecorationMode();
        Roster.EnableIdols();
        Assert.True(Timer.ClaimBtn.ActiveInHierarchy);
        var before = Coins;
        Timer.ClaimButtonPressed();
        Assert.Equal(before + Pia.GetCoins(), Coins);
    }

    [Fact]
    public void Dropped_on_the_desk_an_idol_works_there_and_cannot_be_lifted_meanwhile()
    {
        var desk = Find("Desk");
        Lift(Seen);
        CarryTo(Seen, MiddleOf(First, desk.PlaceableDeco!.itemArea.Position));
        Release();
        Host.Step();
        Assert.Equal((true, true, false), (Pia.isAtStation, Timer.IsOnTimer, desk.IsAvailable));
        Assert.Equal((false, false, true), (Seen.IsDragAvailable, CharacterDragingController.isDragging, Hud.Interactable));
    }

    [Fact]
    public void Lifted_before_the_player_collects_an_idol_still_gets_its_wage()
    {
        SendToWork();
        Host.Run(Pia.CurrentTime + 2, 0.1f);
        var before = Coins;
        Lift(Seen);
        Assert.Equal(before + Pia.GetCoins(), Coins);
        Assert.False(Pia.isAtStation);
        Assert.True(Find("Desk").IsAvailable);
    }

    [Fact]
    public void Sent_to_another_academy_before_the_player_collects_an_idol_still_gets_its_wage()
    {
        SendToWork();
        Host.Run(Pia.CurrentTime + 2, 0.1f);
        var before = Coins;
        Roster.Arrange(Harbour, [Pia]);
        Assert.Equal((before + Pia.GetCoins(), "harbour", false), (Coins, Pia.vizevazID, Pia.IsBusy));
    }

    [Fact]
    public void Work_by_the_second_pays_its_share_all_the_time()
    {
        SendToWork();
        var (wage, before) = (Pia.GetCoins(), Coins);
        Timer.collectType = InteractionTimer.CollectType.PerSecond;
        Seen.RiroActivityController!.RestCurrentFurniture();
        Host.Run(Pia.CurrentTime / 2);
        Assert.InRange(Coins - before, wage / 2 - 1, wage / 2);
        Host.Run(Pia.CurrentTime / 2 + 1);
        Assert.Equal(before + wage, Coins);
        Assert.True(Hud.Interactable);
    }

    [Theory]
    [InlineData(3903, "01:05:03")]
    [InlineData(3599, "59:59")]
    [InlineData(90000, "01:00:00")]
    public void The_countdown_shows_hours_only_when_there_are_any(int seconds, string shown)
    {
        SendToWork();
        var now = NTimeManager.CurrentTime;
        Timer.StartTimer(now.AddSeconds(seconds + 0.5), now, StationType.Work, null);
        Assert.Equal(shown, Timer.textTimer!.Text);
    }

    private void CollectWage()
    {
        SendToWork();
        Host.Run(Pia.CurrentTime + 1, 0.1f);
        Timer.ClaimButtonPressed();
    }

    /// <summary>The idol's object is made anew from its record, as after a start of the game.</summary>
    private void Restart()
    {
        Roster.DestroyRiro(Pia.id);
        Host.Step();
        Roster.InstantiateUserIdols();
        Host.Run(0.5f);
    }
}
