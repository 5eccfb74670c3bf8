using Encore.Engine;

namespace Encore.Game;

/// <summary>Puts posters side by side. One alone takes the whole width and has larger words, which stand beside its card in a wide window.</summary>
internal sealed class PosterGrid : Component
{
    private const float FootHeight = 240, SideWidth = 430, AloneScale = 1.2f;

    private int posters;

    /// <summary>Air above one alone in a tall window.</summary>
    public float TallTop { get; init; }

    public void MakeRoomFor(int count)
    {
        posters = count;
        Fit();
    }

    protected override void OnResize() => Fit();

    private void Fit()
    {
        var grid = Get<Grid>()!;
        var isAlone = posters <= 1;
        grid.Padding = new(0, isAlone && ByWindow.IsTall ? TallTop : 0, 0, 0);
        grid.Columns = isAlone ? 1 : 0;
        grid.CellSize = new(340, !isAlone ? 452 : ByWindow.IsTall ? 800 : 500);
        foreach (var poster in Object.Children)
            if (poster.IsAlive()) Shape(poster, isAlone);
    }

    private static void Shape(SceneObject poster, bool isAlone)
    {
        var isWide = isAlone && !ByWindow.IsTall;
        var scale = isAlone ? AloneScale : 1;
        var foot = poster.Find("Foot")!;
        foot.Scale = new(scale);
        // Below the card it is as wide as the poster, whatever its scale.
        foot.Layout = isWide
            ? Place.Right(0, SideWidth / scale, FootHeight + 50)
            : new RectLayout { AnchorMin = new(0.5f - 0.5f / scale, 0), AnchorMax = new(0.5f + 0.5f / scale, 0), Pivot = new(0.5f, 0), Size = new(0, FootHeight) };
        foot.Find("More")?.Get<Label>()!.Wraps = isAlone;
        poster.Find("Card")!.Layout = isWide ? Place.Fill(12, 12, SideWidth, 20) : Place.Fill(12, 12, 12, FootHeight * scale);
    }
}
