using Encore.Engine;
using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests;

public sealed class BonusTimeTests : HallRun
{
    private static BonusTimeLoveUI Bonus => DadaZererazo.ZTGameManager.BonusTimeLoveUI;

    private static List<RewardTapper> Fallen => [.. TapperManager.Instace!.bonusTappers.SelectMany(static kind => kind.pool).Where(static drop => drop.Object.Active)];

    private static void Love(int amount) => Bonus.AddLove(amount, default, "OverUI");

    /// <summary>Until the overlay has faded in and the seconds run.</summary>
    private void Begin(int level = 0)
    {
        Enter(level: level);
        Love(Stage.LoveRequired);
        Host.Run(2.1f);
    }

    /// <summary>Where no drop falls.</summary>
    private void TapFor(float seconds)
    {
        for (var end = Time.Now + seconds; Time.Now < end; Host.Run(0.1f)) Host.Click(PixelOf(0, 3.6f));
    }

    [Fact]
    public void A_full_meter_doubles_the_rewards_for_fifteen_seconds_and_what_did_not_fit_is_lost()
    {
        Enter();
        var (starts, ends, plain) = (0, 0, Stage.CoinsReward);
        Bonus.onStarBonus += () => starts++;
        Bonus.onEndBonus += () => ends++;

        Love(Stage.LoveRequired - 1);
        Assert.False(Bonus.isDoingEffect);
        Love(30);
        Host.Run(0.5f);
        Assert.Contains(Scenes.Find<BFD_RiroConcert>()!.riroIcon.Picture, TheAcademy.Idols.MyIdols.Select(static idol => idol.Entry!.bodyImage));
        Host.Run(16);
        Assert.Equal((1, 0, 2 * plain), (starts, ends, Stage.CoinsReward));
        Assert.Empty(Fallen);

        Host.Run(1.7f);
        Assert.Equal((1, 1, plain, 0, false), (starts, ends, Stage.CoinsReward, Bonus.CurrentAmount, Bonus.isDoingEffect));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_note_stands_beside_the_stage_meanwhile_also_when_the_window_changes_its_shape()
    {
        Begin();
        Hud.InfoNoteController.Tell("Store_EarnShards");
        Host.Run(0.5f);
        Assert.True(MiddleOfNote() > 0.6f);
        Host.ScreenSize = new(1080, 800);
        Host.Run(0.1f);
        Assert.False(PlaceOf(Note()).Overlaps(PlaceOf(Scenes.Find<BonusOverlay>()!.textMultiplier!.Object.Parent!)));
        Host.ScreenSize = new(1080, 1920);
        Host.Run(0.1f);
        Assert.Equal(0.5f, MiddleOfNote(), 0.01f);

        static SceneObject Note() => Hud.InfoNoteController.Object.Find("Card")!;
        static Rect PlaceOf(SceneObject piece) => piece.LocalRect.Transform(piece.WorldMatrix);
        float MiddleOfNote() => Host.MiddleOf(Note()).X / Host.ScreenSize.X;
    }

    [Fact]
    public void An_idol_announces_it_in_her_own_clothes_and_the_hud_makes_room_until_it_ends()
    {
        var idol = HallTrip.LineUp(1)[0];
        idol.personalizatioData = """{"DressDatas_ID":[1308]}""";
        Enter(idols: 1);
        SceneObject[] buttons = [Hud.Settings.Object, Hud.UpgradesList!.Object, Hud.AdCoins!.Object];
        var stand = DadaZererazo.ZTGameManager.StoresManager.OpenStands.First();
        stand.OpenPanel();
        Host.Run(0.3f);

        Love(Stage.LoveRequired);
        Host.Run(0.2f);
        Assert.False(stand.animatorController!.Object.Find("Plate")!.Active);
        Assert.EndsWith(idol.personalizatioData, Scenes.Find<BFD_RiroConcert>()!.riroIcon.Picture!.Path, StringComparison.Ordinal);
        Host.Run(2);
        Assert.DoesNotContain(buttons, static button => button.ActiveInHierarchy);
        Assert.True(Hud.Currencies.Active && Hud.Bonus.Active);
        Host.Click(Hud.Currencies.GetInChildren<Button>()!.Object);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());

        Assert.True(Host.RunUntil(static () => !Bonus.isDoingEffect, 20));
        Assert.All(buttons, static button => Assert.True(button.ActiveInHierarchy));
    }

    [Fact]
    public void More_love_raises_the_multiplier_and_seeps_away()
    {
        Begin();

        Love(1000);
        Host.Step();
        Assert.InRange(Stage.CoinsReward / (float)Stage.CoinsRewardBrut, 2.95f, 3);

        // Two of forty each second.
        Host.Run(10);
        Assert.InRange(Stage.CoinsReward / (float)Stage.CoinsRewardBrut, 2.45f, 2.55f);
    }

    [Fact]
    public void Presses_heat_the_hall_and_dragging_does_not()
    {
        Begin();

        Host.Drag(PixelOf(-3, 3.6f), PixelOf(3, 3.6f), 0.05f);
        Assert.InRange(Bonus.Heat, 0.05f, 0.1f);
        TapFor(2.5f);
        Assert.InRange(Bonus.Heat, 1.1f, 1.2f);

        Host.Run(5);
        Assert.Equal(0, Bonus.Heat);
    }

    [Fact]
    public void A_hot_hall_rains_drops_with_all_gems_of_the_line_up_among_them()
    {
        Begin(level: 5);
        var gems = 0;
        var seen = new HashSet<(RewardTapper, float)>();

        while (Bonus.isDoingEffect)
        {
            TapFor(0.5f);
            gems += Fallen.Count(drop => seen.Add((drop, drop._lifetime)) && drop.Type == RewardType.Shards);
        }

        Assert.InRange(seen.Count, 15, 40);
        Assert.InRange(gems, Math.Max(2, Stage.ShardsReward), 8);
    }

    [Fact]
    public void A_press_on_a_tile_while_it_is_announced_opens_no_popup_over_it_and_one_that_comes_all_the_same_costs_none_of_it()
    {
        Enter();
        Love(Stage.LoveRequired);
        Host.Run(0.3f);
        Host.Click(Hud.Shop!.Object);
        Host.Click(Hud.Settings.Object);
        Host.Run(2);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());

        Hud.OpenSettings();
        Host.Run(20);
        Zevra.PopUp.CloseAll();
        Assert.InRange(Bonus.TimeInBonus, 0, 1.5f);
    }

    [Fact]
    public void A_look_at_another_window_costs_no_bonus_time_and_none_of_its_drops()
    {
        Begin();
        while (Fallen.Count == 0) TapFor(0.5f);
        var (passed, drops) = (Bonus.TimeInBonus, Fallen);
        Host.Focused = false;
        Host.Run(20);
        Host.Focused = true;
        Assert.Equal(passed, Bonus.TimeInBonus, 0.1f);
        Assert.Equal(drops, Fallen);
    }

    [Fact]
    public void A_video_costs_no_bonus_time()
    {
        Begin();

        Zevra.Ads!.ShowVideoAd(static (_, _) => { }, "AD_Coins");
        Host.WatchCommercial();

        Assert.InRange(Bonus.TimeInBonus, 0, 1.5f);
    }

    [Theory, InlineData(0.5f), InlineData(3)]
    public void Stopping_it_leaves_nothing_behind(float after)
    {
        Enter();
        Love(Stage.LoveRequired);
        Host.Run(after);

        Bonus.StopConcertBonus();
        Host.Run(3);

        Assert.Equal((false, 0), (Bonus.isDoingEffect, Bonus.CurrentAmount));
        Assert.Null(Scenes.Find<BFD_RiroConcert>());
        Assert.Null(Scenes.Find<BonusOverlay>());
        Assert.Null(Scenes.Find<HandMaskUI>());
    }

    [Fact]
    public void The_line_up_is_seen_on_a_banner_before_the_cover_closes_on_the_way_to_the_stage()
    {
        var lineUp = HallTrip.LineUp(2);
        TheAcademy.Concerts.RiroOrders = [lineUp[0].Entry, null, lineUp[1].Entry];

        TheAcademy.Concerts.LoadShow(TheAcademy.Concerts.ConcertDatas.Single(static venue => venue.ID == "Hall"));
        Host.Run(1);
        var shown = Scenes.Find<BFD_RiroConcertEvent>()!.spritesIdols.Where(static idol => idol.Object.Active);
        Assert.Equal(lineUp.Select(static idol => idol.Entry!.bodyImage), shown.Select(static idol => idol.Picture));
        Assert.False(TheAcademy.Hud.Transition.animator!.Object.Active);

        Host.Run(0.95f);
        Assert.True(TheAcademy.Hud.Transition.animator.Object.Active);
        HallTrip.Arrive(Host);
        Assert.Null(Scenes.Find<BFD_RiroConcertEvent>());
    }

    [Fact]
    public void Clocks_rain_in_the_academy_once_however_often_they_are_asked_for_and_go_with_their_end()
    {
        Scenes.Current.Add(BonusScreen.DeclareClockRain(out var rain).With(new Canvas()));
        var ends = 0;
        rain.onDisableBonus += () => ends++;

        rain.StartTimersBonus();
        rain.StartTimersBonus();
        Host.Run(5);
        var clocks = Scenes.FindAll<RewardTapper>().ToList();
        Assert.InRange(clocks.Count, 4, 10);

        // With no stay to shorten, a clock goes all the same.
        clocks[0].Tap();
        Host.Run(1.4f);
        Assert.True(!clocks[0].Object.Active || clocks[0].timeAlive < 0.2f);

        rain.StopTimersBonus();
        Host.Run(1.2f);
        Assert.Empty(Scenes.FindAll<RewardTapper>(includeInactive: true));
        Assert.Equal(1, ends);
        Host.AssertNoErrors();
    }
}
