using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A thing of the world that can be tapped and carried, and shows what is done with it by displays of its own.</summary>
public class WorldInputInteractableGameObject : Component, IWorldInputInteractable
{
    public enum State { Idle, DragMode, DisplayingRequest, OptionsMode }

    private const float LiftDepth = 10;
    private const float FollowSeconds = 0.05f;

    public Vector3 dragOffset;
    public State state;
    public bool hasRequest, holdForDrag, isDragAvailable;
    public SceneObject? holdDisplay, dragDisplay, menuDisplay, requestDisplay;
    public Image? holdFillImage;
    public Collider? targetCollider;

    /// <summary>Knows the triggers "Enter" and "Off".</summary>
    public Animator? requestAnimator;

    private WorldInputManager? input;

    public SceneObject? SceneObject => IsRemoved ? null : Object;
    public bool HoldForDrag => holdForDrag && state != State.DragMode;
    public bool IsDragAvailable => isDragAvailable;
    public bool IsTapAvailable => state != State.DragMode;
    public bool CanLoseFocusOnTapEmpty => state != State.DragMode;

    protected override void OnStart()
    {
        Show(holdDisplay, false);
        ShowRequest(hasRequest);
        input = ZTGameManager.WorldInputManager;
        input.OnFocus += OnManagerFocus;
        input.OnUnfocus += OnManagerUnfocus;
    }

    protected override void OnDestroy()
    {
        if (input is null) return;
        input.OnFocus -= OnManagerFocus;
        input.OnUnfocus -= OnManagerUnfocus;
    }

    public virtual void OnPointerDown() => Log.Info($"<color=green>ON POINTER DOWN</color> {Name}");

    public virtual void OnPointerUp()
    {
        Log.Info("<color=green>ON POINTER UP</color>");
        Show(holdDisplay, false);
    }

    public virtual void OnTap()
    {
        if (state == State.DragMode) return;
        ZTGameManager.CameraController.Center(Object.WorldPosition);
        Log.Info("<color=green>ON TAP</color>");
        Show(menuDisplay, true);
        if (hasRequest) ShowRequest(false);
        state = State.OptionsMode;
    }

    public virtual void OnStartDrag(Vector3 coordinates)
    {
        state = State.DragMode;
        holdFillImage?.FillAmount = 0;
        CloseAllUI();
        dragOffset = coordinates - Object.WorldPosition;
    }

    public virtual void OnDrag(Vector3 coordinates)
    {
        var target = coordinates - dragOffset - new Vector3(0, 0, LiftDepth);
        Object.WorldPosition = Vector3.Lerp(Object.WorldPosition, target, Math.Clamp(Time.Delta / FollowSeconds, 0, 1));
    }

    public virtual void OnEndDrag()
    {
        Object.WorldPosition += new Vector3(0, 0, LiftDepth);
        Show(dragDisplay, true);
    }

    public virtual void OnHold(float lerp)
    {
        Show(menuDisplay, false);
        Show(dragDisplay, false);
        ShowRequest(false);
        Show(holdDisplay, true);
        holdFillImage?.FillAmount = lerp;
    }

    public virtual void OnManagerFocus(IWorldInputInteractable otherInteractable)
    {
        if (otherInteractable == this) return;
        CloseAllUI();
        ShowRequest(false);
        state = State.Idle;
    }

    public virtual void OnManagerUnfocus()
    {
        CloseAllUI();
        if (hasRequest) ShowRequest(true);
        state = State.Idle;
    }

    public virtual void ExitDragMode() => ZTGameManager.WorldInputManager.Unfocus();

    public virtual void ExitOptionsMode()
    {
        state = State.Idle;
        CloseAllUI();
        ZTGameManager.WorldInputManager.Unfocus();
    }

    public virtual void ShowRequest(bool value)
    {
        if (requestAnimator is null) return;
        requestAnimator.ResetTrigger(value ? "Off" : "Enter");
        requestAnimator.SetTrigger(value ? "Enter" : "Off");
    }

    public void OnLockFocus(IWorldInputInteractable otherInteractable)
    {
        if (otherInteractable != this && targetCollider is not null) targetCollider.Enabled = false;
    }

    public void OnUnlockFocus()
    {
        targetCollider?.Enabled = true;
    }

    private void CloseAllUI()
    {
        Show(holdDisplay, false);
        Show(menuDisplay, false);
        Show(dragDisplay, false);
    }

    private static void Show(SceneObject? display, bool value)
    {
        if (display.IsAlive()) display.Active = value;
    }
}
