using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

/// <summary>Shows the counters, which count up and down to a new value.</summary>
public class CurrencyUIController : Component
{
    /// <summary>What the player gains is seen to fly first.</summary>
    private const float FlightTime = 0.55f;
    private const float CountTime = 0.55f;

    public CurrencyController? currencyController;
    public Label? coinsText, cashText, seasonText;

    private Counter? coins, cash, season;

    public Label? CoinsText => coinsText;
    public Label? CashText => cashText;

    protected override void OnEnable()
    {
        currencyController ??= ZTGameManager.CurrencyController;
        currencyController.AddListener(Refresh, this);
        coins = Begin(coinsText, currencyController.Coins);
        cash = Begin(cashText, currencyController.Cash);
        season = Begin(seasonText, currencyController.Seasons);
    }

    protected override void OnDisable() => currencyController!.RemoveListener(Refresh, this);

    private void Refresh()
    {
        Count(coins, currencyController!.Coins);
        Count(cash, currencyController.Cash);
        Count(season, currencyController.Seasons);
    }

    private static Counter? Begin(Label? label, int value)
    {
        if (label is null) return null;
        var counter = new Counter(label);
        counter.Show(value);
        counter.Target = value;
        return counter;
    }

    /// <summary>A change during a count starts from where that count was going.</summary>
    private void Count(Counter? counter, int value)
    {
        if (counter is null) return;
        if (counter.Counting is { IsRunning: true } running)
        {
            if (value == counter.Target) return;
            running.Stop();
            counter.Show(counter.Target);
        }
        if (value == counter.Shown) return;
        counter.Target = value;
        counter.Counting = StartRoutine(Counting(counter, counter.Shown, value));
    }

    private static IEnumerator<Wait> Counting(Counter counter, int before, int after)
    {
        if (after - before >= 2)
        {
            yield return Wait.Seconds(FlightTime);
            counter.Label.Object.PunchScale(0.12f, 0.3f);
        }
        for (var t = Time.Delta; t < CountTime; t += Time.Delta)
        {
            counter.Show(before + (int)((after - (double)before) * (t / CountTime)));
            yield return Wait.NextFrame;
        }
        counter.Show(after);
    }

    private sealed class Counter(Label label)
    {
        public readonly Label Label = label;
        public Routine? Counting;
        public int Shown, Target;

        public void Show(int value)
        {
            Shown = value;
            Label.Text = value.ToString("###,##0", SaveCulture.Instance);
        }
    }
}
