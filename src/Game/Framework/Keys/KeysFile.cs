using System.Runtime.CompilerServices;
using Keys = Encore.Game.KeysFile;

namespace Encore.Game;

// The keys of the registry by name. Their values are settings, in the table "VarCheckerData".

public static class KeysFile
{
    public static string RateURL_IOS => Of("");
    public static string RateURL_Android => Of("");
    public static string RateURL_IOS_China => Of("");

    internal static string Of(string collection, [CallerMemberName] string name = "") => VarCheckerData.Instance.GetStativVar(collection, name) ?? "";
}

public static class ZevraFramework
{
    public static class KeysFile
    {
        public static string ProjectName => Keys.Of(nameof(ZevraFramework));
        public static string DefaultShareText => Keys.Of(nameof(ZevraFramework));
        public static string Ironsource_IOSNormal => Keys.Of(nameof(ZevraFramework));
        public static string Ironsource_AndroidNormal => Keys.Of(nameof(ZevraFramework));
        public static string Ironsource_IOSCoppa => Keys.Of(nameof(ZevraFramework));
        public static string Ironsource_AndroidCoppa => Keys.Of(nameof(ZevraFramework));
        public static string MobileAds_IOS => Keys.Of(nameof(ZevraFramework));
        public static string MobileAds_Android => Keys.Of(nameof(ZevraFramework));
        public static string Project_ID => Keys.Of(nameof(ZevraFramework));
        public static string ShareURL => Keys.Of(nameof(ZevraFramework));
        public static string IDGame => Keys.Of(nameof(ZevraFramework));
        public static string LevelPlay_Interstitial_AdUnit_Android => Keys.Of(nameof(ZevraFramework));
        public static string LevelPlay_Interstitial_AdUnit_IOS => Keys.Of(nameof(ZevraFramework));
        public static string LevelPlay_Banner_AdUnit_Android => Keys.Of(nameof(ZevraFramework));
        public static string LevelPlay_Banner_AdUnit_IOS => Keys.Of(nameof(ZevraFramework));
    }
}

public static class Backend
{
    public static class KeysFile
    {
        public static string DatabaseURL => Keys.Of(nameof(Backend));
        public static string GoogleWebClientId => Keys.Of(nameof(Backend));
    }
}

public static class AdjustKeys
{
    public static class KeysFile
    {
        public static string Token_Android => Keys.Of(nameof(AdjustKeys));
        public static string Token_IOS => Keys.Of(nameof(AdjustKeys));
        public static string AdPlacement_Android => Keys.Of(nameof(AdjustKeys));
        public static string AdPlacement_IOS => Keys.Of(nameof(AdjustKeys));
        public static string Level_Android => Keys.Of(nameof(AdjustKeys));
        public static string Level_IOS => Keys.Of(nameof(AdjustKeys));
        public static string Offerwall_AD_Android => Keys.Of(nameof(AdjustKeys));
        public static string Offerwall_AD_IOS => Keys.Of(nameof(AdjustKeys));
        public static string Rewarded_AD_Android => Keys.Of(nameof(AdjustKeys));
        public static string Rewarded_AD_IOS => Keys.Of(nameof(AdjustKeys));
        public static string FTUE_Android => Keys.Of(nameof(AdjustKeys));
        public static string FTUE_IOS => Keys.Of(nameof(AdjustKeys));
        public static string Tutorial_Completed_Android => Keys.Of(nameof(AdjustKeys));
        public static string Tutorial_Completed_IOS => Keys.Of(nameof(AdjustKeys));
        public static string Interstitial_Android => Keys.Of(nameof(AdjustKeys));
        public static string Interstitial_IOS => Keys.Of(nameof(AdjustKeys));
        public static string Ad_Revenue_Android => Keys.Of(nameof(AdjustKeys));
        public static string Ad_Revenue_IOS => Keys.Of(nameof(AdjustKeys));
    }
}
