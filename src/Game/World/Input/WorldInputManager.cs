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

    private readonly List<PointerHit> hits = [];
    private IWorldInputInteractable? focusInteractable;
    private Camera? mainCamera;

    /// <summary>Masks of the world's collider layers, in the order in which they are tried.</summary>
    public List<int> targetLayerMaskOrder = [];

    /// <summary>Layers that keep a press from the world. Whatever lies on a canvas without a layer of its own counts as "UI".</summary>
    public int ObstacleLayerMask;

    /// <summary>Objects on those layers that let a press through.</summary>
    public List<SceneObject> ignoreThisGameObjects = [];

    /// <summary>Positions of the pointer in pixels.</summary>
    public Vector3 rawStartInputMousePosition, rawPreviousInputMousePosition, rawCurrentInputMousePosition;

    public new event InteractableDelegate? OnFocus;
    public event VoidDelegate? OnUnfocus;
    public event Vector2Delegate? OnStartEmptyDrag, OnEmptyDrag;
    public event VoidDelegate? OnEndEmptyDrag;

    public WorldInputManager()
    {
        StandByState = new(this);
        EvaluationState = new(this);
        HoldState = new(this);
        DragState = new(this);
        StateMachine = new StateMachine(StandByState);
    }

    public List<int> TargetLayerMaskOrder => targetLayerMaskOrder;
    public StateMachine StateMachine { get; set; }
    public WorldInputManagerStandByState StandByState { get; set; }
    public WorldInputManagerEvaluationState EvaluationState { get; set; }
    public WorldInputManagerHoldState HoldState { get; set; }
    public WorldInputManagerDragState DragState { get; set; }

    public Camera? MainCamera
    {
        get => mainCamera = mainCamera.OrNone() ?? Camera.Main;
        set => mainCamera = value;
    }

    /// <summary>What the player's next press may drag at once; none again when its object is removed.</summary>
    public IWorldInputInteractable? FocusInteractable
    {
        get => focusInteractable.OrNone();
        set => focusInteractable = value;
    }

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

    /// <summary>Puts an object into the player's hand, whatever the pointer is doing.</summary>
    public void ForceStartDrag(IWorldInputInteractable? interactable)
    {
        if (!interactable.IsAlive())
        {
            Log.Info("<color=red>FORCE START DRAG</color>");
            return;
        }
        Log.Info("<color=green>FORCE START DRAG</color>");
        FocusInteractable = interactable;
        DragState.ForceToReadInteractable();
        StateMachine.ChangeState(DragState);
    }

    /// <summary>Whether a press at the pointer reaches the world.</summary>
    public bool IsTapValid() => IsPointerFree(throughSigns: false);

    /// <summary>Also where bubbles and signs stand: the wheel reaches the world through them.</summary>
    internal bool IsOverWorld() => IsPointerFree(throughSigns: true);

    private bool IsPointerFree(bool throughSigns)
    {
        if (PointerEvents.Current is not { } events) return false;
        hits.Clear();
        events.FindUnder(Input.PointerPosition, hits);
        foreach (var hit in hits)
        {
            if (throughSigns && Canvas.RootOf(hit.Object) is { Space: CanvasSpace.World }) continue;
            if ((ObstacleLayerMask & 1 << LayerOf(hit.Object)) != 0 && !ignoreThisGameObjects.Contains(hit.Object)) return false;
        }
        return true;
    }

    public bool CanDrag() => ZTTutorialController.Finished;

    public Vector3 ScreenToWorldInputMousePosition() => ScreenToWorldInputMousePosition(new Vector3(Input.PointerPosition, 0));

    /// <summary>The point on the world's plane that shows at a pixel.</summary>
    public Vector3 ScreenToWorldInputMousePosition(Vector3 mousePosition)
    {
        rawPreviousInputMousePosition = rawCurrentInputMousePosition;
        rawCurrentInputMousePosition = mousePosition;
        return MainCamera is { } camera ? camera.ScreenToWorld(mousePosition with { Z = -camera.Object.WorldPosition.Z }) : default;
    }

    protected override void OnCreate()
    {
        if (targetLayerMaskOrder.Count == 0)
            targetLayerMaskOrder.AddRange([Layers.Mask(WorldLayers.Characters, WorldLayers.Trash), Layers.Mask(WorldLayers.Bodies)]);
        if (ObstacleLayerMask == 0) ObstacleLayerMask = Layers.Mask(WorldLayers.UI);
    }

    protected override void OnUpdate()
    {
        // Who stepped back for the focused object waits to hear that it is gone.
        if (focusInteractable is not null && !focusInteractable.IsAlive()) Unfocus();
        StateMachine.CurrentState?.LogicUpdate();
    }

    /// <summary>The front object under a pixel that hears of presses; layers that come earlier in the order win.</summary>
    internal IWorldInputInteractable? FindInteractable(Vector2 pixel)
    {
        if (MainCamera is not { } camera) return null;
        var point = camera.ScreenToWorld(pixel);
        if (DecorationManager.Instance?.selectedPlaceable.OrNone() is { } selected && selected.TakesPressAt(point.AsVector2())) return selected;
        foreach (var mask in targetLayerMaskOrder)
        {
            var found = Colliders.At(point.AsVector2(), mask)?.Object.GetInParents<IWorldInputInteractable>();
            // Who still sits on a piece while the player decorates must not keep presses from it.
            if (found is CharacterDragingController && DecorationManager.IsDecorating) continue;
            if (found is not null) return found;
        }
        return null;
    }

    internal void RaiseStartEmptyDrag(Vector2 screenPosition) => OnStartEmptyDrag?.Invoke(screenPosition);

    internal void RaiseEmptyDrag(Vector2 screenPosition) => OnEmptyDrag?.Invoke(screenPosition);

    internal void RaiseEndEmptyDrag() => OnEndEmptyDrag?.Invoke();

    private static int LayerOf(SceneObject o) => o.Layer == 0 && Canvas.RootOf(o) is not null ? Layers.Find(WorldLayers.UI) : o.Layer;
}
