using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The menu of all pieces, floors and wallpapers that the player owns. The academy is in decoration mode from its creation
/// until it closes.
/// </summary>
public partial class DecorationPopup : ModalWithClosePopup
{
    /// <summary>The tabs.</summary>
    public enum MenuOption { WallDeco, FloorDeco, Floor, Wall }

    /// <summary>What idols need a piece for. One filter at a time is on.</summary>
    [Flags]
    public enum FilterFurniture { None = 0, Rest = 2, Sleep = 4, Clean = 8, Training = 16 }

    private const float VanishSeconds = 0.25f;

    public SceneObject? currentDecorationItem;

    /// <summary>What covers a part of the world.</summary>
    public SceneObject? drawer;

    public Button? CloseButton => _closeButton;

    /// <summary>What is being dragged out of the menu: a new piece, or the cell of a material.</summary>
    public SceneObject? CurrentDecorationItem => currentDecorationItem.OrNone();

    private static DecorationManager House => ZTGameManager.DecorationManager;

    private static CameraController View => ZTGameManager.CameraController;

    public void SetCurrentGameObject(SceneObject? item) => currentDecorationItem = item;

    /// <summary>Whether a pixel of the window belongs to the menu and not to the world.</summary>
    public bool Covers(Vector2 pixel) => drawer!.LocalRect.Contains(ScreenPoints.ToLocal(drawer, pixel));

    protected override void OnCreate()
    {
        base.OnCreate();
        House.EnterDecorationMode();
        foreach (var cell in decorationContainers) cell.onSpawnItem += OnSpawnItem;
        FillItemsLists();
        OpenTab(MenuOption.FloorDeco);
        ZTAnalytics.Send("Decoration");
        Log.Info("Start decoration");
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        EditableRoom.OnItemRemoved += OnItemRemoved;
        House.SelectionChanged += ShowSelection;
    }

    protected override void OnDisable()
    {
        EditableRoom.OnItemRemoved -= OnItemRemoved;
        House.SelectionChanged -= ShowSelection;
    }

    public override void Open()
    {
        base.Open();
        ZTGameManager.UserIdolsManager.ToggleIdols(false);
        ZTGameManager.MainHud.HideAllButtons();
        ChooseRoom();
        MakeRoom();
        // A piece that was lifted in the academy opens the menu too: its room must not run away under it.
        if (!Input.PointerHeld && House.CurrentRoom is { } room) View.Center(MiddleOf(room));
    }

    /// <summary>Shows as much as possible of the room around a new piece.</summary>
    internal void ShowPiece(PlaceableDecorationItemController piece)
    {
        const float Reach = 0.85f;
        var half = View.FreeView.Size / 2 * Reach;
        var place = piece.Object.WorldPosition;
        var middle = piece.currentRoom is { } room ? MiddleOf(room) : place;
        View.Center(new Vector3(Math.Clamp(middle.X, place.X - half.X, place.X + half.X), Math.Clamp(middle.Y, place.Y - half.Y, place.Y + half.Y), 0));
    }

    internal void KeepInView(PlaceableDecorationItemController piece)
    {
        if (!View.FreeView.Contains(piece.Object.WorldPosition.AsVector2())) ShowPiece(piece);
    }

    /// <summary>Moves the view out from under the menu, again whenever either of them changes its size.</summary>
    internal void MakeRoom()
    {
        if (House.IsEditingModeOn) View.CoveredLeft = drawer!.Size.X / Canvas.WindowSize.X;
    }

    /// <summary>What is still in the player's hand goes back first, so that it is not saved as standing in a room.</summary>
    public override void Close()
    {
        PutBack();
        base.Close();
        House.ExitDecorationMode();
        ZTGameManager.UserIdolsManager.ToggleIdols(true);
        ZTGameManager.UserIdolsManager.LookForFloor();
        foreach (var cell in decorationContainers) cell.HideItem(VanishSeconds);
        ZTGameManager.MainHud.ShowAllButtons(VanishSeconds);
        View.CoveredLeft = 0;
    }

    public void OnClosePopup() => OnCloseButton();

    /// <summary>New things go to the room that the player looks at.</summary>
    internal void ChooseRoom()
    {
        // The view may still be on its way out from under the menu.
        var seen = View.FreeView;
        seen = seen with { Min = seen.Min + (View.targetPosition - View.Position).AsVector2() };
        if (House.currentRoom.OrNone() is { } current && seen.Contains(MiddleOf(current).AsVector2())) return;
        House.CurrentRoom = House.roomsInHouse.MinBy(room => Vector3.DistanceSquared(MiddleOf(room), new Vector3(seen.Center, 0)));
    }

    private static Vector3 MiddleOf(EditableRoom room) => room.Object.WorldPosition + CameraController.OverRoom;

    private void PutBack()
    {
        if (CurrentDecorationItem is not { } held) return;
        if (held.Get<PlaceableDecorationItemController>() is { } piece)
        {
            Log.Info("PlaceDeco");
            piece.StorePlaceable();
        }
        else
        {
            Log.Info("MaterialDeco");
            held.Get<DecorationItem>()?.Cancel();
        }
        currentDecorationItem = null;
    }
}
