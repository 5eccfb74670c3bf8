/*
 * Offers cheats for different cases of argument handling: several types at once, a default value,
 * a long, and a failure. Those that succeed write a line starting with "Took", from which the
 * received values can be read.
 */
using Encore.Engine;

namespace Encore.Game.Tests;

/// <summary>Cheats that tell the log what they were given.</summary>
[CheatClass(Id, "Samples")]
public sealed class SampleCheats : CheatDefinition
{
    public const string Id = "Samples";

    [CheatMethod("all", "Takes every type")]
    public static void TakeAll(string text, bool flag, float single, int whole, double real, DateTime date) =>
        Log.Info($"Took {text}|{flag}|{single}|{whole}|{real}|{date}");

    [CheatMethod("whole", "Takes a number")]
    public static void TakeWhole(int whole = 7) => Log.Info($"Took {whole}.");

    [CheatMethod("unlisted", "Takes what has no text form")]
    public static void TakeLong(long number) => Log.Info($"Took the long {number}.");

    /// <summary>
    /// The message carries markup, so a display that interprets tags would show it differently from
    /// one that prints it raw.
    /// </summary>
    [CheatMethod("throws", "Fails")]
    public static void Fail() => throw new InvalidOperationException("<b>broken</b>");
}
