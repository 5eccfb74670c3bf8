using Encore.Engine;

namespace Encore.Game;

/// <summary>The concert button of the dock. Over it a video is offered that ends the concert on a stage, or a stage's rest.</summary>
public class ConcertAdButon : ZTButton
{
    private const string RestPlacement = "AD_ConcertTimer", ConcertPlacement = "AD_AutoConcertTimer";

    /// <summary>The narrowest window with room for an offer beside the dock.</summary>
    private const float RoomBesideDock = 1700;

    private const float RestingAlpha = 0.5f;

    /// <summary>The two offers, and what takes the place of the second when its video was seen. At most one of them shows.</summary>
    public SceneObject? AdBtn, AdAutonBtn, ClaimAutoBtn;
    public Label? textTimer, textTimerAuto;

    private SceneObject offers = null!;

    /// <summary>The stage that the offer on show is about, and the one whose concert a video has ended.</summary>
    private ConcertData? offered, ended;

    /// <summary>A video has ended a rest.</summary>
    public event Action? OnAdComplete;

    private static ConcertManager Concerts => ZTGameManager.ConcertManager;

    internal static SceneObject Declare(out ConcertAdButon button)
    {
        var own = button = new ConcertAdButon();
        own.AdBtn = Offer("@Concert_OpenStage", own.OpenAdd, out own.textTimer);
        own.AdAutonBtn = Offer("@Concert_EndShow", own.OpenAddAutoConcert, out own.textTimerAuto);
        own.ClaimAutoBtn = Kit.Button(Looks.Mint, "@Concerts_Claim", own.AutoConcertClaim, "gift", 26).At(Place.Fill()).Off();
        return own.offers = new SceneObject("Offers").With(own.AdBtn, own.AdAutonBtn, own.ClaimAutoBtn);

        static SceneObject Offer(string text, Action clicked, out Label? time)
        {
            var count = Kit.Count("").At(Place.Top(-26, 0, 40)).Part(out Label label);
            time = label;
            return Kit.Button(Looks.Pink, text, clicked, "video", 26).At(Place.Fill()).With(count).Off();
        }
    }

    protected override void OnEnable() => OnResize();

    /// <summary>Over the dock the offers would cover idols; they stand beside it where the window has the room.</summary>
    protected override void OnResize() =>
        offers.Layout = Kit.Floating(Canvas.WindowSize.X >= RoomBesideDock ? Place.Left(-422, 260, 100) : Place.Top(-124, 260, 100));

    public void OpenConcert() => Concerts.OpenShow(null, null);

    /// <summary>While it rests it can still be pressed, and then says why.</summary>
    internal void LetRest(bool rests)
    {
        Button?.Look = rests ? Looks.DockResting : Looks.DockSun;
        Object.Find("Face/Image")?.Get<Image>()?.Tint = Color.White.WithAlpha(rests ? RestingAlpha : 1);
    }

    /// <summary>Shows what fits the stages as they are now.</summary>
    public void ShowOffers()
    {
        if (ended is { ConcertSave.IsReady: true }) Show(ClaimAutoBtn, ended);
        else if (FindStage(ConcertPlacement, static stage => stage.ConcertSave is { availableClaim: true, IsReady: false } save && VideoOffers.CanEnd(save.ConcertDate)) is { } playing) StartAutoConcertTimer(playing);
        else if (FindStage(RestPlacement, static stage => !stage.AutoConcertInProgress() && Concerts.UserCooldown && VideoOffers.CanEnd(stage.ConcertSave.CooldownDate) && LineUpPopup.CanFill(stage)) is { } resting) StartTimer(resting);
        else Show(null, null);
    }

    public void StartTimer(ConcertData resting)
    {
        Show(AdBtn, resting);
        textTimer?.Text = Countdown.Of(resting.ConcertSave.CooldownDate - NTimeManager.CurrentTime);
    }

    public void StartAutoConcertTimer(ConcertData playing)
    {
        Show(AdAutonBtn, playing);
        textTimerAuto?.Text = Countdown.Of(playing.ConcertSave.ConcertDate - NTimeManager.CurrentTime);
    }

    public void OpenAdd() => Ask(static stage => stage.CooldownDate, RestPlacement, WatchAd);

    public void OpenAddAutoConcert() => Ask(static stage => stage.ConcertDate, ConcertPlacement, WatchAdAutoConcert);

    public void WatchAd(PlacementReward reward, bool completed)
    {
        if (!completed || offered is not { } stage) return;
        Concerts.EndRest(stage);
        ZTGameManager.MainHud.PopUpInfo.Tell("Concert_OpenAgain", PopUpInfoController.TypeInfo.Concert);
        ShowOffers();
        OnAdComplete?.Invoke();
    }

    public void WatchAdAutoConcert(PlacementReward reward, bool completed)
    {
        if (!completed || offered is not { ConcertSave.availableClaim: true } stage) return;
        Concerts.EndNow(ended = stage);
        ShowOffers();
    }

    public void AutoConcertClaim()
    {
        if (ended is { ConcertSave.IsReady: true } stage) Concerts.ConcertFinish(stage);
        ShowOffers();
    }

    private static ConcertData? FindStage(string placement, Predicate<ConcertData> fits)
    {
        if (!ZTTutorialController.Finished) return null;
        foreach (var venue in Concerts.ConcertDatas)
        {
            if (venue.concerType == ConcertData.ConcerType.Concert && fits(venue))
                return Zevra.Ads?.IsAdCappedAvailable(placement) == true ? venue : null;
        }
        return null;
    }

    /// <summary>The offers change while the video runs; its reward goes to the stage that was meant.</summary>
    private void Ask(Func<ConcertSaveData, DateTime> wait, string placement, Action<PlacementReward, bool> watched)
    {
        if (offered is not { } meant) return;
        VideoOffers.End(wait(meant.ConcertSave), placement, (reward, completed) =>
        {
            offered = meant;
            watched(reward, completed);
        });
    }

    private void Show(SceneObject? offer, ConcertData? stage)
    {
        offered = stage;
        if (offer != ClaimAutoBtn) ended = null;
        foreach (var button in (ReadOnlySpan<SceneObject?>)[AdBtn, AdAutonBtn, ClaimAutoBtn]) button?.Active = button == offer;
    }
}
