using System.Net.Sockets;
using Encore.Engine;

namespace Encore.Game;

/// <summary>The clock under the game clock: the device's, or once a time server of the settings has answered, the network's.</summary>
public static class RirazoDevi
{
    private const float FirstPause = 1, LongestPause = 300;

    /// <summary>Seconds for one question, finding the server included.</summary>
    private const float LongestQuery = 5;
    private const int DayBegins = 8;

    private static bool simulatedTime, isAsking;
    private static DateTime simulatedRirazoDevi;
    private static float tryInitTimer, pause = FirstPause;

    /// <summary>The network's universal time, and how long the machine had been running then.</summary>
    private static DateTime cachedTime;
    private static TimeSpan cachedAt;

    public static bool isInitialized { get; private set; }

    /// <summary>Failed queries; the servers take turns by it.</summary>
    public static int failNum { get; private set; }

    public static DateTime Now => simulatedTime ? simulatedRirazoDevi : CurrentTime();

    /// <summary>Days since 30 December 1899, whatever time is simulated.</summary>
    public static int Today => (int)CurrentTime().Date.ToOADate();

    /// <summary>The number of a day that begins at eight in the morning.</summary>
    public static int Day => (int)Now.AddHours(-DayBegins).Date.ToOADate();

    /// <summary>Whether any time server is set.</summary>
    public static bool HasServer => ServiceSettings.Current is var settings && (settings.firstTimeServer.IsSet || settings.secondTimeServer.IsSet);

    /// <summary>Goes on with the time that really passes: frames stand still while the game is minimised.</summary>
    public static DateTime CurrentTime() => isInitialized ? cachedTime + (Device.Platform.Uptime - cachedAt) + Device.UtcOffset : Device.LocalNow;

    public static void SetSimulatedTime(DateTime time) => (simulatedRirazoDevi, simulatedTime) = (time, true);

    /// <summary>Each frame: asks until a server has answered, ever more seldom.</summary>
    public static void UpdateCache()
    {
        if (isInitialized || isAsking || (tryInitTimer += Time.RealDelta) <= pause) return;
        tryInitTimer = 0;
        Init();
    }

    /// <summary>One attempt. The second server is asked first; one that is not set leaves its turn to the other.</summary>
    public static void Init()
    {
        isAsking = true;
        var settings = ServiceSettings.Current;
        if (settings.firstTimeServer.IsSet && (failNum % 2 == 1 || !settings.secondTimeServer.IsSet)) NtpTime(Take);
        else GoogleTime(Take);
    }

    public static void NtpTime(Action<double> answer) => NetTime(ServiceSettings.Current.firstTimeServer, answer);

    public static void GoogleTime(Action<double> answer) => NetTime(ServiceSettings.Current.secondTimeServer, answer);

    /// <summary>Asks on a worker; the answer is the milliseconds since 1900 in universal time, or -1.</summary>
    public static void NetTime(TimeServer server, Action<double> answer)
    {
        var (host, port) = (server.host, server.port);
        Work.Run(null, ending => Sntp.Ask(host, port, ending), query =>
        {
            if (query.Error is { } error)
            {
                Log.Info("Could not get " + host + " time");
                Log.Info(error is SocketException refusal ? refusal.SocketErrorCode.ToString() : error.Message);
                failNum++;
            }
            else Log.Info("Time pulled from " + host);
            answer(query.Error is null ? query.Result : -1);
        }, LongestQuery);
    }

    private static void Take(double milliseconds)
    {
        isAsking = false;
        isInitialized = milliseconds >= 0;
        if (!isInitialized)
        {
            pause = Math.Min(2 * pause, LongestPause);
            return;
        }
        Log.Info("Time pulled from the internet!");
        (cachedTime, cachedAt) = (new DateTime(1900, 1, 1).AddMilliseconds(milliseconds), Device.Platform.Uptime);
    }
}
