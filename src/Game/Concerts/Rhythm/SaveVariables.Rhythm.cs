/*
 * Registers three saved values under the "Minigame" group; FirstTime is declared with true, the
 * count without a value.
 */
namespace Encore.Game;

// What the rhythm game remembers.
public static partial class SaveVariables
{
    public static readonly string TapBeatSongs = Record("Minigame", "Songs");
    public static readonly string TapBeatFirstTime = Bool("Minigame", "FirstTime", true);
    public static readonly string InterstitialCount = Int("Minigame", "InterstitialCount");
}
