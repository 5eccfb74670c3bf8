namespace Encore.Game;

/// <summary>
/// A window of time made of lapses. Of the lapses of one kind any may hold, of all kinds that there are each must: Saturdays
/// and Sundays from ten to twelve. Without lapses it is always open.
/// </summary>
public class NTimeModifier
{
    public List<NewGenericTimeInfo> lapses = [];

    // The window is known to be open until the one, or shut until the other: shops ask for every price again and again.
    private DateTime finishDate, retryDate;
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
        if (date <= (dateInRange ? finishDate : retryDate)) return dateInRange;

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

        var now = NTimeManager.CurrentTime;
        var hour = now.Date.AddHours(now.Hour);
        finishDate = dateInRange ? EndOf(kinds, now, hour) : default;
        retryDate = dateInRange ? default : hour.AddHours(1);
        return dateInRange;
    }

    /// <summary>How long it stays open for sure.</summary>
    public TimeSpan TicksToConclude(DateTime date) => finishDate > date ? finishDate - date : TimeSpan.Zero;

    public void AddLapse(NewGenericTimeInfo lapse) => lapses.Add(lapse);

    public void AddHours(int from, int to) => AddLapse(new(Modifier.hour, from, to));

    public void AddDays(int from, int to) => AddLapse(new(Modifier.day, from, to));

    public void AddDates(int from, int to) => AddLapse(new(Modifier.date, from, to));

    public void AddYears(int from, int to) => AddLapse(new(Modifier.year, from, to));

    public void ChangeLapse(int index, NewGenericTimeInfo lapse) => lapses[index] = lapse;

    public void RemoveLapse(int index) => lapses.RemoveAt(index);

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

    /// <summary>The last second for which the lapses answer; the earliest date if they cannot tell.</summary>
    private static DateTime EndOf(ReadOnlySpan<timeDescription> kinds, DateTime now, DateTime hour)
    {
        var (hours, days, dates, years) = (
            kinds[(int)Modifier.hour].timeEndDistance, kinds[(int)Modifier.day].timeEndDistance,
            kinds[(int)Modifier.date].timeEndDistance, kinds[(int)Modifier.year].timeEndDistance);
        var next = hours != -1 ? hour.AddHours(hours + 1)
            : days != -1 || dates != -1 ? now.Date.AddDays((days == -1 ? dates : dates == -1 ? days : Math.Min(days, dates)) + 1)
            : years != -1 ? new DateTime(now.Year + years + 1, 1, 1)
            : default;
        return next == default ? next : next.AddSeconds(-1);
    }
}
