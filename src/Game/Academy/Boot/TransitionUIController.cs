using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The star that covers the screen while the academy loads or changes, and the watchdog that loads the academy again when
/// the screen stays covered.
/// </summary>
public class TransitionUIController : Component
{
    /// <summary>Raised by the animation when the screen is clear again.</summary>
    public const string EndEvent = "End";

    private const float LongestCover = 8;

    /// <summary>The most that one frame counts: a hitch while loading is no reason to load again.</summary>
    private const float LongestFrame = 0.1f;

    public Animator? animator;
    public bool isTransitioning;

    /// <summary>The watchdog runs.</summary>
    public bool initTransition;
    public float countTime;

    private bool hasReloaded;

    public bool IsTransitioning => isTransitioning;

    public event Action? OnTransitionEnd;

    protected override void OnCreate()
    {
        if (animator is not null) animator.EventRaised += name =>
        {
            if (name == EndEvent) EndTransition();
        };
    }

    /// <summary>True uncovers the screen, false covers it.</summary>
    public void DoTransition(bool enter)
    {
        countTime = 0;
        if (!enter) initTransition = true;
        isTransitioning = true;
        Play(enter ? "MainTransition_Enter" : "MainTransition_Exit");
    }

    /// <summary>Covers the screen at once.</summary>
    public void OpenActiveTransition()
    {
        isTransitioning = initTransition = true;
        Play("MainTransition_Loop");
    }

    public void EndTransition()
    {
        isTransitioning = initTransition = hasReloaded = false;
        countTime = 0;
        animator?.Object.Active = false;
        OnTransitionEnd?.Invoke();
    }

    protected override void OnUpdate()
    {
        if (!initTransition) return;
        countTime += Math.Min(Time.Delta, LongestFrame);
        if (countTime <= LongestCover) return;

        Log.Warning("Should reset academy");
        countTime = 0;
        var academies = ZTGameManager.VizevazManager;
        // What hangs is seldom the furniture, so the player's layout is given up only when loading again did not help.
        if (hasReloaded) academies.CurrentVizevazData.ClearRoomsData();
        initTransition = !hasReloaded;
        hasReloaded = true;
        academies.ForceChangeVizevaz(academies.CurrentVizevazData, false, null);
    }

    private void Play(string state)
    {
        if (animator is null) return;
        animator.Object.Active = true;
        animator.Play(state);
    }
}
