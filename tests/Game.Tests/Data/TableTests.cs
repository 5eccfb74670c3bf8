using System.Text.RegularExpressions;
using Encore.Engine;

namespace Encore.Game.Tests;

public partial class TableTests
{
    [GeneratedRegex("\"([A-Z][A-Za-z]+:[A-Z][A-Za-z]+)\"")]
    private static partial Regex SavedVariable();

    [GeneratedRegex(@"""\w*(cost|price|shards)\w*"":[\s\d.,[]*-", RegexOptions.IgnoreCase)]
    private static partial Regex NegativePrice();

    private static IEnumerable<string> Files => Directory.EnumerateFiles(Path.Combine(Assets.Folder, "data"), "*.json", SearchOption.AllDirectories);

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
        var named = from file in Files
                    from Match match in SavedVariable().Matches(File.ReadAllText(file))
                    select match.Groups[1].Value;
        Assert.All(named.Distinct(), static name => Assert.True(SaveManager.ExistPersistentVariable(name), name));
    }

    /// <summary>Whoever bought for such a price would be paid for it.</summary>
    [Fact]
    public void No_price_lies_below_0()
    {
        var debts = from file in Files
                    from line in File.ReadLines(file).Index()
                    where NegativePrice().IsMatch(line.Item)
                    select $"{Path.GetRelativePath(Assets.Folder, file)}, line {line.Index + 1}: {line.Item.Trim()}";
        Assert.True(!debts.Any(), string.Join(Environment.NewLine, debts));
    }
}
