using Encore.Engine;
using static Encore.Game.TestScenes.TestPage;

namespace Encore.Game.TestScenes;

/// <summary>Tries the schedule of the game's clock, also across a restart, and the periods of its day.</summary>
public sealed class TimeTest : Component
{
    public const string prefKey = "TIME_MANAGER_TEST";

    private const int Seconds = 5;

    public Label? feedback;

    public void SetScheduleFromPref()
    {
        ValueText.TryRead(Preferences.GetText(prefKey), typeof(DateTime), out var date);
        Zevra.TimeManager?.ScheduleNewTask(OnTimeUp, date as DateTime? ?? DateTime.MinValue);
    }

    public void SetTimer()
    {
        // Kept first: a date that has passed by the game's clock is up at once, and must leave no key behind.
        Preferences.SetText(prefKey, ValueText.Write(Device.LocalNow.AddSeconds(Seconds)));
        Show("Waiting...");
        SetScheduleFromPref();
    }

    public void OnTimeUp()
    {
        // The schedule outlives the scene. The key then stays for the next visit, as it does for the next start.
        if (!this.IsAlive()) return;
        Show("Time Up");
        Preferences.Delete(prefKey);
    }

    public void GetPeriodNameByBlock(int index) => Show(NTimeManager.Config.GetPeriobByBlockIndex(index).ToString());

    public void GetTotalDays() => Show(Numbers.Plain(Zevra.TimeManager!.DayLenght));

    public void GetArrangedInfo()
    {
        foreach (var block in NTimeManager.Config.GetArrangedTimeDay()) Say(block.ownerPeriod.ToString());
    }

    public void GetCurrentBlock()
    {
        var block = NTimeManager.Config.GetCurrentTimePeriod(NTimeManager.CurrentTime);
        Say("Curernt Block : " + Numbers.Plain(block));
        Say("Curren Period Name : " + NTimeManager.Config.GetPeriobByBlockIndex(block));
    }

    protected override void OnStart()
    {
        if (Preferences.Has(prefKey)) SetScheduleFromPref();
    }

    private void Show(string text) => feedback?.Text = text;
}
