using Encore.Engine;

namespace Encore.Game;

/// <summary>Which cells of a room a piece lies on.</summary>
public enum PlaceableType { Floor, Carpet, Wall }

/// <summary>Which way somebody using a piece looks.</summary>
public enum OrientationType { All, OnlyFront, OnlyBack }

/// <summary>
/// A piece of furniture, a carpet or something for the wall. Size, sides and seats are those of its drawing.
/// </summary>
public sealed class PlaceableDecorationItemData : DecorationItemData
{
    /// <summary>Names the drawing in "art/world/furniture.json".</summary>
    public string art = "";

    /// <summary>What idols can do here; nothing: they do not use the piece.</summary>
    public List<ActivityTag> spawnableTags = [];

    /// <summary>What they can do on the first, the second … seat, where that differs.</summary>
    public List<List<ActivityTag>> seatTags = [];
    public StationType interaccionType = StationType.None;

    private FurnitureSketch? sketch;
    private Cell? itemSize;
    private Template? runtimeCachedItemController;
    private List<PlaceableDecorationItemPivotData>? activityPivots;

    public FurnitureSketch Sketch => sketch ??= FurnitureArt.Current.Pieces.GetValueOrDefault(art)
        ?? throw new KeyNotFoundException($"Nobody has drawn \"{art}\", which {this} wants to show.");

    /// <summary>The side on which people show their faces, if there is one.</summary>
    internal FurnitureSide FrontSide => Sketch.Picture ?? (FacesBack(Sketch.Front!) && !FacesBack(Sketch.Back!) ? Sketch.Back! : Sketch.Front!);
    internal FurnitureSide BackSide => Sketch.Picture ?? (FrontSide == Sketch.Front ? Sketch.Back! : Sketch.Front!);

    public PlaceableType PlaceableType => Sketch.Kind switch
    {
        FurnitureKind.Flat => PlaceableType.Carpet,
        FurnitureKind.Wall => PlaceableType.Wall,
        _ => PlaceableType.Floor,
    };

    /// <summary>Footprint in cells: x up and to the right, y up and to the left.</summary>
    public Cell Size
    {
        get => itemSize ?? Sketch.Size;
        set => itemSize = value;
    }

    public OrientationType OrientationType =>
        FacesBack(FrontSide) ? OrientationType.OnlyBack : FacesBack(BackSide) ? OrientationType.All : OrientationType.OnlyFront;

    public CharacterPose RequiredCharacterPose => PoseOf(FrontSide)?.Legs switch
    {
        SeatLegs.Sit => CharacterPose.Sit,
        SeatLegs.Stand => CharacterPose.Stand,
        _ => CharacterPose.None,
    };

    public override Picture Icon => (Sketch.Picture ?? Sketch.Front!).Picture;
    public override Picture? IconOver => (Sketch.Picture ?? Sketch.Front!).OverPicture;
    public string TextureFrontGuid => FrontSide.File;
    public string TextureBackGuid => BackSide.File;

    /// <summary>What idols do on its first seat.</summary>
    public ActivityTag FirstTag => TagsOf(0).FirstOrDefault();

    /// <summary>Idols use the piece.</summary>
    public bool UseInteraction => spawnableTags.Count > 0 || seatTags.Count > 0;
    public StationType InteracctionType => interaccionType;

    /// <summary>The piece as it stands in a room; instantiate it for a new one.</summary>
    public Template? ItemController => runtimeCachedItemController ??= new Template(Name, () => FurnitureTemplate.Declare(this));

    /// <summary>One entry for each seat.</summary>
    public IReadOnlyList<PlaceableDecorationItemPivotData> ActivityPivots => activityPivots ??= UseInteraction
        ? [.. FrontSide.Seats.Select((_, i) => new PlaceableDecorationItemPivotData { parentItem = this, controllerName = $"Seat {i + 1}", spawnableTags = [.. TagsOf(i)] })]
        : [];

    public PlaceableDecorationItemPivotData? GetRandomPivot() => ActivityPivots.Count == 0 ? null : Chance.Pick(ActivityPivots);

    public bool HasActivityInAnyPivot(NActivityData activity) => ActivityPivots.Any(pivot => pivot.SpawnableActivities.Contains(activity));

    /// <summary>Seat by seat, so that an activity can be there more than once.</summary>
    public List<NActivityData> GetAllActivitiesInEveryPivot() => [.. ActivityPivots.SelectMany(static pivot => pivot.SpawnableActivities)];

    internal static SeatPose? PoseOf(FurnitureSide side) => side.Seats is [{ Pose: var pose }, ..] ? FurnitureArt.PoseOf(pose) : null;

    private List<ActivityTag> TagsOf(int seat) => seatTags.ElementAtOrDefault(seat) ?? spawnableTags;

    private static bool FacesBack(FurnitureSide side) => side.Seats is [{ Look: SeatLook.Back }, ..];
}
