/*
 * Checks how pointer presses become taps, holds, drags and camera pans, and which object has the
 * focus meanwhile. The constructor lets the input manager's events write into one list, and each
 * Thing writes its own calls into the same list, so a test can compare the exact order across
 * both. Press, Move and Release each run one step of the host, while Host.Run lets time pass for
 * holds. A box at the origin is the usual target, and x = 4 is empty ground.
 */
using System.Numerics;
using Encore.Engine;

namespace Encore.Game.Tests.World;

public class WorldInputTests : WorldRun
{
    /// <summary>
    /// Shared by the manager's events and every Thing. Tests compare it as a whole, so an extra or
    /// missing entry fails them.
    /// </summary>
    private readonly List<string> heard = [];
    private readonly Thing box;

    public WorldInputTests()
    {
        Input.OnFocus += thing => heard.Add($"focus {thing.SceneObject?.Name}");
        Input.OnUnfocus += () => heard.Add("unfocus");
        Input.OnStartEmptyDrag += _ => heard.Add("pan");
        Input.OnEndEmptyDrag += () => heard.Add("pan ends");
        box = Add("box", 0);
    }

    [Fact]
    public void A_tap_takes_the_focus_and_a_tap_beside_gives_it_back()
    {
        Host.Click(Pixel(0, 0));
        Host.Click(Pixel(4, 0));
        Host.Run(0.5f);
        Host.Click(Pixel(4, 0));
        // The tapped box hears no up, only down and tap. Both taps beside it report unfocus.
        Assert.Equal(["down box", "focus box", "tap box", "unfocus", "unfocus"], heard);
    }

    [Fact]
    public void The_focus_ends_with_its_object()
    {
        Host.Click(Pixel(0, 0));
        box.Object.Remove();
        // The second step shows that the loss of focus is reported once and not again on each
        // step.
        Host.Step();
        Host.Step();
        Assert.Equal("unfocus", heard[^1]);
        Assert.Single(heard, "unfocus");
    }

    [Fact]
    public void A_press_that_moves_pans_unless_its_object_had_the_focus_already()
    {
        // A move of 3 pixels still counts as a press. At 4 pixels the box hears up without a tap,
        // and the pan begins.
        Press(Pixel(0, 0));
        Move(Pixel(0, 0) + new Vector2(3, 0));
        Assert.Equal(["down box"], heard);
        Move(Pixel(0, 0) + new Vector2(4, 0));
        Release();
        Assert.Equal(["down box", "up box", "pan", "pan ends"], heard);

        heard.Clear();
        // This time the box has the focus before the press, so the same gesture lifts it instead
        // of panning, even though IsDragAvailable is false.
        box.CanLoseFocusOnTapEmpty = false;
        Input.Focus(box);
        Press(Pixel(0, 0));
        Move(Pixel(1, 0));
        Release();
        Assert.Equal(["focus box", "down box", "up box", "lift box", "drop box"], heard);
    }

    /// <summary>
    /// Once the hold is running, the finger may stray 30 pixels, far more than the 3 of a plain
    /// press. At 31 the hold is given up, the focus goes and the move turns into a pan.
    /// </summary>
    [Theory]
    [InlineData(0, "lift box", "drop box")]
    [InlineData(30, "lift box", "drop box")]
    [InlineData(31, "unfocus", "pan", "pan ends")]
    public void A_hold_lifts_the_object_unless_the_finger_wanders_off(int pixels, params string[] after)
    {
        box.IsDragAvailable = true;
        Press(Pixel(0, 0));
        Host.Run(0.3f);
        Move(Pixel(0, 0) + new Vector2(pixels, 0));
        Assert.Equal(["down box", "focus box", "focus box"], heard.Take(3));
        Host.Run(0.4f);
        Release();
        Assert.Equal(after, heard.Skip(3));
        // A finished hold reports exactly 1. Any smaller value becomes -1, since the progress
        // reached before giving up does not matter.
        Assert.Equal(pixels <= 30 ? 1 : -1, box.Held < 1 ? -1 : box.Held);
    }

    [Fact]
    public void A_press_let_go_before_the_ring_is_full_ends_the_hold()
    {
        // After 0.4 seconds the hold is under way but not full, so letting go must drop the focus
        // and lead back to standby without a lift.
        box.IsDragAvailable = true;
        Press(Pixel(0, 0));
        Host.Run(0.4f);
        Release();
        Assert.InRange(box.Held, 0.1f, 0.9f);
        Assert.Equal("unfocus", heard[^1]);
        Assert.Same(Input.StandByState, Input.StateMachine.CurrentState);
    }

    [Fact]
    public void A_drag_whose_press_ended_as_it_began_ends_too()
    {
        // The pointer moves and lets go within one step, so the pan starts when the button is
        // already up. It must end by itself, and the later move without a press must add nothing.
        Press(Pixel(4, 0));
        Host.MovePointer(Pixel(3, 0));
        Release();
        Host.Step();
        Move(Pixel(-3, 0));
        Assert.Equal(["pan", "pan ends"], heard);
    }

    [Fact]
    public void An_object_that_hands_its_drag_on_is_not_dropped_by_it()
    {
        var idol = Add("idol", 3);
        // The box removes itself in the middle of its own lift and passes the drag to the idol.
        // The release must then reach the idol alone, so a drop box would make a fifth entry.
        box.OnLift = () =>
        {
            box.Object.Remove();
            Input.ForceStartDrag(idol);
        };
        Press(Pixel(0, 0));
        Input.ForceStartDrag(box);
        Move(Pixel(1, 0));
        Assert.Equal(["down box", "lift box", "lift idol"], heard);
        Release();
        Assert.Equal("drop idol", heard[^1]);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void A_forced_drag_ends_the_pan_before_it()
    {
        Press(Pixel(4, 0));
        Move(Pixel(3, 0));
        Input.ForceStartDrag(box);
        // No step runs after ForceStartDrag, so the end of the pan and the lift both happen inside
        // that call, in this order.
        Assert.Equal(["pan", "pan ends", "lift box"], heard);
    }

    [Fact]
    public void The_interface_keeps_presses_from_the_world()
    {
        // The button lies in the middle of the window, right over the box. It catches the click
        // until it is put on the ignore list, and then the same click reaches the box.
        var button = new SceneObject("Button") { Layout = Place.Center(200, 200), Components = { new Panel { CatchesPointer = true } } };
        Scenes.Current.Add(new SceneObject("HUD") { Components = { new Canvas() }, Children = { button } });
        Host.Step();
        Host.Click(Pixel(0, 0));
        Assert.Empty(heard);
        Host.Run(0.5f);
        Input.ignoreThisGameObjects.Add(button);
        Host.Click(Pixel(0, 0));
        Assert.Contains("tap box", heard);
    }

    [Fact]
    public void A_plain_thing_shows_its_menu_at_a_tap_and_is_carried_after_a_hold()
    {
        CameraController.Locked = true;
        SceneObject menu = new("Menu"), hold = new("Hold"), dropped = new("Dropped");
        var crate = new WorldInputInteractableGameObject { holdForDrag = true, isDragAvailable = true, menuDisplay = menu, holdDisplay = hold, dragDisplay = dropped };
        Scenes.Current.Add(new SceneObject("Crate")
        {
            Position = new(3, 0, 0),
            Layer = Layers.Find(WorldLayers.Characters),
            Components = { crate, new BoxCollider() },
            Children = { menu.Off(), hold, dropped.Off() },
        });
        Host.Step();
        Host.Click(Pixel(3, 0));
        Assert.Equal((true, false, false), Shown());

        Press(Pixel(3, 0));
        Host.Run(0.4f);
        Assert.Equal((false, true, false), Shown());
        Host.Run(0.4f);
        Move(Pixel(5, 1));
        // The crate gets a second to arrive, because the check below wants it within 0.01 of the
        // pointer's place.
        Host.Run(1);
        Release();
        Assert.Equal((false, false, true), Shown());
        Assert.True(Vector3.Distance(new(5, 1, 0), crate.Object.WorldPosition) < 0.01f);

        // This click lands on the box, which takes the focus from the crate. Until then the crate
        // keeps its drop display, even after the release.
        Host.Click(Pixel(0, 0));
        Assert.Equal((WorldInputInteractableGameObject.State.Idle, false), (crate.state, dropped.Active));

        (bool Menu, bool Hold, bool Dropped) Shown() => (menu.Active, hold.Active, dropped.Active);
    }

    [Fact]
    public void A_removed_object_has_the_focus_no_more()
    {
        box.CanLoseFocusOnTapEmpty = false;
        Input.Focus(box);
        box.Object.Remove();
        // Checked without a step in between: the focus must be gone as soon as the object is
        // removed.
        Assert.Null(Input.FocusInteractable);
    }

    private Thing Add(string name, float x)
    {
        var thing = new Thing(heard);
        Scenes.Current.Add(new SceneObject(name)
        {
            Position = new(x, 0, 0),
            Layer = Layers.Find(WorldLayers.Characters),
            Components = { thing, new BoxCollider() },
        });
        return thing;
    }

    /// <summary>
    /// Writes down the calls it gets, together with its name. Focus is not logged here, since the
    /// manager's events already report it and each change would appear twice.
    /// </summary>
    private sealed class Thing(List<string> heard) : Component, IWorldInputInteractable
    {
        /// <summary>
        /// The last progress passed to OnHold, 0 until a hold begins.
        /// </summary>
        public float Held { get; private set; }
        public Action? OnLift { get; set; }
        public SceneObject? SceneObject => Object;
        public bool HoldForDrag => true;
        public bool IsDragAvailable { get; set; }
        public bool IsTapAvailable => true;
        public bool CanLoseFocusOnTapEmpty { get; set; } = true;

        public void OnPointerDown() => heard.Add($"down {Name}");
        public void OnPointerUp() => heard.Add($"up {Name}");
        public void OnTap() => heard.Add($"tap {Name}");

        public void OnStartDrag(Vector3 coordinates)
        {
            // Logged before OnLift runs, so that a drag handed on inside it appears after this
            // lift.
            heard.Add($"lift {Name}");
            OnLift?.Invoke();
        }

        public void OnDrag(Vector3 coordinates) { }
        public void OnEndDrag() => heard.Add($"drop {Name}");
        public void OnHold(float lerp) => Held = lerp;
        public void OnManagerFocus(IWorldInputInteractable otherInteractable) { }
        public void OnManagerUnfocus() { }
    }
}
