using Encore.Engine;

namespace Encore.Game;

/// <summary>Spreads a room's trash and keeps count of it.</summary>
public class RoomTrashController : Component
{
    public EditableRoom? room;

    public EditableRoom? Room => room;

    public void SpawnTrash(int savedAmount, EditableRoom _room) { }
}
