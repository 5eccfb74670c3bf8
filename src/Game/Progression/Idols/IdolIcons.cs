using Encore.Engine;

namespace Encore.Game;

/// <summary>Signs for what idols are like.</summary>
internal static class IdolIcons
{
    /// <summary>In the order of <see cref="Sign"/>.</summary>
    private static readonly string[] Zodiac =
        ["aries", "taurus", "gemini", "cancer", "leo", "virgo", "libra", "scorpio", "sagittarius", "capricorn", "aquarius", "pisces"];

    public static Picture Of(Personality personality) => Kit.IconPicture($"mood-{personality.ToString().ToLowerInvariant()}");

    public static Picture Of(Sign sign) => Kit.IconPicture($"zodiac-{Zodiac[(int)sign]}");
}
