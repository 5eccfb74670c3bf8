using Encore.Engine;

namespace Encore.Game;

/// <summary>Puts posters side by side. One alone stands large in the middle.</summary>
internal sealed class PosterGrid : Component
{
    public void MakeRoomFor(int posters)
    {
        var grid = Get<Grid>()!;
        grid.Stretches = posters > 1;
        grid.Columns = posters > 1 ? 0 : 1;
        grid.CellSize = posters > 1 ? new(340, 452) : new(600, 500);
    }
}
