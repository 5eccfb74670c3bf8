using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>An idol who keeps the player company, on a card or on the start picture.</summary>
internal static class Guide
{
    private const float Size = 205, SizeInBand = 253;

    /// <summary>The whole idol; its place is that of the feet.</summary>
    public static SceneObject Declare(string idol, string clip, float size = Size)
    {
        var figure = CharacterFigure.Declare(idol, CharacterTable.Current.Idols.First(i => i.Name == idol).Look);
        figure.Scale = new Vector2(size);
        figure.Get<Animator>()!.Play(clip);
        return figure;
    }

    /// <summary>A band of light out of which the idol waves: for tall windows, where there is no room beside the text.</summary>
    public static SceneObject Band(string idol) => new("Band")
    {
        Components = { new Panel { Tint = Color.Lerp(Palette.Peach, Color.White, 0.45f), CornerRadius = 28 }, new ClipArea { CornerRadius = 28 } },
        Children =
        {
            new SceneObject("Rays") { Layout = Place.Fill(), Components = { new Image { Picture = Kit.Piece("rays"), Covers = true, Tint = Palette.Peach } } },
            Declare(idol, "Riro_Wave", SizeInBand).At(Place.Bottom(-200, 0, 0)),
        },
    };
}
