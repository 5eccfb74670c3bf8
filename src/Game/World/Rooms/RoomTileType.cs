namespace Encore.Game;

/// <summary>What a cell of a room holds.</summary>
public enum RoomTileType
{
    Empty,
    Available,
    Furniture,
    Carpet,

    /// <summary>Furniture on a carpet.</summary>
    Combined,
    HighlightGood,
    HighlightBad,
}
