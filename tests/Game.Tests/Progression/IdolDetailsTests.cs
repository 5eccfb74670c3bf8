using Encore.Engine;

namespace Encore.Game.Tests.Progression;

public sealed class IdolDetailsTests : ScreenRun
{
    private readonly RiroData pia;

    public IdolDetailsTests() => pia = Own("Pia", "home");

    private RiroPopup Open() => Open<RiroPopup>(() => Hall.CallModalPopupWithName<RiroPopup>("Riro_popup")!.SetData(pia, Entry("Pia")));

    [Fact]
    public void Points_and_duplicates_fill_the_way_to_the_next_level_half_and_half()
    {
        (pia.level, pia.trainingLevel, pia.duplicates) = (15, 7, 1);
        var popup = Open();
        Assert.Equal(("@Idol_Pia", "LV. 15", "LV. 16", "7/3", "1/2"), (popup.name.Text, popup.currentLevel.Text, popup.nextLevelInfo.Text, popup.trainingText.Text, popup.dupesText.Text));
        Assert.Equal(0.75f, popup.levelUpProgress.Value);
        Assert.Equal((true, false, false), (popup.trainingComplated.Active, popup.duplicatesCompleted.Active, popup.levelUpButton.Interactable));
        Assert.Equal(("73", "78", "270"), (popup.currentCoins.Text, popup.nextCoins.Text, popup.nextTime.Text));
        Assert.False(pia.isNew);
    }

    [Theory]
    [InlineData(1, 0, 0, 0, "Training: 2 more")]
    [InlineData(1, 1, 0, 0.5f, "Training: 1 more")]
    [InlineData(15, 3, 0, 0.5f, "Copies: 2 more")]
    [InlineData(20, 0, 2, 1, "Copies: 1 more")]
    public void The_bar_shows_only_what_was_earned_and_the_grey_button_what_is_missing(int level, int points, int copies, float share, string missing)
    {
        (pia.level, pia.trainingLevel, pia.duplicates) = (level, points, copies);
        var popup = Open();
        Assert.Equal(share, popup.levelUpProgress.Value);
        Assert.Contains(missing, popup.levelUpButton.Label!.Shown);
    }

    [Theory]
    [InlineData(1, 0, null, null)]
    [InlineData(1, 2, "x2", null)]
    [InlineData(2, 2, null, "2/1")]
    [InlineData(20, 2, "x2", null)]
    public void Copies_show_at_every_level(int level, int copies, string? kept, string? needed)
    {
        (pia.level, pia.duplicates) = (level, copies);
        var popup = Open();
        Assert.Equal((kept, needed), (Seen(popup.repeatedIdols), Seen(popup.dupesText)));

        static string? Seen(Label label) => label.Object.ActiveInHierarchy ? label.Text : null;
    }

    [Fact]
    public void The_chips_grow_with_the_next_idols_words_and_stay_on_the_card()
    {
        Own("Noel", "home");
        var popup = Open();
        popup.ShowNeighbour(1);
        Host.Run(0.6f);
        var chips = popup.sign.Object.Parent!.Parent!;
        Assert.Equal(popup.personality.PreferredSize.X, popup.personality.Object.Size.X);
        Assert.True(chips.Children.Sum(static chip => chip.Size.X + 10) <= chips.Size.X + 10);
    }

    [Fact]
    public void The_portrait_follows_each_change_of_clothes()
    {
        var popup = Open();
        Picture Wearing(string clothes)
        {
            pia.personalizatioData = clothes;
            popup.SetData(pia, Entry("Pia"));
            return popup.bodyImages[0].Picture!;
        }

        const string Jacket = """{"DressDatas_ID":[1308]}""", Crown = """{"DressDatas_ID":[1607]}""";
        Picture[] seen = [Wearing(""), Wearing(Jacket), Wearing(Crown), Wearing(Jacket)];
        Assert.Equal(3, seen.Distinct().Count());
        Host.AssertNoErrors();
    }

    [Fact]
    public void At_the_last_level_only_what_the_idol_earns_is_left()
    {
        (pia.level, pia.loveLevel) = (20, 5);
        var popup = Open();
        Assert.Equal(("LV. 20", "LV. 20", "96", "@MaxLoveLevel"), (popup.currentLevel.Text, popup.nextLevelInfo.Text, popup.lastCoins.Text, popup.textLove.Text));
        Assert.Equal((1, 1), (popup.levelUpProgress.Value, popup.loveSlider.Value));
        Assert.False(popup.trainingText.Object.ActiveInHierarchy || popup.nextCoins.Object.ActiveInHierarchy || popup.nextLevel.Object.ActiveInHierarchy);
    }

    [Fact]
    public void Only_what_is_known_shows_and_the_best_friend_is_who_was_there_most()
    {
        (pia.loveLevel, pia.loveCount) = (3, 3);
        pia.favoriteConsumables[1].isDiscovered = true;
        pia.friends = [new() { id = Entry("Honey").id, time = 8 }, new() { id = Entry("Wren").id, time = 3 }];
        var popup = Open();
        Assert.Equal("Love 3/12", popup.textLove.Text);
        Assert.Equal([Kit.IconPicture("unknown"), Assets.Load<ConsumableInventoryData>("Inventory/Foods/Sandwich").icon], popup.favoriteFoods.Select(static food => food.Picture));
        Assert.Equal([false, false, true], popup.loveSlots.Select(static slot => slot.locked));
        Assert.Equal("@Idol_Honey", popup.bffName.Text);

        // The next idol has secrets of its own.
        Own("Rocco", "home");
        popup.ShowNeighbour(-1);
        Assert.Equal(("@Idol_Rocco", "@RiroPopup_NoFriend", Kit.IconPicture("unknown")), (popup.name.Text, popup.bffName.Text, popup.favoriteFoods[1].Picture));
        Host.Step();
        Assert.Equal(3, popup.cardsContainer.Children.Count);
        Click(popup._closeButton!);
        Assert.Null(Scenes.Find<RiroPopup>());
    }

    [Fact]
    public void An_idol_that_is_ready_rises_and_its_wish_to_is_fulfilled()
    {
        (pia.level, pia.trainingLevel, pia.duplicates) = (2, 3, 1);
        var wishes = Game.requestManager!;
        wishes.AddRequestToRiro(pia.id, RequestTypes.Envolve);
        Click(Open().levelUpButton);
        // A reveal may come first; its end leads back.
        Game.BFDmanager!.BFD_Riro_LevelUp?.onEndBFD?.Invoke();
        Host.Run(0.6f);
        Assert.Equal((3, 0, 0), (pia.level, pia.trainingLevel, pia.duplicates));
        Assert.Equal(0, wishes.RiroRequestCount(pia.id, getAll: true));
        Assert.Equal("LV. 3", Scenes.Find<RiroPopup>()!.currentLevel.Text);
        Host.AssertNoErrors();
    }

    [Fact]
    public void At_the_last_level_duplicates_let_it_evolve_once()
    {
        (pia.level, pia.duplicates) = (20, 2);
        var popup = Open();
        popup.Evolve();
        Assert.Equal((1, 2), (pia.evolutionLevel, pia.duplicates));
        Assert.Equal([true, false], BrightStars(popup));
        pia.duplicates = 7;
        popup.SetData(pia, Entry("Pia"));
        Click(popup.levelUpButton);
        Game.BFDmanager!.BFD_RiroEnvolve?.onEndBFD?.Invoke();
        Host.Run(0.6f);
        popup = Scenes.Find<RiroPopup>()!;
        popup.Evolve();
        Assert.Equal((2, 4, false), (pia.evolutionLevel, pia.duplicates, popup.levelUpButton.Object.Active));
        Assert.Equal([true, true], BrightStars(popup));
    }

    [Fact]
    public void After_its_evolution_an_idol_is_shown_before_the_list_that_it_was_opened_from()
    {
        (pia.level, pia.duplicates) = (20, 3);
        Hall.OpenInventoryPopup();
        Host.Run(0.6f);
        Click(Open().levelUpButton);
        Game.BFDmanager!.BFD_RiroEnvolve?.onEndBFD?.Invoke();
        Host.Run(0.6f);
        Assert.IsType<RiroPopup>(Zevra.PopUp!.Top);
        Host.Press(Key.Escape);
        Host.Run(0.6f);
        Assert.IsType<PopupInventory>(Zevra.PopUp.Top);
    }

    private static IEnumerable<bool> BrightStars(RiroPopup popup) => popup.stars.Object.Children.Select(static star => star.Children[0].Active);

    [Fact]
    public void A_friend_tells_its_story()
    {
        pia.loveLevel = 1;
        ActivitiesLoader.GenerateDialogeBase(out var dialogue);
        Roster.dialogueActivity = dialogue!.Get<NActivityController>();
        var popup = Open();
        popup.Object.FindDeep("Categories")!.Get<Choice>()!.Chosen = 1;
        Host.Run(0.2f);
        Click(popup.loveSlots[2]);
        Assert.True(popup.IsAlive());
        Assert.Contains(" 5", Toast.Showing);
        Click(popup.loveSlots[0]);
        Assert.False(popup.IsAlive());
        Host.Run(1);
        Assert.Contains("Pia", Scenes.Find<ZevraSayDialog>()!.Object.GetAllInChildren<Label>().Select(static label => label.Text));
        Assert.Equal(1, LoveStories.NextOf(pia));
        for (var i = 0; i < 10 && Scenes.Find<ZevraSayDialog>() is not null; i++)
        {
            Host.Press(Key.Escape);
            Host.Run(1);
        }
        Assert.Null(LoveStories.NextOf(pia));
        Host.AssertNoErrors();
    }
}
