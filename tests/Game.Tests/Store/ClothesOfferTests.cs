using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class ClothesOfferTests : AcademyRun
{
    private readonly DressingDatabaseManager catalogue;

    public ClothesOfferTests() => AddToScene(catalogue = new() { datasDefault = AcademyWardrobe.FirstItems });

    private static NStoreObject Store(string name) => Assets.Load<NStoreObject>("Stores/" + name);

    [Theory]
    [InlineData(8)]
    [InlineData(2)]
    [InlineData(900)]
    public void An_offer_has_something_of_every_kind_and_all_there_is_at_most(int wanted)
    {
        var offer = catalogue.GetPoolDressing(wanted, null);
        var left = catalogue.GetPoolDressing().Distinct().Count(product => !catalogue.DefaultProducts.Contains(product.inventoryId));
        Assert.Equal(Math.Clamp(wanted, catalogue.DressingStores.Count, left), offer.Distinct().Count());
        Assert.All(offer.Zip(catalogue.DressingStores), static pair => Assert.Contains(pair.First, pair.Second.GetAllProducts()));
    }

    [Fact]
    public void What_everybody_owns_is_never_offered()
    {
        var shoes = Store("Clothes_Shoes");
        catalogue.dressingStores = [shoes];
        catalogue.DefaultProducts.AddRange(shoes.GetAllProducts().Skip(2).Select(static p => p.inventoryId));
        for (var i = 0; i < 10; i++) Assert.Equal(shoes.GetAllProducts().Take(2).ToHashSet(), catalogue.GetPoolDressing(8, null).ToHashSet());
    }

    [Fact]
    public void The_present_offer_is_avoided_as_far_as_possible()
    {
        var shoes = Store("Clothes_Shoes");
        catalogue.dressingStores = [shoes];
        Chance.Source = static () => 0;
        var shown = shoes.GetAllProducts()[1].inventoryId;
        Assert.DoesNotContain(catalogue.GetPoolDressing(3, [shown]), p => p.inventoryId == shown);
        Assert.Contains(catalogue.GetPoolDressing(shoes.GetAllProducts().Count, [shown]), p => p.inventoryId == shown);
    }

    [Fact]
    public void What_is_bought_is_no_longer_left()
    {
        var left = catalogue.GetLeftPoolDressing();
        Assert.Equal(catalogue.AllDressingStore.GetAllProducts().ToHashSet(), left.ToHashSet());
        Assert.All(catalogue.GetDressData(left), Assert.NotNull);
        Assert.True(catalogue.HasDressToBuy());
        foreach (var product in left) product.GetInventoryItem()!.SetAmount(1);
        Assert.Empty(catalogue.GetLeftPoolDressing());
        // Whatever can be worn can be had.
        Assert.False(catalogue.HasDressToBuy());
    }
}
