using Encore.Engine;

namespace Encore.Game;

// Pictures lie as PNG files in the player's folder. Older versions kept them as Base64 texts among the preferences.
public partial class SystemPicture
{
    /// <summary>Width and height of the pictures that photo mode takes.</summary>
    public const int PictureSide = 1024;

    private const string Folder = "SystemPictures";

    public static string GetTextureFileDirectory() => Storage.User.PathOf(Folder);

    public static string GetTextureFileSavePath(string key) => Storage.User.PathOf(FileOf(key));

    public void WriteTextureFile() => Storage.User.Write(FileOf(GetPlayerPrefKey()), textureBytes);

    /// <summary>The picture's bytes, or none. A picture among the preferences moves into its file.</summary>
    public static byte[] ReadTextureFile(string key)
    {
        byte[] bytes = [];
        try
        {
            if (Storage.User.Read(FileOf(key)) is { } stored) return stored;
            bytes = ReadLegacy(key);
            if (bytes.Length > 0) Storage.User.Write(FileOf(key), bytes);
        }
        catch (IOException error)
        {
            Log.Exception(error, key);
        }
        return bytes;
    }

    public static void WriteTextureInPlayerPref(string base64, string key)
    {
        Preferences.SetText(key, base64);
        Preferences.Flush();
    }

    public static string ReadTextureInPlayerPref(string key) => Preferences.GetText(key);

    public static bool TexturePlayerPrefKeyExist(string key) => Preferences.Has(key);

    /// <summary>The list may have come with a save from another computer, and the player may have tidied up the folder.</summary>
    internal static bool IsHere(SystemPictureData data) =>
        data is { width: > 0, height: > 0 } && (Storage.User.Exists(FileOf(data.playerPrefKey)) || ReadTextureFile(data.playerPrefKey).Length > 0);

    /// <summary>A stored picture that is decoded only while it shows; null if there is no file of it.</summary>
    internal static Picture? Find(SystemPictureData data) => IsHere(data) ? Pictures.FromStorage(FileOf(data.playerPrefKey), data.width, data.height) : null;

    private static byte[] ReadLegacy(string key)
    {
        var text = ReadTextureInPlayerPref(key);
        var bytes = new byte[text.Length];
        return Convert.TryFromBase64String(text, bytes, out var length) ? bytes[..length] : [];
    }

    /// <summary>Keys are dates, mostly; whatever a file's name must not hold becomes "_".</summary>
    private static string FileOf(string key) =>
        $"{Folder}/{string.Concat(key.Select(static c => char.IsWhiteSpace(c) || char.IsControl(c) || "?:-./\\*\"<>|".Contains(c, StringComparison.Ordinal) ? '_' : c))}.png";
}
