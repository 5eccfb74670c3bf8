/*
 * Decides when to ask for a rating and gives the prompt's buttons their actions. OnStart and
 * OnPause lead to AskWhenFree, whose routine waits for a quiet moment and calls AskForReview; if
 * CanAskForReview agrees, ShowDialog opens the prompt. The hours to wait, the time of the last
 * prompt, the launches, a refusal and the rated version are kept in Preferences. CanAskForReview
 * also writes to them, so it is no mere query. The static flags are shared by the managers of all
 * scenes in a run.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Asks the player to rate the game, now and then. While there is no page to rate on, only the player opens the prompt.</summary>
public partial class RateMeManager : Component
{
    private const string HoursKey = "RateManager_ShowPrompAfter", LastShownKey = "RateManager_PromptLastShown", FirstKey = "RateManager_IsFirstTimeLaunch";
    private const string LaunchesKey = "RateManager_AppUsageCount", DontShowKey = "RateManager_DontShow", RatedKey = "RateManager_VersionLastRated";

    /// <summary>Every scene has a manager of its own; only the first one of a run counts.</summary>
    private static bool isLaunchCounted;

    /// <summary>The check of the start waits for a quiet academy, if need be through other scenes.</summary>
    private static bool isCheckOwed;

    public Settings settings = new();

    /// <summary>Only requests open the prompt, never a start or a return.</summary>
    public bool hasCustomProjectBehaviour;
    public string rateMePopupName = RateUsPopup.PopupName, outAppPopupRoute = OutAppMessage.Path, outAppMessage = "Leave_Text";

    private Routine? waiting;

    public sealed class Settings
    {
        public int ShowFirstPromptAfterHours { get; init; } = 2;
        public int SuccessivePromptAfterHours { get; init; } = 6;
        public int SuccessivePromptAfterLaunches { get; init; } = 5;
    }

    public RateMeUI? RateMeUI { get; private set; }

    public bool HasCustomProjectBehaviour => hasCustomProjectBehaviour;

    private static string Address => ServiceSettings.Current.rateAddress;

    /// <summary>
    /// Skips every check of date, launches, refusal and address. Without an address the rate button
    /// still closes the prompt, and StorePages.Exists then tells the player that there is no page.
    /// </summary>
    public void AskForReviewNow() => ShowDialog();

    public void AskForReview()
    {
        if (Address.Length > 0 && CanAskForReview()) ShowDialog();
    }

    /// <summary>
    /// Heeds a refusal but not the hours or launches. As it does not go through CanAskForReview, it
    /// neither restarts the clock nor lets a new version lift the refusal.
    /// </summary>
    public void AskForNextReview()
    {
        if (Address.Length > 0 && Preferences.GetInt(DontShowKey) != 1) ShowDialog();
    }

    public void OnRateItButtonPress()
    {
        Close();
        if (!StorePages.Exists(Address)) return;
        Preferences.SetText(RatedKey, AppInfo.Version);
        GoToWebsite.Go_to_website(Address);
    }

    public void RateWithWarning() => OutAppMessage.Ask(OnRateItButtonPress, outAppPopupRoute, outAppMessage);

    public void OnRemindMeLaterButtonPress()
    {
        // The hours count from LastShownKey, which stays as it is here.
        Preferences.SetInt(HoursKey, settings.SuccessivePromptAfterHours);
        Close();
    }

    public void DontShowAgainButtonPress()
    {
        Preferences.SetInt(DontShowKey, 1);
        Close();
    }

    internal bool CanAskForReview()
    {
        // A new version may ask again.
        if (Preferences.GetText(RatedKey) is { Length: > 0 } rated && Release(rated) != Release(AppInfo.Version))
        {
            Preferences.SetInt(DontShowKey, 0);
            // Once: a new "don't ask" must hold.
            Preferences.Delete(RatedKey);
        }
        if (Preferences.GetInt(DontShowKey) == 1) return false;

        if (!Preferences.Has(HoursKey)) Preferences.SetInt(HoursKey, settings.ShowFirstPromptAfterHours);
        // Nor does a date count that is still to come: the clock was ahead.
        if (!DateTime.TryParse(Preferences.GetText(LastShownKey), CultureInfo.InvariantCulture, out var last) || last > Device.UtcNow)
        {
            // The first check finds no date to parse, so it only starts the clock, and the hours
            // count from then on.
            RestartClock();
            return false;
        }
        // Whole hours count: after 1 hour 59 minutes the value is 1, which is not yet enough for
        // 2. The first prompt needs only the hours; later ones also need more than 5 launches
        // since the counter went back to 0, so the sixth is the earliest.
        var isDue = (int)(Device.UtcNow - last).TotalHours >= Preferences.GetInt(HoursKey)
            && (Preferences.GetInt(FirstKey) == 1 || Preferences.GetInt(LaunchesKey) > settings.SuccessivePromptAfterLaunches);
        if (!isDue) return false;
        // A positive answer uses up the launches and the hours, so a second call straight
        // afterwards returns false.
        Preferences.SetInt(FirstKey, 0);
        Preferences.SetInt(LaunchesKey, 0);
        RestartClock();
        return true;
    }

    protected override void OnCreate()
    {
        if (isLaunchCounted) return;
        isLaunchCounted = isCheckOwed = true;
        if (Assets.Find<Template>("Popups/" + rateMePopupName) is null) Log.Error("There's no RateMeUI popup in the main canvas.");
        // HoursKey is first written by CanAskForReview, so its absence marks a player who has not
        // got that far. The flag then stays 1 over later launches until a prompt falls due.
        Preferences.SetInt(FirstKey, !Preferences.Has(HoursKey) || Preferences.GetInt(FirstKey) == 1 ? 1 : 0);
        Preferences.SetInt(LaunchesKey, Preferences.GetInt(LaunchesKey) + 1);
    }

    protected override void OnStart()
    {
        if (isCheckOwed) AskWhenFree();
    }

    protected override void OnPause(bool paused)
    {
        if (!paused) AskWhenFree();
    }

    private static void RestartClock()
    {
        Preferences.SetText(LastShownKey, Device.UtcNow.ToString(CultureInfo.InvariantCulture));
        Preferences.Flush();
    }

    /// <summary>
    /// "1.4.2" and "1.4.3" both give "1.4", so a refusal outlasts that update, while "1.5.0" lifts
    /// it. A version with fewer than two dots gives an empty text.
    /// </summary>
    private static string Release(string version) => MajorAndMinor().Match(version).Groups[1].Value;

    private void AskWhenFree()
    {
        // A return to the game during the wait must not start a second routine, which would ask
        // again.
        if (!hasCustomProjectBehaviour && Address.Length > 0 && waiting is not { IsRunning: true }) waiting = StartRoutine(WaitAndAsk());
    }

    private IEnumerator<Wait> WaitAndAsk()
    {
        do yield return Wait.RealSeconds(1);
        while (ZTGameManager.Instance?.mainHudController is not { IsFree: true } || !ZTTutorialController.Finished);
        // Cleared only after the wait, so that if the scene goes before, the next scene's manager
        // still finds the check owed.
        isCheckOwed = false;
        AskForReview();
    }

    private void ShowDialog()
    {
        // A prompt that is already on top is not pushed again. With no popup open, Top is null,
        // which also passes as "not RateMeUI".
        if (Zevra.PopUp is not { Top: not Game.RateMeUI } popups || popups.GetPopup<RateMeUI>(rateMePopupName) is not { } prompt) return;
        RateMeUI = prompt;
        // The actions are set before each push, because ClearListenersFix takes them away when the
        // prompt is disabled. They are assigned and not added, so one tap cannot rate twice.
        // Minors get the warning first, but only if there is an address to leave for.
        Action rate = CCPA.isMinor() && Address.Length > 0 ? RateWithWarning : OnRateItButtonPress;
        prompt.RateItButton.Clicked = rate;
        prompt.LeaveFeedback?.Clicked = rate;
        prompt.RemindMeLaterButton.Clicked = OnRemindMeLaterButtonPress;
        prompt.DontShowAgainButton.Clicked = DontShowAgainButtonPress;
        prompt.SetOnAccept(Close);
        prompt.SetonClose(Close);
        popups.PushNavigationItem(prompt);
    }

    private void Close()
    {
        // Another popup may lie above the prompt by now, and that one must not be popped in its
        // place.
        if (Zevra.PopUp is { } popups && popups.Top == RateMeUI) popups.PopNavigationItem();
    }

    [GeneratedRegex(@"(?:(\d*\.\d*)\.)")]
    private static partial Regex MajorAndMinor();
}
