using static Encore.Game.DecorationPopup;

namespace Encore.Game;

/// <summary>Which pieces a filter of the decoration menu leaves, and in which order.</summary>
internal static class FurnitureFilter
{
    public static IEnumerable<PlaceableDecorationItemData> Apply(IEnumerable<PlaceableDecorationItemData> pieces, FilterFurniture filter) =>
        filter == FilterFurniture.None
            ? pieces
            : pieces.Where(piece => Shows(piece, filter)).OrderBy(IsStation).ThenBy(static piece => piece.FirstTag != ActivityTag.RiroSit).ThenBy(static piece => piece.FirstTag);

    private static bool Shows(PlaceableDecorationItemData piece, FilterFurniture filter) => piece.UseInteraction && (KindOf(piece) & ~filter) == 0;

    private static FilterFurniture KindOf(PlaceableDecorationItemData piece) => IsStation(piece) ? FilterFurniture.Training : piece.FirstTag switch
    {
        ActivityTag.RiroSit => FilterFurniture.Rest,
        ActivityTag.RiroSleep => FilterFurniture.Sleep,
        ActivityTag.RiroSpa or ActivityTag.RiroToilet => FilterFurniture.Clean,
        _ => FilterFurniture.None,
    };

    private static bool IsStation(PlaceableDecorationItemData piece) => piece.InteracctionType != StationType.None;
}
