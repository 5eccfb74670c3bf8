/*
 * Lets a caller ask for a date or a time with a row of dials. PickDate and PickTime make the
 * dials, Ask opens the popup and puts them in its row, and OK passes on the chosen numbers once
 * all dials confirm. A dial keeps its last valid number in Value while its field may hold
 * unfinished text; typing goes through Read, the round buttons through Step.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Asks for a day or a time of day, over whatever is open. Whoever closes it has chosen nothing.</summary>
public sealed class Pickers : ModalWithClosePopup
{
    public const string PopupName = "Picker_Popup";

    public required SceneObject row;

    /// <summary>The day that is picked has no time.</summary>
    public static void PickDate(DateTime preset, Action<DateTime> picked)
    {
        var year = new Dial("Year", preset.Year, 1, static () => 9999);
        var month = new Dial("Month", preset.Month, 1, static () => 12);
        // The limit is worked out at each use, as it depends on the other two dials: 29 for
        // February 2024, 28 for February 2023.
        var day = new Dial("Day", preset.Day, 1, () => DateTime.DaysInMonth(year.Value, month.Value));
        // Stepping from 31 January to February pulls the day to 28 or 29. Typing a month does not
        // call Turned; a day that no longer fits is then refused at OK.
        year.Turned = month.Turned = day.KeepInRange;
        Ask("Date", [year, month, day], () => picked(new DateTime(year.Value, month.Value, day.Value)));
    }

    public static void PickTime(int hour, int minute, Action<int, int> picked)
    {
        var (hours, minutes) = (new Dial("Hour", hour, 0, static () => 23), new Dial("Minute", minute, 0, static () => 59));
        Ask("Time", [hours, minutes], () => picked(hours.Value, minutes.Value));
    }

    internal static SceneObject Declare()
    {
        var row = Kit.Row(32).At(Place.TopStrip(0, 380));
        var card = Kit.ColumnCard(" ", 900, 24, Kit.Close().Part(out Button close), row, Kit.Mint("OK").At(Place.Center(360, 112)).Part(out Button accept));
        return PopupFrame.Declare(PopupName, new Pickers { row = row, _title = card.Find("Ribbon/Title")!.Get<Label>(), _closeButton = close, _acceptButton = accept }, card);
    }

    /// <summary>
    /// Without a popup system nothing opens and accepted is not called.
    /// </summary>
    private static void Ask(string title, Dial[] dials, Action accepted) => Zevra.PopUp?.PresentPopup<Pickers>(PopupName, picker =>
    {
        picker.title!.Text = title;
        foreach (var dial in dials) picker.row.Children.Add(dial.Declare());
        picker.SetOnAccept(() =>
        {
            // Stops at the first dial that is invalid, whose field refuses; the popup stays open.
            if (!Array.TrueForAll(dials, static dial => dial.Confirm())) return;
            // Closed before the callback, so that a popup opened there is not the one that is
            // popped.
            picker.controller!.PopPresentedNavigationItem();
            accepted();
        });
    });

    /// <summary>A number that is typed or stepped; it goes round at its ends.</summary>
    private sealed class Dial(string title, int value, int lowest, Func<int> highest)
    {
        private TextField? input;

        public Action? Turned { get; set; }

        /// <summary>The last valid one.</summary>
        public int Value { get; private set; } = value;

        public SceneObject Declare()
        {
            var number = Kit.Field(Numbers.Plain(Value), limit: 4, changed: _ => Read(), content: TextContent.Digits).At(Place.Center(200, 88));
            input = number.Get<TextField>();
            return Kit.Column(8,
                Kit.Text(title, TextStyles.Strong.Centered()).At(Place.Center(220, 44)),
                Kit.Round("plus", () => Step(1)).Named("More"),
                number,
                Kit.Round("minus", () => Step(-1)).Named("Less")).Named(title);
        }

        public bool Confirm()
        {
            if (Read()) return true;
            input!.Refuse();
            return false;
        }

        public void KeepInRange()
        {
            if (Value > highest()) Show(highest());
        }

        private bool Read()
        {
            // Value changes only on a whole number within the range.
            if (!Numbers.TryWhole(input!.Text, out var typed) || typed < lowest || typed > highest()) return false;
            Value = typed;
            return true;
        }

        private void Step(int by)
        {
            // Counts from Value, so unfinished text is overwritten. Hour 23 steps up to 0, and 0
            // steps down to 23.
            Show(Value + by > highest() ? lowest : Value + by < lowest ? highest() : Value + by);
            Turned?.Invoke();
        }

        /// <summary>
        /// Value is set before the text, so a handler that reads the field finds the two in
        /// agreement.
        /// </summary>
        private void Show(int number) => input!.Text = Numbers.Plain(Value = number);
    }
}
