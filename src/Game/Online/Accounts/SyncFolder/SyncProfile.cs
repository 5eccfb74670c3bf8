using System.Text;
using System.Text.Json;
using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// One player's place in a sync folder: who the player is, and the saved games. For workers; what fails throws. What was given up changes
/// nothing any more: by then another computer may have saved.
/// </summary>
internal sealed class SyncProfile
{
    public const int LongestName = 24;
    public const int LargestSave = 8 * 1024 * 1024;

    private const string PlayerFile = "player.json";

    private readonly Storage files;

    public SyncProfile(string folder, string name)
    {
        if (!IsName(name)) throw new SyncException(CloudTrouble.BadProfileName);
        if (!Path.IsPathFullyQualified(folder) || folder.Any(char.IsControl)) throw new SyncException(CloudTrouble.FolderMissing, folder);
        (Folder, Name) = (folder, name);
        files = new Storage(Path.Combine(folder, FolderOf(name)));
    }

    public string Folder { get; }
    public string Name { get; }

    /// <summary>Alike on computers that tell capitals apart and on those that do not.</summary>
    public static string FolderOf(string name) => "encore-academy-" + name.Normalize().ToLowerInvariant().Replace(' ', '-');

    /// <summary>Nothing that could lead to another folder.</summary>
    public static bool IsName(string name) =>
        name.Length is > 0 and <= LongestName && name.Trim() == name && name.All(static letter => char.IsLetterOrDigit(letter) || letter is ' ' or '-' or '_');

    /// <summary>
    /// The id lies in the profile, so that all computers that see it agree on who the player is. A new one follows from the name: a
    /// computer at which the profile has not arrived yet makes the same.
    /// </summary>
    public PlatformPlayer ReadOrMakePlayer()
    {
        if (!Directory.Exists(Folder)) throw new SyncException(CloudTrouble.FolderMissing, Folder);
        if (!files.Exists(PlayerFile)) files.WriteText(PlayerFile, GeneralJson.Write(new PlatformPlayer(Secrets.Hash(FolderOf(Name))[..32], Name)));
        return ReadPlayer();
    }

    public PlatformPlayer ReadPlayer()
    {
        MustBeThere();
        try
        {
            if (files.SizeOf(PlayerFile) < 4096 && GeneralJson.Read<PlatformPlayer>(files.ReadText(PlayerFile)) is { } player && Guid.TryParseExact(player.Id, "N", out _))
                return new PlatformPlayer(player.Id, Name);
        }
        catch (JsonException)
        {
            // Told like any other damage.
        }
        throw new SyncException(CloudTrouble.ProfileDamaged, files.PathOf(PlayerFile));
    }

    /// <summary>A file without bytes, or a description without its file, has not arrived whole: the game leaves neither behind.</summary>
    public byte[] Read(string game)
    {
        MustBeThere();
        if (!files.Exists(game) && !files.Exists(DescriptionOf(game))) return [];
        return files.SizeOf(game) is > 0 and <= LargestSave && files.Read(game) is { Length: > 0 } bytes ? bytes : throw new SyncException(CloudTrouble.Damaged);
    }

    /// <summary>The description comes first: once the save is in place, nothing can fail any more.</summary>
    public bool Write(string game, byte[] content, string description, CancellationToken givenUp)
    {
        MustBeThere();
        if (files.SizeOf(game) > LargestSave && !givenUp.IsCancellationRequested) PutAside(game);
        files.Write(DescriptionOf(game), Encoding.UTF8.GetBytes(description + "\n"), givenUp);
        try
        {
            files.Write(game, content, givenUp);
        }
        catch when (!files.Exists(game))
        {
            files.Delete(DescriptionOf(game));
            throw;
        }
        return true;
    }

    public bool Delete(string game, CancellationToken givenUp)
    {
        MustBeThere();
        foreach (var file in (string[])[DescriptionOf(game), game])
        {
            givenUp.ThrowIfCancellationRequested();
            if (files.Exists(file)) files.Delete(file);
        }
        return true;
    }

    /// <summary>What is too large to be read cannot join the <see cref="ReplacedSaves"/>, so it stays here under another name.</summary>
    private void PutAside(string game) =>
        files.Move(game, Enumerable.Range(1, int.MaxValue).Select(n => $"{game}-too-large-{Numbers.Plain(n)}").First(aside => !files.Exists(aside)));

    private static string DescriptionOf(string game) => game + ".txt";

    /// <summary>A drive that is not plugged in must not read as "no copy yet", nor be made anew.</summary>
    private void MustBeThere()
    {
        if (!files.Exists(PlayerFile)) throw new SyncException(CloudTrouble.FolderMissing, files.Root);
    }
}

internal sealed class SyncException(CloudTrouble trouble, string detail = "") : IOException(trouble.ToString())
{
    public CloudFailure Failure { get; } = new(trouble, detail);
}
