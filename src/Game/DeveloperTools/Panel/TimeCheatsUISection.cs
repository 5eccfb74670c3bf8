/*
 * Lets a developer shift the time that the game reads from NTimeManager, and shows it beside the
 * unshifted RirazoDevi.Now. Declare builds the widgets and hands them to the component, and
 * OnCreate then wires the buttons to their handlers. The number fields are read when Overwrite is
 * pressed, while OnUpdate polls both clocks, so a shift shows up in the labels wherever it came
 * from. OnStart sets the offset back to zero, so the page begins unshifted.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Moves the game's clock for this run, and loads the game anew.</summary>
public class TimeCheatsUISection : CheatsUISection
{
    public required Label currentTimeText, overwrittenTimeText;
    public required TextField daysInputField, hoursInputField;
    public required Button overwriteTimeButton, resetTimeButton, reloadSceneButton;

    /// <summary>
    /// Both clocks in whole minutes, as last written to the labels. It starts at -1, which no clock
    /// time gives, so the first OnUpdate fills in the texts.
    /// </summary>
    private (long Current, long Overwritten) shownMinutes = (-1, -1);

    public virtual void OnOverwriteHoursButtonClick()
    {
        if (!TryRead(daysInputField, out var days) || !TryRead(hoursInputField, out var hours)) return;
        // The L makes the product a long: 100,000,000 days are 2,400,000,000 hours, which an int
        // cannot hold. 2 days and 5 hours give 53. A false result means that the shift was not
        // made, and both fields are marked because it is their sum that was refused.
        if (GameClock.TryShift(days * 24L + hours))
        {
            NotifyResult("Time Overwritten");
            return;
        }
        daysInputField.Refuse();
        hoursInputField.Refuse();
        Toast.Show("warning", "With that offset the clock would leave the calendar.");
    }

    public virtual void OnResetTimeButtonClick()
    {
        NTimeManager.OverwriteCurrentTime(TimeSpan.Zero);
        NotifyResult("Time Reset");
    }

    public virtual void OnReloadSceneButtonClick()
    {
        if (SaveReplacement.Reload()) NotifyResult("Scene Reloaded");
    }

    internal static SceneObject Declare()
    {
        var column = Kit.Column(20,
            Kit.Plate(
                Kit.Icon("clock", 96).At(Place.Left(36, 96, 96)),
                Kit.Text("", TextStyles.Heading).At(Place.TopStrip(24, 52, 160, 24)).Part(out Label current),
                Kit.Text("", TextStyles.Heading with { Color = Palette.DeepPink }).At(Place.TopStrip(80, 52, 160, 24)).Part(out Label overwritten)).At(Place.TopStrip(0, 164)),
            Kit.Row(20,
                Kit.Text("Days", TextStyles.Strong), Kit.Field("", "0", content: TextContent.Integer).At(Place.Center(260, 88)).Part(out TextField days),
                Kit.Text("Hours", TextStyles.Strong), Kit.Field("", "0", content: TextContent.Integer).At(Place.Center(260, 88)).Part(out TextField hours)).At(Place.TopStrip(0, 88)),
            Kit.Row(20,
                Kit.Mint("Overwrite").At(Place.Fill()).Part(out Button overwrite),
                Kit.Cream("Reset").At(Place.Fill()).Part(out Button reset)).At(Place.TopStrip(0, 112)),
            Kit.Cream("Reload the game", icon: "rotate").At(Place.TopStrip(0, 112)).Part(out Button reload),
            Kit.Paragraph("After a reload every manager has read the save and the clock anew. The offset lasts for this run, or until you open this page in another scene.", TextStyles.Quiet.Centered()));
        return new SceneObject("Time").With(column.At(Place.Top(16, 860, 660))).With(new TimeCheatsUISection
        {
            name = "Time",
            currentTimeText = current,
            overwrittenTimeText = overwritten,
            daysInputField = days,
            hoursInputField = hours,
            overwriteTimeButton = overwrite,
            resetTimeButton = reset,
            reloadSceneButton = reload,
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        overwriteTimeButton.Clicked = OnOverwriteHoursButtonClick;
        resetTimeButton.Clicked = OnResetTimeButtonClick;
        reloadSceneButton.Clicked = OnReloadSceneButtonClick;
    }

    protected override void OnStart() => NTimeManager.OverwriteCurrentTime(TimeSpan.Zero);

    protected override void OnUpdate()
    {
        var (current, overwritten) = (RirazoDevi.Now, NTimeManager.CurrentTime);
        var minutes = (current.Ticks / TimeSpan.TicksPerMinute, overwritten.Ticks / TimeSpan.TicksPerMinute);
        // The labels show no seconds, so within the same minute there is nothing to write and no
        // string is built.
        if (minutes == shownMinutes) return;
        shownMinutes = minutes;
        currentTimeText.Text = string.Create(SaveCulture.Instance, $"Current: {current:dd/MM/yyyy hh:mm tt}");
        overwrittenTimeText.Text = string.Create(SaveCulture.Instance, $"Overwritten: {overwritten:dd/MM/yyyy hh:mm tt}");
    }

    /// <summary>An empty field counts as 0.</summary>
    private static bool TryRead(TextField field, out int number)
    {
        // Set first, because an empty text ends the condition below before TryWhole can assign the
        // number.
        number = 0;
        return field.Text.Length == 0 || field.TryWhole(out number);
    }
}
