using Encore.Engine;

namespace Encore.Game.Tests.World;

public sealed class DressingRoomTests : GameRun
{
    private static UserIdolsManager Roster => ZTGameManager.UserIdolsManager;

    private static DressingPopUp Room => Scenes.Find<DressingPopUp>()!;

    private static RiroData Pia => Roster.MyIdols[0];

    private static RiroData Honey => Roster.MyIdols[1];

    private static CharacterFigure InAcademy(RiroData idol) => Roster.UserIdolsGameObjects[idol.id].GetInChildren<CharacterFigure>()!;

    private static CharacterFigure Avatar => Roster.PlayerAvatar!.Object.GetInChildren<CharacterFigure>()!;

    private static CharacterFigure InMirror => Room.mirror!.Object.GetInChildren<CharacterFigure>()!;

    /// <summary>Enters the academy, and its dressing room by the dock if no other door is named.</summary>
    private void Enter(Action? open = null)
    {
        Scenes.Load("main");
        Host.Step();
        Host.RunUntil(static () => !ZTGameManager.MainHud.Transition.IsTransitioning && Roster.UserIdolsGameObjects.Count == 2);
        (open ?? ZTGameManager.MainHud.OpenDressingPopUp)();
        Host.Run(1);
    }

    /// <summary>The button that offers a thing, by the number of its pictures, or null while it does not.</summary>
    private static DressingItem? Offer(int number) => Room.Object.GetAllInChildren<DressingItem>().Find(item => item.MyData?.localID == number);

    private void Wear(int number)
    {
        Host.Click(Offer(number)!.Object);
        Host.Run(0.4f);
    }

    private void Choose(RiroData idol)
    {
        Host.Click(Room.Object.GetAllInChildren<DressingRiroItem>()[Roster.MyIdols.IndexOf(idol)].Object);
        Host.Run(0.4f);
    }

    [Fact]
    public void Copies_run_out_and_come_back_and_idols_walk_about_in_what_was_chosen()
    {
        Enter();
        Wear(308);
        Assert.Equal(308, InMirror.ItemIn(FigureZone.Top));
        Assert.Null(Offer(308));
        Choose(Honey);
        Assert.Equal(308, InAcademy(Pia).ItemIn(FigureZone.Top));
        Assert.Equal(1, Pia.countNewOutfit);
        Assert.Same(Pia.Entry!.Portrait, Room.Object.GetInChildren<DressingRiroItem>()!.riroIcon.Picture);
        Assert.Null(Offer(308));
        Assert.Equal(312, InMirror.ItemIn(FigureZone.Top));

        // What she came in is hers alone, and there once.
        Choose(Pia);
        Wear(851);
        Assert.Equal(302, InMirror.ItemIn(FigureZone.Top));
        Assert.Equal(1, Offer(308)!.currentCount);
        Choose(Honey);
        Assert.NotNull(Offer(308));
        Assert.Null(Offer(851));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_thing_is_worn_when_it_is_dragged_into_the_mirror_and_not_beside_it()
    {
        Enter();
        var before = InMirror.ItemIn(FigureZone.Top);
        Host.Drag(Offer(308)!.Object, Room._acceptButton!.Object);
        Host.Run(0.4f);
        Assert.Equal(before, InMirror.ItemIn(FigureZone.Top));
        Host.Drag(Offer(308)!.Object, Room.mirror!.Object);
        Host.Run(0.4f);
        Assert.Equal((308, null), (InMirror.ItemIn(FigureZone.Top), Offer(308)));
        Host.AssertNoErrors();
    }

    [Fact]
    public void What_looks_alike_is_one_offer_with_all_its_free_copies()
    {
        Enter();
        Assert.Equal((1, null), (Offer(851)!.currentCount, Offer(302)));
        Wear(308);
        Assert.Equal((2, null), (Offer(851)!.currentCount, Offer(302)));
        Wear(851);
        Choose(Honey);
        Wear(302);
        Choose(Pia);
        Assert.Equal((302, null), (InMirror.ItemIn(FigureZone.Top), Offer(851)));
        Wear(308);
        Assert.Equal(1, Offer(851)!.currentCount);
        Host.Click(Room.resetPersonalization!.Object);
        Host.Run(0.4f);
        Assert.Null(Offer(851));
    }

    [Fact]
    public void The_avatars_clothes_count_for_idols_and_its_look_and_name_stay()
    {
        Enter();
        Host.Click(Room.modes!.Buttons[1].Object);
        Host.Run(0.4f);
        Assert.Equal("Robin", Room.InputName!.Text);
        Wear(308);
        Wear(105);
        Wear(803);
        Room.InputName.Text = "Mo";
        Host.Click(Room.modes.Buttons[0].Object);
        Host.Run(0.4f);
        Assert.Null(Offer(308));
        Assert.Equal((308, 105, Color.Hex("#FF6FAE"), "Mo"), (Avatar.ItemIn(FigureZone.Top), Avatar.ItemIn(FigureZone.Hair), Avatar.HairColor, Roster.PlayerAvatarData!.myName));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, false)]
    public void Only_hair_offers_the_colours_that_dye_it(int category, bool offers)
    {
        Enter(static () => ZTGameManager.MainHud.OpenAvatarDressingPopUp());
        Host.Click(Room.categoriesLeft!.Buttons[category].Object);
        Host.Run(0.4f);
        Assert.Equal(offers, Offer(803) is not null);
    }

    [Fact]
    public void Closing_gives_up_what_was_changed_and_a_nameless_avatar_is_refused()
    {
        Enter(static () => ZTGameManager.MainHud.OpenAvatarDressingPopUp());
        Wear(308);
        Room.InputName!.Text = " ";
        Host.Click(Room._acceptButton!.Object);
        Host.Run(0.5f);
        Assert.NotNull(Offer(302));
        Host.Press(Key.Escape);
        Assert.Null(Offer(302));
        Host.Run(1);
        Assert.Equal((314, "Robin"), (Avatar.ItemIn(FigureZone.Top), Roster.PlayerAvatarData!.myName));
    }

    [Fact]
    public void An_idol_goes_back_to_what_it_came_in()
    {
        Enter(static () => ZTGameManager.MainHud.OpenRiroDressingPopup(Honey));
        Wear(308);
        Host.Click(Room.resetPersonalization!.Object);
        Host.Run(0.4f);
        Assert.NotNull(Offer(308));
        Assert.Null(Offer(853));
        Host.Click(Room._acceptButton!.Object);
        Host.Run(1);
        Assert.Null(Scenes.Find<DressingPopUp>());
        Assert.Equal("""{"DressDatas_ID":[1853,1878]}""", Honey.personalizatioData);
        Assert.Equal(312, InAcademy(Honey).ItemIn(FigureZone.Top));
    }

    [Fact]
    public void New_players_say_who_they_are()
    {
        SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, "");
        Scenes.Load("main");
        Host.RunUntil(static () => Scenes.Find<TutorialDressingPopUp>() is not null);
        Host.Run(1);
        var popup = Scenes.Find<TutorialDressingPopUp>()!;
        var accepted = 0;
        popup.onAccept += () => accepted++;
        Assert.Equal([4, 5, 5, 5, 5], popup.displaysDress.Select(static group => group.dresssingsItems.Count(static item => item.Object.Active)));
        Host.Click(popup.displaysDress[2].dresssingsItems[0].Object);
        Host.Press(Key.Escape);
        popup.InputName!.Text = "";
        Host.Click(popup._acceptButton!.Object);
        Host.Run(1);
        Assert.True(popup.IsAlive());
        popup.InputName.Text = "Mo";
        Host.Click(popup._acceptButton.Object);
        Host.Run(1);
        Assert.Equal((false, 1, "Mo", 301), (popup.IsAlive(), accepted, Roster.PlayerAvatarData!.myName, Avatar.ItemIn(FigureZone.Top)));
        Assert.True(PopupNavigationController.AllowBackButton);
        Host.AssertNoErrors();
    }

    [Fact]
    public void New_players_type_their_name_over_the_one_that_is_suggested()
    {
        SaveManager.SetPersistentVariable(SaveVariables.PlayerAvatar, "");
        Scenes.Load("main");
        Host.RunUntil(static () => Scenes.Find<TutorialDressingPopUp>() is not null);
        Host.Run(1);
        var name = Scenes.Find<TutorialDressingPopUp>()!.InputName!;
        Assert.Equal("Robin", name.Text);
        Host.Click(name.Object);
        Host.Type("Mia");
        Assert.Equal("Mia", name.Text);
    }
}
