using Encore.Engine;

namespace Encore.Game;

// What the cross-promotion server answers. Any text or list may be missing.
public class CrossPromoData
{
    public CrossPromoConfig? data;
}

public class CrossPromoConfig
{
    public CrossPromoCurrentApplication? application;

    /// <summary>What the paths of media are appended to; it ends with a slash.</summary>
    public string? cdnUrl;
}

public class CrossPromoCurrentApplication
{
    public string? id, name, appleId, googleId;

    /// <summary>The least seconds between two impressions.</summary>
    public int spacingLength;
    public List<CrossPromoPromotedApplication>? crossSale;
}

public class CrossPromoPromotedApplication
{
    public string id = "";
    public string? name, appleId, googleId;
    public List<CrossPromoMedia> media = [];
    public int weight;
    public string? impressionUrl, clickUrl;

    internal string NameInLog => OutsideText.Line(name ?? id);

    /// <summary>Its own link, else its page in the store of the settings; "" while there is neither.</summary>
    public string GetStoreURL() =>
        clickUrl is { Length: > 0 } ? clickUrl
        : ServiceSettings.Current.storePage is { Length: > 0 } page ? $"{page}?id={Uri.EscapeDataString(googleId ?? "")}"
        : "";
}

public class CrossPromoMedia
{
    public enum ImageSize { InterstitialLandscape, InterstitialPortrait, InlineRectangle, Rectangle, Banner, LargeBanner, Icon }

    public string filename = "";
    public string? imageSize;
    public bool enabled;

    public static string ImageSizeString(ImageSize size) => size switch
    {
        ImageSize.InterstitialLandscape => "INTERSTITIAL_LANDSCAPE_2048x1536",
        ImageSize.InterstitialPortrait => "INTERSTITIAL_PORTRAIT_1536x2048",
        ImageSize.InlineRectangle => "INLINE_RECTANGLE_600x500",
        ImageSize.Rectangle => "RECTANGLE_800x800",
        ImageSize.Banner => "BANNER_640x100",
        ImageSize.LargeBanner => "LARGE_BANNER_640x200",
        _ => "ICON_128x128",
    };
}

/// <summary>How the stores call this game.</summary>
public class CrossPromoID : DataAsset
{
    public string appleId = "", googleId = "";
}

/// <summary>What is ready for the next show of each size.</summary>
public class CrossPromoNextAdSetup
{
    private readonly Dictionary<CrossPromoMedia.ImageSize, (CrossPromoPromotedApplication App, CrossPromoMedia Media)> next = [];

    public bool HasNextAdInfo(CrossPromoMedia.ImageSize size) => next.ContainsKey(size);

    public (CrossPromoPromotedApplication App, CrossPromoMedia Media) GetNextAdInfo(CrossPromoMedia.ImageSize size) => next[size];

    public void SetAdInfoForPlacements(CrossPromoMedia.ImageSize size, CrossPromoPromotedApplication app, CrossPromoMedia media) => next[size] = (app, media);

    public void SetEmptyAdInfoForPlacements(CrossPromoMedia.ImageSize size) => next.Remove(size);
}
