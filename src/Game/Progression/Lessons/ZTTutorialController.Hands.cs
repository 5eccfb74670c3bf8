using System.Numerics;
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// The hands. They travel with the academy's managers, so the scenes of concerts use them too.
public partial class ZTTutorialController
{
    /// <summary>Seconds that a line of a talk stands before the hand comes.</summary>
    private const float Patience = 1.5f;

    /// <summary>From where a hand points.</summary>
    public enum HandsType
    {
        /// <summary>From below, as if tapping.</summary>
        Select = 0,

        /// <summary>From above.</summary>
        Down = 1,
    }

    /// <summary>Holds the hands and their shade. Whoever sets a hand shows it again.</summary>
    public SceneObject? tutorialCanvas;
    public HandMaskUI? hand, secondHand;

    /// <summary>Pointed at when any place will do.</summary>
    public SceneObject? anywhere;

    private Routine? tapping;

    public SceneObject? TutorialCanvas => tutorialCanvas;

    /// <summary>Points at an interface object or at somebody in the academy, with no other hand beside it.</summary>
    /// <param name="type">From where.</param>
    /// <param name="target">The hand stays with it.</param>
    /// <param name="background">Nothing else can be touched; outside popups it also lies in the shade.</param>
    /// <param name="goal">Shows how the target is dragged there.</param>
    public SceneObject? SetHand(HandsType type, SceneObject target, bool background, SceneObject? goal = null)
    {
        tutorialCanvas?.Active = true;
        secondHand?.Hide();
        // In the shade it could not be closed.
        if (background) Dock?.HideExtraOptions();
        hand?.PointAt(target, type, background, goal);
        return hand?.Object;
    }

    /// <summary>Points at a place in the world, with no other hand beside it. The shade around a place lets touches through.</summary>
    public SceneObject? SetHand(HandsType type, Vector3 position, bool background)
    {
        tutorialCanvas?.Active = true;
        secondHand?.Hide();
        hand?.PointAt(position, type, background);
        return hand?.Object;
    }

    /// <summary>Points at another place in the world; the first hand stays.</summary>
    public SceneObject? SetHandSecundary(Vector3 position, bool background)
    {
        tutorialCanvas?.Active = true;
        secondHand?.PointAt(position, HandsType.Select, background);
        return secondHand?.Object;
    }

    /// <summary>The size of the cut-out around the places that are pointed at, in interface units.</summary>
    public void ResizeBackground(float width, float height)
    {
        hand?.SetBackgroundSize(width, height);
        secondHand?.SetBackgroundSize(width, height);
    }

    public void TurnOffHand()
    {
        hand?.Hide();
        secondHand?.Hide();
    }

    /// <summary>From now on places are those that the present main camera sees.</summary>
    public void UpdateCamera()
    {
        hand?.View = Camera.Main;
        secondHand?.View = Camera.Main;
    }

    /// <summary>Stays with a conversation to its end, and shows whoever waits too long that a tap leads on.</summary>
    public Routine StartTapHandDialogs(Flowchart flowchart)
    {
        if (tapping is { IsRunning: true }) Log.Info("Force stop");
        tapping?.Stop();
        TurnOffHand();
        return tapping = StartRoutine(TapHandOnDialogs(flowchart));
    }

    private IEnumerator<Wait> TapHandOnDialogs(Flowchart flowchart)
    {
        while (IsTalking())
        {
            var since = Time.Now;
            // No tap reaches a talk beneath a popup, so its way out shows at once, however fast somebody taps.
            yield return Wait.Until(() => Input.PointerPressed || Time.Now - since > Patience || Leader.WayOut() is not null || !IsTalking());
            if (!Input.PointerPressed && IsTalking())
            {
                Log.Info("Time delay");
                SetHand(HandsType.Select, Leader.WayOut()?.Target ?? Scenes.Find<ZevraTextAnimSayDialog>()?.NextSign ?? anywhere!, background: false);
                yield return Wait.Until(() => Input.PointerPressed || !IsTalking());
                TurnOffHand();
            }
            yield return Wait.NextFrame;
        }

        bool IsTalking() => flowchart.IsAlive() && flowchart.HasExecutingBlocks();
    }
}
