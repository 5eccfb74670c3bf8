/*
 * Fills the banners whenever Show is given a list of games, and keeps the chosen games in `shown`
 * at the same index as their banners, so that ClickBannerPromo can find the game from the banner's
 * number.
 */
using Encore.Engine;

namespace Encore.Game;

/// <summary>A strip of three banners, each of another game: the list's first, then two by chance. A banner without a game hides.</summary>
public class ZevraCrossPromo : GamesListener
{
    public List<SceneObject> banners = [];
    public string gameName = AppInfo.ProductName;

    private readonly List<ZevraGame> shown = [];

    public void ClickBannerPromo(int value)
    {
        if (value >= shown.Count) return;
        ZevraCrossInterstatial.Report("Banner Promo Click", shown[value].name ?? "");
        StorePages.Visit(shown[value].androidLink);
    }

    protected override void Show(List<ZevraGame> games)
    {
        var others = games.FindAll(game => game.name != gameName);
        // With the list [A, B, C], A keeps the first place. If this game heads the list, nothing
        // is kept and the remaining games are all shuffled.
        others.Shuffle(keep: games is [var first, ..] && first.name != gameName ? 1 : 0);
        shown.Clear();
        shown.AddRange(others.Take(banners.Count));
        for (var i = 0; i < banners.Count; i++)
        {
            var banner = banners[i].Off();
            // The banner is already off, so it stays hidden without a game.
            if (i >= shown.Count) continue;
            TitleDoor.Lead(banner, shown[i].androidLink);
            banner.GetInChildren<WebImage>(includeInactive: true)!.Load(shown[i].crossPromo, pixels => banner.Active = pixels is not null);
        }
    }
}
