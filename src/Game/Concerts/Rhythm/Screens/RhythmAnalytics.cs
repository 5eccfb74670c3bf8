/*
 * Sends one event when a song starts and one when it ends, both built on the same basic entries
 * from About.
 */
using Encore.Game.TapBeat;

namespace Encore.Game;

/// <summary>What is counted about songs.</summary>
internal static class RhythmAnalytics
{
    /// <summary>
    /// A fixed value, sent alike for every song.
    /// </summary>
    private const int Difficulty = 1;

    public static void Started(TrackData song, CharacterData idol) => ZTAnalytics.Send("Start_Minigame", About(song, idol));

    public static void Ended(TrackData song, CharacterData idol, float score, string label, float progress, int count)
    {
        var about = About(song, idol);
        about["Score"] = score;
        about["ScoreLabel"] = label;
        about["Progress"] = progress;
        about["Count"] = count;
        ZTAnalytics.Send("End_Minigame", about);
    }

    /// <summary>
    /// Makes a new dictionary at each call, so Ended can add its own entries freely. An idol that
    /// the database does not know is sent with an empty name.
    /// </summary>
    private static Dictionary<string, object> About(TrackData song, CharacterData idol) => new()
    {
        ["Song"] = song.titleKey,
        ["Ruzu"] = ZTGameManager.RiroDatabaseManager.GetRiroInventoryItemDataByID(idol.Id)?.name ?? "",
        ["Difficulty"] = Difficulty,
    };
}
