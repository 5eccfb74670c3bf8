namespace Encore.Game;

/// <summary>
/// A window of time made of lapses. Of the lapses of one kind any may hold, of all kinds that there are each must: Saturdays
/// and Sundays from ten to twelve. Without lapses it is always open.
/// </summary>
public class NTimeModifier
{
    public List<NewGenericTimeInfo> lapses = [];

    // From the first date on the window is known to be open until the second, or shut before the third: shops ask for every
    // price again and again.
    private DateTime knownSince, finishDate, retryDate;
    private bool dateInRange;

    /// <summary>How the lapses of one kind stand, and for how many hours, days or years on.</summary>
    private struct timeDescription()
    {
        public lapseState state = lapseState.notExist;
        public int timeEndDistance = -1;
    }

    private enum lapseState
    {
        excluded = -1,
        notExist = 0,
        included = 1,
    }

    public bool Evaluate(DateTime date)
    {
        if (date >= knownSince && (dateInRange ? date <= finishDate : date < retryDate)) return dateInRange;

        var kinds = (Span<timeDescription>)[new(), new(), new(), new()];
        foreach (var lapse in lapses)
        {
            if (lapse.lapseType == Modifier.none) continue;
            ref var kind = ref kinds[(int)lapse.lapseType];
            if (lapse.Evaluate(date, out var distance))
            {
                kind.timeEndDistance = Math.Max(kind.timeEndDistance, distance);
                kind.state = lapseState.included;
            }
            else if (kind.state != lapseState.included)
            {
                kind.state = lapseState.excluded;
            }
        }
        dateInRange = true;
        foreach (var kind in kinds) dateInRange &= kind.state != lapseState.excluded;

        var hour = knownSince = date.Date.AddHours(date.Hour);
        finishDate = dateInRange ? EndOf(kinds, hour) : default;
        retryDate = dateInRange ? default : hour.AddHours(1);
        return dateInRange;
    }

    /// <summary>How long it stays open for sure.</summary>
    public TimeSpan TicksToConclude(DateTime date) => finishDate > date ? finishDate - date : TimeSpan.Zero;

    public void AddLapse(NewGenericTimeInfo lapse) => Edit().Add(lapse);

    public void AddHours(int from, int to) => AddLapse(new(Modifier.hour, from, to));

    public void AddDays(int from, int to) => AddLapse(new(Modifier.day, from, to));

    public void AddDates(int from, int to) => AddLapse(new(Modifier.date, from, to));

    public void AddYears(int from, int to) => AddLapse(new(Modifier.year, from, to));

    public void ChangeLapse(int index, NewGenericTimeInfo lapse) => Edit()[index] = lapse;

    public void RemoveLapse(int index) => Edit().RemoveAt(index);

    public bool ChangeHours(int index, int from, int to) => TryChange(index, new(Modifier.hour, from, to));

    public bool ChangeDays(int index, int from, int to) => TryChange(index, new(Modifier.day, from, to));

    public bool ChangeDates(int index, int from, int to) => TryChange(index, new(Modifier.date, from, to));

    public bool ChangeYear(int index, int from, int to) => TryChange(index, new(Modifier.year, from, to));

    private bool TryChange(int index, NewGenericTimeInfo lapse)
    {
        if (index >= lapses.Count) return false;
        ChangeLapse(index, lapse);
        return true;
    }

    private List<NewGenericTimeInfo> Edit()
    {
        (finishDate, retryDate, dateInRange) = (default, default, false);
        return lapses;
    }

    /// <summary>The last second before the first kind ends; the earliest date if none can tell.</summary>
    private static DateTime EndOf(ReadOnlySpan<timeDescription> kinds, DateTime hour)
    {
        var next = DateTime.MaxValue;
        for (var i = 0; i < kinds.Length; i++)
        {
            if (kinds[i].timeEndDistance is not (>= 0 and var distance)) continue;
            var end = (Modifier)i switch
            {
                Modifier.hour => hour.AddHours(distance + 1),
                Modifier.day => hour.Date.AddDays(distance + 1),
                Modifier.date => AfterDates(hour.Date, distance),
                _ => new DateTime(hour.Year + distance + 1, 1, 1),
            };
            if (end < next) next = end;
        }
        return next == DateTime.MaxValue ? default : next.AddSeconds(-1);
    }

    /// <summary>The first day that lies more than some dates ahead. Dates count a February 29 in every year.</summary>
    private static DateTime AfterDates(DateTime day, int dates)
    {
        while (dates >= 0)
        {
            day = day.AddDays(1);
            dates -= day is { Month: 3, Day: 1 } && !DateTime.IsLeapYear(day.Year) ? 2 : 1;
        }
        return day;
    }
}
