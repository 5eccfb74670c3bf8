namespace Encore.Engine.Tests;

public sealed class UserFolderTests
{
    [Fact]
    public void A_folder_that_is_yet_to_come_leads_to_the_one_that_will_hold_it()
    {
        var folder = Path.TrimEndingDirectorySeparator(AppContext.BaseDirectory);
        Assert.Equal(folder, UserFolder.FindNearest(folder));
        Assert.Equal(folder, UserFolder.FindNearest(Path.Combine(folder, "not", "yet")));
        Assert.Null(UserFolder.FindNearest("not yet"));
        Assert.Null(UserFolder.FindNearest(""));
    }
}
