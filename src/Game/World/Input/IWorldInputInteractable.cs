using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Something in the academy's world that hears of taps, holds and drags.</summary>
public interface IWorldInputInteractable
{
    /// <summary>None once the object was removed.</summary>
    SceneObject? SceneObject { get; }

    /// <summary>A drag of this object must be prepared by a hold.</summary>
    bool HoldForDrag { get; }
    bool IsDragAvailable { get; }
    bool IsTapAvailable { get; }

    /// <summary>Gives up the focus when the player presses elsewhere.</summary>
    bool CanLoseFocusOnTapEmpty { get; }

    void OnPointerDown();

    /// <summary>The press turned into a move, so it is no tap.</summary>
    void OnPointerUp();
    void OnTap();
    void OnStartDrag(Vector3 coordinates);
    void OnDrag(Vector3 coordinates);
    void OnEndDrag();

    /// <param name="lerp">Progress of the hold from 0 to 1.</param>
    void OnHold(float lerp);

    /// <summary>Something, possibly this object, took the focus.</summary>
    void OnManagerFocus(IWorldInputInteractable otherInteractable);
    void OnManagerUnfocus();
}
