using System.Numerics;
using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>Keeps the cards of a page in its middle, however many there are: in lines as long as fit, or two abreast in a tall window.</summary>
internal sealed class ShopShelf : Component
{
    public required int WideColumns { get; init; }
    public required Vector2 WideCell { get; init; }
    public required Vector2 TallCell { get; init; }

    protected override void OnCreate() => Fit();

    protected override void OnResize() => Fit();

    /// <summary>Call it when a card has come or gone.</summary>
    public void Fit()
    {
        var cards = 0;
        foreach (var card in Object.Children)
            if (card is { Active: true, IsRemoved: false }) cards++;
        var grid = Get<Grid>()!;
        grid.CellSize = ByWindow.IsTall ? TallCell : WideCell;
        grid.Columns = Math.Clamp(cards, 1, ByWindow.IsTall ? 2 : WideColumns);
    }
}
