using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// A film of six seconds about a product that does not exist. It plays on a square of 1080 units in the middle of the window,
/// whose origin is its centre; an idol stands on the left.
/// </summary>
internal abstract class Commercial
{
    public const float Seconds = 6;

    /// <summary>The y on which everybody stands.</summary>
    public const float Ground = -340;

    /// <summary>Paths of the product: the first travels, the second turns and squashes.</summary>
    protected const string Product = "Product", Body = "Product/Body";

    /// <summary>Paths of the product's two states.</summary>
    protected const string One = "Product/Body/One", Two = "Product/Body/Two";

    /// <summary>Begins the keys of its texts.</summary>
    public string Name => GetType().Name;

    /// <summary>Begins the names of its pictures.</summary>
    public abstract string Art { get; }

    public abstract string Jingle { get; }

    public Picture Picture(string name) => Pictures.Load($"art/commercials/{Art}-{name}");

    /// <summary>What stands on the stage besides the idol, from back to front.</summary>
    public abstract SceneObject[] Props();

    /// <summary>Moves the props. Its events name the idol's clips and the sounds.</summary>
    public abstract AnimationClip Film();

    /// <summary>A picture with its pivot at a place.</summary>
    protected SceneObject Prop(string name, string picture, float x = 0, float y = 0, float scale = 1)
    {
        var art = Picture(picture);
        var place = Place.Center(art.Size.X * scale, art.Size.Y * scale, x, y);
        place.Pivot = art.Pivot;
        return new SceneObject(name) { Layout = place, Components = { new Image { Picture = art } } };
    }

    protected static SceneObject Group(string name, float x, float y, params ReadOnlySpan<SceneObject> children) =>
        new SceneObject(name) { Layout = Place.Center(0, 0, x, y) }.With(children);

    protected SceneObject ProductAt(float x, params ReadOnlySpan<SceneObject> carried) =>
        Group(Product, x, Ground, Group("Body", 0, 0, Prop("One", "product"), Prop("Two", "product-2")).With(carried));

    protected static SceneObject Shadow(float x, float width = 500)
    {
        // A circle pressed flat.
        var disc = new SceneObject("Disc") { Layout = Place.Center(width, width), Scale = new(1, 0.12f) };
        return Group("Shadow", x, Ground, disc.With(new Panel { Tint = Palette.Ink.WithAlpha(0.18f), CornerRadius = width / 2 }));
    }

    /// <summary>Switches an object off from one moment to another.</summary>
    protected static Action<SceneObject, float> Hidden(float from, float to = float.MaxValue) => (o, time) => o.Active = time < from || time >= to;

    protected static AnimationCurve Curve(params ReadOnlySpan<CurveKey> keys) => new(keys);

    /// <summary>Keys that swing to both sides of a value, between two moments at which they rest on it.</summary>
    protected static IEnumerable<CurveKey> Swing(float from, float to, float period, float width, float? lastWidth = null, float around = 0)
    {
        yield return new CurveKey(from, around, Easing.OutSine);
        var side = 1;
        for (var time = from + period / 4; time < to - period / 8; time += period / 2, side = -side)
            yield return new CurveKey(time, around + side * float.Lerp(width, lastWidth ?? width, (time - from) / (to - from)));
        yield return new CurveKey(to, around);
    }

    /// <summary>Keys that leave 0 and fall back to it, again and again.</summary>
    protected static IEnumerable<CurveKey> Hops(float from, int times, float period, float height)
    {
        for (var i = 0; i < times; i++)
        {
            yield return new CurveKey(from + i * period, 0, Easing.OutQuad);
            yield return new CurveKey(from + (i + 0.5f) * period, height, Easing.InQuad);
        }
        yield return new CurveKey(from + times * period, 0);
    }
}
