using Encore.Engine;

namespace Encore.Game;

public enum PlaceableItemPivotType { Placeable, Multidirectional }

/// <summary>One seat of a kind of furniture.</summary>
public class PlaceableDecorationItemPivotData : DataAsset
{
    [NonSerialized] public PlaceableDecorationItemData? parentItem;
    public PlaceableItemPivotType type;
    public string controllerName = "";

    public void Initialize(PlaceableDecorationItemData parentItem) => this.parentItem = parentItem;

    public override string ToString() => $"Parent item: {parentItem?.dataName}, Name: {controllerName}";
}

/// <summary>One seat of a piece that stands in a room.</summary>
public sealed class PlaceableDecorationItemPivot(PlaceableDecorationItemData? parentItem)
{
    public readonly PlaceableDecorationItemData? parentItem = parentItem;
    public PlaceableDecorationItemPivotData? pivotData;

    /// <summary>Where somebody sits while the piece shows its front, and while it shows its back.</summary>
    public SceneObject? frontPivot, backPivot;
    public bool IsUsed;

    public string ControllerName
    {
        get => pivotData?.controllerName ?? "";
        set
        {
            if (pivotData is not null) pivotData.controllerName = value;
        }
    }
}
