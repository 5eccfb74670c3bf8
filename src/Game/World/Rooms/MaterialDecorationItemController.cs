using Encore.Engine;

namespace Encore.Game;

/// <summary>A material on its way from the menu to a room.</summary>
public class MaterialDecorationItemController : Component
{
    public SpriteRenderer? renderer;
    public MaterialDecorationItemData? itemData;
    public EditableRoom? currentRoom;

    public SpriteRenderer? Renderer => renderer;
    public MaterialDecorationItemData? ItemData => itemData;
    public Collider? Col { get; private set; }

    public void SetStyle(EditableRoom? room) => throw new NotImplementedException();

    public void SetStyle() => throw new NotImplementedException();
}
