using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Where an idol stands, works and rests.
public partial class RiroInteractionController
{
    /// <summary>Where the player let go of the idol, while a station makes up its mind.</summary>
    private Vector3 tempFurniturePos;

    public override bool CanInteractFurniture(InteractionFurniture interact) => true;

    internal override bool IsOfferedBy(InteractionFurniture station) =>
        !HasRequest && station.Type != StationType.None && (station.Type != StationType.Training || riroData is not { IsFullyTrained: true });

    /// <summary>An idol that wants something else first never sits down by itself.</summary>
    public override bool CheckFurniture(Vector3 Position)
    {
        if (riroData is null) return false;
        if (HasRequest)
        {
            if (FreeStationAt(Position) is not null) Explain("Care_TapWish");
            return false;
        }
        tempFurniturePos = Position;
        riroData.MoveAtStation(false);
        return base.CheckFurniture(Position);
    }

    public override bool MoveToStation(InteractionFurniture furniture)
    {
        if (riroData is null || (furniture.Type == StationType.Training && !CanTrain())) return false;
        riroData.SetPosition(tempFurniturePos);
        riroData.MoveAtStation(true);
        furniture.GenerateActivity(riroData, fromRequest: false, IsTutorial: false, tutorialDuration: 0);
        isOnFurniture = true;
        return true;
    }

    /// <summary>Whether training would still help; tells the player if not.</summary>
    public bool CanTrain()
    {
        if (riroData is not { IsFullyTrained: true }) return true;
        ZTGameManager.MainHud.popUpInfo?.Tell(ZTGameManager.UserIdolsManager.InfoRiroMaxLevel);
        return false;
    }

    /// <summary>Sits down at once, without a jump; answers the object that shows the idol there.</summary>
    public SceneObject? InstantMoveToFurniture(InteractionFurniture furniture)
    {
        if (riroData is null) return null;
        LeaveRoom();
        ClearRoomArea();
        return Settle(furniture, fromRequest: false, isTutorial: false);
    }

    public void SetCurrentRoom(EditableRoom newRoom)
    {
        currentRoom = newRoom;
        SetSorting();
        if (riroActivityController is null) newRoom.SetPlaceableParent(Object, placeableType);
        Log.Info($"Current room {newRoom.Name}");
    }

    /// <summary>The idol's place is saved. One that stands where a station is uses it.</summary>
    public override void UpdatePosition()
    {
        // A station may have taken the idol in this frame: then another object stands for it, and this one must not end its stay.
        if (riroData is null || !this.IsAlive()) return;
        Log.Info("Update pos");
        riroData.SetPosition(Object.WorldPosition);
        CheckFurniture(OwnPlace);
        ZTGameManager.UserIdolsManager.SaveProgress();
    }

    public override void PlaceVFX(Vector3 Position)
    {
        if (!isJumping) base.PlaceVFX(Position);
    }

    public override void PlaceWhenReady()
    {
        if (riroData is null || (IsOnFurniture && !riroData.isOutside)) return;
        if (ZTTutorialController.RepairFinished && !riroData.isOutside)
        {
            base.PlaceWhenReady();
            return;
        }
        if (ZTGameManager.VizevazManager.OutsitePosition is not { } outside) return;
        // As a part of a room it would be drawn behind that room's skirt.
        FreeArea();
        currentRoom = null;
        Object.SetParent(ActivitiesLoader.Root, keepWorldPlace: true);
        Object.WorldPosition = outside.Position;
        sorting?.SortingLayer = "Furniture";
        sorting?.SortingOrder = 0;
        riroData.SetPosition(outside.Position);
        Log.Info($"RIRO Tutorial pos {outside.Position}");
        ZTGameManager.UserIdolsManager.SaveProgress();
    }

    private SceneObject? Settle(InteractionFurniture furniture, bool fromRequest, bool isTutorial)
    {
        var place = furniture.PlacePosition;
        riroData!.MoveAtStation(true);
        var seated = furniture.GenerateActivity(riroData, fromRequest, isTutorial, tutorialDuration: 0);
        riroData.SetPosition(place);
        isOnFurniture = true;
        ZTGameManager.UserIdolsManager.SaveProgress();
        return seated;
    }
}
