using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class HudWidgetTests : GameRun
{
    private SceneObject AddButton(params Component[] components)
    {
        var o = new SceneObject("Button") { Layout = Place.Center(200, 100), Components = { new Panel { CatchesPointer = true } } };
        foreach (var component in components) o.Components.Add(component);
        Scenes.Current.Add(new SceneObject("Screen") { Components = { new Canvas(), new PointerEvents() }, Children = { o } });
        Host.Step();
        return o;
    }

    [Fact]
    public void A_one_time_action_runs_at_the_next_click_only()
    {
        var calls = 0;
        var button = AddButton(new Button(), new ZTButton().As(out var hudButton));
        hudButton.SetOneTimeAction(() => calls++);
        hudButton.SetOneTimeAction(() => calls++);
        Host.Click(button);
        Host.Click(button);
        Assert.Equal(2, calls);
    }

    [Fact]
    public void A_held_button_calls_faster_and_faster_and_begins_anew_with_the_next_press()
    {
        var calls = new List<double>();
        var button = AddButton(new BaseAnimButton
        {
            maxTimeCallPressed = 0.5f,
            minTimeCallPressed = 0.1f,
            timeMaxPressed = 1,
            onPressed = () => calls.Add(Time.Now),
        });
        Host.MovePointer(button);
        Host.PressPointer();
        var start = Time.Now;
        Host.Run(3);
        Assert.InRange(calls[0] - start, 0.3, 0.5);
        Assert.InRange(calls[^1] - calls[^2], 0.09, 0.13);
        Host.ReleasePointer();
        Host.Run(0.3f);
        Assert.Equal(1, button.Scale.X);

        calls.Clear();
        Host.PressPointer();
        start = Time.Now;
        Host.Run(0.8f);
        Host.ReleasePointer();
        Host.Run(0.5f);
        Assert.InRange(calls[0] - start, 0.3, 0.5);
        Assert.InRange(calls.Count, 1, 3);
    }

    [Theory]
    [InlineData(59.9f, "00:59")]
    [InlineData(3725.9f, "02:05")]
    public void A_countdown_shows_minutes_and_seconds(float seconds, string shown)
    {
        AddToScene(new Label().As(out var text), new TimerUiManager { text = text }.As(out var timer));
        timer.SetTimer(seconds, null);
        Host.Step();
        Assert.Equal(shown, text.Text);
    }

    [Fact]
    public void A_countdown_can_be_replaced_paused_and_extended_and_ends_once()
    {
        var ends = new List<string>();
        AddToScene(new Label().As(out var text), new TimerUiManager { text = text }.As(out var timer));
        timer.SetTimer(1, () => ends.Add("first"));
        timer.SetTimer(2, () => ends.Add("second"));
        Host.Run(1.5f);
        Assert.Empty(ends);
        timer.PauseTimer(true);
        Host.Run(3);
        timer.PauseTimer(false);
        timer.AddSeconds(1);
        Host.Run(1);
        Assert.Empty(ends);
        Host.Run(1);
        Assert.Equal(["second"], ends);
    }

    [Fact]
    public void The_concert_bar_moves_to_each_new_reward()
    {
        AddToScene(new Label().As(out var text), new Image().As(out var fill),
            new LoveFill { textReward = text, FillProgress = fill, durationFill = 0.5f }.As(out var bar));
        bar.Init(20, 0, CurrencyController.CurrencyType.Coins);
        bar.SetReward(10);
        Host.Run(0.25f);
        Assert.InRange(fill.FillAmount, 0.1f, 0.4f);
        bar.SetReward(20);
        Host.Run(1);
        Assert.Equal(1, fill.FillAmount);
        Assert.Equal("20/20", text.Text);
    }
}
