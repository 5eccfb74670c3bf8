using System.Numerics;

namespace Encore.Engine;

/// <summary>
/// A way to paint over the finished picture, steered by named values. Names that a material does not have are ignored when
/// set and read as 0 or nothing.
/// </summary>
public abstract class ScreenMaterial
{
    private readonly Dictionary<string, Value> values = [];

    protected ScreenMaterial(params ReadOnlySpan<string> properties)
    {
        foreach (var name in properties) values[name] = default;
    }

    public bool Has(string property) => values.ContainsKey(property);

    public float GetFloat(string property) => values.GetValueOrDefault(property).Number;

    public Color GetColor(string property) => values.GetValueOrDefault(property).Color;

    public Picture? GetPicture(string property) => values.GetValueOrDefault(property).Picture;

    public void Set(string property, float value)
    {
        if (values.TryGetValue(property, out var old)) values[property] = old with { Number = value };
    }

    public void Set(string property, Color value)
    {
        if (values.TryGetValue(property, out var old)) values[property] = old with { Color = value };
    }

    public void Set(string property, Picture? value)
    {
        if (values.TryGetValue(property, out var old)) values[property] = old with { Picture = value };
    }

    /// <summary>Paints over a surface of that size; the painter's units are pixels from its lower left corner.</summary>
    protected internal abstract void Draw(Painter painter, Vector2 size);

    private readonly record struct Value(float Number, Color Color, Picture? Picture);
}
