using Encore.Engine;

namespace Encore.Game;

/// <summary>How the program starts: its name and what it asks a new player.</summary>
public class BasicSetupData : DataAsset
{
    public const string AssetPath = "BasicPackage/BasicSetupData";

    internal static BasicSetupData? Current => Assets.Find<BasicSetupData>(AssetPath);

    public string gameName = "";

    /// <summary>Appears under the logo when that has come in; null for no picture.</summary>
    public Template? splashPicture;

    /// <summary>Asks in the game scene instead of on the start picture.</summary>
    public bool showPopupsInNextScene;
    public bool hideZFProgressBar;

    /// <summary>The game suits everybody: nobody is asked for an age.</summary>
    public bool isGlobalAudience;

    /// <summary>Where the privacy policy can be read. While it is empty, a card says what is kept where.</summary>
    public string privacyPolicy = "";

    /// <summary>The question about the player's data.</summary>
    public Template? GDPR;

    /// <summary>Stores the player's age and then deactivates itself.</summary>
    public Template? NumericAgeGate;

    /// <summary>Would explain tracking before the system asks for it; the start does not show it.</summary>
    public Template? AttPrePrompt;

    /// <summary>What the attribution service and the advertising service know the game by; empty for none.</summary>
    public string androidTenjinSDKKey = "", iosTenjinSDKKey = "", mobileAdsAppId = "";
}
