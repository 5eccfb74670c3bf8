using System.Numerics;
using System.Runtime.InteropServices;

namespace Encore.Engine;

public sealed partial class Painter
{
    private readonly record struct WaitingText(TextBlock Text, Matrix3x2 Place, Color Tint, Rect Pixels);

    /// <summary>
    /// Texts wait until something is drawn over them. Switching between pictures and letters is what costs most on a screen full
    /// of labelled buttons; so it happens a few times in a frame instead of hundreds.
    /// </summary>
    private readonly List<WaitingText> texts = [];

    private Rect textPixels;

    /// <summary>Draws laid-out text, its upper left corner at <paramref name="topLeft"/>.</summary>
    public void Draw(TextBlock text, Vector2 topLeft, Color tint)
    {
        if (tint.A * Opacity <= 0) return;
        text.DrawPictures(this, topLeft, tint);

        // Text runs downwards from its corner.
        var place = new Matrix3x2(1, 0, 0, -1, topLeft.X, topLeft.Y) * transform;
        var pixels = text.Reach.Transform(place);
        textPixels = texts.Count == 0 ? pixels : Rect.FromCorners(Vector2.Min(textPixels.Min, pixels.Min), Vector2.Max(textPixels.Max, pixels.Max));
        texts.Add(new WaitingText(text, place, tint.WithAlpha(tint.A * Opacity), pixels));
    }

    private void FlushTexts()
    {
        if (texts.Count == 0) return;
        PlaceCanvas(false);
        foreach (var (text, place, tint, _) in texts)
        {
            canvas!.SetMatrix(place.ToSkia());
            text.DrawLetters(this, canvas, tint);
        }
        texts.Clear();
        isCanvasPlaced = isCanvasPlain = false;
    }

    /// <summary>Draws the waiting texts now if something is about to cover one of them.</summary>
    private void MakeWay(Rect area)
    {
        if (texts.Count == 0) return;
        var pixels = area.Transform(transform);
        if (!pixels.Overlaps(textPixels)) return;
        foreach (ref readonly var text in CollectionsMarshal.AsSpan(texts))
        {
            if (!pixels.Overlaps(text.Pixels)) continue;
            Flush();
            return;
        }
    }
}
