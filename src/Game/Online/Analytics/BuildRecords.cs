using Encore.Engine;

namespace Encore.Game;

// Tables that belong to the start's configuration and that the running game does not read.

public class TenjinKeysData : DataAsset
{
    public string androidTenjinSDKKey = "", iosTenjinSDKKey = "";
}

public class SplashImageData : DataAsset
{
    public Picture? gameSplashSprite;
    public bool adjustImage, sceneAsImage;
}

public class iOSPostProcessBuildData : DataAsset
{
    public string GADApplicationIdentifier = "";
}
