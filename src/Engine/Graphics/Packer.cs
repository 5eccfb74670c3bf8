using SkiaSharp;

namespace Encore.Engine;

/// <summary>Finds room for rectangles on a page by keeping the skyline of what lies there.</summary>
internal sealed class Packer(int width, int height)
{
    private readonly List<(int X, int Y, int Width)> skyline = [(0, 0, width)];

    public SKPointI? Place(int w, int h)
    {
        var best = -1;
        var bestTop = int.MaxValue;
        for (var i = 0; i < skyline.Count; i++)
        {
            if (RestingHeight(i, w) is not { } y || y + h > height || y + h >= bestTop) continue;
            best = i;
            bestTop = y + h;
        }
        if (best < 0) return null;
        var place = new SKPointI(skyline[best].X, bestTop - h);
        Raise(best, w, bestTop);
        return place;
    }

    /// <summary>How low a rectangle can lie whose left edge is that of a step; null if it would stick out.</summary>
    private int? RestingHeight(int step, int w)
    {
        if (skyline[step].X + w > width) return null;
        var y = 0;
        for (var left = w; left > 0; step++)
        {
            y = Math.Max(y, skyline[step].Y);
            left -= skyline[step].Width;
        }
        return y;
    }

    private void Raise(int step, int w, int top)
    {
        var x = skyline[step].X;
        skyline.Insert(step, (x, top, w));
        for (var next = step + 1; next < skyline.Count;)
        {
            var (nextX, nextY, nextWidth) = skyline[next];
            var covered = x + w - nextX;
            if (covered <= 0) break;
            if (covered >= nextWidth)
            {
                skyline.RemoveAt(next);
                continue;
            }
            skyline[next] = (nextX + covered, nextY, nextWidth - covered);
            break;
        }
        if (step > 0 && skyline[step - 1].Y == top) Join(step - 1);
        else if (step + 1 < skyline.Count && skyline[step + 1].Y == top) Join(step);
    }

    private void Join(int step)
    {
        var (x, y, w) = skyline[step];
        skyline[step] = (x, y, w + skyline[step + 1].Width);
        skyline.RemoveAt(step + 1);
    }
}
