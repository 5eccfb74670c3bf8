namespace Encore.Engine.Tests.Hosting;

public class SystemMessageTests
{
    [Theory]
    [InlineData("Short.\n\nTwo lines stay two.", "Short.\n\nTwo lines stay two.")]
    [InlineData("Your progress cannot be saved at the moment. The game will keep trying. (There is no space left on the disk.)",
        "Your progress cannot be saved at the moment. The game will keep trying. (There is no\nspace left on the disk.)")]
    [InlineData("More is written in\n/home/robin/games/saves/of/a/very/long/name/and/one/more/folder/with/such/a/name/EncoreAcademy/log.txt",
        "More is written in\n/home/robin/games/saves/of/a/very/long/name/and/one/more/folder/with/such/a/name/\nEncoreAcademy/log.txt")]
    [InlineData("いまはセーブできません。このあとも自動でセーブを試します。（ディスクの空き容量が足りません。）", "いまはセーブできません。このあとも自動でセーブを試します。（ディスクの空き容量が\n足りません。）")]
    public void LongLinesBreakBeforeTheyRunOffTheScreen(string text, string wrapped) => Assert.Equal(wrapped, SystemMessage.Wrap(text));
}
