using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets the player swipe pages that lie side by side; let go, they snap to the nearest one.</summary>
public class UIDragger : Component, IDragBegin, IDrag, IDragEnd
{
    private const float SnapSeconds = 0.25f, FakeWay = 25;

    /// <summary>Counts as swiped already, so that a short swipe turns the page.</summary>
    private const float Push = 400;

    public required SceneObject DragTarget;

    /// <summary>Where the content may come to rest, unless it is <see cref="Looped"/>.</summary>
    public float MinX = -1, MaxX = -1;

    /// <summary>The width of a page.</summary>
    public float DeltaLimit = 1000;

    /// <summary>How far the content goes for each unit that the pointer does.</summary>
    public float DragResistance = 1;
    public bool Looped = true;

    /// <summary>Hears where the content is going when the player has let it go.</summary>
    public Action<float>? Released;

    /// <summary>Where pointer and content were when the drag began, and where the content is to rest.</summary>
    private float StartDragPositon, StartDragObjectPosition, EndTargetVector;
    private Routine? snap;

    public bool IsDraging { get; private set; }

    private float ContentX
    {
        get => DragTarget.Position.X;
        set => DragTarget.Position = DragTarget.Position with { X = value };
    }

    public void OnDragBegin(PointerEvent e)
    {
        snap?.Stop();
        (StartDragPositon, StartDragObjectPosition, IsDraging) = (e.PositionIn(Object).X, ContentX, true);
    }

    public void OnDrag(PointerEvent e) => ContentX = StartDragObjectPosition + (e.PositionIn(Object).X - StartDragPositon) * DragResistance;

    public void OnDragEnd(PointerEvent e)
    {
        IsDraging = false;
        var lastMove = e.PositionIn(Object).X - ScreenPoints.ToLocal(Object, e.Position - e.Delta).X;
        var target = NearestPage(ContentX + lastMove, isToRight: ContentX > StartDragObjectPosition);
        if (!Looped) target = Math.Min(Math.Max(target, MinX), MaxX);
        SnapTo(target, 0);
        Released?.Invoke(target);
    }

    public void FakeSwipeLeft() => FakeSwipe(-FakeWay);

    public void FakeSwipeRight() => FakeSwipe(FakeWay);

    /// <summary>As if the player had swiped so far, whatever the limits.</summary>
    public void FakeSwipe(float delta) => SnapTo(NearestPage(ContentX + delta * DragResistance + delta, delta > 0), 0.1f);

    public void ResetContent()
    {
        snap?.Stop();
        ContentX = EndTargetVector = 0;
    }

    protected override void OnCreate() => EndTargetVector = ContentX;

    /// <summary>Pages that are put away during a swipe must not come back halfway turned.</summary>
    protected override void OnDisable()
    {
        IsDraging = false;
        snap?.Stop();
        ContentX = EndTargetVector;
    }

    private float NearestPage(float x, bool isToRight) => MathF.Round((x + (isToRight ? Push : -Push)) / DeltaLimit) * DeltaLimit;

    private void SnapTo(float target, float passed)
    {
        snap?.Stop();
        EndTargetVector = target;
        snap = StartRoutine(Snap(ContentX, target, passed));
    }

    private IEnumerator<Wait> Snap(float from, float to, float passed)
    {
        for (; passed < SnapSeconds; passed += Time.RealDelta)
        {
            ContentX = float.Lerp(from, to, passed / SnapSeconds);
            yield return Wait.NextFrame;
        }
        ContentX = to;
    }
}
