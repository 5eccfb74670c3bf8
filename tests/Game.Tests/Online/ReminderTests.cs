using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class ReminderTests : IDisposable
{
    private readonly Computer home = new();

    public void Dispose() => home.Dispose();

    [Fact]
    public void A_minimised_academy_reminds_the_player_and_after_a_sleep_only_once()
    {
        var host = home.Start(inAcademy: true);
        host.Paused = true;
        host.Idle(TimeSpan.FromMinutes(29));
        Assert.Empty(host.Notifications!);
        host.Idle(TimeSpan.FromMinutes(2));
        Assert.StartsWith("Encore Academy: ", Assert.Single(host.Notifications!));

        host.Idle(TimeSpan.FromDays(9));
        host.Idle(TimeSpan.FromSeconds(1));
        Assert.Equal(2, host.Notifications!.Count);
        host.Paused = false;
        Assert.Empty(Reminders.Instance.Planned);
    }

    [Fact]
    public void Where_the_system_shows_nothing_the_window_flashes_and_a_note_waits()
    {
        var host = home.Start();
        host.Notifications = null;
        Zevra.Notifications!.CreateNotification(0, "", "Mimi", "once", "");
        host.Paused = true;
        host.Idle(TimeSpan.FromSeconds(1));
        host.Paused = false;
        Assert.Equal((1, "Mimi: ti tiri tiri ti ri... umh!"), (host.Flashes, Toast.Showing));
        Assert.Empty(Reminders.Instance.Planned);
    }

    [Theory]
    [InlineData("PlayerAge", 100, 5)]
    [InlineData("NOTIFLOCK", 1, 5)]
    [InlineData("NotifcationsRegistered", 0, 5)]
    [InlineData("PlayerAge", 30, -1)]
    public void Nothing_is_planned_behind_a_closed_gate_or_for_the_past(string key, int value, int seconds)
    {
        home.Start();
        Preferences.SetInt(key, value);
        Zevra.Notifications!.CreateNotification(seconds, "Hello", "Mimi", "once", "");
        Assert.Empty(Reminders.Instance.Planned);
    }
}
