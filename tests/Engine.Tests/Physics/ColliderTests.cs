using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class ColliderTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly Collider[] found = new Collider[8];

    public ColliderTests()
    {
        Layers.Name(3, "Furniture");
        Layers.Name(4, "Floor");
    }

    public void Dispose() => stage.Dispose();

    private SceneObject Put(string name, Collider collider, float x = 0, float y = 0) =>
        stage.Add(new SceneObject(name) { Position = new Vector3(x, y, -5), Components = { collider } });

    private string Names(int count) => string.Join(' ', found.Take(count).Select(c => c.Name));

    [Fact]
    public void Queries_see_what_changed_in_the_same_frame()
    {
        var parent = stage.Add(new SceneObject("parent"));
        var o = Put("piece", new BoxCollider { Size = new Vector2(2, 1), Offset = new Vector2(3, 0) }.As(out var box));
        Assert.Same(box, Colliders.At(new Vector2(3.9f, 0)));

        o.SetParent(parent, keepWorldPlace: false);
        parent.Scale = new Vector2(-1, 1);
        Assert.Null(Colliders.At(new Vector2(3.9f, 0)));
        Assert.Same(box, Colliders.At(new Vector2(-3.9f, 0)));

        box.Offset = Vector2.Zero;
        Assert.Same(box, Colliders.At(Vector2.Zero));
        box.Enabled = false;
        Assert.Null(Colliders.At(Vector2.Zero));
        box.Enabled = true;
        parent.Active = false;
        Assert.Null(Colliders.At(Vector2.Zero));
        parent.Active = true;
        o.Remove();
        Assert.Null(Colliders.At(Vector2.Zero));
    }

    [Fact]
    public void The_first_hit_is_what_the_player_sees_in_front()
    {
        stage.Add(new SceneObject("rug") { Layer = 3, Components = { new Patch { SortingOrder = 2 }, new BoxCollider() } });
        stage.Add(new SceneObject("chair")
        {
            Layer = 3,
            Components = { new SortingGroup { SortingOrder = 1 }, new BoxCollider() },
            Children =
            {
                new SceneObject("picture") { Components = { new Patch { SortingOrder = 9 } } },
                new SceneObject("bubble") { Components = { new Canvas { Space = CanvasSpace.World }, new Patch() } },
            },
        });
        var floor = stage.Add(new SceneObject("floor") { Layer = 4, Components = { new BoxCollider { Size = new Vector2(10) } } });

        Assert.Equal("rug chair floor", Names(Colliders.AllAt(Vector2.Zero, found)));
        Assert.Equal("rug", Names(Colliders.AllAt(Vector2.Zero, found.AsSpan(0, 1))));
        Assert.Equal("rug", Colliders.At(Vector2.Zero, Layers.Mask("Furniture"))?.Name);
        Assert.Same(floor, Colliders.At(Vector2.Zero, Layers.Mask("Floor"))?.Object);
    }

    public static TheoryData<string, Collider> Shapes => new()
    {
        { "box", new BoxCollider { Size = new Vector2(2, 2) } },
        { "circle", new CircleCollider { Radius = 1 } },
        { "polygon", new PolygonCollider { Points = [new(-1, -1), new(1, -1), new(1, 1), new(0, 0.5f), new(-1, 1)] } },
    };

    [Theory]
    [MemberData(nameof(Shapes))]
    public void Every_shape_answers_points_circles_and_rays(string kind, Collider collider)
    {
        Put(kind, collider, 5);
        Assert.True(collider.Contains(new Vector2(5, 0)));
        Assert.False(collider.Contains(new Vector2(3.9f, 0)));
        Assert.Null(Colliders.Near(new Vector2(3.5f, 0), 0.4f));
        Assert.Same(collider, Colliders.Near(new Vector2(3.5f, 0), 0.6f));

        var ray = Colliders.Cast(Vector2.Zero, new Vector2(2, 0), 100);
        Assert.Equal(4, ray!.Value.Distance, 4);
        var ball = Colliders.Cast(Vector2.Zero, Vector2.UnitX, 100, radius: 0.5f);
        Assert.Equal(3.5f, ball!.Value.Point.X, 4);
        Assert.Null(Colliders.Cast(Vector2.Zero, Vector2.UnitX, 3.4f, radius: 0.5f));
        Assert.Null(Colliders.Cast(Vector2.Zero, -Vector2.UnitX, 100));
    }

    [Fact]
    public void Casts_report_the_nearest_first_and_without_a_direction_the_front_most()
    {
        Put("far", new CircleCollider(), 6);
        Put("near", new CircleCollider(), 3);
        Put("here", new CircleCollider());
        Put("here too", new CircleCollider(), 0.1f);
        var hits = new ColliderHit[3];
        Assert.Equal(3, Colliders.CastAll(Vector2.Zero, Vector2.UnitX, 100, 0.15f, hits));
        Assert.Equal(["here too", "here", "near"], hits.Select(h => h.Collider.Name));
        Assert.Equal(2, Colliders.CastAll(Vector2.Zero, Vector2.Zero, 100, 0.15f, hits));
        Assert.Equal(["here too", "here"], hits.Take(2).Select(h => h.Collider.Name));
    }

    [Fact]
    public void A_trigger_tells_who_comes_and_goes_while_time_runs()
    {
        var calls = new List<string>();
        var trigger = new Trigger();
        trigger.Entered += c => calls.Add($"+{c.Name}");
        trigger.Exited += c => calls.Add($"-{c.Name}");
        Put("line", new BoxCollider()).Add(trigger);
        var note = Put("note", new CircleCollider(), 3);
        stage.Host.Run(0.1f);
        Assert.Empty(calls);

        Time.Scale = 0;
        note.Position = Vector3.Zero;
        stage.Host.Run(0.1f);
        Assert.Empty(calls);
        Time.Scale = 1;
        stage.Host.Run(0.1f);
        note.Get<Collider>()!.Enabled = false;
        stage.Host.Run(0.1f);
        Assert.Equal(["+note", "-note"], calls);
    }
}
