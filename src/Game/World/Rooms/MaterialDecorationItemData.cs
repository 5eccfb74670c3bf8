using Encore.Engine;

namespace Encore.Game;

public enum FloorWallType { Floor, Wall }

/// <summary>A floor covering or a wallpaper.</summary>
public class MaterialDecorationItemData : DecorationItemData
{
    public FloorWallType materialType;
    public Picture? materialSprite;

    /// <summary>Tint of the shading over a wall with this paper.</summary>
    public Color gradColor = Color.White;
    public string itemControllerPrefabPathInResources = "";

    /// <summary>What the player sees under the finger while dragging the material.</summary>
    public Template? ItemController => throw new NotImplementedException();
    public FloorWallType MaterialType => materialType;

    public Picture? MaterialSprite
    {
        get => materialSprite;
        set => materialSprite = value;
    }

    public Color GradColor
    {
        get => gradColor;
        set => gradColor = value;
    }
}
