using System.Numerics;
using System.Text.Json;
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

/// <summary>A place for a picture. Pose is "any", "stand" or "sit".</summary>
public sealed record RigPart(FigureView View, int Order, FigureZone Zone, string Part, string Pose, FigureBone Bone)
{
    /// <summary>Names the part's scene object; it begins with the zone.</summary>
    public string Name => $"{Zone}_{Part}";
}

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
        using var file = CharacterFiles.Open("rig.json");
        var root = file.RootElement;
        PixelsPerUnit = root.GetProperty("pixelsPerUnit").GetSingle();
        Pivot = CharacterFiles.PointOf(root.GetProperty("pivot"));
        Drawing = Rect.FromCorners(Vector2.Zero, CharacterFiles.PointOf(root.GetProperty("canvas")));
        joints = [.. Enum.GetValues<FigureView>().Select(view => Joints(root.GetProperty("bones").GetProperty(view.ToString())))];
        Parts = [.. root.GetProperty("parts").EnumerateArray().Select(static part => new RigPart(
            Enum.Parse<FigureView>(part.GetProperty("view").GetString()!),
            part.GetProperty("order").GetInt32(),
            Enum.Parse<FigureZone>(part.GetProperty("zone").GetString()!),
            part.GetProperty("part").GetString()!,
            part.GetProperty("pose").GetString()!,
            Enum.Parse<FigureBone>(part.GetProperty("bone").GetString()!)))];

        BoneJoint[] Joints(JsonElement bones)
        {
            var result = new BoneJoint[Enum.GetValues<FigureBone>().Length];
            result[(int)FigureBone.Body] = new BoneJoint(Pivot, FigureBone.Body);
            foreach (var bone in bones.EnumerateObject())
            {
                var parent = bone.Value.GetProperty("parent").GetString();
                result[(int)Enum.Parse<FigureBone>(bone.Name)] = new BoneJoint(
                    CharacterFiles.PointOf(bone.Value.GetProperty("joint")), parent is null ? FigureBone.Body : Enum.Parse<FigureBone>(parent));
            }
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
