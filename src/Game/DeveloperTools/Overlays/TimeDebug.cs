/*
 * Shows the game's time and lets a tester shift it by whole hours. Declare builds the column and
 * hands its pieces to the component, OnEnable ties the switch and the field to their handlers, and
 * each fixed update compares the clock with what was last written. A shift goes from the field
 * through OverwriteHours to GameClock.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A line with the game's clock and its offset, and a field that sets the offset in hours. Each piece may be missing.</summary>
public sealed class TimeDebug : Component
{
    public Label? DateTimeUI, DateTime;
    public TextField? OverwritenHours;
    public Toggle? checkTimer;

    /// <summary>
    /// No time gives second -1, so the first update writes the text.
    /// </summary>
    private (long Second, TimeSpan Offset) shown = (-1, default);

    /// <summary>A column with all its pieces.</summary>
    public static SceneObject Declare()
    {
        var clock = new TimeDebug();
        var column = Kit.Column(16,
            Kit.Text("", TextStyles.Heading.Centered()).At(Place.TopStrip(0, 52)).Part(out Label line),
            Kit.Row(16, Kit.Text("Show the clock", TextStyles.Strong), Kit.Switch(true).Part(out Toggle shows)).At(Place.TopStrip(0, 80)),
            Kit.Row(16,
                Kit.Field("", "Hours", content: TextContent.Integer).At(Place.Center(260, 88)).Part(out TextField hours),
                Kit.Cream("Overwrite hours", clock.OverwriteHours).At(Place.Center(400, 104))).At(Place.TopStrip(0, 104)));
        (clock.DateTimeUI, clock.checkTimer, clock.OverwritenHours) = (line, shows, hours);
        return column.At(Place.TopStrip(0, 0)).With(clock);
    }

    public void OverwriteHours()
    {
        if (OverwritenHours is not { } field) return;
        Log.Info(field.Text);
        // Text that is no whole number leaves the clock alone; a number that GameClock turns down
        // makes the field refuse.
        if (!field.TryWhole(out var hours)) return;
        Log.Info(Numbers.Plain(hours));
        if (!GameClock.TryShift(hours)) field.Refuse();
    }

    public void ShowTimer(bool value) => DateTimeUI?.Object.Active = value;

    protected override void OnEnable()
    {
        // The switch takes its state from the label; without a label it is off.
        checkTimer?.SetSilently(DateTimeUI is { Object.Active: true });
        checkTimer?.Changed = ShowTimer;
        OverwritenHours?.Submitted = _ => OverwriteHours();
    }

    protected override void OnFixedUpdate()
    {
        var (now, offset) = (NTimeManager.CurrentTime, NTimeManager.OverwrittenTime);
        // Ticks are cut to whole seconds, so the texts are rebuilt only when the second or the
        // offset changes.
        if ((now.Ticks / TimeSpan.TicksPerSecond, offset) == shown) return;
        shown = (now.Ticks / TimeSpan.TicksPerSecond, offset);
        var text = string.Create(SaveCulture.Instance, $"{now:yyyy/MM/dd HH:mm:ss} ({(offset.Hours > 0 ? "+" : "")}{offset})");
        DateTimeUI?.Text = text;
        DateTime?.Text = text;
    }
}
