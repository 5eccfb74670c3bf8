using System.Numerics;
using System.Text.Json.Serialization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>F shows the face, B the back of the head.</summary>
public enum FigureView
{
    F,
    B,
}

/// <summary>What can be dressed, each with one item.</summary>
public enum FigureZone
{
    Hair,
    Eyes,
    Mouth,
    Top,
    Bottom,
    Shoes,
    Accessory,
    Skin,
}

/// <summary>Body is the whole figure.</summary>
public enum FigureBone
{
    Body,
    Torso,
    Head,
    Hair,
    ArmFar,
    ArmNear,
    LegL,
    LegR,
}

/// <summary>In which a part is to be seen.</summary>
public enum RigPose
{
    Any,
    Stand,
    Sit,
}

/// <summary>A place for a picture.</summary>
public sealed record RigPart(FigureView View, int Order, FigureZone Zone, string Part, RigPose Pose, FigureBone Bone)
{
    /// <summary>Names the part's scene object; it begins with the zone.</summary>
    [JsonIgnore] public string Name => $"{Zone}_{Part}";
}

/// <summary>A bone without a parent hangs on the body.</summary>
internal sealed record RigBone(float[] Joint, FigureBone? Parent);

internal sealed record RigTable(
    float[] Canvas, [property: JsonPropertyName("px_per_unit")] float PixelsPerUnit, float[] Pivot, Dictionary<FigureView, Dictionary<FigureBone, RigBone>> Bones, RigPart[] Parts);

/// <summary>
/// How figures are built: bones with their joints, and places for pictures from back to front. Joints are in pixels of the
/// drawing, counted from its upper left corner, but with y upwards as everywhere: so all y are negative.
/// </summary>
public sealed class FigureRig
{
    private static readonly Lazy<FigureRig> Loaded = new(static () => new FigureRig());

    private readonly BoneJoint[][] joints;

    private FigureRig()
    {
        var table = CharacterFiles.Read<RigTable>("rig.json");
        PixelsPerUnit = table.PixelsPerUnit;
        Pivot = CharacterFiles.PointOf(table.Pivot);
        Drawing = Rect.FromCorners(Vector2.Zero, CharacterFiles.PointOf(table.Canvas));
        joints = [.. Enum.GetValues<FigureView>().Select(view => Joints(table.Bones[view]))];
        Parts = table.Parts;

        BoneJoint[] Joints(Dictionary<FigureBone, RigBone> bones)
        {
            var result = new BoneJoint[Enum.GetValues<FigureBone>().Length];
            result[(int)FigureBone.Body] = new BoneJoint(Pivot, FigureBone.Body);
            foreach (var (name, bone) in bones) result[(int)name] = new BoneJoint(CharacterFiles.PointOf(bone.Joint), bone.Parent ?? FigureBone.Body);
            return result;
        }
    }

    public static FigureRig Current => Loaded.Value;

    public float PixelsPerUnit { get; }

    /// <summary>Between the feet: stands on the object's position.</summary>
    public Vector2 Pivot { get; }

    /// <summary>The area that every part's picture fills.</summary>
    public Rect Drawing { get; }

    /// <summary>From back to front.</summary>
    public IReadOnlyList<RigPart> Parts { get; }

    internal BoneJoint JointOf(FigureView view, FigureBone bone) => joints[(int)view][(int)bone];
}

internal readonly record struct BoneJoint(Vector2 Place, FigureBone Parent);
