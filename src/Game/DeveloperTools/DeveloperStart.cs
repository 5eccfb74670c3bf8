using Encore.Engine;

namespace Encore.Game;

/// <summary>In a run with the developer's switch, walks the way in by itself: enrols, reads the letter, verifies, and shows the button.</summary>
public sealed class DeveloperStart : LastingSingleton<DeveloperStart>
{
    /// <summary>Scripts wait for this line of the log.</summary>
    public const string Ready = "The developer tools are ready.";

    private const float TokenPatience = 3;

    public bool IsReady { get; private set; }

    protected override void OnStart() => StartRoutine(Walk());

    private IEnumerator<Wait> Walk()
    {
        if (ServiceSettings.Current.cheatsServer.Trim().Length > 0)
        {
            Toast.Show("warning", "--developer enrols nobody while a cheats server is set. Use the gift code ñEnrolDevice.", Toast.Long);
            yield break;
        }
        yield return Wait.Until(static () => CCPA.IsAgeKnown);
        if (CheatsManager.IsEnrolled && CheatsServer.IsVerified(Storage.User, Device.Id))
        {
            Arrive();
            yield break;
        }
        // A minor's device never gets a token, and does without.
        var until = Time.RealNow + TokenPatience;
        yield return Wait.Until(() => FirebaseManager.tokenCM is not null || CCPA.isMinor() || Time.RealNow > until);
        CheatsManager.SubscribeMe("developer@" + ServiceSettings.Current.developersMailDomain, disableTokenCheck: true,
            () => CheatsManager.VerifyMe(CheatsServer.KeyInLetter(Storage.User), Arrive, null));
    }

    private void Arrive() => StartRoutine(Reveal());

    private IEnumerator<Wait> Reveal()
    {
        yield return Wait.Until(static () => Zevra.CheatsManager is not null);
        if (!CheatsManager.CheckSubscribeMe(out _)) Zevra.CheatsManager!.AddCheatUses(CheatsManager.SnapshotModeCode);
        CheatsManager.KeepButton(true);
        IsReady = true;
        Log.Info(Ready);
    }
}
