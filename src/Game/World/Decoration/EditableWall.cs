using Encore.Engine;

namespace Encore.Game;

/// <summary>One wall of a room, with a wallpaper of its own.</summary>
public class EditableWall : Component
{
    public enum Wall { BackLeft, BackRight, FrontLeft, FrontRight }

    public SpriteRenderer? wall, wallsGradient;
    public SceneObject? highlight;
    public Wall wallPosition;
    public MaterialDecorationItemData? currentWallpaper;

    public EditableRoom? Room => throw new NotImplementedException();

    public void SetWallpaper(MaterialDecorationItemData material) => throw new NotImplementedException();

    public void ToggleHighlights(bool status) => throw new NotImplementedException();
}
