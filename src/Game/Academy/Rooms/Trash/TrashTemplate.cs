using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

internal static class TrashTemplate
{
    private static readonly string[] Kinds = ["trash_cup", "trash_paper", "trash_banana"];

    /// <summary>The middle of a cell, beside its near corner.</summary>
    private static readonly Vector3 MiddleOfCell = new(0, 0.25f, 0);

    /// <summary>Makes the kit's ring half a unit wide.</summary>
    private const float RingScale = 0.4f;

    public static SceneObject Declare()
    {
        var picture = new SpriteRenderer();
        var trash = new RoomTrash
        {
            trashSprites = [.. Kinds.Select(SceneryArt.PictureOf)],
            trashRenderer = picture,
            visualsContainer = new SceneObject("Visuals") { Position = MiddleOfCell, Components = { picture } },
            coll = new BoxCollider { Size = new(0.7f, 0.7f), Offset = new(0, 0.45f) },
            sorting = new SortingGroup { SortingLayer = "Furniture" },
            particles = new ParticleEmitter { Style = Effects.Whiff, SortingOrder = 1 },
            spriteFill = new SpriteMask { Picture = Kit.Piece("ring-fill"), Sweep = FillMode.Clockwise },
        };
        return new SceneObject("Trash")
        {
            Layer = Layers.Find(WorldLayers.Trash),
            Components = { trash.sorting, trash.coll, trash },
            Children =
            {
                trash.visualsContainer,
                new SceneObject("Whiff") { Position = new(0, 0.6f, 0), Components = { trash.particles } },
                new SceneObject("Fill")
                {
                    Position = new(0, 1, 0),
                    // The part outside the mask grows to the left; mirrored, clockwise.
                    Scale = new(-RingScale, RingScale),
                    Components = { trash.spriteFill },
                    Children = { Ring("ring-track", 2), Ring("ring-fill", 3, MaskMode.VisibleOutside) },
                },
            },
        };
    }

    private static SceneObject Ring(string piece, int order, MaskMode mask = MaskMode.None) =>
        new(piece) { Components = { new SpriteRenderer { Picture = Kit.Piece(piece), SortingOrder = order, Mask = mask } } };
}
