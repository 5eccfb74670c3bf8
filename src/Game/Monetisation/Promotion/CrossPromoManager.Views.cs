/*
 * Shows the prepared ads and reports whether one appeared. Each public Show method names a size
 * and a direction; the private Show finds or builds the view for that size and hands it to
 * ShowItem. There the spacing between impressions is checked, the pair is taken out of nextAds,
 * the item is filled and shown or hidden, and the next ad is prepared. CrossPromoExample offers
 * the same placements as static calls that answer false while there is no manager.
 */
using Encore.Engine;
using ImageSize = Encore.Game.CrossPromoMedia.ImageSize;

namespace Encore.Game;

// The five placements. Each answers whether something is shown now.
public partial class CrossPromoManager
{
    /// <summary>
    /// One stamp serves all sizes, so showing an icon also delays the next poster.
    /// </summary>
    private const string ImpressionKey = "CrossPromoManager.lastImpressionTimeStamp";

    /// <summary>
    /// Filled at the first show of a size and reused after that. A destroyed view stays in here
    /// until Show replaces it, so check an entry before using it.
    /// </summary>
    private readonly Dictionary<ImageSize, CrossPromoItem> views = [];

    /// <summary>How a view comes and goes; also the name of its animator's state.</summary>
    public enum AdDirection { None = 0, Top = 1, Pop = 2 }

    /// <summary>
    /// A square window counts as portrait.
    /// </summary>
    public bool ShowFullscreen(SceneObject? newParent = null) =>
        Show(Device.ScreenHeight >= Device.ScreenWidth ? ImageSize.InterstitialPortrait : ImageSize.InterstitialLandscape, AdDirection.None, newParent);

    public bool ShowBanner(AdDirection direction) => Show(ImageSize.LargeBanner, direction);

    public bool ShowIcon(AdDirection direction) => Show(ImageSize.Icon, direction);

    public bool ShowRectangle(AdDirection direction) => Show(ImageSize.Rectangle, direction);

    public bool ShowPopup(AdDirection direction) => Show(ImageSize.InlineRectangle, direction);

    /// <summary>
    /// True means that a pair is prepared, not that a show will succeed: the spacing, a deleted
    /// file or SetData can still prevent it.
    /// </summary>
    public bool IsReady(ImageSize size) => nextAds.HasNextAdInfo(size);

    public void HideAll()
    {
        foreach (var view in views.Values) view.OrNone()?.HideItem();
    }

    /// <summary>
    /// Runs for an item of any origin, not only those in views. Whenever it returns false, the item
    /// has been told to hide.
    /// </summary>
    public bool ShowItem(CrossPromoItem item, ImageSize imageSize, AdDirection direction, SceneObject? newParent)
    {
        // There is no wait without a configuration, with a spacing of zero or less, or when the
        // stamp has no age. With a spacing of 60, an age of 59 seconds is refused and 60 passes.
        // This early return leaves the prepared pair in place for a later try.
        if (application is { spacingLength: > 0 and var spacing } && UnixStamp.AgeOf(ImpressionKey) is { } elapsed && elapsed < spacing)
        {
            Log.Warning($"[CrossPromo] too early to show new ad, seconds since last impression: {elapsed} (waiting: {spacing})");
            item.HideItem();
            return false;
        }
        var isShown = false;
        if (nextAds.HasNextAdInfo(imageSize))
        {
            var (app, media) = nextAds.GetNextAdInfo(imageSize);
            // Emptied before the outcome is known, so a pair is used once at most. If its file is
            // gone, PrepareNextAd below can then download it again instead of meeting the same
            // dead entry.
            nextAds.SetEmptyAdInfoForPlacements(imageSize);
            if (!Storage.User.Exists(FileOf(app.id, media.filename))) Log.Info($"[CrossPromo] {media.filename}file isn't present on filesystem (removed manually?), can't show");
            else if (isShown = item.SetData(app, media)) Log.Info($"[CrossPromo] showing ad of size {imageSize} for {app.id}");
        }
        else
        {
            Log.Info("[CrossPromo] not ready to show ad for placement: " + imageSize);
        }
        if (isShown)
        {
            // Only a real show starts the spacing anew; a failed try costs no waiting time.
            UnixStamp.Write(ImpressionKey);
            item.ShowItem(direction, newParent);
        }
        else
        {
            item.HideItem();
        }
        // Also runs after a failure, which makes a call for an unready size the trigger for
        // another download attempt. If the picture drawn is already on the disk, the size is ready
        // again on return.
        PrepareNextAd(imageSize);
        return isShown;
    }

    private bool Show(ImageSize size, AdDirection direction, SceneObject? newParent = null)
    {
        // The poster of the start leaves with the start picture.
        if (!views.TryGetValue(size, out var view) || !view.IsAlive()) Object.With(CrossPromoViews.Declare(size).Part<CrossPromoItem>(out view));
        // The view is stored before it is shown, so that HideAll reaches it and the next call
        // reuses it.
        return ShowItem(views[size] = view, size, direction, newParent);
    }
}

/// <summary>The placements as actions for buttons.</summary>
public static class CrossPromoExample
{
    /// <summary>
    /// Null before the manager is created and after it is gone; the comparisons with true below
    /// turn that into false.
    /// </summary>
    private static CrossPromoManager? Manager => CrossPromoManager.Instance;

    public static bool ShowBanner() => Manager?.ShowBanner(CrossPromoManager.AdDirection.None) == true;

    public static bool ShowBannerAnimated() => Manager?.ShowBanner(CrossPromoManager.AdDirection.Top) == true;

    public static bool ShowIcon() => Manager?.ShowIcon(CrossPromoManager.AdDirection.None) == true;

    public static bool ShowIconAnimated() => Manager?.ShowIcon(CrossPromoManager.AdDirection.Pop) == true;

    public static bool ShowRectangle(bool animated) => Manager?.ShowRectangle(animated ? CrossPromoManager.AdDirection.Pop : CrossPromoManager.AdDirection.None) == true;

    public static bool ShowPopup() => Manager?.ShowPopup(CrossPromoManager.AdDirection.None) == true;

    public static bool ShowPopupAnimated() => Manager?.ShowPopup(CrossPromoManager.AdDirection.Pop) == true;

    public static bool ShowFullscreen() => Manager?.ShowFullscreen() == true;
}
