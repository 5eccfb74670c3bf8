using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Paying for pulls, and what they bring.</summary>
public sealed class PullTests : AuditionRun
{
    private readonly GachaData stars;

    public PullTests() => stars = Audition("stars", "Lulu");

    private static DecorationInventoryData Lamp => Piece("TestSet_Bedroom/Lamp");
    private static DecorationInventoryData Plant => Piece("TestSet_Bedroom/Plant");

    [Fact]
    public void A_pull_brings_an_idol_for_its_price()
    {
        Show(stars);
        Pull(stars);
        Assert.Equal((90, 1), (Purse.Cash, Banners.gachaCount));
        Assert.Equal("Lulu", Entry("Lulu").dataName);
        Assert.Equal(0, Roster.GetUserRiroDataByInventoryID(Entry("Lulu").id)!.duplicates);
        Assert.Equal((1, 1, 0), (Counters(stars).TotalUses, Counters(stars).CountUses, Counters(stars).GachaUses));
        Assert.Contains("\"TotalUses\":1", Banners.gachaSaveDataBase);
        Assert.Null(Scenes.Find<StorePopup>());

        // Whoever is here already brings a photo card.
        Pull(stars);
        var lulu = Roster.GetUserRiroDataByInventoryID(Entry("Lulu").id)!;
        Assert.Equal((1, 1), (lulu.duplicates, lulu.photocardsUnlocked.Count));
    }

    [Fact]
    public void Nobody_pays_for_idols_who_have_everything()
    {
        Show(stars);
        Pull(stars);
        var lulu = Complete("Lulu");
        var offer = Offer(stars);
        Assert.Equal((false, true, "@Gacha_Enough"), (offer.buttonBuy.Object.Active, offer.disableAdButton!.Active, offer.disableAdButton.Get<Button>()!.Label!.Text));
        lulu.duplicates--;
        Close();
        Assert.True(Offer(stars).buttonBuy.Object.Active);
    }

    [Fact]
    public void Whoever_lacks_only_photo_cards_gets_one_with_each_pull()
    {
        Show(stars);
        var lulu = Complete("Lulu");
        lulu.photocardsUnlocked = [1];
        for (var cards = 2; cards <= 3; cards++)
        {
            Pull(stars);
            Assert.Equal(cards, lulu.photocardsUnlocked.Count);
        }
        Assert.False(Offer(stars).buttonBuy.Object.Active);
    }

    [Theory]
    [InlineData(GachaType.Shards, "@Store_EarnShards")]
    [InlineData(GachaType.Coins, "@Store_EarnMore")]
    public void Too_little_money_brings_nothing_but_advice(GachaType type, string advice)
    {
        stars.type = type;
        Show(stars);
        Banners.GachaSave.gachas.Add(new("stars", 0));
        (Purse.Cash, Purse.Coins) = (9, 9);
        Click(Offer(stars).ButtonBuy);
        Assert.Equal((9, 9, 1), (Purse.Cash, Purse.Coins, Roster.MyIdols.Count));
        Assert.Equal((0, 0), (Counters(stars).TotalUses, Banners.gachaCount));
        Assert.Equal(advice, Note.Text);
    }

    [Fact]
    public void A_whole_set_costs_what_it_shows_whatever_one_pull_is_paid_in()
    {
        var set = new GachaData
        {
            id = "set",
            TitleKey = "Gacha_Welcome",
            type = GachaType.Coins,
            cost = 50,
            costFullSet = 30,
            Furnitures = 1,
            furnitureUnlockeables = [Piece("11_Living/Aquarium")],
        };
        Show(set);
        Click(Offer(set).buttonBuy);
        Assert.Equal((70, 1), (Purse.Cash, set.furnitureUnlockeables[0].GetAmount()));
    }

    [Fact]
    public void Nobody_is_called_to_a_free_audition_that_has_nothing_left_to_bring()
    {
        var free = Audition("free", "Pia");
        (free.type, free.cost, free.pullBlocker) = (GachaType.Free, 0, true);
        Show(free);
        Banners.GiveSecondRiroBase = true;
        Assert.True(Offer(free).buttonBuy.Object.Active);
        Assert.True(Banners.HasFreePull);
        Complete("Pia");
        Assert.False(Banners.HasFreePull);
    }

    [Fact]
    public void Enough_pulls_earn_the_idol_that_the_banner_promises()
    {
        var banner = Audition("many", "Pia");
        (banner.usesGarantee, banner.idolsGarantee) = (3, [Entry("Dante"), Entry("Lulu")]);
        Show(banner);
        Chance.Source = static () => 1;
        Assert.Equal("Pulls until Lulu: 3", Offer(banner).textGarantee.Text);
        for (var i = 0; i < 3; i++) Pull(banner);
        Assert.NotNull(Roster.GetUserRiroDataByInventoryID(Entry("Lulu").id));
        Assert.Equal(0, Counters(banner).TotalUses);

        // One who comes before that counts as the promised one; anybody else does not.
        banner.idolsGachaUnlockeables[0].riro = Entry("Dante");
        Pull(banner);
        Assert.Equal(1, Counters(banner).TotalUses);
        banner.idolsGachaUnlockeables[0].riro = Entry("Lulu");
        Pull(banner);
        Assert.Equal(0, Counters(banner).TotalUses);
    }

    [Fact]
    public void A_promised_idol_who_has_everything_meanwhile_leaves_the_promise_to_another()
    {
        var banner = Audition("many", "Pia");
        (banner.usesGarantee, banner.idolsGarantee) = (3, [Entry("Dante"), Entry("Lulu")]);
        Show(banner);
        Chance.Source = static () => 1;
        Pull(banner);
        Assert.Equal("Pulls until Lulu: 2", Offer(banner).textGarantee.Text);
        Close();
        Complete("Lulu");
        Assert.Equal("Pulls until Dante: 2", Offer(banner).textGarantee.Text);
        Pull(banner);
        Pull(banner);
        Assert.NotNull(Roster.GetUserRiroDataByInventoryID(Entry("Dante").id));
    }

    [Theory]
    [InlineData("Lulu"), InlineData("Pia")]
    public void Where_only_one_idol_can_gain_each_pull_brings_her_promised_or_not(string promised)
    {
        var banner = Audition("many", "Pia", "Mimi");
        (banner.usesGarantee, banner.idolsGarantee) = (2, [Entry(promised)]);
        foreach (var other in (string[])["Pia", "Mimi"]) Complete(other);
        var idol = Complete(promised);
        idol.duplicates = 0;
        Show(banner);
        for (var pull = 1; pull <= 3; pull++)
        {
            // There is nothing to wait for.
            Assert.False(Offer(banner).garanteeObj.Active);
            Pull(banner);
            Assert.Equal(pull, idol.duplicates);
        }
        Complete(promised);
        Assert.False(Offer(banner).buttonBuy.Object.Active);
    }

    [Fact]
    public void Where_all_who_could_be_promised_have_everything_every_pull_helps_somebody()
    {
        var banner = Audition("many", "Lulu", "Mimi", "Pia");
        (banner.usesGarantee, banner.idolsGarantee) = (2, [Entry("Lulu")]);
        Complete("Lulu");
        Complete("Mimi").duplicates = Complete("Pia").duplicates = 0;
        Show(banner);
        for (var pull = 1; pull <= 3; pull++)
        {
            Assert.False(Offer(banner).garanteeObj.Active);
            Pull(banner);
            Assert.Equal(pull, Roster.MyIdols.Sum(static idol => idol.duplicates) - 26);
        }
    }

    [Theory]
    [InlineData(6, 2), InlineData(9, 2), InlineData(1, 1)]
    public void The_next_banner_keeps_the_promise_of_the_last_one_and_asks_for_no_more_pulls(int goal, int left)
    {
        var (first, next) = (Audition("first", "Pia"), Audition("next", "Pia"));
        (first.usesGarantee, first.idolsGarantee, next.usesGarantee, next.idolsGarantee) = (4, [Entry("Lulu")], goal, [Entry("Dante")]);
        Show(first, next);
        Banners.GachaSave.gachas.Add(new("first", 0) { DateReload = Host.LocalNow.AddHours(1) });
        Pull(first);
        Pull(first);
        Host.LocalNow += TimeSpan.FromHours(1);
        Open();
        Assert.Equal($"Pulls until Lulu: {left}", Offer(next).textGarantee.Text);
        for (var i = 0; i < left; i++) Pull(next);
        Assert.NotNull(Roster.GetUserRiroDataByInventoryID(Entry("Lulu").id));
        Assert.Equal($"Pulls until Dante: {goal}", Offer(next).textGarantee.Text);
    }

    /// <summary>The banners take turns, and the player draws once from the first or not at all.</summary>
    [Theory]
    [InlineData(0, "Pulls until Dante: 6", "Pulls until Lulu: 8")]
    [InlineData(1, "Pulls until Lulu: 5", "Pulls until Lulu: 5")]
    public void A_guarantee_comes_sooner_by_pulls_alone(int pulls, string next, string last)
    {
        var (slow, quick) = (Audition("long", "Pia"), Audition("short", "Pia"));
        (slow.usesGarantee, slow.idolsGarantee, quick.usesGarantee, quick.idolsGarantee) = (8, [Entry("Lulu")], 6, [Entry("Dante")]);
        Show(slow, quick);
        Banners.GachaSave.gachas.Add(new("long", 0) { DateReload = Host.LocalNow.AddHours(1) });
        Assert.Equal("Pulls until Lulu: 8", Offer(slow).textGarantee.Text);
        if (pulls > 0) Pull(slow);
        foreach (var (banner, promise) in (ReadOnlySpan<(GachaData, string)>)[(quick, next), (slow, last)])
        {
            Host.LocalNow += TimeSpan.FromHours(1);
            Host.Run(0.5f);
            Assert.Equal(promise, Offer(banner).textGarantee.Text);
        }
    }

    [Fact]
    public void The_first_pull_is_free_the_next_ones_cost_a_video_and_then_one_waits()
    {
        var banner = Audition("free", "Lulu");
        (banner.type, banner.cost, banner.pullBlocker, banner.totalUses) = (GachaType.Free, 0, true, 2);
        Show(banner);
        Videos.Exist = true;
        Assert.Equal("@Button_Free", Offer(banner).textCost.Text);
        Pull(banner);
        Assert.Equal((1, 0), (Counters(banner).FreeUse, Counters(banner).GachaUses));
        Pull(banner);
        Pull(banner);
        Assert.Equal((2, 2), (Videos.Shown.Count, Counters(banner).GachaUses));

        var offer = Offer(banner);
        Assert.Equal((false, false, true), (offer.buttonBuy.Object.Active, offer.buttonAd.Object.Active, offer.disableAdButton!.Active));
        offer.TryWatchAd();
        Assert.Equal(2, Videos.Shown.Count);

        Host.LocalNow += TimeSpan.FromHours(1);
        Host.Run(0.2f);
        Assert.True(Offer(banner).buttonBuy.Object.Active);
        Assert.Equal(0, Counters(banner).FreeUse);
    }

    [Fact]
    public void A_video_brings_what_it_began_for_and_takes_nothing_from_the_banner_that_came_meanwhile()
    {
        var other = Audition("other", "Mimi");
        (stars.type, stars.totalUses, other.type, other.totalUses) = (GachaType.Ad, 1, GachaType.Ad, 1);
        Show(stars, other);
        Banners.GachaSave.gachas.Add(new("stars", 0) { DateReload = Host.LocalNow.AddHours(1) });
        Videos.Exist = true;
        Videos.Meanwhile = () =>
        {
            Host.LocalNow += TimeSpan.FromHours(1);
            Host.Run(0.5f);
        };
        Click(Offer(stars).ButtonBuy);
        Assert.NotNull(Roster.GetUserRiroDataByInventoryID(Entry("Lulu").id));
        Assert.Equal(0, Counters(other).GachaUses);
    }

    [Fact]
    public void A_video_that_was_not_seen_to_the_end_brings_nothing()
    {
        stars.type = GachaType.Ad;
        Show(stars);
        (Videos.Exist, Videos.AreSeenToTheEnd) = (true, false);
        Click(Offer(stars).ButtonBuy);
        Assert.Equal((1, 0, 0), (Videos.Shown.Count, Counters(stars).TotalUses, Banners.gachaCount));
    }

    [Fact]
    public void Pieces_come_again_only_after_all_have_come()
    {
        var banner = new GachaData { id = "box", TitleKey = "Gacha_PlayBox", Furnitures = 3, cost = 5, furnitureUnlockeables = [Lamp, Plant] };
        var before = Lamp.GetAmount() + Plant.GetAmount();
        Show(banner);
        Pull(banner);
        Assert.Equal(before + 3, Lamp.GetAmount() + Plant.GetAmount());
        Assert.True(Lamp.GetAmount() > 0 && Plant.GetAmount() > 0);
        Assert.Equal((3, 3), (Counted(Quest.PurchaseFurniture), Counted(Quest.PurchaseItems)));
    }

    [Fact]
    public void A_set_can_be_had_whole()
    {
        var banner = new GachaData { id = "set", TitleKey = "Gacha_PlayBox", Furnitures = 1, cost = 3, costFullSet = 12, furnitureUnlockeables = [Lamp, Plant] };
        var before = (Lamp.GetAmount(), Plant.GetAmount());
        Show(banner);
        Click(Offer(banner).buttonBuy);
        Assert.Equal((before.Item1 + 1, before.Item2 + 1), (Lamp.GetAmount(), Plant.GetAmount()));
        Assert.Equal((88, 0, 1), (Purse.Cash, Counters(banner).CountUses, Banners.gachaCount));
        Assert.Equal(2, Counted(Quest.PurchaseFurniture));
    }

    [Fact]
    public void Whoever_waits_for_a_pull_hears_of_it_once()
    {
        var heard = 0;
        Show(stars);
        Open();
        Page.onBuy = () => heard++;
        Page.SetOnGacha(static () => { });
        var page = Page;
        Pull(stars);
        Assert.Equal((1, true, true), (heard, page.onBuy is null, page.onGacha is null));
    }
}
