using System.Globalization;

namespace Encore.Game;

/// <summary>Remaining times as a clock shows them. Days do not show.</summary>
internal static class Countdown
{
    public static string Of(TimeSpan left) => left.ToString(left.Hours > 0 ? @"hh\:mm\:ss" : @"mm\:ss", CultureInfo.InvariantCulture);
}
