using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// What the player does with the piece.
public sealed partial class PlaceableDecorationItemController : IWorldInputInteractable
{
    public SceneObject? SceneObject => IsRemoved ? null : Object;

    /// <summary>A piece that was just dropped moves again at once.</summary>
    public bool HoldForDrag => state == State.Idle;
    public bool IsTapAvailable => state != State.DragMove;
    public bool CanLoseFocusOnTapEmpty => state != State.DragIdle;

    public bool IsDragAvailable
    {
        get
        {
            if (interaction is { CurrentIdolsActivity: { Count: > 0 } idols } && (!IsDecorating || idols.Exists(static i => i.Timer is { IsOnTimer: true })))
                return false;
            return IsDecorating || !Character.IsAlive();
        }
    }

    private static bool IsDecorating => DecorationManager.IsDecorating;

    private static DecorationPopup? Menu => Scenes.Find<DecorationPopup>();

    private bool IsStationInUse => interaction is { IsBussy: true };

    public void OnPointerDown() { }

    public void OnPointerUp()
    {
        SelectionCanvas?.ShowHoldIcon(false, 0);
        ExplainHold();
    }

    public void OnHold(float lerp)
    {
        state = State.Hold;
        SelectionCanvas?.ShowHoldIcon(true, lerp);
    }

    public void OnTap()
    {
        if (state == State.DragMove) return;
        if (interaction is { IsAvailable: false, CurrentIdolsActivity: [{ RiroInteractionController: { } idol }, ..] })
        {
            idol.OnTap();
            // Idols at a station have no menu.
            if (IsDecorating) TellStationInUse();
            return;
        }
        if (!IsDecorating)
        {
            // As good as a tap on the floor: signs over people must not wait for the next one.
            ZTGameManager.WorldInputManager.Unfocus();
            ExplainStation();
            return;
        }
        if (IsStationInUse) return;
        Select();
        SelectionCanvas?.ShowControls(true);
    }

    /// <summary>Outside decoration mode this opens the menu first. What may not be lifted stays untouched.</summary>
    public void OnStartDrag(Vector3 coordinates)
    {
        Log.Info("<color=red>STAR DRAG BEGIN</color>");
        SelectionCanvas?.ShowHoldIcon(false, 0);
        if (state == State.Hold)
        {
            // If it is refused, the next press must begin with a hold again.
            state = State.Idle;
            SaveManager.SetPersistentVariable(SaveVariables.FurnitureLifted, true);
        }
        if (IsStationInUse)
        {
            TellStationInUse();
            return;
        }
        returnsToMenu = IsDecorating;
        // The menu shows the room of the piece, also if the player has let go by now.
        DecorationManager.Instance?.CurrentRoom = currentRoom;
        if (!IsDecorating) ZTGameManager.Instance?.mainHudController.OrNone()?.OpenDecorationPopup();
        if (!IsDecorating || !TakeFromMenu()) return;
        state = State.DragMove;
        currentPos = coordinates with { Z = 0 };
        Lift();
        SelectionCanvas?.ShowControls(false);
    }

    public void OnDrag(Vector3 coordinates)
    {
        if (state == State.DragMove) currentPos = coordinates with { Z = 0 };
    }

    public void OnEndDrag()
    {
        if (state != State.DragMove) return;
        state = State.DragIdle;
        Drop();
    }

    public void OnManagerFocus(IWorldInputInteractable otherInteractable)
    {
        if (otherInteractable != this) OnManagerUnfocus();
    }

    public void OnManagerUnfocus()
    {
        // A piece in the player's hand is let go by its drop alone.
        if (state == State.DragMove) return;
        state = State.Idle;
        SelectionCanvas?.ShowHoldIcon(false, 0);
        SelectionCanvas?.ShowControls(false);
    }

    /// <summary>The decoration menu hands over a piece that was dragged out of it; a drag in the world follows.</summary>
    public void OnBeginDrag(PointerEvent e)
    {
        if (!IsDecorating) return;
        if (IsStationInUse) TellStationInUse();
        else if (TakeFromMenu()) Lift();
    }

    /// <summary>False while the player drags something else out of the menu.</summary>
    private bool TakeFromMenu()
    {
        if (Menu is not { } menu) return true;
        if (menu.CurrentDecorationItem is { } other && other != Object) return false;
        menu.SetCurrentGameObject(Object);
        return true;
    }

    /// <summary>A quick drag moves the view instead of the piece, until the player knows how to lift one.</summary>
    private void ExplainHold()
    {
        if (IsDecorating && HoldForDrag && IsDragAvailable && ZTGameManager.WorldInputManager.CanDrag() && !SaveManager.GetPersistentVariable(SaveVariables.FurnitureLifted, false))
            Tell("Decoration_Hold", ZiraReduvazo.PopUpInfoController.TypeInfo.Decoration);
    }

    /// <summary>Idols are sent to a station from their own menu, which a tap on the station does not show.</summary>
    private void ExplainStation()
    {
        if (interaction is { IsAvailable: true, Type: not StationType.None and var type } && ZTTutorialController.Finished)
            Tell(type == StationType.Work ? "Station_Work" : "Station_Train", ZiraReduvazo.PopUpInfoController.TypeInfo.Ruzu);
    }

    private static void TellStationInUse() =>
        Tell(DecorationManager.Instance?.InfoStationInUse ?? "", ZiraReduvazo.PopUpInfoController.TypeInfo.Decoration);

    internal static void Tell(string key, ZiraReduvazo.PopUpInfoController.TypeInfo icon) =>
        ZTGameManager.Instance?.mainHudController.OrNone()?.popUpInfo?.Tell(key, icon);
}
