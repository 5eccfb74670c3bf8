using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class DrawOrderTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    private static SceneObject Sprite(string name, string? layer = null, int order = 0) =>
        new(name) { Components = { new Patch { SortingLayer = layer, SortingOrder = order } } };

    [Fact]
    public void The_world_sorts_by_layer_then_order_then_scene_order()
    {
        stage.Add(Sprite("sofa", "Furniture"));
        stage.Add(Sprite("lamp", "Furniture", -1));
        stage.Add(Sprite("b"));
        stage.Add(Sprite("a"));
        stage.Add(Sprite("rug", "Floor", 99));
        Assert.Equal("rug b a lamp sofa", stage.Order);
    }

    [Fact]
    public void A_sorting_group_is_one_thing_outside_and_sorts_alone_inside()
    {
        stage.Add(new SceneObject("idol")
        {
            Components = { new SortingGroup { SortingLayer = "Furniture", SortingOrder = 1 } },
            Children =
            {
                Sprite("hat", order: 50),
                Sprite("body", order: -50),
                new SceneObject("hand") { Components = { new SortingGroup { SortingOrder = 20 } }, Children = { Sprite("cup", order: 99), Sprite("palm") } },
            },
        });
        stage.Add(Sprite("behind", "Furniture", 0));
        stage.Add(Sprite("before", "Furniture", 2));
        Assert.Equal("behind body palm cup hat before", stage.Order);
    }

    [Fact]
    public void Interface_and_world_share_one_order()
    {
        var menu = stage.Add(new SceneObject("menu")
        {
            Components = { new Canvas() },
            Children =
            {
                Sprite("panel"),
                new SceneObject("preview") { Components = { new SortingGroup() }, Children = { Sprite("hair", order: 2), Sprite("skin", order: 1) } },
                Sprite("label"),
                new SceneObject("lifted") { Components = { new Canvas { SortingLayer = "OverUI", SortingOrder = 10 } }, Children = { Sprite("button") } },
                Sprite("foot"),
            },
        });
        var sofa = stage.Add(Sprite("sofa", "Furniture"));
        Assert.Equal("sofa panel skin hair label foot button", stage.Order);

        sofa.Get<Patch>()!.SortingLayer = "OverUI";
        Assert.Equal("panel skin hair label foot sofa button", stage.Order);

        menu.Find("label")!.MoveToBack();
        menu.Find("foot")!.Active = false;
        Assert.Equal("label panel skin hair sofa button", stage.Order);
    }

    [Fact]
    public void Bubbles_on_idols_are_not_hidden_by_what_stands_before_the_idol()
    {
        stage.Add(new SceneObject("idol")
        {
            Components = { new SortingGroup { SortingLayer = "Furniture" } },
            Children =
            {
                new SceneObject("bubble") { Components = { new Canvas { Space = CanvasSpace.World } }, Children = { Sprite("heart") } },
                Sprite("body"),
            },
        });
        stage.Add(Sprite("wardrobe", "Furniture", 5));
        Assert.Equal("body wardrobe heart", stage.Order);
    }

    [Fact]
    public void What_lies_under_a_point_is_answered_front_first()
    {
        stage.Add(Sprite("sofa", "Furniture"));
        stage.Add(new SceneObject("hud")
        {
            Components = { new Canvas() },
            Children =
            {
                new SceneObject("veil") { Layout = Place.Fill(), Components = { new Patch(), new CanvasGroup().As(out var veil) } },
                new SceneObject("button") { Layout = Place.Center(200, 200), Components = { new Patch() } },
                new SceneObject("list")
                {
                    Layout = Place.BottomLeft(0, 0, 100, 100),
                    Components = { new ClipArea() },
                    Children = { new SceneObject("row") { Layout = Place.BottomLeft(0, 0, 5000, 5000), Components = { new Patch() } } },
                },
            },
        });
        Assert.Equal("button veil sofa", Hits(new Vector2(100, 50)));
        Assert.Equal("row veil", Hits(new Vector2(5, 5)));

        veil.BlocksPointer = false;
        stage.View.Position = new Vector3(50, 0, -10);
        Assert.Equal("button", Hits(new Vector2(100, 50)));
        stage.Host.ScreenSize = new Vector2(100, 400);
        stage.Host.Step();
        Assert.Equal("button", Hits(new Vector2(50, 200)));
    }

    private static string Hits(Vector2 pixel)
    {
        var hits = new List<DrawHit>();
        ScreenPoints.HitsAt(pixel, hits);
        return string.Join(" ", hits.Select(h => h.Object.Name));
    }
}
