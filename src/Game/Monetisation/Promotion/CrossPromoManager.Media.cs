/*
 * Keeps, for each picture size, one title and picture ready to show, so that showing needs no
 * network. ActivateConfig fills crossSale and cdnUrl, then runs the cleanup and calls
 * PrepareNextAd for each size; ShowItem calls it again after using up or missing an entry.
 * PrepareNextAd draws a title, picks one of its pictures, and either records the pair in nextAds
 * at once or downloads the file first. Cleanup, download and show all reach a picture through
 * FileOf, so they agree on its place.
 */
using Encore.Engine;
using ImageSize = Encore.Game.CrossPromoMedia.ImageSize;

namespace Encore.Game;

// Which title comes next in each size, and its picture on the disk.
public partial class CrossPromoManager
{
    public const string Folder = "crosspromo";

    /// <summary>
    /// Counted in characters, for one title id or one file name, not for the joined path.
    /// </summary>
    private const int LongestName = 100;

    /// <summary>The posters come first: the start picture waits only a moment for them.</summary>
    private static readonly ImageSize[] OrderOfFetching =
    [
        ImageSize.InterstitialLandscape, ImageSize.InterstitialPortrait, ImageSize.Rectangle, ImageSize.LargeBanner, ImageSize.InlineRectangle, ImageSize.Banner, ImageSize.Icon,
    ];

    /// <summary>
    /// A pair enters only once its file was found on the disk or has just been written. The file
    /// can vanish afterwards, so ShowItem looks for it again.
    /// </summary>
    private readonly CrossPromoNextAdSetup nextAds = new();

    /// <summary>Sizes whose pictures are on their way.</summary>
    private readonly HashSet<ImageSize> fetching = [];

    public static bool CheckGooglePackageForInstall(string? googlePackageName) => TitleTable.Current.installed.Contains(googlePackageName ?? "");

    /// <summary>
    /// Only enabled pictures whose size text equals ImageSizeString exactly take part; a size text
    /// that the enum doesn't cover is never matched. Null means that none fits.
    /// </summary>
    public static CrossPromoMedia? ChooseMediaBySize(CrossPromoPromotedApplication app, ImageSize size) =>
        app.media.FindAll(media => media.enabled && media.imageSize == CrossPromoMedia.ImageSizeString(size)) is { Count: > 0 } fitting ? Chance.Pick(fitting) : null;

    /// <summary>Null if the file is there, else its path on the server.</summary>
    public static string? CheckIfMediaFileDownloaded(string appid, string mediaFile) =>
        Storage.User.Exists(FileOf(appid, mediaFile)) ? null : $"{Uri.EscapeDataString(appid)}/{Uri.EscapeDataString(mediaFile)}";

    /// <summary>
    /// Excluded titles get weight 0 instead of being filtered out, because the drawn index must
    /// still point into crossSale. With weights 5, 3 and 2 and the second title installed, the draw
    /// sees 5, 0, 2. A negative index means that nothing could be drawn, and gives null.
    /// </summary>
    public CrossPromoPromotedApplication? ChooseAppForAd(ImageSize imageSize)
    {
        if (crossSale.Count == 0)
        {
            Log.Info("[CrossPromo] can't find any application to promote, " + (application is null ? "app config isn't set" : "crossSale list is empty"));
            return null;
        }
        var size = CrossPromoMedia.ImageSizeString(imageSize);
        return WeightedDraw.Index(crossSale.ConvertAll(WeightOf)) is >= 0 and var index ? crossSale[index] : null;

        int WeightOf(CrossPromoPromotedApplication app)
        {
            if (!CheckGooglePackageForInstall(app.googleId)) return app.media.Exists(media => media.imageSize == size) ? app.weight : 0;
            Log.Info($"[CrossPromo] app {app.id} won't be advertised as already installed");
            return 0;
        }
    }

    public void PrepareNextAd(ImageSize imageSize)
    {
        if (ChooseAppForAd(imageSize) is not { } app)
        {
            Log.Info($"[CrossPromo] Can't prepare next ad for placement: {imageSize}. There are no apps with media of such dimension");
            return;
        }
        if (ChooseMediaBySize(app, imageSize) is not { } media)
        {
            Log.Info($"[CrossPromo]  Can't prepare next ad for placement: {imageSize}. There are no media of such a size for app {app.NameInLog}");
            return;
        }
        var missing = CheckIfMediaFileDownloaded(app.id, media.filename);
        Log.Info($"[CrossPromo] Next ad for placement: {imageSize} would be for app: {app.NameInLog} and media: {media.filename} ({(missing is null ? "already downloaded" : "requesting file")})");
        // Add returns false while a download for this size is under way. The title just drawn is
        // then dropped, and the earlier request fills the place when it ends.
        if (missing is null) nextAds.SetAdInfoForPlacements(imageSize, app, media);
        else if (fetching.Add(imageSize)) HttpRequestCore.Instance.HTTPGET(cdnUrl + missing, Keep);

        void Keep(FinishedRequest request)
        {
            // Read once before the work starts, so that the work writes to the storage that was
            // current when the reply came.
            var storage = Storage.User;
            Work.Run(this, () =>
            {
                // Decoding serves only as a test; the bytes are stored as received. Nothing is
                // written for a bad reply, so the file still counts as missing and a later
                // PrepareNextAd can ask again.
                if (!request.Succeeded || OutsideData.Picture(request.Bytes) is null) return false;
                storage.Write(FileOf(app.id, media.filename), request.Bytes);
                return true;
            }, work =>
            {
                // Comes before the check of the result, so that a failed download doesn't block
                // this size for the rest of the run.
                fetching.Remove(imageSize);
                // An exception, such as one from the write, arrives as Error; a failed request or
                // a reply that is no picture arrives as a false Result.
                if (work is not { Error: null, Result: true })
                {
                    Log.Warning($"[CrossPromo] {missing} is not to be had: {work.Error?.Message ?? (request.Succeeded ? "it is no picture" : request.Error)}");
                    return;
                }
                Log.Info($"[CrossPromo] image url {cdnUrl}{missing} saved to {FileOf(app.id, media.filename)}");
                nextAds.SetAdInfoForPlacements(imageSize, app, media);
            });
        }
    }

    /// <summary>Deletes the pictures that the configuration no longer names.</summary>
    public void CleanupCrossPromoStorage()
    {
        try
        {
            // Folders and files whose names fail IsPlainName are passed over and stay.
            foreach (var id in Storage.User.ListFolders(Folder).Where(IsPlainName))
            {
                var app = crossSale.Find(app => app.id == id);
                foreach (var file in Storage.User.List($"{Folder}/{id}").Where(IsPlainName))
                {
                    // Compares names alone, so a picture that is listed but disabled keeps its
                    // file.
                    if (app is not null && app.media.Exists(media => media.filename == file)) continue;
                    Log.Info("[CrossPromo] removing unused media: " + FileOf(id, file));
                    Storage.User.Delete(FileOf(id, file));
                }
                // The files went one by one in the loop above; the folder of a title that has left
                // the list goes last.
                if (app is null) Storage.User.Delete($"{Folder}/{id}");
            }
        }
        catch (IOException error)
        {
            // The first failure ends the whole pass, and the rest waits for the next activation.
            // Because the error stops here, ActivateConfig still goes on to prepare the ads.
            Log.Warning("[CrossPromo] unused media stay: " + error.Message);
        }
    }

    /// <summary>
    /// Both parts must have passed IsPlainName, which ActivateConfig sees to before anything is
    /// prepared. Id "7" and file "a.png" give "crosspromo/7/a.png".
    /// </summary>
    internal static string FileOf(string appId, string filename) => $"{Folder}/{appId}/{filename}";

    /// <summary>One name that the storage takes, and no path.</summary>
    private static bool IsPlainName(string? name)
    {
        if (name is not { Length: > 0 and <= LongestName } || name.Contains('/', StringComparison.Ordinal)) return false;
        try
        {
            // Called only for the ArgumentException with which it refuses a name; the path itself
            // is dropped.
            Storage.User.PathOf(name);
            return true;
        }
        catch (ArgumentException)
        {
            return false;
        }
    }
}
