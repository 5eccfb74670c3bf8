using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Bulbs along the edge of its object. Every third one is dim, and the dim ones run clockwise.</summary>
internal sealed class RunningBulbs : Renderer
{
    private const float FromEdge = 12, Apart = 60, StepsASecond = 6, Dim = 0.45f;

    private readonly Picture bulb = Kit.Piece("bonus-bulb");

    public override Rect Bounds => Object.LocalRect;

    protected override void Draw(Painter painter)
    {
        var path = Bounds.Grow(-FromEdge);
        ReadOnlySpan<Vector2> corners = [new(path.Left, path.Top), path.Max, new(path.Right, path.Bottom), path.Min];
        var number = 3 - (int)(Time.Now * StepsASecond % 3);
        for (var side = 0; side < corners.Length; side++)
        {
            var (from, to) = (corners[side], corners[(side + 1) % corners.Length]);
            var count = (int)MathF.Round(Vector2.Distance(from, to) / Apart);
            for (var i = 0; i < count; i++, number++)
                painter.Draw(bulb, new Rect(Vector2.Lerp(from, to, i / (float)count) - bulb.Size / 2, bulb.Size), number % 3 == 0 ? Tint.WithAlpha(Dim) : Tint);
        }
    }
}
