/*
 * Shows one saved variable and turns input into a pending edit, without writing to the save.
 * Initialize must run each time the row gets a variable: it picks one of three editors by type and
 * fills it with the pending text or the saved value. Changes by hand, by picker or by paste end in
 * Stage, which marks the row and passes the text to PendingEdits. Clearing the check box goes the
 * other way, through Unselect, and brings the saved value back.
 */
using Encore.Engine;
using static Encore.Game.PersistentTypeData;

namespace Encore.Game;

/// <summary>The row of one variable, with the editor that fits its type. The list uses it again for another variable.</summary>
public sealed class VariableUIElement : Component
{
    private const int LongestValue = 24;

    public required Button row, dateButton, timeButton, copy, paste, copyDefault;
    public required Label title, description, NoBoolDefValue, DateDefValue;
    public required SceneObject NoBool, Date, Bool, Defaults, Panel;
    public required TextField NoBoolValue, seconds, milliseconds;
    public required Toggle BoolValue, BoolDefValue, selected;

    /// <summary>
    /// Shared by the rows, so that opening one panel closes the one opened before. That row may be
    /// gone by then, hence OrNone.
    /// </summary>
    private static VariableUIElement? LastPressed;

    private string originalValue = "", defaultValue = "";
    private TypeData varType;
    private Guid idVariable;

    /// <summary>What the two buttons of a date show.</summary>
    private DateTime picked;

    private Label dateText => dateButton.Label!;

    private Label timeText => timeButton.Label!;

    // The year and the milliseconds keep their zeros: "1-1-1" would read as 2001, and ".7" as 700 milliseconds.
    private string DateValue => $"{Numbers.Plain(picked.Year).PadLeft(4, '0')}-{Numbers.Plain(picked.Month)}-{Numbers.Plain(picked.Day)} " +
        $"{timeText.Text}:{seconds.Text.PadLeft(1, '0')}.{milliseconds.Text.PadLeft(3, '0')}";

    /// <summary>A variable whose text is broken gets no row.</summary>
    public static bool CanShow(VariableBase variable) => ValueText.TryRead(variable.Value, variable.DataType ?? typeof(string), out _);

    /// <param name="variable">What to edit.</param>
    /// <param name="collectionName">Whether the title names its collection.</param>
    /// <param name="newValue">Its pending edit, if any.</param>
    public void Initialize(VariableBase variable, bool collectionName, string? newValue)
    {
        (varType, originalValue, defaultValue, idVariable) = (variable.IdType, variable.Value, variable.DefaultValue, variable.IdVariable);
        var current = varType == TypeData.DateTime ? "" : $" ({OutsideText.Plain(originalValue, LongestValue)})";
        title.Text = TextTags.Escape(collectionName ? variable.FullPath : variable.NameVariable) + current;
        description.Text = OutsideText.Plain(variable.Description);

        // The type makes one editor active and the other two not. Fill, Copy, Paste and Press then
        // ask these flags instead of the type, so they must be set before Fill is called.
        BoolDefValue.Object.Active = Bool.Active = varType == TypeData.Bool;
        DateDefValue.Object.Active = Date.Active = varType == TypeData.DateTime;
        copyDefault.Object.Active = NoBoolDefValue.Object.Active = NoBool.Active = !Bool.Active && !Date.Active;
        BoolDefValue.SetSilently(IsTrue(defaultValue));
        DateDefValue.Text = NoBoolDefValue.Text = defaultValue.Length == 0 ? "empty" : OutsideText.Plain(Displayed(defaultValue), 30);
        // Set before Fill, because the row may still hold the content rule of the variable it
        // showed last.
        NoBoolValue.Content = varType switch
        {
            TypeData.Int => TextContent.Integer,
            TypeData.Float or TypeData.Double => TextContent.Decimal,
            _ => TextContent.Any,
        };
        // An edit is shown as it was typed, so that a refused one can be mended.
        Fill(newValue ?? Displayed(originalValue));
        MarkPending(newValue is not null);
        ShowPanel(false);
    }

    protected override void OnCreate()
    {
        row.Clicked = Press;
        // The box can be pressed only while an edit is pending, so a press always means clearing
        // it and the new state need not be looked at.
        selected.Changed = _ => Unselect();
        NoBoolValue.Changed = Stage;
        BoolValue.Changed = on => Stage(ValueText.Write(on));
        seconds.Changed = milliseconds.Changed = _ => Stage(DateValue);
        // Keeps the hour and minute already picked, since the picker is used for its day alone.
        dateButton.Clicked = () => Pickers.PickDate(picked, day => Pick(day.Date + picked.TimeOfDay));
        // The zero seconds lose nothing, because DateValue takes seconds and milliseconds from
        // their fields. With 7 and 250 there, picking 9:05 on 5 March 2024 stages "2024-3-5
        // 9:5:7.250".
        timeButton.Clicked = () => Pickers.PickTime(picked.Hour, picked.Minute, (hour, minute) => Pick(picked.Date + new TimeSpan(hour, minute, 0)));
        copy.Clicked = () => Copy(Date.Active ? DateValue : NoBoolValue.Text);
        copyDefault.Clicked = () => Copy(Displayed(defaultValue));
        paste.Clicked = Paste;
    }

    private static bool IsTrue(string text) => bool.TryParse(text, out var flag) && flag;

    private static DateTime? ReadDate(string text) => ValueText.TryRead(text, typeof(DateTime), out var date) ? (DateTime?)date : null;

    /// <summary>Numbers are shown as the game reads them.</summary>
    private string Displayed(string text) =>
        varType is TypeData.Int or TypeData.Float or TypeData.Double && ValueText.TryRead(text, GetTypeFromEnum(varType)!, out var number)
            ? Convert.ToString(number, SaveCulture.Instance)!
            : text;

    private void Fill(string text)
    {
        // Set silently, so that filling the row does not stage an edit. A text that is no truth
        // value shows as off.
        if (Bool.Active) BoolValue.SetSilently(IsTrue(text));
        else if (NoBool.Active) NoBoolValue.Text = text;
        else
        {
            // Falls back from the given text to the saved value, and then to the first day of year
            // 1, so the pickers have a date to start from.
            var date = ReadDate(text) ?? ReadDate(originalValue) ?? default;
            ShowPicked(date);
            (seconds.Text, milliseconds.Text) = (Numbers.Plain(date.Second), Numbers.Plain(date.Millisecond));
        }
    }

    private void ShowPicked(DateTime date)
    {
        picked = date;
        dateText.Text = $"{Numbers.Plain(date.Year)}-{Numbers.Plain(date.Month)}-{Numbers.Plain(date.Day)}";
        timeText.Text = $"{Numbers.Plain(date.Hour)}:{Numbers.Plain(date.Minute)}";
    }

    /// <summary>
    /// The date is shown first because DateValue is put together from picked and the time button's
    /// text.
    /// </summary>
    private void Pick(DateTime date)
    {
        ShowPicked(date);
        Stage(DateValue);
    }

    private void Stage(string text)
    {
        MarkPending(true);
        PendingEdits.Stage(idVariable, text);
    }

    private void Unselect()
    {
        MarkPending(false);
        PendingEdits.Drop(idVariable);
        Fill(Displayed(originalValue));
    }

    private void MarkPending(bool isPending)
    {
        // Silent because Changed runs Unselect, which would drop the edit that is being marked.
        selected.SetSilently(isPending);
        selected.Interactable = isPending;
        row.Look = isPending ? Looks.RowSelected : Looks.Row;
    }

    private void Press()
    {
        // Read before the next line, which may close this very row: asked afterwards, a second
        // press would open the panel again instead of closing it. A row with a switch has no
        // panel, so pressing it just closes another's.
        var opens = !Panel.Active && !Bool.Active;
        LastPressed.OrNone()?.ShowPanel(false);
        ShowPanel(opens);
        LastPressed = opens ? this : null;
    }

    private void ShowPanel(bool shows) => (Panel.Active, Defaults.Active) = (shows, !shows);

    private static void Copy(string text)
    {
        Device.Clipboard = text;
        Toast.Show("copy", "Copied to clipboard");
    }

    private void Paste()
    {
        var text = Device.Clipboard;
        // Only a date is checked here, since its buttons cannot show a broken text. Another text
        // is staged as it is and judged by TrySave.
        if (Date.Active && ReadDate(text) is null)
        {
            paste.Refuse();
            return;
        }
        Fill(text);
        // Stages what the editor holds after filling, not the clipboard's text, so that the
        // pending edit agrees with what is shown.
        Stage(Date.Active ? DateValue : NoBoolValue.Text);
    }
}
