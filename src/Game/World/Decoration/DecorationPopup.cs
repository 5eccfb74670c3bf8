using Encore.Engine;

namespace Encore.Game;

/// <summary>The menu of all pieces, floors and wallpapers; the academy is in decoration mode while it lives.</summary>
public class DecorationPopup : ModalWithClosePopup
{
    public enum MenuOption { WallDeco, FloorDeco, Floor, Wall }

    [Flags]
    public enum FilterFurniture { None = 0, Rest = 2, Sleep = 4, Clean = 8, Training = 16 }

    public SceneObject? currentDecorationItem;

    public Button? CloseButton => _closeButton;
    public List<DecorationItem> CurrentItems { get; } = [];

    /// <summary>What is being dragged out of the menu: a new piece, or the cell of a material.</summary>
    public SceneObject? CurrentDecorationItem => currentDecorationItem.OrNone();

    public void SetCurrentGameObject(SceneObject? item) => currentDecorationItem = item;

    public void ForceSetData() => throw new NotImplementedException();
}
