using Encore.Engine;

namespace Encore.Game.DadaZererazo;

/// <summary>The tour: tapping an open venue takes the player there.</summary>
public class MapPopup : ModalWithClosePopup
{
    public const string PopupName = "MapPopup";

    /// <summary>Seconds that the map takes to glide to a new venue.</summary>
    private const float GlideSeconds = 0.7f;

    /// <summary>The map fills the height of a tall window until it is so much larger.</summary>
    private const float LargestZoom = 1.5f;

    public required List<MapItemController> Items;
    public required ScrollView scrollRect;

    /// <summary>The island with its venues.</summary>
    public required SceneObject land;

    /// <summary>A venue was tapped.</summary>
    public event Action? OnNextStage;

    /// <summary>The venue after the present one, if it is open.</summary>
    public MapItemController? NextStage { get; private set; }
    public ScrollView ScrollRect => scrollRect;
    public Button Exit => _closeButton!;
    public bool IsMovingScroll { get; private set; }

    protected override void OnCreate()
    {
        base.OnCreate();
        ScrollRect.Scrolled += () =>
        {
            foreach (var item in Items) item.words.StayInView();
        };
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        NextStage = Items.Find(static item => item.Venue == Tour.Next);
        var isNews = NextStage is not null && Tour.IsNew(NextStage.Venue);
        foreach (var item in Items)
        {
            item.SetMapPopup(this, item.Venue.IsUnlocked && !(isNews && item == NextStage));
            if (item.Venue == TheAcademy.Venue) item.SetCurrentLocation();
        }
        StartRoutine(ShowWay(isNews));
    }

    protected override void OnResize()
    {
        land.Scale = new(Math.Clamp(Canvas.WindowSize.Y / land.Size.Y, 1, LargestZoom));
        ScrollRect.Content!.Layout = Place.LeftStrip(0, land.Size.X * land.Scale.X);
        ShowHere();
    }

    public override void Close()
    {
        base.Close();
        Log.Info("Closed");
    }

    public void StageTouched(MapItemController item)
    {
        if (ZTGameManager.ConcertManager.IsTornDown) return;
        // The lesson's listener may end it.
        var isInLesson = !ZTTutorialController.Finished;
        OnNextStage?.Invoke();
        var map = ZTGameManager.MainHudController.Map;
        map.Get<ZTButton>()!.EnableAlert(false);
        map.Object.Active = false;
        var venue = item.Venue;
        ZTGameManager.ConcertManager.DoTransitionStage(isInLesson ? ZTGameManager.TransitionController.BackToVizevaz : () => TransitionController.TravelTo(venue));
        OnCloseButton();
    }

    private IEnumerator<Wait> ShowWay(bool isNews)
    {
        IsMovingScroll = isNews;
        yield return Wait.NextFrame;
        ShowHere();
        if (!isNews) yield break;
        var (from, to) = (ScrollRect.Offset.X, OffsetOf(NextStage!));
        for (var t = 0f; t < GlideSeconds; t += Time.RealDelta)
        {
            ScrollRect.Offset = new(float.Lerp(from, to, Easing.InOutCubic(t / GlideSeconds)), 0);
            yield return Wait.NextFrame;
        }
        IsMovingScroll = false;
        NextStage!.UnlockStage();
        NextStage.ShowVFX();
    }

    private void ShowHere()
    {
        if (Items.Find(static item => item.Venue == TheAcademy.Venue) is { } here) ScrollRect.Offset = new(OffsetOf(here), 0);
    }

    /// <summary>How far the map is scrolled when a venue is as near to the middle as it gets.</summary>
    private float OffsetOf(MapItemController item) => Math.Clamp(item.Site.X * land.Scale.X - ScrollRect.Object.Size.X / 2, 0, ScrollRect.Range.X);
}
