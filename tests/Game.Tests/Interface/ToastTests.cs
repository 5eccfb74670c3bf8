namespace Encore.Game.Tests;

public sealed class ToastTests : GameRun
{
    [Fact]
    public void A_toast_hurries_for_the_next_and_the_last_has_all_its_time()
    {
        Toast.Show("info", "First", Toast.Long);
        Host.Run(3);
        Toast.Show("info", "Second");
        Toast.Show("info", "Third");

        Host.Run(0.5f);
        Assert.Equal("Second", Toast.Showing);
        Host.Run(1.5f);
        Assert.Equal("Third", Toast.Showing);
        Host.Run(2);
        Assert.Equal("Third", Toast.Showing);
        Host.Run(1.5f);
        Assert.Null(Toast.Showing);
    }
}
