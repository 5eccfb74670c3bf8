using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class BannerDrawTests : GachaRun
{
    private static RiroInventoryItemData[] Idols => [Entry("Pia"), Entry("Honey"), Entry("Lulu")];

    [Theory]
    [InlineData(0, "Pia")]
    [InlineData(0.25, "Pia")]
    [InlineData(0.26, "Lulu")]
    [InlineData(1, "Lulu")]
    public void Idols_come_by_their_own_chances(double drawn, string idol)
    {
        var banner = new GachaData { idolsGachaUnlockeables = [Chances(0, 1), Chances(1, 0), Chances(2, 3)] };
        Chance.Source = () => drawn;
        Assert.Equal(idol, Assert.Single(banner.GetRiroFromGacha()).dataName);
    }

    [Fact]
    public void Without_chances_nobody_comes() => Assert.Empty(new GachaData { idolsGachaUnlockeables = [Chances(0, 0)] }.GetRiroFromGacha());

    [Theory]
    [InlineData(CurveType.ListElements, 0.6, "Lulu")]
    [InlineData(CurveType.RarityType, 0.6, "Honey")]
    public void A_curve_weighs_places_or_rarities(CurveType type, double drawn, string idol)
    {
        // From 10 to 40: 10, 25, 40 by place; 40, 40 and 10 by rarity.
        var rises = type == CurveType.ListElements;
        var banner = new GachaData
        {
            idolsUnlockeables = [.. Idols],
            curveType = type,
            MinProbabilty = 10,
            MaxProability = 40,
            probabilityCurve = rises ? [new(0, 0), new(2, 1)] : [new Vector2(0, 1), new Vector2(3, 0)],
        };
        Chance.Source = () => drawn;
        Assert.Equal(idol, banner.GetRndRiroByCurve()!.dataName);
    }

    private static GachaRiro Chances(int idol, float probability) => new() { riro = Idols[idol], probability = probability };
}
