using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// How a moment of a clip becomes a picture.
public sealed partial class CharacterFigure
{
    // The head with a hat, raised hands and what floats beside them.
    private const float Reach = 70;

    private static readonly Lazy<Picture> Shadow = new(static () => Pictures.Load(CharacterFiles.Folder + "shadow"));

    private readonly (FigureBone Bone, FigurePart[] Parts)[][] runs;
    private readonly FigurePart[] hats;
    private readonly FigurePose pose = new(), left = new(), next = new();
    private FigureClip? clip;
    private float clipTime, clipWeight;
    private bool switchesHard = true;

    public override Rect Bounds
    {
        get
        {
            var rig = FigureRig.Current;
            var drawing = new Rect(0, rig.Size.Y, rig.Size.X, -rig.Size.Y).Grow(Reach);
            return drawing.Transform(pose.Bones[0].About(rig.Pivot, rig.Pivot, Mirror)).Transform(ToUnits);
        }
    }

    /// <summary>Whether the point lies on the body, between feet and crown.</summary>
    public override bool Contains(Vector2 point)
    {
        var rig = FigureRig.Current;
        var body = pose.Bones[0].About(rig.Pivot, rig.Pivot, Mirror) * ToUnits;
        if (!Matrix3x2.Invert(body, out var toDrawing)) return false;
        return new Rect(55, -376, 150, 340).Contains(Vector2.Transform(point, toDrawing));
    }

    private float Mirror => View == FigureView.B ? -1 : 1;

    private static Matrix3x2 ToUnits { get; } =
        Matrix3x2.CreateTranslation(-FigureRig.Current.Pivot) * Matrix3x2.CreateScale(1 / FigureRig.Current.PixelsPerUnit);

    internal void Begin(FigureClip begun)
    {
        // Legs are drawn anew for sitting, and a figure that was not seen yet has nothing to come from.
        switchesHard = clip is null || clip.IsSitting != begun.IsSitting;
        pose.CopyTo(left);
        clip = begun;
        IsSitting = begun.IsSitting;
    }

    internal void Show(FigureClip shown, float time, float weight)
    {
        clipTime = time;
        clipWeight = switchesHard ? 1 : weight;
        shown.Sample(time, next);
        pose.Blend(left, next, clipWeight);
    }

    protected override void Draw(Painter painter)
    {
        var view = View;
        var own = painter.Transform;
        var surface = ToUnits * own;
        Span<Matrix3x2> bones = stackalloc Matrix3x2[pose.Bones.Length];
        pose.Place(view, bones);
        for (var i = 0; i < bones.Length; i++) bones[i] *= surface;

        if (HasShadow && clip is not { HasShadow: false } && standing[(int)view].Active) DrawShadow(painter, surface);
        var face = FaceNow();
        var brought = view == FigureView.F && clip is not null ? clip.Front : [];
        DrawProps(painter, FigureBone.Body, isOver: false, view, bones, surface);
        foreach (var run in runs[(int)view])
        {
            if (brought.Contains(run.Bone)) continue;
            if (run.Bone == FigureBone.Head)
            {
                foreach (var other in runs[(int)view])
                    if (brought.Contains(other.Bone)) DrawRun(painter, other, view, bones, surface, face);
            }
            DrawRun(painter, run, view, bones, surface, face);
        }
        DrawProps(painter, FigureBone.Body, isOver: true, view, bones, surface);
        painter.Transform = own;
    }

    private void DrawRun(
        Painter painter, in (FigureBone Bone, FigurePart[] Parts) run, FigureView view, ReadOnlySpan<Matrix3x2> bones, in Matrix3x2 surface, FaceKey face)
    {
        var moving = FigurePose.Seen(run.Bone, view);
        DrawProps(painter, moving, isOver: false, view, bones, surface);
        foreach (var part in run.Parts)
        {
            if (!part.Object.ActiveInHierarchy || ShownOn(part, view, face) is not { } picture) continue;
            var matrix = bones[(int)run.Bone];
            painter.Transform = part.IsMoved(out var moved) ? moved * matrix : matrix;
            Paint(painter, picture, part.Tint * Tint);
        }
        DrawProps(painter, moving, isOver: true, view, bones, surface);
    }

    /// <summary>Hair lies flat under some hats, and faces follow the clip and the mood.</summary>
    private Picture? ShownOn(FigurePart part, FigureView view, FaceKey face) => part.Place.Zone switch
    {
        FigureZone.Hair => part.ShownAs(Wardrobe.Current.HairUnder(hats[(int)view].Item, part.Item)),
        FigureZone.Eyes when face.Mood is { } mood => part.ShownAs(CharacterTable.Current.EyesFor(part.Item, mood)),
        FigureZone.Mouth when face.Mouth != 0 => part.ShownAs(face.Mouth),
        _ => part.Picture,
    };

    private FaceKey FaceNow()
    {
        var face = clip?.FaceAt(clipTime) ?? default;
        if (Mood is null) return face;
        // Talking and blinking go on in every mood.
        return new FaceKey(0, face.Mood == "blink" ? "blink" : Mood, face.Mouth != 0 ? face.Mouth : CharacterTable.Current.Moods[Mood].Mouth);
    }

    private void DrawProps(Painter painter, FigureBone bone, bool isOver, FigureView view, ReadOnlySpan<Matrix3x2> bones, in Matrix3x2 surface)
    {
        if (clip is null) return;
        foreach (var prop in clip.Props)
        {
            if (prop.Bone != bone || prop.IsOver != isOver) continue;
            var place = prop.PlaceAt(clipTime);
            var alpha = place.Alpha * clipWeight;
            if (alpha <= 0) continue;
            painter.Transform = MatrixOf(prop, place, view, bones, surface);
            Paint(painter, prop.Picture, Tint.WithAlpha(Tint.A * alpha));
        }
    }

    private Matrix3x2 MatrixOf(FigureProp prop, in BonePlace place, FigureView view, ReadOnlySpan<Matrix3x2> bones, in Matrix3x2 surface)
    {
        var mirror = view == FigureView.B ? -1 : 1;
        var hung = FigurePose.Seen(prop.Bone, view);
        var (joint, parent) = FigureRig.Current.JointOf(view, hung);
        var bone = pose.Bones[(int)prop.Bone].About(joint, joint, mirror, scaled: false)
            * (hung == FigureBone.Body ? surface : bones[(int)parent]);
        var at = Seen(prop.At);
        if (prop.IsUpright)
        {
            if (!Matrix3x2.Invert(surface, out var back)) return bone;
            at = Vector2.Transform(Vector2.Transform(at, bone), back);
            bone = surface;
        }
        var matrix = place.About(Seen(prop.Joint), at, mirror) * bone;
        return mirror < 0 ? Flip * matrix : matrix;

        Vector2 Seen(Vector2 point) => mirror < 0 ? Vector2.Transform(point, Flip) : point;
    }

    private static Matrix3x2 Flip { get; } = Matrix3x2.CreateScale(new Vector2(-1, 1), FigureRig.Current.Pivot);

    /// <summary>The shadow stays on the floor and shrinks while the figure is in the air.</summary>
    private void DrawShadow(Painter painter, in Matrix3x2 surface)
    {
        const float NoneAbove = 170;
        var body = pose.Bones[0];
        var size = 1 - Math.Max(0, -body.Y) / NoneAbove;
        if (size <= 0) return;
        var matrix = Matrix3x2.CreateScale(size, FigureRig.Current.Pivot);
        matrix.Translation += new Vector2(body.X * Mirror, 0);
        painter.Transform = matrix * surface;
        Paint(painter, Shadow.Value, Color.White.WithAlpha(Tint.A));
    }

    /// <summary>Every picture fills the whole drawing.</summary>
    private static void Paint(Painter painter, Picture picture, Color tint)
    {
        var size = FigureRig.Current.Size;
        painter.Draw(picture, new Rect(0, size.Y, size.X, -size.Y), tint);
    }

    private FigurePart HatOf(FigureView view) => parts.First(p => p.Place.Zone == FigureZone.Accessory && p.Place.View == view);

    private (FigureBone, FigurePart[])[] RunsOf(FigureView view) =>
        [.. parts.Where(p => p.Place.View == view).OrderBy(static p => p.Place.Order).GroupBy(static p => p.Place.Bone).Select(static g => (g.Key, g.ToArray()))];
}
