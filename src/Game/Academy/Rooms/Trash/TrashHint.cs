using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Shows the player where trash lies, and tells how it is cleaned.</summary>
internal static class TrashHint
{
    /// <summary>From a piece's corner to the middle of its picture.</summary>
    private static readonly Vector3 Middle = new(0, 0.35f, 0);

    private static IEnumerable<RoomTrashController> DirtyRooms => Scenes.FindAll<RoomTrashController>().Where(static room => room.Pieces.Count > 0);

    public static bool IsAnyThere => DirtyRooms.Any();

    /// <summary>Whether any floor is left when all who sit or work now stand again.</summary>
    private static bool IsFloorLeft =>
        ZTGameManager.DecorationManager.RoomsInHouse.Sum(static room => room.GetAvailablePlaces(room.mainTilemap.Cells, PlaceableType.Floor))
        > Scenes.FindAll<CharacterDragingController>().Count(static person => person.isOnFurniture);

    /// <summary>Points at a piece in the room that is nearest to being clean.</summary>
    public static void Show()
    {
        ZTGameManager.MainHud.popUpInfo?.HidePopup();
        if (DirtyRooms.MinBy(static room => room.Pieces.Count) is not { } dirty)
        {
            Tell(IsFloorLeft ? "Trash_None" : "Trash_NoFloor");
            return;
        }
        dirty.BringIntoSight();
        PlaceHint.Show(dirty.Pieces[0].Object.WorldPosition + Middle);
        Explain();
    }

    public static void Explain() => Tell("Trash_Taps");

    /// <summary>A new room is not clean: the first trash is due at once.</summary>
    public static void ExplainNewRoom() => Tell("Trash_Builders");

    private static void Tell(string key) => ZTGameManager.Instance?.mainHudController.OrNone()?.popUpInfo?.Tell(key, PopUpInfoController.TypeInfo.Trash);
}
