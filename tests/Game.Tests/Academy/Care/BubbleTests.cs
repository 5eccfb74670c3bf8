using Encore.Engine;

namespace Encore.Game.Tests.Care;

/// <summary>From the tap on a bubble to the thanks.</summary>
public sealed class BubbleTests : CareRun
{
    private readonly RiroInteractionController pia;

    public BubbleTests() => pia = Invite("Pia", new(2, 2));

    private static RiroIdleRequest BubbleOf(RiroInteractionController idol) => idol.RiroRequest!;

    private static SceneObject SignOf(RiroInteractionController idol) => idol.Object.FindDeep("Sign")!;

    private static int Favorite => Entry("Pia").FavoriteConsumables[0].id;

    private int OtherFood => Game.consumablesDatabaseManager!.ConsumablesInventory.Items.First(f => !Entry("Pia").FavoriteConsumables.Exists(l => l.id == f.id)).id;

    [Fact]
    public void The_back_key_leads_through_a_talk_and_asks_nothing()
    {
        Wish(pia, RequestTypes.Chat);
        Host.Click(SignOf(pia));
        Host.Run(0.5f);
        for (var i = 0; i < 20 && Scenes.Find<ZevraSayDialog>() is not null; i++)
        {
            Host.Press(Key.Escape);
            Host.Run(1);
        }
        Assert.Null(Scenes.Find<ZevraSayDialog>());
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
    }

    [Fact]
    public void A_tap_on_the_bubble_opens_the_talk_and_others_must_wait()
    {
        var honey = Invite("Honey", new(6, 2));
        Wish(pia, RequestTypes.Chat);
        Wish(honey, RequestTypes.Chat);
        Host.Click(SignOf(pia));
        Host.Click(SignOf(honey));
        Host.Run(0.5f);
        Assert.NotEmpty(Line);
        Assert.Equal((1, 0), (Wishes.RiroRequestCount(honey.RiroID, true), Wishes.RiroRequestCount(pia.RiroID, true)));
        HearOut();
        Host.Run(2, 0.1f);
        Assert.False(Wishes.ResquestOpen);
        Host.Click(SignOf(honey));
        Host.Run(0.5f);
        Assert.Equal(0, Wishes.RiroRequestCount(honey.RiroID, true));
    }

    [Fact]
    public void An_idol_that_was_put_down_is_not_lifted_at_once_while_it_says_what_it_wants()
    {
        Wish(pia, RequestTypes.Rest);
        Game.worldInputManager!.Focus(pia);
        pia.state = CharacterDragingController.State.DragIdle;
        Host.Click(SignOf(pia));
        Assert.True(pia.HoldForDrag);
        Assert.Null(Game.worldInputManager.FocusInteractable);
    }

    [Fact]
    public void A_tap_on_the_idol_opens_its_wish_and_leaves_the_others_in_sight()
    {
        var honey = Invite("Honey", new(6, 2));
        Wish(pia, RequestTypes.Chat);
        Wish(honey, RequestTypes.Chat);
        Game.worldInputManager!.Focus(pia);
        pia.OnTap();
        Host.Run(0.5f);
        Assert.NotEmpty(Line);
        HearOut();
        Assert.True(SignOf(honey).ActiveInHierarchy);
    }

    [Fact]
    public void Bubbles_of_neighbours_do_not_hide_each_other()
    {
        var honey = Invite("Honey", new(2, 3));
        Wish(pia, RequestTypes.Sleep);
        Wish(honey, RequestTypes.Rest);
        Host.Run(1, 0.05f);
        Assert.InRange(System.Numerics.Vector2.Distance(Host.MiddleOf(SignOf(pia)), Host.MiddleOf(SignOf(honey))), 110, 200);
    }

    [Fact]
    public void Its_own_mood_shows_what_an_idol_wants()
    {
        var mood = (RiroActivityController)pia.CharacterActivityController!;
        Wish(pia, RequestTypes.Clean);
        Assert.Equal(RiroActivityController.RiroState.Stinky, mood.myState);
        BubbleOf(pia).ComplateRequest(false);
        Assert.Equal(RiroActivityController.RiroState.Idle, mood.myState);
        Host.Run(2, 0.1f);
        Assert.False(SignOf(pia).ActiveInHierarchy);
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void Food_fulfils_the_wish_and_favourites_are_loved(bool isFavorite, int love)
    {
        var wish = Wish(pia, RequestTypes.Food);
        BubbleOf(pia).GiveRequestConsumable(isFavorite ? Favorite : OtherFood, null);
        // Whoever quits before the thanks has fed her all the same.
        Host.Step();
        Assert.True(wish.isCompleted);
        Host.Run(3, 0.05f);
        Assert.Equal(love, pia.RiroData!.loveCount);
        Assert.NotEmpty(Line);
        Assert.True(Hud.Interactable);
        Assert.Equal(RequestTypes.Concert, Assert.Single(Wishes.currentRequest).Type);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void At_full_love_a_favourite_is_thanked_for_and_no_heart_is_added(bool isFurniture)
    {
        pia.RiroData!.loveLevel = pia.RiroData.GetMaxLoveLevel();
        var wish = Wish(pia, isFurniture ? RequestTypes.Furniture : RequestTypes.Food);
        if (isFurniture) BubbleOf(pia).GiveRequestFurniture(Entry("Pia").FavoriteFurnitures[0].id);
        else BubbleOf(pia).GiveRequestConsumable(Favorite, null);
        for (var i = 0; i < 30; i++)
        {
            Host.Run(0.1f, 0.05f);
            Assert.Null(Scenes.Find<GiveCurrencyBFD>());
        }
        Assert.True(wish.isCompleted);
        Assert.NotEmpty(Line);
        Assert.True(pia.RiroData.favoriteConsumables[0].isDiscovered ^ isFurniture);
    }

    [Fact]
    public void A_meal_counts_although_new_wishes_have_been_waiting_for_its_end()
    {
        Wish(pia, RequestTypes.Food);
        Wishes.NextRequestReload = NTimeManager.CurrentTime.AddSeconds(4);
        Wishes.GenerateRequestsAfterConcert([]);
        AddToScene(Game.requestManager = new RequestManager());
        CharacterDragingController.isDragging = true;
        Host.Run(7, 0.1f);
        BubbleOf(pia).Init(pia.RiroData!);
        Host.Run(2, 0.1f);
        CharacterDragingController.isDragging = false;
        BubbleOf(pia).GiveRequestConsumable(OtherFood, null);
        Host.Run(3, 0.05f);
        Assert.Equal(1, Game.questManager!.GetTrackedQuest(Quest.FullfillRequests).allTimeProgress);
        Assert.True(Wishes.NextRequestReload > Host.LocalNow);
    }

    [Fact]
    public void A_favourite_food_fulfils_one_wish_not_two()
    {
        Wish(pia, RequestTypes.Food);
        Wishes.currentRequest.Add(new Request { Type = RequestTypes.Sleep, CharacterID = pia.RiroID });
        // Somebody else wishes to sing already.
        Wishes.currentRequest.Add(new Request { Type = RequestTypes.Concert });
        BubbleOf(pia).GenerateManualRequest();
        Host.Run(1.2f, 0.05f);
        BubbleOf(pia).GiveRequestConsumable(Favorite, null);
        Host.Run(5, 0.05f);
        Assert.Single(Wishes.currentRequest, r => r.CharacterID == pia.RiroID && r.isCompleted);
    }

    [Fact]
    public void Food_that_nobody_asked_for_is_welcome()
    {
        var ended = false;
        BubbleOf(pia).Init(pia.RiroData!);
        Wishes.currentRequest.Clear();
        BubbleOf(pia).GiveRequestConsumable(Favorite, () => ended = true);
        Host.Run(4, 0.05f);
        Assert.Equal((true, 1), (ended, pia.RiroData!.loveCount));
        Assert.DoesNotContain(Wishes.currentRequest, static r => r.isCompleted || r.Type == RequestTypes.Concert);
    }

    [Fact]
    public void Love_is_shown_to_its_end_though_the_idols_are_hidden_meanwhile()
    {
        Wish(pia, RequestTypes.Food);
        BubbleOf(pia).GiveRequestConsumable(Favorite, null);
        Host.Run(0.3f);
        Assert.False(Hud.Interactable);
        pia.Object.Active = false;
        Host.Run(4, 0.05f);
        Assert.True(Hud.Interactable);
    }

    [Fact]
    public void Somebody_ready_for_it_rises_a_level()
    {
        Wish(pia, RequestTypes.Envolve);
        Host.Click(SignOf(pia));
        Host.Run(2, 0.05f);
        Assert.Equal(1, pia.RiroData!.level);

        (pia.RiroData.trainingLevel, pia.RiroData.duplicates) = (pia.RiroData.GetTrainingPointsRequired(), 5);
        var wish = Wish(pia, RequestTypes.Envolve);
        Host.Click(SignOf(pia));
        Host.Run(0.5f, 0.05f);
        Assert.Equal((1, true), (pia.RiroData.level, wish.isCompleted));
        // It is not celebrated behind a screen.
        ZTGameManager.MainHud.CallModalPopupWithName("SettingsPopup");
        Host.Run(2, 0.05f);
        Assert.Equal(1, pia.RiroData.level);
        Zevra.PopUp!.PopNavigationItem();
        Host.Run(0.2f, 0.05f);
        Assert.Equal(2, pia.RiroData.level);
    }

    [Fact]
    public void Nobody_asks_for_training_beyond_the_top()
    {
        pia.RiroData!.level = pia.RiroData.GetMaxLevel();
        Wish(pia, RequestTypes.Training);
        Assert.False(BubbleOf(pia).CanOpen);
    }

    [Theory]
    [InlineData(RequestTypes.Sleep, "@Care_NoBed", null)]
    [InlineData(RequestTypes.Rest, "@Care_NoSeat", null)]
    [InlineData(RequestTypes.Clean, "@Care_NoBath", null)]
    [InlineData(RequestTypes.Work, "@Care_NoStation", null)]
    [InlineData(RequestTypes.Clean, "@Care_PutAway", "Toilet")]
    [InlineData(RequestTypes.Work, "@Care_PutAway", "FoundersDesk")]
    public void Without_a_place_for_it_the_wish_stays_and_the_player_is_told(RequestTypes type, string note, string? putAway)
    {
        foreach (var item in DecorationItemsDatabase.GetAllItems())
        {
            item.InventoryItemData!.hasDefaultValue = false;
            item.InventoryItemData.SetAmount(item.Name == putAway ? 1 : 0);
        }
        foreach (var piece in Scenes.FindAll<InteractionFurniture>()) piece.Object.Remove();
        var wish = Wish(pia, type);
        Host.Click(SignOf(pia));
        Host.Run(2.5f, 0.05f);
        Assert.Equal((note, false), (Note.Text, wish.isCompleted));
        Assert.Equal(putAway is null ? "Store_popup" : "PopUp_Decoration", Zevra.PopUp!.Top!.ScreenName);
        Assert.True(BubbleOf(pia).CanOpen);
        Assert.False(Wishes.ResquestOpen);
    }

    [Fact]
    public void A_wish_that_cannot_be_granted_is_heard_first_and_then_leaves_the_idol_its_menu()
    {
        foreach (var piece in Scenes.FindAll<InteractionFurniture>()) piece.Object.Remove();
        Wish(pia, RequestTypes.Sleep);
        TapAndComeBack(pia.Object);
        Assert.False(pia.OptionsController!.AreOptionsOpen);
        Host.Click(pia.Object);
        Host.Run(0.5f);
        Assert.Equal((true, false), (pia.OptionsController.AreOptionsOpen, SignOf(pia).ActiveInHierarchy));
        Game.worldInputManager!.Unfocus();
        Host.Run(0.5f);

        // The bubble still tells it, with the same answer.
        Note.Text = "";
        TapAndComeBack(SignOf(pia));
        Assert.Equal("@Care_NoBed", Note.Text);

        void TapAndComeBack(SceneObject to)
        {
            Host.Click(to);
            Host.Run(2.5f, 0.05f);
            Zevra.PopUp!.CloseAll();
            Host.Run(0.5f);
        }
    }

    [Fact]
    public void A_store_left_by_the_back_key_ends_the_talk_as_well()
    {
        foreach (var food in Game.consumablesDatabaseManager!.ConsumablesInventory.Items) food.SetAmount(0);
        Wish(pia, RequestTypes.Food);
        Host.Click(SignOf(pia));
        Host.Run(1);
        HearOut();
        Host.Run(0.5f);
        Assert.True(Wishes.ResquestOpen);
        Host.Press(Key.Escape);
        Host.Run(1);
        Assert.Equal((false, false), (Zevra.PopUp!.IsAnyPopupOpen(), Wishes.ResquestOpen));
    }

    [Fact]
    public void Whoever_waits_outside_speaks_in_person()
    {
        var vivienne = Invite("Vivienne", new(5, 5));
        vivienne.RiroData!.MoveOutside(true);
        vivienne.OutsideTap();
        Host.Run(0.5f);
        Assert.Contains(Line.Trim(), new[] { Localization.Get("Talk_Sexy_Outside1"), Localization.Get("Talk_Sexy_Outside2") });
        Assert.Equal("Vivienne", Scenes.Find<ZevraSayDialog>()!.NameText!.Shown);
    }

    [Fact]
    public void A_wish_for_furniture_leads_to_the_store_and_a_favourite_piece_is_loved()
    {
        var wish = Wish(pia, RequestTypes.Furniture);
        Host.Click(SignOf(pia));
        Host.Run(1);
        HearOut();
        Host.Run(1, 0.05f);
        Scenes.Find<StoreFurniture>()!.onBuyId!(Entry("Pia").FavoriteFurnitures[0].id);
        Host.Run(4, 0.05f);
        Assert.Equal((true, 1), (wish.isCompleted, pia.RiroData!.loveCount));
        Assert.Equal((false, false), (Zevra.PopUp!.IsAnyPopupOpen(), Wishes.ResquestOpen));
    }

    [Fact]
    public void The_bubble_of_an_idol_that_has_just_left_fetches_nothing()
    {
        Wish(pia, RequestTypes.Food);
        Roster.DestroyRiro(pia.RiroID);
        BubbleOf(pia).GenerateManualRequest();
        Assert.DoesNotContain(Host.Entries, static entry => entry.Level == LogLevel.Warning);
    }
}
