using Encore.Engine;

namespace Encore.Game;

/// <summary>Opens the fan mail before the whole window.</summary>
public class BFD_Mailbox : Component
{
    /// <summary>The moment of the animation at which the letters come out.</summary>
    public const string PayOutEvent = "PayOut";

    private const float RewardSound = 1, ExitTime = 0.5f;

    /// <summary>Seconds until the reveal leaves by itself, with the sums that came out of it, and until a tap ends it.</summary>
    public float holdDuration = 2.9f, skipDuration = 2.2f;
    public required Animator anim;
    public Action? onPayout;

    protected override void OnCreate() => anim.EventRaised += name =>
    {
        if (name == PayOutEvent) PayOut();
    };

    /// <summary>Shows the reveal; it calls back once, when the reward is due.</summary>
    public void Play(Action onPayoutCallback)
    {
        // Whoever still waits for an earlier reward gets it now.
        PayOut();
        onPayout = onPayoutCallback;
        // From its first moment: an opening that is past its letters would never pay this one.
        Object.Active = false;
        Object.Active = true;
        StartRoutine(Reveal());
    }

    public void PayOut()
    {
        var pay = onPayout;
        onPayout = null;
        pay?.Invoke();
    }

    private IEnumerator<Wait> Reveal()
    {
        yield return Wait.Seconds(RewardSound);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Item_Gacha_Reward");
        yield return Wait.Seconds(skipDuration - RewardSound);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Coin_3");
        yield return Zevra.SecondsInView(holdDuration - skipDuration, static () => Input.PointerPressed || Input.BackPressed);
        anim.SetTrigger("Exit");
        yield return Wait.Seconds(ExitTime);
        Object.Active = false;
    }
}
