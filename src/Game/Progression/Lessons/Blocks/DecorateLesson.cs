using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The player puts three presents into the rooms.</summary>
public abstract class DecorateLesson : ZTTutorialBlock
{
    /// <summary>So long the menu stays open for somebody who finds no place for the next thing.</summary>
    private const float Patience = 40;

    private const int Drags = 3;

    /// <summary>Each is reported once, and only after the one before it.</summary>
    private static readonly string[] Events = ["T_FirstDrag", "T_FirstDrop", "T_LastDrag", "T_LastDrop"];

    private SceneObject? dropPlace;
    private DecorationPopup? popup;
    private int analyticStep, placed;
    private double placedAt;

    /// <summary>How far above the room's own place the camera looks.</summary>
    protected abstract float OverRoom { get; }

    private IEnumerable<DecorationItemData> Presents => Plan.presents.Select(DecorationItemsDatabase.GetItemByInventoryID).OfType<DecorationItemData>();

    /// <summary>What is still to be pointed at.</summary>
    private IEnumerable<DecorationItemData> Left => Presents.Take(Drags).Where(static item => DecorationItem.LeftOf(item) > 0);

    public virtual void InitFlowchartEnds() => AfterTalk(Decorate());

    public void OnEditEnds() => AfterTalk(Talk("Step2"));

    public void Step2FlowchartEnds()
    {
        Log.Info("Decorate block ends");
        Finish();
    }

    protected override IEnumerator<Wait> Teach()
    {
        Log.Info("Trigger decorate");
        // Some stand in the rooms already. Of each present there is one to put up, whatever lay in stock.
        foreach (var present in Presents) present.InventoryItemData?.ChangeAmount(1 - DecorationItem.LeftOf(present));
        yield return Wait.Seconds(0.5f);
        if (Scenes.FindAll<EditableRoom>().Find(room => room.Object.Parent!.Name.Contains(Plan.room, StringComparison.Ordinal)) is { } first)
            ZTGameManager.CameraController.Center(first.Object.WorldPosition + new Vector3(0, OverRoom, 0));
        yield return StartRoutine(Talk("Presents"));
    }

    protected override void Restore()
    {
        base.Restore();
        dropPlace.OrNone()?.Remove();
        ZTGameManager.DecorationManager.findsPlaces = false;
        popup.OrNone()?.CloseButton?.Object.Active = true;
    }

    private IEnumerator<Wait> Decorate()
    {
        popup = Hud.CallModalPopupWithName<DecorationPopup>("PopUp_Decoration");
        if (popup is null) yield break;
        popup.ForceSetData();
        HoldCamera();
        ZTGameManager.DecorationManager.findsPlaces = true;
        dropPlace = Scenes.Current.Add(new SceneObject("Drop place"));
        (placed, placedAt) = (0, Time.Now);
        yield return StartRoutine(Lead(IsOver, Next));
        Report(3);
        yield return Wait.Seconds(0.5f);
        if (popup.IsAlive() && IsAnyPopupOpen) popup.OnClosePopup();
        yield return Wait.While(static () => IsAnyPopupOpen);
    }

    private bool IsOver()
    {
        var count = Drags - Left.Count();
        if (count > 0) Report(0);
        if (count == Drags) Report(2);
        if (count != placed && !Input.PointerHeld)
        {
            // Its menu would only be in the way.
            ZTGameManager.DecorationManager.DeselectCurrentPlaceable();
            (placed, placedAt) = (count, Time.Now);
        }
        if (!popup.IsAlive() || !IsAnyPopupOpen) return true;
        popup.CloseButton?.Object.Active = Time.Now - placedAt > Patience;
        return count == Drags && !Input.PointerHeld;
    }

    private Hint? Next()
    {
        if (Input.PointerHeld || ZTGameManager.DecorationManager is not { CurrentRoom: { } room } house) return null;
        // While the menu of another piece stands in the room, the hand would come to rest on "Put away".
        if (house.selectedPlaceable.OrNone()?.Object.FindDeep("check") is { ActiveInHierarchy: true } accept)
            return new Hint(accept, Hand: ZTTutorialController.HandsType.Select, Shade: false);
        if (popup!.CurrentItems.Find(cell => cell.data is { } item && Left.Contains(item)) is { } present)
        {
            Report(1);
            dropPlace!.WorldPosition = FreePlaceFor(present.data, room);
            return new Hint(present.Object, Hand: ZTTutorialController.HandsType.Select, Goal: dropPlace);
        }
        // The presents lie on another page.
        if (popup.currentMenu != DecorationPopup.MenuOption.FloorDeco) return new Hint(popup.buttonsTabs[0].Object, Hand: ZTTutorialController.HandsType.Select, Shade: false);
        popup.ShowAll();
        return null;
    }

    /// <summary>Where the hand leads a piece to.</summary>
    private static Vector3 FreePlaceFor(DecorationItemData? item, EditableRoom room) =>
        item is PlaceableDecorationItemData piece && room.GetAvailablePositionForPlaceable(new CellBox(default, piece.Size), piece.PlaceableType) is { } free
            ? room.Grid.CornerOf(free.Position) + new Vector3(0, 0.25f, 0) : room.RoomCenterWorldspace;

    private void Report(int step)
    {
        if (analyticStep == step) ZTAnalytics.Send(Events[analyticStep++]);
    }
}
