namespace Encore.Game;

/// <summary>A lapse that names its values in a list.</summary>
public abstract class NListLapse : NModifierLapse
{
    public List<int> lapse = [];

    public NModifierLapseMode LapseMode => mode;
    public List<int> Lapse => lapse;

    public void SetLapseMode(NModifierLapseMode newMode) => mode = newMode;

    public void SetLapse(List<int> values) => lapse = values;

    /// <summary>A range without both ends holds nothing.</summary>
    protected bool IsInRange(int value, int total) => lapse.Count >= 2 && CheckIfIsInRange(lapse[0], lapse[1], total, value);

    /// <summary>The allowed values in ascending order; a range that wraps has none.</summary>
    /// <param name="offset">What turns an entry of the list of single values into the value that it stands for.</param>
    protected List<int> GetValues(int offset = 0) => mode switch
    {
        NModifierLapseMode.Multiple => [.. lapse.Select(v => v + offset).Order()],
        _ when lapse.Count >= 2 && lapse[0] <= lapse[1] => [.. Enumerable.Range(lapse[0], lapse[1] - lapse[0] + 1)],
        _ => [],
    };
}
