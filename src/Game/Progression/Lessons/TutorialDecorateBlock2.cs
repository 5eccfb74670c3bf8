/*
 * Gives the player the planned presents and keeps the decoration popup open until they are placed.
 * Teach makes sure that each known present has one to spare, then runs Lead with IsOver as the
 * goal and Next as the source of hints. Both work from Left, which is counted anew on every read,
 * so taking a piece back out of a room undoes progress.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The player puts three presents into the rooms.</summary>
public sealed class TutorialDecorateBlock2 : ZTTutorialBlock
{
    /// <summary>So long the menu stays open for somebody who finds no place for the next thing.</summary>
    private const float Patience = 40;

    private int[] Presents => [.. Plan.presents];

    /// <summary>
    /// Numbers without an item drop out here and therefore count as placed: with three presents,
    /// one unknown and one still to place, IsOver counts two.
    /// </summary>
    private IEnumerable<DecorationItemData> Left =>
        Presents.Select(DecorationItemsDatabase.GetItemByInventoryID).OfType<DecorationItemData>().Where(static item => DecorationItem.LeftOf(item) > 0);

    private SceneObject? middleOfRoom;
    private DecorationPopup? popup;

    protected override IEnumerator<Wait> Teach()
    {
        // Some stand in the rooms already; presents are always one more.
        foreach (var present in Presents.Select(DecorationItemsDatabase.GetItemByInventoryID))
            if (present?.InventoryItemData is { } owned && DecorationItem.LeftOf(present) < 1) owned.ChangeAmount(1);
        FaceToFaceIdols();
        yield return StartRoutine(Talk("Decorate"));
        popup = Hud.CallModalPopupWithName<DecorationPopup>("PopUp_Decoration");
        if (popup is null) yield break;
        popup.ForceSetData();
        ZTAnalytics.Send("T_DecoDialogs");
        // An empty object that serves only as the goal of the drag; Next moves it to the current
        // room.
        middleOfRoom = Scenes.Current.Add(new SceneObject("Middle"));
        var (placed, since) = (0, Time.Now);
        yield return StartRoutine(Lead(IsOver, Next));
        middleOfRoom.Remove();
        // The player may have closed the popup already, which ends Lead as well.
        if (popup.IsAlive() && IsAnyPopupOpen) popup.OnClosePopup();
        yield return Wait.While(static () => IsAnyPopupOpen);

        bool IsOver()
        {
            var count = Presents.Length - Left.Count();
            // A piece in the hand is not settled yet, so the count waits for its release. Any
            // change, even a step back, restarts the patience.
            if (count != placed && !Input.PointerHeld)
            {
                // Its menu would only be in the way.
                ZTGameManager.DecorationManager.DeselectCurrentPlaceable();
                // With three presents the first sends T_FirstDrag, the second T_FirstDrop and the
                // third T_LastDrag.
                if (count > placed) ZTAnalytics.Send(count == 1 ? "T_FirstDrag" : count == Presents.Length ? "T_LastDrag" : "T_FirstDrop");
                (placed, since) = (count, Time.Now);
            }
            if (!popup.IsAlive() || !IsAnyPopupOpen) return true;
            // The cross stays hidden until 40 seconds pass without a change.
            popup.CloseButton?.Object.Active = Time.Now - since > Patience;
            return count == Presents.Length && !Input.PointerHeld;
        }
    }

    private Hint? Next()
    {
        if (Input.PointerHeld || ZTGameManager.DecorationManager.CurrentRoom is not { } room) return null;
        middleOfRoom!.WorldPosition = room.RoomCenterWorldspace;
        if (popup!.CurrentItems.Find(cell => cell.data is { } item && Left.Contains(item)) is { } present)
            return new Hint(present.Object, Hand: ZTTutorialController.HandsType.Select, Goal: middleOfRoom);
        // The presents lie on another page.
        if (popup.currentMenu != DecorationPopup.MenuOption.FloorDeco) return new Hint(popup.buttonsTabs[0].Object, Hand: ZTTutorialController.HandsType.Select, Shade: false);
        // The right page is open but shows none of the presents; the next round looks again after
        // everything is listed.
        popup.ShowAll();
        return null;
    }
}
