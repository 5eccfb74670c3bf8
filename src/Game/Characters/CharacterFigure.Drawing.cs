using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// How a moment of a clip becomes a picture.
public sealed partial class CharacterFigure
{
    /// <summary>From the soles to the crown, in world units.</summary>
    public const float Height = 1.7f;

    /// <summary>Of the drawing, between the soles and the crown.</summary>
    private static readonly Rect Body = new(55, -376, 150, 340);

    private static readonly Vector2 MiddleOfHead = new(130, -110);

    // The head with a hat, raised hands and what floats beside them.
    private const float Reach = 70;

    private static readonly Lazy<Picture> Shadow = new(static () => Pictures.Load(CharacterFiles.Folder + "shadow"));

    private readonly (FigureBone Bone, FigurePart[] Parts)[][] runs;
    private readonly FigurePart[] hats;
    private readonly FigurePose pose = new(), left = new(), next = new();
    private FigureClip? clip;
    private FigureProp? carried;
    private float clipTime, clipWeight;
    private bool switchesHard = true;
    private BonePlace bodyAtRest = new();

    // While it draws: where the figure's drawing lies on the surface, what is seen, and where the bones are in the drawing.
    private readonly Matrix3x2[] bones = new Matrix3x2[Enum.GetValues<FigureBone>().Length];
    private Matrix3x2 surface;
    private Painter? painter;
    private List<PictureLayer>? layers;
    private FigureView drawn;
    private FaceKey face;

    public override Rect Bounds
    {
        get
        {
            var rig = FigureRig.Current;
            return rig.Drawing.Grow(Reach).Transform(pose.Bones[0].About(rig.Pivot, rig.Pivot, Mirror)).Transform(ToUnits);
        }
    }

    /// <summary>Whether the point lies on the body, between feet and crown.</summary>
    public override bool Contains(Vector2 point)
    {
        var rig = FigureRig.Current;
        var body = pose.Bones[0].About(rig.Pivot, rig.Pivot, Mirror) * ToUnits;
        if (!Matrix3x2.Invert(body, out var toDrawing)) return false;
        return Body.Contains(Vector2.Transform(point, toDrawing));
    }

    /// <summary>The middle of the head, as the clip holds it when it begins: signs above it do not nod with the figure.</summary>
    public Vector2 Head
    {
        get
        {
            var pivot = FigureRig.Current.Pivot;
            return Vector2.Transform(MiddleOfHead, bodyAtRest.About(pivot, pivot, Mirror) * ToUnits);
        }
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
        begun.Sample(0, next);
        bodyAtRest = next.Bones[0];
    }

    internal void Show(FigureClip shown, float time, float weight)
    {
        clipTime = time;
        clipWeight = switchesHard ? 1 : weight;
        shown.Sample(time, next);
        pose.Blend(left, next, clipWeight);
        if (IsMovedInAir) pose.Bones[(int)FigureBone.Body].Y = 0;
    }

    protected override void Draw(Painter painter)
    {
        var own = painter.Transform;
        surface = ToUnits * own;
        this.painter = painter;
        DrawParts();
        this.painter = null;
        painter.Transform = own;
    }

    /// <summary>The parts of a picture that shows a moment of a clip. The figure needs no scene for it.</summary>
    /// <param name="shown">The clip.</param>
    /// <param name="time">The moment.</param>
    /// <param name="place">Where the drawing lies in the picture; both count downwards from the upper left corner.</param>
    internal List<PictureLayer> LayersOf(FigureClip shown, float time, Matrix3x2 place)
    {
        Begin(shown);
        Show(shown, time, 1);
        // The drawing's own units, but downwards as pictures count.
        surface = Matrix3x2.CreateScale(1, -1) * place;
        layers = [];
        DrawParts();
        var result = layers;
        layers = null;
        return result;
    }

    private void DrawParts()
    {
        drawn = View;
        RefreshFace();
        pose.Place(drawn, bones);

        if (HasShadow && (FloorBelow > 0 || clip is not { HasShadow: false }) && standing[(int)drawn].Active) DrawShadow();
        var brought = drawn == FigureView.F && clip is not null ? clip.Front : [];
        DrawProps(FigureBone.Body, areOver: false);
        foreach (var run in runs[(int)drawn])
        {
            if (brought.Contains(run.Bone)) continue;
            if (run.Bone == FigureBone.Head)
            {
                foreach (var other in runs[(int)drawn])
                    if (brought.Contains(other.Bone)) DrawRun(other.Bone, other.Parts);
            }
            DrawRun(run.Bone, run.Parts);
        }
        DrawProps(FigureBone.Body, areOver: true);
    }

    private void DrawRun(FigureBone bone, FigurePart[] pictures)
    {
        var moving = FigurePose.Seen(bone, drawn);
        DrawProps(moving, areOver: false);
        foreach (var part in pictures)
        {
            if (!IsSeen(part) || SeatPose?.Hides(part.Place) == true || ShownOn(part) is not { } picture) continue;
            var matrix = bones[(int)bone] * surface;
            Paint(picture, part.IsMoved(out var moved) ? moved * matrix : matrix, part.Tint * Tint);
        }
        DrawProps(moving, areOver: true);
    }

    /// <summary>Hair lies flat under some hats, and faces follow the clip and the mood.</summary>
    internal Picture? ShownOn(FigurePart part) => part.Place.Zone switch
    {
        FigureZone.Hair => part.ShownAs(Wardrobe.Current.HairUnder(hats[(int)drawn].Item, part.Item)),
        FigureZone.Eyes when face.Mood is { } mood => part.ShownAs(CharacterTable.Current.EyesFor(part.Item, mood)),
        FigureZone.Mouth when face.Mouth != 0 => part.ShownAs(face.Mouth),
        _ => part.Picture,
    };

    internal void RefreshFace()
    {
        face = clip?.FaceAt(clipTime) ?? default;
        if (Mood is null) return;
        // Talking and blinking go on in every mood, but nobody smiles between two sad words.
        const int FirstSmile = 251, LastSmile = 253;
        var mouth = face.Mouth is 0 or (>= FirstSmile and <= LastSmile) ? CharacterTable.Current.Moods[Mood].Mouth : face.Mouth;
        face = new FaceKey(0, face.Mood == "blink" ? "blink" : Mood, mouth);
    }

    private void DrawProps(FigureBone bone, bool areOver)
    {
        if (carried?.Bone == bone && carried.IsOver == areOver) Paint(carried.Picture, MatrixOf(carried, new BonePlace()) * surface, Tint);
        if (clip is null) return;
        foreach (var prop in clip.Props)
        {
            if (prop.Bone != bone || prop.IsOver != areOver || (prop.IsOnFace && drawn == FigureView.B)) continue;
            var place = prop.PlaceAt(clipTime);
            var alpha = place.Alpha * clipWeight;
            if (alpha <= 0) continue;
            Paint(prop.Picture, MatrixOf(prop, place) * surface, Tint.WithAlpha(Tint.A * alpha));
        }
    }

    /// <summary>Props follow their bone, but do not stretch with it.</summary>
    private Matrix3x2 MatrixOf(FigureProp prop, in BonePlace place)
    {
        var hung = FigurePose.Seen(prop.Bone, drawn);
        var (joint, parent) = FigureRig.Current.JointOf(drawn, hung);
        var bone = pose.Bones[(int)prop.Bone].About(joint, joint, Mirror, scaled: false);
        if (hung != FigureBone.Body) bone *= bones[(int)parent];

        var at = Seen(prop.At);
        if (prop.IsUpright)
        {
            at = Vector2.Transform(at, bone);
            bone = Matrix3x2.Identity;
        }
        var matrix = place.About(Seen(prop.Joint), at, Mirror) * bone;
        return drawn == FigureView.B ? Flip * matrix : matrix;

        Vector2 Seen(Vector2 point) => drawn == FigureView.B ? Vector2.Transform(point, Flip) : point;
    }

    private static Matrix3x2 Flip { get; } = Matrix3x2.CreateScale(new Vector2(-1, 1), FigureRig.Current.Pivot);

    /// <summary>The shadow stays on the floor and shrinks while the figure is in the air.</summary>
    private void DrawShadow()
    {
        const float NoneAbove = 170;
        var body = pose.Bones[0];
        var size = (1 - Math.Max(0, -body.Y) / NoneAbove) / (1 + FloorBelow / 4);
        if (size <= 0) return;
        var matrix = Matrix3x2.CreateScale(size, FigureRig.Current.Pivot);
        matrix.Translation += new Vector2(body.X * Mirror, -FloorBelow * FigureRig.Current.PixelsPerUnit);
        Paint(Shadow.Value, matrix * surface, Color.White.WithAlpha(Tint.A));
    }

    /// <summary>Every picture fills the whole drawing.</summary>
    private void Paint(Picture picture, in Matrix3x2 matrix, Color tint)
    {
        if (painter is not null)
        {
            painter.Transform = matrix;
            painter.Draw(picture, FigureRig.Current.Drawing, tint);
        }
        else
        {
            layers!.Add(new PictureLayer(picture, Matrix3x2.CreateScale(1, -1) * matrix, tint));
        }
    }

    private bool IsSeen(FigurePart part)
    {
        if (Object.Scene is not null) return part.Object.ActiveInHierarchy;
        for (var o = part.Object; o != Object; o = o!.Parent)
            if (!o!.Active) return false;
        return true;
    }

    private FigurePart HatOf(FigureView view) => parts.First(p => p.Place.Zone == FigureZone.Accessory && p.Place.View == view);

    private (FigureBone, FigurePart[])[] RunsOf(FigureView view) =>
        [.. parts.Where(p => p.Place.View == view).OrderBy(static p => p.Place.Order).GroupBy(static p => p.Place.Bone).Select(static g => (g.Key, g.ToArray()))];
}
