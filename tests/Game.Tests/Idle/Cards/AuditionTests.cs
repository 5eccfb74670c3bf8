using Encore.Engine;
using Encore.Game.DadaZererazo;

namespace Encore.Game.Tests;

public sealed class AuditionTests : ShopRun
{
    public AuditionTests() => Open(IdleStorePopup.AuditionsPage);

    private static IdleGachaStore Page => Scenes.Find<IdleGachaStore>()!;

    private static IdleGachaStoreItem Offer(string id) => Page.GachaItems.Single(card => card.gachaData.id == id);

    [Fact]
    public void Three_draws_cost_their_price_once_and_the_last_is_revealed_before_the_shop_comes_back()
    {
        Assert.Equal([5000, 40, 15, 0], Page.GachaItems.Select(static card => card.gachaData.cost));
        Purse.Cash = 54;

        Press(Offer("StarSearch").buttonBuy);
        Assert.Equal((14, 3, 2), (Purse.Cash, Cards.MyIdols.Sum(static card => card.duplicates), Reveal.others.Children.Count));
        Assert.Equal(1, Zevra.PopUp!.NavigationStackCount);
        Assert.True(Host.RunUntil(static () => Zevra.PopUp!.Top is not BFD_Idle_Gacha, 11));

        SkipEvolutions();
        Press(Offer("Callback").buttonBuy);
        Assert.Equal((14, IdleStorePopup.PacksPage, "@HallShop_FewGems"), (Purse.Cash, Shop.currentTab, Hud.InfoNoteController.tmpro!.Text));
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_double_tap_on_skip_shows_the_cards_and_does_not_take_them_away()
    {
        Purse.Cash = 40;
        Press(Offer("StarSearch").buttonBuy);
        Host.Run(0.5f);
        Host.Click(Reveal.ButtonSkip.Object);
        Host.Run(0.15f);
        Host.Click(Reveal.ButtonSkip.Object);
        Host.Run(4);
        Assert.Equal("@Button_OK", Reveal.ButtonSkip.Label!.Text);
        Assert.True(Host.RunUntil(static () => Zevra.PopUp!.Top is not BFD_Idle_Gacha, 2));
    }

    [Fact]
    public void Of_three_copies_in_one_draw_only_one_is_new()
    {
        var offer = Offer("StarSearch");
        offer.gachaData.idolsUnlockeables = [offer.gachaData.idolsUnlockeables[0]];
        Purse.Cash = 40;

        Press(offer.buttonBuy);

        Assert.True(Reveal.newTag.Active);
        Assert.Equal(2, Reveal.others.GetAllInChildren<Label>(includeInactive: true).Count(static label => label.Text == "+1"));
    }

    [Theory, InlineData(10, 230), InlineData(300, 240)]
    public void Uses_end_at_their_limit_and_count_anew_with_the_next_period(int minutesLate, int minutesLeft)
    {
        Purse.Coins = 20000;
        for (var i = 0; i < 3; i++)
        {
            Press(Offer("TalentHunt").buttonBuy);
            SkipReveal();
        }
        var offer = Offer("TalentHunt");
        offer.TryBuy();
        Assert.Equal((5000, false), (Purse.Coins, offer.buttonBuy.Interactable));

        Pass(TimeUtils.TimeUntil(offer.GachaSave!.DateReload) + TimeSpan.FromMinutes(minutesLate));

        Assert.Equal((0, true), (offer.GachaSave.GachaUses, offer.buttonBuy.Interactable));
        Assert.Equal(minutesLeft, TimeUtils.TimeUntil(offer.GachaSave.DateReload).TotalMinutes, 0.1);
    }

    [Fact]
    public void A_video_draws_only_when_it_was_watched_to_its_end_and_the_academy_s_daily_cap_does_not_count()
    {
        for (var i = 0; i < 5; i++) VideosOfToday.Add("AD_Gacha");
        Host.Click(Offer("ScreenTest").buttonAd.Object);
        Host.LeaveCommercial();
        Host.Run(0.5f);
        Assert.Empty(Cards.MyIdols);

        Host.Click(Offer("ScreenTest").buttonAd.Object);
        Host.WatchCommercial();
        SkipReveal();

        Assert.Single(Cards.MyIdols);
        Assert.Equal("1 of 2 used", Offer("ScreenTest").textUses.Text);
    }

    [Fact]
    public void A_video_that_runs_into_the_next_period_takes_none_of_its_uses()
    {
        var due = Offer("ScreenTest").GachaSave!.DateReload;
        Host.Click(Offer("ScreenTest").buttonAd.Object);
        Host.Run(1);
        Host.LocalNow = due.AddSeconds(1);
        Host.WatchCommercial();
        SkipReveal();
        Assert.Equal((1, "0 of 2 used"), (Cards.MyIdols.Count, Offer("ScreenTest").textUses.Text));
    }

    [Fact]
    public void A_card_is_new_only_once_and_evolves_when_the_reveal_of_its_last_copy_has_gone()
    {
        var lesson = Assets.Load<IdleGachaData>("Idle/OpenCall");
        lesson.idolsUnlockeables.RemoveRange(1, lesson.idolsUnlockeables.Count - 1);
        var (news, levels) = (new List<bool>(), new List<int>());

        for (var i = 0; i < 4; i++)
        {
            Page.InitCustomOffert(lesson);
            Host.Step();
            Press(Page.ButtonBuy!);
            news.Add(Reveal.newTag.Active);
            levels.Add(Cards.MyIdols[0].level);
            SkipReveal();
        }

        Assert.Equal([true, false, false, false], news);
        Assert.Equal([1, 1, 2, 2], levels);
        Assert.Equal((2, 2), (Cards.MyIdols[0].level, Cards.MyIdols[0].duplicates));
    }

    [Fact]
    public void Cards_that_were_full_already_evolve_one_after_the_other_before_the_shop_opens()
    {
        Close();
        OwnAll(level: 1, copies: 0);
        foreach (var card in Cards.MyIdols.Take(2)) card.duplicates = 7;
        Press(Hud.Shop!);
        Assert.Equal(["@Idol_Pia", "@Idol_Rocco"], SkipEvolutions());
        Assert.Equal([(3, 2), (3, 2), (1, 0)], Cards.LoadProgress().idols.Take(3).Select(static card => (card.level, card.duplicates)));
        Assert.Same(Shop, Zevra.PopUp!.Top);
        Host.AssertNoErrors();
    }

    [Theory, InlineData(1, 7), InlineData(2, 3)]
    public void A_card_s_new_level_shines_with_the_same_stars_whether_it_rose_once_or_twice(int level, int copies)
    {
        Close();
        OwnAll(level, copies: 0);
        Cards.MyIdols[0].duplicates = copies;
        Press(Hud.Shop!);
        Host.Run(5.2f);
        var show = Assert.IsType<BFD_Idle_Evolve>(Zevra.PopUp!.Top).Show;
        Assert.Equal((Localization.GetFormat("HallShop_CardLevel", 3), 4), (show.textInfo.Text, show.starsLv.Count(static star => star.Children[0].Active)));
    }

    [Fact]
    public void Complete_cards_are_drawn_no_more_and_when_all_are_an_audition_says_so_and_takes_nothing()
    {
        Close();
        OwnAll(level: 5, copies: 0);
        var pia = Cards.MyIdols[0];
        (pia.level, Purse.Cash) = (1, 100);
        Open(IdleStorePopup.AuditionsPage);
        var deals = Scenes.Find<IdleRiroStoreTab>()!;
        Assert.Equal((pia.id, pia.id), (deals.itemsData.items[0].productId, deals.adProduct!.inventoryId));
        for (var i = 0; i < 5; i++)
        {
            Press(Offer("Callback").buttonBuy);
            SkipReveal();
        }
        Assert.Equal((3, 0, 25), (pia.level, pia.duplicates, Purse.Cash));
        Assert.All(Page.GachaItems, static card => Assert.Equal((true, false, false), (card.complete.Active, card.buttonBuy.Object.Active, card.buttonAd.Object.Active)));
        Offer("Callback").TryBuy();
        Assert.Equal(25, Purse.Cash);

        deals = Scenes.Find<IdleRiroStoreTab>()!;
        Assert.Equal((null, false, false), (deals.adProduct, deals.refreshButton.Object.Active, deals.timerRefreshText.Object.ActiveInHierarchy));
    }

    [Theory, InlineData(1, 0, 3, 40), InlineData(2, 1, 2, 26), InlineData(2, 2, 1, 13)]
    public void A_draw_of_three_cards_brings_no_more_than_are_needed_and_costs_no_more(int level, int copies, int drawn, int price)
    {
        Close();
        OwnAll(level: 5, copies: 0);
        var pia = Cards.MyIdols[0];
        (pia.level, pia.duplicates, Purse.Cash) = (level, copies, 40);
        Open(IdleStorePopup.AuditionsPage);
        Assert.Equal($"{price}", Offer("StarSearch").textCost.Text);
        Press(Offer("StarSearch").buttonBuy);
        Assert.Equal((copies + drawn, 40 - price), (pia.duplicates, Purse.Cash));
    }

    [Fact]
    public void A_copy_that_was_bought_as_a_deal_is_neither_drawn_nor_given_once_more()
    {
        Close();
        OwnAll(level: 5, copies: 0);
        var pia = Cards.MyIdols[0];
        (pia.level, Purse.Cash) = (2, 100);
        Open(IdleStorePopup.DealsPage);
        var deals = Scenes.Find<IdleRiroStoreTab>()!;
        var deal = Scenes.FindAll<IdleRiroStoreItem>().Single(card => card.Product!.inventoryId == pia.id);
        Press(deal.buyButton);
        Assert.Equal(("26", "1/3"), (Offer("StarSearch").textCost.Text, deals.giftProgress.textDup.Text));

        for (var i = 0; i < 2; i++) Press(deal.buyButton);
        SkipEvolutions();
        Assert.Equal((3, 0, null, false), (pia.level, pia.duplicates, deals.adProduct, deals.giftCard.Active));
        Assert.All(Page.GachaItems, static card => Assert.Equal((true, false, false), (card.complete.Active, card.buttonBuy.Object.Active, card.buttonAd.Object.Active)));
    }

    private static void OwnAll(int level, int copies)
    {
        foreach (var item in DadaZererazo.ZTGameManager.IdolsDatabase.IdolsInventory.items)
        {
            item.SetAmount(1);
            Cards.MyIdols.Add(new(item) { level = level, duplicates = copies });
            Cards.MyIdols[^1].ClampLevel();
        }
    }
}
