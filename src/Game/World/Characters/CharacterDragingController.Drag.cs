using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Being carried: from the lift to the drop.
public partial class CharacterDragingController
{
    private const float FollowSpeed = 10;

    /// <summary>Farther than anybody looks for company, so that nobody talks to somebody who hangs in the air.</summary>
    private const float CarriedDepth = 10;

    private EditableRoom? liftedFrom;
    private Vector3 currentPosOnStartDrag;
    private bool forceCurrentPosOnstartDrag;
    private HangingFigure? hanging;

    /// <summary>Where a failed drop brings the character back to.</summary>
    public Vector3 previousPos;

    /// <summary>The point of the floor under the character, or where it stands.</summary>
    public Vector3 currentPos;

    /// <summary>The room that the character left during this drag.</summary>
    public EditableRoom? prevRoom;

    public Vector3 DragOffset { get; set; }

    /// <summary>The next drag starts from here.</summary>
    public void SetCurrentPos(Vector3 pos)
    {
        currentPosOnStartDrag = pos;
        forceCurrentPosOnstartDrag = true;
    }

    public virtual void OnStartDrag(Vector3 coordinates)
    {
        if (forceCurrentPosOnstartDrag)
        {
            forceCurrentPosOnstartDrag = false;
            Object.WorldPosition = previousPos = currentPos = currentPosOnStartDrag;
        }
        state = State.DragMove;
        isDragging = true;
        fillImage?.FillAmount = 0;
        ShowHold(false);
        CloseOptions();
        optionsController?.CloseMoveMenu();
        if (currentRoom.IsAlive() && isOnFurniture) CheckRoomInPos(Object.WorldPosition);
        FreeArea();
        liftedFrom = currentRoom.OrNone();
        DragOffset = coordinates - currentPos;
        LeaveRoom();
        StopHoldSound();
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Drag");
        signs.Show(this);
        ZTGameManager.MainHud.DisableInteraction();
    }

    public virtual void OnDrag(Vector3 coordinates) => currentPos = coordinates - DragOffset + new Vector3(0, 0, CarriedDepth);

    public virtual void OnEndDrag()
    {
        if (IsRemoved) return;
        state = State.DragIdle;
        isDragging = false;
        hanging?.LetGo();
        signs.Hide();
        optionsController?.OpenMoveMenu();
        isPutDown = true;
        OnPlace(currentPos);
        isPutDown = false;
        if (!IsRemoved) Deselect();
        ZTGameManager.MainHud.EnableInteraction();
    }

    protected override void OnUpdate()
    {
        if (state != State.DragMove) return;
        var target = currentPos + new Vector3(0, DecorationManager.Instance?.FurnitureOffset ?? 0, 0);
        Object.WorldPosition = Vector3.Lerp(Object.WorldPosition, target, Math.Clamp(Time.Delta * FollowSpeed, 0, 1));
        hanging ??= Object.GetOrAdd<HangingFigure>();
        hanging.Hang(currentPos);
        BringCamera();
        Move(currentPos);
    }

    /// <summary>Sorts above all furniture, as whatever is in the air.</summary>
    protected void LeaveRoom()
    {
        Object.SetParent(ActivitiesLoader.Root, keepWorldPlace: true);
        // A seat may have mirrored and turned its guest.
        Object.Scale = restScale;
        Object.Angle = 0;
        Object.GetInChildren<CharacterFigure>(includeInactive: true)?.SeatPose = null;
        if (sorting is null) return;
        sorting.SortingLayer = "Fore";
        sorting.SortingOrder = 1;
    }

    /// <summary>Near the edge of the window the camera comes along.</summary>
    private void BringCamera()
    {
        var (width, height) = (Device.ScreenWidth, Device.ScreenHeight);
        ZTGameManager.CameraController.BringAlong(currentPos, ZTGameManager.WorldInputManager.rawCurrentInputMousePosition,
            (int)(width * 0.2f), (int)(width * 0.8f), (int)(height * 0.2f), (int)(height * 0.75f));
    }

    private void OnPlace(Vector3 Position)
    {
        StopInteractAnim();
        currentRoom = currentRoom.OrNone() ?? DecorationManager.Instance?.CurrentRoom;
        Log.Info($"CharacterName {Name}, itemArea position {itemArea.Position}, itemArea size {itemArea.Size}");
        if (currentRoom is { } room) CleanGridSelection(Position, room);
        if (CanBePlaced(Position))
        {
            Log.Info("Can be placed");
            Place(Position);
            UpdatePosition();
        }
        else if (CheckFurniture(Position))
        {
            StopInteractAnim();
            return;
        }
        else
        {
            Log.Info("Can not be placed ");
            // Another room's grid may have been under the finger since.
            currentRoom = liftedFrom.OrNone() ?? currentRoom;
            Place(previousPos);
        }
        ZTGameManager.CameraController.KeepInView(Object.WorldPosition);
        Zevra.AudioManager?.PlaySoundOneShotByName("SFX_Drop");
    }
}
