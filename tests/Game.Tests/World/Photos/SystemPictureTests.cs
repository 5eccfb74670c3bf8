using Encore.Engine;

namespace Encore.Game.Tests.World;

public sealed class SystemPictureTests : GameRun
{
    private const string Key = "SYSTEM_PICTURE_01/31/2020 08:09:10";

    private static readonly SystemPictureData Saved = new() { playerPrefKey = Key, caption = "Us", date = "01/31/2020 08:09:10", width = 3, height = 2 };

    private static Pixels Image => new(3, 2) { [1, 1] = Palette.Pink };

    [Fact]
    public void A_picture_of_an_older_version_moves_into_its_file()
    {
        SystemPicture.WriteTextureInPlayerPref(Convert.ToBase64String(Image.ToPng()), Key);
        var picture = new SystemPicture(Saved);
        Assert.Equal(Palette.Pink, picture.GetTexture()[1, 1]);
        Assert.Equal((new DateTime(2020, 1, 31, 8, 9, 10), "Us"), (picture.GetPictureDate(), picture.GetCaption()));
        Assert.True(SystemPicture.TexturePlayerPrefKeyExist(Key));
        Preferences.Delete(Key);
        Assert.Equal(Image.ToPng(), SystemPicture.ReadTextureFile(Key));
        Assert.Equal("SYSTEM_PICTURE_01_31_2020_08_09_10.png", Path.GetFileName(SystemPicture.GetTextureFileSavePath(Key)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("no Base64 at all")]
    public void A_picture_that_is_nowhere_leaves_no_file(string text)
    {
        Preferences.SetText(Key, text);
        var picture = new SystemPicture(Saved);
        Assert.Equal((3, 2), (picture.GetTexture().Width, picture.GetTexture().Height));
        Assert.Empty(Storage.User.List("SystemPictures"));
        Assert.Null(SystemPicture.Find(Saved));
    }

    [Fact]
    public void A_name_of_its_own_replaces_the_older_picture_and_stays_in_the_folder()
    {
        _ = new SystemPicture(new Pixels(1, 1), default, "../../cover: \"a\"?");
        var picture = new SystemPicture(Image, default, "../../cover: \"a\"?");
        Assert.Equal("SYSTEM_PICTURE_______cover___a__.png", Assert.Single(Storage.User.List("SystemPictures")));
        Assert.Equal(3, new SystemPicture(picture.GetPlayerPrefKey(), 1, 1).GetTexture().Width);
    }
}
