using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// A piece in the player's hand.
public sealed partial class PlaceableDecorationItemController
{
    private DecorationPopup? menu;
    private EditableRoom? liftedFrom;
    private bool isLifted;

    /// <summary>The menu was open when the piece was lifted, so that letting it go there means putting it away.</summary>
    private bool returnsToMenu;

    internal bool IsCarried => isLifted && !IsRemoved;

    private bool IsOverMenu => menu.OrNone()?.Covers(Engine.Input.PointerPosition) == true;

    private static float Lifted => DecorationManager.Instance?.FurnitureOffset ?? 0;

    /// <summary>Gives up cells and record, so that nothing saves or counts the piece where it no longer is.</summary>
    private void Lift()
    {
        if (isLifted) return;
        // Before the record goes: the menu looks at what is left as soon as another piece is let go.
        Select();
        isLifted = true;
        liftedFrom = currentRoom;
        menu = Menu;
        LetCharacterGo();
        onDrag?.Invoke();
        col?.Offset = new Vector2(0, -Lifted);
        if (Placed) currentRoom?.ClearArea(itemArea, PlaceableType);
        Placed = false;
        ForgetRecord();
        SortOverUI(true);
        PlaySound("SFX_Item_Drag");
    }

    protected override void OnUpdate()
    {
        if (state != State.DragMove || currentRoom is null) return;
        FollowCamera();
        Aim();
        var target = currentPos + new Vector3(0, Lifted, 0);
        Object.WorldPosition = Vector3.Lerp(Object.WorldPosition, target, Math.Min(Time.Delta * 10, 1));
        if (IsOverMenu) currentRoom.ClearPreviousArea();
        else if (currentRoom.FollowPlaceable(itemArea, currentPos, PlaceableType)) (lastValidRoom, lastAvailablePos) = (currentRoom, currentPos);
    }

    /// <summary>From the pointer's place to that of the piece. Highlight and drop both go by it, so a piece lands where it was shown.</summary>
    private void Aim()
    {
        ChangeRoom();
        if (PlaceableType != PlaceableType.Wall) return;
        currentPos = currentRoom!.OnWall(currentPos, itemArea.Size);
        HangOnSide(currentPos.X);
    }

    /// <summary>Whoever is learning it need not hit a place where the piece fits.</summary>
    private void FindPlaceNearby()
    {
        if (DecorationManager.Instance is not { findsPlaces: true } || PlaceableType == PlaceableType.Wall || CanBePlaced(currentPos) || !currentRoom!.IsFloor(currentPos)) return;
        if (currentRoom.GetAvailablePositionForPlaceable(itemArea, PlaceableType, point: currentPos) is { } free) currentPos = currentRoom.Grid.CornerOf(free.Position);
    }

    /// <summary>Brings the view along while the pointer is near an edge of what the menu leaves free.</summary>
    private void FollowCamera()
    {
        if (ZTGameManager.Instance is not { cameraController: { } view, worldInputManager: { } input } || IsOverMenu) return;
        var (width, height) = ((int)Device.ScreenWidth, (int)Device.ScreenHeight);
        view.BringAlong(currentPos, input.rawCurrentInputMousePosition,
            (int)((view.CoveredLeft + 0.05f) * width), width - (int)(0.15f * width), (int)(0.2f * height), height - (int)(0.25f * height));
    }

    private void ChangeRoom()
    {
        // Neighbouring rooms can touch with their walls alone.
        var mask = PlaceableType == PlaceableType.Wall ? Layers.Mask(WorldLayers.Floor, WorldLayers.Walls) : Layers.Mask(WorldLayers.Floor);
        var found = Colliders.At(currentPos.AsVector2(), mask)?.Object.GetInParents<EditableRoom>();
        if (found is null || found == currentRoom) return;
        currentRoom!.ClearPreviousArea();
        previousRoom = currentRoom;
        currentRoom = found;
    }

    private void HangOnSide(float x)
    {
        if (x != currentRoom!.WallFlipLimit) FlipWallDeco(x < currentRoom.WallFlipLimit);
    }

    private void Drop()
    {
        SelectionCanvas?.ShowControls(true);
        isLifted = false;
        col?.Offset = Vector2.Zero;
        Aim();
        var isOverMenu = IsOverMenu;
        if (!isOverMenu) FindPlaceNearby();
        if (isOverMenu && returnsToMenu) StorePlaceable();
        else if (!StoreIfFloorIsShort()) PlaceOrGoBack(isOverMenu);
        Menu?.SetCurrentGameObject(null);
        currentRoom?.ClearPreviousArea();
    }

    private void PlaceOrGoBack(bool isOverMenu)
    {
        var goesBack = isOverMenu || !CanBePlaced(currentPos);
        if (goesBack)
        {
            GoBack();
            // It may have been shown on the last free floor of a room on its way.
            if (StoreIfFloorIsShort()) return;
            if (!isOverMenu) Tell("Decoration_NoFit", ZiraReduvazo.PopUpInfoController.TypeInfo.Furniture);
        }
        PlaceAfterMoved();
        // The view may have come along far away from there.
        if (goesBack) Menu?.KeepInView(this);
    }

    /// <summary>Puts the piece away if the room has no floor for it. In the room where it stood before, it takes no more than it did.</summary>
    /// <returns>Whether it is gone.</returns>
    private bool StoreIfFloorIsShort()
    {
        if (currentRoom == liftedFrom || CanPlaceLimit(currentPos)) return false;
        Tell("InfoLimitFurniture", ZiraReduvazo.PopUpInfoController.TypeInfo.Furniture);
        StorePlaceable();
        return true;
    }

    private void GoBack()
    {
        currentRoom!.ClearPreviousArea();
        currentRoom = lastValidRoom.OrNone() ?? currentRoom;
        currentPos = lastAvailablePos;
        if (PlaceableType == PlaceableType.Wall) HangOnSide(currentPos.X);
    }

    /// <summary>The avatar leaves its seat before that moves or goes. It takes a cell when it shows again after the decorating.</summary>
    private void LetCharacterGo() => (Character.OrNone() as PlayerAvatarDragController)?.ClearRoomArea();
}
