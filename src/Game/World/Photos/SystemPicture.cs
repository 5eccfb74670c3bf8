using System.Globalization;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A picture that the player took.</summary>
public partial class SystemPicture
{
    public const string PlayerPrefKeyPrefix = "SYSTEM_PICTURE_";

    private readonly SystemPictureData pictureData;
    private byte[] textureBytes;
    private Pixels? texture;
    private DateTime? date;
    private string? caption;

    /// <summary>Stores an image under the time at which it was taken; of two from one second, both stay.</summary>
    public SystemPicture(Pixels image, DateTime time) : this(image, time, TimeKey(time))
    {
    }

    /// <summary>Stores an image under a name, in place of an older one.</summary>
    /// <exception cref="IOException">The file cannot be written.</exception>
    public SystemPicture(Pixels image, DateTime time, string customKey)
    {
        texture = image;
        date = time;
        pictureData = new SystemPictureData { playerPrefKey = PlayerPrefKeyPrefix + customKey, date = Text(time), width = image.Width, height = image.Height };
        textureBytes = ConvertTextureToByteArray();
        WriteTextureFile();
    }

    /// <summary>Reads a stored picture.</summary>
    public SystemPicture(SystemPictureData data)
    {
        pictureData = new SystemPictureData { playerPrefKey = data.playerPrefKey, caption = data.caption, date = data.date, width = data.width, height = data.height };
        caption = data.caption;
        textureBytes = ReadTextureFile(data.playerPrefKey);
        date = GetPictureDate();
        texture = ConvertFromByteArrayToTexture();
    }

    public SystemPicture(string key, int width, int height)
    {
        pictureData = new SystemPictureData { playerPrefKey = key, width = width, height = height };
        textureBytes = ReadTextureFile(key);
        texture = ConvertFromByteArrayToTexture();
    }

    public Pixels GetTexture() => texture ??= ConvertFromByteArrayToTexture();

    /// <summary>The earliest date for a picture that has none.</summary>
    public DateTime GetPictureDate() => date ??= DateText.Read(pictureData.date);

    public SystemPictureData GetPictureData() => pictureData;

    public string GetCaption() => caption ?? "";

    public string GetPlayerPrefKey() => pictureData.playerPrefKey;

    public byte[] ConvertTextureToByteArray() => GetTexture().ToPng();

    /// <summary>An empty image of the saved size where the bytes hold none.</summary>
    public Pixels ConvertFromByteArrayToTexture() =>
        Pixels.Decode(textureBytes) ?? new Pixels(Math.Clamp(pictureData.width, 1, PictureSide), Math.Clamp(pictureData.height, 1, PictureSide));

    /// <summary>Whoever asks hands the picture to <see cref="Pictures.Release"/> in the end.</summary>
    public Picture ConvertFromByteArrayToSprite() => Pictures.FromPixels(GetTexture(), GetPlayerPrefKey());

    private static string Text(DateTime time) => time.ToString(CultureInfo.InvariantCulture);

    private static string TimeKey(DateTime time)
    {
        var key = Text(time);
        for (var number = 2; Storage.User.Exists(FileOf(PlayerPrefKeyPrefix + key)); number++) key = string.Create(CultureInfo.InvariantCulture, $"{Text(time)} {number}");
        return key;
    }
}
