using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

public sealed class DressCharacterTests : GameRun
{
    private readonly DressCharacter avatar;

    public DressCharacterTests()
    {
        var body = Scenes.Current.Add(DressedFigure.Avatar());
        avatar = body.Get<DressCharacter>()!;
    }

    private CharacterFigure Figure => avatar.Get<CharacterFigure>()!;

    private static string Saved
    {
        get => SaveManager.GetPersistentVariable(SaveVariables.AvatarDress, "")!;
        set => SaveManager.SetPersistentVariable(SaveVariables.AvatarDress, value);
    }

    private static DressData Item(int number) => Assets.Load<DressData>($"DressFramework/Clothes/{number}");

    [Fact]
    public void Outfits_dress_everybody_as_they_were_drawn()
    {
        var people = WardrobeMaker.Looks.ToList();
        Assert.NotEmpty(people);
        foreach (var (name, look) in people)
        {
            avatar.LoadVisualData(AcademyWardrobe.Outfit(name));
            Assert.All(Enum.GetValues<FigureZone>(), zone => Assert.Equal(look.ItemFor(zone), Figure.ItemIn(zone)));
            Assert.Equal(Color.Hex(look.HairColor), Figure.HairColor);
        }
        Host.AssertNoErrors();
    }

    [Fact]
    public void What_the_player_chose_goes_over_every_outfit_and_comes_back()
    {
        avatar.LoadPersonalization();
        Assert.Equal("""{"DressDatas_ID":[]}""", Saved);
        foreach (var number in new[] { 302, 402, 318, 402 }) avatar.AddDressPersonalization(Item(number));
        avatar.SavePersonalization();
        Assert.Equal("""{"DressDatas_ID":[1402,1318]}""", Saved);

        // Short numbers were written by hand; unknown ones have gone since.
        Saved = """{"DressDatas_ID":[303,1999,1403]}""";
        avatar.LoadVisualData(AcademyWardrobe.Outfit("Mimi"));
        Assert.Equal((303, 403, 504), (Figure.ItemIn(FigureZone.Top), Figure.ItemIn(FigureZone.Bottom), Figure.ItemIn(FigureZone.Shoes)));
        avatar.SavePersonalization();
        Assert.Equal("""{"DressDatas_ID":[1303,1403]}""", Saved);
    }

    [Fact]
    public void A_damaged_record_stays_until_the_player_chooses_again_and_then_as_a_copy()
    {
        Saved = "{oops";
        avatar.LoadPersonalization();
        Assert.Empty(avatar.DressPersonalization);
        Assert.Equal("{oops", Saved);
        avatar.SavePersonalization();
        Assert.Equal("{oops", SaveManager.GetPersistentVariable("User", KeptRecord.BackupOf("AvatarDress"), ""));
    }

    [Fact]
    public void Zones_that_a_character_never_changes_stay_though_the_wish_is_kept()
    {
        avatar.maskExclusion = DressZone.Top.Mask();
        var suit = new DressData { fullID = 1998, targetMask = 24, RuleReferences = [.. Item(316).RuleReferences, .. Item(416).RuleReferences] };
        avatar.AddDressPersonalization(suit);
        avatar.AddDressPersonalization(Item(402));
        Assert.Equal((314, 402), (Figure.ItemIn(FigureZone.Top), Figure.ItemIn(FigureZone.Bottom)));
        // Only what dresses exactly the same is replaced.
        Assert.Equal([1998, 1402], avatar.GetCurrentPersonalization().DressDatas_ID);
    }

    [Fact]
    public void New_clothes_are_taken_from_how_a_character_looks()
    {
        Figure.Wear(309);
        var made = new DressData { targetMask = DressZone.Top.Mask() | DressZone.HairColor.Mask() };
        Figure.HairColor = Palette.Mint;
        avatar.SetRule(made);
        avatar.LoadVisualData(AcademyWardrobe.Outfit("Noel"));
        avatar.LoadRule(made);
        Assert.Equal((309, 109, Palette.Mint), (Figure.ItemIn(FigureZone.Top), Figure.ItemIn(FigureZone.Hair), Figure.HairColor));
    }

    [Theory]
    [InlineData(DressCharacter.Orientation.FrontRight, FigureView.F, 2)]
    [InlineData(DressCharacter.Orientation.BackRight, FigureView.B, -2)]
    [InlineData(DressCharacter.Orientation.FrontLeft, FigureView.F, -2)]
    [InlineData(DressCharacter.Orientation.BackLeft, FigureView.B, 2)]
    public void Two_drawn_sides_make_four(DressCharacter.Orientation orientation, FigureView view, float scale)
    {
        avatar.Object.Scale = new(2);
        avatar.Init();
        avatar.SetOrientation(orientation, rotate: false);
        Assert.Equal((view, 2), (Figure.View, avatar.Object.Scale.X));
        avatar.SetOrientation(orientation, rotate: true);
        Assert.Equal(new Vector2(scale, 2), avatar.Object.Scale);
    }

    [Fact]
    public void A_pose_shows_its_legs_and_none_shows_no_legs()
    {
        avatar.SetPosse(CharacterPose.Sit);
        Assert.Equal((true, false), Legs());
        avatar.SetPosse(CharacterPose.Stand);
        Assert.Equal((false, true), Legs());
        avatar.SetPosse(CharacterPose.None);
        Assert.Equal((false, false), Legs());

        (bool, bool) Legs() => (avatar.Object.Find("Front/Sit")!.Active, avatar.Object.Find("Front/Stand")!.Active);
    }

    [Fact]
    public void Everything_to_choose_has_a_name_and_a_picture()
    {
        var items = Assets.Load<InventoryData>("Inventory/Dressing_PlayerAvatar").items.Cast<DressingInventoryData>().ToList();
        Assert.All(items, item => Assert.Contains(item.name, Localization.GetKeys()));
        Assert.All(items, item => Assert.NotNull(item.icon));
        Assert.All(items, item => Assert.NotNull(DressDatabase.GetDressByInventoryID(item.id)));
        Assert.Equal(items.Count, items.Select(item => item.id).Distinct().Count());
        Assert.NotEmpty(AcademyWardrobe.FirstItems);
    }
}
