namespace Encore.Engine;

/// <summary>A colour over a share from 0 to 1: <c>new ColorGradient((0, Color.White), (1, Color.Clear))</c>.</summary>
public sealed class ColorGradient(params (float At, Color Color)[] stops)
{
    public Color At(float share)
    {
        var next = 0;
        while (next < stops.Length && stops[next].At <= share) next++;
        if (next == 0) return stops[0].Color;
        if (next == stops.Length) return stops[^1].Color;
        var (from, to) = (stops[next - 1], stops[next]);
        return Color.Lerp(from.Color, to.Color, (share - from.At) / (to.At - from.At));
    }
}
