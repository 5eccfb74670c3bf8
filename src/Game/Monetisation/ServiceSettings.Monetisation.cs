namespace Encore.Game;

// The settings of commercials, gift codes and promotion.
public partial class ServiceSettings
{
    /// <summary>The formats of advertisements; these three decide on every platform.</summary>
    public bool isRewardedVideoAndroidEnabled = true, isInterstitialAndroidEnabled = true, isBannerAndroidEnabled = true;

    /// <summary>Who judges gift codes, and who judges the codes that it does not know.</summary>
    public string rewardServer = "", cheatsServer = "";

    public CodeWords codeWords = new();
}

/// <summary>Words of the gift code field that no server sees. One has its effect only while it is also among <see cref="cheats"/>.</summary>
public class CodeWords
{
    public List<string> cheats = [];
    public string grantEverything = "", pointers = "", crossPointers = "", video = "";
}
