namespace Encore.Engine.Tests.Hosting;

public class WindowOptionsTests
{
    [Fact]
    public void ReadsWhatItKnows()
    {
        Assert.Equal(new WindowOptions { Software = true, Size = (1280, 720) }, WindowOptions.Read(["--software", "--size", "1280x720"]));
        Assert.Equal(new WindowOptions(), WindowOptions.Read([]));
        Assert.Equal(new WindowOptions { Software = true }, WindowOptions.Read(["-psn_0_2282029", "--software"]));
    }

    [Theory]
    [InlineData("--sise", "1280x720")]
    [InlineData("--size")]
    [InlineData("--size", "1280")]
    [InlineData("--size", "0x720")]
    [InlineData("--size", "99999999999x720")]
    public void RefusesTheRest(params string[] arguments) => Assert.Null(WindowOptions.Read(arguments));
}
