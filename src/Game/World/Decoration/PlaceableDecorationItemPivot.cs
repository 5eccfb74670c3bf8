using Encore.Engine;

namespace Encore.Game;

public enum PlaceableItemPivotType { Placeable, Multidirectional }

/// <summary>One seat of a kind of furniture.</summary>
public class PlaceableDecorationItemPivotData : DataAsset
{
    [NonSerialized] public PlaceableDecorationItemData? parentItem;
    public PlaceableItemPivotType type;
    public string controllerName = "";

    /// <summary>What idols can do at the seat.</summary>
    public List<ActivityTag> spawnableTags = [];

    public List<NActivityData> SpawnableActivities => GetSpanwnableActivities();

    public List<NActivityData> GetSpanwnableActivities() => throw new NotImplementedException();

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

    /// <summary>
    /// Puts somebody on the seat, turned and mirrored as the furniture's art wants it, whatever the sitter's own scale was.
    /// </summary>
    /// <param name="front">Whether the piece shows its front.</param>
    public void Seat(SceneObject person, bool front) => throw new NotImplementedException();

    public string ControllerName
    {
        get => pivotData?.controllerName ?? "";
        set
        {
            if (pivotData is not null) pivotData.controllerName = value;
        }
    }
}
