using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The white paper of photo cards and prints: an image, and room for a line under it.</summary>
internal static class PhotoPaper
{
    /// <summary>How much larger it lies in the hand than in the album.</summary>
    public const float Large = 2;

    private const float Rim = 14, Foot = 58;

    /// <summary>What the paper adds to the size of its image.</summary>
    public static readonly Vector2 Margins = new(2 * Rim, Rim + Foot);

    public static SceneObject Declare(float scale, out Image image, out Label caption)
    {
        var paper = Kit.Frame("photo",
            new SceneObject("Window")
            {
                Layout = Place.Fill(Rim * scale, Rim * scale, Rim * scale, Foot * scale),
                Components = { new ClipArea { CornerRadius = 12 * scale } },
                Children = { new SceneObject("Image") { Layout = Place.Fill(), Components = { new Image { Covers = true }.As(out image) } } },
            },
            Kit.Text("", TextStyles.Strong.Centered() with { Size = 14 + 13 * scale }).Named("Caption")
                .At(Place.BottomStrip(16 * scale, 38 * scale, 10 * scale, 10 * scale)).Part(out caption));
        paper.Get<Image>()!.SliceScale = scale * 0.8f;
        return paper;
    }
}
