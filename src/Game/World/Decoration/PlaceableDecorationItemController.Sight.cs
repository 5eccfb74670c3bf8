using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

// A selected piece can lie under a bed or behind a sofa, and the player must still see it and get hold of it.
public sealed partial class PlaceableDecorationItemController
{
    /// <summary>Behind the signs over people and pieces, before everything else in the world.</summary>
    private const int OverRooms = -1;

    /// <summary>The body is looked at in so many places each way.</summary>
    private const int Glances = 6;

    /// <summary>The share of the body that must be free for presses beside it to be meant for others.</summary>
    private const float LeastToPress = 0.2f;

    /// <summary>A faint copy of the piece before everything that covers it. Where nothing does, it changes nothing.</summary>
    private SpriteRenderer? shimmer;

    private Picture PictureInSight => (backContainer is { Active: true } ? itemData!.BackSide : itemData!.FrontSide).Picture;

    internal void ShimmerThrough(bool on)
    {
        if (on && shimmer is null)
        {
            shimmer = new SpriteRenderer { Tint = new Color(1, 1, 1, 0.5f) };
            Object.Children.Add(new SceneObject("Shimmer")
            {
                Components = { new Canvas { Space = CanvasSpace.World, SortingOrder = OverRooms }, shimmer, new SelectedBreath() },
            });
        }
        shimmer?.Picture = PictureInSight;
        shimmer?.Object.Active = on;
    }

    /// <summary>Whether a press on something before the selected piece is meant for the piece: when hardly anything else of it is left to press.</summary>
    internal bool TakesPressAt(Vector2 point)
    {
        if (shimmer is not { Object.Active: true } || Object.Find("Body")?.Get<Collider>() is not { } body || !body.Contains(point)) return false;
        var (seen, all) = (0, 0);
        for (var i = 0; i < Glances * Glances; i++)
        {
            var spot = body.Bounds.Min + body.Bounds.Size * new Vector2(i % Glances + 0.5f, i / Glances + 0.5f) / Glances;
            if (!body.Contains(spot)) continue;
            all++;
            if (Colliders.At(spot, Layers.Mask(WorldLayers.Bodies)) == body) seen++;
        }
        return seen < all * LeastToPress;
    }
}
