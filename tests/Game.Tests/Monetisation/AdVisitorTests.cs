/*
 * Checks the visitors who walk over the academy's grounds and give a reward, from their arrival to
 * their leaving. The constructor enters the academy, and the tests then let time pass and look at
 * the lane that is active. Several change the timing of a visitor's data first, which works
 * because the game uses the same loaded object. Others check the rewards alone, or the tables from
 * which visitors, outfits and lanes are taken.
 */
using Encore.Game.Tests.Screens;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class AdVisitorTests : GameRun
{
    public AdVisitorTests() => ScreenTable.EnterAcademy(Host);

    /// <summary>
    /// Null while nobody is out.
    /// </summary>
    private static Base_AdCharacter? Out => Scenes.FindAll<Base_AdCharacter>().Find(static lane => lane.active);

    private static T Visitor<T>(string name) where T : CharacterAdBaseData => Assets.Load<T>("Ads/Visitors/" + name);

    /// <summary>
    /// Frames of a quarter second keep long waits cheap; 45 s are 180 frames. Where a movement or a
    /// tap matters, the tests call Host.Run directly.
    /// </summary>
    private void Pass(float seconds) => Host.Run(seconds, frame: 0.25f);

    [Fact]
    public void A_fan_walks_up_after_a_minute_pays_for_a_video_and_leaves()
    {
        // Entering the academy has already used some time, so only the rest up to 58 s is run.
        // Nobody may be out by then, and somebody must be by 68 s.
        Pass(58 - (float)Time.RealNow);
        Assert.Null(Out);
        Pass(10);
        var lane = Out!;
        Assert.Equal("+100", lane.text.Text);
        var coins = ZTGameManager.CurrencyController.Coins;
        // The visitor must be in view, because the clicks below are made at places on the screen.
        ZTGameManager.CameraController.Center(lane.Object.WorldPosition);
        Host.Run(1);

        // The first tap goes to the visitor's body, 0.9 above its origin, and opens the video,
        // which is left without a reward.
        Host.Click(lane.character.Object.ToScreen(new(0, 0.9f)));
        Host.LeaveCommercial();
        // Amid quick taps a tap on it is none.
        Host.Click(lane.requestIcon.Object);
        Assert.False(CommercialScreen.IsOnAir);
        Host.Run(0.6f);
        Host.Click(lane.requestIcon.Object);
        Host.WatchCommercial();
        Assert.Equal(coins + 100, ZTGameManager.CurrencyController.Coins);
        // The visitor turns to leave as soon as it has paid; the run after this shows that walking
        // off pays nothing more.
        Assert.True(lane.isExit);

        Pass(20);
        Assert.Equal(coins + 100, ZTGameManager.CurrencyController.Coins);
        Assert.Null(Out);
        Assert.False(lane.character.Object.Active);

        // The grounds are built anew after a song, still within the visitor's time.
        ZTGameManager.MainHud.GoToMinigame();
        Pass(4);
        ZTGameManager.MainHud.ReturnToVizevaz();
        Assert.True(Host.RunUntil(static () => ZTGameManager.MainHud.IsFree));
        Pass(2);
        Assert.Null(Out);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Nobody_with_a_gift_looks_like_a_visitor_with_a_story()
    {
        // Fans who look like a character with dialogues are collected by their outfit name, such
        // as Fan7 for the id 7, and no visitor may wear one of these.
        var speakers = Assets.All<Template>(CharactersAssetRecord.Folder).Select(static person => person.Get<ZevraCharacter>()!.Look).ToList();
        var known = CharacterTable.Current.Fans.Where(fan => speakers.Contains(fan.Look)).Select(static fan => $"Fan{fan.Id}").ToList();
        // Without this, the check below would pass on an empty list.
        Assert.NotEmpty(known);
        Assert.Empty(VisitorTable.Current.visitors.SelectMany(static visitor => visitor.dressVisualDatas).Select(static outfit => outfit.Name).Intersect(known));
    }

    [Theory]
    [InlineData("Balloon")]
    [InlineData("Picnic")]
    public void From_far_away_a_visitors_bubble_leaves_the_mailboxs_sign_free(string name)
    {
        // Appearing after 0 s and staying for 100 s keeps this visitor out during the whole test.
        var visitor = Visitor<CharacterAdBaseData>(name);
        (visitor.secondsApper, visitor.secondsDesappear) = (0, 100);
        Pass(15);
        // Far more than the camera can zoom, so it stops at its farthest.
        ZTGameManager.CameraController.Zoom(-100);
        Host.Run(2);

        var bubble = Out!.requestIcon.Object.GetInParents<Button>()!.Object;
        Assert.False(AreaOf(bubble).Overlaps(AreaOf(MailboxController.Instace!.sign!)), $"{AreaOf(bubble)} {AreaOf(MailboxController.Instace.sign!)}");

        // Both corners are turned into screen points, so that objects at different places in the
        // scene can be compared.
        static Rect AreaOf(SceneObject sign) => Rect.FromCorners(sign.ToScreen(sign.LocalRect.Min), sign.ToScreen(sign.LocalRect.Max));
    }

    [Theory]
    [InlineData("Balloon")]
    [InlineData("Picnic")]
    public void A_visitor_whom_nobody_taps_goes_when_its_time_is_over(string name)
    {
        var visitor = Visitor<CharacterAdBaseData>(name);
        (visitor.secondsApper, visitor.secondsDesappear) = (0, 15);
        Pass(1);
        Assert.Same(visitor, Out!.currentAdData);
        // The visitor would stay 15 s, but 45 s without focus do not count. With the focus back,
        // the same 45 s are enough for it to go.
        Host.Focused = false;
        Pass(45);
        Assert.NotNull(Out);
        Host.Focused = true;
        Pass(45);
        Assert.Null(Out);
    }

    /// <summary>
    /// The day must be a Saturday or Sunday, 5 or 6 days after Monday; Friday is refused. A needed
    /// stage of 9 is too high for this player.
    /// </summary>
    [Theory]
    [InlineData(5, 0, false, false)]
    [InlineData(5, 0, true, true)]
    [InlineData(6, 0, true, true)]
    [InlineData(4, 0, true, false)]
    [InlineData(5, 9, true, false)]
    public void Shards_come_at_weekends_in_their_time(int daysAfterMonday, int stage, bool isSooner, bool comes)
    {
        // The waiting time is set to five times what has passed, so the visitor is not due yet;
        // only with activeDebug on does it come sooner.
        var visitor = Visitor<CharacterAdBaseData>("Shards");
        (visitor.secondsApper, visitor.minStageLv) = ((int)Time.RealNow * 5, stage);
        ZTGameManager.Instance!.adCharactersManager!.activeDebug = isSooner;
        Host.LocalNow = Host.LocalNow.AddDays(daysAfterMonday);
        Assert.Equal(comes, visitor.IsAvailable());
    }

    /// <summary>
    /// Without drawing, each listed thing is given in the full amount, so two things and 2 make 2
    /// of each. With drawing, the amount is the number of draws, and nothing comes twice before the
    /// list is used up: two things and 2 draws give one of each, one thing and 3 draws give 3. An
    /// empty list gives nothing.
    /// </summary>
    [Theory]
    [InlineData("Salad Noodles", 2, false, 2, 2)]
    [InlineData("Salad Noodles", 2, true, 1, 1)]
    [InlineData("Salad Salad", 2, true, 2, 0)]
    [InlineData("Salad", 3, true, 3, 0)]
    [InlineData("", 3, true, 0, 0)]
    public void Things_are_given_or_drawn(string listed, int amount, bool drawn, int salads, int noodles)
    {
        // The player may own some food already, so only the difference is compared.
        var before = (Food("Salad").GetAmount(), Food("Noodles").GetAmount());
        new InventoryAdCharacter { inventoryRewards = [.. listed.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Food)], Amount = amount, giveAleatory = drawn }.GiveReward();
        Assert.Equal((before.Item1 + salads, before.Item2 + noodles), (Food("Salad").GetAmount(), Food("Noodles").GetAmount()));

        static InventoryItemData Food(string name) => Assets.Load<InventoryItemData>("Inventory/Foods/" + name);
    }

    [Fact]
    public void After_a_visitor_has_brought_things_the_player_is_back_on_the_grounds()
    {
        Visitor<InventoryAdCharacter>("Picnic").GiveReward();
        var reveal = ZTGameManager.BFDManager.BFD_Items!;
        // Skip brings the reveal to its end and the tap closes it; the popup check must wait until
        // it has stopped playing.
        reveal.Skip();
        reveal.OnTap();
        Assert.True(Host.RunUntil(() => !reveal.IsPlaying));
        Host.Run(1);
        Assert.False(Zevra.PopUp!.IsAnyPopupOpen());
    }

    /// <summary>
    /// For each academy, the visitors named by its lanes are taken from the list of all, and none
    /// may be left over. A lane without a path does not count, since nobody could walk on it.
    /// </summary>
    [Fact]
    public void Every_academy_has_lanes_for_all_visitors()
    {
        var table = VisitorTable.Current;
        Assert.All(AcademyPlan.All, academy =>
            Assert.Empty(table.visitors.Except(table.lanes.Where(lane => lane.academy == academy.art && lane.path.Count > 0).SelectMany(static lane => lane.visitors))));
    }
}
