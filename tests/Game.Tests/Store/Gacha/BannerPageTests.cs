using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Which banners the store shows, and what they say.</summary>
public sealed class BannerPageTests : AuditionRun
{
    [Fact]
    public void New_players_meet_one_banner_and_all_others_after_its_pull()
    {
        var (stars, box) = (Audition("stars", "Lulu"), Audition("box", "Lulu"));
        (box.Furnitures, box.cost) = (1, 50);
        Show(stars, box);
        var welcome = Banners.gachaTutorial2 = Audition("welcome", "Mimi");
        (welcome.type, welcome.cost) = (GachaType.Free, 0);
        Open();
        Assert.Equal("welcome", Posters);
        Pull(welcome);
        Assert.NotNull(Roster.GetUserRiroDataByInventoryID(Entry("Mimi").id));
        Open();
        Assert.Equal("box stars", Posters);
    }

    [Fact]
    public void Banners_for_videos_come_with_the_videos()
    {
        var banner = Audition("video", "Lulu");
        banner.type = GachaType.Ad;
        Show(banner);
        Open();
        Assert.Equal("", Posters);
        Close();
        Videos.Exist = true;
        Open();
        Assert.Equal("video", Posters);
    }

    [Fact]
    public void A_banner_gives_way_while_the_player_looks()
    {
        var (stars, moon, box) = (Audition("stars", "Lulu"), Audition("moon", "Dante"), Audition("box", "Lulu"));
        (moon.costFullSet, box.Furnitures, box.cost) = (30, 1, 1);
        Show(stars, box);
        Open();
        Assert.Equal("00:59:59", Page.gachaItems[0].textTimer.Text);
        Banners.rewards = [stars, moon];
        Host.LocalNow += TimeSpan.FromMinutes(59.99);
        Host.Run(1);
        Assert.Equal("moon box", Posters);
        // It has a price for everything, and so another poster.
        Assert.IsType<GachaSetStoreItem>(Page.gachaItems[0]);
        Assert.Equal(0, Page.gachaItems[0].Object.SiblingIndex);
        Assert.Equal(Page.gachaItems[1].spriteCard.Object.Size, Page.gachaItems[0].spriteCard.Object.Size);

        Close();
        Host.LocalNow += TimeSpan.FromDays(1);
        Open();
        Assert.Equal("stars box", Posters);
        Assert.Equal(2, Page.parentGachas.Children.Count);
    }

    [Fact]
    public void A_click_in_the_moment_in_which_a_banner_changes_buys_nothing()
    {
        var (stars, moon) = (Audition("stars", "Lulu"), Audition("moon", "Dante"));
        Show(stars);
        Open();
        Banners.rewards = [stars, moon];
        Host.LocalNow += TimeSpan.FromMinutes(59.99);
        Assert.True(Host.RunUntil(static () => Posters == "moon"));
        Host.Click(Offer(moon).ButtonBuy.Object);
        Assert.Equal((100, "moon"), (Purse.Cash, Posters));
        Host.Run(0.5f);
        Host.Click(Offer(moon).ButtonBuy.Object);
        Assert.Equal(90, Purse.Cash);
    }

    [Fact]
    public void A_lesson_shows_a_banner_of_its_own()
    {
        Show(Audition("stars", "Lulu"));
        Open();
        Page.InitOffert(Audition("lesson", "Mimi"));
        Assert.Equal("lesson", Posters);
        Assert.Same(Page.gachaItems[0].buttonBuy, Page.ButtonBuy);
    }

    [Fact]
    public void The_odds_are_sorted_by_rarity()
    {
        var banner = Audition("stars", "Pia", "Honey", "Mimi", "Lulu");
        foreach (var (idol, chance) in banner.idolsGachaUnlockeables.Zip([48f, 40, 9.5f, 2.5f])) idol.probability = chance;
        Show(banner);
        Offer(banner).ShowPreview();
        Host.Run(0.5f);
        var preview = Scenes.Find<SetRiroPreviewPopup>()!;
        var columns = preview.contentRewardsColumns.GetAllInChildren<CoulmnItemProbController>();
        Assert.Equal(["Star", "Rare", "Common"], columns.Select(static column => column.title.Text));
        Assert.Equal([4, 2, 1], columns.Select(static column => column.stars.Children.Count(static star => star.Active)));
        Assert.Equal([true, true, false], columns.Select(static column => column.line.Active));
        var rows = preview.Object.GetAllInChildren<RiroItemProbController>();
        Assert.Equal(["2.5%", "9.5%", "40%", "48%"], rows.Select(static row => row.riroProb.Text));

        preview.OnCloseButton();
        Host.Run(0.5f);
        Assert.Null(Scenes.Find<SetRiroPreviewPopup>());
        Assert.True(Store.Object.Active);
    }

    [Fact]
    public void The_card_shows_who_may_come()
    {
        var banner = Audition("stars", "Lulu", "Pia");
        Show(banner);
        var before = Offer(banner).spriteCard.Picture;
        Close();
        Assert.Same(before, Offer(banner).spriteCard.Picture);
        Close();
        Complete("Lulu");
        Assert.NotSame(before, Offer(banner).spriteCard.Picture);
    }

    [Theory]
    [InlineData("", "Honey 10%, Mimi 30%, Pia 60%")]
    [InlineData("Mimi", "Honey 14.29%, Pia 85.71%")]
    [InlineData("Mimi Pia", "Honey 100%")]
    [InlineData("Mimi Pia Honey", "Honey 10%, Mimi 30%, Pia 60%")]
    public void The_odds_are_what_is_drawn_and_whoever_has_everything_makes_room(string complete, string odds)
    {
        var banner = Audition("stars", "Pia", "Honey", "Mimi", "Lulu");
        foreach (var (idol, chance) in banner.idolsGachaUnlockeables.Zip([12f, 2, 6, 0])) idol.probability = chance;
        foreach (var idol in complete.Split(' ', StringSplitOptions.RemoveEmptyEntries)) Complete(idol);
        Show(banner);
        Offer(banner).ShowPreview();
        Host.Run(0.5f);
        var rows = Scenes.Find<SetRiroPreviewPopup>()!.Object.GetAllInChildren<RiroItemProbController>();
        Assert.Equal(odds, string.Join(", ", rows.Select(static row => $"{row.riroName.Text} {row.riroProb.Text}")));

        const int Draws = 1400;
        var drawn = Enumerable.Range(0, Draws).Select(draw =>
        {
            Chance.Source = () => (draw + 0.5) / Draws;
            return banner.GetRiroFromGacha()[0].dataName;
        });
        Assert.Equal(odds, string.Join(", ", drawn.CountBy(static idol => idol).OrderBy(static idol => idol.Value)
            .Select(static idol => $"{idol.Key} {Numbers.Percent(100d * idol.Value / Draws)}")));
    }
}
