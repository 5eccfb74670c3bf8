using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

// Taps heat the hall, and two hands show how.
public partial class BonusTimeLoveUI
{
    private const float DrainEvery = 0.1f;
    private const string HintEffect = "VFX_Alert";

    private static readonly Vector3 HintPlace = new(5, 0, 0);

    public int tapsToFill = 10, secondsToEmpty = 4;

    /// <summary>Extra love seeps away by one in that many tenths of a second.</summary>
    public int secEmptyMulty = 5;

    /// <summary>More than a full bar, so that it stays full between two taps.</summary>
    public float maxHeatValue = 1.2f;

    /// <summary>A press on it is meant for it, and heats nothing.</summary>
    public SceneObject? rectButton;

    /// <summary>This lesson points during bonus time; its hand must stay when the hints go.</summary>
    public TutorialKeys tutorialKeyUpgrades = TutorialKeys.BonusTimeUpgrade;

    private float tapValue;
    private double prevTap = double.MinValue;
    private bool showsHands;
    private Vector2 lastPointer;

    public float Heat => tapValue;

    /// <summary>The two hands show where to tap.</summary>
    public bool ShowsHands => showsHands;

    private static ZiraReduvazo.ZTTutorialController? Hands => ZiraReduvazo.ZTGameManager.Instance.OrNone()?.ztTutorialController;

    /// <summary>One tap on a place of the world.</summary>
    public void HeatMetterFill(Vector3 position)
    {
        if (Camera.Main is { } view) overlay.Ripple(view.WorldToScreen(position));
        if (Time.Now - prevTap > timesSFX.timePerTap) Play("SFX_Pop1");
        prevTap = Time.Now;
        SetHeat(tapValue + 1f / tapsToFill);
    }

    /// <summary>Points at a place of the world and, with the second hand, at its mirror image.</summary>
    public void ShowHand(Vector3 position, ZiraReduvazo.ZTTutorialController.HandsType type, bool secundary)
    {
        showsHands = true;
        Hands?.SetHand(type, position, background: false);
        if (secundary) Hands?.SetHandSecundary(position with { X = -position.X }, background: false);
    }

    public void HideHand()
    {
        if (!showsHands) return;
        showsHands = false;
        ZiraReduvazo.ZTGameManager.Instance.OrNone()?.particlesManager?.StopParticle(HintEffect);
        // A lesson that points at something has taken the first hand over.
        var isTeaching = TutorialManager.Triggered(tutorialKeyUpgrades) && !TutorialManager.Finished(tutorialKeyUpgrades) && Hands?.hand?.Target is not null;
        if (isTeaching) Hands?.secondHand?.Hide();
        else Hands?.TurnOffHand();
    }

    protected override void OnUpdate()
    {
        var isSwiping = Input.PointerHeld && !Input.PointerPressed && Input.PointerPosition != lastPointer;
        lastPointer = Input.PointerPosition;
        if (!isDoingEffect || !Zevra.IsSceneInView) return;
        foreach (var press in Presses.Begun()) Touch(press.Position, hasBegun: true);
        if (isSwiping) Touch(lastPointer, hasBegun: false);
    }

    private void Touch(Vector2 pixel, bool hasBegun)
    {
        if (Camera.Main is not { } view) return;
        if (rectButton is { ActiveInHierarchy: true } button && CanvasGroup.AllowsInteraction(button) && button.LocalRect.Contains(ScreenPoints.ToLocal(button, pixel))) return;
        var place = view.ScreenToWorld(pixel);
        if (Colliders.At(place.AsVector2(), Layers.Mask(WorldLayers.UI))?.Object.GetInParents<RewardTapper>() is { } drop) drop.Tap();
        else if (hasBegun) HeatMetterFill(place);
    }

    private void ShowHints()
    {
        ShowHand(HintPlace, ZiraReduvazo.ZTTutorialController.HandsType.Select, secundary: true);
        ZTGameManager.MainHudController.InfoNoteController.Tell("BonusTimeTap", PopUpInfoController.TypeInfo.Concert, HintSeconds);
        var effects = ZiraReduvazo.ZTGameManager.Instance.OrNone()?.particlesManager;
        effects?.PlayParticleNotPlaying(HintEffect, HintPlace);
        effects?.PlayParticleNotPlaying(HintEffect, -HintPlace);
    }

    private void SetHeat(float value)
    {
        tapValue = Math.Clamp(value, 0, maxHeatValue);
        overlay.Heat?.SetProgress(tapValue, ExtraFull: false);
    }

    private IEnumerator<Wait> Drain()
    {
        // By the sum of the frames: a wait ends with a frame, a little late each time.
        for (var due = 0f; isDoingEffect; due += Passed)
        {
            for (; due >= DrainEvery; due -= DrainEvery)
            {
                SetHeat(tapValue - DrainEvery / secondsToEmpty);
                extraAmount = Math.Max(0, extraAmount - 1f / secEmptyMulty);
            }
            yield return Wait.NextFrame;
        }
    }
}
