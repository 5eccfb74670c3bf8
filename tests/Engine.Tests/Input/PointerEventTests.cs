using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class PointerEventTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly List<string> calls = [];
    private readonly SceneObject events, canvas;

    public PointerEventTests()
    {
        // An interface unit is a pixel here.
        stage.Host.ScreenSize = new Vector2(1920, 1080);
        events = stage.Add(new SceneObject("Events") { Components = { new PointerEvents() } });
        canvas = stage.Add(new SceneObject("Canvas") { Components = { new Canvas() } });
        stage.Host.Step();
    }

    public void Dispose() => stage.Dispose();

    private HeadlessHost Host => stage.Host;

    private SceneObject Button(string name, RectLayout place, SceneObject? parent = null) =>
        Put(new SceneObject(name) { Layout = place, Components = { new Patch(), new Listener(calls) } }, parent);

    private SceneObject Put(SceneObject o, SceneObject? parent = null)
    {
        o.Parent = parent ?? canvas;
        return o;
    }

    private string TakeCalls()
    {
        var text = string.Join(' ', calls);
        calls.Clear();
        return text;
    }

    [Fact]
    public void A_click_reaches_the_front_object_or_its_nearest_ancestor_that_handles_it()
    {
        var back = Button("back", Place.Fill());
        var front = Button("front", Place.Center(200, 100));
        Put(new SceneObject("label") { Layout = Place.Fill(), Components = { new Patch() } }, front);
        Host.Click(front);
        Assert.Equal("front.down front.up front.click", TakeCalls());

        back.MoveToFront();
        Host.Run(0.5f);
        Host.Click(front);
        Assert.Equal("back.down back.up back.click", TakeCalls());
    }

    [Fact]
    public void The_second_click_of_a_double_click_only_reaches_what_the_first_one_met()
    {
        var back = Button("back", Place.Fill());
        var front = Button("front", Place.Center(200, 100));
        var middle = Host.MiddleOf(front);
        Host.Click(middle);
        Host.Click(middle);
        Assert.Equal("front.down front.up front.click front.down front.up front.click2", TakeCalls());

        front.Active = false;
        Host.Click(middle);
        Assert.Equal("", TakeCalls());
        // Whoever goes on clicking means it.
        Host.Click(middle);
        Assert.Equal("back.down back.up back.click4", TakeCalls());

        Host.Run(0.5f);
        Host.Click(middle);
        Host.Click(middle + new Vector2(50, 0));
        Assert.Equal("back.down back.up back.click back.down back.up back.click", TakeCalls());
        Assert.True(back.IsAlive());
    }

    [Fact]
    public void A_double_tap_is_a_double_click_though_the_finger_comes_down_a_little_aside()
    {
        Button("back", Place.Fill());
        var front = Button("front", Place.Center(200, 100));
        var middle = Host.MiddleOf(front);
        Tap(1, middle);
        Tap(2, middle + new Vector2(12, 5));
        Assert.Equal("front.down front.up front.click front.down front.up front.click2", TakeCalls());

        // Within a long frame one finger may leave and the next one come.
        Host.Run(1);
        Host.PressTouch(1, middle);
        Host.Run(0.05f);
        Host.ReleaseTouch(1, middle);
        Tap(2, middle);
        Assert.Equal("front.down front.up front.click front.down front.up front.click2", TakeCalls());

        front.Active = false;
        Tap(3, middle);
        Assert.Equal("", TakeCalls());
        Tap(4, middle + new Vector2(120, 0));
        Assert.Equal("back.down back.up back.click", TakeCalls());

        void Tap(int finger, Vector2 place)
        {
            Host.PressTouch(finger, place);
            Host.Run(0.05f);
            Host.ReleaseTouch(finger, place);
            Host.Run(0.05f);
        }
    }

    [Fact]
    public void What_is_tapped_fast_takes_every_click()
    {
        var last = Button("last", Place.Fill());
        last.Add(new Fast());
        var first = Button("first", Place.Fill());
        Host.Click(first);
        first.Active = false;
        Host.Click(last);
        Assert.Equal("first.down first.up first.click last.down last.up last.click2", TakeCalls());
    }

    private sealed class Fast : Component, ITappedFast;

    [Fact]
    public void What_wants_a_tap_of_its_own_takes_none_in_passing_until_the_taps_keep_to_it()
    {
        var floor = Button("floor", Place.Fill());
        var offer = Button("offer", Place.Center(400, 100));
        canvas.Add(new Alone());
        floor.Parent = stage.Add(new SceneObject("Floor") { Components = { new Canvas { SortingOrder = -1 } } });
        var middle = Host.MiddleOf(offer);
        for (var x = -300; x <= 300; x += 60) Tap(x);
        Assert.DoesNotContain("offer", TakeCalls(), StringComparison.Ordinal);

        for (var i = 0; i < 12; i++) Tap(i % 2 * 60);
        Assert.Contains("offer.click", TakeCalls(), StringComparison.Ordinal);

        Tap(300);
        TakeCalls();
        Host.Run(0.6f);
        Tap(0);
        Assert.Equal("offer.down offer.up offer.click", TakeCalls());

        void Tap(int x)
        {
            Host.Click(middle + new Vector2(x, 0));
            Host.Run(0.15f);
        }
    }

    private sealed class Alone : Component, ITappedAlone;

    [Fact]
    public void What_is_scaled_down_to_nothing_catches_nothing()
    {
        Button("gone", Place.Center(200, 100)).Scale = default;
        Host.Click(new Vector2(960, 540));
        Assert.Equal("", TakeCalls());
    }

    [Fact]
    public void A_release_elsewhere_is_no_click()
    {
        var one = Button("one", Place.Left(0, 100, 100));
        var two = Button("two", Place.Right(0, 100, 100));
        Host.Drag(one, two);
        Assert.Equal("one.down one.up", TakeCalls());
    }

    [Fact]
    public void A_window_that_loses_the_keyboard_lets_go_without_a_click()
    {
        var button = Button("button", Place.Center(200, 100));
        Host.MovePointer(button);
        Host.PressPointer();
        Host.Step();
        Host.Focused = false;
        Host.Step();
        Assert.Equal("button.down button.up", TakeCalls());
    }

    [Fact]
    public void A_drag_takes_the_press_from_the_button_and_suppresses_its_click()
    {
        var list = Put(new SceneObject("list") { Layout = Place.Fill(), Components = { new Patch(), new DragListener(calls) } });
        var button = Button("button", Place.Center(600, 600), list);
        var middle = Host.MiddleOf(button);
        Host.Drag(middle, middle + new Vector2(0, 100));
        Assert.Equal("button.down button.up list.begin list.drag list.end", TakeCalls());

        Host.Drag(middle, middle + new Vector2(0, 5));
        Assert.Equal("button.down button.up button.click", TakeCalls());
    }

    [Fact]
    public void A_drop_comes_between_the_release_and_the_end_of_the_drag()
    {
        var target = Put(new SceneObject("target") { Layout = Place.Right(0, 300, 300), Components = { new Patch(), new DropListener(calls) } });
        var card = Button("card", Place.Left(0, 300, 300));
        card.Add(new DragListener(calls));
        Host.Drag(card, target);
        Assert.Equal("card.down card.begin card.drag card.up target.drop(card) card.end", TakeCalls());
    }

    [Fact]
    public void A_quick_hand_drags_although_it_moves_and_lets_go_in_one_frame()
    {
        var target = Put(new SceneObject("target") { Layout = Place.Right(0, 300, 300), Components = { new Patch(), new DropListener(calls) } });
        var card = Button("card", Place.Left(0, 300, 300));
        card.Add(new DragListener(calls));
        Host.MovePointer(card);
        Host.PressPointer();
        Host.Step();
        Host.MovePointer(target);
        Host.ReleasePointer();
        Host.Step();
        Assert.Equal("card.down card.begin card.drag card.up target.drop(card) card.end", TakeCalls());
    }

    [Fact]
    public void A_running_drag_can_be_handed_over_and_forwarded()
    {
        var list = Put(new SceneObject("list") { Layout = Place.Bottom(0, 500, 100), Components = { new Patch(), new DragListener(calls) } });
        var piece = stage.Add(new SceneObject("piece") { Components = { new DragListener(calls) } });
        var cell = Put(new SceneObject("cell") { Layout = Place.Fill(), Components = { new Patch(), new DragListener(calls).As(out var drag) } }, list);
        drag.Dragged = e =>
        {
            Assert.Same(list, e.SendTo<IDrag>(cell.Parent, static (h, e) => h.OnDrag(e)));
            e.Dragged = piece;
        };
        Host.Drag(Host.MiddleOf(cell), new Vector2(900, 900));
        Assert.Equal("cell.begin cell.drag list.drag piece.drag piece.end", TakeCalls());
    }

    [Fact]
    public void Groups_switch_controls_off_or_let_the_pointer_through()
    {
        var back = Button("back", Place.Fill());
        var panel = Put(new SceneObject("panel") { Layout = Place.Fill(), Components = { new CanvasGroup().As(out var group) } });
        var button = Button("button", Place.Center(100, 100), panel);

        group.Interactable = false;
        Host.Click(button);
        Assert.Equal("", TakeCalls());

        group.BlocksPointer = false;
        Host.Run(0.5f);
        Host.Click(button);
        Assert.Equal("back.down back.up back.click", TakeCalls());
        Assert.True(back.IsAlive());
    }

    [Fact]
    public void Hovering_a_child_keeps_its_parent_hovered()
    {
        var panel = Put(new SceneObject("panel") { Layout = Place.Center(500, 500), Components = { new Patch(), new HoverListener(calls) } });
        var child = Put(new SceneObject("child") { Layout = Place.Center(100, 100), Components = { new Patch(), new HoverListener(calls) } }, panel);
        Host.MovePointer(Host.MiddleOf(panel) + new Vector2(200, 0));
        Host.Step();
        Assert.Equal("panel.enter", TakeCalls());
        Host.MovePointer(child);
        Host.Step();
        Assert.Equal("child.enter", TakeCalls());
        child.Active = false;
        Host.MovePointer(Vector2.Zero);
        Host.Step();
        Assert.Equal("panel.exit", TakeCalls());
    }

    [Fact]
    public void World_objects_are_touched_through_their_colliders_behind_the_interface()
    {
        var idol = stage.Add(new SceneObject("idol") { Components = { new BoxCollider(), new Listener(calls) } });
        Host.Click(idol);
        Assert.Equal("idol.down idol.up idol.click", TakeCalls());
        var middle = Host.MiddleOf(idol);
        Host.Drag(middle, middle + new Vector2(20, 0));
        Assert.Equal("idol.down idol.up", TakeCalls());

        var menu = Button("menu", Place.Fill());
        Host.Click(idol);
        Assert.Equal("menu.down menu.up menu.click", TakeCalls());

        var hits = new List<PointerHit>();
        PointerEvents.Current!.FindUnder(Host.MiddleOf(idol), hits);
        Assert.Equal([menu, idol], hits.Select(h => h.Object));
    }

    [Fact]
    public void Two_fingers_press_two_buttons_at_once()
    {
        var left = Host.MiddleOf(Button("left", Place.Left(0, 100, 100)));
        var right = Host.MiddleOf(Button("right", Place.Right(0, 100, 100)));
        Host.PressTouch(71, left);
        Host.PressTouch(72, right);
        Host.Step();
        Assert.Equal("left.down right.down", TakeCalls());
        Assert.Equal([0, 1], Input.Touches.Select(t => t.Finger));
        Assert.Equal(left, Input.PointerPosition);
        Host.ReleaseTouch(71, left);
        Host.ReleaseTouch(72, right);
        Host.Step();
        Assert.Equal("left.up left.click right.up right.click", TakeCalls());
        Host.Step();
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void Switched_off_events_end_the_press_and_ignore_touches()
    {
        var button = Button("button", Place.Center(100, 100));
        Host.MovePointer(button);
        Host.PressPointer();
        Host.Step();
        events.Active = false;
        Host.Step();
        Assert.Equal("button.down button.up", TakeCalls());

        // A scene that is loaded meanwhile brings its own, which must not open the gate.
        var other = stage.Add(new SceneObject("Other events") { Components = { new PointerEvents().As(out var second) } });
        Host.ReleasePointer();
        Host.Step();
        Host.Click(button);
        Assert.Null(PointerEvents.Current);
        Assert.Equal("", TakeCalls());

        events.Remove();
        Host.Run(0.5f);
        Host.Click(button);
        Assert.Same(second, PointerEvents.Current);
        Assert.Equal("button.down button.up button.click", TakeCalls());
        Assert.True(other.IsAlive());
    }

    [Fact]
    public void A_failing_handler_is_logged_and_the_next_click_works()
    {
        var button = Button("button", Place.Center(100, 100));
        button.Get<Listener>()!.Pressed = _ => throw new InvalidOperationException("broken");
        Host.Click(button);
        Assert.Equal("button.down button.up button.click", TakeCalls());
        Assert.Contains("broken", Assert.Single(Host.Errors));
    }

    [Fact]
    public void A_pointer_that_rests_over_a_screen_allocates_nothing()
    {
        for (var i = 0; i < 50; i++) Button("b", Place.Center(100, 100, i));
        stage.Add(new SceneObject { Components = { new BoxCollider() } });
        stage.Add(new SceneObject { Components = { new BoxCollider() } });
        Host.MovePointer(new Vector2(960, 540));
        for (var i = 0; i < 10; i++) Host.Step();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 10; i++) Host.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
