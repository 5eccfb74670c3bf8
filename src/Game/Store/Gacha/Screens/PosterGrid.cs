using Encore.Engine;

namespace Encore.Game;

/// <summary>Puts posters side by side. One alone stands large in the middle.</summary>
internal sealed class PosterGrid : Component
{
    private int posters;

    public void MakeRoomFor(int count)
    {
        posters = count;
        Fit();
    }

    protected override void OnResize() => Fit();

    private void Fit()
    {
        var grid = Get<Grid>()!;
        var isGrand = posters <= 1 && ByWindow.IsTall;
        grid.Padding = new(0, isGrand ? 200 : 0, 0, 0);
        grid.Stretches = posters > 1;
        grid.Columns = posters > 1 ? 0 : 1;
        grid.CellSize = posters > 1 ? new(340, 452) : isGrand ? new(820, 720) : new(600, 500);
    }
}
