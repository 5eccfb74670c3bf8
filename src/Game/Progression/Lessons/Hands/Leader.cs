using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Leads the hand for one lesson, in the academy or in the concert hall.</summary>
/// <param name="hands">Whose hand it is.</param>
/// <param name="isHandLent">Somebody else is using the hand: having nothing to show does not take it away.</param>
internal sealed class Leader(Func<ZTTutorialController> hands, Func<bool> isHandLent)
{
    private const string Glitter = "VFX_Alert";

    private readonly List<PointerHit> under = [];
    private Vector3? glittersAt;

    /// <summary>Visitors may talk to the player too, pictures can be taken and settings changed at any time. The lesson waits.</summary>
    public static bool IsPlayerElsewhere =>
        Scenes.Find<ZevraSayDialog>() is not null || PictureCameraController.cameraStatus
        || Zevra.PopUp is { } popups && (popups.IsOpen<SettingsPopup>() || popups.IsOpen<CloudDifferenceManager>() || popups.IsOpen<CheatsPopup>());

    /// <summary>Out of a popup that has nothing to do with the lesson.</summary>
    public static Hint? WayOut()
    {
        if (Zevra.PopUp?.Top is not { animating: false } top) return null;
        // The tray has no cross until the idol's first meal is taught.
        if (top is PopUpQuickDisplayItems { ButtonClose.Active: false } tray) return ToMeal(tray);
        return ((top as ModalWithClosePopup)?._closeButton?.Object ?? top.Object.FindDeep("Close")) is { ActiveInHierarchy: true } close
            ? new Hint(close, Hand: ZTTutorialController.HandsType.Select) : null;
    }

    private static Hint? ToMeal(PopUpQuickDisplayItems tray) =>
        tray is { IsFed: false, SlotsItemss: [var food, ..], Eater: { } idol } && !Input.PointerHeld
            ? new Hint(food.Object, Hand: ZTTutorialController.HandsType.Select, Goal: idol.Object) : null;

    /// <summary>Points at what comes next until a goal is reached. The hint is asked for again and again, so that whoever strays finds back.</summary>
    public IEnumerator<Wait> Lead(Func<bool> isReached, Func<Hint?> next)
    {
        Button? awaited = null;
        Action? report = null;
        try
        {
            while (!isReached())
            {
                var hint = IsPlayerElsewhere ? null : next();
                if (hint is not null && !IsInReach(hint.Target)) hint = WayOut();
                if (hint is not null || !isHandLent()) PointAt(hint);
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

    public void PointAt(Hint? hint)
    {
        var isOnlyWay = hint is { Shade: true, Goal: null };
        if (hint is null) hands().TurnOffHand();
        else hands().SetHand(hint.Hand, hint.Target, isOnlyWay, hint.Goal);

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
        under.RemoveAll(hit => hit.Renderer == hands().hand?.Shade.Mask);
        for (var front = under.FirstOrDefault().Object; front is not null; front = front.Parent)
            if (front == target) return true;
        return false;
    }
}
