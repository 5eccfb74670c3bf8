using System.Numerics;

namespace Encore.Game;

/// <summary>How far one bone, or a prop, is from its rest. Angles in degrees, clockwise and for the front view, as the artists write them.</summary>
internal struct BonePlace()
{
    public float Turn, X, Y;
    public float ScaleX = 1, ScaleY = 1;

    /// <summary>Only props fade.</summary>
    public float Alpha = 1;

    public static BonePlace Lerp(in BonePlace a, in BonePlace b, float t) => new()
    {
        Turn = float.Lerp(a.Turn, b.Turn, t),
        X = float.Lerp(a.X, b.X, t),
        Y = float.Lerp(a.Y, b.Y, t),
        ScaleX = float.Lerp(a.ScaleX, b.ScaleX, t),
        ScaleY = float.Lerp(a.ScaleY, b.ScaleY, t),
        Alpha = float.Lerp(a.Alpha, b.Alpha, t),
    };

    /// <summary>Scales and turns about a joint, then moves.</summary>
    public readonly Matrix3x2 About(Vector2 joint, Vector2 to, float mirror, bool scaled = true)
    {
        var (sin, cos) = MathF.SinCos(-Turn * mirror * MathF.PI / 180);
        var (x, y) = scaled ? (ScaleX, ScaleY) : (1, 1);
        var matrix = new Matrix3x2(cos * x, sin * x, -sin * y, cos * y, 0, 0);
        matrix.Translation = to + new Vector2(X * mirror, -Y) - Vector2.Transform(joint, matrix);
        return matrix;
    }
}

/// <summary>A moment of a whole figure.</summary>
internal sealed class FigurePose
{
    public readonly BonePlace[] Bones = new BonePlace[Enum.GetValues<FigureBone>().Length];

    public FigurePose() => Reset();

    public void Reset() => Array.Fill(Bones, new BonePlace());

    public void CopyTo(FigurePose other) => Bones.CopyTo(other.Bones, 0);

    public void Blend(FigurePose from, FigurePose to, float share)
    {
        for (var i = 0; i < Bones.Length; i++) Bones[i] = BonePlace.Lerp(from.Bones[i], to.Bones[i], share);
    }

    /// <summary>Where each bone's pictures lie in a view. From behind everything is mirrored.</summary>
    public void Place(FigureView view, Span<Matrix3x2> matrices)
    {
        var mirror = view == FigureView.B ? -1 : 1;
        for (var i = 0; i < Bones.Length; i++)
        {
            var (joint, parent) = FigureRig.Current.JointOf(view, (FigureBone)i);
            matrices[i] = Bones[(int)Seen((FigureBone)i, view)].About(joint, joint, mirror);
            if (i > 0) matrices[i] *= matrices[(int)parent];
        }
    }

    /// <summary>The bone whose movement a bone shows: from behind, the other arm is the near one.</summary>
    public static FigureBone Seen(FigureBone bone, FigureView view) => view == FigureView.F ? bone : bone switch
    {
        FigureBone.ArmFar => FigureBone.ArmNear,
        FigureBone.ArmNear => FigureBone.ArmFar,
        FigureBone.LegL => FigureBone.LegR,
        FigureBone.LegR => FigureBone.LegL,
        _ => bone,
    };
}
