using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class CharacterFigureTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Code = typeof(EncoreGame).Assembly, Declare = () => { } });
    private readonly SceneObject o = CharacterFigure.Declare("Idol", CharacterTable.Current.Idols[0].Look);

    public CharacterFigureTests() => Scenes.Current.Add(o);

    public void Dispose()
    {
        host.AssertNoErrors();
        host.Dispose();
    }

    private CharacterFigure Figure => o.Get<CharacterFigure>()!;

    private Animator Animator => o.Get<Animator>()!;

    /// <summary>What a part shows, by its name in the tree.</summary>
    private string? Shown(string part) => Figure.ShownOn(o.Find(part)!.Get<FigurePart>()!)?.Name;

    [Fact]
    public void Items_dress_both_views_and_replace_what_was_in_their_zone()
    {
        Figure.Wear(301);
        Assert.Equal("301_F_Torso", o.Find("Front/Top_Torso")!.Get<SpriteRenderer>()!.Picture!.Name);
        Assert.Equal("301_B_Torso", o.Find("Back/Top_Torso")!.Get<SpriteRenderer>()!.Picture!.Name);
        // A short skirt leaves nothing of the trousers before it.
        Figure.Wear(401);
        Assert.Null(o.Find("Front/Stand/Bottom_LegL")!.Get<SpriteRenderer>()!.Picture);
        Assert.Equal(401, Figure.ItemIn(FigureZone.Bottom));
        Figure.TakeOff(FigureZone.Bottom);
        Assert.Equal(0, Figure.ItemIn(FigureZone.Bottom));
    }

    [Fact]
    public void Pictures_of_an_item_come_in_the_order_of_the_tree()
    {
        foreach (var item in new[] { 112, 302, 402, 503, 603, 701 })
        {
            Figure.Wear(item);
            var known = Wardrobe.Current.Find(item)!;
            var inTree = o.GetAllInChildren<FigurePart>(includeInactive: true).Where(p => p.Name.StartsWith(known.Zone.ToString(), StringComparison.Ordinal));
            Assert.Equal(Wardrobe.Current.PicturesOf(known), inTree.Select(p => p.Picture));
        }
    }

    [Fact]
    public void Tall_hair_lies_flat_under_a_cap_even_if_dress_rules_set_the_pictures()
    {
        o.Find("Front/Hair_Fringe")!.Get<SpriteRenderer>()!.Picture = Pictures.Load("art/characters/105_F_Fringe");
        Assert.Equal("105_F_Fringe", Shown("Front/Hair_Fringe"));
        o.Find("Front/Accessory_Head")!.Get<SpriteRenderer>()!.Picture = Pictures.Load("art/characters/603_F_Head");
        Assert.Equal("1105_F_Fringe", Shown("Front/Hair_Fringe"));
    }

    [Fact]
    public void Clips_choose_the_pose_and_the_face()
    {
        Animator.Play("Riro_Sit");
        Assert.True(Figure.IsSitting);
        Assert.False(o.Find("Front/Stand")!.Active);

        Animator.Play("Riro_Sad");
        Assert.False(Figure.IsSitting);
        Figure.RefreshFace();
        Assert.Equal("2072_F_Eyes", Shown("Front/Eyes_Eyes"));
        Assert.Equal("255_F_Mouth", Shown("Front/Mouth_Mouth"));

        Animator.Play("angry");
        Figure.RefreshFace();
        Assert.Equal("2073_F_Eyes", Shown("Front/Eyes_Eyes"));
        Animator.Play("none");
        Figure.RefreshFace();
        Assert.Equal("2072_F_Eyes", Shown("Front/Eyes_Eyes"));
    }

    [Fact]
    public void A_held_figure_swings_about_the_hand_that_holds_it()
    {
        var clip = FigureClips.Find("Riro_Held");
        var pose = new FigurePose();
        var places = new Matrix3x2[pose.Bones.Length];
        Vector2 least = new(float.MaxValue), most = new(float.MinValue);
        for (var time = 0f; time < clip.Length; time += 0.05f)
        {
            clip.Sample(time, pose);
            pose.Place(FigureView.F, places);
            var nape = Vector2.Transform(clip.Origin, places[0]);
            least = Vector2.Min(least, nape);
            most = Vector2.Max(most, nape);
        }
        Assert.True((most - least).Length() < 8, $"{most - least}");
    }

    [Fact]
    public void An_idol_at_rest_costs_nothing_to_move()
    {
        for (var i = 0; i < 20; i++) host.Step();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) host.Step();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void The_same_figure_is_touched_on_its_body_only()
    {
        Assert.True(Figure.Contains(new Vector2(0, 0.9f)));
        Assert.False(Figure.Contains(new Vector2(0.6f, 0.9f)));
        Animator.Play("Riro_Sleep");
        Animator.Step(0);
        Assert.False(Figure.Contains(new Vector2(0, 1.5f)));
        Assert.True(Figure.Contains(new Vector2(1, 0.5f)));
    }
}
