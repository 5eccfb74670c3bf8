using Encore.Engine;

namespace Encore.Game;

/// <summary>Which cells of a room a piece lies on.</summary>
public enum PlaceableType { Floor, Carpet, Wall }

/// <summary>Which way somebody using a piece looks.</summary>
public enum OrientationType { All, OnlyFront, OnlyBack }

/// <summary>A piece of furniture, a carpet or something for the wall.</summary>
public class PlaceableDecorationItemData : DecorationItemData
{
    public string itemControllerPrefabPathInResources = "";
    public PlaceableType placeableType;
    public OrientationType orientationType;

    /// <summary>Footprint in cells: x up and to the right, y up and to the left.</summary>
    public Cell itemSize = new(1, 1);
    public CharacterPose requiredCharacterPoseEnumeration = CharacterPose.None;
    public string textureFrontGuid = "", textureBackGuid = "";

    /// <summary>Idols use the piece.</summary>
    public bool useInteraction;
    public StationType interaccionType = StationType.None;
    public Template? uiIconPrefab;
    public List<PlaceableDecorationItemPivotData> activityPivots = [];

    /// <summary>The template of the piece as it stands in a room; instantiate it for a new one.</summary>
    public Template? ItemController => throw new NotImplementedException();
    public PlaceableType PlaceableType => placeableType;
    public OrientationType OrientationType => orientationType;
    public CharacterPose RequiredCharacterPose => requiredCharacterPoseEnumeration;
    public string TextureFrontGuid => textureFrontGuid;
    public string TextureBackGuid => textureBackGuid;
    public bool UseInteraction => useInteraction;
    public StationType InteracctionType => interaccionType;
    public IReadOnlyList<PlaceableDecorationItemPivotData> ActivityPivots => activityPivots;

    public Cell Size
    {
        get => itemSize;
        set => itemSize = value;
    }

    public Template? IconPrefab
    {
        get => uiIconPrefab;
        set => uiIconPrefab = value;
    }

    public PlaceableDecorationItemPivotData? GetRandomPivot() => throw new NotImplementedException();
    public bool HasActivityInAnyPivot(NActivityData activity) => throw new NotImplementedException();
    public List<NActivityData> GetAllActivitiesInEveryPivot() => throw new NotImplementedException();
}
