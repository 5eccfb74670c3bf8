using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A movement of a whole figure, with its faces and the things it holds.</summary>
public sealed class FigureClip : Motion
{
    /// <summary>The tempo at which clips with <see cref="Beats"/> are drawn: dance to a song at <c>Animator.Speed = bpm / Tempo</c>.</summary>
    public const float Tempo = 120;

    internal FigureClip(float length) => Length = length;

    /// <summary>How many beats of a song the clip lasts, or 0.</summary>
    public int Beats { get; internal init; }

    public bool IsSitting { get; internal init; }

    internal bool HasShadow { get; init; } = true;

    /// <summary>What the whole figure turns about.</summary>
    internal Vector2 Origin { get; init; }

    /// <summary>Bones drawn just before the head instead of behind the torso.</summary>
    internal FigureBone[] Front { get; init; } = [];

    internal List<BoneTrack> Bones { get; } = [];
    internal List<FaceKey> Faces { get; } = [];
    internal List<FigureProp> Props { get; } = [];

    protected override MotionPlayer Bind(Animator animator) => new Player(this, animator);

    internal void Sample(float time, FigurePose pose)
    {
        pose.Reset();
        foreach (var track in Bones) track.Apply(ref pose.Bones[(int)track.Bone], time);

        // Kept as a turn about the feet, so that clips with other origins blend.
        ref var body = ref pose.Bones[0];
        var feet = FigureRig.Current.Pivot;
        if (Origin == feet) return;
        var moved = Vector2.Transform(feet, body.About(Origin, Origin, 1)) - feet;
        body.X = moved.X;
        body.Y = -moved.Y;
    }

    internal FaceKey FaceAt(float time)
    {
        var face = default(FaceKey);
        foreach (var key in Faces)
        {
            if (key.From > time) break;
            face = key;
        }
        return face;
    }

    private sealed class Player(FigureClip clip, Animator animator) : MotionPlayer
    {
        private readonly CharacterFigure? figure = animator.Object.GetInChildren<CharacterFigure>(includeInactive: true);

        protected override void Begin() => figure?.Begin(clip);

        protected override void Show(float time, float weight) => figure?.Show(clip, time, weight);
    }
}

/// <summary>One value of a bone, or a prop, over time.</summary>
internal sealed record BoneTrack(FigureBone Bone, BoneValue Value, AnimationCurve Curve)
{
    public void Apply(ref BonePlace place, float time)
    {
        var value = Curve.At(time);
        switch (Value)
        {
            case BoneValue.Rot: place.Turn = value; break;
            case BoneValue.X: place.X = value; break;
            case BoneValue.Y: place.Y = value; break;
            case BoneValue.Sx: place.ScaleX = value; break;
            case BoneValue.Sy: place.ScaleY = value; break;
            default: place.Alpha = value; break;
        }
    }
}

internal enum BoneValue
{
    Rot,
    X,
    Y,
    Sx,
    Sy,
    Alpha,
}

/// <summary>A face held until the next; null and 0 are the character's own.</summary>
internal readonly record struct FaceKey(float From, string? Mood, int Mouth);

/// <summary>A thing that a clip hangs on a bone.</summary>
internal sealed class FigureProp
{
    public required Picture Picture { get; init; }

    /// <summary>The point of the picture that lies at <see cref="At"/> and that it turns about.</summary>
    public required Vector2 Joint { get; init; }
    public required Vector2 At { get; init; }
    public required FigureBone Bone { get; init; }

    /// <summary>In front of the bone's pictures, not behind them.</summary>
    public bool IsOver { get; init; }

    /// <summary>Goes with the bone but does not turn with it.</summary>
    public bool IsUpright { get; init; }

    /// <summary>Not to be seen from behind.</summary>
    public bool IsOnFace { get; init; }

    public List<BoneTrack> Tracks { get; } = [];

    public BonePlace PlaceAt(float time)
    {
        var place = new BonePlace();
        foreach (var track in Tracks) track.Apply(ref place, time);
        return place;
    }
}
