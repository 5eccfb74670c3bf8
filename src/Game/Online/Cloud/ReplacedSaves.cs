using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The last few saves that a choice or an upload has replaced. Each file is a cloud copy, and can be put back as one.</summary>
internal static class ReplacedSaves
{
    public const string Folder = "replaced-saves";
    public const int Kept = 5;

    /// <summary>Null if the save is safe now; else nothing may replace it.</summary>
    /// <param name="side">Where it was: "cloud" or "computer".</param>
    /// <param name="envelope">The save as a cloud copy.</param>
    public static CloudFailure? Keep(string side, string envelope)
    {
        try
        {
            // Numbered, since the clock may be set back. Files with other names are the player's.
            var files = Storage.User.List(Folder).Where(static name => NumberOf(name) > 0).OrderBy(NumberOf).Select(static name => $"{Folder}/{name}").ToList();
            // An upload that fails again and again must not push the older ones out.
            if (files is [.., var last] && Storage.User.ReadText(last) == envelope) return null;
            var number = files.Count == 0 ? 1 : NumberOf(Path.GetFileName(files[^1])) + 1;
            Storage.User.WriteText(string.Create(CultureInfo.InvariantCulture, $"{Folder}/{number:000} {Device.LocalNow:yyyy-MM-dd HH.mm} {side}.json"), envelope);
            foreach (var old in files.SkipLast(Kept - 1)) Storage.User.Delete(old);
            return null;
        }
        catch (IOException error)
        {
            return new CloudFailure(CloudTrouble.Disk, error.Message);
        }
    }

    private static int NumberOf(string name) =>
        name.EndsWith(".json", StringComparison.Ordinal) && int.TryParse(name.Split(' ')[0], NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
