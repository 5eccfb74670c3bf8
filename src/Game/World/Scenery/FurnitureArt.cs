using System.Numerics;
using System.Text.Json.Serialization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>Where a piece goes.</summary>
public enum FurnitureKind
{
    Floor,

    /// <summary>On the floor, under people's feet.</summary>
    Flat,
    Wall,
}

/// <summary>Whether a person's face is to be seen.</summary>
public enum SeatLook
{
    Front,
    Back,
}

/// <summary>What is to be seen of a person's legs.</summary>
public enum SeatLegs
{
    Stand,
    Sit,
    None,
}

/// <summary>Where one person goes on a piece. Points are in pixels of the picture, y downwards, as the artists write them.</summary>
/// <param name="At">The seat; for a pose that stands or lies, the feet.</param>
/// <param name="Turn">Degrees, clockwise about the feet.</param>
public sealed record SeatArt(float[] At, string Pose, SeatLook Look, bool Mirror = false, float Turn = 0, float[]? Head = null);

/// <summary>One side of a piece. What is "over" is drawn in front of the people on it.</summary>
public sealed record FurnitureSide(string File, float[] Pivot, string? Over = null, SeatArt[]? Anchors = null)
{
    [JsonIgnore] public Picture Picture => SceneryArt.PictureOf(File);
    [JsonIgnore] public Picture? OverPicture => Over is null ? null : SceneryArt.PictureOf(Over);
    [JsonIgnore] public SeatArt[] Seats => Anchors ?? [];

    /// <summary>From the picture's pixels to units beside the pivot.</summary>
    public Vector2 ToUnits(float x, float y) => new Vector2(x - Pivot[0], Pivot[1] - y) / Picture.PixelsPerUnit;
}

/// <summary>One drawn piece. Flat and wall pieces have a single picture.</summary>
public sealed record FurnitureSketch(FurnitureKind Kind, int[] Footprint, FurnitureSide? Front = null, FurnitureSide? Back = null, FurnitureSide? Picture = null)
{
    [JsonIgnore] public Cell Size => new(Footprint[0], Footprint[1], 1);
}

/// <summary>How a person is held on a piece.</summary>
/// <param name="Drop">The person's feet lie that many pixels below the seat.</param>
/// <param name="Without">Clothes that are put off.</param>
public sealed record SeatPose(SeatLegs Legs, float Drop = 0, FigureZone[]? Without = null)
{
    public bool Hides(RigPart part) => (Legs == SeatLegs.None && part.Pose != RigPose.Any) || Without?.Contains(part.Zone) == true;
}

/// <summary>What the artists say about furniture.</summary>
public sealed record FurnitureArt(Dictionary<string, SeatPose> Poses, Dictionary<string, FurnitureSketch> Pieces) : PictureFacts
{
    private const string Table = "art/world/furniture.json";

    private static readonly Lazy<FurnitureArt> Loaded = new(static () => ArtTable.Read<FurnitureArt>(Table));

    public static FurnitureArt Current => Loaded.Value;

    public static SeatPose PoseOf(string name) => Current.Poses.Entry(name, Table + ": poses");
}
