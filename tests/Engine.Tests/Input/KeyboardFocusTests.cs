namespace Encore.Engine.Tests;

public sealed class KeyboardFocusTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly SceneObject canvas;

    public KeyboardFocusTests()
    {
        stage.Add(new SceneObject("Events") { Components = { new PointerEvents() } });
        canvas = stage.Add(new SceneObject("Canvas") { Components = { new Canvas() } });
        stage.Host.Step();
    }

    public void Dispose() => stage.Dispose();

    private HeadlessHost Host => stage.Host;

    private class Control : Component, IFocusTarget, ISubmit
    {
        public int Submits;
        public bool CanFocus { get; set; } = true;
        public void OnFocusGained() { }
        public void OnFocusLost() { }
        public void OnSubmit() => Submits++;
    }

    private sealed class Field : Component, IFocusTarget, ITextInput, ICancel
    {
        public string Text = "", Unfinished = "";
        public bool CanFocus => true;
        public void OnFocusGained() { }
        public void OnFocusLost() { }
        public void OnText(string text) => Text += text;
        public void OnComposition(string text, int caret) => Unfinished = text.Insert(caret, "|");
        public void OnCancel() => KeyboardFocus.Clear();
    }

    private T Put<T>(T control, RectLayout place) where T : Component
    {
        canvas.Children.Add(new SceneObject(typeof(T).Name) { Layout = place, Components = { new Patch(), control } });
        return control;
    }

    [Fact]
    public void A_press_gives_a_text_field_the_keyboard_and_hides_its_keys_from_the_game()
    {
        var field = Put(new Field(), Place.Center(100, 100));
        var back = new List<bool>();
        Host.Click(field.Object);
        Host.Type("hé");
        Host.Compose("か", 1);
        Assert.Equal("hé", field.Text);
        Assert.Equal("か|", field.Unfinished);

        Host.HoldKey(Key.K);
        Host.Step();
        Assert.False(Input.IsPressed(Key.K) || Input.IsHeld(Key.K));

        // The first Escape leaves the field, the second is the back key.
        foreach (var _ in (int[])[1, 2])
        {
            Host.HoldKey(Key.Escape);
            Host.Step();
            back.Add(Input.BackPressed);
            Host.ReleaseKey(Key.Escape);
            Host.Step();
        }
        Assert.Equal([false, true], back);
        Assert.Null(KeyboardFocus.Current);
    }

    [Fact]
    public void The_player_sees_where_Tab_has_led_until_the_pointer_takes_over()
    {
        Put(new Control(), Place.Center(100, 100));
        var before = Host.Capture().ToPng();
        Host.Press(Key.Tab);
        Assert.NotEqual(before, Host.Capture().ToPng());
        Host.Click(default(System.Numerics.Vector2));
        Assert.Equal(before, Host.Capture().ToPng());
    }

    [Fact]
    public void Enter_presses_nothing_that_a_popup_has_come_to_cover()
    {
        var opener = Put(new Control(), Place.Center(100, 100));
        Host.Press(Key.Tab);
        Host.Press(Key.Enter);
        canvas.Children.Add(new SceneObject("Popup") { Layout = Place.Fill(), Components = { new Patch() } });
        Host.Step();
        Host.Press(Key.Enter);
        Assert.Equal(1, opener.Submits);
    }

    [Fact]
    public void Tab_visits_what_the_pointer_could_reach()
    {
        var hidden = Put(new Control(), Place.Left(0, 100, 100));
        canvas.Children.Add(new SceneObject("Popup") { Layout = Place.Fill(), Components = { new Patch() } });
        var one = Put(new Control(), Place.Left(200, 100, 100));
        var off = Put(new Control { CanFocus = false }, Place.Center(100, 100));
        var two = Put(new Control(), Place.Right(200, 100, 100));

        var visited = new List<SceneObject?>();
        for (var i = 0; i < 3; i++)
        {
            Host.Press(Key.Tab);
            visited.Add(KeyboardFocus.Current);
        }
        Host.Press(Key.Tab, Key.Shift);
        visited.Add(KeyboardFocus.Current);
        Assert.Equal([one.Object, two.Object, one.Object, two.Object], visited);
        Assert.True(KeyboardFocus.IsVisible);

        Host.Press(Key.Enter);
        Assert.Equal([0, 0, 0, 1], new[] { hidden, off, one, two }.Select(c => c.Submits));

        two.Object.Remove();
        Host.Press(Key.Enter);
        Assert.Null(KeyboardFocus.Current);
    }
}
