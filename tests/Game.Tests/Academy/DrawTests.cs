using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class DrawTests : AcademyRun
{
    private RiroDatabaseManager Catalogue => Game.riroDatabaseManager!;

    [Theory]
    [InlineData(0, 0)]
    [InlineData(7 / 18.0, 0)]
    [InlineData(7.1 / 18, 1)]
    [InlineData(13.1 / 18, 2)]
    [InlineData(0.99, 3)]
    public void Chances_are_in_proportion_to_the_weights(double drawn, int index)
    {
        Chance.Source = () => drawn;
        Assert.Equal(index, Catalogue.GetRandomWeightedIndex([7, 6, 4, 1]));
        Assert.Equal(index + 1, Catalogue.GetRandomWeightedIndex([0, 7, 6, 4, 1]));
    }

    [Fact]
    public void The_highest_draw_finds_the_last_one_although_the_shares_are_rounded()
    {
        Chance.Source = static () => 1;
        Assert.Equal(11, Catalogue.GetRandomWeightedIndex([.. Enumerable.Repeat(1, 12)]));
    }

    [Fact]
    public void Nothing_to_draw_from_gives_nothing()
    {
        Assert.Equal(-1, Catalogue.GetRandomWeightedIndex([0, 0]));
        Assert.Equal(-1, Catalogue.GetRandomWeightedIndex([]));
        Assert.Null(Catalogue.UnlockInListRiro([]));
        Assert.Null(Catalogue.GetRiroInventoryItemDataByID(400001));
    }

    [Fact]
    public void Who_is_listed_twice_has_two_chances()
    {
        Chance.Source = static () => 0.6;
        Assert.Equal(Entry("Pia").id, Catalogue.UnlockInListRiro([Entry("Pia"), Entry("Pia"), Entry("Lulu")])!.inventoryId);
        Assert.Equal(Entry("Pia").id, Catalogue.UnlockInListRiro([Entry("Lulu"), Entry("Pia")])!.inventoryId);
    }

    [Fact]
    public void The_first_pass_level_brings_somebody_new_but_no_celebrity()
    {
        foreach (var entry in Catalogue.IdolsInventory.Items.Cast<RiroInventoryItemData>())
            if (entry.Rarity is not (Rarity.Celeb or Rarity.Star)) Roster.userIdolsData.AddRiro(entry);
        for (var i = 0; i < 20; i++) Assert.Equal(Rarity.Star, ((RiroInventoryItemData)Catalogue.GetRandomRiroUnlocked()!.GetInventoryItem()!).Rarity);
    }

    [Fact]
    public void Whoever_owns_everybody_gets_a_copy_for_an_idol_who_can_use_it()
    {
        foreach (var entry in Catalogue.IdolsInventory.Items) Complete(entry.dataName);
        Assert.NotNull(Catalogue.GetRandomRiroUnlocked());
        Complete("Lulu").duplicates--;
        for (var i = 0; i < 5; i++) Assert.Equal(Entry("Lulu").id, Catalogue.GetRandomRiroUnlocked()!.inventoryId);
    }
}
