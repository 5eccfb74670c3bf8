using System.Net;
using System.Net.Sockets;
using Encore.Engine;

namespace Encore.Game.Tests;

public sealed class NetworkTimeTests : GameRun
{
    [Theory]
    [InlineData(0x24, 48, "0000000180000000", 1500d)]
    [InlineData(0x24, 60, "FFFFFFFF00000000", 4294967295000d)]
    [InlineData(0x24, 48, "0000000000000000", null)]
    [InlineData(0x1B, 48, "0000000180000000", null)]
    [InlineData(0x24, 47, "0000000180000000", null)]
    public void Only_a_server_with_a_time_is_believed(byte head, int length, string time, double? milliseconds) =>
        Assert.Equal(milliseconds, Sntp.Read(Reply(head, time).AsSpan(0, length)));

    [Fact]
    public void The_game_clock_takes_the_time_of_the_server_that_answers_and_runs_on_without_frames()
    {
        using var liar = Serve([1, 2, 3], out ServiceSettings.Current.secondTimeServer);
        using var honest = Serve(Reply(0x24, "E93C7F0000000000"), out ServiceSettings.Current.firstTimeServer);
        AddToScene(new NTimeManager());
        Assert.True(Host.RunUntil(static () => RirazoDevi.isInitialized));
        Assert.Equal((1, new DateTime(2024, 1, 1)), (RirazoDevi.failNum, NTimeManager.CurrentTime));

        Host.LocalNow -= TimeSpan.FromDays(3);
        Host.Idle(TimeSpan.FromHours(7));
        Assert.Equal(new DateTime(2024, 1, 1, 7, 0, 0), NTimeManager.CurrentTime);
        Assert.Equal(RirazoDevi.Today - 1, RirazoDevi.Day);
    }

    [Fact]
    public void A_server_that_fails_is_asked_ever_more_seldom()
    {
        using var liar = Serve([1], out ServiceSettings.Current.firstTimeServer);
        AddToScene(new NTimeManager());
        Host.Run(40, frame: 0.1f);
        Assert.Equal((5, Host.LocalNow), (RirazoDevi.failNum, NTimeManager.CurrentTime));
    }

    private static byte[] Reply(byte head, string time) => [head, .. new byte[39], .. Convert.FromHexString(time), .. new byte[12]];

    private static UdpClient Serve(byte[] reply, out TimeServer setting)
    {
        var server = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        setting = new TimeServer { host = "127.0.0.1", port = ((IPEndPoint)server.Client.LocalEndPoint!).Port };
        _ = Task.Run(async () =>
        {
            while (true) await server.SendAsync(reply, (await server.ReceiveAsync()).RemoteEndPoint);
        });
        return server;
    }
}
