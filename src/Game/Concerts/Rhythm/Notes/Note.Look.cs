using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// Left is a pink heart, right a mint star, and both stand above each other where two fingers are asked for.
public partial class Note
{
    private const float Reach = 0.25f, Size = 1.5f, PairSize = 1.05f, PairRise = 0.46f;

    internal static SceneObject Declare(NoteFinger finger, int holdFactor, Vector2 place)
    {
        var note = new Note { finger = finger, holdFactor = holdFactor };
        var o = new SceneObject("Note") { Position = new(place, 0), Components = { new CircleCollider { Radius = Reach }, note } };
        if (holdFactor > 0)
        {
            note.holdSpriteRenderer = new HoldBody { Note = note, Length = 2 * holdFactor, Tint = ColorOf(finger) };
            var tail = Face(finger, 0.62f);
            tail.Position = new(2 * holdFactor, 0, 0);
            note.endNoteSpriteRenderer = tail.Get<SpriteRenderer>();
            o.Children.Add(new SceneObject("Body") { Components = { note.holdSpriteRenderer } });
            o.Children.Add(tail);
        }
        note.head = finger == NoteFinger.combined
            ? new SceneObject("Pair") { Children = { Face(NoteFinger.left, PairSize, PairRise), Face(NoteFinger.right, PairSize, -PairRise) } }
            : Face(finger, Size);
        o.Children.Add(note.head);
        return o;
    }

    internal static Color ColorOf(NoteFinger finger) => finger switch
    {
        NoteFinger.left => Palette.Pink,
        NoteFinger.right => Palette.Mint,
        _ => Palette.Lavender,
    };

    internal static Picture PlateOf(NoteFinger finger) => Kit.Piece(finger switch
    {
        NoteFinger.left => "round-pink",
        NoteFinger.right => "round-mint",
        _ => "round-lavender",
    });

    internal static Picture SignOf(NoteFinger finger) => Pictures.Load(finger == NoteFinger.left ? "art/effects/beat_heart" : "art/effects/star");

    private static SceneObject Face(NoteFinger finger, float size, float rise = 0)
    {
        var face = Sprite(PlateOf(finger), size);
        face.Position = new(0, rise, 0);
        if (finger == NoteFinger.combined) return face;
        var sign = Sprite(SignOf(finger), 0.56f);
        // The plate is as wide as one unit of its own now.
        sign.Scale *= PlateOf(finger).Size.X / PlateOf(finger).PixelsPerUnit;
        sign.Position = new(0, 0.05f, 0);
        face.Children.Add(sign);
        return face;
    }

    /// <summary>A picture of that width about its middle.</summary>
    internal static SceneObject Sprite(Picture picture, float width) => new(picture.Name)
    {
        Scale = new(width * picture.PixelsPerUnit / picture.Size.X),
        Components = { new SpriteRenderer { Picture = picture } },
    };

    /// <summary>The band between head and tail. While the note is held, the part that has passed the zone is used up.</summary>
    private sealed class HoldBody : Renderer
    {
        private const float HalfHeight = 0.3f;

        public required Note Note { get; init; }
        public float Length { get; init; }

        public override Rect Bounds => new(0, -HalfHeight, Length, 2 * HalfHeight);

        protected override void Draw(Painter painter)
        {
            var from = Note.isHeld ? Note.Passed : 0;
            painter.FillRect(new Rect(from, -HalfHeight, Length - from, 2 * HalfHeight), Tint, HalfHeight);
        }
    }
}
