using System.Numerics;
using Encore.Engine;
using Encore.Game.ZevraGameKit;

namespace Encore.Game;

/// <summary>The only reader of the pointer in the academy: decides whether a press is a tap, a hold or a drag, and of what.</summary>
public class WorldInputManager : Component
{
    public delegate void InteractableDelegate(IWorldInputInteractable interactable);
    public delegate void VoidDelegate();
    public delegate void Vector2Delegate(Vector2 screenPosition);

    /// <summary>Masks of the world's collider layers, in the order in which they are tried.</summary>
    public List<int> targetLayerMaskOrder = [];
    public int ObstacleLayerMask;
    public List<SceneObject> ignoreThisGameObjects = [];

    /// <summary>Positions of the pointer in pixels.</summary>
    public Vector3 rawStartInputMousePosition, rawPreviousInputMousePosition, rawCurrentInputMousePosition;

    public new event InteractableDelegate? OnFocus;
    public event VoidDelegate? OnUnfocus;
    public event Vector2Delegate? OnStartEmptyDrag, OnEmptyDrag;
    public event VoidDelegate? OnEndEmptyDrag;

    public List<int> TargetLayerMaskOrder => targetLayerMaskOrder;
    public Camera? MainCamera { get; set; }
    public IWorldInputInteractable? FocusInteractable { get; set; }
    public StateMachine StateMachine { get; set; } = new();

    public void Focus(IWorldInputInteractable interactable)
    {
        FocusInteractable = interactable;
        OnFocus?.Invoke(interactable);
    }

    public void Unfocus()
    {
        FocusInteractable = null;
        OnUnfocus?.Invoke();
    }

    public void ForceStartDrag(IWorldInputInteractable? interactable) => throw new NotImplementedException();

    public bool IsTapValid() => throw new NotImplementedException();

    public bool CanDrag() => throw new NotImplementedException();

    public Vector3 ScreenToWorldInputMousePosition() => throw new NotImplementedException();

    public Vector3 ScreenToWorldInputMousePosition(Vector3 mousePosition) => throw new NotImplementedException();

    internal void RaiseStartEmptyDrag(Vector2 screenPosition) => OnStartEmptyDrag?.Invoke(screenPosition);

    internal void RaiseEmptyDrag(Vector2 screenPosition) => OnEmptyDrag?.Invoke(screenPosition);

    internal void RaiseEndEmptyDrag() => OnEndEmptyDrag?.Invoke();
}
