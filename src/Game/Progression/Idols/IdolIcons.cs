using Encore.Engine;

namespace Encore.Game;

/// <summary>Signs for what idols are like.</summary>
internal static class IdolIcons
{
    /// <summary>In the order of <see cref="Sign"/>.</summary>
    private static readonly string[] Zodiac =
        ["aries", "taurus", "gemini", "cancer", "leo", "virgo", "libra", "scorpio", "sagittarius", "capricorn", "aquarius", "pisces"];

    /// <summary>What a shift at a station brings and takes: icon and name of each.</summary>
    public static readonly (string Icon, string Name) Coins = ("coin", "@Stat_Coins"), Shards = ("shard", "@Stat_Shards"), Fame = ("fame", "@Stat_Fame"),
        Seconds = ("clock", "@Stat_Seconds");

    public static Picture Of(Personality personality) => Kit.IconPicture($"mood-{personality.ToString().ToLowerInvariant()}");

    public static Picture Of(Sign sign) => Kit.IconPicture($"zodiac-{Zodiac[(int)sign]}");
}
