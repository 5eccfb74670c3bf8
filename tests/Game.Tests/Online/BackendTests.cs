using System.Text.Json;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class BackendTests : IDisposable
{
    private readonly Computer home = new();

    private static List<JsonElement> Lines =>
        [.. (Storage.User.ReadText(AnalyticsFile.FileName) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries).Select(static line => JsonSerializer.Deserialize<JsonElement>(line))];

    private static List<string> Events => [.. Lines.Where(static line => line.TryGetProperty("event", out _)).Select(static line => line.GetProperty("event").GetString()!)];

    public void Dispose() => home.Dispose();

    [Theory]
    [InlineData(30)]
    [InlineData(12)]
    public void Nothing_is_written_before_the_age_is_known_and_nothing_ever_for_a_child(int age)
    {
        var host = home.Start(age: null);
        SaveManager.SetPersistentVariable(SaveVariables.Fame, 7);
        for (var i = 0; i <= FirebaseManager.LongestQueue; i++) FirebaseManager.SendEvents($"Early{i}", [new("n", i)]);
        host.Run(3);
        Assert.Empty(Storage.User.List("analytics"));

        CCPA.SetAge(age);
        host.Run(3);
        home.Open("SettingsPopup");
        Assert.Equal(age == 30, Computer.Words.Contains("Account"));
        if (age == 12)
        {
            // Nor for one who grows up within the run.
            CCPA.SetAge(30);
            host.Run(3);
            Assert.Empty(Storage.User.List("analytics"));
            return;
        }
        Assert.Equal(["AppStart", "OnOpenApp", "Early1", "Early2"], Events.Take(4));
        var values = Lines.First(static line => line.ToString().Contains("Early1")).GetProperty("values");
        Assert.Equal(["timeStamp", "Level", "userID", "n"], values.EnumerateObject().Select(static value => value.Name));
        Assert.Equal(("7", 1), (values.GetProperty("Level").GetString(), values.GetProperty("n").GetInt32()));
    }

    [Fact]
    public void The_start_is_reported_once_the_academy_shows()
    {
        home.Start(inAcademy: true).Run(2);
        Assert.Single(Events, "appStart");
    }

    [Fact]
    public void Whoever_leaves_during_the_lessons_is_counted_with_the_last_one_finished()
    {
        var host = home.Start();
        TutorialManager.Reset(TutorialKeys.End);
        TutorialManager.ForceFinish(TutorialKeys.Gacha);
        (host.Focused, host.Focused) = (false, true);
        host.Run(2);
        Assert.Equal(["FTUE", "OnFocusApp"], Events.TakeLast(2));
        Assert.Contains("\"complete\":\"false\",\"stepTutorial\":2", Storage.User.ReadText(AnalyticsFile.FileName));
        host.Quit();
        Assert.Equal("FTUE", Events[^1]);
    }

    [Fact]
    public void A_full_file_becomes_the_one_older_file()
    {
        var host = home.Start();
        for (var i = 0; i < 7; i++)
        {
            FirebaseManager.Backend.Analytics.LogEvent(new string('x', 400_000));
            host.Run(1.2f);
        }
        Assert.Equal(2, Storage.User.List("analytics").Count);
        Assert.All([AnalyticsFile.FileName, AnalyticsFile.OlderName], name => Assert.InRange(Storage.User.SizeOf(name), 1, AnalyticsFile.Largest));
    }

    [Fact]
    public void Do_not_sell_quits_stops_the_file_and_can_be_undone()
    {
        var host = home.Start();
        home.Open(PrivacyScreen.Name);
        home.Press("Do not sell my data");
        home.Press("Opt Out");
        Assert.False(host.HasQuit);
        home.Press("Ok");
        Assert.True(host.HasQuit);
        var written = Events.Count;

        host = home.Start();
        ZTAnalytics.Send("Unseen");
        home.Open(PrivacyScreen.Name);
        Assert.Equal(written, Events.Count);
        home.Press("Do not sell my data");
        home.Press("Return to Settings");
        Assert.False(CCPA.isMinor());

        home.Register();
        home.Press("Save now");
        Assert.Equal(CloudState.Saved, CloudManager.Instance.State);
        Assert.Equal(2, Events.Count(static name => name == "OnOpenApp"));
        Assert.DoesNotContain("Unseen", Events);
    }

    [Theory]
    [InlineData(12, "nan", false, "")]
    [InlineData(30, "USD", false, "Counts DoNotSell")]
    [InlineData(30, "EUR", false, "Counts")]
    [InlineData(30, "USD", true, "Counts Options")]
    public void The_privacy_page_offers_what_suits_the_player_and_keeps_the_way_back(int age, string currency, bool hasConsented, string offered)
    {
        var host = home.Start(age);
        Preferences.SetText("CountryCurrencyCode", currency);
        ServiceSettings.Current.asksConsent = hasConsented;
        ConsentForm.Answer(true);
        home.Open(PrivacyScreen.Name);
        var page = Zevra.PopUp!.Top!.Object;
        Assert.Equal(offered, string.Join(' ', ((string[])["Counts", "DoNotSell", "Options"]).Where(name => page.Find("Card/" + name)!.Active)));
        if (age == 12) return;

        foreach (var isOff in (bool[])[true, false])
        {
            host.Click(page.GetInChildren<Toggle>()!.Object);
            host.Run(0.5f);
            Assert.Equal((isOff, false), (CCPA.isGDPR(), CCPA.isCCPA()));
        }
    }

    [Fact]
    public void A_child_is_asked_before_a_link_also_without_popups_and_a_link_that_fails_says_so()
    {
        var host = home.Start(age: 12);
        Zevra.PopUp!.Object.Remove();
        host.OpensUrls = false;
        GoToWebsite.Leave("https://example.org");
        Assert.Null(Toast.Showing);
        Scenes.Find<OutOfAppPopup>()!.Accept();
        Assert.Equal("@Link_Failed", Toast.Showing);
    }

    [Fact]
    public void The_record_of_the_device_sets_preferences_but_never_the_save_or_the_age()
    {
        var host = home.Start();
        var file = LocalDatabase.FileOf("Users/" + Device.Id);
        Storage.User.WriteText(file, "[1,");
        host.Run(3);
        Assert.Single(host.Entries, static entry => entry.Text.Contains("record is skipped"));

        Storage.User.WriteText(file, """{"Other":{"a":"b"},"Firebase":{"CollectionN":"[]","PlayerAge":"9","GDPROut":"0","Group":"blue"}}""");
        host.Run(3);
        Assert.Equal(("blue", 30, false, false), (Preferences.GetText("Group"), Preferences.GetInt(CCPA.AgeKey), Preferences.Has(CCPA.GDPRKey), Preferences.Has("a")));
        Assert.Single(Lines, static line => line.ToString().Contains("blue"));
    }

    [Theory]
    [InlineData(true, "\"topic\":\"TestCheats\"", true)]
    [InlineData(true, "\"to\":\"OWN\"", true)]
    [InlineData(true, "\"topic\":\"TestTopic\"", false)]
    [InlineData(true, "\"to\":\"other\",\"topic\":\"TestCheats\"", false)]
    [InlineData(false, "\"topic\":\"TestCheats\"", false)]
    [InlineData(true, "broken", false)]
    public void Cheats_from_the_inbox_count_only_on_a_registered_device_that_they_are_meant_for(bool isRegistered, string address, bool counts)
    {
        var host = home.Start();
        Preferences.SetInt("dUIToServer", isRegistered ? 1 : 0);
        FirebaseManager.SubscribeNotification(FirebaseManager.CheatsTopic);
        host.Run(2);
        Storage.User.WriteText(LocalMessaging.Inbox + "/1.json", "{" + address.Replace("OWN", FirebaseManager.tokenCM) + ""","data":{"cheats":"{}","cheatCounter":"Gift"}}""");
        host.Run(4);
        Assert.Equal(counts ? 1 : 0, host.Entries.Count(static entry => entry.Text == "Cheats of a message are redeemed"));
        Assert.Empty(Storage.User.List(LocalMessaging.Inbox));
    }

    [Fact]
    public void Watching_for_a_record_and_an_inbox_that_are_not_there_allocates_nothing()
    {
        home.Start().Run(3);
        var (database, messaging) = ((LocalDatabase)FirebaseManager.Backend.Database, (LocalMessaging)FirebaseManager.Backend.Messaging);
        var before = GC.GetAllocatedBytesForCurrentThread();
        database.Look();
        messaging.Look();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void A_refusal_without_words_of_its_own_is_counted_and_leaves_the_message_as_it_was()
    {
        var host = home.Start();
        var client = FirebaseManager.Instance;
        var heard = new List<string>();
        FirebaseErrorHandler.OnDeleteError += heard.Add;
        client.AuthOnSignInFailure += (_, _) => heard.Add("failed");
        client.FirebaseErrorHandler.HandleServerCommunicationErrors(BackendTask.Refused(AuthError.WeakPassword, AuthError.TooManyRequests), "Try", "");
        host.Run(2);
        Assert.Equal(["WeakPassword", "TooManyRequests", "failed"], heard);
        Assert.Equal((Localization.Get("on_weak_password"), "CloudException"), (FirebaseErrorHandler.errorMessage, Events[^1]));
    }

    [Fact]
    public void With_its_key_the_first_attribution_service_connects_and_again_after_each_pause()
    {
        var host = home.Start(prepare: static () => BasicSetupData.Current!.androidTenjinSDKKey = "key");
        (host.Paused, host.Paused) = (true, false);
        host.Run(3);
        (host.Paused, host.Paused) = (true, false);
        host.Run(2);
        Assert.Equal(2, Events.Count(static name => name == "connect"));
    }
}
