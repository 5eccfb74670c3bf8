using Encore.Engine;

namespace Encore.Game;

/// <summary>A label of money, which counts up and down to a new amount. It keeps the number: its text is never read back.</summary>
internal sealed class CountingLabel
{
    /// <summary>What the player gains is seen to fly first.</summary>
    private const float FlightTime = 0.55f;
    private const float CountTime = 0.55f;

    /// <summary>Numbers on the way; the eye follows no more.</summary>
    private const int Steps = 16;

    private readonly Component owner;
    private readonly Label label;
    private readonly Func<double, string> write;
    private Routine? counting;
    private double shown, target;

    /// <param name="owner">Runs the count.</param>
    public CountingLabel(Component owner, Label label, double amount, Func<double, string> write)
    {
        this.owner = owner;
        this.label = label;
        this.write = write;
        target = shown = amount;
        label.Counts = true;
        Write();
    }

    /// <summary>Call it when numbers are written in another way.</summary>
    public void Write() => label.Text = write(shown);

    /// <summary>A change during a count starts from where that count was going.</summary>
    public void CountTo(double amount)
    {
        if (amount == target) return;
        counting?.Stop();
        Show(target);
        target = amount;
        counting = owner.StartRoutine(Counting(shown, amount));
    }

    private IEnumerator<Wait> Counting(double before, double after)
    {
        if (after - before >= 2)
        {
            yield return Wait.Seconds(FlightTime);
            label.Object.PunchScale(0.12f, 0.3f);
        }
        for (var t = Time.Delta; t < CountTime; t += Time.Delta)
        {
            Show(before + Math.Truncate((after - before) * Math.Ceiling(t / CountTime * Steps) / Steps));
            yield return Wait.NextFrame;
        }
        Show(after);
    }

    private void Show(double amount)
    {
        if (amount == shown) return;
        shown = amount;
        Write();
    }
}
