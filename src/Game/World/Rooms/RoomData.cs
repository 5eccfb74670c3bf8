using System.Numerics;

namespace Encore.Game;

/// <summary>How a room is furnished, as it is saved. Numbers are those of decoration items; 0 is none.</summary>
public sealed class RoomData
{
    public int wallID;
    public int backLeftWallID;
    public int backRightWallID;
    public int frontLeftWallID;
    public int frontRightWallID;
    public int floorID;
    public int trashOnFloor;
    public string trashDate = "";
    public List<PlaceableData> placeables = [];

    /// <summary>When the next trash comes; the earliest date means that it is due.</summary>
    public DateTime TrashDate
    {
        get => DateText.Read(trashDate);
        set => trashDate = DateText.Write(value);
    }
}

/// <summary>One piece in a room.</summary>
public sealed class PlaceableData
{
    public int id;

    /// <summary>The world point of its cell's corner.</summary>
    public Vector2 position;
    public int orientation;
}
