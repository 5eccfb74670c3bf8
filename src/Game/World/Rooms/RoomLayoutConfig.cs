using Encore.Engine;

namespace Encore.Game;

/// <summary>Keeps a room's furnishing in the save.</summary>
public class RoomLayoutConfig : Component
{
    /// <summary>A piece that the room has from the start.</summary>
    public sealed class PlaceableReference
    {
        public SceneObject? Position;
        public int ID;
        public int Orientation;
    }

    /// <summary>The saved variable that holds the room.</summary>
    public string roomDataJson = "";
    public List<PlaceableReference> starDatas = [];

    /// <summary>The pieces that stand in the room now.</summary>
    public List<PlaceableData> placeablesInRoom = [];

    public string RoomDataJson { get; set; } = "";
    public DateTime TrashDate => throw new NotImplementedException();

    public void LoadRoom() => throw new NotImplementedException();
    public void SaveMaterial(FloorWallType type, int id) => throw new NotImplementedException();
    public void SaveWallpaper(int id, EditableWall.Wall wall) => throw new NotImplementedException();
    public void SavePlaceables() => throw new NotImplementedException();

    /// <summary>Empties the saved room; the live one changes with the next load.</summary>
    public void ResetRoom() => throw new NotImplementedException();
    public void ResetWallAndFloor() => throw new NotImplementedException();
    public void UpdateTrash(int count) => throw new NotImplementedException();
    public void UpdateTrashDate(DateTime date) => throw new NotImplementedException();
}
