using Encore.Engine;

namespace Encore.Game;

/// <summary>
/// The one table of addresses, keys and switches for everything outside the game. Other areas add theirs in a file of their own,
/// <c>ServiceSettings.….cs</c>. Every address is empty until somebody runs such a server.
/// </summary>
public partial class ServiceSettings : DataAsset
{
    public static ServiceSettings Current => Assets.Load<ServiceSettings>("Services");

    public StartScene startScene;

    /// <summary>Which services the backend's client starts.</summary>
    public bool usesAnalytics = true, usesDatabase, usesMessaging, usesRemoteConfig;

    /// <summary>The push messages that every adult's device hears.</summary>
    public string topic = "TestTopic";

    /// <summary>Keeps the cloud copies of e-mail accounts.</summary>
    public string accountServer = "";
    public TimeServer firstTimeServer = new(), secondTimeServer = new();

    /// <summary>Whether adults get the consent form at their first start.</summary>
    public bool asksConsent;

    /// <summary>Switches the second attribution service on; the first one's key is part of <see cref="BasicSetupData"/>.</summary>
    public string attributionKey = "";
}

public class TimeServer
{
    public string host = "";
    public int port = 123;

    public bool IsSet => host.Length > 0;
}

/// <summary>What the player sees first.</summary>
public enum StartScene
{
    /// <summary>The start picture with its questions.</summary>
    Start = 0,

    /// <summary>The maker's logo, then the start picture.</summary>
    Logo = 1,
    ShortLogo = 2,

    /// <summary>The academy's own, shorter start.</summary>
    Academy = 3,
}
