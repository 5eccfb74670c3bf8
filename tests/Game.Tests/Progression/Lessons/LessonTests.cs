using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>A new player who does what the hand shows, and taps when it shows nothing.</summary>
public sealed partial class LessonTests : IDisposable
{
    private const int MostActs = 500;

    private readonly string save = Directory.CreateTempSubdirectory("lessons").FullName;
    private HeadlessHost host;
    private string? set = "town";

    public LessonTests() => host = Start();

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(save, recursive: true);
    }

    private HeadlessHost Start()
    {
        var started = new HeadlessHost(EncoreGame.Definition with
        {
            Declare = static () =>
            {
                TutorialManager.TeachesNewPlayers = true;
                EncoreGame.Definition.Declare();
                Scenes.Define(new SceneDefinition("stage", -2, static () => []));
            },
        }, save);
        started.Start("stage");
        if (set is not null) LessonCatalogue.Instance.newPlayers = set;
        Scenes.Load("main");
        started.Step();
        return started;
    }

    /// <summary>Begins again, as somebody who gets a certain set.</summary>
    private void Choose(string? name)
    {
        host.Dispose();
        Directory.Delete(save, recursive: true);
        set = name;
        host = Start();
    }

    private void Restart()
    {
        host.Dispose();
        host = Start();
    }

    private static string Step =>
        $"{TutorialManager.Instance!.blocks.Find(static lesson => lesson.Triggered)?.name}{HallStep} {ZTGameManager.ZTTutorialController.hand!.Target?.Name}";

    /// <summary>The hall's lesson has steps of its own.</summary>
    private static string HallStep => DadaZererazo.ZTGameManager.Instance?.ztTutorialController is { } hall
        ? $"/{hall.tutorialBlocksList.ElementAtOrDefault(hall.Index)?.Name}" : "";

    [Theory]
    [InlineData("stage", "Idol_Pia"), InlineData("town", "Idol_Pia"), InlineData("classic", "Idol_Mimi Idol_Pia")]
    public void Whoever_follows_the_hand_comes_through(string name, string idols)
    {
        Choose(name);
        for (var i = 0; i < MostActs && !ZTTutorialController.Finished; i++) Act();
        Assert.True(ZTTutorialController.Finished, Step);
        Assert.Equal(idols, string.Join(' ', ZTGameManager.UserIdolsManager.MyIdols.Select(static idol => idol.Entry!.Name)));
        Assert.True(ZTGameManager.CameraController.IsInteractable);
        Assert.False(ZTGameManager.UserIdolsManager.PlayerAvatar?.CharacterActivityController?.currentOrientation is RiroOrientation.BackLeft or RiroOrientation.BackRight);
        for (var i = 0; i < 12 && Scenes.Find<DailyRewardPopup>() is null; i++)
            if (Scenes.Find<TutorialDressingPopUp>() is null) host.Run(0.7f);
            else Act();
        Assert.NotNull(Scenes.Find<DailyRewardPopup>());
        Assert.True(PopupNavigationController.AllowBackButton);
        Assert.All([.. ZTTutorialController.LaterTiles], static tile => Assert.True(tile!.Object.Active));
        Assert.True(ZTGameManager.MainHud.BottomLayoutController.Shop.alert!.Active);
        host.AssertNoErrors();
    }

    [Theory]
    [InlineData("stage", 30), InlineData("stage", 30, true), InlineData("town", 15), InlineData("classic", 10)]
    public void Leaving_in_the_middle_of_any_step_keeps_nobody(string name, int steps, bool quits = false)
    {
        Choose(name);
        var left = new HashSet<string>();
        for (var i = 0; i < 6 * MostActs && !ZTTutorialController.Finished; i++)
        {
            Act();
            if (ZTTutorialController.Finished || !left.Add(Step)) continue;
            // The set is the player's, whatever new ones get meanwhile.
            if (ZTTutorialController.GachaFinished) set = name == "town" ? "classic" : "town";
            // Otherwise it is a crash, which loses the last seconds.
            if (quits) host.Quit();
            Restart();
        }
        Assert.True(left.Count > steps);
        Assert.True(ZTTutorialController.Finished, Step);
        Assert.Equal(name, Lessons.Set.Name);
        host.AssertNoErrors();
    }

    [Theory]
    [InlineData("town", "T_OkAvatar T_CloseInfoNote T_TapOnGacha T_FirstTapDialogGacha T_EndGacha T_RepairDialogsEnd T_DropRiro T_EndConcert T_DecoDialogs "
        + "T_FirstDrag T_FirstDrop T_LastDrag T_LastDrop T_DecoDialogsEnd T_StartBlockRequest T_OpenOptions T_MoveToWorkStation T_TapEndDialogs")]
    [InlineData("stage", "T_RepairDialogsEnd T_TapOnConcertBtn T_TapOnLaunchConcert T2_Welcome T2_StoreButton T2_FreeRiroButton T_SlotRiro T_DragRiro T_DropRiro "
        + "T_FirstBox T_TapDropCoin T_TapDropLove1 T_InfoLove T_TapDropLove4 T2_GeneralUpgradeButton T2_ChecklistButton T2_FreeUpgrade T_FirstAd T2_BonusEnd "
        + "T2_FirstUpgrade T2_FirstStarStore T2_StageCompleteButton T2_MapButton T2_NextStage T_EndConcert T_DecoDialogs")]
    [InlineData("classic", "FirstTapDialog TapEndDialog T_TapOnGacha T_TapOnRepair TapOnConertBtn T_TapOnLaunchConcert T_FirstDrag T_LastDrop "
        + "T_StartBlockRequest AfterfoodDialog EndTraninig T_TapEndDialogs")]
    public void Each_stretch_of_the_way_is_reported_once_and_in_its_order(string name, string events)
    {
        Choose(name);
        CCPA.SetAge(30);
        for (var i = 0; i < MostActs && !ZTTutorialController.Finished; i++) Act();
        var wanted = events.Split(' ');
        var sent = host.Entries.Select(static entry => entry.Text.Split(' ')).Where(static words => words[0] == "Analytic:").Select(static words => words[1]);
        Assert.Equal(wanted, sent.Where(wanted.Contains));
    }

    [Fact]
    public void Who_began_before_saves_named_a_set_goes_on_in_town()
    {
        Choose("town");
        while (!ZTTutorialController.GachaFinished) Act();
        SaveManager.SetPersistentVariable(SaveVariables.LessonSet, "");
        set = "classic";
        Restart();
        Assert.Equal("town", Lessons.Set.Name);
    }

    [Fact]
    public void A_repair_that_was_left_begins_again_with_a_closed_room()
    {
        static UnlockRoomController Site() => Scenes.FindAll<UnlockRoomController>().Find(static room => room.Name == "3002")!;
        ActUntil(static () => Site()?.RoomData is { IsUnlocked: true });
        host.Quit();
        Restart();
        host.Run(15);
        Assert.Equal((false, false, 0), (Site().RoomData!.IsUnlocked, Site().RoomData!.IsRepaired, Site().Room.GetAmount()));
        Assert.False(Site().TimerGameObject.Active || Site().DoneGameObject.Active);

        ActUntil(static () => ZTTutorialController.RepairFinished);
        Assert.Equal(2, ZTGameManager.RoomsManager.UserRooms.UnlockedRooms);
    }

    [Theory]
    [InlineData("town", true), InlineData("classic", true), InlineData("classic", false)]
    public void Nobody_asks_for_a_repair_that_was_paid_or_opened_before_the_game_was_left(string name, bool isOpen)
    {
        Choose(name);
        ActUntil(() => isOpen ? Scenes.Find<UnlockRoomBfdPopup>() is not null : Scenes.Find<UnlockRoomController>()?.RoomData is { IsUnlocked: true });
        host.Quit();
        Restart();
        Assert.False(ZTTutorialController.RepairFinished);
        ActUntil(static () => ZTTutorialController.RepairFinished || Scenes.Find<ZevraSayDialog>() is not null);
        Assert.True(ZTTutorialController.RepairFinished);
        host.AssertNoErrors();
    }

    [Fact]
    public void An_idol_whose_first_work_was_left_stands_in_the_room_again()
    {
        Choose("stage");
        ActUntil(static () => ZTGameManager.UserIdolsManager.MyIdols is [{ isAtStation: true }]);
        host.Run(1);
        host.Quit();
        Restart();
        host.Run(5);
        Assert.NotNull(Scenes.Find<RiroInteractionController>()!.Object.GetInParents<EditableRoom>());
        ActUntil(static () => ZTTutorialController.Finished);
        host.AssertNoErrors();
    }

    [Fact]
    public void The_idols_menu_is_whole_again_however_its_lesson_ends()
    {
        Choose("town");
        RiroOptionsController? options = null;
        while (options is not { AreOptionsOpen: true })
        {
            Act();
            options = Scenes.Find<RiroInteractionController>()?.OptionsController;
        }
        options.CloseOptionsHard();
        Assert.True(options.AreOptionsOpen);
        Assert.Equal([false, true, true, false, false], options.OptionsMenu!.Children.Select(static entry => entry.Active));

        TutorialManager.Finish(TutorialKeys.Request);
        Assert.All(options.OptionsMenu.Children, static entry => Assert.True(entry.Active));
        Assert.Equal((false, true), (options.disableCloseOptions, options.RiroInteractionController!.CanDrag));
    }

    [Theory]
    [InlineData("town", 1, 1920, 1080), InlineData("town", 2, 900, 1600), InlineData("town", 3, 1280, 720), InlineData("classic", 4, 900, 1600)]
    [InlineData("stage", 5, 1920, 1080), InlineData("stage", 6, 900, 1600)]
    public void Whoever_strays_finds_back(string name, int seed, int width, int height)
    {
        Choose(name);
        var random = new Random(seed);
        host.ScreenSize = new(width, height);
        for (var i = 0; i < 6 * MostActs && !ZTTutorialController.Finished; i++)
        {
            Act();
            if (random.Next(3) > 0) continue;
            // Anywhere, and often on the dock.
            host.Click(host.ScreenSize * new Vector2(random.NextSingle(), random.Next(2) == 0 ? random.NextSingle() : 0.1f));
            host.Run(random.NextSingle() * 2);
        }
        Assert.True(ZTTutorialController.Finished, Step);
        host.AssertNoErrors();
    }

    [Theory]
    [InlineData("stage", "T_EndGacha T_CloseBFDUnlocks T_EndConcert T_LastDrop T_MoveToWorkStation")]
    [InlineData("town", "T_EndGacha T_CloseBFDUnlocks T_EndConcert T_LastDrop T_MoveToWorkStation")]
    [InlineData("classic", "T_TapOnGacha T_CloseBFDUnlocks T_EndConcert T_LastDrop EndTraninig")]
    public void Whoever_would_always_rather_go_to_a_concert_misses_no_lesson(string name, string ends)
    {
        Choose(name);
        CCPA.SetAge(30);
        var refusals = new HashSet<string>();
        for (var i = 0; i < 2 * MostActs && !ZTTutorialController.Finished; i++)
        {
            Act();
            if (!ZTGameManager.MainHud.IsFree) continue;
            host.Click(ZTGameManager.MainHud.BottomLayoutController.Concert.Object);
            host.Run(0.4f);
            if (ZTGameManager.MainHud.PopUpInfo.tmpro!.Text == "@Info_ConcertLater") refusals.Add(Step.Split(' ')[0]);
            if (Scenes.Find<ConcertUIItem>() is { } card) host.Click(card.StartButton.Object);
            else if (Scenes.Find<Concert_Popup>() is { } lineUp) host.Click(lineUp.AcceptButton!.Object);
        }
        Assert.True(ZTTutorialController.Finished, Step);
        Assert.True(refusals.Count > 2, string.Join(' ', refusals));
        var sent = host.Entries.Select(static entry => entry.Text.Split(' ')).Where(static words => words[0] == "Analytic:").Select(static words => words[1]);
        Assert.Empty(ends.Split(' ').Except(sent));
        Assert.True(ZTGameManager.ZTTutorialController.AreConcertsOpen);
        host.AssertNoErrors();
    }

    [Theory]
    [InlineData("stage"), InlineData("classic")]
    public void The_lessons_wait_for_whoever_looks_into_the_settings_at_each_step(string name)
    {
        Choose(name);
        var seen = new HashSet<string>();
        for (var i = 0; i < MostActs && !ZTTutorialController.Finished; i++)
        {
            Act();
            var (hud, hand) = (ZTGameManager.MainHud, ZTGameManager.ZTTutorialController.hand!);
            if (!hud.IsFree || !hand.Shade.Mask.IsActiveAndEnabled || !seen.Add(Step)) continue;
            host.Click(hud.TopLayoutController.Options.Object);
            host.Run(1);
            Assert.True(Zevra.PopUp!.Top is SettingsPopup && !hand.Shade.Mask.IsActiveAndEnabled, Step);
            host.Press(Key.Escape);
            host.Run(1);
        }
        Assert.True(ZTTutorialController.Finished && seen.Count > 3, Step);
        host.AssertNoErrors();
    }

    [Fact]
    public void A_popup_that_a_lesson_holds_has_a_grey_cross_and_Escape_leaves_any_other()
    {
        Choose("stage");
        var seen = new HashSet<(string Popup, bool IsHeld)>();
        for (var i = 0; i < MostActs && !ZTTutorialController.Finished; i++)
        {
            Act();
            if (Zevra.PopUp!.Top is not ModalWithClosePopup { animating: false, _closeButton: { IsActiveAndEnabled: true } cross } popup) continue;
            var isHeld = cross.State == ControlState.Disabled;
            if (!seen.Add((popup.ScreenName, isHeld))) continue;
            if (isHeld) host.Click(cross.Object);
            host.Press(Key.Escape);
            host.Run(0.1f);
            Assert.True(isHeld == (Zevra.PopUp.Top == popup), Step);
        }
        Assert.True(ZTTutorialController.Finished, Step);
        Assert.Equal(["ComplateStage", "Concert_Popup", "RiroStore", "Store_popup"], seen.Where(static item => item.IsHeld).Select(static item => item.Popup).Order());
    }

    [Fact]
    public void What_the_first_idol_says_is_one_talk_though_the_next_lesson_begins_meanwhile()
    {
        Choose("stage");
        ActUntil(static () => Scenes.Find<ZevraSayDialog>() is not null);
        var closings = 0;
        for (var wasOpen = true; ZTGameManager.ZTTutorialController.hand is not { Object.ActiveInHierarchy: true };)
        {
            host.Click(host.ScreenSize * new Vector2(0.5f, 0.15f));
            for (var i = 0; i < 60; i++)
            {
                host.Step();
                var isOpen = Scenes.Find<ZevraSayDialog>() is not null;
                if (wasOpen && !isOpen) closings++;
                wasOpen = isOpen;
            }
        }
        Assert.Equal(1, closings);
    }

    [Fact]
    public void The_refused_concert_does_not_cover_what_a_lesson_says()
    {
        while (!ZTGameManager.MainHud.PopUpInfoTutorial.isEnabled) Act();
        ZTGameManager.MainHud.OpenConcert();
        Assert.False(ZTGameManager.MainHud.PopUpInfo.isEnabled);
        host.Run(1);
        host.Click(ZTGameManager.MainHud.BottomLayoutController.Concert.Object);
        Assert.Equal((false, true), (ZTGameManager.MainHud.PopUpInfoTutorial.isEnabled, ZTGameManager.MainHud.PopUpInfo.isEnabled));
    }

    [Fact]
    public void Photo_mode_can_be_left_whatever_the_lesson_wants_next()
    {
        while (Scenes.Find<TutorialDressingPopUp>() is null) Act();
        while (!ZTGameManager.MainHud.PopUpInfoTutorial.isEnabled) Act();
        ZTGameManager.MainHud.OpenCamera();
        host.Run(2);
        host.Click(host.ScreenSize / 2);
        host.Run(1);
        Assert.True(PictureCameraController.cameraStatus);
        host.Click(ZTGameManager.MainHud.photos!.backButtonCamera!);
        host.Run(1);
        Assert.Equal((false, "Hud_Store", false), (PictureCameraController.cameraStatus, ZTGameManager.ZTTutorialController.hand!.Target?.Name, PopupNavigationController.AllowBackButton));
    }

    [Theory]
    [InlineData("Gacha Buy", "SetRiroPreview_Popup"), InlineData("Request Bubble", "Store_popup")]
    public void Popups_over_what_the_hand_points_at_are_closed_first(string step, string popup)
    {
        while (Step != step) Act();
        Zevra.PopUp!.PresentPopup<ModalWithClosePopup>(popup);
        host.Run(1);
        Assert.EndsWith("Close", Step);
        for (var i = 0; i < 3 && Step != step; i++) Act();
        Assert.Equal(step, Step);
    }

    [Fact]
    public void Whoever_opens_a_popup_over_a_talk_is_shown_how_to_close_it()
    {
        while (Scenes.Find<ZevraSayDialog>() is null) Act();
        Zevra.PopUp!.PresentPopup<ModalWithClosePopup>("SettingsPopup");
        // Taps do not put it off.
        for (var i = 0; i < 4; i++)
        {
            host.Click(host.ScreenSize / 2);
            host.Run(0.5f);
        }
        Assert.EndsWith("Close", Step);
        Act();
        Assert.False(Zevra.PopUp.IsAnyPopupOpen());
    }

    [Fact]
    public void Whoever_feeds_the_idol_again_before_it_has_thanked_is_shown_how()
    {
        var idol = FeedFirstIdol();
        ZTGameManager.ConsumablesDatabaseManager.ConsumablesInventory.Items[0].SetAmount(1);
        ZTGameManager.MainHud.CallModalPopupWithName<PopUpQuickDisplayItems>("PopUp_QuickDisplayItems")!.Init(idol);
        ActUntil(static () => ZTTutorialController.RequestFinished);
    }

    [Fact]
    public void An_idol_that_was_sent_to_work_ahead_of_the_lesson_is_collected_in_it()
    {
        Choose("classic");
        CCPA.SetAge(30);
        FeedFirstIdol().MoveToFurniture(Scenes.FindAll<InteractionFurniture>().Find(static station => station is { Type: StationType.Work, IsAvailable: true })!);
        ActUntil(static () => ZTTutorialController.RequestFinished);
        Assert.Contains(host.Entries, static entry => entry.Text.StartsWith("Analytic: EndTraninig", StringComparison.Ordinal));
    }

    private RiroInteractionController FeedFirstIdol()
    {
        ActUntil(static () => Scenes.Find<PopUpQuickDisplayItems>() is { IsFed: true });
        Assert.True(host.RunUntil(static () => Scenes.Find<PopUpQuickDisplayItems>() is null, 2));
        return ZTGameManager.UserIdolsManager.userIdolsGameObjects[ZTGameManager.UserIdolsManager.MyIdols[0].id]!.Get<RiroInteractionController>()!;
    }

    [Fact]
    public void After_the_lessons_a_badge_leads_to_a_free_audition_twice()
    {
        PlayOnAfterTheLessons();
        ZTGameManager.CurrencyController.Cash = 100;
        var alerts = ZTGameManager.ZTTutorialController.AlertsController!;
        host.Click(ZTGameManager.MainHud.BottomLayoutController.Shop.Object);
        for (var pull = 0; pull < 2; pull++)
        {
            host.Run(1);
            var marked = Scenes.Find<GatchaStore>()!.gachaItems.Single(static offer => offer.ButtonBuy.Get<ZTButton>()!.alert!.Active);
            // It lies in sight: the click draws.
            host.Click(marked.ButtonBuy.Object);
            host.Run(1);
            for (var i = 0; i < 30 && Scenes.Find<GatchaStore>() is null; i++, host.Run(1)) host.Press(Key.Escape);
        }
        host.Run(1);
        Assert.Equal((true, false), (alerts.AlertData!.Gacha3Alert, Scenes.Find<GatchaStore>()!.ButtonBuy!.Get<ZTButton>()!.alert!.Active));
        Assert.Equal(100, ZTGameManager.CurrencyController.Cash);

        // The next badges came with the first pull; that of the idols goes for good with a look at them.
        var dock = ZTGameManager.MainHud.BottomLayoutController;
        Assert.Equal((false, true, true), (dock.Shop.alert!.Active, dock.Idols.alert!.Active, dock.Concert.alert!.Active));
        TakeGifts();
        dock.Idols.Button!.Click();
        host.Run(1);
        Assert.False(dock.Idols.alert.Active);
        Assert.Equal("""{"shopAlert":true,"gacha3Alert":true,"inventoryAlert":true,"concertAlert":true}""", alerts.UserAlertsData);
    }

    [Fact]
    public void The_first_idol_waits_before_the_room_and_the_presents_are_led_to_free_floor()
    {
        while (Scenes.Find<ZevraSayDialog>() is null) Act();
        Assert.Null(Scenes.Find<RiroInteractionController>()!.Object.GetInParents<EditableRoom>());
        while (Scenes.Find<DecorationPopup>() is null) Act();
        host.Run(1);
        var (room, goal) = (ZTGameManager.DecorationManager.CurrentRoom!, ZTGameManager.ZTTutorialController.hand!.Goal!);
        var bed = (PlaceableDecorationItemData)DecorationItemsDatabase.GetItemByInventoryID(10808016)!;
        Assert.True(room.CanTakeArea(new CellBox(room.Grid.CellAt(goal.WorldPosition), bed.Size), PlaceableType.Floor));
    }

    [Theory]
    [InlineData("stage"), InlineData("classic")]
    public void Three_pieces_are_put_up_one_of_each_present(string name)
    {
        Choose(name);
        ActUntil(static () => Scenes.Find<DecorationPopup>() is not null);
        var standing = Scenes.FindAll<PlaceableDecorationItemController>();
        ActUntil(static () => ZTTutorialController.DecorateFinished);
        var added = Scenes.FindAll<PlaceableDecorationItemController>().Except(standing).Select(static piece => piece.itemData!.Name).Order();
        Assert.Equal(name == "stage" ? ["Bathtub", "Bed", "Table"] : ["CarpetStar", "Lamp", "Plant"], added);
    }

    [Theory]
    [InlineData(3, 4, 0), InlineData(5, 5, 1), InlineData(7, 4, 1), InlineData(9, 3, 3)]
    public void A_present_lands_where_it_is_dropped_or_beside_it(int x, int y, int farthest)
    {
        while (Scenes.Find<DecorationPopup>() is null) Act();
        host.Run(1);
        var room = ZTGameManager.DecorationManager.CurrentRoom!;
        var standing = Scenes.FindAll<PlaceableDecorationItemController>();
        var bed = Scenes.Find<DecorationPopup>()!.CurrentItems.Find(static cell => cell.data!.Name == "Bed")!;
        host.Drag(host.MiddleOf(bed.Object), Camera.Main!.WorldToScreen(room.Grid.CornerOf(new Cell(x, y)) + new Vector3(0, 0.25f, 0)));
        host.Run(0.5f);
        var landed = Scenes.FindAll<PlaceableDecorationItemController>().Except(standing).Single().itemArea.Position;
        Assert.InRange(Math.Max(Math.Abs(landed.X - x), Math.Abs(landed.Y - y)), 0, farthest);
    }

    [Fact]
    public void The_hand_leads_out_of_the_menu_of_a_piece_that_is_not_asked_for()
    {
        while (Scenes.Find<DecorationPopup>() is null) Act();
        host.Run(1);
        var hand = ZTGameManager.ZTTutorialController.hand!;
        var rug = Scenes.Find<DecorationPopup>()!.CurrentItems.Find(static cell => cell.data!.Name == "CarpetHeart")!;
        host.Drag(host.MiddleOf(rug.Object), Camera.Main!.WorldToScreen(ZTGameManager.DecorationManager.CurrentRoom!.RoomCenterWorldspace));
        host.Run(1);
        Assert.Equal(("check", null), (hand.Target?.Name, hand.Goal));
        Act();
        Assert.NotNull(hand.Goal);
    }

    [Fact]
    public void Who_came_before_the_lessons_keeps_them_finished()
    {
        SaveManager.SetPersistentVariable(SaveVariables.IsShownAround, false);
        host.Run(6);
        host.Dispose();
        host = Start();
        Assert.True(TutorialManager.AreAllStepsFinished());
    }

    [Fact]
    public void Who_comes_with_a_second_academy_shows_the_way_there()
    {
        PlayOnAfterTheLessons();
        var academies = ZTGameManager.VizevazManager;
        var pass = ZTGameManager.ProgressPassManager;
        pass.PassLevel = pass.passLevelDatas.FindIndex(static stage => StageRewards.AcademyOf(stage) is not null);
        pass.FinishProgressStage();
        host.Run(1);
        RiroData? dragged = null;
        for (var i = 0; i < 60 && academies.CurrentVizevazData != academies.AcademiesDatas[1]; i++)
        {
            var isAnyPopupOpen = Zevra.PopUp!.IsAnyPopupOpen();
            if (ZTGameManager.ZTTutorialController.hand is { Goal: not null, Target: { } icon }) dragged = icon.Get<RiroDragIconBase>()!.RiroData;
            Assert.False((isAnyPopupOpen || Scenes.Find<RevealShow>() is not null) && Scenes.Find<ZevraSayDialog>() is not null);
            if (isAnyPopupOpen && !ZTGameManager.ZTTutorialController.hand!.Object.ActiveInHierarchy) host.Press(Key.Escape);
            else Act();
        }
        Assert.Equal(academies.AcademiesDatas[1], academies.CurrentVizevazData);
        Assert.Equal((academies.CurrentVizevazData.id, true, false), (dragged?.vizevazID, dragged?.isAtHome, dragged?.isOutside));
        host.AssertNoErrors();
    }

    [Fact]
    public void A_newcomer_whose_place_was_never_given_finds_a_home_at_the_next_start()
    {
        PlayOnAfterTheLessons();
        var pass = ZTGameManager.ProgressPassManager;
        pass.PassLevel = pass.passLevelDatas.FindIndex(static stage => StageRewards.AcademyOf(stage) is not null);
        pass.FinishProgressStage();
        for (var i = 0; i < 30 && ZTGameManager.UserIdolsManager.GetRiroOutside() is null; i++, host.Run(1)) host.Press(Key.Escape);
        Assert.NotNull(ZTGameManager.UserIdolsManager.GetRiroOutside());
        host.Quit();
        Restart();
        host.Run(6);
        Assert.All(ZTGameManager.UserIdolsManager.MyIdols, static idol => Assert.True(idol is { isAtHome: true, isOutside: false, vizevazID.Length: > 0 }));
        host.AssertNoErrors();
    }

    [Fact]
    public void Who_comes_without_an_academy_shows_the_player_nowhere()
    {
        PlayOnAfterTheLessons();
        var pass = ZTGameManager.ProgressPassManager;
        Assert.Null(StageRewards.AcademyOf(pass.CurrentLevelData));
        pass.FinishProgressStage();
        host.Run(1);
        host.Press(Key.Escape);
        host.Run(1);
        Assert.True(ZTGameManager.BFDManager.BFD_Contract!.container.ActiveInHierarchy);
        for (var i = 0; i < 20; i++)
        {
            if (!ZTGameManager.MainHud.IsFree) host.Press(Key.Escape);
            host.Run(0.5f);
        }
        Assert.True(ZTGameManager.MainHud.IsFree);
        Assert.False(ZTGameManager.ZTTutorialController.hand!.Object.ActiveInHierarchy);
        host.AssertNoErrors();
    }

    [Fact]
    public void Whoever_stays_finds_something_to_sweep_after_the_lessons_and_an_hour_later()
    {
        for (var i = 0; i < MostActs && !ZTTutorialController.Finished; i++) Act();
        TakeGifts();
        for (var hour = 0; hour < 2; hour++)
        {
            host.Run(12);
            Assert.NotEmpty(Scenes.FindAll<RoomTrash>());
            foreach (var piece in Scenes.FindAll<RoomTrash>())
                for (var tap = 0; tap < piece.tapsRequired; tap++) piece.OnTap();
            host.Run(12);
            Assert.Empty(Scenes.FindAll<RoomTrash>());
            host.LocalNow = host.LocalNow.AddHours(1);
        }
        host.AssertNoErrors();
    }

    private void PlayOnAfterTheLessons(bool isSameRun = false)
    {
        for (var i = 0; i < MostActs && !ZTTutorialController.Finished; i++) Act();
        if (!isSameRun) Restart();
        TakeGifts();
    }

    /// <summary>The gift of the day comes, and after it an offer.</summary>
    private void TakeGifts()
    {
        for (var i = 0; i < 10; i++)
        {
            host.Run(1);
            if (Zevra.PopUp!.IsAnyPopupOpen()) host.Press(Key.Escape);
        }
        while (!ZTGameManager.MainHud.IsFree) Act();
    }

    private void Act()
    {
        var hand = ZTGameManager.ZTTutorialController.hand!;
        if (hand is { Object.ActiveInHierarchy: true, Place: { } place }) host.Click(Camera.Main!.WorldToScreen(place));
        else if (hand is { Object.ActiveInHierarchy: true, Target: { } target })
        {
            if (hand.Goal is { } goal) host.Drag(target, goal, 0.4f);
            else host.Click(ScreenPoints.MiddleOf(target));
        }
        else if (Scenes.Find<TutorialDressingPopUp>() is { } look) host.Click(look._acceptButton!.Object);
        // A blind tap may have hit a visitor, who wants an answer; the last one leads out.
        else if (Scenes.Find<MenuDialog>()?.Object.GetAllInChildren<MenuDialogButton>() is [.., var answer]) host.Click(answer.Object);
        else host.Click(host.ScreenSize * new Vector2(0.5f, 0.15f));
        // The hall is long and bears coarser frames.
        host.Run(0.7f, frame: DadaZererazo.ZTGameManager.Instance is null ? 1f / 60 : 0.05f);
    }
}
