using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    private HeadlessHost Host => stage.Host;

    private static string Pointer => $"{(Input.PointerPressed ? "pressed " : "")}{(Input.PointerHeld ? "held " : "")}{(Input.PointerReleased ? "released" : "")}".Trim();

    [Fact]
    public void A_virtual_finger_is_told_apart_and_stays_down_when_the_window_loses_the_keyboard()
    {
        Host.PressTouch(0, new Vector2(10, 10));
        VirtualFingers.Press(0, new Vector2(50, 10));
        Host.Step();
        Assert.Equal([false, true], Input.Touches.Select(touch => touch.IsVirtual));

        Host.Focused = false;
        Host.Run(0.1f);
        Assert.Equal(new Vector2(50, 10), Assert.Single(Input.Touches).Position);
    }

    [Fact]
    public void Quick_presses_show_one_after_the_other_each_where_it_happened()
    {
        Host.MovePointer(new Vector2(10, 10));
        for (var i = 0; i < 2; i++)
        {
            Host.PressPointer();
            Host.ReleasePointer();
            Host.MovePointer(new Vector2(50, 10));
        }
        var seen = new List<string>();
        for (var i = 0; i < 5; i++)
        {
            Host.Step();
            seen.Add($"{Pointer} {Input.PointerPosition.X}".Trim());
        }
        Assert.Equal(["pressed held 10", "released 10", "pressed held 50", "released 50", "50"], seen);
    }

    [Fact]
    public void A_key_pressed_within_one_frame_is_seen_once()
    {
        Host.HoldKey(Key.K);
        Host.ReleaseKey(Key.K);
        Host.Step();
        Assert.True(Input.IsPressed(Key.K));
        Assert.False(Input.IsHeld(Key.K));
        Host.Step();
        Assert.False(Input.IsPressed(Key.K));
    }

    [Fact]
    public void Losing_the_window_lets_go_of_everything()
    {
        Host.HoldKey(Key.W);
        Host.PressPointer();
        Host.PressTouch(1, Vector2.One);
        Host.Step();
        App.SetFocus(false);
        Host.Step();
        Assert.False(Input.IsHeld(Key.W));
        Assert.False(Input.PointerHeld);
        Assert.Equal(TouchPhase.Cancelled, Assert.Single(Input.Touches).Phase);
        App.SetFocus(true);
    }

    [Theory]
    [InlineData("mouse"), InlineData("finger"), InlineData("right button"), InlineData("played back")]
    public void Whoever_presses_something_is_at_the_window_until_the_pointer_leaves_though_the_keyboard_is_elsewhere(string press)
    {
        Host.Focused = false;
        Host.MovePointer(Vector2.One);
        Host.Step();
        Assert.False(App.HasFocus);
        switch (press)
        {
            case "mouse": Host.PressPointer(); break;
            case "finger": Host.PressTouch(1, Vector2.One); break;
            case "right button": Host.HoldKey(Key.MouseRight); break;
            default: VirtualFingers.Press(0, Vector2.One); break;
        }
        Host.Step();
        Assert.True(App.HasFocus);
        Host.LeavePointer();
        Assert.False(App.HasFocus);

        Host.Focused = true;
        Host.LeavePointer();
        Assert.True(App.HasFocus);
    }

    [Fact]
    public void Wheel_notches_add_up_within_a_frame()
    {
        InputFeed.TurnWheel(new Vector2(0, 1));
        Host.Wheel(2);
        Assert.Equal(3, Input.Wheel);
        Host.Step();
        Assert.Equal(0, Input.Wheel);
    }
}
