/*
 * Plays the Enter and Exit states of a curtain's animator, singly or as a timed pair, and passes
 * the animation's end on to _animationEndedCallback.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A curtain that enters and leaves by its animator.</summary>
public class CurtainObject : NavigationItem
{
    public Animator? curtainAnimation;
    public Action? _animationEndedCallback;

    public Animator? CurtainAnimator => curtainAnimation;

    protected override void OnStart() => curtainAnimation ??= Object.GetInChildren<Animator>();

    public void RunAnimation(string stateName)
    {
        // Looked up here too, as a call may come before OnStart.
        curtainAnimation ??= Object.GetInChildren<Animator>();
        curtainAnimation?.Play(stateName);
    }

    public void EnterExitOnTime(float seconds) => StartRoutine(EnterExit(seconds));

    private IEnumerator<Wait> EnterExit(float seconds)
    {
        RunAnimation("Enter");
        // Counted from the start of Enter: with 2 seconds and an entrance of 0.5, Exit begins 1.5
        // after the curtain is in.
        yield return Wait.Seconds(seconds);
        RunAnimation("Exit");
    }

    /// <summary>For the animation's last event.</summary>
    public void AnimationEnded() => _animationEndedCallback?.Invoke();
}
