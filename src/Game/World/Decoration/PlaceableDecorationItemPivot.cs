using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

public enum PlaceableItemPivotType
{
    Placeable = 0,
    Multidirectional = 1,
}

/// <summary>One seat of a kind of furniture.</summary>
public sealed class PlaceableDecorationItemPivotData
{
    public PlaceableDecorationItemData? parentItem;
    public PlaceableItemPivotType type;
    public string controllerName = "";

    /// <summary>What idols can do at the seat.</summary>
    public List<ActivityTag> spawnableTags = [];

    private List<NActivityData>? cachedSpawnableActivities;

    /// <summary>The activities with one of the tags; looked for once.</summary>
    public List<NActivityData> SpawnableActivities =>
        cachedSpawnableActivities ??= [.. ActivityTagsUtility.FindActivitiesWithTags(spawnableTags)];

    public void Initialize(PlaceableDecorationItemData parentItem) => this.parentItem = parentItem;

    public List<NActivityData> GetSpanwnableActivities() => SpawnableActivities;

    public override string ToString() => $"Parent item: {parentItem?.Name}, Name: {controllerName}";
}

/// <summary>One seat of a piece that stands in a room.</summary>
public sealed class PlaceableDecorationItemPivot(PlaceableDecorationItemPivotData pivotData, SceneObject frontPivot, SceneObject backPivot)
{
    public PlaceableDecorationItemPivotData pivotData = pivotData;

    /// <summary>Where somebody sits while the piece shows its front, and while it shows its back.</summary>
    public readonly SceneObject frontPivot = frontPivot, backPivot = backPivot;
    public bool IsUsed;

    public PlaceableDecorationItemData? parentItem => pivotData.parentItem;

    public string ControllerName
    {
        get => pivotData.controllerName;
        set => pivotData.controllerName = value;
    }

    /// <summary>
    /// Puts somebody on the seat, turned and mirrored as the furniture's art wants it, whatever the sitter's own scale was.
    /// </summary>
    /// <param name="front">Whether the piece shows its front.</param>
    public void Seat(SceneObject person, bool front)
    {
        person.Parent = front ? frontPivot : backPivot;
        person.Position = new Vector3(0, 0, -0.15f);
        person.Angle = 0;
        person.Scale = Vector2.Abs(person.Scale);
        if (person.GetInChildren<CharacterFigure>(includeInactive: true) is not { } figure || parentItem is not { } item) return;
        figure.Object.Scale = Vector2.Abs(figure.Object.Scale);
        figure.SeatPose = PlaceableDecorationItemData.PoseOf(front ? item.FrontSide : item.BackSide);
    }
}
