using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What the letters bring, and when the next ones come.
public partial class MailboxController
{
    private const float TwoShardsChance = 0.01f;

    /// <summary>So many hours without letters end a day's run of openings.</summary>
    private const int HoursBetweenRuns = 6;

    /// <summary>Where the sums pop up over the open box, from the middle of the window, in interface units.</summary>
    private static readonly Vector2 CoinsPlace = new(-170, 345), CashPlace = new(230, 345);

    /// <summary>The place of a sum that comes alone.</summary>
    internal static readonly Vector2 OverTheBox = new(0, 345);

    /// <summary>The time that follows the last opening: short after the first ones, then longer with every opening of a day.</summary>
    private TimeSpan ClosedFor => mailboxTimersData.TutorialInSeconds.ElementAtOrDefault(OpenedTotal - 1) is > 0 and var seconds
        ? TimeSpan.FromSeconds(seconds)
        : ClosedAfter(OpenedToday - 1);

    private static FameStatsDefinition Row => ZTGameManager.CurrencyController.AtFame(ZTGameManager.BalanceManager.FameStats);

    public void OpenMailbox() => ZTGameManager.BFDManager.BFD_Mailbox?.Play(OnBFDPayout);

    /// <summary>Nobody watches a video twice, so what it brings is the player's at once, and only shown with the letters.</summary>
    public void WatchAd(PlacementReward placement, bool value)
    {
        if (!value) return;
        var show = TakeLetters();
        ZTGameManager.BFDManager.BFD_Mailbox?.Play(show);
    }

    /// <summary>The reveal has come to the letters.</summary>
    public void OnBFDPayout() => TakeLetters()();

    /// <summary>Adds what the letters bring, and closes the box.</summary>
    /// <returns>Shows what they brought.</returns>
    private Action TakeLetters()
    {
        var (row, purse) = (Row, ZTGameManager.CurrencyController);
        var coins = useAd ? row.MaxMailboxCoins : Chance.Range(row.MinMailboxCoins, row.MaxMailboxCoins);
        var cash = useAd ? row.Shards : Chance.Value <= TwoShardsChance ? 2 : 1;
        purse.Add(CurrencyController.CurrencyType.Coins, coins);
        purse.Add(CurrencyController.CurrencyType.Cash, cash);
        SetNextTimer();
        return () =>
        {
            ShowGain(CurrencyController.CurrencyType.Coins, coins, CoinsPlace);
            if (cash > 0) ShowGain(CurrencyController.CurrencyType.Cash, cash, CashPlace);
        };
    }

    /// <summary>Shows a sum before the reveal, from where it flies to its counter.</summary>
    internal static void ShowGain(CurrencyController.CurrencyType type, int amount, Vector2 place)
    {
        var unit = ScreenSized.WindowUnit;
        var camera = ZTGameManager.CameraController.Position;
        var at = new Vector3(camera.X + place.X * unit, camera.Y + place.Y * unit, 10);
        ZTGameManager.ParticlesManager.PlaceBDF("GiveCurrencyBFD", at, unit / WorldReveal.Unit)
            ?.Get<GiveCurrencyBFD>()?.SetCurrencyReward(amount, type, frontUI: true, speed: 1);
        ZTGameManager.CurrencyController.Fly(type, amount, Camera.Main?.WorldToScreen(at with { Z = 0 }) ?? default, "OverUI");
    }

    /// <summary>Closes the box.</summary>
    public void SetNextTimer()
    {
        if (!useTimer) return;
        var now = NTimeManager.CurrentTime;
        if (OpenedTotal >= mailboxTimersData.TutorialInSeconds.Length)
        {
            // An unset date means long ago.
            if (NextUnlock == DateTime.MinValue || (int)(now - (NextUnlock - ClosedAfter(OpenedToday - 1))).TotalHours >= HoursBetweenRuns) OpenedToday = 0;
            OpenedToday++;
        }
        OpenedTotal++;
        NextUnlock = now + ClosedFor;
        Setup();
    }

    private TimeSpan ClosedAfter(int opening)
    {
        var ladder = mailboxTimersData.DailyInMinutes;
        return TimeSpan.FromMinutes(ladder[Math.Clamp(opening, 0, ladder.Length - 1)]);
    }
}
