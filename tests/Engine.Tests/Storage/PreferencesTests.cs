namespace Encore.Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    private readonly TestFolder folder = new();
    private HeadlessHost host;

    public PreferencesTests() => host = Start();

    public void Dispose()
    {
        host.Dispose();
        folder.Dispose();
    }

    private HeadlessHost Start() => new(new GameDefinition { Title = "Test", SaveFolder = "test", Declare = () => { } }, folder.Path);

    /// <summary>Ends the program without a word, and starts it again.</summary>
    private void Crash()
    {
        host.Dispose();
        host = Start();
    }

    [Theory, InlineData(""), InlineData("tr-TR"), InlineData("de-DE"), InlineData("ar-SA")]
    public void Values_of_all_kinds_are_there_in_the_next_run(string culture)
    {
        using var _ = new Culture(culture);
        Preferences.SetText("title", "İstanbul 🎤");
        Preferences.SetInt("count", -5);
        Preferences.SetFloat("volume", 0.1f);
        Preferences.SetText("gone", "x");
        Preferences.Delete("gone");
        host.Quit();
        Crash();
        Assert.Equal("İstanbul 🎤", Preferences.GetText("title"));
        Assert.Equal(-5, Preferences.GetInt("count"));
        Assert.Equal(0.1f, Preferences.GetFloat("volume"));
        Assert.False(Preferences.Has("gone"));
        Assert.Equal("none", Preferences.GetText("count", "none"));
        Preferences.DeleteAll();
        Assert.False(Preferences.Has("count"));
    }

    [Fact]
    public void Changes_reach_the_disk_when_they_pause_and_at_the_latest_after_half_a_minute()
    {
        Preferences.SetInt("n", 1);
        host.Run(1);
        Crash();
        Assert.False(Preferences.Has("n"));

        Preferences.SetInt("n", 2);
        host.Run(4.1f);
        Crash();
        Assert.Equal(2, Preferences.GetInt("n"));

        for (var i = 0; i < 40; i++)
        {
            Preferences.SetInt("n", 100 + i);
            host.Run(1);
        }
        Crash();
        Assert.InRange(Preferences.GetInt("n"), 125, 135);
    }

    [Theory, InlineData("pause"), InlineData("focus"), InlineData("flush"), InlineData("quit")]
    public void What_puts_the_program_aside_writes_at_once(string reason)
    {
        Preferences.SetText("last", reason);
        if (reason == "pause") App.SetPaused(true);
        else if (reason == "focus") App.SetFocus(false);
        else if (reason == "flush") Preferences.Flush();
        else host.Quit();
        Crash();
        Assert.Equal(reason, Preferences.GetText("last"));
    }

    [Fact]
    public void A_second_copy_says_so_and_cannot_overwrite_the_first_ones_progress()
    {
        Preferences.SetInt("n", 1);
        Preferences.Flush();
        using (var second = new PreferenceStore(new Storage(folder.Path), onWorker: false))
        {
            Assert.False(second.Keeps);
            Assert.True(second.TryTakeNotice(out var notice));
            Assert.Equal(SaveTrouble.AlreadyRunning, notice.Trouble);
            Assert.Equal(1, second.Get("n"));
            second.Set("n", 99);
            second.Save();
        }
        Crash();
        Assert.Equal(1, Preferences.GetInt("n"));
    }

    [Fact]
    public void A_disk_that_refuses_the_save_is_told_once_and_tried_again()
    {
        Preferences.SetInt("n", 1);
        Preferences.Flush();
        Storage.User.BeforeStep = step =>
        {
            if (step == StorageStep.Write) throw new IOException("No space left on device.");
        };
        Preferences.SetInt("n", 2);
        host.Run(60);
        Assert.Contains("No space left", Assert.Single(host.Messages));
        Storage.User.BeforeStep = null;
        host.Run(11);
        Crash();
        Assert.Equal(2, Preferences.GetInt("n"));
    }
}
