using Encore.Engine;

namespace Encore.Game;

/// <summary>Notices when the device's clock was set back, and keeps a mark that support can read.</summary>
public class TimeTravelerController : Component
{
    private static TimeTravelerController? instance;

    public string lastDateGuid = "", markGuid = "";

    private string timeTravelerMark = "";

    /// <summary>"" for a clean record, else "-(n)*" for n set-backs.</summary>
    public static string Mark => instance.OrNone()?.timeTravelerMark is { Length: > 0 } mark ? $"-({mark.Count(c => c == '*')})*" : "";

    protected override void OnCreate()
    {
        if (instance.IsAlive() && instance != this) Object.Remove();
        else instance = this;
    }

    protected override void OnEnable()
    {
        if (instance == this) CompareDates();
    }

    public void CompareDates()
    {
        Log.Info($"{Name} - CompareDates");
        if (lastDateGuid.Length == 0 || markGuid.Length == 0) return;
        timeTravelerMark = SaveManager.GetPersistentVariable(markGuid, timeTravelerMark) ?? "";
        var currentDate = Device.LocalNow;
        var lastDate = SaveManager.GetPersistentVariable(lastDateGuid, currentDate);
        if (lastDate != DateTime.MinValue && lastDate > currentDate)
        {
            timeTravelerMark += "*";
            SaveManager.SetPersistentVariable(markGuid, timeTravelerMark);
        }
        SaveManager.SetPersistentVariable(lastDateGuid, currentDate);
    }
}
