using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

public sealed class DressDataTests : GameRun
{
    private static SceneObject Part(bool draws) => draws ? new SceneObject("Part") { Components = { new SpriteRenderer() } } : new SceneObject("Part");

    private static DressZoneTarget Zone(params bool[] draws)
    {
        var zone = new DressZoneTarget("Top", "Top_") { gameObjects = [.. draws.Select(Part)] };
        zone.GetComponents();
        return zone;
    }

    [Theory]
    [InlineData(2)]
    [InlineData(4)]
    public void Pictures_go_to_as_many_parts_as_there_are_of_both(int parts)
    {
        var zone = Zone([.. Enumerable.Repeat(true, parts)]);
        Picture[] pictures = [Kit.Piece("cell"), Kit.Piece("card"), Kit.Piece("note")];
        new DressRuleSprite().LoadRule(zone);
        Assert.All(zone.spriteRenderer, part => Assert.Null(part.Picture));
        new DressRuleSprite { sprite = [.. pictures] }.LoadRule(zone);
        Assert.Equal(pictures.Take(parts), zone.spriteRenderer.Take(3).Select(part => part.Picture));
        Assert.All(zone.spriteRenderer.Skip(3), part => Assert.Null(part.Picture));
    }

    [Fact]
    public void Colours_count_what_draws_and_places_count_every_part()
    {
        var zone = Zone(true, false, true);
        new DressRuleSpriteColor { spriteColor = [Color.White, Palette.Mint] }.LoadRule(zone);
        new DressRulePosition { positions = [Vector3.Zero, Vector3.UnitX] }.LoadRule(zone);
        Assert.Equal(Palette.Mint, zone.gameObjects[2].Get<SpriteRenderer>()!.Tint);
        Assert.Equal(Vector3.UnitX, zone.gameObjects[1].Position);
        Assert.Equal(Vector3.Zero, zone.gameObjects[2].Position);
    }

    [Fact]
    public void Rules_are_found_by_their_exact_kind()
    {
        var item = new DressData { RuleReferences = [new([new DressRuleSpriteNull(), new DressRuleSprite()], 0), new([new DressRuleSprite()], 1)] };
        Assert.Equal(2, item.GetRuleByType<DressRuleSprite>().Count);
        Assert.Single(item.GetRuleByType<DressRuleSpriteNull>());
    }

    [Fact]
    public void Every_kind_of_rule_has_an_identifier_of_its_own_in_the_usual_form()
    {
        var ids = typeof(DressRule).Assembly.GetTypes().Where(static kind => kind.IsSubclassOf(typeof(DressRule)) && !kind.IsAbstract)
            .Select(static kind => ((DressRule)Activator.CreateInstance(kind)!).UniqueGUID).ToList();
        Assert.Equal(ids.Select(static id => Guid.Parse(id).ToString()).Distinct(), ids);
    }

    [Fact]
    public void Masks_match_exactly_and_the_first_profile_wins()
    {
        DressData top = new() { localID = 3, fullID = 1003, targetMask = 8 }, dress = new() { localID = 4, fullID = 1004, targetMask = 24 };
        DressData other = new() { localID = 3, fullID = 2003, targetMask = 8 };
        Assets.Replace("DressFramework/DressDatabase", () => new DressDatabase
        {
            profiles = [Profile("One", top, dress), Profile("Two", other)],
        });
        Assert.Equal([top, other], DressDatabase.GetDressDatasByTargetMask(8));
        Assert.Same(top, DressDatabase.GetDressDataByLocalID(3));
        Assert.Same(other, DressDatabase.GetProfileByName("Two")!.Resolve(3));
        Assert.Same(other, DressDatabase.GetProfileByName("Two")!.Resolve(2003));
        Assert.Null(DressDatabase.GetAllDressDatasInProfileByProfileName("Three"));
        Assert.Null(DressDatabase.GetDressByInventoryID(0));

        static DressProfileData Profile(string name, params List<DressData> items) => new() { dataName = name, dressSetsDatas = [new() { dressDatas = items }] };
    }

    [Fact]
    public void Without_its_database_nothing_is_found_and_each_search_says_so()
    {
        Assets.Replace<DataAsset>("DressFramework/DressDatabase", () => new WardrobePlan());
        Assert.Null(DressDatabase.GetProfileByName("PlayerAvatar"));
        Assert.Empty(DressDatabase.GetAllSets());
        Assert.Equal(2, Host.Errors.Count(e => e.Contains("DressDatabase doesn't exist", StringComparison.Ordinal)));
    }

    [Theory]
    [InlineData(RequiredInventoryItem.Mode.Default, 0, 1, true)]
    [InlineData(RequiredInventoryItem.Mode.Equals, 2, 1, false)]
    [InlineData(RequiredInventoryItem.Mode.GreaterThan, 0, 0, false)]
    [InlineData(RequiredInventoryItem.Mode.GreaterThan, 0, 1, true)]
    [InlineData(RequiredInventoryItem.Mode.SmallerThan, 1, 1, false)]
    public void A_set_opens_for_those_who_own_what_it_asks_for(RequiredInventoryItem.Mode mode, int quantity, int owned, bool opens)
    {
        var item = Assets.Load<InventoryItemData>("Inventory/Foods/Salad");
        item.SetAmount(owned);
        var set = new DressingSetData { requiredItems = [new(item) { mode = mode, quantity = quantity }] };
        Assert.Equal(opens, set.IsUnlocked());
        set.excludedItems.Add(item);
        Assert.False(set.IsUnlocked() && owned > 0);
    }

    [Fact]
    public void A_set_whose_shared_window_is_missing_stays_closed()
    {
        Assert.False(new DressingSetData { dateModifierMode = DressingSetData.DateModifierMode.Preset }.IsUnlocked());
        Assert.Single(Host.Errors);
    }
}
