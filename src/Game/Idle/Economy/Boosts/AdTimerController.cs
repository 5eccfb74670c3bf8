using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>A countdown on the HUD for each boost that runs.</summary>
public class AdTimerController : Component
{
    private const float BarWidth = 140, Outside = 300, SlideTime = 0.24f;
    private const int BlinkSeconds = 10;

    private readonly Dictionary<GameBalance.MultiplierType, Countdown> timers = [];

    public void UpdateTimer(StoresManager.MultiplierItem entry)
    {
        if (!timers.TryGetValue(entry.MType, out var timer)) timers[entry.MType] = timer = Add(entry.MType);
        var left = entry.TimeLeft;
        // No boost outlasts its concert, whose last bonus time may go on for a few seconds.
        if (ZTGameManager.ConcertManager.TimeLeft is { } ofConcert && ofConcert < left) left = ofConcert > TimeSpan.Zero ? ofConcert : TimeSpan.Zero;
        var seconds = (int)left.TotalSeconds;
        timer.Group.Alpha = seconds < BlinkSeconds ? 0.7f + 0.3f * MathF.Cos(left.Milliseconds * MathF.Tau / 1000) : 1;
        if (seconds == timer.Shown) return;
        timer.Shown = seconds;
        timer.Text.Text = "X2 " + Extensions.SecondsTo2PointsTimeString(seconds, true);
        var bar = timer.Bar.Layout!;
        bar.Size = bar.Size with { X = Math.Max(BarWidth * (float)(left / entry.Duration), bar.Size.Y) };
    }

    public void RemoveTimer(StoresManager.MultiplierItem entry)
    {
        if (timers.Remove(entry.MType, out var timer))
        {
            timer.Group.Object.MoveTo(new Vector3(Outside, 0, 0), SlideTime, Easing.InCubic);
            timer.Group.Object.Parent!.Remove(SlideTime);
        }
        ZTGameManager.AdsController.DisableAdMultiplier(entry.MType);
    }

    private Countdown Add(GameBalance.MultiplierType type)
    {
        var bar = Kit.Frame("boost-timer-fill").At(Place.TopLeft(92, 51, BarWidth, 12));
        var widget = Kit.Frame("boost-timer",
            Kit.Icon(type == GameBalance.MultiplierType.Timer ? "speed" : HallMoney.CoinIcon, 58).At(Place.TopLeft(13, 12, 58, 58)),
            Kit.Text("", TextStyles.Strong.Centered()).At(Place.TopLeft(88, 14, 150, 36)).Part(out Label text),
            bar).With(new CanvasGroup().As(out var group));
        // The column places the slot; the widget slides in it.
        Object.Children.Add(new SceneObject(type.ToString()) { Layout = Place.Center(256, 84), Children = { widget } });
        widget.Position = new Vector3(Outside, 0, 0);
        widget.MoveTo(default, SlideTime, Easing.OutBack);
        return new Countdown(group, text, bar);
    }

    private sealed record Countdown(CanvasGroup Group, Label Text, SceneObject Bar)
    {
        /// <summary>The seconds that its text shows.</summary>
        public int Shown { get; set; } = -1;
    }
}
