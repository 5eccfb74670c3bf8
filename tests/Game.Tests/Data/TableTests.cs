using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game.Tests;

public partial class TableTests
{
    [GeneratedRegex("\"([A-Z][A-Za-z]+:[A-Z][A-Za-z]+)\"")]
    private static partial Regex SavedVariable();

    [Fact]
    public void Every_data_table_loads_without_a_complaint()
    {
        using var host = new HeadlessHost(EncoreGame.Definition);
        EncoreGame.Definition.Declare();
        _ = Assets.All<DataAsset>("");
        host.AssertNoErrors();
    }

    [Fact]
    public void Every_saved_variable_that_a_table_names_exists()
    {
        using var host = new HeadlessHost(EncoreGame.Definition);
        EncoreGame.Definition.Declare();
        var named = from file in Directory.EnumerateFiles(Path.Combine(Assets.Folder, "data"), "*.json", SearchOption.AllDirectories)
                    from Match match in SavedVariable().Matches(File.ReadAllText(file))
                    select match.Groups[1].Value;
        Assert.All(named.Distinct(), static name => Assert.True(SaveManager.ExistPersistentVariable(name), name));
    }
}
