using Encore.Engine;

namespace Encore.Game.Tests;

public class TableTests
{
    [Fact]
    public void Every_data_table_loads_without_a_complaint()
    {
        using var host = new HeadlessHost(EncoreGame.Definition);
        EncoreGame.Definition.Declare();
        _ = Assets.All<DataAsset>("");
        Assert.Empty(host.Errors);
    }
}
