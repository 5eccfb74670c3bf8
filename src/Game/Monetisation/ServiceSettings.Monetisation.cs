namespace Encore.Game;

// The settings of commercials, gift codes and promotion.
public partial class ServiceSettings
{
    /// <summary>The formats of advertisements; these three decide on every platform.</summary>
    public bool isRewardedVideoAndroidEnabled = true, isInterstitialAndroidEnabled = true, isBannerAndroidEnabled = true;

    /// <summary>Who judges gift codes, and who judges the codes that it does not know.</summary>
    public string rewardServer = "", cheatsServer = "";

    public CodeWords codeWords = new();

    /// <summary>For the older field of secret words: its server, whose answers it takes, and the words that it keeps to itself.</summary>
    public string legacyRewardServer = "", legacyGameName = "";
    public List<string> legacyCheatWords = [];
    public List<SecretPassword> secretKeys = [];

    /// <summary>Who says which titles to promote, and who holds the older list of them.</summary>
    public string crossPromoServer = "", gamesServer = "";

    /// <summary>Where this game is rated, and the page of a store that takes a title's package as "id".</summary>
    public string rateAddress = "", storePage = "";

    public string supportAddress = "", supportAddressForMinors = "";

    /// <summary>Of the offerwall; empty takes the one of the keys registry.</summary>
    public string tapJoyKey = "";

    /// <summary>Whether the game's events are handed to the backend.</summary>
    public bool usesFirebaseAnalytics = true;
}

/// <summary>Words of the gift code field that no server sees. One has its effect only while it is also among <see cref="cheats"/>.</summary>
public class CodeWords
{
    public List<string> cheats = [];
    public string grantEverything = "", pointers = "", crossPointers = "", video = "";
}
