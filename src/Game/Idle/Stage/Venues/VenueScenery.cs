using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>What comes out of a box, and a free spot of the floor where the box can wait.</summary>
public sealed record Decoration(List<SceneObject> Items, Vector2 Spot);

/// <summary>A venue's pictures while its template is put together. Decorations are there, and hidden until they are bought.</summary>
public sealed class VenueScenery
{
    private const string Props = "prop_", Showpieces = "_showpiece";

    /// <summary>Beyond the drawn venue, in tall or very wide windows.</summary>
    private const float Beyond = 40;

    /// <summary>Clear of the fans, the stands and the HUD, and behind no decoration.</summary>
    private static readonly Vector2[] Spots = [new(-4.3f, -0.3f), new(4.3f, -0.3f), new(7.1f, -4.5f), new(-7.1f, -4.5f), new(2.3f, -0.8f), new(-2.3f, -0.8f)];

    /// <summary>Decorations that belong together, in the order in which they are bought.</summary>
    private readonly List<SceneObject[]> sets;

    /// <param name="id">Names the venue's stands and check list.</param>
    /// <param name="art">Its look.</param>
    public VenueScenery(string id, HallVenue art)
    {
        (Id, Art) = (id, art);
        Root = new SceneObject(id)
        {
            Children =
            {
                new SceneObject("Above") { Components = { new ColorField(Color.Hex(art.ColourAbove), new Rect(-Beyond, 0, 2 * Beyond, Beyond)) } },
                new SceneObject("Below") { Components = { new ColorField(Color.Hex(art.ColourBelow), new Rect(-Beyond, -Beyond, 2 * Beyond, Beyond)) } },
            },
        };
        var hung = new List<SceneObject>();
        foreach (var piece in art.Behind)
        {
            var o = piece.Bought ? Decor.Declare(piece).Off() : piece.Declare();
            Root.Children.Add(o);
            if (piece.Picture.EndsWith(Showpieces, StringComparison.Ordinal)) Showpiece.Items.Add(o);
            else if (piece.Bought) hung.Add(o);
        }
        // The artists list them in pairs, one for each side.
        sets = [.. art.Decorations.Where(static piece => !piece.Picture.StartsWith(Props, StringComparison.Ordinal)).Select(piece => Put(Decor.Declare(piece).Off())).Chunk(2)];
        sets.Insert(1, [.. hung]);
        foreach (var piece in art.InFront) Root.Children.Add(Decor.Crowd(piece));
    }

    public string Id { get; }
    public HallVenue Art { get; }
    public SceneObject Root { get; }

    /// <summary>The last entry of the check list.</summary>
    public Decoration Showpiece { get; } = new([], new(0, -1.2f));

    /// <summary>Shares all decorations but the showpiece among that many boxes.</summary>
    public List<Decoration> Decorations(int boxes)
    {
        var shares = Enumerable.Range(0, boxes).Select(static box => new Decoration([], Spots[box % Spots.Length])).ToList();
        for (var i = 0; i < sets.Count && boxes > 0; i++) shares[i * boxes / sets.Count].Items.AddRange(sets[i]);
        return shares;
    }

    /// <summary>Where a prop such as "prop_till" stands.</summary>
    public HallPiece Prop(string picture) => Art.Decorations.First(piece => piece.Picture == picture);

    /// <summary>Stands something on the floor for good: it sorts by its height, as one thing.</summary>
    public SceneObject Put(SceneObject thing)
    {
        Root.Children.Add(thing.With(new SortingGroup { SortingLayer = SpriteOrder.Layer, SortingOrder = SpriteOrder.At(thing.Position.Y) }));
        return thing;
    }
}
