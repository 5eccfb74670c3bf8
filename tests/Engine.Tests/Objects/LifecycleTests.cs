using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class LifecycleTests : IDisposable
{
    private readonly HeadlessHost host = new(new GameDefinition { Title = "Test", SaveFolder = "test", Declare = () => { } });
    private readonly List<string> calls = [];

    public void Dispose() => host.Dispose();

    private sealed class Witness(List<string> calls, string name) : Component
    {
        public Action? Created;

        protected internal override void OnCreate()
        {
            calls.Add($"{name}.create");
            Created?.Invoke();
        }

        protected internal override void OnEnable() => calls.Add($"{name}.enable");
        protected internal override void OnStart() => calls.Add($"{name}.start");
        protected internal override void OnUpdate() => calls.Add($"{name}.update");
        protected internal override void OnDisable() => calls.Add($"{name}.disable");
        protected internal override void OnDestroy() => calls.Add($"{name}.destroy");
    }

    private string TakeCalls()
    {
        var text = string.Join(' ', calls);
        calls.Clear();
        return text;
    }

    [Fact]
    public void Hooks_run_in_their_order_and_inactive_objects_wait_for_their_first_activation()
    {
        var sleeper = new SceneObject("Sleeper") { Active = false, Components = { new Witness(calls, "b") } };
        var root = new SceneObject("Root") { Components = { new Witness(calls, "a") }, Children = { sleeper } };
        Assert.Equal("", TakeCalls());

        Scenes.Current.Add(root);
        Assert.Equal("a.create a.enable", TakeCalls());
        host.Step();
        Assert.Equal("a.start a.update", TakeCalls());

        sleeper.Active = true;
        Assert.Equal("b.create b.enable", TakeCalls());
        root.Active = false;
        root.Active = true;
        Assert.Equal("a.disable b.disable a.enable b.enable", TakeCalls());
        host.Step();
        Assert.Equal("b.start a.update b.update", TakeCalls());
    }

    [Fact]
    public void A_removed_object_reads_as_gone_at_once_and_ends_with_the_frame()
    {
        var o = Scenes.Current.Add(new SceneObject("Gone") { Components = { new Witness(calls, "a").As(out var witness) } });
        host.Step();
        TakeCalls();

        o.Remove();
        Assert.False(o.IsAlive());
        Assert.False(((object)witness).IsAlive());
        Assert.Null(Scenes.Find<Witness>());
        Assert.Null(Scenes.Find("Gone"));
        Assert.Equal("", TakeCalls());
        host.Step();
        Assert.Equal("a.disable a.destroy", TakeCalls());
    }

    [Fact]
    public void What_joins_a_removed_object_goes_with_it()
    {
        var parent = Scenes.Current.Add(new SceneObject("Parent"));
        parent.Remove();
        parent.Children.Add(new SceneObject("Late") { Components = { new Witness(calls, "a").As(out var late) } });
        host.Step();
        Assert.False(late.IsAlive());
        Assert.EndsWith("a.disable a.destroy", TakeCalls());
    }

    private sealed class Stepper(List<string> calls, Action? step = null) : Component
    {
        protected internal override void OnStart() => calls.Add("start");

        protected internal override void OnFixedUpdate()
        {
            calls.Add("fixed");
            step?.Invoke();
        }
    }

    [Fact]
    public void What_appears_between_two_fixed_steps_starts_before_the_next()
    {
        SceneObject? made = null;
        Scenes.Current.Add(new SceneObject
        {
            Components = { new Stepper([], () => made ??= Scenes.Current.Add(new SceneObject { Components = { new Stepper(calls) } })) },
        });
        host.Step(0.05f);
        Assert.Equal("start fixed", TakeCalls());
    }

    [Fact]
    public void A_failing_hook_is_logged_and_the_others_go_on()
    {
        Scenes.Current.Add(new SceneObject("Root")
        {
            Components =
            {
                new Witness(calls, "a") { Created = () => throw new InvalidOperationException("broken") },
                new Witness(calls, "b"),
            },
        });
        Assert.Equal("a.create b.create a.enable b.enable", TakeCalls());
        Assert.Contains("broken", Assert.Single(host.Errors));
    }

    [Fact]
    public void Template_copies_share_nothing_and_are_ready_when_the_call_returns()
    {
        var template = new Template("Cell", () => new SceneObject("Cell")
        {
            Components = { new Witness(calls, "cell") },
            Children = { new SceneObject("Inner") },
        });
        var first = template.Instantiate();
        var second = template.Instantiate(first);
        Assert.Equal("Cell(Clone)", first.Name);
        Assert.Equal("cell.create cell.enable cell.create cell.enable", TakeCalls());
        Assert.NotSame(first.Find("Inner"), second.Find("Inner"));
        Assert.Null(template.Prototype.Scene);
    }

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(1, 30)]
    [InlineData(-2, 45)]
    public void Keeping_the_world_place_survives_mirrored_and_turned_parents(float scaleX, float angle)
    {
        var parent = Scenes.Current.Add(new SceneObject { Position = new Vector3(3, -2, 1), Scale = new Vector2(scaleX, 1), Angle = angle });
        var child = Scenes.Current.Add(new SceneObject { Position = new Vector3(1, 1, 5), Scale = new Vector2(1, 1) });
        var before = child.WorldMatrix;
        child.SetParent(parent, keepWorldPlace: true);
        Assert.Equal(before.M11, child.WorldMatrix.M11, 4);
        Assert.Equal(before.M12, child.WorldMatrix.M12, 4);
        Assert.Equal(before.M22, child.WorldMatrix.M22, 4);
        Assert.Equal(before.M31, child.WorldMatrix.M31, 4);
        Assert.Equal(5, child.WorldPosition.Z, 4);
    }

    [Fact]
    public void A_child_that_is_added_to_the_scene_itself_leaves_its_parents_place()
    {
        var child = new SceneObject { Position = new Vector3(1, 1, 0) };
        Scenes.Current.Add(new SceneObject { Position = new Vector3(3, -2, 0), Children = { child } });
        Assert.Equal(new Vector3(4, -1, 0), child.WorldPosition);
        Scenes.Current.Add(child);
        Assert.Equal(new Vector3(1, 1, 0), child.WorldPosition);
    }
}
