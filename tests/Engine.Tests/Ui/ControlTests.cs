using System.Numerics;

namespace Encore.Engine.Tests;

public sealed class ControlTests
{
    [Fact]
    public void A_button_gives_way_clicks_and_springs_back()
    {
        var clicks = 0;
        var o = new SceneObject { Layout = Place.Center(200, 100), Components = { new Button { Clicked = () => clicks++ }.As(out var button) } };
        using var screen = new Screen(o);
        screen.Host.MovePointer(o);
        screen.Host.PressPointer();
        screen.Host.Run(0.1f);
        Assert.Equal(ControlState.Pressed, button.State);
        Assert.Equal(95, Screen.PlaceOf(o).Height, 2);
        screen.Host.ReleasePointer();
        screen.Host.Run(0.3f);
        Assert.Equal(1, clicks);
        Assert.Equal(104, Screen.PlaceOf(o).Height, 2);
        Assert.Equal(Vector2.One, o.Scale);

        screen.Host.MovePointer(Vector2.Zero);
        screen.Host.Run(0.3f);
        Assert.Equal(new Rect(860, 490, 200, 100), Screen.PlaceOf(o));
    }

    [Theory, InlineData(480, 100), InlineData(1000, 100), InlineData(300, 900)]
    public void However_long_a_button_is_its_edges_swell_no_further(float width, float height)
    {
        var o = new SceneObject { Layout = Place.Center(width, height), Components = { new Button() } };
        using var screen = new Screen(o);
        screen.Host.MovePointer(o);
        screen.Host.Run(0.3f);
        var grown = Screen.PlaceOf(o).Size - new Vector2(width, height);
        Assert.Equal(480 * 0.04f, Math.Max(grown.X, grown.Y), 0.01f);
    }

    [Fact]
    public void Disabled_buttons_do_nothing_whoever_disabled_them()
    {
        var clicks = 0;
        var o = new SceneObject { Layout = Place.Center(200, 100), Components = { new Button { Clicked = () => clicks++ }.As(out var button) } };
        var parent = new SceneObject { Layout = Place.Fill(), Components = { new CanvasGroup().As(out var group) }, Children = { o } };
        var moving = new SceneObject { Layout = Place.Fill(), Components = { new CanvasGroup { ShowsDisabled = false, Interactable = false }.As(out var movement) }, Children = { parent } };
        using var screen = new Screen(moving);
        screen.Host.Click(o);
        Assert.NotEqual(ControlState.Disabled, button.State);
        movement.ShowsDisabled = true;
        Assert.Equal(ControlState.Disabled, button.State);
        movement.Interactable = true;
        button.Interactable = false;
        screen.Host.Click(o);
        button.Interactable = true;
        group.Interactable = false;
        Assert.Equal(ControlState.Disabled, button.State);
        screen.Host.Click(o);
        Assert.Equal(0, clicks);

        group.Interactable = true;
        Assert.NotEqual(ControlState.Disabled, button.State);
        screen.Host.Click(o);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void A_slider_follows_the_pointer_and_the_arrow_keys()
    {
        var released = new List<float>();
        var o = new SceneObject
        {
            Layout = Place.BottomLeft(100, 100, 440, 40),
            Components = { new Slider { Max = 10, Step = 1, Released = released.Add }.As(out var slider) },
        };
        using var screen = new Screen(o);
        screen.Host.Drag(new Vector2(120, 120), new Vector2(320, 300));
        Assert.Equal(5, slider.Value);
        Assert.Equal([5], released);
        screen.Host.Click(new Vector2(538, 120));
        Assert.Equal(10, slider.Value);

        KeyboardFocus.Set(o);
        screen.Host.Press(Key.Left);
        Assert.Equal(9, slider.Value);
        Assert.Equal([5, 10, 9], released);
    }

    [Fact]
    public void Of_several_choices_one_is_chosen()
    {
        var on = new ButtonLook();
        var off = new ButtonLook { Depth = 0 };
        var choices = new List<int>();
        var choice = new Choice { On = on, Off = off, Chosen = 0, Changed = choices.Add };
        var row = new SceneObject { Layout = Place.Fill(), Components = { new Row(), choice } };
        for (var i = 0; i < 3; i++)
        {
            row.Children.Add(new SceneObject { Layout = Place.Center(100, 100), Components = { new Button().As(out var button) } });
            choice.Add(button);
        }
        using var screen = new Screen(row);
        screen.Host.Click(row.Children[2]);
        screen.Host.Click(row.Children[2]);
        Assert.Equal([2], choices);
        Assert.Equal([off, off, on], choice.Buttons.Select(b => b.Look));
    }

    [Theory]
    [InlineData(900, 740)]
    [InlineData(20, 170)]
    public void A_drop_down_opens_where_there_is_room_and_closes_with_the_choice(float y, float choiceY)
    {
        var choices = new List<int>();
        var o = new SceneObject
        {
            Layout = Place.BottomLeft(100, y, 300, 100),
            Components =
            {
                new DropDown
                {
                    Options = ["a", "b"],
                    Changed = choices.Add,
                    MakeRow = static (_, _) => new SceneObject { Layout = Place.TopStrip(0, 100), Components = { new Button() } },
                }.As(out var dropDown),
            },
        };
        using var screen = new Screen(o);
        screen.Host.Click(o);
        Assert.True(dropDown.IsOpen);
        screen.Host.Click(new Vector2(1000, 500));
        Assert.False(dropDown.IsOpen);

        screen.Host.Click(o);
        screen.Host.Click(new Vector2(200, choiceY));
        Assert.Equal([1], choices);
        Assert.False(dropDown.IsOpen);

        // Escape closes the list first, and only then what it lies on.
        screen.Host.Click(o);
        foreach (var isForTheList in new[] { true, false })
        {
            screen.Host.HoldKey(Key.Escape);
            screen.Host.Step();
            Assert.Equal((false, !isForTheList), (dropDown.IsOpen, Input.BackPressed));
            screen.Host.ReleaseKey(Key.Escape);
            screen.Host.Step();
        }
    }
}
