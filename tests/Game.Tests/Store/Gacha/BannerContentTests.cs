using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>The game's own banners say the truth, and each can be used.</summary>
public sealed class BannerContentTests : GameRun
{
    private static List<GachaData> All => [.. Assets.All<GachaData>("Gachas")];

    [Fact]
    public void Chances_add_up_and_match_the_rarities_that_the_odds_name()
    {
        var auditions = All.FindAll(static banner => banner.idolsGachaUnlockeables.Count > 0);
        Assert.NotEmpty(auditions);
        foreach (var banner in auditions)
        {
            var idols = banner.idolsGachaUnlockeables;
            Assert.Equal(100, idols.Sum(static idol => idol.probability), 0.01f);
            if (idols.TrueForAll(idol => idol.probability == idols[0].probability)) continue;
            Assert.All(idols, static idol => Assert.Equal(idol.riro!.rarity, idol.probability switch { >= 10 => Rarity.Common, >= 8 => Rarity.Rare, >= 4 => Rarity.Celeb, _ => Rarity.Star }));
        }
    }

    [Fact]
    public void Every_banner_has_a_price_a_name_and_something_inside()
    {
        Assert.Equal(All.Count, All.Select(static banner => banner.id).Distinct().Count());
        Assert.All(All, static banner =>
        {
            Assert.True(Localization.KeyExist(banner.TitleKey), banner.TitleKey);
            Assert.True(banner.DescriptionAKey.Length == 0 || Localization.KeyExist(banner.DescriptionAKey), banner.DescriptionAKey);
            Assert.True(banner.cost > 0 || banner.costFullSet > 0 || banner.type is GachaType.Free or GachaType.Ad, banner.id);
            // Nobody asks shards for a set from those who pay with something else.
            Assert.True(banner.costFullSet == 0 || banner.type == GachaType.Shards, banner.id);
            Assert.Equal(banner.Contracts > 0, banner.idolsGachaUnlockeables.Count > 0);
            Assert.True(banner.Furnitures == 0 || banner.furnitureUnlockeables.Count > 0, banner.id);
            Assert.True(banner.Consumables == 0 || banner.consumablesUnlockeables.Count > 0, banner.id);
            // Nothing that players have already and can have only once: such clothes are theirs from the start, such pieces come with a room.
            Assert.Empty(banner.dressUnlockeables.Intersect(AcademyWardrobe.FirstItems));
            Assert.DoesNotContain(banner.furnitureUnlockeables, static piece => piece.topAmount == 1);
        });
        Assert.Equal(12, Assets.Load<SeasonCalendar>("Gachas/Seasons").months.Count(static month => month.decoPacks.Count > 0));
    }

    [Fact]
    public void Everybody_can_be_met()
    {
        var contracts = Assets.All<GachaData>("Gachas/Contracts").Select(static banner => banner.idolsUnlockeables[0]);
        Assert.Equal(Assets.Load<InventoryData>("Inventory/Idols").items, contracts.OrderBy(static idol => idol.id));
    }
}
