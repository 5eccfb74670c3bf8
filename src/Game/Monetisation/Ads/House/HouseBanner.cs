using System.Numerics;
using Encore.Engine;

namespace Encore.Game;

/// <summary>A strip at the window's edge that shows the house products in turn.</summary>
internal sealed class HouseBanner(HouseMediation house, BannerRequest request) : Component, IBanner
{
    private const float RefreshSeconds = 8;
    private const int Order = 150;

    private Routine? refresh;
    private int turn = Random.Shared.Next(Programme.All.Count);

    public event Action<BannerEvent, string>? Happened;

    private Commercial Shown => Programme.All[turn % Programme.All.Count];

    private Vector2 Size => request.Size switch
    {
        AdSize.LargeBanner => new(640, 200),
        AdSize.MediumRectangle => new(600, 500),
        AdSize.Leaderboard => new(910, 112),
        _ => new(640, 100),
    };

    public void Load()
    {
        if (HasObject || !house.Offers(AdFormat.Banner)) return;
        new SceneObject("Banner") { Components = { new Canvas { SortingOrder = Order }, this } }.SurviveSceneLoads();
        Object.With(Strip().Off());
        ResumeAutoRefresh();
        // The caller learns of the banner after it has asked for it.
        MainThread.Post(() =>
        {
            if (!this.IsAlive()) return;
            Happened?.Invoke(BannerEvent.Loaded, Shown.Name);
            if (request.DisplayOnLoad) Show();
        });
    }

    public void Show()
    {
        if (!HasObject || Object.Children[^1].Active) return;
        Object.Children[^1].Active = true;
        house.Report(Shown, request.Placement ?? "", AdFormat.Banner);
        Happened?.Invoke(BannerEvent.Displayed, Shown.Name);
    }

    public void Hide()
    {
        if (HasObject) Object.Children[^1].Active = false;
    }

    public void Destroy()
    {
        if (HasObject) Object.Remove();
    }

    public void PauseAutoRefresh() => refresh?.Stop();

    public void ResumeAutoRefresh()
    {
        if (HasObject && refresh is not { IsRunning: true }) refresh = StartRoutine(Refresh());
    }

    private IEnumerator<Wait> Refresh()
    {
        while (true)
        {
            yield return Wait.RealSeconds(RefreshSeconds);
            if (Object.Children[^1].Active) Turn();
        }
    }

    private void Turn()
    {
        turn++;
        Object.Children[^1].Remove();
        Object.With(Strip().Off());
        Happened?.Invoke(BannerEvent.Loaded, Shown.Name);
        Show();
    }

    private void OnClick()
    {
        Happened?.Invoke(BannerEvent.Clicked, Shown.Name);
        // No shop sells these things: a click only brings the next one.
        Turn();
    }

    private SceneObject Strip()
    {
        var (width, height) = (Size.X, Size.Y);
        var product = Math.Min(height * 1.15f, width / 3);
        var margin = request.RespectSafeArea ? 12 : 0;
        return Kit.View(20, 4,
                new SceneObject("Backdrop") { Layout = Place.Fill(), Components = { new Image { Picture = Shown.Picture("backdrop"), Covers = true } } },
                Kit.Image(Shown.Picture("wordmark"), 0, 0).At(Place.Fill(24, 8, product + 40, 8)),
                Kit.Image(Shown.Picture("product"), 0, 0).At(Place.Right(32, product, product)))
            .With(new Button { Clicked = OnClick, Sound = "SFX_Pop1" })
            .At(request.Position == BannerPosition.TopCenter ? Place.Top(margin, width, height) : Place.Bottom(margin, width, height));
    }
}
