using System.Numerics;

namespace Encore.Engine;

/// <summary>Opens and closes clip areas while a frame is drawn, so that neighbours in the draw list share them.</summary>
internal sealed class ClipStack
{
    private readonly List<int> open = [];
    private readonly List<int> wanted = [];
    private Painter painter = null!;
    private List<(ClipArea Area, int Outer)> areas = null!;

    public void Begin(Painter painter, List<(ClipArea Area, int Outer)> areas)
    {
        this.painter = painter;
        this.areas = areas;
    }

    /// <summary>Sees to it that exactly the areas around the next renderer are open.</summary>
    /// <param name="clip">The innermost area, or -1.</param>
    /// <param name="space">From the world or canvas in which they stand to the surface.</param>
    public void MoveTo(int clip, in Matrix3x2 space)
    {
        if (clip == (open.Count == 0 ? -1 : open[^1])) return;
        wanted.Clear();
        for (var at = clip; at >= 0; at = areas[at].Outer) wanted.Add(at);
        while (open.Count > 0 && !wanted.Contains(open[^1])) Close();
        for (var i = wanted.Count - 1 - open.Count; i >= 0; i--)
        {
            var area = areas[wanted[i]].Area;
            painter.Transform = area.Object.WorldMatrix * space;
            painter.PushClip(area.Area, area.CornerRadius);
            open.Add(wanted[i]);
        }
    }

    public void End()
    {
        while (open.Count > 0) Close();
    }

    /// <summary>The painter has closed all areas itself.</summary>
    public void Forget() => open.Clear();

    private void Close()
    {
        painter.PopClip();
        open.RemoveAt(open.Count - 1);
    }
}
