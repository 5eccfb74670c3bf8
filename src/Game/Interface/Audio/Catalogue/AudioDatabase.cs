/*
 * Loads the sound catalogue on first use and answers look-ups by a sound's name, with or without
 * its folder. The look-ups and existence checks share Find, which walks the folders in list order
 * and returns the first match, so a name used twice yields the earlier entry. Without the asset
 * the folder list is empty, and a look-up gives null.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>The catalogue of all sounds, in folders. Names are looked up without regard to letter case.</summary>
public class AudioDatabase : DataAsset
{
    private static AudioDatabase? assetInstance;

    [Serialized] private List<AudioFoldersSO> audioFolders = [];

    /// <summary>
    /// A failed load leaves the field null, so the next access tries again and logs the error
    /// again.
    /// </summary>
    public static AudioDatabase? AssetInstance => assetInstance ??= Load();

    public static List<AudioFoldersSO> AudioFolders => AssetInstance?.audioFolders ?? [];

    public static List<AudioFoldersSO> GetAllFolders() => AudioFolders;

    public static List<AudioPropertiesSO> GetAllAudios() => [.. AudioFolders.SelectMany(f => f.Audios)];

    public static AudioPropertiesSO? GetAudioByAudioName(string? name) => Find(null, name, StringComparison.OrdinalIgnoreCase);

    /// <summary>
    /// An empty folder name is turned away here, because Find takes null to mean a search through
    /// all folders.
    /// </summary>
    public static AudioPropertiesSO? GetAudioByFolderNameAndAudioName(string? folderName, string? audioName) =>
        string.IsNullOrEmpty(folderName) ? null : Find(folderName, audioName, StringComparison.OrdinalIgnoreCase);

    /// <summary>Minds letter case, unlike the look-ups.</summary>
    public static bool AudioExistsByName(string? audioName) => Find(null, audioName, StringComparison.Ordinal) is not null;

    public static bool AudioExistsByFolderAndAudioName(string? folderName, string? audioName) =>
        !string.IsNullOrEmpty(folderName) && Find(folderName, audioName, StringComparison.Ordinal) is not null;

    private static AudioPropertiesSO? Find(string? folderName, string? audioName, StringComparison comparison)
    {
        if (string.IsNullOrEmpty(audioName)) return null;
        foreach (var folder in AudioFolders)
        {
            // Ignores case even for the existence checks; only the sound's name follows the given
            // comparison.
            if (folderName is not null && !folder.DataName.Equals(folderName, StringComparison.OrdinalIgnoreCase)) continue;
            foreach (var audio in folder.Audios)
                if (audio.DataName.Equals(audioName, comparison)) return audio;
        }
        return null;
    }

    private static AudioDatabase? Load()
    {
        var found = Assets.Find<AudioDatabase>(AudioManagerSystemPath.Database.AssetPathInResources);
        if (found is null) Log.Error(AudioManagerSystemPath.Database.Missing);
        return found;
    }
}

public static class AudioManagerSystemPath
{
    public static readonly ResourcesAssetPath Database = new("AudioManager", "AudioDatabase", ".asset");
}
