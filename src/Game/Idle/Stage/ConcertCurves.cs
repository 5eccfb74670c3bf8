using System.Numerics;

namespace Encore.Game.DadaZererazo;

/// <summary>How a concert's pace changes over the minutes of a session.</summary>
public class ConcertCurves
{
    /// <summary>Requests a minute.</summary>
    public SessionCurve requestCurve = new();

    /// <summary>Chances of a drop, in percent.</summary>
    public SessionCurve loveCurve = new(), coinsCurve = new();
}

/// <summary>Straight lines through points whose x is a minute. Beyond the last one it stays, unless it repeats.</summary>
public class SessionCurve
{
    public List<Vector2> points = [];
    public bool repeats;

    /// <summary>The value at a minute, without its fraction.</summary>
    public int At(double minute)
    {
        if (points.Count == 0) return 0;
        if (repeats && points[^1].X > 0) minute %= points[^1].X;
        if (minute <= points[0].X) return (int)points[0].Y;
        for (var i = 1; i < points.Count; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            if (minute < to.X) return (int)double.Lerp(from.Y, to.Y, (minute - from.X) / (to.X - from.X));
        }
        return (int)points[^1].Y;
    }
}
