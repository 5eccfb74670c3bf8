using Encore.Engine;

namespace Encore.Game;

/// <summary>The scalloped edge of a theatre, as many whole pieces as the object is wide.</summary>
public sealed class Valance : Renderer
{
    private const float PieceWidth = 240;

    private readonly Picture piece = Kit.Piece("valance");

    public override Rect Bounds => Object.LocalRect;

    protected override void Draw(Painter painter)
    {
        var area = Object.LocalRect;
        var count = Math.Max(1, (int)MathF.Round(area.Width / PieceWidth));
        var width = area.Width / count;
        for (var i = 0; i < count; i++) painter.Draw(piece, new Rect(area.Left + i * width, area.Bottom, width, area.Height), Tint);
    }
}
