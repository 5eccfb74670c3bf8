using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.Care;

/// <summary>Idols in a furnished room of the academy, left to themselves.</summary>
public sealed class CompanyTests : GameRun
{
    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    private void Enter(int idols, int seed)
    {
        var dice = new Random(seed);
        Chance.Source = dice.NextDouble;
        Scenes.Load("main");
        Host.Run(1, 0.05f);
        ZTGameManager.VizevazManager.CurrentVizevazData.initialRiroLimit = idols;
        foreach (var entry in Assets.All<RiroInventoryItemData>("Inventory/Idols").Where(static e => Roster.GetUserRiroDataByInventoryID(e.id) is null).Take(idols - Roster.MyIdols.Count))
            Roster.userIdolsData.AddRiro(entry).MoveAtHome(true);
        Roster.InstantiateUserIdols();
        Assert.Equal(idols, Roster.Idols.Count());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Idols_who_stand_apart_find_each_other_and_talk(int seed)
    {
        Enter(3, seed);
        foreach (var (idol, cell) in Roster.Idols.Zip([new Cell(0, 0), new Cell(0, 7), new Cell(6, 5)]).ToList()) idol.ForcePointPlace(cell, idol.currentRoom!);
        var lives = Roster.Idols.Select(static idol => (RiroActivityController)idol.CharacterActivityController!).ToList();
        List<RiroActivityController> Talking() =>
            lives.FindAll(static life => life.myState is RiroActivityController.RiroState.Talking or RiroActivityController.RiroState.Laugthing);
        for (var seconds = 0; seconds < 300 && Talking().Count < 2; seconds++) Host.Run(1, 0.2f);
        Assert.True(Talking().Count >= 2, string.Join(", ", lives.Select(static life => $"{life.myState} at {life.Object.WorldPosition}")));
        // Who has walked behind a desk must not be seen on top of it.
        Assert.All(Talking().Select(static life => life.riroInteraction!), static idol =>
            Assert.Equal(idol.currentRoom!.SortingOrderOf(idol.ItemArea.Position), idol.sorting!.SortingOrder));
    }

    [Fact]
    public void Whom_a_station_takes_while_the_group_gathers_stays_at_work()
    {
        Enter(3, 1);
        ZTGameManager.RequestManager.currentRequest.Clear();
        var idol = Roster.Idols.First();
        var desk = Scenes.FindAll<InteractionFurniture>().First(static station => station.Type == StationType.Work);
        idol.ForcePointPlace(new Cell(0, 0), idol.currentRoom!);
        idol.MoveToStation(desk);

        idol.MakeRoom();

        Assert.Equal((true, desk.PlacePosition), (desk.IsBussy, idol.RiroData!.position));
    }

    [Theory]
    [InlineData(3, 1)]
    [InlineData(4, 2)]
    [InlineData(7, 3)]
    public void A_group_stands_close_and_in_sight_and_its_bubbles_cover_nothing(int count, int seed)
    {
        Enter(count, seed);
        Roster.SetIdolsInGroup();
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Host.Run(3, 0.05f);
        var idols = Roster.Idols.ToList();
        // In a larger group not everybody finds a free place within earshot.
        var far = count < 5 ? 1 : 1.5f;
        Assert.All(idols, idol => Assert.Contains(idols, other => other != idol && Vector3.Distance(other.Object.WorldPosition, idol.Object.WorldPosition) < far));
        Assert.All(idols, static idol => Assert.False(idol.currentRoom!.IsBehindFurniture(idol.ItemArea.Position)));
        var across = idols.Select(static idol => idol.Object.WorldPosition.X).Order().ToList();
        // From cell to cell it is only half a unit.
        if (count < 5) Assert.All(across.Zip(across.Skip(1)), static pair => Assert.True(pair.Second - pair.First > 0.7f));

        var bubbles = Scenes.FindAll<BubbleLook>().Select(static b => b.Icon.Object.WorldPosition.AsVector2()).ToList();
        var faces = idols.Select(static idol => idol.Object.GetInChildren<CharacterFigure>()!).Select(static f => f.Object.ToWorld(f.Head)).ToList();
        // Bubbles bob and shake a little.
        var radius = 0.85f * BubbleCrowd.Radius * ScreenSized.UnitsPerPixel;
        Assert.Equal(count, bubbles.Count);
        Assert.All(bubbles, bubble => Assert.Single(bubbles, other => Vector2.Distance(bubble, other) < 2 * radius));
        Assert.All(bubbles, bubble => Assert.DoesNotContain(faces, face => Vector2.Distance(bubble, face) < radius + BubbleCrowd.FaceRadius));
    }

    [Theory]
    [InlineData(0), InlineData(0.4f), InlineData(1.2f)]
    public void Wishes_that_are_tapped_in_a_row_are_all_granted_and_stay_under_the_pointer(float pause)
    {
        Enter(3, 1);
        Roster.SetIdolsInGroup();
        ZTGameManager.RequestManager.GenerateRestRequest();
        Host.Run(5, 0.05f);
        var camera = ZTGameManager.CameraController.Position;

        foreach (var idol in Roster.Idols.ToList())
        {
            Host.Click(idol.Object.FindDeep("Sign")!);
            Host.Run(pause, 0.05f);
            Assert.Equal(camera, ZTGameManager.CameraController.Position);
        }
        Host.Run(1.5f, 0.05f);
        Assert.All(Roster.Idols, static idol => Assert.True(idol.IsOnStation));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_wish_that_lacks_its_furniture_calls_nobody_away_from_the_next_one()
    {
        Enter(2, 1);
        Roster.SetIdolsInGroup();
        var (dirty, tired) = (Roster.Idols.First(), Roster.Idols.Last());
        foreach (var piece in Scenes.FindAll<InteractionFurniture>())
            if (piece.Offers(ActivityTag.RiroSpa) || piece.Offers(ActivityTag.RiroToilet)) piece.Object.Remove();
        ZTGameManager.RequestManager.GenerateRestRequest();
        ZTGameManager.RequestManager.AddRequestToRiro(dirty.RiroID, RequestTypes.Clean);
        Host.Run(5, 0.05f);

        var sign = dirty.Object.FindDeep("Sign")!;
        Host.Click(sign);
        Host.Run(0.3f, 0.05f);
        Host.Click(tired.Object.FindDeep("Sign")!);
        Host.Run(2, 0.05f);
        Assert.Equal((true, false), (tired.IsOnStation, Zevra.PopUp!.IsAnyPopupOpen()));

        // Whoever wants to see to it is led on, also by a double click.
        Host.Click(sign);
        Host.PressPointer();
        Host.Run(0.05f);
        Host.ReleasePointer();
        Host.Run(2, 0.05f);
        Assert.True(Zevra.PopUp.IsAnyPopupOpen());
        Host.AssertNoErrors();
    }

    [Theory]
    [InlineData(RequestTypes.Rest, true, 0), InlineData(RequestTypes.Work, true, 0.2f), InlineData(RequestTypes.Clean, false, 0.2f)]
    public void Whoever_wants_to_go_somewhere_leaves_the_talk_with_another_alone(RequestTypes wish, bool hasPlace, float later)
    {
        Enter(3, 1);
        Roster.SetIdolsInGroup();
        var (hungry, tired) = (Roster.Idols.First(), Roster.Idols.Last());
        ZTGameManager.RequestManager.GenerateRestRequest();
        ZTGameManager.RequestManager.AddRequestToRiro(hungry.RiroID, RequestTypes.Food);
        ZTGameManager.RequestManager.AddRequestToRiro(tired.RiroID, wish);
        Host.Run(5, 0.05f);

        Host.Click(hungry.Object.FindDeep("Sign")!);
        var view = ZTGameManager.CameraController.targetPosition;
        // The other's speech box may open under the finger.
        Host.Run(later);
        Host.MovePointer(tired.Object);
        Host.PressPointer();
        Host.Run(0.1f);
        Host.ReleasePointer();
        Host.Run(2, 0.05f);
        Assert.Equal(view, ZTGameManager.CameraController.targetPosition);
        Assert.Equal("Pia", Scenes.Find<ZevraSayDialog>()!.NameText!.Shown);
        Assert.Equal((hasPlace, true), (tired.RiroData!.isAtStation, ZTGameManager.RequestManager.ResquestOpen));
        for (var i = 0; i < 10 && Zevra.PopUp!.Top is null; i++)
        {
            Host.Click(new Vector2(960, 100));
            Host.Run(0.5f, 0.05f);
        }
        Assert.Equal(hungry.RiroID, Assert.IsType<PopUpQuickDisplayItems>(Zevra.PopUp!.Top).Eater?.RiroID);
    }

    [Fact]
    public void Whoever_leaves_for_a_song_right_after_a_wish_is_shown_no_furniture_on_the_way()
    {
        Enter(2, 1);
        ZTGameManager.RequestManager.GenerateTypeRequest(RequestTypes.Clean);
        Host.Run(5, 0.05f);
        Host.Click(Roster.Idols.First().Object.FindDeep("Sign")!);
        Host.Click(ZTGameManager.MainHud.BottomLayoutController.minigame!.Object);
        Host.Run(1, 0.05f);
        Assert.True(ZTGameManager.MainHud.Transition.IsTransitioning);
        Assert.Null(Zevra.PopUp!.Top);
    }

    [Fact]
    public void A_new_level_that_is_celebrated_after_a_trip_is_there_to_stay()
    {
        Enter(2, 1);
        foreach (var idol in Roster.MyIdols) (idol.trainingLevel, idol.duplicates) = (idol.GetTrainingPointsRequired(), 5);
        ZTGameManager.RequestManager.GenerateLevelUpRequest();
        Host.Run(5, 0.05f);
        Host.Click(Roster.Idols.First().Object.FindDeep("Sign")!);
        Host.Click(ZTGameManager.MainHud.BottomLayoutController.minigame!.Object);
        Host.Run(6, 0.05f);
        TapBeat.MinigameManager.Instance!.Exit();
        Host.Run(4, 0.05f);
        Assert.Equal((1, 3), (RevealShow.Showing, Roster.MyIdols.Sum(static idol => idol.level)));
    }

    [Fact]
    public void Whoever_leaves_for_a_concert_before_her_talk_lets_the_others_talk()
    {
        Enter(3, 1);
        Roster.SetIdolsInGroup();
        ZTGameManager.RequestManager.GenerateFoodRequest();
        var (singer, hungry) = (Roster.Idols.First(), Roster.Idols.Last());
        ZTGameManager.RequestManager.AddRequestToRiro(singer.RiroID, RequestTypes.Concert);
        Host.Run(5, 0.05f);
        Host.Click(singer.Object.FindDeep("Sign")!);
        Host.Click(ZTGameManager.MainHud.BottomLayoutController.Concert.Object);
        Host.Run(1, 0.05f);
        Zevra.PopUp!.CloseAll();
        ZTGameManager.ConcertManager.LoadEvent(ZTGameManager.ConcertManager.ConcertDatas.Find(static venue => venue.concerType == ConcertData.ConcerType.Event)!, [singer.RiroData!], null);
        Host.Run(6, 0.05f);
        Host.Click(hungry.Object.FindDeep("Sign")!);
        Host.Run(1, 0.05f);
        Assert.NotNull(Scenes.Find<ZevraSayDialog>());
    }

    [Theory, InlineData("another object"), InlineData("another academy"), InlineData("another speaker")]
    public void Whatever_cuts_a_talk_lets_the_others_talk(string cut)
    {
        Enter(3, 1);
        Roster.SetIdolsInGroup();
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Host.Run(5, 0.05f);
        Host.Click(Roster.Idols.First().Object.FindDeep("Sign")!);
        Host.Run(1, 0.05f);
        var academies = ZTGameManager.VizevazManager;
        var home = academies.CurrentVizevazData;
        if (cut == "another object") Roster.ReturnMainRiroActivity(Roster.Idols.First().RiroData!, destroy: true, place: true, disableAfterSpawn: false);
        else if (cut == "another speaker") Scenes.Find<ZevraSayDialog>()!.Object.Active = false;
        else
            foreach (var academy in (ReadOnlySpan<VizevazData>)[academies.AcademiesDatas.First(a => a != home), home])
            {
                academies.ChangeVizevaz(academy, showUnlockBFD: false, null);
                Host.Run(10, 0.05f);
            }
        for (var i = 0; i < 4; i++)
        {
            Host.Click(new Vector2(960, 100));
            Host.Run(1, 0.05f);
        }
        Assert.Null(Scenes.Find<ZevraSayDialog>());
        Host.Click(Roster.Idols.Last().Object.FindDeep("Sign")!);
        Host.Run(1, 0.05f);
        Assert.NotNull(Scenes.Find<ZevraSayDialog>());
    }

    [Fact]
    public void Whoever_was_just_paid_makes_room_while_another_asks_for_the_place()
    {
        Enter(2, 1);
        var worker = Roster.Idols.First().RiroData!;
        Roster.Idols.First().OptionsController!.GoToStation(StationType.Work);
        Host.Run(worker.CurrentTime + 5, 0.1f);
        ZTGameManager.RequestManager.GenerateTraningRequest();
        Host.Run(2, 0.05f);
        var seated = Roster.UserIdolsGameObjects[worker.id].Get<RiroInteractionController>()!;
        Host.Click(seated.Timer!.ClaimBtn!.Find("Sign")!);
        Host.Click(Roster.Idols.First(idol => idol != seated).Object.FindDeep("Sign")!);
        Host.Run(4, 0.05f);
        Assert.NotNull(Scenes.Find<ZevraSayDialog>());
        Assert.False(seated.IsAlive());
    }

    [Fact]
    public void Whoever_is_hungry_after_work_is_served_at_the_desk_and_says_thanks()
    {
        Enter(2, 1);
        var worker = Roster.Idols.First().RiroData!;
        RiroInteractionController Seen() => Roster.UserIdolsGameObjects[worker.id].Get<RiroInteractionController>()!;
        Seen().OptionsController!.GoToStation(StationType.Work);
        Host.Run(worker.CurrentTime + 5, 0.1f);
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Host.Click(Seen().Timer!.ClaimBtn!.Find("Sign")!);
        Host.Run(1.8f);
        Host.Click(Seen().Object.FindDeep("Sign")!);
        Host.Run(3, 0.05f);
        for (var i = 0; i < 3 && Zevra.PopUp!.Top is null; i++)
        {
            Host.Click(new Vector2(960, 100));
            Host.Run(0.5f, 0.05f);
        }
        Host.Run(1);
        Host.Drag(Assert.IsType<PopUpQuickDisplayItems>(Zevra.PopUp!.Top).SlotsItemss[0].Object, Seen().Object);
        Assert.True(Host.RunUntil(static () => Scenes.Find<ZevraSayDialog>() is not null));
    }

    [Fact]
    public void Whoever_leaps_to_work_cannot_be_asked_for_her_wish_on_the_way()
    {
        Enter(2, 1);
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Host.Run(5, 0.05f);
        var hungry = Roster.Idols.First();
        hungry.OptionsController!.GoToStation(StationType.Work);
        Host.Run(0.5f);
        Host.Click(hungry.Object.FindDeep("Sign")!);
        Host.Run(3, 0.05f);
        Assert.Null(Scenes.Find<ZevraSayDialog>());
    }

    [Fact]
    public void A_screen_that_is_opened_right_after_a_wish_comes_first()
    {
        Enter(2, 1);
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Host.Run(5, 0.05f);
        Host.Click(Roster.Idols.First().Object.FindDeep("Sign")!);
        Host.Click(ZTGameManager.MainHud.BottomLayoutController.Shop.Object);
        Host.Run(2, 0.05f);
        Assert.Null(Scenes.Find<ZevraSayDialog>());
        Zevra.PopUp!.CloseAll();
        Host.Run(1, 0.05f);
        Assert.NotNull(Scenes.Find<ZevraSayDialog>());
    }

    [Fact]
    public void Whoever_decorates_right_after_tapping_a_wish_finds_it_again()
    {
        Enter(2, 1);
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Host.Run(5, 0.05f);
        var hungry = Roster.Idols.First();
        Host.Click(hungry.Object.FindDeep("Sign")!);
        Host.Click(ZTGameManager.MainHud.BottomLayoutController.Furniture.Object);
        Host.Run(2, 0.05f);
        Assert.IsType<DecorationPopup>(Zevra.PopUp!.Top);
        Zevra.PopUp.CloseAll();
        Host.Run(3, 0.05f);
        Assert.Null(Scenes.Find<ZevraSayDialog>());
        Host.Click(hungry.Object.FindDeep("Sign")!);
        Host.Run(1, 0.05f);
        Assert.NotNull(Scenes.Find<ZevraSayDialog>());
    }

    [Fact]
    public void New_levels_that_are_tapped_together_are_celebrated_one_after_the_other()
    {
        Enter(2, 1);
        var risen = Roster.MyIdols;
        foreach (var idol in risen) (idol.trainingLevel, idol.duplicates) = (idol.GetTrainingPointsRequired(), 5);
        ZTGameManager.RequestManager.GenerateLevelUpRequest();
        Host.Run(5, 0.05f);
        foreach (var idol in Roster.Idols.ToList()) Host.Click(idol.Object.FindDeep("Sign")!);
        Host.Run(3, 0.05f);
        Assert.Equal((1, 3), (RevealShow.Showing, risen.Sum(static idol => idol.level)));
        for (var i = 0; i < 30 && risen.Exists(static idol => idol.level == 1); i++)
        {
            Host.Click(new Vector2(960, 100));
            Host.Run(1, 0.05f);
        }
        Assert.Equal((1, 4), (RevealShow.Showing, risen.Sum(static idol => idol.level)));
    }

    [Fact]
    public void A_group_spreads_over_the_rooms_and_leaves_nobody_alone()
    {
        Enter(6, 1);
        foreach (var room in ZTGameManager.VizevazManager.CurrentVizevazData.myRooms) ZTGameManager.RoomsManager.UnlockManualRoom(room);
        SaveReplacement.Reload();
        Assert.True(Host.RunUntil(static () => !SaveReplacement.IsUnderWay));
        Host.Run(2, 0.05f);
        Assert.Equal([6], Groups());
        var camera = ZTGameManager.CameraController.Position;

        Assert.True(Host.RunUntil(static () =>
        {
            // A wish that is tapped in the air cannot be granted.
            Assert.DoesNotContain(Roster.Idols, static idol => idol is { isJumping: true, RiroRequest.CurrentRequest: not null });
            return Groups() is [2, 4];
        }, 120), string.Join(", ", Groups()));
        Host.Run(20, 0.05f);

        Assert.Equal([2, 4], Groups());
        Assert.Equal(camera, ZTGameManager.CameraController.Position);
        Host.AssertNoErrors();

        static List<int> Groups() => [.. Roster.Idols.GroupBy(static idol => idol.currentRoom).Select(static group => group.Count()).Order()];
    }

    [Theory]
    [InlineData(3)]
    [InlineData(9)]
    [InlineData(36)]
    public void Bubbles_make_room_for_the_countdown_of_a_neighbour(int seed)
    {
        Host.ScreenSize = new(720, 1280);
        Enter(5, seed);
        Roster.SetIdolsInGroup();
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Host.Run(3, 0.05f);
        var idol = Roster.Idols.First();
        idol.MoveToFurniture(Scenes.FindAll<InteractionFurniture>().Where(static seat => seat.IsAvailable).MinBy(seat => Vector3.Distance(seat.Object.WorldPosition, idol.Object.WorldPosition))!);
        Host.Run(4, 0.02f);

        var bubbles = Scenes.FindAll<BubbleLook>().Select(static b => b.Icon.Object.WorldPosition.AsVector2() / ScreenSized.UnitsPerPixel).ToList();
        Assert.Equal(4, bubbles.Count);
        Assert.All(bubbles, bubble => Assert.Single(bubbles, other => Vector2.Distance(bubble, other) < 1.7f * BubbleCrowd.Radius));
    }

    [Fact]
    public void A_bubble_keeps_off_the_countdown_of_somebody_who_lies_down()
    {
        Enter(2, 1);
        var (sleeper, hungry) = (Roster.Idols.First(), Roster.Idols.Last());
        var bed = Scenes.FindAll<InteractionFurniture>().First(static piece => piece.PlaceableDeco!.ItemData!.Name.Contains("Bed", StringComparison.Ordinal));
        ZTGameManager.RequestManager.GenerateFoodRequest();
        var room = hungry.currentRoom!;
        hungry.ForcePointPlace(room.mainTilemap!.Cells.Where(room.IsGoodToStandOn).MinBy(cell => Vector3.Distance(room.Grid.CornerOf(cell), bed.Object.WorldPosition)), room);
        Host.Run(1, 0.05f);
        sleeper.MoveToFurniture(bed);
        Host.Run(5, 0.05f);
        var ring = Scenes.FindAll<InteractionTimer>().Single(static timer => timer.IsShown).fill!.Object.WorldPosition.AsVector2();
        var bubble = Scenes.FindAll<BubbleLook>().Single(static look => look.Object.ActiveInHierarchy).Icon.Object.WorldPosition.AsVector2();
        Assert.True(Vector2.Distance(ring, bubble) / ScreenSized.UnitsPerPixel > 0.95f * (TimerScreen.Radius + BubbleCrowd.Radius));
    }

    [Fact]
    public void Countdowns_over_neighbours_on_a_sofa_stand_apart_for_as_long_as_there_are_two()
    {
        Enter(2, 1);
        var sofa = Scenes.FindAll<InteractionFurniture>().First(static piece => piece.PlaceableDeco!.Pivots.Count > 1);
        foreach (var idol in Roster.Idols.ToList())
        {
            idol.MoveToFurniture(sofa);
            Host.Run(2, 0.05f);
        }
        var timers = Scenes.FindAll<InteractionTimer>().ToList();
        var rings = timers.Select(static timer => timer.fill!.Object.WorldPosition.AsVector2() / ScreenSized.UnitsPerPixel).ToList();
        Assert.Equal(2, rings.Count);
        Assert.InRange(Vector2.Distance(rings[0], rings[1]), 2 * TimerScreen.Radius - 4, 2 * TimerScreen.Radius + 4);

        timers[0].CloseClaimButton();
        Host.Run(1, 0.05f);
        Assert.Equal(0, timers[1].Aside);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whom_a_countdown_hides_steps_out_from_behind_it(bool hasWish)
    {
        Enter(2, 1);
        var (seated, idol) = (Roster.Idols.First(), Roster.Idols.Last());
        seated.MoveToFurniture(Scenes.FindAll<InteractionFurniture>().Where(static seat => seat.IsAvailable).MinBy(static seat => seat.Object.WorldPosition.Y)!);
        Host.Run(2, 0.05f);
        ZTGameManager.RequestManager.currentRequest.Clear();
        if (hasWish) ZTGameManager.RequestManager.GenerateFoodRequest();
        var room = idol.currentRoom!;
        idol.ForcePointPlace(room.mainTilemap!.Cells.ToList().First(cell => room.CanTakeArea(new CellBox(cell, new Cell(1, 1, 1)), PlaceableType.Floor) && IsHidden(cell)), room);
        Assert.True(TimerAside.Covers(Face()));

        Assert.True(Host.RunUntil(() => !TimerAside.Covers(Face()), 20));

        Vector2 Face() => idol.Object.GetInChildren<CharacterFigure>() is { } figure ? figure.Object.ToWorld(figure.Head) : default;
        bool IsHidden(Cell cell) => TimerAside.Covers(CharacterDragingController.Standing(room.Grid.CornerOf(cell)).AsVector2() + Face() - idol.Object.WorldPosition.AsVector2());
    }

    [Fact]
    public void Countdowns_in_a_row_touch_neither_each_other_nor_the_buttons_of_their_neighbours()
    {
        Enter(4, 1);
        foreach (var idol in Roster.Idols.ToList())
        {
            var seats = Scenes.FindAll<InteractionFurniture>().Where(static seat => seat.IsAvailable && seat.PlaceableDeco!.Pivots.Count > 0);
            idol.MoveToFurniture(seats.MinBy(seat => Vector3.Distance(seat.Object.WorldPosition, Scenes.FindAll<InteractionFurniture>()[0].Object.WorldPosition))!);
            Host.Run(2, 0.05f);
        }
        ZTGameManager.CameraController.Zoom(-1000);
        Host.Run(2, 0.05f);
        var timers = Scenes.FindAll<InteractionTimer>().FindAll(static timer => timer.IsShown);
        Assert.True(timers.Count > 2);
        foreach (var (one, other) in timers.SelectMany(one => timers.Where(other => other != one).Select(other => (one, other))))
        {
            var ring = Place(one.fill!.Object);
            Assert.True(Vector2.Distance(ring, Place(other.fill!.Object)) > 2 * TimerScreen.Radius - 4);
            Assert.True(Vector2.Distance(ring, Place(other.videoButton!)) > TimerScreen.Radius + TimerScreen.VideoRadius - 12);
        }

        static Vector2 Place(SceneObject o) => o.ToWorld(o.LocalRect.Center) / ScreenSized.UnitsPerPixel;
    }

    [Theory]
    [InlineData(3, 1, 1280, 720)]
    [InlineData(5, 2, 720, 1280)]
    [InlineData(6, 3, 1280, 720)]
    [InlineData(8, 4, 720, 1280)]
    public void The_first_view_shows_every_face_beside_somebody_who_works(int count, int seed, float width, float height)
    {
        Host.ScreenSize = new(width, height);
        Enter(count, seed);
        Roster.Idols.First().InstantMoveToFurniture(Scenes.FindAll<InteractionFurniture>().First(static station => station.Type == StationType.Work));
        Host.Run(1, 0.05f);
        SaveReplacement.Reload();
        Assert.True(Host.RunUntil(static () => !SaveReplacement.IsUnderWay));
        Host.Run(2, 0.05f);

        var people = Roster.UserIdolsGameObjects.Values.Append(Roster.playerAvatar!.Object).Select(static o => o.GetInChildren<CharacterFigure>()!)
            .Select(static figure => figure.Object.ToWorld(figure.Head)).ToList();
        Assert.Equal(count + 1, people.Count);
        Assert.All(people.SkipLast(1), face => Assert.True(Camera.Main!.VisibleArea.Contains(face)));
        Assert.All(people, face => Assert.Single(people, other => Math.Abs(other.X - face.X) < 0.65f && Math.Abs(other.Y - face.Y) < 1));

        var countdown = Roster.Idols.Single(static idol => idol.IsOnStation).Timer!.Object.WorldPosition.AsVector2() + TimerScreen.Middle * ScreenSized.UnitsPerPixel;
        Assert.All(Scenes.FindAll<BubbleLook>(), bubble =>
            Assert.True(Vector2.Distance(bubble.Icon.Object.WorldPosition.AsVector2(), countdown) > TimerScreen.Radius * ScreenSized.UnitsPerPixel));
    }

    [Theory]
    [InlineData(8, 3, true)]
    [InlineData(6, 0, false)]
    [InlineData(4, 5, false)]
    public void The_desk_hides_only_who_stands_behind_it(int x, int y, bool isHidden)
    {
        Enter(2, 1);
        Assert.Equal(isHidden, ZTGameManager.DecorationManager.RoomsInHouse[0].IsBehindFurniture(new Cell(x, y)));
    }

    [Fact]
    public void Loading_the_academy_anew_keeps_the_wishes_and_warns_of_nothing()
    {
        Enter(3, 1);
        var before = ZTGameManager.RequestManager;
        before.GenerateSleepRequest();
        Host.Entries.Clear();
        SaveReplacement.Reload();
        Assert.True(Host.RunUntil(static () => !SaveReplacement.IsUnderWay));
        Host.Run(2, 0.05f);
        Assert.NotSame(before, ZTGameManager.RequestManager);
        Assert.Equal(3, ZTGameManager.RequestManager.currentRequest.Count(static wish => wish.Type == RequestTypes.Sleep));
        Assert.DoesNotContain(Host.Entries, static entry => entry.Level != LogLevel.Info);
    }

    [Fact]
    public void The_developers_reset_frees_the_stations_and_brings_everybody_back()
    {
        Enter(3, 1);
        Assert.True(Roster.Idols.First().OptionsController!.GoToStation(StationType.Work));
        Host.Run(2, 0.05f);
        var desk = Assert.Single(Scenes.FindAll<InteractionFurniture>(), static station => station.IsBussy);
        Roster.RestoreIdolsCheat();
        Host.Run(2, 0.05f);
        Assert.True(desk.IsAvailable);
        Assert.Equal(3, Roster.Idols.Count(static idol => idol is { IsOnFurniture: false, RiroData.isAtHome: true }));
        Assert.Single(Scenes.FindAll<PlayerAvatarDragController>());
    }
}
