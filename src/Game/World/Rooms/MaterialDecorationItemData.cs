using Encore.Engine;

namespace Encore.Game;

public enum FloorWallType { Floor, Wall }

/// <summary>A floor covering or a wallpaper.</summary>
public sealed class MaterialDecorationItemData : DecorationItemData
{
    public FloorWallType materialType;

    /// <summary>Names the drawings in "art/world": "floor_wood" is "wood", "wall_left_stars" and "wall_right_stars" are "stars".</summary>
    public string art = "";

    /// <summary>Tint of the shading over walls with this paper.</summary>
    public Color gradColor = Color.White;

    private Template? runtimeCachedItemController;

    /// <summary>What the player sees under the finger while dragging the material.</summary>
    public Template? ItemController => runtimeCachedItemController ??= new Template(Name, () => MaterialDecorationItemController.Declare(this));
    public FloorWallType MaterialType => materialType;

    /// <summary>The floor, or the paper on the right wall.</summary>
    public Picture MaterialSprite => SceneryArt.PictureOf(materialType == FloorWallType.Floor ? $"floor_{art}" : $"wall_right_{art}");
    public override Picture Icon => MaterialSprite;
    public Color GradColor => gradColor;

    /// <summary>Every wall has a drawing of its own, for the light comes from one side.</summary>
    public Picture PictureFor(EditableWall.Wall wall) =>
        wall is EditableWall.Wall.BackLeft or EditableWall.Wall.FrontRight ? SceneryArt.PictureOf($"wall_left_{art}") : MaterialSprite;
}
