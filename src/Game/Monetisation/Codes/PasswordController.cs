using System.Numerics;
using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Guards the button of a code field, pays each code once, and shows how an attempt has ended.</summary>
public partial class PasswordController : PasswordsControllerBase
{
    private const string UsedKey = "CodesUsed";
    private const float PressPause = 0.5f, BusySeconds = 2;

    private static double waitToClick = -1;
    private static PasswordController? shown;

    public bool isCheatBeingProcessed;

    /// <summary>What was typed at the last attempt. The answer may have taken its place in the field.</summary>
    public string Attempt { get; private set; } = "";

    private Routine? timeout;

    /// <summary>Hears each outcome, with the reply if there was one.</summary>
    public Action<CodeOutcome, RewardResponse?>? Answered { get; set; }

    /// <summary>Where gains fly from: the field, or the middle of the window once it is gone.</summary>
    protected Vector2 Source => this.IsAlive() && HasObject ? ScreenPoints.MiddleOf(inputField.Object) : Device.ScreenSize / 2;

    private static string WrongCode => Localization.Get("Codes_WrongInField");

    public static bool IsValidEmail(string email) => Email().IsMatch(email);

    public void SendReward()
    {
        if (Time.RealNow - waitToClick < PressPause) return;
        waitToClick = Time.RealNow;
        if (isCheatBeingProcessed) return;
        isCheatBeingProcessed = true;
        timeout?.Stop();
        timeout = StartRoutine(TimeoutCheat());

        Attempt = inputText.Trim();
        var (code, parameter) = Split(Attempt);
        if (IsCheat(code)) CheckLocalCheats(code, parameter);
        else OnButtonClick();
    }

    public override void OnRewardSuccess(RewardResponse reward) =>
        Show(LastOutcome == CodeOutcome.Granted ? OutsideText.Line(reward.reply) : "u.u", reward);

    /// <summary>A code that no server could judge stays in the field, for another try.</summary>
    public override void OnRewardFail(RewardResponse? reward) => Show(LastOutcome == CodeOutcome.Wrong ? WrongCode : inputText, null);

    public override void OnRewardFailed(string data) => Show(WrongCode, null);

    public virtual void CheckExistingRewardBundlesAndDo(RewardResponse reward)
    {
        foreach (var bundle in reward.bundles ?? [])
        {
            switch (bundle.reward_type.ToUpperInvariant())
            {
                case "GEMS": GiveGems(bundle); break;
                case "COINS": GiveCoins(bundle); break;
                case "AGEGATE": CCPA.SetAge(Math.Clamp(bundle.quantity, 1, 65)); break;
            }
        }
    }

    public virtual void CheckLocalCheats(string code, string? parameter)
    {
        Log.Info("CheckLocalCheats");
        QXAnalyticsAdapter.SendEvent("Cheater", new() { ["Code"] = code });
        var words = ServiceSettings.Current.codeWords;
        if (code == words.grantEverything) GimmeAllCheat();
        if (code == words.pointers || code == words.crossPointers) PointerInput.SetActive(!PointerInput.IsShown, OnlyPointers: code != words.crossPointers);
        if (words.video.Length > 0 && code.Contains(words.video, StringComparison.Ordinal)) Zevra.Ads?.ShowVideoAd(null, "");
    }

    public virtual void GimmeAllCheat() { }

    public virtual void GiveGems(RewardResponseData bundle) { }

    public virtual void GiveCoins(RewardResponseData bundle) { }

    public virtual void DoSpecialReward(int quantity) { }

    /// <summary>Pays the reply to a code, once, however many fields are open and also if none is any more.</summary>
    internal static CodeOutcome Settle(RewardResponse reward, string code)
    {
        if (reward.game != ZevraFramework.KeysFile.ProjectName) return CodeOutcome.OtherGame;
        var used = Preferences.GetText(UsedKey);
        if (("," + used).Contains($",{code},", StringComparison.Ordinal)) return CodeOutcome.AlreadyUsed;
        // Between two saves there is no purse to pay into: the code stays good.
        if (ZTGameManager.Instance is null) return CodeOutcome.Unreachable;

        Preferences.SetText(UsedKey, $"{used}{code},");
        (shown.OrNone() ?? new ZTPasswordController { acceptButton = new(), inputField = new() }).CheckExistingRewardBundlesAndDo(reward);
        Preferences.Flush();
        return CodeOutcome.Granted;
    }

    protected override void OnCreate()
    {
        acceptButton.Clicked = SendReward;
        inputField.Submitted = _ => acceptButton.OnSubmit();
    }

    protected override void OnEnable()
    {
        shown = this;
        OnSuccessCheat += OnRewardSuccess;
        OnFailCheat += OnRewardFail;
    }

    protected override void OnDisable()
    {
        isCheatBeingProcessed = false;
        OnSuccessCheat -= OnRewardSuccess;
        OnFailCheat -= OnRewardFail;
    }

    private IEnumerator<Wait> TimeoutCheat()
    {
        yield return Wait.RealSeconds(BusySeconds);
        isCheatBeingProcessed = false;
    }

    private void Show(string text, RewardResponse? reward)
    {
        inputText = text;
        isCheatBeingProcessed = false;
        Answered?.Invoke(LastOutcome, reward);
    }

    [GeneratedRegex("""^(?!\.)("([^"\r\\]|\\["\r\\])*"|([-a-z0-9!#$%&'*+/=?^_`{|}~]|(?<!\.)\.)*)(?<!\.)@[a-z0-9][\w.-]*[a-z0-9]\.[a-z][a-z.]*[a-z]\z""", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant)]
    private static partial Regex Email();
}
