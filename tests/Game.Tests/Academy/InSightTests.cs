using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The whole academy as a player sees it: what is there can be seen and clicked.</summary>
public sealed class InSightTests : GameRun
{
    private static MainHudController Hud => ZTGameManager.MainHud;

    private static CameraController View => ZTGameManager.CameraController;

    private void Enter(float width = 1920, float height = 1080)
    {
        Host.ScreenSize = new(width, height);
        SaveManager.SetPersistentVariable(SaveVariables.StarterPackClaimed, true);
        Scenes.Load(AcademyScene.Name);
        Host.Run(4, 0.05f);
        Zevra.PopUp!.CloseAll();
        Host.Run(1, 0.05f);
    }

    private static Rect PixelsOf(SceneObject o) => ScreenPoints.AreaOf(o);

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    public void Zoomed_out_all_rooms_show_at_once(float width, float height)
    {
        Enter(width, height);
        var first = Camera.Main!.VisibleArea;
        Assert.Equal(11, Math.Min(first.Width, first.Height), 0.01f);
        View.Zoom(-100);
        View.Center(new Vector3(2.75f, 8, 0));
        Host.Run(1, 0.05f);
        var seen = Camera.Main.VisibleArea;
        Assert.All(Enumerable.Range(0, 4).Select(AcademyPlan.SiteOf), site =>
            Assert.True(seen.Contains(site + new Vector2(-5, 0)) && seen.Contains(site + new Vector2(5, 8.3f))));
    }

    [Fact]
    public void The_bubble_of_the_mailbox_collects()
    {
        Enter();
        var coins = ZTGameManager.CurrencyController.Coins;
        Host.Click(MailboxController.Instace!.displayTimer.Object);
        Host.Run(2, 0.05f);
        Assert.True(ZTGameManager.CurrencyController.Coins > coins);
    }

    [Theory]
    [InlineData(-0.4f)]
    [InlineData(0)]
    [InlineData(0.5f)]
    public void A_wish_does_not_cover_the_sign_of_the_mailbox(float aside)
    {
        Enter();
        var idol = ZTGameManager.UserIdolsManager.Idols.First();
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Host.Run(2, 0.05f);
        var (wish, sign) = (idol.Object.GetInChildren<BubbleLook>()!.Icon.Object, MailboxController.Instace!.sign!);
        idol.Object.WorldPosition += sign.WorldPosition - wish.WorldPosition + new Vector3(aside, 0, 0);
        Host.Run(0.6f, 0.05f);
        Assert.False(PixelsOf(wish).Overlaps(PixelsOf(sign)), $"{PixelsOf(wish)} {PixelsOf(sign)}");
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    public void Counters_cover_no_wish_and_no_rim_of_a_sign_peeps_out(float width, float height)
    {
        Enter(width, height);
        var idol = ZTGameManager.UserIdolsManager.Idols.First();
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Host.Run(2, 0.05f);
        var (wish, counter) = (idol.Object.GetInChildren<BubbleLook>()!.Icon.Object, Hud.Object.FindDeep("Coins")!);
        var (sign, group) = (MailboxController.Instace!.sign!, Canvas.RootOf(MailboxController.Instace.sign!)!.Object.Get<CanvasGroup>()!);
        Assert.Equal(1, group.Alpha);
        MoveUnder(idol.Object, wish);
        MoveUnder(group.Object, sign);
        Host.Run(1, 0.05f);
        Assert.False(PixelsOf(wish).Overlaps(PixelsOf(counter)), $"{PixelsOf(wish)} {PixelsOf(counter)}");
        Assert.Equal(0, group.Alpha);

        void MoveUnder(SceneObject o, SceneObject part) => o.WorldPosition += Camera.Main!.ScreenToWorld(ScreenPoints.MiddleOf(counter)) with { Z = 0 } - new Vector3(part.ToWorld(part.LocalRect.Center), 0);
    }

    [Fact]
    public void Who_is_put_on_a_seat_but_has_a_wish_first_says_so()
    {
        Enter();
        ZTGameManager.RequestManager.GenerateFoodRequest();
        Host.Run(2, 0.05f);
        var idol = ZTGameManager.UserIdolsManager.Idols.First(static idol => idol.RiroRequest!.CanOpen);
        var seat = Scenes.FindAll<InteractionFurniture>().First(static piece => piece is { Type: StationType.None, IsAvailable: true });
        idol.OnStartDrag(idol.currentPos);
        idol.OnDrag(seat.PlacePosition);
        Host.Run(0.5f);
        idol.OnEndDrag();
        Assert.Equal("@Care_TapWish", Hud.PopUpInfo.tmpro!.Text);
        Assert.False(idol.IsOnFurniture);
    }

    [Theory]
    [InlineData(0, 0)]
    // Only their rims meet.
    [InlineData(60, -80)]
    public void The_task_card_folds_while_a_sign_stands_behind_it(float right, float up)
    {
        Enter();
        var card = Scenes.Find<FoldsAside>()!.Object;
        var (width, place) = (card.Size.X, View.Position);
        var behind = ScreenPoints.MiddleOf(card) + new Vector2(right, up);
        View.Center(place + Camera.Main!.ScreenToWorld(ScreenPoints.MiddleOf(MailboxController.Instace!.displayTimer.Object)) - Camera.Main.ScreenToWorld(behind));
        Host.Run(2, 0.05f);
        Assert.InRange(card.Size.X, 90, 120);
        View.Center(place);
        // The HUD hides just while the card unfolds.
        Host.RunUntil(() => card.Size.X > 120, 3);
        card.Active = false;
        Host.Run(0.1f);
        card.Active = true;
        Host.Run(2, 0.05f);
        Assert.Equal((width, true), (card.Size.X, card.FindDeep("Face")!.Active));

        // A sign behind the icon can be tapped as well.
        var sign = MailboxController.Instace.displayTimer.Object;
        View.Center(place + Camera.Main.ScreenToWorld(ScreenPoints.MiddleOf(sign)) - Camera.Main.ScreenToWorld(PixelsOf(card).Min + new Vector2(40, PixelsOf(card).Height / 2)));
        Host.Run(2, 0.05f);
        var coins = ZTGameManager.CurrencyController.Coins;
        Host.Click(sign);
        Host.Run(2, 0.05f);
        Assert.True(ZTGameManager.CurrencyController.Coins > coins);
    }

    [Fact]
    public void The_signs_of_others_take_no_taps_while_somebodys_menu_is_open()
    {
        Enter();
        var people = ZTGameManager.UserIdolsManager;
        people.Idols.First().InstantMoveToFurniture(Scenes.FindAll<InteractionFurniture>().First(static station => station.Type == StationType.Work));
        var menu = people.playerAvatar!.optionsController!;
        Host.Run(1, 0.05f);
        SceneObject[] signs = [MailboxController.Instace!.displayTimer.Object, people.Idols.First().Timer!.textTimer!.Object];
        Assert.All(signs, static sign => Assert.True(TakesTaps(sign)));

        menu.OpenOptions();
        Host.Run(0.2f);
        Assert.All(signs, static sign => Assert.False(TakesTaps(sign)));

        menu.CloseOptionsHard();
        Host.Run(0.2f);
        Assert.All(signs, static sign => Assert.True(TakesTaps(sign)));

        static bool TakesTaps(SceneObject sign)
        {
            List<PointerHit> hits = [];
            PointerEvents.Current!.FindUnder(ScreenPoints.MiddleOf(sign), hits);
            return hits.Exists(hit => hit.Renderer is not null && Canvas.RootOf(hit.Object) == Canvas.RootOf(sign));
        }
    }

    [Fact]
    public void The_task_of_cleaning_leads_to_a_piece_that_three_clicks_sweep_up()
    {
        Enter();
        var trash = Scenes.Find<RoomTrashController>()!;
        var pieces = trash.Pieces.Count;
        // Right behind the player.
        var hidden = trash.Pieces[0];
        trash.Room!.ClearArea(hidden.bounds, PlaceableType.Floor);
        hidden.Place(hidden.bounds with { Position = ZTGameManager.UserIdolsManager.playerAvatar!.ItemArea.Position + new Cell(1, 1) }, trash);
        View.Center(new Vector3(12, 15, 0));
        Hud.OpenProgressPassRoadToFamePopup();
        Host.Run(1, 0.05f);
        Scenes.FindAll<QuestDisplay>().First(static row => row.AssignedActiveQuest.questId == Quest.CleanRoom).GoToComplete();
        Host.Run(1.5f, 0.05f);
        Assert.Equal("@Trash_Taps", Hud.PopUpInfo.tmpro!.Text);

        var hand = ZTGameManager.ZTTutorialController.hand!;
        var pixel = Camera.Main!.WorldToScreen(hand.Place!.Value);
        for (var i = 0; i < 3; i++) Host.Click(pixel);
        Assert.Equal(pieces - 1, trash.Pieces.Count);
        Assert.False(hand.Object.Active);
    }

    /// <summary>Who is led to a place in the academy sees it now, and was elsewhere before.</summary>
    [Fact]
    public void The_arrow_of_every_task_leads_to_where_it_is_done()
    {
        (string Place, Quest[] Kinds)[] expected =
        [
            ("a place", [Quest.CleanRoom, Quest.CleanTrash, Quest.FullfillRequests, Quest.RoomsUnlocked]),
            ("Store_popup", [Quest.PurchaseGacha, Quest.IdolsUnlocked, Quest.PurchaseFurniture, Quest.PurchaseFurnitures, Quest.PurchaseClothes, Quest.PurchaseFood, Quest.PurchaseItems]),
            ("Inventory_popup", [Quest.RiroLevel, Quest.EvolvedIdols]),
            ("Concert_Popup", [Quest.FameLevel, Quest.PerformAConcert, Quest.PerformConcerts, Quest.FinishUpgradingConcert]),
            ("MapProgression_Popup", [Quest.PurchaseLocation]),
            ("no arrow", [Quest.ComplateQuest]),
        ];
        Enter();
        foreach (var kind in Enumeration.GetMerbersOf<Quest>())
            Assert.Equal((kind.Name, expected.Single(place => place.Kinds.Contains(kind)).Place), (kind.Name, Follow(kind)));

        string Follow(Quest kind)
        {
            View.Center(new Vector3(12, 15, 0));
            Hud.OpenProgressPassRoadToFamePopup();
            Host.Run(1, 0.05f);
            var (row, before) = (Scenes.FindAll<QuestDisplay>().First(static row => row.isMilestone), View.Position);
            row.Setup(new ActiveQuest { questId = kind, goal = 999 }, Scenes.Find<ProgressPassPopup>()!, isMilestone: true, currentLevel: 0);
            var hasArrow = row.goButton.Active;
            if (hasArrow) Host.Click(row.goButton);
            Host.Run(1, 0.05f);
            var popup = hasArrow ? Zevra.PopUp!.Top?.Name.Replace("(Clone)", "") : "no arrow";
            Zevra.PopUp!.CloseAll();
            Host.Run(1, 0.05f);
            return popup ?? (View.Position != before ? "a place" : "nowhere");
        }
    }

    [Fact]
    public void Whoever_taps_on_when_a_task_has_led_to_the_store_buys_nothing()
    {
        Enter();
        var purse = ZTGameManager.CurrencyController;
        purse.Coins = 1000;
        Hud.OpenProgressPassPopup();
        Host.Run(1, 0.05f);
        Host.Click(Scenes.FindAll<QuestDisplay>().First(static row => row.AssignedActiveQuest.questId == Quest.PurchaseFood).goButton);
        Host.Run(0.5f, 0.05f);
        var food = Scenes.Find<StoreConsumables>()!.ContentItems.GetInChildren<StoreCard>()!.buyButton;
        Host.Click(food.Object);
        Assert.Equal((1000, ControlState.Disabled), (purse.Coins, food.State));
        Host.Run(0.7f, 0.05f);
        Host.Click(food.Object);
        Assert.True(purse.Coins < 1000);
    }

    [Fact]
    public void A_store_that_another_popup_hides_while_its_buttons_rest_sells_when_it_is_back()
    {
        Enter();
        var purse = ZTGameManager.CurrencyController;
        purse.Coins = 1000;
        Hud.OpenStoreFood();
        Host.Run(1, 0.05f);
        StrayTaps.KeepOff(Zevra.PopUp!.Top!);
        Zevra.PopUp.PushPopup<ModalWithClosePopup>(PrivacyPolicy.PopupName);
        Host.Run(1, 0.05f);
        Zevra.PopUp.PopNavigationItem();
        Host.Run(1, 0.05f);
        Host.Click(Scenes.Find<StoreConsumables>()!.ContentItems.GetInChildren<StoreCard>()!.buyButton.Object);
        Assert.True(purse.Coins < 1000);
    }

    [Fact]
    public void The_task_of_a_new_room_leads_to_the_one_that_is_nearest_to_being_opened()
    {
        Enter();
        var (hand, closed) = (ZTGameManager.ZTTutorialController.hand!, Scenes.FindAll<UnlockRoomController>());
        foreach (var room in closed) room.SetActiveObjects(true, false, false, false);
        Lead();
        Assert.False(hand.Object.Active);
        Assert.True(View.FreeView.Contains(closed.MinBy(static room => room.room.fameRequired)!.locked.WorldPosition.AsVector2()));
        closed[1].SetActiveObjects(false, true, false, false);
        Lead();
        Assert.Equal(closed[1].repairButton.Object, hand.Target);
        closed[2].SetActiveObjects(false, false, false, true);
        Lead();
        Assert.Equal(closed[2].done.GetInChildren<Button>()!.Object, hand.Target);
        foreach (var room in closed) room.Object.Remove();
        Lead();
        Assert.IsType<MapProgressionPopup>(Zevra.PopUp!.Top);

        void Lead()
        {
            RoomHint.Show();
            Host.Run(1, 0.05f);
        }
    }

    [Fact]
    public void A_toast_lets_presses_through_to_the_buttons_below()
    {
        Enter(1080, 1920);
        Toast.Show("door", "Who lives where now");
        Host.Run(0.5f, 0.05f);
        var (note, tile) = (Toast.Instance.Object.FindDeep("Note")!, Hud.BottomLayoutController.Dress.Object);
        Assert.True(PixelsOf(note).Contains(PixelsOf(tile).Center with { Y = PixelsOf(note).Center.Y }));
        Host.Click(PixelsOf(tile).Center with { Y = PixelsOf(note).Center.Y });
        Assert.IsType<DressingPopUp>(Zevra.PopUp!.Top);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1440, 1080)]
    [InlineData(1080, 1920)]
    public void A_note_leaves_the_task_reminder_free(float width, float height)
    {
        Enter(width, height);
        ZTGameManager.ProgressPassManager.AssignFirstDailyQuests();
        foreach (var kind in ZTGameManager.ProgressPassManager.initialQuests) ZTGameManager.QuestManager.UpdateQuestProgress(kind, 3);
        Host.Run(1, 0.05f);
        Hud.PopUpInfo.TellInstead("Trash_Builders", PopUpInfoController.TypeInfo.Trash);
        Host.Run(1, 0.05f);
        var reminder = Scenes.Find<TaskAlert>()!;
        Assert.True(reminder.uiAlert.ActiveInHierarchy);
        foreach (var part in (SceneObject[])[Hud.PopUpInfo.Icon!.Object, Hud.PopUpInfo.Object.Find("Card")!])
            Assert.False(PixelsOf(part).Overlaps(PixelsOf(reminder.Object)) || PixelsOf(part).Overlaps(PixelsOf(reminder.uiAlert)));
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    public void What_fan_mail_brings_does_not_cover_a_note(float width, float height)
    {
        Enter(width, height);
        Hud.PopUpInfo.Tell("Trash_Taps", PopUpInfoController.TypeInfo.Trash);
        Host.Run(0.5f, 0.05f);
        Scenes.Find<MailboxController>()!.OpenMailbox();
        Host.Run(2, 0.05f);
        var gains = Scenes.FindAll<GiveCurrencyBFD>();
        Assert.NotEmpty(gains);
        Assert.All(gains, gain => Assert.False(PixelsOf(gain.textCurrency.Object).Overlaps(PixelsOf(Hud.PopUpInfo.Object.Find("Card")!))));
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1440, 1080)]
    [InlineData(1080, 1920)]
    public void A_note_covers_no_button_and_no_counter(float width, float height)
    {
        Enter(width, height);
        Scenes.Find<TaskAlert>()!.uiAlert.Active = true;
        Look();
        var idol = ZTGameManager.UserIdolsManager.Idols.First();
        idol.ExecuteTap();
        Look();
        idol.optionsController!.CloseOptionsHard();
        Hud.OpenDecorationPopup();
        Look();
        Zevra.PopUp!.CloseAll();
        Host.Run(1, 0.05f);
        Hud.OpenStorePopup();
        Look();
        Zevra.PopUp.CloseAll();
        Host.Run(1, 0.05f);
        Hud.OpenLocation();
        Look();

        void Look()
        {
            Hud.PopUpInfo.HidePopup();
            Host.Run(0.5f, 0.05f);
            Hud.PopUpInfo.Tell("Care_NoStation", seconds: 60);
            Host.Run(1.5f, 0.05f);
            var note = Hud.PopUpInfo.Object.Find("Card")!;
            Assert.Empty(Screens.ScreenFaults.Under(note));
            foreach (var name in (string[])["Coins", "Shards"])
                Assert.False(PixelsOf(note).Overlaps(PixelsOf(Hud.Object.FindDeep(name)!)) && !DecorationManager.IsDecorating, name);
        }
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    public void A_note_leaves_speakers_and_the_buttons_over_a_piece_free(float width, float height)
    {
        Enter(width, height);
        Hud.PopUpInfo.Tell("Decoration_NoFit", seconds: 60);
        var talk = NarrativeAssets.GetActiveFlowchart("Idol")!;
        talk.SetIntegerVariable("Riro_ID", ZTGameManager.UserIdolsManager.MyIdols[0].id);
        talk.ExecuteBlock("Outside");
        Host.Run(1, 0.05f);
        var note = Hud.PopUpInfo.Object.Find("Card")!;
        var speaker = Scenes.Find<DialogueSpeaker>()!.Object;
        var head = speaker.GetInChildren<CharacterFigure>()!.Object.ToScreen(new(0, CharacterFigure.Height)).Y;
        const float Jump = 100;
        Assert.True(PixelsOf(note).Left > PixelsOf(speaker).Right || PixelsOf(note).Bottom > head + Jump, $"{PixelsOf(note)} {PixelsOf(speaker)} {head}");

        Scenes.Find<ZevraSayDialog>()!.Object.Active = false;
        Hud.OpenDecorationPopup();
        Host.Run(1, 0.05f);
        var piece = ZTGameManager.DecorationManager.CurrentRoom!.Object.GetInChildren<PlaceableDecorationItemController>()!;
        piece.OnTap();
        View.Center(piece.Object.WorldPosition - new Vector3(0, Camera.Main!.VisibleArea.Height / 2, 0));
        Host.Run(1, 0.05f);
        Assert.All(piece.Object.GetInChildren<FurnitureCanvas>()!.Object.GetAllInChildren<Button>(), button =>
            Assert.False(PixelsOf(note).Overlaps(PixelsOf(button.Object)), $"{PixelsOf(note)} {PixelsOf(button.Object)}"));
    }

    [Fact]
    public void Who_is_put_down_somewhere_can_be_seen_there()
    {
        Enter();
        var idol = ZTGameManager.UserIdolsManager.Idols.First();
        for (var i = 0; i < 30; i++)
        {
            idol.PlaceOnAvailableCell(random: true);
            Assert.False(idol.currentRoom!.IsBehindFurniture(idol.ItemArea.Position));
            Assert.All(Scenes.FindAll<RoomTrash>(), piece => Assert.True(idol.currentRoom.IsFloorInSight(piece.bounds.Position)));
        }
    }

    [Fact]
    public void An_idol_that_comes_back_from_work_leaves_camera_and_dock_to_the_player()
    {
        Enter();
        var roster = ZTGameManager.UserIdolsManager;
        var idol = roster.Idols.First();
        var id = idol.RiroID;
        idol.MoveToFurniture(Scenes.FindAll<InteractionFurniture>().First(static station => station.Type == StationType.Work));
        Host.Run(4, 0.05f);
        Host.LocalNow = Host.LocalNow.AddMinutes(5);
        View.Center(CameraController.OverRoom);
        Host.Run(2, 0.05f);
        var (camera, button) = (View.Position, Host.MiddleOf(Hud.BottomLayoutController.Shop.Object));

        roster.UserIdolsGameObjects[id].Get<RiroInteractionController>()!.Timer!.ClaimButtonPressed();
        Host.Run(2.5f, 0.05f);
        Assert.True(roster.UserIdolsGameObjects[id].Get<RiroInteractionController>()!.isJumping);
        Host.Click(button);
        Assert.IsType<StorePopup>(Zevra.PopUp!.Top);
        Host.Run(1.2f, 0.05f);
        Assert.InRange(Vector3.Distance(camera, View.Position), 0, 0.01f);
        Assert.False(Hud.canvasGroup!.Interactable);
    }

    [Fact]
    public void Who_taps_a_busy_idol_sees_the_countdown_overhead()
    {
        Enter();
        var idol = ZTGameManager.UserIdolsManager.Idols.First();
        var id = idol.RiroID;
        idol.MoveToFurniture(Scenes.FindAll<InteractionFurniture>().First(static station => station.Type == StationType.Work));
        Host.Run(4, 0.05f);
        var worker = ZTGameManager.UserIdolsManager.UserIdolsGameObjects[id];
        var countdown = worker.Get<RiroInteractionController>()!.Timer!.TimerPrefab!.Find("Sign")!;
        View.Center(worker.WorldPosition - new Vector3(3, 4.2f, 0));
        Host.Run(1, 0.05f);
        Assert.True(PixelsOf(countdown).Top > Device.ScreenHeight);
        Host.Click(worker);
        Host.Run(1, 0.05f);
        Assert.True(PixelsOf(countdown).Top < Device.ScreenHeight);
    }

    [Fact]
    public void A_press_right_after_somebody_took_off_still_opens_a_screen()
    {
        Enter();
        Hud.PauseInteraction();
        Host.Click(Hud.BottomLayoutController.Shop.Object);
        Assert.IsType<StorePopup>(Zevra.PopUp!.Top);
    }

    [Fact]
    public void Who_takes_off_leaves_the_camera_with_the_idol_that_is_fed()
    {
        Enter();
        var roster = ZTGameManager.UserIdolsManager;
        var (hungry, other) = (roster.Idols.First(), roster.Idols.Last());
        View.Visit(hungry.Object);
        View.LookCloser();
        Host.Run(1, 0.05f);
        other.Object.WorldPosition = View.Position with { Z = 0 };
        var camera = View.Position;
        // Every place to land on is out of sight.
        View.minZoom = View.maxZoom = 0.1f;
        View.Zoom(10);
        other.JumpToFreeSpace();
        Host.Run(2.5f, 0.05f);
        Assert.False(View.FreeView.Contains(other.Object.WorldPosition.AsVector2()));
        Assert.InRange(Vector3.Distance(camera, View.Position), 0, 0.01f);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(1080, 1920)]
    public void A_note_leaves_the_title_of_a_popup_free(float width, float height)
    {
        Enter(width, height);
        StorePopup.LeadToPacks(CurrencyController.CurrencyType.Coins);
        Host.Run(1, 0.05f);
        var note = Hud.PopUpInfo.Object.Find("Card")!;
        Assert.True(note.Active);
        Assert.False(PixelsOf(note).Overlaps(PixelsOf(Zevra.PopUp!.Top!.Object.Find("Card/Ribbon")!)));
    }
}
