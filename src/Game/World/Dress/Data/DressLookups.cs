namespace Encore.Game.Kestrow.DressFramework;

/// <summary>The searches that profiles, sets, outfits and the database share. The first match counts; lists from tables may have gaps.</summary>
internal static class DressLookups
{
    public static IEnumerable<T> Present<T>(this IEnumerable<T?> items) where T : class => items.OfType<T>();

    public static DressData? ByLocalID(this IEnumerable<DressData> items, int id) => items.Present().FirstOrDefault(item => item.localID == id);

    public static DressData? ByFullID(this IEnumerable<DressData> items, int id) => items.Present().FirstOrDefault(item => item.fullID == id);

    public static DressData? ByName(this IEnumerable<DressData> items, string name) => items.Present().FirstOrDefault(item => item.dataName == name);

    /// <summary>Those that dress these zones and no others.</summary>
    public static List<DressData> ByMask(this IEnumerable<DressData> items, int mask) => [.. items.Present().Where(item => item.targetMask == mask)];
}
