using System.Text.Json;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class AnalyticsAdapterTests : IDisposable
{
    private readonly Computer home = new();

    public void Dispose() => home.Dispose();

    /// <summary>The values of each line that was written under a name, without those that every event carries.</summary>
    private List<string> Written(string kind, string name)
    {
        home.Host.Run(2, frame: 0.25f);
        return [.. from text in Storage.User.ReadText(AnalyticsFile.FileName)!.Split('\n', StringSplitOptions.RemoveEmptyEntries)
                   let line = JsonSerializer.Deserialize<JsonElement>(text)
                   where line.TryGetProperty(kind, out var written) && written.GetString() == name
                   select string.Join(',', line.GetProperty("values").EnumerateObject().Where(static value => value.Name is not ("timeStamp" or "Level" or "userID")))];
    }

    [Fact]
    public void The_games_values_travel_as_texts_and_the_adapters_own_as_numbers()
    {
        home.Start().Run(2);
        ZTAnalytics.Send("Bought", new() { ["price"] = 1.5, [""] = "nameless", ["item"] = 7 });
        ZTAnalytics.Send("Bought", null);
        QXAnalyticsAdapter.TrackCurrencySpentEvent("Coins", 20, "Store");
        ServiceSettings.Current.usesFirebaseAnalytics = false;
        ZTAnalytics.Send("Bought");

        Assert.Equal(["\"price\":\"1.5\",\"item\":\"7\""], Written("event", "Bought"));
        Assert.Equal(["\"virtual_currency_name\":\"Coins\",\"value\":20,\"item_name\":\"Store\""], Written("event", "spend_virtual_currency"));
    }

    [Fact]
    public void The_day_of_the_install_outlasts_a_clock_that_was_set_back()
    {
        var host = home.Start();
        host.Run(2);
        foreach (var days in (int[])[0, -30, 33])
        {
            host.LocalNow += TimeSpan.FromDays(days);
            QXAnalyticsAdapter.SessionStart();
        }

        Assert.Equal(["\"value\":\"0\"", "\"value\":\"0\"", "\"value\":\"3\""], Written("property", "user_install_days"));
    }
}
