using System.Numerics;
using Encore.Engine;

namespace Encore.Game.ZiraReduvazo;

// Showing the player what to touch.
public abstract partial class ZTTutorialBlock
{
    private const string Glitter = "VFX_Alert";

    private readonly List<PointerHit> under = [];
    private Vector3? glittersAt;

    /// <summary>What the player should touch next.</summary>
    /// <param name="Target">An interface object or somebody in the academy.</param>
    /// <param name="Event">Reported when the target is a button and gets pressed.</param>
    /// <param name="Hand">From where the hand points.</param>
    /// <param name="Goal">Where the target should be dragged.</param>
    /// <param name="Shade">Nothing else can be touched, unless something is to be dragged.</param>
    protected internal sealed record Hint(
        SceneObject Target, string Event = "", ZTTutorialController.HandsType Hand = ZTTutorialController.HandsType.Down, SceneObject? Goal = null,
        bool Shade = true);

    /// <summary>Visitors may talk to the player too, and pictures can be taken at any time. The lesson waits.</summary>
    private static bool IsPlayerElsewhere => Scenes.Find<ZevraSayDialog>() is not null || PictureCameraController.cameraStatus;

    /// <summary>Points at what comes next until a goal is reached. The hint is asked for again and again, so that whoever strays finds back.</summary>
    protected IEnumerator<Wait> Lead(Func<bool> isReached, Func<Hint?> next)
    {
        Button? awaited = null;
        Action? report = null;
        try
        {
            while (!isReached())
            {
                var hint = IsPlayerElsewhere ? null : next();
                if (hint is not null && !IsInReach(hint.Target)) hint = WayOut();
                // A talk has a hand of its own.
                if (hint is not null || !isTalking) PointAt(hint);
                if (hint is { Event.Length: > 0 } && hint.Target.Get<Button>() is { } button && button != awaited)
                {
                    awaited?.Clicked -= report;
                    (awaited, report) = (button, () => ZTAnalytics.Send(hint.Event));
                    button.Clicked += report;
                }
                yield return Wait.Seconds(0.1f);
            }
        }
        finally
        {
            awaited?.Clicked -= report;
        }
        PointAt(null);
    }

    /// <summary>Out of a popup that has nothing to do with the lesson.</summary>
    protected internal static Hint? WayOut() =>
        Zevra.PopUp?.Top is { animating: false } top
        && ((top as ModalWithClosePopup)?._closeButton?.Object ?? top.Object.FindDeep("Close")) is { ActiveInHierarchy: true } close
            ? new Hint(close, Hand: ZTTutorialController.HandsType.Select) : null;

    /// <summary>Nobody can be heard below a popup or while somebody else talks.</summary>
    protected IEnumerator<Wait> ClearTheWay() => Lead(static () => !IsPlayerElsewhere && !IsAnyPopupOpen, WayOut);

    private void PointAt(Hint? hint)
    {
        var isOnlyWay = hint is { Shade: true, Goal: null };
        if (hint is null) tutorialController.TurnOffHand();
        else tutorialController.SetHand(hint.Hand, hint.Target, isOnlyWay, hint.Goal);

        // What is to be pressed glitters.
        var place = isOnlyWay && hint!.Target.ActiveInHierarchy ? Camera.Main?.ScreenToWorld(ScreenPoints.MiddleOf(hint.Target)) : null;
        if (place is { } now && glittersAt is { } before ? Vector3.Distance(now, before) < 0.2f : place == glittersAt) return;
        glittersAt = place;
        ZTGameManager.ParticlesManager.StopParticle(Glitter);
        if (place is { } at) ZTGameManager.ParticlesManager.PlayParticleInPos(Glitter, at with { Z = 0 });
    }

    /// <summary>What belongs to a popup may lie beneath another one, or on a page that was turned.</summary>
    private bool IsInReach(SceneObject target)
    {
        if (target.GetInParents<NavigationItem>() is null) return true;
        under.Clear();
        PointerEvents.Current?.FindUnder(ScreenPoints.MiddleOf(target), under);
        // The shade of the last hint is not in the way.
        under.RemoveAll(hit => hit.Renderer == tutorialController.hand?.Shade.Mask);
        for (var front = under.FirstOrDefault().Object; front is not null; front = front.Parent)
            if (front == target) return true;
        return false;
    }
}
