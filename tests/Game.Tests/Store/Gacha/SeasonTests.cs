using System.Globalization;
using Encore.Engine;
using static Encore.Game.GachalDatabaseManager.GachaSaveData;

namespace Encore.Game.Tests;

/// <summary>Banners of the month, and offers that last two hours.</summary>
public sealed class SeasonTests : AuditionRun
{
    private readonly GachaData june;

    public SeasonTests()
    {
        june = new()
        {
            id = "june",
            TitleKey = "Gacha_SeasonBeach",
            cost = 5,
            product = GachaProduct.SeasonSet,
            costFullSet = 20,
            furnitureUnlockeables = [Piece("TestSet_Bedroom/Lamp")],
            dressUnlockeables = [Assets.Load<DressData>("DressFramework/Clothes/607")],
        };
        Game.seasonsManager!.decoPackCalendar = [.. Enumerable.Range(1, 12).Select(month => new SeasonsManager.MonthlyIAP { decoPacks = month == 6 ? [june] : [] })];
        Game.seasonsManager.SetCurrentMonth(5);
    }

    private static SeasonBanner Banner(int index = 0) => Page.exclusiveItems[index].Get<SeasonBanner>()!;

    [Theory]
    [InlineData("2025-06-10T12:00", "20 days")]
    [InlineData("2025-06-29T18:59:59", "29:00:00")]
    [InlineData("2025-06-30T23:29:59", "00:30:00")]
    public void The_season_ends_with_its_month(string now, string left)
    {
        Open();
        Host.LocalNow = DateTime.Parse(now, CultureInfo.InvariantCulture);
        Host.Step(0.2f);
        Assert.Equal(left, Banner().textTimer.Text);
    }

    [Fact]
    public void A_season_is_over_even_if_the_game_stays_open()
    {
        Host.Step();
        Host.LocalNow = new(2025, 7, 1, 0, 30, 0);
        Open();
        Assert.Empty(Page.exclusiveItems);
    }

    [Fact]
    public void A_season_is_over_even_if_the_store_stays_open()
    {
        Open();
        Host.LocalNow = new(2025, 7, 1, 0, 0, 1);
        Host.Run(0.5f);
        Assert.DoesNotContain(Page.exclusiveItems, static o => o.Get<SeasonBanner>()!.gachaSaveData is null);
        Host.AssertNoErrors();
    }

    [Fact]
    public void A_whole_set_is_had_without_leaving_the_store()
    {
        var crown = june.dressUnlockeables[0].inventoryItemData!;
        Open();
        Click(Banner().packButtons[GachaProduct.SeasonSet]);
        Host.Run(0.5f);
        Assert.Equal((80, 1, true), (Purse.Cash, crown.GetAmount(), Store.IsAlive()));
        Assert.Equal((1, 1, 2), (Counted(Quest.PurchaseFurniture), Counted(Quest.PurchaseClothes), Counted(Quest.PurchaseItems)));
    }

    [Fact]
    public void Nobody_pays_for_the_part_of_a_set_that_is_there_once_and_hers_already()
    {
        var (lamp, crown) = (june.furnitureUnlockeables[0], june.dressUnlockeables[0].inventoryItemData!);
        var before = lamp.GetAmount();
        Open();
        Assert.Equal("20", Banner().packCost.Text);
        crown.SetAmount(1);
        Host.Run(1);
        Assert.Equal(("10", null), (Banner().packCost.Text, june.outfit));
        Click(Banner().packButtons[GachaProduct.SeasonSet]);
        Host.Run(0.5f);
        Assert.Equal((90, before + 1), (Purse.Cash, lamp.GetAmount()));
    }

    [Fact]
    public void What_a_season_holds_stands_in_the_middle_of_its_preview()
    {
        june.furnitureUnlockeables = [.. june.furnitureUnlockeables, Piece("TestSet_Bedroom/Plant"), Piece("11_Living/Aquarium")];
        Open();
        Banner().ShowPreview();
        Host.Run(0.5f);
        var preview = Scenes.Find<SetSeasonPreviewPopup>()!;
        var (left, right) = (ScreenPoints.AreaOf(preview.contentRewards.Children[0].Children[0]).Left, ScreenPoints.AreaOf(preview.outfitCard).Right);
        Assert.Equal(Host.ScreenSize.X, left + right, 1);
    }

    [Fact]
    public void Season_points_bring_one_thing_that_is_of_use()
    {
        var (lamp, crown) = (june.furnitureUnlockeables[0], june.dressUnlockeables[0].inventoryItemData!);
        crown.SetAmount(crown.topAmount);
        var before = lamp.GetAmount();
        Purse.Seasons = 5;
        Open();
        Click(Banner().gachaButton);
        Assert.Equal((0, before + 1, 1), (Purse.Seasons, lamp.GetAmount(), Game.seasonsManager!.SeasonCount));
        Assert.Equal(0, Banners.gachaCount);

        Host.Run(0.4f);
        Click(Banner().gachaButton);
        Host.Run(0.5f);
        Assert.Equal((before + 1, true), (lamp.GetAmount(), Scenes.Find<StorePopup>() is null));
        Assert.Equal("@Gacha_EarnPoints", Note.Text);
    }

    [Fact]
    public void An_idol_on_offer_signs_at_once_and_another_one_takes_the_place()
    {
        Banners.idols = [.. new[] { "Mimi", "Lulu" }.Select(static idol => new GachaData
        {
            id = idol, TitleKey = "Gacha_Contract", idolsUnlockeables = [Entry(idol)], product = GachaProduct.Contract, costFullSet = 40,
        })];
        Banners.GachaPremiumSave.gachas.Clear();
        Banners.GeneratePremiumRiro(null);
        // The offer of yesterday gives way as soon as the store opens.
        var yesterday = Banners.GachaPremiumSave.gachas[0].ID;
        Host.LocalNow += TimeSpan.FromDays(1);
        Open();
        Assert.Equal([yesterday == "Mimi" ? "Lulu" : "Mimi", "june"], Page.exclusiveItems.Select(static o => o.Get<SeasonBanner>()!.gachaData.id));
        var (first, second) = Banner().gachaData.id == "Mimi" ? ("Mimi", "Lulu") : ("Lulu", "Mimi");
        Assert.Equal($"Meet {first}!", Banner().titleBanner.Text);
        Assert.False(Banner().gachaButton.Object.Active);
        Click(Banner().packButtons[GachaProduct.Contract]);
        Host.Run(0.5f);
        Assert.Equal(60, Purse.Cash);
        Assert.NotNull(Roster.GetUserRiroDataByInventoryID(Entry(first).id));

        Open();
        Assert.Equal($"Meet {second}!", Banner().titleBanner.Text);
        Click(Banner().packButtons[GachaProduct.Contract]);
        Host.Run(0.5f);
        Open();
        // Everybody is here: only the season is left.
        Assert.Equal(["june"], Page.exclusiveItems.Where(static o => o.IsAlive()).Select(static o => o.Get<SeasonBanner>()!.gachaData.id));
        Assert.DoesNotContain(Banners.GachaPremiumSave.gachas, static entry => entry.premiumType == PremiumType.Ruzu);
        Host.AssertNoErrors();
    }

    [Fact]
    public void Nobody_is_offered_who_has_come_already()
    {
        Banners.idols = [new() { id = "Mimi", TitleKey = "Gacha_Contract", idolsUnlockeables = [Entry("Mimi")], product = GachaProduct.Contract, costFullSet = 40 }];
        Banners.GachaPremiumSave.gachas.Clear();
        Banners.GeneratePremiumRiro(null);
        Roster.UnlockRiroByInventory(Entry("Mimi"));
        Open();
        Assert.Equal("june", Assert.Single(Page.exclusiveItems, static o => o.IsAlive()).Get<SeasonBanner>()!.gachaData.id);
    }

    [Fact]
    public void A_pack_without_money_for_it_stays_in_the_store()
    {
        Purse.Cash = 19;
        Open();
        Click(Banner().packButtons[GachaProduct.SeasonSet]);
        Assert.Equal((19, "@Store_EarnShards"), (Purse.Cash, Note.Text));
    }
}
