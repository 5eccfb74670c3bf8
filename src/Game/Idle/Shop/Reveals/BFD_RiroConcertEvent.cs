using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Shows a line-up on its way to the stage. Neither pointer nor back key reach the academy behind it.</summary>
public class BFD_RiroConcertEvent : IdolBanner, IOwnsBackKey
{
    private const float Width = 320, Height = 480;

    public readonly List<Image> spritesIdols = [];

    internal static SceneObject Declare(out BFD_RiroConcertEvent banner)
    {
        banner = new BFD_RiroConcertEvent();
        // Shoulder to shoulder, so that the largest line-up fits a tall window.
        var row = Kit.Row(-128).At(Place.Bottom(-30, 1920, Height));
        for (var i = 0; i < LineUpPopup.MostPlaces; i++)
        {
            row.Children.Add(Kit.Image(null, Width, Height).Part(out Image idol));
            banner.spritesIdols.Add(idol);
        }
        return Declare(banner, row, Title("@LineUp_Title").At(Place.Center(900, 120, 0, -176)))
            .With(new Canvas { SortingLayer = SortingLayers.UI, SortingOrder = RevealStage.InFront }, new Panel { Tint = Color.Clear, CatchesPointer = true });
    }

    /// <summary>Shows as many as there are places for.</summary>
    public void SetRiro(IReadOnlyList<Picture?> sprites)
    {
        for (var i = 0; i < spritesIdols.Count; i++)
        {
            spritesIdols[i].Object.Active = i < sprites.Count;
            spritesIdols[i].Picture = sprites.ElementAtOrDefault(i);
        }
        Call();
    }

    public void DestroyThis() => Object.Remove();
}
