/*
 * Answers requests out of the current TitleTable. A POST to QueryPath gets the cross-promotion
 * data, a POST to GamesPath the older list, and a GET below /media/ a picture that is painted for
 * that request. The addresses in both lists begin with Media and so lead back to the pictures.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>Stands in for the cross-promotion server, its media, and the maker's older list of games.</summary>
internal sealed class PromotionServer : ILocalService
{
    public const string Name = "promotion";
    public const string QueryPath = "/graphql", GamesPath = "/api/game/";

    private static string Media => LocalServer.StandInAddress(Name) + "/media/";

    private readonly TitleTable table = TitleTable.Current;

    /// <summary>
    /// The path "/media/x/icon.png" splits into "", "media", "x" and "icon.png"; a path with more
    /// or fewer parts ends in NotFound.
    /// </summary>
    public LocalReply Answer(LocalRequest request) => (request.Method, request.Path) switch
    {
        ("POST", QueryPath) => LocalReply.Json(new CrossPromoData
        {
            data = new() { cdnUrl = Media, application = new() { id = "encore-academy", googleId = AppInfo.Identifier, crossSale = table.titles.ConvertAll(Promoted) } },
        }),
        ("POST", GamesPath) => LocalReply.Json(new ZevraGames { games = [.. table.titles.Select(Listed)] }),
        ("GET", _) when request.Path.Split('/') is ["", "media", var id, var file] => Picture(id, file),
        _ => LocalReply.NotFound,
    };

    /// <summary>
    /// The file names are fixed here, so the table needs a format with each of these names, or
    /// Picture answers NotFound. The first title gets pk 1 and order 0.
    /// </summary>
    private static ZevraGame Listed(TitleTable.Title title, int index) => new()
    {
        pk = index + 1,
        order = index,
        cross_promotion = 1,
        name = title.name,
        slug = title.id,
        storeIcon = $"{Media}{title.id}/icon.png",
        socialImage = $"{Media}{title.id}/scenery.jpg",
        crossPromo = $"{Media}{title.id}/large-banner.jpg",
        intersitial = $"{Media}{title.id}/inline.jpg",
        androidLink = title.link,
        iOSLink = title.link,
    };

    private CrossPromoPromotedApplication Promoted(TitleTable.Title title) => new()
    {
        id = title.id,
        name = title.name,
        googleId = title.package,
        weight = title.weight,
        clickUrl = title.link,
        media = [.. from format in table.formats where format.imageSize.Length > 0 select new CrossPromoMedia { filename = format.file, imageSize = format.imageSize, enabled = true }],
    };

    private LocalReply Picture(string id, string file)
    {
        if (table.titles.Find(title => title.id == id) is not { } known || table.formats.Find(format => format.file == file)?.Paint(known) is not { } pixels) return LocalReply.NotFound;
        // The ending of the name decides the encoding, so a format whose file does not end in
        // ".png" is sent as JPEG.
        return file.EndsWith(".png", StringComparison.Ordinal) ? new LocalReply(pixels.ToPng(), "image/png") : new LocalReply(pixels.ToJpeg(), "image/jpeg");
    }
}
