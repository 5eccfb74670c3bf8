using Encore.Engine;

namespace Encore.Game;

/// <summary>Promotes one game of the list, once a run. Without a connection it shows the last one that it has shown.</summary>
public class ZevraCrossInterstatial : GamesListener
{
    private const string LinkKey = "WebLink", PictureKey = "ImgIntersitial";

    /// <summary>The stored picture is written with every save.</summary>
    private const int LongestStoredSide = 1024;

    public required WebImage background;
    public SceneObject? uiGO;

    /// <summary>This game's own name: it is never promoted.</summary>
    public string gameName = AppInfo.ProductName;

    /// <summary>Set while there is no screen that it belongs over.</summary>
    public bool cancelLoad;
    public bool hasBeenLoaded, usingMemory;

    private ZevraGame? game;
    private string? link;
    private bool wasShown;

    public static void ClickBanner(string value) => Report("Cross Promo Click", value);

    public void ClickPromo()
    {
        ClickBanner(usingMemory ? "" : game?.name ?? "");
        StorePages.Visit(link);
    }

    /// <summary>Shows it, if it is loaded, wanted, and has not been shown yet.</summary>
    public void ShowWhenDue()
    {
        if (wasShown || cancelLoad || !hasBeenLoaded || uiGO is null) return;
        TitleDoor.Lead(uiGO, link);
        uiGO.Active = wasShown = true;
        Report("Cross Promo Show", game?.name ?? "");
    }

    internal static void Report(string eventName, string name) => EngineAnalytics.CustomEvent(eventName, [new("Game Name", name)]);

    internal static SceneObject Declare()
    {
        var promo = new ZevraCrossInterstatial { background = new WebImage { Covers = true } };
        promo.uiGO = FrontScreen.Declare("Interstitial", CrossPromoViews.PosterOrder, Close, CrossPromoViews.Poster(promo.background, new(780, 650), promo.ClickPromo, Close)).Off();
        return new SceneObject("Interstitial").With(promo).With(promo.uiGO);

        void Close() => promo.uiGO?.Active = false;
    }

    protected override void Show(List<ZevraGame> games)
    {
        Log.Info("OnGames Ready");
        var others = games.FindAll(other => other.cross_promotion >= 1 && other.name != gameName);
        if (others.Exists(static other => other.cross_promotion >= 2)) others.RemoveAll(static other => other.cross_promotion < 2);
        if (wasShown || others.Count == 0) return;
        game = Chance.Pick(others);
        hasBeenLoaded = false;
        background.Load(game.intersitial, OnPicture);
    }

    private void OnPicture(Pixels? pixels)
    {
        usingMemory = pixels is null;
        if (pixels is null)
        {
            Log.Info("No internet conection or couldn't download the image");
            ShowStored();
            return;
        }
        Store(pixels, link = game!.iOSLink);
        hasBeenLoaded = true;
        ShowWhenDue();
    }

    private void ShowStored()
    {
        var text = Preferences.GetText(PictureKey);
        Work.Run(this, () => OutsideData.Picture(Convert.FromBase64String(text)), work =>
        {
            if (work.Error is not null || work.Result is not { } stored) return;
            background.Show(stored);
            link = Preferences.GetText(LinkKey);
            hasBeenLoaded = true;
            ShowWhenDue();
        });
    }

    /// <summary>Picture and link are stored together, so that they always belong to one game.</summary>
    private void Store(Pixels pixels, string? itsLink)
    {
        var share = Math.Min(1, LongestStoredSide / (float)Math.Max(pixels.Width, pixels.Height));
        var (width, height) = (Math.Max(1, (int)(pixels.Width * share)), Math.Max(1, (int)(pixels.Height * share)));
        Work.Run(this, () => Convert.ToBase64String(pixels.Cut(0, 0, pixels.Width, pixels.Height, width, height).ToPng()), work =>
        {
            if (work.Error is not null) return;
            Preferences.SetText(PictureKey, work.Result);
            Preferences.SetText(LinkKey, itsLink);
        });
    }
}
