using Encore.Engine;

namespace Encore.Game;

/// <summary>Bars that jump like those of an equaliser: a few neighbours high, the others low.</summary>
public class RandomSoundWaves : Component
{
    private const float Beat = 0.25f, Lag = 0.05f;
    private const int Groups = 4, BarsInGroup = 12;

    public required SceneObject[] soundWaves;

    private float[] from = [], to = [];
    private float time;

    /// <summary>A row of them along the foot of the window.</summary>
    internal static SceneObject Declare()
    {
        var row = new SceneObject("Waves") { Layout = Place.BottomStrip(-12, 130) };
        for (var group = 0; group < Groups; group++)
        {
            var bars = Enumerable.Range(group * BarsInGroup, BarsInGroup).Select(Bar).ToArray();
            row.With(new RandomSoundWaves { soundWaves = bars }).With(bars);
        }
        return row;
    }

    protected override void OnEnable()
    {
        (from, to) = (new float[soundWaves.Length], new float[soundWaves.Length]);
        time = 0;
        Aim();
    }

    protected override void OnUpdate()
    {
        time += Time.Delta;
        var share = Math.Clamp((time - Lag) / Beat, 0, 1);
        for (var i = 0; i < soundWaves.Length; i++) soundWaves[i].Scale = new(1, float.Lerp(from[i], to[i], share));
        if (share < 1) return;
        time = Lag + (time - Lag) % Beat;
        Aim();
    }

    private static SceneObject Bar(int index)
    {
        const float Count = Groups * BarsInGroup;
        ReadOnlySpan<Color> colors = [Palette.Pink, Palette.Lavender, Palette.Sky, Palette.Mint];
        return new SceneObject("Bar")
        {
            Layout = new RectLayout { AnchorMin = new((index + 0.15f) / Count, 0), AnchorMax = new((index + 0.85f) / Count, 1), Pivot = new(0.5f, 0), Size = default },
            Scale = new(1, 0.2f),
            Components = { new Image { Picture = Kit.Piece("wave-bar"), Tint = colors[index / 3 % colors.Length].WithAlpha(0.8f) } },
        };
    }

    private void Aim()
    {
        var (first, width) = (Chance.Range(0, soundWaves.Length - 2), Chance.Range(2, 8));
        for (var i = 0; i < soundWaves.Length; i++)
        {
            from[i] = soundWaves[i].Scale.Y;
            to[i] = i >= first && i < first + width ? Chance.Range(0.5f, 1.2f) : Chance.Range(0.1f, 0.4f);
        }
    }
}
